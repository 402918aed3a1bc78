/*
 * Sets up a boss fought in bands, where a player's rebirth grade picks the camp he belongs to.
 * That camp decides which map admits him, which rank list he stands in and which boss his panel
 * shows. `challengedBoss` supplies the fights, ranks and daily challenges, and this code adds the
 * rules of the bands and the messages to the client.
 */
import { arg, defineServerFeature, MINUTE, on, type Player } from "@sandbox/server/runtime";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { BossSwitch } from "@/pve/bossHall/protocol";
import { type CampTemp, CampType, campsOfType } from "@/pve/campaign/camps";
import { CampaignPush, CampaignRequest } from "@/pve/campaign/protocol";
import { CrossBossOp, crossRankRewards } from "@/pve/crossBoss/protocol";
import {
  crossLimits,
  crossMarks,
  crossWindows,
  firstStage,
  leastOfGuilds,
  ownCamp,
  stepsOfGrade,
} from "@/pve/crossBoss/rules";
import { RankType } from "@/social/ranks/RankType";
import { rebirth } from "../core/rebirth";
import { isResident, type Person } from "../social/people/people";
import type { RankDivisions } from "../social/ranks/RankBoard";
import { refuseEntry } from "../world/maps";
import { lifeOnMap } from "./bossesOn";
import { challengedBoss } from "./challengedBoss";
import { matchFor } from "./residentFights";

/** Residents have the boss that is a match for them. */
const campOf = (person: Person): CampTemp | undefined =>
  isResident(person) ? matchFor(person, CampType.CrossBoss) : ownCamp(gradeOf(person));

const gradeOf = (player: Player): number => rebirth.of(player).grade;

/** Each band has lists of its own, named by its first stage. */
const divisions: RankDivisions = {
  // These keys must match those that `of` yields, so both take the first stage of a camp.
  all: () => campsOfType(CampType.CrossBoss).map(firstStage),
  of: (person) => firstStage(campOf(person)),
  rewards: crossRankRewards,
};

/**
 * Read at each use and not once at load. The first name is for the players' lists, the second for
 * the guilds', and a missing one becomes an empty text.
 */
const listNames = () => ConfigManager.instance.getDataByName(ConfigConst.CROSS_BOSS_LISTS) ?? [];

/**
 * `sendPanel` and `sendCounts` are handed over here but read `boss` themselves, so neither may run
 * before this assignment is done.
 */
const boss = challengedBoss({
  name: "crossBoss",
  type: CampType.CrossBoss,
  windows: crossWindows,
  respawn: 10 * MINUTE,
  ranks: {
    self: RankType.CROSS_BOSS_RANK_SELF,
    guild: RankType.CROSS_BOSS_RANK_FAMILY,
    terms: {
      self: { divisions, mailedAs: () => listNames()[0] ?? "" },
      guild: {
        divisions,
        mailedAs: () => listNames()[1] ?? "",
        // `stage` is a key from `divisions`, so the camp is found again by its first stage to
        // learn the least score its guilds need.
        leastScore: (_world, stage) =>
          leastOfGuilds(campsOfType(CampType.CrossBoss).find((camp) => firstStage(camp) === stage)),
      },
    },
  },
  roll: { id: CampaignPush.crossBossRoll, prize: "cross_roll", marks: crossMarks },
  challenges: {
    switchId: BossSwitch.Cross,
    limits: crossLimits,
    // Worked out per player at each call, so the steps follow a change of grade.
    steps: (player) => stepsOfGrade(gradeOf(player)),
  },
  send: sendPanel,
  sendCounts,
  // Runs before the check for challenges left. A player whose grade has no camp is refused on
  // every map, as undefined equals no map id.
  admit(player, mapId) {
    if (ownCamp(gradeOf(player))?.mapid !== mapId) refuseEntry("the boss is for others");
  },
});

function sendCounts(player: Player): void {
  const { bought, claimed, left, damage } = boss.challenges.of(player);
  player.push(CampaignPush.crossBossCounts, { cbb: bought, cbdrr: claimed, cbrc: left, dmg: damage });
}

/** The boss of the player's own band. */
function sendPanel(player: Player): void {
  // Without a camp there is no boss to show, and the panel is left unsent.
  const camp = ownCamp(gradeOf(player));
  if (!camp) return;
  const { hp, mhp } = lifeOnMap(player.world, camp.mapid);
  // Name and score come from the list of the player's own band. While nobody leads it they are
  // empty and 0.
  const { name = "", score = 0 } = boss.leaderIn(player.world, RankType.CROSS_BOSS_RANK_SELF, firstStage(camp)) ?? {};
  const time = boss.nextTurn(player.world, camp.mapid);
  player.push(CampaignPush.crossBossPanel, { hp, mhp, time, name, score });
}

/**
 * The shared feature brings the login and new day messages with it. An Info request sends the
 * panel first and then the counts. A claimed step may be any natural number here, since `claim`
 * refuses one that does not exist.
 */
export default defineServerFeature({
  ...boss.feature,
  requests: [
    on(CampaignRequest.crossBoss, [CrossBossOp.Info, arg.natural], boss.sendAll),
    on(CampaignRequest.crossBoss, [CrossBossOp.Claim, arg.natural], (player, _op, step) =>
      boss.challenges.claim(player, step),
    ),
    on(CampaignRequest.crossBoss, [CrossBossOp.Buy, 0], boss.challenges.buy),
  ],
});
