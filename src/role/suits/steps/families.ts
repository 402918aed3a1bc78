import { BagType } from "@/core/goods/BagType";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { SuitSwitch } from "../protocol";

/** What tells the god, Qisha and Pojun suits apart. Every rule is the same for the three. */
export interface StepFamily {
  key: "god" | "qisha" | "pojun";
  switchId: number;
  /** Where its pieces are worn. */
  bag: number;
  /** Son types in display order: left, right, left … */
  parts: readonly number[];
  /** The suit lines of the left and of the right column. */
  lines: readonly [left: number, right: number];
  /** Master types of the upgrade table. */
  quenchType: number;
  castType: number;
  /** Which suit campaigns open its parts. */
  campKind: number;
  /** The names of its configuration values. */
  gateConfig: string;
  firstPieceConfig: string;
  /** Its line of target packs. */
  packLine?: number;
}

export const GOD_SUIT: StepFamily = {
  key: "god",
  switchId: SuitSwitch.God,
  bag: BagType.WornGodSuit,
  parts: GoodsSonTypeArray.COLOR_EQUIP_TYPE_ARRAY,
  lines: [1, 2],
  quenchType: 228,
  castType: 250,
  campKind: 1,
  gateConfig: "GOD_SUIT_PART_LIMIT",
  firstPieceConfig: "COMPOSE_EQUIP_FIRST",
  packLine: 5,
};

export const QISHA_SUIT: StepFamily = {
  key: "qisha",
  switchId: SuitSwitch.Qisha,
  bag: BagType.WornQisha,
  parts: GoodsSonTypeArray.QISHAQUIPGOODS_LIST,
  lines: [3, 4],
  quenchType: 324,
  castType: 325,
  campKind: 2,
  gateConfig: "QISHA_SUIT_PART_LIMIT",
  firstPieceConfig: "COMPOSE_QISHA_EQUIP_FIRST",
};

export const POJUN_SUIT: StepFamily = {
  key: "pojun",
  switchId: SuitSwitch.Pojun,
  bag: BagType.WornPojun,
  parts: GoodsSonTypeArray.POJUNEQUIPGOODS_LIST,
  lines: [5, 6],
  quenchType: 327,
  castType: 328,
  campKind: 3,
  gateConfig: "POJUN_SUIT_PART_LIMIT",
  firstPieceConfig: "COMPOSE_POJUN_EQUIP_FIRST",
};

export const STEP_FAMILIES = [GOD_SUIT, QISHA_SUIT, POJUN_SUIT] as const;
