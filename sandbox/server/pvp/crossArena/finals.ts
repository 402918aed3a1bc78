/*
 * Holds the finals of the week: a bracket drawn from the ladder, the fights of its rounds, and the
 * stakes that players place on entrants. The bracket is one record for the world, and each player
 * has a record of supports that follows its week. Results come in through decideFinals while a
 * round runs. endRounds then settles what is undecided, pays the supports and adds the list of
 * winners, which is the next round. The number of lists therefore tells which round it is.
 */
import { found, type Player, playerRecord, type World, weekOf, worldRecord } from "@sandbox/server/runtime";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { PER_MILLE } from "@/core/utils/shares";
import { clamp } from "@/engine/math";
import type { Entrant, SupportRecord } from "@/pvp/crossArena/protocol";
import { ALL_GROUPS, bracketOf, ENTRANTS, LAST_ROUND, rivalIn, STAKE, supportObstacle } from "@/pvp/crossArena/rules";
import { RankType } from "@/social/ranks/RankType";
import { charge } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { sendMail } from "../../social/mail/mail";
import { capOf, cardOf, personById } from "../../social/people/people";
import { boardOf, standingsOf } from "../../social/ranks/standings";
import { isFinalsDay, roundEnd, roundStart } from "./season";

/** What a support on a victory pays beyond its stake, at least and at most. */
const ODDS = { least: 1100, most: 2000 };
/** How much of the fair odds is paid. */
const ODDS_SHARE = 0.9;

/**
 * People are referred to by draw position throughout. The last of `rounds` is the one being
 * fought, and once the final is over it holds the champion alone.
 */
interface Finals {
  /**
   * The week of the draw, by which finalsOf sees whether this week's bracket exists.
   */
  week: number;
  /** The people by draw position, the first of which is 1. */
  people: number[];
  /** The draw positions that have reached each round. */
  rounds: number[][];
  /** The winners of the present round's fights so far. */
  winners: number[];
}

const finals = worldRecord("crossFinals", (): Finals => ({ week: 0, people: [], rounds: [], winners: [] }));
const supports = playerRecord("crossSupports", () => ({
  week: 0,
  /** Of the present round, by entrant. */
  stakes: {} as Record<number, { stake: number; odds: number }>,
  records: [] as SupportRecord[],
}));

/** The bracket of the week's ladder, which is drawn when its day begins. */
export function finalsOf(world: World): Finals {
  // Before and after the day of the finals, the record is returned as it is, so last week's
  // bracket can still be looked at.
  const record = finals.of(world);
  const week = weekOf(world.now);
  if (record.week === week || !isFinalsDay(world.now)) return record;
  // The order of the ladder becomes the draw: the leader gets position 1. With the week written
  // below, later calls leave the draw alone, whatever happens to the scores.
  const best = standingsOf(world, boardOf(world, RankType.cross_arena_rank)).slice(0, ENTRANTS);
  const people = best.map(({ id }) => id);
  return Object.assign(record, { week, people, rounds: [bracketOf(ALL_GROUPS)], winners: [] });
}

/**
 * Counted from 0. Before the first draw there are no lists, and this is -1.
 */
export const roundOf = (world: World): number => finalsOf(world).rounds.length - 1;

/**
 * Starts afresh when a new bracket is drawn, not when the calendar week changes, so past supports
 * stay readable until the next finals.
 */
function supportsOf(player: Player) {
  const record = supports.of(player);
  const { week } = finalsOf(player.world);
  if (record.week !== week) Object.assign(record, { week, stakes: {}, records: [] });
  return record;
}

/**
 * 0 for whoever is not drawn, as indexOf answers -1. Positions start at 1, so 0 is not found among
 * the survivors.
 */
const positionOf = (world: World, id: number): number => finalsOf(world).people.indexOf(id) + 1;
const personAt = (world: World, fid: number): number => found(finalsOf(world).people[fid - 1], "nobody drawn here");

