import { dayOf, type Player, secondOfDay, type World } from "@sandbox/server/runtime";
import { previewGoods, scaleGoods } from "@/core/goods/goodsList";
import type { PushId } from "@/core/net/messages";
import { rewardTier, tierGoods } from "@/pve/bossHall/rules";
import { campsOfType } from "@/pve/campaign/camps";
import type { DailyWindow } from "@/pve/campaign/schedule";
import { raiseOf, raisingRow } from "@/pve/modes/steps/raisedRewards";
import type { RankType } from "@/social/ranks/RankType";
import type { RollEntry } from "@/world/map/protocol";
import type { BossMode } from "../battle/bossRoom/BossMode";
import { bossWindow } from "../battle/bossRoom/windows";
import { campOfMap, isCampOpen } from "../battle/floorCamp";
import { meets } from "../core/conditions";
import { isResident, type Person } from "../social/people/people";
import type { Resident } from "../social/people/Resident";
import { guildBoard } from "../social/ranks/guildBoard";
import { everyDays, peopleBoard, type RankBoard } from "../social/ranks/RankBoard";
import { leaderIn } from "../social/ranks/standings";
import { addRankScore, rankScoreOf } from "../social/ranks/tally";
import { refuseEntry, refuseLateEntry } from "../world/maps";
import { lifeOnMap } from "./bossesOn";
import { damageInFight } from "./residentFights";

/** What the places of a list earn, and the least damage that has one, if not any. */
type Terms = Pick<RankBoard, "rewards" | "divisions" | "mailedAs" | "leastScore">;

const COMPANY = 3;
const ABSENT_RESIDENTS = 0.4;

export interface RankedBoss {
  name: string;
  /** Of its camps and of their maps. */
  type: number;
  windows(): readonly DailyWindow[];
  /** Within its hours, the milliseconds until it stands again. */
  respawn?: number;
  /** How often one fights it in a day; once in each round, unless given. */
  fights?(): number;
  /** The lists of the day's damage. */
  ranks: {
    self: RankType;
    guild: RankType;
    terms: { self: Terms; guild: Terms };
  };
  /** Those who have hurt it roll for the goods of `prize`, a preview key. */
  roll: { id: PushId<RollEntry[]>; prize: string; marks(): readonly number[] };
  /** Tells a player how the boss stands. */
  send(player: Player): void;
  /** Checks the entry further; it may `refuseEntry`. */
  admit?(player: Player, mapId: number): void;
  isSpent?: BossMode["isSpent"];
  hurt?(player: Player): void;
  /** The player has been paid for a fallen boss. */
  paid?(player: Player): void;
}

/**
 * A boss that comes at certain hours and is fought by everybody together, while lists of players and of guilds count who
 * does how much to it in a day.
 */
export function rankedBoss(boss: RankedBoss) {
  const { ranks, roll } = boss;
  const tellAll = (world: World) => {
    for (const player of world.onlinePlayers()) boss.send(player);
  };
  const hours = bossWindow({
    name: boss.name,
    windows: boss.windows,
    maps: () => campsOfType(boss.type).map(({ mapid }) => mapid),
    announce: (world, _isOpen, newcomer) => (newcomer ? boss.send(newcomer) : tellAll(world)),
  });
  const mode: BossMode = {
    shared: true,
    residents: COMPANY,
    respawn: boss.respawn,
    admit(player, mapId) {
      if (!isCampOpen(player, campOfMap(mapId))) refuseEntry("the boss is out of reach");
      if (!hours.isOpen(player.world)) refuseLateEntry("the boss is not there at this hour");
      boss.admit?.(player, mapId);
    },
    isSpent: boss.isSpent,
    rewards(player, { won, rank, mapId, turn }) {
      const goods = tierGoods(campOfMap(mapId).pre, rewardTier(rank));
      return won ? scaleGoods(goods, raiseFor(player), turn) : [];
    },
    roll: { id: roll.id, prize: () => previewGoods(roll.prize), marks: roll.marks },
    hurt(player, damage) {
      addRankScore(player, ranks.self, damage);
      boss.hurt?.(player);
    },
    helped: (helper, damage) => addRankScore(helper, ranks.self, damage),
    settle(player, { won }) {
      if (won) boss.paid?.(player);
    },
    changed: tellAll,
  };

  const scoreOf = (person: Person) =>
    // A resident has done no less than the players at his side have seen.
    Math.max(rankScoreOf(person, ranks.self), isResident(person) ? residentDamage(person, boss) : 0);
  const period = everyDays(1);
  return {
    hours,
    /** The server second at which the boss of a map goes or, while it is away, at which it is back. */
    nextTurn(world: World, mapId: number): number {
      const { hp, revivesAt } = lifeOnMap(world, mapId);
      if (revivesAt > 0 && revivesAt < hours.nextTurn(world, true)) return revivesAt;
      return hours.nextTurn(world, hours.isOpen(world) && hp > 0);
    },
    damageOf: (player: Player) => rankScoreOf(player, ranks.self),
    /** Who leads a list of today's damage; nobody, until its first round has begun. */
    leaderIn: (world: World, type: RankType, division?: number) =>
      roundsBegun(world.now, boss) > 0 ? leaderIn(world, type, division) : undefined,
    feature: {
      bossModes: { [boss.type]: mode },
      timers: [hours.timer],
      onClockSet: hours.onClockSet,
      onLogin: hours.onLogin,
      /** Nobody leads the new day's list yet. */
      onNewDay: boss.send,
      rankBoards: {
        [ranks.self]: peopleBoard({
          score: scoreOf,
          residentScore: scoreOf,
          period,
          ...ranks.terms.self,
        }),
        [ranks.guild]: guildBoard({
          score: scoreOf,
          period,
          isFor: (player) => campsOfType(boss.type).some((camp) => isCampOpen(player, camp)),
          ...ranks.terms.guild,
        }),
      },
    },
  };
}

/** Some get more than the others. */
function raiseFor(player: Player): number {
  const row = raisingRow();
  return row && meets(player, row) ? raiseOf(row) : 1;
}

/** What a resident may have done to the boss today, unseen by any player. */
function residentDamage(resident: Resident, boss: RankedBoss): number {
  // Midnight itself still belongs to the day that ends, whose list is settled then.
  const moment = resident.world.now - 1;
  const rounds = roundsBegun(moment, boss);
  const chance = resident.chance(`${boss.name}${dayOf(moment)}`);
  if (rounds === 0 || chance.next() < ABSENT_RESIDENTS) return 0;
  return (boss.fights?.() ?? rounds) * damageInFight(resident, boss.type, chance);
}

/** How many rounds of its day have begun by a moment. */
const roundsBegun = (moment: number, { windows }: RankedBoss): number =>
  windows().filter(({ start }) => start <= secondOfDay(moment)).length;
