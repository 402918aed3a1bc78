import { PrivilegeTempCate } from "../conditions/PrivilegeTempCate";
import { type ConditionTest, isRowReached, OPEN_CONDITIONS } from "../conditions/rules";
import type { PrivilegeTemp } from "../config/rows";
import { StaticData } from "../config/StaticData";
import type { PlayerRecord } from "../player/PlayerRecord";

/** A function that is promised for a chapter. */
export interface FunctionPreview {
  chapter: number;
  switchId: number;
  name: string;
  desc: string;
  /** The name of its picture; see `previewIconURL`. */
  curl: string;
  /** The reward for reaching the chapter, as a goods text; empty without one. */
  rurl: string;
}

declare module "@/core/config/Tables" {
  interface Tables {
    /** By chapter. */
    funcpreviewtemp: FunctionPreview;
  }
}

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** Before this chapter no preview reward is offered. */
    FUN_HIDE: number;
    FORGE_OPEN: boolean;
    CAST_OPEN: boolean;
  }
}

/** Previews that a build may leave out, and the constant that keeps each in. */
const OPTIONAL_PREVIEWS: Record<string, "FORGE_OPEN" | "CAST_OPEN"> = { swdz: "FORGE_OPEN", xddf: "CAST_OPEN" };

export function openConditionsOf(switchId: number): readonly PrivilegeTemp[] {
  return PrivilegeTempCate.instance.getTempByMasAndSonType(OPEN_CONDITIONS, switchId);
}

/** The rows of a function are alternatives, and one without rows asks for nothing. */
export function hasReachedFunction(switchId: number, test: ConditionTest): boolean {
  const rows = openConditionsOf(switchId);
  return rows.length === 0 || rows.some((row) => isRowReached(row, test));
}

export function canTakePreviewReward(
  { chapter, curl, rurl }: FunctionPreview,
  player: Pick<PlayerRecord, "chapter" | "openDict">,
): boolean {
  const keptBy = OPTIONAL_PREVIEWS[curl];
  if (!rurl || (keptBy && !StaticData[keptBy])) return false;
  return player.chapter >= Math.max(chapter, StaticData.FUN_HIDE) && !player.openDict[chapter];
}
