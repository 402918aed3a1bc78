/** Rebirth: a track of grades, some of which make a stage. Both the client and the server read it here. */
import { numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { FIRST_SERIES_STEPS, ORDINARY_STAGES, rebirthRow, shownRebirth, topRebirth } from "@/core/player/rebirth";
import { ComConst } from "@/core/utils/ComConst";
import { TurnupTrack } from "../protocol";

export const LAST_STAGE = 18;

export const isPeakGrade = (grade: number): boolean => grade > FIRST_SERIES_STEPS;

export const stageOf = (row: UpgradeTemp | undefined): number => Number(row?.p3 ?? 0);
/** The part of the row's name after the "·". */
export const stageNameOf = (row: UpgradeTemp | undefined): string => row?.name?.split("·")[1] ?? "";
export const litPointsOf = (row: UpgradeTemp | undefined): number => Number(row?.p9 ?? 0);
export const taskIdsOf = (row: UpgradeTemp | undefined): number[] => numbersOf(row?.p6);

/** The ordinary stages of rebirth that somebody has reached, and the peak ones that follow them. */
export function turnsOf(grade: number): { ordinary: number; peak: number } {
  const stage = stageOf(rebirthRow(shownRebirth(grade)));
  return { ordinary: Math.min(stage, ORDINARY_STAGES), peak: Math.max(0, stage - ORDINARY_STAGES) };
}

/** How far somebody has come within the last ordinary stage. */
export function gradesInTurn(grade: number): number {
  const { ordinary } = turnsOf(grade);
  return rebirthRows().filter((row, index) => index <= grade && stageOf(row) === ordinary).length;
}

export interface OpenedFeature {
  text: string;
  isNew: boolean;
}

export function featuresOf(row: UpgradeTemp | undefined): OpenedFeature[] {
  const entries = row?.p8 ? String(row.p8).split(ComConst.SPL2) : [];
  return entries.map((entry) => {
    const [text = "", flag] = entry.split(ComConst.SPL1);
    return { text, isNew: Boolean(Number(flag)) };
  });
}

/** The rows from grade 0 to the top. */
export function rebirthRows(): UpgradeTemp[] {
  return Array.from({ length: topRebirth() + 1 }, (_, grade) => rebirthRow(grade) ?? []).flat();
}

export function getNextZhuanGrade(grade: number): number | undefined {
  const stage = stageOf(rebirthRow(shownRebirth(grade)));
  const next = rebirthRows().findIndex((row) => stageOf(row) > stage);
  return next < 0 ? undefined : next;
}

const godPowerRow = (grade: number) => rowOf(TurnupTrack.GodPower, 1, grade);
/** The rebirth grade from which there is god power. */
export const godPowerFrom = (): number => Number(godPowerRow(1)?.p1 ?? Infinity);
export const topGodPower = (): number => godPowerRow(1)?.maxgrade ?? 0;
export const godPowerRows = (): UpgradeTemp[] =>
  Array.from({ length: topGodPower() }, (_, index) => godPowerRow(index + 1) ?? []).flat();

/** God power begins at 1 and rises with every stage. */
export function godPowerAt(rebirthGrade: number): number {
  if (rebirthGrade < godPowerFrom()) return 0;
  const stages = stageOf(rebirthRow(shownRebirth(rebirthGrade))) - stageOf(rebirthRow(godPowerFrom()));
  return Math.min(topGodPower(), stages + 1);
}

export const godPowerAttrs = (rebirthGrade: number): MaybeAttrs =>
  TemplateManager.getAttriTempsById(godPowerRows()[godPowerAt(rebirthGrade) - 1]?.attrid);
