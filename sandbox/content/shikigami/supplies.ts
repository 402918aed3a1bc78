import { ZhenFaType } from "@/shikigami/formation/protocol";
import { SkgmType } from "@/shikigami/model/protocol";
import { itemOf } from "../advance/shared/RowBook";

/** What raises the slots and the formations. */
export const SkgmGoods = {
  /** Feeds a slot. */
  dew: itemOf(SkgmType.Slot),
  /** Both step a slot up. */
  knot: itemOf(SkgmType.Step),
  jade: itemOf(SkgmType.Step, 2),
  /** Upgrades a formation, and breaks it through. */
  flag: itemOf(ZhenFaType.Grade),
  seal: itemOf(ZhenFaType.Step),
} as const;

/** The chapters at which the companions' functions open. */
export const SkgmChapter = { Companions: 5, Formation: 28, Summons: 32 } as const;
