/*
 * Runs a weekly contest in which a player picks one of a few opponents, fights a copy and reports
 * the result. A challenge uses up a try and marks the opponent as being fought; settling clears
 * that mark, adds to the week's score, pays goods, improves the best place and draws new
 * opponents. The best place in turn opens tiers that can each be claimed once. The player's record
 * ties these steps together, and the mark in it tells whether a fight is open.
 */
import { arg, defineServerFeature, ensure, found, Order, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { CommonRequest } from "@/core/common/protocol";
import { GoodsReason } from "@/core/goods/protocol";
import { MODE_SWITCHES, RoadMode } from "@/fairy/road/protocol";
import type { Opponent } from "@/pve/modes/mirror/Opponent";
import { ARENA_SCENE, ARENA_UI_DATA, type ArenaInfo, ArenaPush, ArenaRequest } from "@/pvp/arena/protocol";
import { ARENA_RANK_REWARDS, arenaTiers, arenaTries, fightGoods, isTierReached } from "@/pvp/arena/rules";
import { RankType } from "@/social/ranks/RankType";
import { give } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { ensureOpen } from "../core/switches";
import { roadPrize, withRoadPrivilege } from "../fairy/road";
import { giveOrMail } from "../social/mail/mail";
import { cardOf, personById } from "../social/people/people";
import { everyWeek, peopleBoard } from "../social/ranks/RankBoard";
import { boardOf, placeOf, standingsOf } from "../social/ranks/standings";
import { addRankScore, rankScoreOf } from "../social/ranks/tally";
import { fairCopyOf } from "./copyOf";
import { evenFoes } from "./evenFoes";
import { grantedFights } from "./grantedFights";
import { dailyTries } from "./tries";
import { endOfWeek, weeklyScore, weeklyZeal } from "./weeks";

const SWITCH = MODE_SWITCHES[RoadMode.Arena];
/** Those who follow are met as well while fewer stand above the player. */
const LEAST_CHOICE = 20;
/** By place: about how strong an opponent is at the most, beside the player, and what he is worth. */
const OPPONENTS = [
  { most: 0.7, score: 10 },
  { most: 0.85, score: 15 },
  { most: 1, score: 20 },
  { most: 1.05, score: 30 },
] as const;
/**
 * Even a defeat adds to the week's score, less than the cheapest victory with its 10.
 */
const SCORE_OF_DEFEAT = 3;
/**
 * The most that a resident wins in a week, and what of it he has as the week begins. If all began with nothing, the week's
 * first victory would lead, and earn the rewards for every best place at once.
 */
const RESIDENTS_SCORE = { most: 1500, first: 200 };

interface Met {
  id: number;
  score: number;
}

/**
 * `best` is the lowest place number reached so far, with 0 for none yet.
 */
const arena = playerRecord("arena", () => ({
  met: [] as Met[],
  best: 0,
  claimed: [] as number[],
  /** The place in `met` of the opponent whom the player fights now. */
  fight: undefined as number | undefined,
}));
const tries = dailyTries("arenaTries", arenaTries);

const weekStandings = (player: Player) => standingsOf(player.world, boardOf(player.world, RankType.arena_week));

/** People who stand above the player and, at the top of the list, some who follow. */
function findOpponents(player: Player): Met[] {
  const { world, id } = player;
  const standings = weekStandings(player);
  // Someone in place 3 has 2 above him. Whoever is not listed has place 0, which is taken as one
  // past the end, so that everybody stands above him.
  const above = (placeOf(standings, id) || standings.length + 1) - 1;
  // The player is taken out first, so the cut counts others only. From place 3 he gets 20 people,
  // 2 above and 18 below; from place 50 he gets the 49 above.
  const others = standings.filter((each) => each.id !== id).slice(0, Math.max(above, LEAST_CHOICE));
  const people = others.map((each) => personById(world, each.id));
  const shares = OPPONENTS.map(({ most }) => most);
  const met = evenFoes(player, people, shares);
  // The list has one entry for each row of `OPPONENTS`, in the same order, since a place in it
  // also selects the strength. Where no match was found the id is 0.
  return OPPONENTS.map(({ score }, index) => ({ id: met[index]?.id ?? 0, score }));
}

export function arenaInfoOf(player: Player): ArenaInfo {
  const { met, best, claimed } = arena.of(player);
  const list = met.map(
    ({ id, score }): Opponent => ({ ...cardOf(personById(player.world, id)), score, beaten: false }),
  );
  return { list, best, claimed, ...tries.of(player), etime: endOfWeek(player.now) };
}

const sendInfo = (player: Player): void => player.push(ArenaPush.info, arenaInfoOf(player));

function challenge(player: Player, place: number): void {
  const record = arena.of(player);
  const met = found(record.met[place], "no such opponent");
  fights.ensureFree(player);
  // A fight that was granted and has not begun is not paid for again.
  if (record.fight === undefined) tries.use(player);
  // Set only after the try has been used, so a refusal there leaves no open fight behind.
  record.fight = place;
  sendInfo(player);
  // The same place picks the opponent and the limit on his strength.
  player.push(ArenaPush.opponent, fairCopyOf(player, met.id, OPPONENTS[place]?.most));
}

function settle(player: Player, won: boolean, reason: GoodsReason = GoodsReason.Quiet): void {
  const record = arena.of(player);
  const met = record.fight === undefined ? undefined : record.met[record.fight];
  // Cleared at once, after the opponent has been read, so that one fight cannot be settled twice.
  record.fight = undefined;
  if (!met) return;
  addRankScore(player, RankType.arena_week, won ? met.score : SCORE_OF_DEFEAT);
  giveOrMail(player, withRoadPrivilege(player, fightGoods(won)), reason);
  // Read after the score was added, so that this fight counts towards the place.
  const place = placeOf(weekStandings(player), player.id);
  // A smaller number is better: a best of 12 becomes 8 after place 8, and stays 12 after place 15.
  // The first result is taken as it is, because 0 would win every comparison.
  record.best = record.best > 0 ? Math.min(record.best, place) : place;
  record.met = findOpponents(player);
  sendInfo(player);
}

/**
 * Ties the general handling of granted fights to this record: an open mark means a fight, losing
 * settles it as a defeat, and calling it off clears the mark and gives the try back.
 */
const fights = grantedFights({
  mode: "arena",
  sceneType: ARENA_SCENE,
  isOpen: (player) => arena.of(player).fight !== undefined,
  lose: (player) => settle(player, false, GoodsReason.Reward),
  callOff(player) {
    arena.of(player).fight = undefined;
    tries.add(player, 1);
  },
});

function claimTier(player: Player, tid: number): void {
  const record = arena.of(player);
  const tier = found(
    arenaTiers().find((each) => each.tid === tid),
    "no such tier",
  );
  ensure(!record.claimed.includes(tid), "claimed already");
  // Judged by the best place ever reached, so a later fall does not close a tier.
  if (!isTierReached(tier, record.best)) refuseWithTip("swa6");
  record.claimed.push(tid);
  give(player, roadPrize(player, tier.preview), GoodsReason.Reward);
  sendInfo(player);
}

export default defineServerFeature({
  order: Order.Late,
  requests: [
    on(CommonRequest.uiData, [ARENA_UI_DATA], sendInfo),
    on(ArenaRequest.challenge, [arg.natural], (player, place) => {
      ensureOpen(player, SWITCH);
      challenge(player, place);
    }),
    on(ArenaRequest.report, [arg.oneOf([0, 1])], (player, won) => {
      fights.ensureUnderWay(player);
      settle(player, won === 1);
    }),
    on(ArenaRequest.buy, [arg.count], (player, count) => {
      ensureOpen(player, SWITCH);
      tries.buy(player, count);
      sendInfo(player);
    }),
    on(ArenaRequest.claimTier, [arg.count], claimTier),
  ],
  rankBoards: {
    [RankType.arena_week]: peopleBoard({
      score: (player) => rankScoreOf(player, RankType.arena_week),
      residentScore(resident) {
        const { most, first } = RESIDENTS_SCORE;
        // The fixed part depends on zeal: at 0.5 it is 1 + 200 * 0.5 = 101. The remaining 1500 -
        // 200 = 1300 is handed to `weeklyScore` as the share won during the week.
        return 1 + first * weeklyZeal(resident, "arena") + weeklyScore(resident, "arena", most - first);
      },
      rewards: ARENA_RANK_REWARDS,
      period: everyWeek,
    }),
  },
  onLogin(player) {
    fights.onLogin(player);
    const record = arena.of(player);
    // Opponents are kept from one login to the next and drawn here only if there are none.
    if (record.met.length === 0) record.met = findOpponents(player);
    sendInfo(player);
  },
  onNewDay(player) {
    arena.of(player).met = findOpponents(player);
    // Those who are offline get their new opponents too, and see them at their next login.
    if (player.online) sendInfo(player);
  },
  listeners: fights.listeners,
});
