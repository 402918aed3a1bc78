/*
 * Closes the periods of lists and pays for the places in them. At the close, the places, scores
 * and shown entries of a list or division are copied into `settled`, and the list's tally is
 * emptied. Lists with `mailedAs` send their rewards at once; the others wait for a claim, and what
 * is left goes into letters at the next close. Last lists, last places and claims read the copy,
 * so later scores do not change them.
 */
import { ensure, found, type Player, type World, worldCollection } from "@sandbox/server/runtime";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { type LastPlace, type RankEntry, type RankPayload, RankPush } from "@/social/ranks/protocol";
import type { RankType } from "@/social/ranks/RankType";
import { type RankRewards, rewardKey } from "@/social/ranks/rankSteps";
import { give } from "../../core/goods/inventory";
import { addToLetter, sendMail } from "../mail/mail";
import { honour } from "./medals";
import { competing, type RankBoard, rewardsIn } from "./RankBoard";
import { boardOf, boardsOf, listOf, standingsOf } from "./standings";
import { clearTally } from "./tally";

interface Settled {
  /** By player. Whoever joins a guild or a band later has no part in what it did before, and whoever leaves keeps his. */
  places: Record<number, { place: number; score: number }>;
  /** What the players without a place had scored. */
  unplaced?: Record<number, number>;
  /**
   * The entries as they were at the close, already cut to the length that is shown.
   */
  rank: RankEntry[];
  /** The players who have taken their reward. */
  claimed: number[];
  season?: number;
}

const settled = worldCollection<Settled>("lastRanks");

/**
 * An undivided list "duel" is kept under "duel", and its division 2 under "duel/2".
 */
const listKey = (type: string, division: number | undefined) => (division === undefined ? type : `${type}/${division}`);

const listKeyFor = (player: Player, type: string, { divisions }: RankBoard) => listKey(type, divisions?.of(player));

/** Closes the periods that end at this midnight. */
export function settlePeriods(world: World): void {
  for (const [type, board] of boardsOf(world)) {
    // A list without a period runs on and is not settled.
    if (!board.period?.(world)) continue;
    for (const division of board.divisions?.all() ?? [undefined]) settle(world, type, board, division);
    // Contestants may take their scores from the tally, so it is cleared only after the last
    // division has been settled.
    clearTally(world, type);
  }
}

function settle(world: World, type: string, board: RankBoard, division: number | undefined): void {
  const rewards = rewardsIn(board, division);
  // This needs the previous period with its claims, so it must run before `settled.set` below
  // replaces them.
  if (!board.mailedAs) mailUnclaimed(world, type, board);
  const contestants = board.contestants(world, division);
  const standings = standingsOf(world, board, division, contestants);
  const placed = new Map(standings.map(({ id, score }, index) => [id, { place: index + 1, score }]));
  // These have scored but stay below the list's least score for a place. Their points are kept so
  // that the last list can still show them.
  const others = contestants.filter(({ id, score }) => score > 0 && !placed.has(id));
  const places = ofPlayers(world, board, division, placed);
  for (const [id, { place }] of rewards ? Object.entries(places) : []) {
    const player = world.player(Number(id));
    // On a list of guilds the board's id is the guild's and not the player's, so the medal counts
    // as one of the guild. Places after the third earn none.
    honour(player, place, board.idOf(player) === player.id);
  }
  const period = {
    places,
    unplaced: ofPlayers(world, board, division, new Map(others.map(({ id, score }) => [id, score]))),
    rank: listOf(rewards, standings),
    claimed: [],
    season: board.endedSeason?.(world),
  };
  settled.set(world, listKey(type, division), period);
  if (!board.mailedAs || !rewards) return;
  for (const { player, place, goods } of prizesOf(world, period, rewards)) {
    sendMail(player, { key: "rank_reward", args: [board.mailedAs(world), place], goods });
  }
}

/** What each player has of this, alone or with his guild. */
function ofPlayers<T>(world: World, board: RankBoard, division: number | undefined, had: ReadonlyMap<number, T>) {
  // Only players are kept here, but places were counted with everybody: a player behind two
  // residents stays third. Members of one guild share its id and so get the same place.
  const players = world
    .allPlayers()
    .filter(competing(board.divisions, division))
    .filter((player) => board.isFor?.(player) ?? true);
  return Object.fromEntries(
    players.flatMap((player): [number, T][] => {
      const own = had.get(board.idOf(player));
      return own === undefined ? [] : [[player.id, own]];
    }),
  );
}

/** Whom a period pays, and what. */
function prizesOf(world: World, { places, season }: Pick<Settled, "places" | "season">, rewards: RankRewards) {
  return Object.entries(places).flatMap(([id, { place }]) => {
    // A place beyond the rewards has no key and is passed over.
    const key = rewardKey(rewards, place, season);
    return key ? [{ player: world.player(Number(id)), place, goods: previewGoods(key) }] : [];
  });
}

/** A period's rewards can be claimed until the next one ends. Then the rest goes out by mail. */
function mailUnclaimed(world: World, type: string, { rewards }: RankBoard): void {
  const last = settled.peek(world, type);
  if (!last || !rewards) return;
  for (const { player, goods } of prizesOf(world, last, rewards)) {
    if (!last.claimed.includes(player.id)) addToLetter(player, "rank_unclaimed", goods);
  }
}

function lastPlaceOf(player: Player, type: string, board: RankBoard): LastPlace | undefined {
  const period = settled.peek(player.world, listKeyFor(player, type, board));
  const own = period?.places[player.id];
  if (!own) return undefined;
  // Lists paid by mail count as claimed from the start, so `claimLast` cannot pay them again.
  const claimed = board.mailedAs !== undefined || period.claimed.includes(player.id);
  return { place: own.place, claimed, season: period.season };
}

export function pushLastPlaces(player: Player): void {
  const places = [...boardsOf(player.world)].flatMap(([type, board]) => {
    const last = board.period && lastPlaceOf(player, type, board);
    return last ? [[type, last]] : [];
  });
  player.push(RankPush.lastPlaces, Object.fromEntries(places));
}

export function lastListOf(player: Player, type: RankType): RankPayload {
  const period = settled.get(player.world, listKeyFor(player, type, boardOf(player.world, type)));
  const own = period?.places[player.id];
  // Somebody who scored 7 without getting a place sees order 0 and score 7. Before the first
  // close, order and score are 0 and the list is empty.
  const score = own?.score ?? period?.unplaced?.[player.id] ?? 0;
  return { type, order: own?.place ?? 0, score, rank: period?.rank ?? [] };
}

export function claimLast(player: Player, type: RankType): void {
  const board = boardOf(player.world, type);
  const last = found(lastPlaceOf(player, type, board), "no place in the last period");
  ensure(!last.claimed, "claimed already");
  // A place without a reward fails here, before a claim is noted or goods are given.
  const key = found(board.rewards && rewardKey(board.rewards, last.place, last.season), "no reward for this place");
  settled.get(player.world, type)?.claimed.push(player.id);
  give(player, previewGoods(key), GoodsReason.Reward);
  pushLastPlaces(player);
}

export const winnerOfLast = (world: World, type: string): RankEntry | undefined => settled.get(world, type)?.rank[0];
