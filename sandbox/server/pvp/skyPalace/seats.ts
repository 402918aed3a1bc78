/*
 * Grants, settles and rewards the fights for the seats, and hands the seats over at midnight. A
 * challenge records the fight for the player and sends a copy of the rival. It ends with a report
 * from the map, with leaving the map, or by being called off when the player never came. Settling
 * brings points for a contested seat or the throne itself, while the other seats go to the winners
 * of their lists when the period ends. At most one fight is recorded for each player, and it must
 * be cleared before its outcome is worked out, so that it counts once.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  Order,
  on,
  type Player,
  playerRecord,
  SECOND,
  serverEvent,
  when,
} from "@sandbox/server/runtime";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { clamp } from "@/engine/math";
import { SEATS, Seat, seatSwitch } from "@/pvp/skyPalace/palace";
import { SEAT_SCENE, SeatPhase, SeatPush, SeatRequest } from "@/pvp/skyPalace/seats/protocol";
import {
  CONTESTED_SEATS,
  CONTESTS,
  type ContestedSeat,
  giftForAll,
  isContested,
  SEAT_RANKS,
  SEAT_TICKET,
  SEAT_TRIES,
  seatRewards,
  THRONE_TOKEN,
  THRONE_VIP,
  worshipGoods,
} from "@/pvp/skyPalace/seats/rules";
import { MapOutcome, MapPush } from "@/world/map/protocol";
import { forgive } from "../../battle/forgive";
import { charge, give } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { profileOf } from "../../core/player/profile";
import { ensureOpen } from "../../core/switches";
import { giveOrMail } from "../../social/mail/mail";
import { personById } from "../../social/people/people";
import { winnerOfLast } from "../../social/ranks/lastPeriod";
import { peopleBoard } from "../../social/ranks/RankBoard";
import { boardOf, placeOf, standingsOf } from "../../social/ranks/standings";
import { addRankScore, rankScoreOf } from "../../social/ranks/tally";
import { mapLeft, mapOf } from "../../world/maps";
import { fairCopyOf } from "../copyOf";
import { comparedPower } from "./comparedPower";
import { crown, holderOf, isInPeace } from "./holders";
import { contestShare, contestStart, hasContestEnded, isDayOfRest, phaseOf } from "./seatClock";
import { bowedTo, effortFor, pushSeats, seatPhase, tellEverybody, tellNewTurn } from "./seatRecords";
import { beginThroneFight, endThroneFight, throneFight } from "./throneFight";
import { enthrone } from "./throneRaids";

/** What a fight brings in a contest, and the most that the keenest resident collects in one. */
const SCORES = { won: 10, lost: 3, keenest: 84 };
/** Beside the player's power, the most: whoever has grown in what the seat compares meets weaker rivals. */
const RIVAL_POWER = { least: 0.7, most: 1.05 };
/** A challenge costs a token, so the player is the favourite. */
const EMPEROR_POWER = 0.95;

/** The client needs no longer to go to its map. A fight that has not begun by then was lost with the link. */
const WAY = 10 * SECOND;

/** A fight for a seat is over. */
export const seatFought = serverEvent();

/**
 * The one fight granted to the player. A `seat` of 0 means there is none, and `since` is the
 * moment of the challenge.
 */
const fight = playerRecord("seatFight", () => ({ seat: 0, since: 0 }));

/**
 * Lapsed challenges are called off first, or a player whose link broke on the way could not
 * challenge again before the next login.
 */
function ensureFree(player: Player): void {
  callOffMissed(player);
  ensure(fight.of(player).seat === 0, "a fight for a seat is under way");
}

/** Gives back what a fight has cost to which the player never came. */
function callOffMissed(player: Player): void {
  const { seat, since } = fight.of(player);
  // Being on the map keeps a fight alive however long it takes. Elsewhere it lapses after the ten
  // seconds: a challenge at 12:00:00 still stands at 12:00:10 and is called off at 12:00:11.
  if (seat !== 0 && mapOf(player)?.type !== SEAT_SCENE && player.now > since + WAY) callOff(player);
}

function callOff(player: Player): void {
  const record = fight.of(player);
  const { seat } = record;
  record.seat = 0;
  if (isContested(seat)) {
    const effort = effortFor(player, seat);
    // Tickets may have filled the tries meanwhile, or a new contest may have brought a full set,
    // so the returned one must not go beyond the maximum.
    effort.left = Math.min(SEAT_TRIES, effort.left + 1);
    return;
  }
  giveOrMail(player, [{ tid: THRONE_TOKEN, count: 1 }], GoodsReason.Quiet);
  // Does nothing if the throne is by now being fought for by somebody else.
  endThroneFight(player.world, player.id);
  tellEverybody(player);
}

