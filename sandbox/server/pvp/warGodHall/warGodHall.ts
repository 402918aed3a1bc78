/*
 * Lets players take, defend and lose seats in two halls, and pays them for the time they hold one.
 * A challenge to a holder stores the pending fight and sets the rest; the map's report, or a fight
 * lost without one, then ends in `settle`. Victories, lost raids and vacant seats taken by players
 * go through `move`, which books the income of the old seat before the seat changes hands. The
 * seats belong to the world, while rest, pending fight and fight records belong to the player.
 * Timers bring raiders and residents, and at the week's turn the income is mailed before the seats
 * are emptied.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  Order,
  on,
  type Player,
  playerRecord,
  playerTimer,
  refuse,
  SECOND,
  type World,
  worldTimer,
} from "@sandbox/server/runtime";
import { CommonPush } from "@/core/common/protocol";
import { Currency } from "@/core/goods/currencies";
import { countsByGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { MODE_SWITCHES, RoadMode } from "@/fairy/road/protocol";
import {
  HALL_RESULT_KIND,
  HALL_SCENE,
  HALLS,
  Hall,
  type HallFight,
  HallInfo,
  HallOption,
  HallPush,
  HallRequest,
  type HallState,
} from "@/pvp/warGodHall/protocol";
import {
  areSeatsShut,
  HALL_RANKS,
  LEAST_HALL_SCORE,
  periodSeconds,
  restPrice,
  restSeconds,
  seatRefusal,
} from "@/pvp/warGodHall/rules";
import { RankType } from "@/social/ranks/RankType";
import { MapOutcome } from "@/world/map/protocol";
import { charge } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { ensureOpen } from "../../core/switches";
import { giveOrMail, sendMail } from "../../social/mail/mail";
import { cardOf, isResident, personById, portraitOf, residents } from "../../social/people/people";
import type { Resident } from "../../social/people/Resident";
import { everyWeek, peopleBoard } from "../../social/ranks/RankBoard";
import { holdsPlace, nextRaid } from "../clash";
import { fairCopyOf } from "../copyOf";
import { grantedFights } from "../grantedFights";
import { startOfWeek } from "../weeks";
import { beginIncome, clearIncome, gatherIncome, hallScore, incomeOf, residentScore, takeIncome } from "./income";
import { emptySeats, nextArrival, positionOf, seatsOf, takeSeat } from "./seats";

const SWITCH = MODE_SWITCHES[RoadMode.WarGodHall];
const RECORDS_KEPT = 20;
/** Beside the player's power: the most that holders of the first position fight with, and how much less each lower one's. */
const HOLDER_POWER = { first: 1.08, step: 0.05 };
/**
 * One answer for two moments: the seat was lost before the challenge, or while the fight was going
 * on.
 */
const CHANGED = { c: HALL_RESULT_KIND, r: 2 };

/**
 * `restUntil` is on the scale of `player.second`, and 0 means no rest. Both the rest and the
 * pending fight are shared by the two halls, so a player has at most one fight open, whereas the
 * records are kept by hall with the newest last.
 */
const hallRecord = playerRecord("warGodHall", () => ({
  restUntil: 0,
  fights: { [Hall.Own]: [] as HallFight[], [Hall.Cross]: [] as HallFight[] },
  /** The fight that is under way. */
  fight: undefined as { hall: Hall; position: number; holder: number } | undefined,
}));

const byHall = <T>(make: (hall: Hall) => T): Record<Hall, T> => ({
  [Hall.Own]: make(Hall.Own),
  [Hall.Cross]: make(Hall.Cross),
});

/**
 * Builds the whole state anew from seats, income and record. A vacant seat, stored as 0, becomes
 * an empty card instead of being dropped, because the client finds a position by its place in the
 * array.
 */
export function hallStateOf(player: Player): HallState {
  const { world, id } = player;
  const { restUntil, fights } = hallRecord.of(player);
  return {
    seats: byHall((hall) =>
      seatsOf(world, hall).map((holders) => holders.map((holder) => (holder ? cardOf(personById(world, holder)) : {}))),
    ),
    places: byHall((hall) => positionOf(world, hall, id)),
    records: byHall((hall) => {
      const { goods, since } = incomeOf(player, hall);
      // The second at which the running period is full, or 0 without a seat. Rounding up keeps it
      // from being too early: with `since` at 10.4 seconds and periods of 1800, it is 11 + 1800 =
      // 1811.
      const next = positionOf(world, hall, id) > 0 ? Math.ceil(since / SECOND) + periodSeconds() : 0;
      return { btcd: restUntil, br: fights[hall], item: countsByGoods(goods), next };
    }),
  };
}

const sendState = (player: Player): void => player.push(HallPush.state, hallStateOf(player));

/**
 * Timers hand their key back as a string, so it is compared as one. Any key but that of the own
 * hall counts as the other hall.
 */
const hallOf = (key: string): Hall => (key === String(Hall.Own) ? Hall.Own : Hall.Cross);