/** Whom somebody who is still in the finals meets now. */
export function finalsRival(world: World, id: number): number | undefined {
  const { rounds, winners } = finalsOf(world);
  const survivors = rounds.at(-1) ?? [];
  const fid = positionOf(world, id);
  const rival = survivors.includes(fid) ? rivalIn(roundOf(world), fid, survivors) : undefined;
  // Only the winner of a fight is noted, so both sides are looked up. If 16 has beaten 1, neither
  // has a rival any more.
  const isOver = rival !== undefined && (winners.includes(fid) || winners.includes(rival));
  return rival === undefined || isOver ? undefined : personAt(world, rival);
}

/**
 * At least 1, so that the chance below does not divide by zero.
 */
const powerAt = (world: World, fid: number): number => Math.max(1, capOf(personById(world, personAt(world, fid))));

/**
 * The share of both powers: 300 against 100 wins three times in four. The chances of the two sides
 * add up to 1.
 */
function chanceOf(world: World, fid: number, rival: number): number {
  const own = powerAt(world, fid);
  return own / (own + powerAt(world, rival));
}

function oddsOf(world: World, fid: number): number {
  const { rounds } = finalsOf(world);
  const rival = rivalIn(roundOf(world), fid, rounds.at(-1) ?? []);
  // Without a fight to win, a stake is worth just itself.
  if (rival === undefined) return PER_MILLE;
  // The likelier the victory, the less it pays. A chance of 0.75 gives 900 / 0.75 = 1200 per
  // mille; 0.9 would give 1000 and is raised to 1100, 0.3 would give 3000 and is cut to 2000.
  return Math.round(clamp((ODDS_SHARE * PER_MILLE) / chanceOf(world, fid, rival), ODDS.least, ODDS.most));
}

export function entrantsOf(world: World): Entrant[] {
  const { people, rounds } = finalsOf(world);
  const survivors = rounds.at(-1) ?? [];
  return people.map((id, index) => {
    const fid = index + 1;
    const isOut = !survivors.includes(fid);
    // `s` is present only for those who are out.
    return { ...cardOf(personById(world, id)), fid, o: oddsOf(world, fid), ...(isOut && { s: 1 as const }) };
  });
}

export function finalsInfoOf(player: Player) {
  const { world } = player;
  const { rounds } = finalsOf(world);
  const { stakes, records } = supportsOf(player);
  // Kept at 0 while no bracket has been drawn, as roundStart needs a round.
  const round = Math.max(0, rounds.length - 1);
  return {
    round,
    rounds,
    entrants: entrantsOf(world),
    supports: records,
    time: Math.floor(roundStart(player.now, round) / 1000),
    toFight: finalsRival(world, player.id) !== undefined,
    mstand: Object.fromEntries(Object.entries(stakes).map(([uid, { stake }]) => [uid, stake])),
  };
}

/**
 * Judged by the same information that the client is sent. All checks come before the charge, and
 * the stake is noted after it.
 */
export function placeSupport(player: Player, uid: number): void {
  const info = finalsInfoOf(player);
  const entrant = info.entrants.find((each) => each.uid === uid);
  const obstacle = supportObstacle(info, entrant, player.second);
  if (obstacle) refuseWithTip(obstacle);
  charge(player, [{ tid: Currency.point, count: STAKE }], GoodsReason.Deposit);
  // The odds are fixed here. Powers may change before the round ends, but the payment uses what
  // was offered when the stake was placed.
  supportsOf(player).stakes[uid] = { stake: STAKE, odds: entrant?.o ?? PER_MILLE };
}

/** A fight is decided, unless its round has ended meanwhile. */
export function decideFinals(world: World, winner: number, round: number): void {
  // `round` is the one that the fight was begun in, so a result that comes too late does not count
  // for the next. A second result for the same fight finds no rival and is dropped too.
  if (round === roundOf(world) && finalsRival(world, winner) !== undefined) {
    finalsOf(world).winners.push(positionOf(world, winner));
  }
}