function challengeEmperor(player: Player): void {
  const { world } = player;
  const { id } = holderOf(world, Seat.Emperor);
  // All refusals stand before the charge, so a challenge that is turned away costs no token.
  if (throneFight(world) !== undefined) refuseWithTip("lxsq26");
  if (id === player.id) refuseWithTip("lxsq28");
  if (isInPeace(world, Seat.Emperor) || isDayOfRest(world.now)) refuseWithTip("lx29");
  ensure(profileOf(player).svip >= THRONE_VIP, "not for this grade");
  charge(player, [{ tid: THRONE_TOKEN, count: 1 }], GoodsReason.Purchase);
  // Must come before everybody is told, since the pushed phase of the throne is read from this
  // record.
  beginThroneFight(world, player.id);
  tellEverybody(player);
  send(player, Seat.Emperor, id, EMPEROR_POWER);
}

/**
 * Asked when a challenge is made and again when it is settled, as midnight may lie between the
 * two.
 */
const isUnderWay = ({ now }: Player, seat: ContestedSeat): boolean => phaseOf(seat, now) === SeatPhase.Contest;

/** The next above the player, or for the leader the one behind. */
function rivalIn(player: Player, seat: ContestedSeat): number {
  const standings = standingsOf(player.world, boardOf(player.world, CONTESTS[seat]));
  const place = placeOf(standings, player.id);
  const others = standings.filter(({ id }) => id !== player.id);
  // `others` lacks the player, so those behind move up by one. In place 3 the rival is
  // `others[1]`, the second. In place 2 it is `others[0]`, the leader, and the leader himself also
  // gets `others[0]`, who stands second. Whoever is not listed meets the last.
  const above = place > 0 ? others[Math.max(0, place - 2)] : others.at(-1);
  // With nobody else on the list, the holder of the seat is the rival.
  return above?.id ?? holderOf(player.world, seat).id;
}

function challengeSeat(player: Player, seat: ContestedSeat): void {
  if (!isUnderWay(player, seat)) refuseWithTip("lx29");
  const effort = effortFor(player, seat);
  if (effort.left <= 0) refuseWithTip("southrelic28");
  // The try is spent when the fight is granted, not when it ends. Calling the fight off gives it
  // back.
  effort.left--;
  const rival = rivalIn(player, seat);
  // The rival's strength as a share of the player's, in what this seat compares. A rival of 1200
  // against 1000 gives 1.2 and is held to 1.05, while one of 500 gives 0.5 and is raised to 0.7.
  // The least divisor of 1 keeps a power of zero from breaking the division.
  const compared = comparedPower(personById(player.world, rival), seat) / Math.max(1, comparedPower(player, seat));
  send(player, seat, rival, clamp(compared, RIVAL_POWER.least, RIVAL_POWER.most));
  pushSeats(player);
}

function send(player: Player, seat: number, rival: number, most: number): void {
  Object.assign(fight.of(player), { seat, since: player.now });
  player.push(SeatPush.rival, { seat, robot: fairCopyOf(player, rival, most) });
}

/** Whoever leaves a fight has lost it. */
function settle(player: Player, won: boolean, reason: GoodsReason = GoodsReason.Quiet) {
  const record = fight.of(player);
  const { seat } = record;
  // Cleared before anything else, so that a second report, or leaving the map after the first,
  // finds no fight to settle.
  record.seat = 0;
  // The first number tells the throne (1) from the other seats (2), the second a victory (1) from
  // a defeat (2). A lost fight for the throne gives `331_1_2`.
  const awards = previewGoods(`331_${seat === Seat.Emperor ? 1 : 2}_${won ? 1 : 2}`);
  giveOrMail(player, awards, reason);
  seatFought.emit(player);
  let points: number | undefined;
  if (isContested(seat)) {
    // A fight that lasts beyond midnight comes too late.
    if (isUnderWay(player, seat)) {
      points = won ? SCORES.won : SCORES.lost;
      addRankScore(player, CONTESTS[seat], points);
    }
    pushSeats(player);
  } else {
    // The throne is freed after a defeat too, and before everybody is told, or the push would
    // still show a fight.
    endThroneFight(player.world, player.id);
    if (won) enthrone(player);
    tellEverybody(player);
  }
  // `points` stays undefined for the throne, and for a contest that ended before the fight did.
  return { awards, points };
}

/** The client reports a fight twice. Only the first word of a fight that was granted counts. */
function report(player: Player, result: number): void {
  if (fight.of(player).seat === 0 || mapOf(player)?.type !== SEAT_SCENE) return;
  player.push(MapPush.result, { stype: SEAT_SCENE, r: result, ...settle(player, result === MapOutcome.Win) });
}

