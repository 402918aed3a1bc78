import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { RedPointUtils, whileOpen } from "@/core/redpoint/RedPointUtils";
import { MS_PER_SECOND } from "@/core/time/units";
import { isStepClaimed } from "@/pve/modes/steps/damageSteps";
import { RankType } from "@/social/ranks/RankType";
import { ClaimState } from "@/widgets/kit/claimState";
import { TrialsSwitch } from "./protocol";
import { awardState, campOfFight, GUILD_BOSS, type GuildFight, isSettlingAt, LAST_STEP, TRIAL_TOWER } from "./rules";
import { awakeCost, kindRow, scoreAwards, TrialKind } from "./trialBosses";

/** The hours that are for settling begin and end without news from the server. */
const SETTLING_EVENT = "QV_UPDATE_HOUR1";
export const BOSS_EVENTS = ["FAMILYBOSS_PANELINFO", "FAMILYBOSS_BUYCOUNT", "RANK_LAST_PLACES", SETTLING_EVENT] as const;
export const TOWER_EVENTS = ["TRIALTOWER_PANELINFO", "RANK_LAST_PLACES", SETTLING_EVENT] as const;
export const TRIAL_EVENTS = [
  "FAMILYTRAIL_BOSSLIST",
  "FAMILYTRAIL_COUNTINFO",
  "GOODS_UPDATE",
  "POINT_CHANGE",
  "VIP_INFO_UPDATE",
  "CLICKFLAG",
  "RANK_LAST_PLACES",
] as const;

/** Once the player has looked at the kind that takes spirit jade, it no longer asks for attention. */
export const JADE_CLICK = 1;

const inGuild = (switchId: number, check: () => boolean) => whileOpen(switchId, () => App.family.isJoin && check());

const hasPlace = (...types: RankType[]): boolean => types.some((type) => RedPointUtils.getRankRewardRP(type));

/** Looks a second ahead, as the dots are asked just when the hour turns. */
export const isSettling = (endMs: number, { days }: GuildFight): boolean =>
  isSettlingAt(endMs / MS_PER_SECOND, App.clock.serverSecond + 1, days());

/** A guild takes in members who have not come as far as its fights ask for. */
const isWithinReach = (fight: GuildFight): boolean => CondHelp.isReachByTemp(campOfFight(fight));

/** A challenge of the guild's boss is left, and a round to use it on. */
const checkFamilyBossChallengeRP = inGuild(TrialsSwitch.Boss, () => {
  const { familyboss } = App;
  if (!isWithinReach(GUILD_BOSS)) return false;
  const { c, stime } = familyboss.familyBossInfo;
  const isLeft = c > 0 && familyboss.fb_panelInfo.l <= LAST_STEP;
  return familyboss.familyBossOpened() && isLeft && !isSettling(stime, GUILD_BOSS);
});

const checkFamilyBossAwardRP = inGuild(TrialsSwitch.Boss, () => {
  const { l, m } = App.familyboss.fb_panelInfo;
  return awardState(m + 1, l - 1, m) === ClaimState.Claimable;
});

const checkFamilyBossRP = inGuild(TrialsSwitch.Boss, () => {
  const { ccc, sas } = App.familyboss.familyBossInfo;
  const hasBox = GUILD_BOSS.boxes().some((target, box) => ccc >= target && !isStepClaimed(sas, box));
  const { family_boss_rank, familyboss_corss_rank } = RankType;
  return (
    checkFamilyBossChallengeRP() ||
    checkFamilyBossAwardRP() ||
    hasBox ||
    hasPlace(family_boss_rank, familyboss_corss_rank)
  );
});

/** A challenge of the tower is left. Once all stages are passed, it still counts for the boxes. */
const checkTrialTowerChallengeRP = inGuild(TrialsSwitch.Tower, () => {
  const { l, ccc, count, stime } = App.familyboss.trialTowerInfo;
  if (!isWithinReach(TRIAL_TOWER)) return false;
  if (!App.familyboss.familyBossOpened(true) || isSettling(stime, TRIAL_TOWER)) return false;
  if (l > LAST_STEP && ccc >= (TRIAL_TOWER.boxes().at(-1) ?? 0)) return false;
  return count > 0;
});

const checkTrialTowerAwardRP = inGuild(TrialsSwitch.Tower, () => {
  const { l, cgs } = App.familyboss.trialTowerInfo;
  return awardState(cgs + 1, l - 1, cgs) === ClaimState.Claimable;
});

const checkTrialTowerRP = inGuild(TrialsSwitch.Tower, () => {
  const { ccc, sas } = App.familyboss.trialTowerInfo;
  const hasBox = TRIAL_TOWER.boxes().some((target) => ccc >= target && sas < target);
  const { TRIAL_TOWER_RANK, TRIAL_TOWER_CORSS_RANK } = RankType;
  return (
    checkTrialTowerChallengeRP() ||
    checkTrialTowerAwardRP() ||
    hasBox ||
    hasPlace(TRIAL_TOWER_RANK, TRIAL_TOWER_CORSS_RANK)
  );
});

/** The player can wake a boss of that kind. */
function checkFTrialAwakeRPByType(kind: number): boolean {
  const row = kindRow(kind);
  const cost = awakeCost(row);
  const isUsed = Boolean(App.familyboss.trialInfo.mcc[kind]);
  if (!row || isUsed) return false;
  if (kind === TrialKind.Vip) return PrivilegeHelp.isReachByTemp(row);
  if (!cost) return false;
  const held = App.goods.getCountByTId(cost.tid);
  if (kind === TrialKind.Token) return held >= cost.count;
  const [, , stock = cost.count] = String(row.p3).split(",").map(Number);
  return held >= stock && !App.funny.checkHasClick(JADE_CLICK);
}

const checkFTrailAwakeRP = inGuild(
  TrialsSwitch.Trial,
  () => !App.familyboss.hasMyBoss && Object.values(TrialKind).some(checkFTrialAwakeRPByType),
);

const checkFTrialScoreRP = inGuild(TrialsSwitch.Trial, () => {
  const { cscore, sas } = App.familyboss.trialInfo;
  return scoreAwards().some(({ target }, index) => cscore >= target && !isStepClaimed(sas, index));
});

const checkFTrialRankRP = inGuild(TrialsSwitch.Trial, () => hasPlace(RankType.FAMILYTRAIL_C_RANK));

/** A boss can be woken, a killed one pays, or the week's score or place has brought something. */
const checkFTrialPageRP = () =>
  checkFTrailAwakeRP() ||
  checkFTrialScoreRP() ||
  checkFTrialRankRP() ||
  App.familyboss.trailBossList.some(({ h }) => h <= 0);

export const trialsChecks = {
  checkFamilyBossChallengeRP,
  checkFamilyBossAwardRP,
  checkFamilyBossRP,
  checkTrialTowerChallengeRP,
  checkTrialTowerAwardRP,
  checkTrialTowerRP,
  checkFTrialAwakeRPByType,
  checkFTrailAwakeRP,
  checkFTrialScoreRP,
  checkFTrialRankRP,
  checkFTrialPageRP,
  /** Of the building that leads to all of them. */
  checkFamilyTrialRP: () => checkFTrialPageRP() || checkFamilyBossRP() || checkTrialTowerRP(),
};
