import { App } from "@/core/App";
import { mascotNext } from "./rules";

/** For the mascot's grades, or for the stages behind it. */
const checkFamilyMascotUpRewardRP = (): boolean =>
  App.family.isJoin && [App.fm.getMainVo, App.fm.getUpGradeRewardVo].some((activity) => activity?.hasReceiveBag);

const checkFamilyMascotBattleRP = (): boolean => {
  const { getBattleVo: battles } = App.fm;
  return App.family.isJoin && battles?.isProcessing === true && battles.p2 > 0;
};

/** Something can be claimed or fought, or the mascot fed. */
function checkFamilyMascotMainRP(): boolean {
  const { getMainVo: activity, growth } = App.fm;
  if (!App.family.isJoin || !activity) return false;
  if (checkFamilyMascotUpRewardRP() || checkFamilyMascotBattleRP()) return true;
  const cost = activity.isProcessing ? mascotNext(activity, growth)?.cost : undefined;
  return cost !== undefined && App.goods.getCountByTId(cost.tid) >= cost.count;
}

export const mascotChecks = {
  checkFamilyMascotUpRewardRP,
  checkFamilyMascotBattleRP,
  checkFamilyMascotMainRP,
};
