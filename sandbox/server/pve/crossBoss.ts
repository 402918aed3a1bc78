import { arg, defineServerFeature, MINUTE, on, type Player } from "@sandbox/server/runtime";
import { CampType } from "@/pve/campaign/camps";
import { CampaignPush, CampaignRequest } from "@/pve/campaign/protocol";
import { CROSS_GUILD_REWARDS, CROSS_RANK_REWARDS, CrossBossOp } from "@/pve/crossBoss/protocol";
import { crossLimits, crossMarks, crossWindows, ownCamp, stepsOfGrade } from "@/pve/crossBoss/rules";
import { RankType } from "@/social/ranks/RankType";
import { rebirth } from "../core/rebirth";
import { refuseEntry } from "../world/maps";
import { damageRewards } from "./damageRewards";
import { leaderIn, lifeOnMap, worldBoss } from "./worldBoss";

const gradeOf = (player: Player): number => rebirth.of(player).grade;

const boss = worldBoss({
  name: "crossBoss",
  type: CampType.CrossBoss,
  windows: crossWindows,
  respawn: 10 * MINUTE,
  ranks: {
    self: RankType.CROSS_BOSS_RANK_SELF,
    guild: RankType.CROSS_BOSS_RANK_FAMILY,
    rewards: CROSS_RANK_REWARDS,
    guildRewards: CROSS_GUILD_REWARDS,
  },
  roll: { id: CampaignPush.crossBossRoll, prize: "cross_roll", marks: crossMarks },
  send: sendPanel,
  admit(player, mapId) {
    if (ownCamp(gradeOf(player))?.mapid !== mapId) refuseEntry("the boss is for others");
    rewards.admit(player);
  },
  hurt: (player) => rewards.check(player),
  paid: (player) => rewards.spend(player),
});

const rewards = damageRewards({
  name: "crossBoss",
  limits: crossLimits,
  steps: (player) => stepsOfGrade(gradeOf(player)),
  damageOf: boss.damageOf,
  send: sendCounts,
});

function sendCounts(player: Player): void {
  const { bought, claimed, left, damage } = rewards.of(player);
  player.push(CampaignPush.crossBossCounts, { cbb: bought, cbdrr: claimed, cbrc: left, dmg: damage });
}

/** The boss of the player's own band. */
function sendPanel(player: Player): void {
  const camp = ownCamp(gradeOf(player));
  if (!camp) return;
  const { hp, mhp, revivesAt } = lifeOnMap(player.world, camp.mapid);
  const { name = "", score = 0 } = leaderIn(player.world, RankType.CROSS_BOSS_RANK_SELF) ?? {};
  const time = hp > 0 ? boss.hours.nextTurn(player.world, true) : revivesAt;
  player.push(CampaignPush.crossBossPanel, { hp, mhp, time, name, score });
}

export default defineServerFeature({
  ...boss.feature,
  requests: [
    on(CampaignRequest.crossBoss, [CrossBossOp.Info, arg.natural], (player) => {
      sendPanel(player);
      sendCounts(player);
    }),
    on(CampaignRequest.crossBoss, [CrossBossOp.Claim, arg.natural], (player, _op, step) => rewards.claim(player, step)),
    on(CampaignRequest.crossBoss, [CrossBossOp.Buy, 0], rewards.buy),
  ],
  onNewDay: sendCounts,
  onLogin(player) {
    boss.feature.onLogin(player);
    sendCounts(player);
  },
});
