/*
 * Joins the star-sign rules to the running game: the rules take the player's state, the template
 * lookups and the bag count as arguments, and this supplies them from App.
 */
import { costOf, numbersOf } from "@/advance/shared/rules/upgradeRows";
import type { Verdict } from "@/advance/shared/rules/Verdict";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { type Models, signSkillVerdict, signVerdict } from "../godsPlane/rules/starSigns";

const models: Models = {
  star: (masType, sonType) => App.tool.getUpStarGrade(masType, sonType),
  awakeStar: (masType, sonType) => App.tool.getAwakeStar(masType, sonType),
};

export const canRaiseSign = (sign: UpgradeTemp | undefined): Verdict =>
  signVerdict(App.godsplane, sign, models, (tid) => App.goods.getCountByTId(tid));

export const canRaiseSignSkill = (): Verdict => signSkillVerdict(App.godsplane);

/**
 * The counts in p6 are indexed by the sign's current step: at step 2 the third number is the
 * price. Past the end of the list the count is 0.
 */
export const signCost = (sign: UpgradeTemp): GoodsAmount => ({
  tid: costOf(sign).tid,
  count: numbersOf(sign.p6)[App.godsplane.getStarSignStepByStype(sign.sonType)] ?? 0,
});