/** Ends the rounds whose time is over, and answers whether there was one. Whoever did not fight leaves it to chance. */
export function endRounds(world: World, now = world.now): boolean {
  const record = finalsOf(world);
  let hasEnded = false;
  // A loop, as more than one round may be due after a pause. Each pass adds a list and so moves on
  // to the next round's end; it stops at the champion or at a round still running.
  while (
    record.rounds.length > 0 &&
    record.rounds.length <= LAST_ROUND &&
    now >= roundEnd(now, record.rounds.length - 1)
  ) {
    endRound(world, record);
    hasEnded = true;
  }
  return hasEnded;
}

function endRound(world: World, record: Finals): void {
  const round = record.rounds.length - 1;
  const survivors = record.rounds[round] ?? [];
  // Each fight comes up twice, once for either side. winnerOf notes its decision the first time,
  // so the second gets the same answer and exactly one of the two goes on.
  const winners = survivors.filter((fid) => {
    const rival = rivalIn(round, fid, survivors);
    return rival === undefined || winnerOf(world, record, fid, rival) === fid;
  });
  payRound(world, round, survivors, winners);
  record.rounds.push(winners);
  // Otherwise the winners of this round would pass for having already won their next fight.
  record.winners = [];
}

function winnerOf(world: World, { winners }: Finals, fid: number, rival: number): number {
  const decided = winners.find((each) => each === fid || each === rival);
  if (decided !== undefined) return decided;
  // Compared with the chance of `fid`: at 0.75, draws below that are his and the rest are the
  // rival's.
  const winner = world.random() < chanceOf(world, fid, rival) ? fid : rival;
  // Must be noted before the other side is asked, or the dice would be thrown again and both could
  // win or lose.
  winners.push(winner);
  return winner;
}

/** Every support is paid once, with the round that it was placed in. */
function payRound(world: World, round: number, survivors: readonly number[], winners: readonly number[]): void {
  // Goes through all players rather than those online, as a stake may belong to somebody who has
  // left.
  for (const player of world.allPlayers()) {
    const own = supportsOf(player);
    for (const [uid, { stake, odds }] of Object.entries(own.stakes)) {
      const fid = positionOf(world, Number(uid));
      const won = winners.includes(fid);
      const rival = rivalIn(round, fid, survivors);
      // A stake of 50 at 1200 per mille brings 60 when won. When lost, the 50 come back.
      const gain = won ? Math.floor((stake * odds) / PER_MILLE) : stake;
      const { name, sex, head, hfrm, svip } = cardOf(personById(world, Number(uid)));
      const rivalName = rival === undefined ? "" : personById(world, personAt(world, rival)).name;
      // The newest comes first. Rounds are recorded from 1, though they are counted from 0 here.
      own.records.unshift({
        iw: won ? 0 : 1,
        r: round + 1,
        gain,
        a: { uid: Number(uid), name, sex, head, hfrm, svip },
        h: { name: rivalName },
      });
      const key = won ? "cross_support_won" : "cross_support_lost";
      sendMail(player, { key, args: [name], goods: [{ tid: Currency.point, count: gain }] });
    }
    // Frees the player to support somebody in the next round, and keeps these stakes from being
    // paid again.
    own.stakes = {};
  }
}

/** By the last round that somebody has reached. Nobody leads before the first fights are decided. */
export function finalScores(world: World): { id: number; score: number }[] {
  // Reads the record directly, so looking at the ranking does not draw a bracket.
  const { people, rounds } = finals.of(world);
  if (rounds.length < 2) return [];
  // Counts the lists that contain a position. Whoever loses his first fight has 1, the loser of
  // the final 4 and the champion 5.
  return people.map((id, index) => ({ id, score: rounds.filter((fids) => fids.includes(index + 1)).length }));
}
