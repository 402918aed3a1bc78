/*
 * Sets up a ranked boss that appears in daily rounds, with a different camp for each round. The
 * rounds come from one configured schedule, which decides both when the boss is open and, by the
 * round's index, which camp belongs to the moment. Admission and the state sent to clients both go
 * through that same lookup, so the map a player may enter is the one whose life is shown. The
 * state push serves the info request, the entry request and the ranked boss itself.
 */
import { defineServerFeature, on, type Player, secondOfDay, type World } from "@sandbox/server/runtime";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { GuildOp } from "@/guild/model/protocol";
import { BossJump } from "@/pve/bossHall/protocol";
import { CampType, campsOfType } from "@/pve/campaign/camps";
import { CampaignPush, CampaignRequest, MonsterGodState } from "@/pve/campaign/protocol";
import { dailyWindows, roundToShow } from "@/pve/campaign/schedule";
import { GOD_GUILD_REWARDS, GOD_RANK_REWARDS, GOD_TREASURE, MonsterGodOp } from "@/pve/monsterGod/protocol";
import { RankType } from "@/social/ranks/RankType";
import { guildCall } from "../guild/guildCall";
import { refuseEntry } from "../world/maps";
import { lifeOnMap } from "./bossesOn";
import { rankedBoss } from "./rankedBoss";

/**
 * The state sent whenever no round is open, whatever the life on the map.
 */
const WAITING = 0;

const rounds = () => dailyWindows(ConfigConst.DEMON_GODS_TIME);

const boss = rankedBoss({
  name: "monsterGod",
  type: CampType.MonsterGod,
  windows: rounds,
  ranks: {
    self: RankType.MGOD_SELF,
    guild: RankType.MGOD_FAMILY,
    terms: { self: { rewards: GOD_RANK_REWARDS }, guild: { rewards: GOD_GUILD_REWARDS } },
  },
  roll: {
    id: CampaignPush.monsterGodRoll,
    prize: GOD_TREASURE,
    // Without the configured life marks the list is empty instead of undefined.
    marks: () => ConfigManager.instance.getDataByName(ConfigConst.DEMON_GODS_HP) ?? [],
  },
  send: sendState,
  // Camps of other rounds are refused even while the boss is open, and so is every map if the
  // current round has no camp.
  admit(player, mapId) {
    if (campOfRound(player.world)?.mapid !== mapId) refuseEntry("another round's boss");
  },
});

/** Each round of the day has a boss of its own. */
const campOfRound = (world: World) =>
  campsOfType(CampType.MonsterGod)[roundToShow(rounds(), secondOfDay(world.now), false) ?? 0];

/**
 * Nothing is pushed when the round has no camp. Zero life counts as dead during an open round
 * alone; outside one the state is WAITING and nhp is sent as the full mhp. With mhp 1000 and hp 0,
 * an open round shows Over and 0, a closed one WAITING and 1000.
 */
function sendState(player: Player): void {
  const { world } = player;
  const isOpen = boss.hours.isOpen(world);
  const camp = campOfRound(world);
  if (!camp) return;
  const { hp, mhp } = lifeOnMap(world, camp.mapid);
  const isDead = isOpen && hp <= 0;
  const leader = boss.leaderIn(world, RankType.MGOD_FAMILY);
  player.push(CampaignPush.monsterGod, {
    state: isDead ? MonsterGodState.Over : isOpen ? MonsterGodState.Up : WAITING,
    time: boss.hours.nextTurn(world, isOpen && !isDead),
    mhp,
    nhp: isOpen ? hp : mhp,
    nm: leader?.familyn ?? "",
    score: leader?.score ?? 0,
  });
}

export default defineServerFeature({
  ...boss.feature,
  requests: [
    on(CampaignRequest.monsterGod, [MonsterGodOp.Info], sendState),
    on(CampaignRequest.monsterGod, [MonsterGodOp.Enter], (player) => {
      // The state goes out before the entry push, so the client has the current round's figures
      // when it is told to enter.
      sendState(player);
      player.push(CampaignPush.monsterGodEntry, { t: CampType.MonsterGod });
    }),
    guildCall(GuildOp.Invite, BossJump.God),
  ],
});
