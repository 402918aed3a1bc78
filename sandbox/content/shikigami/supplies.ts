import { ZhenFaType } from "@/shikigami/formation/protocol";
import { InheritType } from "@/shikigami/inheritance/protocol";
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
  /** Teaches the talents of the cards, and the talent skills of the slots. */
  scroll: itemOf(SkgmType.Talent),
  insight: itemOf(SkgmType.TalentSkill),
  /** Feeds the hongmeng bodies. */
  qi: itemOf(SkgmType.Hongmeng),
  /** Activates the parts of the inheritance. */
  relic: itemOf(InheritType.Part),
  /** Infuses a treasure. */
  essence: itemOf(SkgmType.Infusion),
  /** Stands in for any common treasure, once that has its first star. */
  shard: itemOf(SkgmType.Infusion, 2),
} as const;

/** The chapters at which the companions' functions open. */
export const SkgmChapter = {
  Companions: 5,
  Stars: 21,
  Formation: 28,
  Summons: 32,
  Talents: 36,
  Hongmeng: 54,
  Inheritance: 86,
  Artifacts: 42,
  Treasures: 48,
  RoyalSoul: 58,
  GodWare: 76,
} as const;