function useTickets(player: Player, seat: ContestedSeat, count: number): void {
  const effort = effortFor(player, seat);
  // Tickets only replace tries already used: with two used, two tickets are the most.
  if (count > SEAT_TRIES - effort.left) refuseWithTip("arena7");
  charge(player, [{ tid: SEAT_TICKET, count }], GoodsReason.Purchase);
  effort.left += count;
  pushSeats(player);
}

export default defineServerFeature({
  // After the lists, whose periods end at the same midnight.
  order: Order.Late,
  requests: [
    on(SeatRequest.refresh, [0], pushSeats),
    on(SeatRequest.challenge, [arg.oneOf([Seat.Emperor, ...CONTESTED_SEATS])], (player, seat) => {
      ensureOpen(player, seatSwitch(seat));
      // Stands before both kinds of challenge, so a fight for one seat also bars a challenge to
      // another.
      ensureFree(player);
      if (isContested(seat)) challengeSeat(player, seat);
      else challengeEmperor(player);
    }),
    on(SeatRequest.report, [arg.oneOf([MapOutcome.Win, MapOutcome.Loss])], report),
    on(SeatRequest.useTickets, [arg.oneOf(CONTESTED_SEATS), arg.count], useTickets),
    on(SeatRequest.claimForAll, [arg.oneOf(SEATS)], (player, seat) => {
      ensureOpen(player, seatSwitch(seat));
      const effort = effortFor(player, seat);
      ensure(seatPhase(player.world, seat) === SeatPhase.Ready, "nothing is given now");
      ensure(!effort.claimed, "claimed already");
      // Kept in the effort of the present round, so it lapses by itself when the next round
      // begins.
      effort.claimed = true;
      give(player, previewGoods(giftForAll(seat)), GoodsReason.Reward);
      pushSeats(player);
    }),
    on(SeatRequest.worship, [arg.oneOf(SEATS)], (player, seat) => {
      ensureOpen(player, seatSwitch(seat));
      ensure(!bowedTo(player).includes(seat), "worshipped today");
      // `bowedTo` hands out the stored list itself, so adding to it is what records the bow for
      // today.
      bowedTo(player).push(seat);
      give(player, previewGoods(worshipGoods(seat)), GoodsReason.Reward);
      pushSeats(player);
    }),
  ],
  rankBoards: Object.fromEntries(
    CONTESTED_SEATS.map((seat) => [
      CONTESTS[seat],
      peopleBoard({
        // A resident's score grows with the contest: at 12:30, 11.5 of its 23 hours are over, so
        // it is 42 times the zeal. The zeal is drawn by the contest's start, taken a moment
        // earlier because at midnight `now` already belongs to the next day and would name another
        // contest.
        score: (player) => rankScoreOf(player, CONTESTS[seat]),
        residentScore: (resident) =>
          SCORES.keenest *
          contestShare(seat, resident.world.now) *
          resident.zeal(`seat${seat}/${contestStart(seat, resident.world.now - 1)}`, 2),
        rewards: seatRewards(seat),
        period: ({ now }) => hasContestEnded(seat, now),
        rests: ({ now }) => phaseOf(seat, now) !== SeatPhase.Contest,
      }),
    ]),
  ),
  onWorldNewDay(world) {
    for (const seat of SEATS) {
      const list = SEAT_RANKS[seat];
      // Goes on only with a list whose period ends at this very midnight. On other days its last
      // winner is an old one and must not be crowned again.
      if (seat === Seat.Emperor || !list || !boardOf(world, list).period?.(world)) continue;
      const winner = winnerOfLast(world, list)?.uid;
      // Without a winner the seat stays with its holder.
      if (winner) crown(world, seat, winner);
    }
  },
  onNewDay(player) {
    if (player.online) pushSeats(player);
  },
  onSecond: tellNewTurn,
  onLogin(player) {
    // Comes before the push, so that a try given back is already in the records the player sees.
    callOffMissed(player);
    pushSeats(player);
  },
  listeners: [
    when(mapLeft, (player, map, hasLostLink) => {
      const { seat } = fight.of(player);
      // After a report the fight is already cleared, so the usual way out of the map ends here.
      if (map?.type !== SEAT_SCENE || seat === 0) return;
      // Forgiveness is asked for only when the link was lost. Somebody who walks out does not use
      // it up, and simply loses.
      if (hasLostLink && forgive(player, `seat${seat}`)) callOff(player);
      else settle(player, false, GoodsReason.Reward);
    }),
  ],
});
