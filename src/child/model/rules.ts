import { numberGroupsOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { type CountOf, NO_SUCH_THING, priced, refused, type Verdict } from "@/advance/shared/rules/Verdict";
import { scaleAttrs } from "@/core/attributes/attributeMath";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { type ConditionTest, isRowReached } from "@/core/conditions/rules";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import type { AttributeTemp, PrivilegeTemp, UpgradeTemp } from "@/core/config/rows";
import { type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";
import { type BirthKind, ChildType, WORK_PRIVILEGE } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** What a birth takes, by its kind: "goods id,count|goods id,count". */
    BIRTH_CONF1: GoodsAmount[];
  }
}
ConfigManager.instance.define("BIRTH_CONF1", parseGoodsList);

export interface ChildSkill {
  sonType: number;
  /** The child's star that unlocks it. */
  star: number;
}

export const skillsOf = (child: UpgradeTemp): ChildSkill[] =>
  numberGroupsOf(child.p5).map(([sonType = 0, star = 0]) => ({ sonType, star }));

export function learntSkills(child: UpgradeTemp, star: number): UpgradeTemp[] {
  return skillsOf(child)
    .filter((skill) => skill.star <= star)
    .flatMap(({ sonType }) => rowOf(ChildType.Skill, sonType) ?? []);
}

/** In per mille: the share that married people have of what each other's children give. */
export const SHARE_RATE = 100;

export const partnerShare = (attrs: AttributeTemp): AttributeTemp => scaleAttrs(attrs, SHARE_RATE / 1000);

// Work

export const workPrivilege = (place: number): PrivilegeTemp | undefined =>
  PrivilegeTempCate.instance.getTempByMasAndSonType(WORK_PRIVILEGE, place)[0];

export const isPlaceOpen = (place: number, test: ConditionTest): boolean => isRowReached(workPrivilege(place), test);

// Birth

export const birthCost = (kind: BirthKind): GoodsAmount | undefined =>
  ConfigManager.instance.getDataByName(ConfigConst.BIRTH_CONF1)?.[kind - 1];

/** The children that a kind of birth brings; a row's `p1` names the kind. */
export const bornOf = (kind: BirthKind): UpgradeTemp[] =>
  rowsOf(ChildType.Child).filter(({ p1 }) => Number(p1) === kind);

export function birthVerdict(kind: BirthKind, isMarried: boolean, countOf: CountOf): Verdict {
  const cost = birthCost(kind);
  if (!cost) return NO_SUCH_THING;
  return isMarried ? priced(cost, countOf) : refused("CP55");
}