/** A vacant seat goes to a resident, before the eyes of whoever is about to take it. */
const arrival = worldTimer("warGodArrival", (world, key) => {
  // With nobody online the chain of arrivals stops here, and `showHalls` starts it again at a
  // login or a new day. The timer moves no one itself; it sets the next arrival and pushes the
  // state as it then stands.
  const players = [...world.onlinePlayers()];
  if (players.length > 0) awaitArrival(world, hallOf(key));
  for (const player of players) sendState(player);
});

function awaitArrival(world: World, hall: Hall): void {
  const at = nextArrival(world, hall);
  if (at) arrival.set(world, at, hall);
}

function showHalls(player: Player): void {
  sendState(player);
  for (const hall of HALLS) awaitArrival(player.world, hall);
}

/**
 * Ten o'clock on the first day of the week gives 36,000.
 */
const weekSecondOf = ({ now }: Player): number => (now - startOfWeek(now)) / SECOND;

/** The residents who would better themselves with a position. Those of all servers come on Monday at ten. */
function seekersOf(player: Player, hall: Hall, position: number): Resident[] {
  const { world } = player;
  if (hall === Hall.Cross && areSeatsShut(weekSecondOf(player))) return [];
  // Lower numbers are better and 0 means no seat. For position 3, the holders of 1, 2 and 3 stay
  // away, while those further down and those without a seat may come.
  const hasBetter = (own: number) => own > 0 && own <= position;
  return residents(world).filter(({ id }) => !hasBetter(positionOf(world, hall, id)));
}

/** Somebody comes for the player's seat. */
const raid = playerTimer("warGodRaid", (player, key) => {
  const { world, id } = player;
  const hall = hallOf(key);
  const position = positionOf(world, hall, id);
  // This ends the chain of raids for somebody without a seat; `move` starts it again with his next
  // one.
  if (position === 0) return;
  // Set before a raider is looked for, so that a time without any seekers does not end the raids
  // for good.
  raid.set(player, nextRaid(player), hall);
  const raider = world.pick(seekersOf(player, hall, position));
  if (!raider) return;
  const won = holdsPlace(player, raider);
  if (!won) move(world, hall, position, id, raider.id);
  note(player, hall, raider.id, { position, won, sought: false });
  sendState(player);
});

/**
 * The checks run from the request itself to the rules of the seat. A uid of 0 passes the holder
 * check only if one of the position's seats is vacant, and any other uid must still sit there. The
 * rest and the opening hours come after that.
 */
function challenge(player: Player, hall: Hall, position: number, uid: number): void {
  const { world, id, second } = player;
  const record = hallRecord.of(player);
  const holders = found(seatsOf(world, hall)[position - 1], "no such position");
  ensure(uid !== id, "the player's own seat");
  grants.ensureFree(player);
  if (!holders.includes(uid)) refuse("the seat has changed hands", CommonPush.operateResult, CHANGED);
  const refusal = seatRefusal({
    hall,
    position,
    own: positionOf(world, hall, id),
    isVacant: uid === 0,
    rest: record.restUntil - second,
    weekSecond: weekSecondOf(player),
  });
  if (refusal) refuseWithTip(refusal);
  // A vacant seat is taken at once, without fight, rest or record.
  if (uid === 0) {
    move(world, hall, position, 0, id);
    return;
  }
  record.fight = { hall, position, holder: uid };
  // The rest starts with the challenge, not with the outcome. `settle` takes it back if the seat
  // has changed hands, and so does a fight that is called off.
  record.restUntil = second + restSeconds();
  sendState(player);
  // Position 1 gives 1.08 and position 4 gives 1.08 - 0.05 * 3 = 0.93.
  const most = HOLDER_POWER.first - HOLDER_POWER.step * (position - 1);
  player.push(HallPush.rival, { hall, robot: fairCopyOf(player, uid, most) });
}

/** Whoever moves keeps what the last seat has gathered. */
function move(world: World, hall: Hall, position: number, holder: number, winner: number): void {
  // Keeps those of the two who are real players. A holder of 0 is a vacant seat, and residents
  // have neither income nor raid timer here.
  const players = [winner, holder].flatMap((each) => {
    const person = each > 0 ? personById(world, each) : undefined;
    return person && !isResident(person) ? [person] : [];
  });
  // Must come before `takeSeat`: the time so far belongs to the old position, and `beginIncome`
  // starts anew from the new one.
  for (const each of players) gatherIncome(each, hall);
  takeSeat(world, hall, position, holder, winner);
  // The loser gets a raid timer too. If he is without a seat when it fires, the raid ends itself.
  for (const each of players) {
    beginIncome(each, hall);
    raid.set(each, nextRaid(each), hall);
  }
  // Others may be looking at that seat.
  for (const each of world.onlinePlayers()) each.beforeCommit(sendState);
}

function note(player: Player, hall: Hall, other: number, fight: Pick<HallFight, "position" | "won" | "sought">): void {
  const records = hallRecord.of(player).fights[hall];
  records.push({ ...portraitOf(personById(player.world, other)), ...fight });
  // Cuts the oldest records. With 21 the count is 1 and one goes; with 5 it is -15, and `splice`
  // removes nothing for a negative count.
  records.splice(0, records.length - RECORDS_KEPT);
}

