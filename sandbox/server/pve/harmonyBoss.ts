/*
 * Configures the harmony boss on top of challengedBoss, which supplies the fights, rankings, roll
 * and bought challenges, and adds the two messages this boss has of its own. One carries the
 * player's counts, the other the state of the boss and the leading player. The requests for
 * claiming and buying go straight to the shared challenges.
 */
import { arg, defineServerFeature, MINUTE, on, type Player } from "@sandbox/server/runtime";
import { campsOfType } from "@/pve/campaign/camps";
import { CampaignPush } from "@/pve/campaign/protocol";
import {
  DarkShadowPush,
  DarkShadowRequest,
  HARMONY_BOSS,
  HARMONY_GUILD_REWARDS,
  HARMONY_RANK_REWARDS,
  HARMONY_SWITCH,
  HarmonyOp,
} from "@/pve/darkShadow/protocol";
import { harmonyLeast, harmonyLimits, harmonyMarks, harmonySteps, harmonyWindows } from "@/pve/darkShadow/rules";
import { RankType } from "@/social/ranks/RankType";
import { lifeOnMap } from "./bossesOn";
import { challengedBoss } from "./challengedBoss";

/**
 * A function, so the camp is looked up at each use. Without a camp the rule gets an empty row
 * instead of failing.
 */
const leastDamage = () => harmonyLeast(campsOfType(HARMONY_BOSS)[0] ?? {});

/**
 * sendPanel and sendCounts are declared further down and read boss themselves. That works because
 * function declarations are hoisted, as long as they aren't called before boss is assigned.
 */
const boss = challengedBoss({
  name: "harmonyBoss",
  type: HARMONY_BOSS,
  windows: harmonyWindows,
  // Each challenge of the day needs a boss.
  respawn: 10 * MINUTE,
  ranks: {
    self: RankType.HARMONY_BOSS_RANK_SELF,
    guild: RankType.HARMONY_BOSS_RANK_FAMILY,
    terms: {
      self: { rewards: HARMONY_RANK_REWARDS, leastScore: () => leastDamage().self },
      guild: { rewards: HARMONY_GUILD_REWARDS, leastScore: () => leastDamage().guild },
    },
  },
  roll: { id: CampaignPush.crossBossRoll, prize: "harmony_roll", marks: harmonyMarks },
  challenges: {
    switchId: HARMONY_SWITCH,
    limits: harmonyLimits,
    steps: () => harmonySteps(campsOfType(HARMONY_BOSS)[0] ?? {}),
  },
  send: sendPanel,
  sendCounts,
});

function sendCounts(player: Player): void {
  const { bought, claimed, left, damage } = boss.challenges.of(player);
  // Translates the names of the shared challenges into those the client expects: left goes out as
  // hmbrc, bought as hmbb and claimed as hmbdrr.
  player.push(DarkShadowPush.harmonyCounts, { hmbrc: left, hmbb: bought, hmbdrr: claimed, dmg: damage });
}

function sendPanel(player: Player): void {
  const { world } = player;
  const [camp] = campsOfType(HARMONY_BOSS);
  if (!camp) return;
  // Before anyone leads the ranking, the panel shows an empty name and a score of 0.
  const { name = "", score = 0 } = boss.leaderIn(world, RankType.HARMONY_BOSS_RANK_SELF) ?? {};
  // Outside the opening hours the life is sent as 0, without asking the map.
  const hp = boss.hours.isOpen(world) ? lifeOnMap(world, camp.mapid).hp : 0;
  player.push(DarkShadowPush.harmonyPanel, {
    hp,
    time: boss.nextTurn(world, camp.mapid),
    sceneId: camp.tid,
    name,
    score,
  });
}

export default defineServerFeature({
  ...boss.feature,
  requests: [
    on(DarkShadowRequest.harmonyBoss, [HarmonyOp.Info], boss.sendAll),
    on(DarkShadowRequest.harmonyBoss, [HarmonyOp.Claim, arg.natural], (player, _op, step) =>
      boss.challenges.claim(player, step),
    ),
    on(DarkShadowRequest.buyHarmony, [null], boss.challenges.buy),
  ],
});