/** A victory over somebody who has lost the seat meanwhile counts for nothing, and costs no rest. */
function settle(player: Player, won: boolean): void {
  const { world, id } = player;
  const record = hallRecord.of(player);
  const { fight } = record;
  // Cleared before anything else, so that a second report, or leaving the map after the report,
  // finds no fight and changes nothing.
  record.fight = undefined;
  if (!fight) return;
  const { hall, position, holder } = fight;
  const own = positionOf(world, hall, id);
  // The holder must still sit there, and the player must not have reached an equal or better
  // position meanwhile. With a seat at 2 of his own, a victory at 3 would move him down. This
  // matters for victories only; a defeat is noted either way.
  const isThere = positionOf(world, hall, holder) === position && (own === 0 || position < own);
  if (won && !isThere) {
    record.restUntil = 0;
    player.push(CommonPush.operateResult, CHANGED);
    sendState(player);
    return;
  }
  if (won) move(world, hall, position, holder, id);
  note(player, hall, holder, { position, won, sought: true });
  // The holder is a real person here, since a challenge to a vacant seat returns before it stores
  // a fight.
  const rival = personById(world, holder);
  if (!isResident(rival)) {
    // The rival's record mirrors the player's: the outcome is turned round, and it was not he who
    // sought the fight.
    note(rival, hall, id, { position, won: !won, sought: false });
    sendState(rival);
  }
  sendState(player);
}

const grants = grantedFights({
  mode: "warGodHall",
  sceneType: HALL_SCENE,
  isOpen: (player) => hallRecord.of(player).fight !== undefined,
  lose: (player) => settle(player, false),
  // Unlike a lost fight, one that is called off leaves no record and no rest.
  callOff: (player) => void Object.assign(hallRecord.of(player), { fight: undefined, restUntil: 0 }),
});

function claim(player: Player, hall: Hall): void {
  const { goods, periods } = takeIncome(player, hall);
  // Decided by full periods, not by the seat: somebody who has lost his seat can still claim what
  // it gathered.
  ensure(periods > 0, "nothing gathered");
  giveOrMail(player, goods, GoodsReason.Quiet);
  const ibss = positionOf(player.world, hall, player.id) > 0 ? 0 : 1;
  player.push(HallPush.paid, { ibsthour: periods, ibss, item: countsByGoods(goods) });
  sendState(player);
}

export default defineServerFeature({
  // After the list, whose week ends at the same midnight.
  order: Order.Late,
  requests: [
    on(HallRequest.info, [arg.oneOf([HallInfo.Open, HallInfo.Changed])], sendState),
    on(
      HallRequest.info,
      [arg.oneOf([HallInfo.OwnFought, HallInfo.CrossFought]), arg.oneOf([MapOutcome.Win, MapOutcome.Loss])],
      (player, kind, result) => {
        const hall = kind === HallInfo.OwnFought ? Hall.Own : Hall.Cross;
        grants.ensureUnderWay(player);
        // Keeps a report from one hall from settling a fight in the other. It refuses before
        // `settle` clears the fight, so the right report can still follow.
        ensure(hallRecord.of(player).fight?.hall === hall, "no fight in that hall");
        settle(player, result === MapOutcome.Win);
      },
    ),
    on(HallRequest.option, [HallOption.ClearRest], (player) => {
      const record = hallRecord.of(player);
      const price = restPrice(record.restUntil - player.second) ?? 0;
      // Also covers a rest that has run out, so nobody is charged for nothing.
      ensure(price > 0, "no rest to end");
      charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
      record.restUntil = 0;
      sendState(player);
    }),
    on(HallRequest.challenge, [arg.oneOf(HALLS), arg.count, arg.natural], (player, hall, position, uid) => {
      ensureOpen(player, SWITCH);
      challenge(player, hall, position, uid);
    }),
    on(HallRequest.claim, [arg.oneOf(HALLS)], claim),
  ],
  rankBoards: {
    [RankType.FENGSHEN_RANK]: peopleBoard({
      score: hallScore,
      residentScore,
      leastScore: () => LEAST_HALL_SCORE,
      rewards: HALL_RANKS,
      period: everyWeek,
    }),
  },
  timers: [raid, arrival],
  onLogin(player) {
    grants.onLogin(player);
    showHalls(player);
  },
  onWorldNewDay(world) {
    if (!everyWeek(world)) return;
    // Goes through all players, online or not, since the week's income of the absent would
    // otherwise go with the seats.
    for (const player of world.allPlayers()) {
      for (const hall of HALLS) {
        const { goods, periods } = takeIncome(player, hall);
        if (periods > 0) sendMail(player, { key: `war_god_hall_${hall}`, goods });
      }
      clearIncome(player);
    }
    // Last, because the income has to be taken while the seats still have their holders.
    emptySeats(world);
  },
  onNewDay(player) {
    if (player.online) showHalls(player);
  },
  listeners: grants.listeners,
});
