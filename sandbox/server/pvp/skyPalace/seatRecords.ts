import { dailyRecord, type Player, playerRecord, SECOND, sessionMemory, type World } from "@sandbox/server/runtime";
import { isGuildSeat, SEATS, Seat } from "@/pvp/skyPalace/palace";
import { SeatPhase, SeatPush, type SeatRecord } from "@/pvp/skyPalace/seats/protocol";
import { isContested, SEAT_RANKS, SEAT_TRIES } from "@/pvp/skyPalace/seats/rules";
import type { PersonCard } from "@/social/people/PersonCard";
import { partnerOf } from "../../couple/couples";
import { allPeople, cardOf, type Person, personById } from "../../social/people/people";
import { boardOf, standingsOf } from "../../social/ranks/standings";
import { endOfWeek } from "../weeks";
import { comparedPower } from "./comparedPower";
import { holderOf, isInPeace } from "./holders";
import { contestStart, isDayOfRest, phaseOf } from "./seatClock";
import { throneFight } from "./throneFight";

const KINGS = 4;

/** What a player has done about a seat since its last contest, by the start of the next or present one. */
const efforts = playerRecord("seatEfforts", (): Record<number, SeatEffort> => ({}));
const bows = dailyRecord("seatBows", (): { seats: number[] } => ({ seats: [] }));

interface SeatEffort {
  contest: number;
  left: number;
  claimed: boolean;
}

/** When the seat's present round ends or begins: the contest, or for the others the end of their day of rest. */
const turnOf = ({ now }: World, seat: number): number => (isContested(seat) ? contestStart(seat, now) : endOfWeek(now));

export function effortFor(player: Player, seat: number): SeatEffort {
  const contest = turnOf(player.world, seat);
  const record = efforts.of(player);
  const known = record[seat];
  if (known?.contest === contest) return known;
  const fresh = { contest, left: SEAT_TRIES, claimed: false };
  record[seat] = fresh;
  return fresh;
}

export const bowedTo = (player: Player): number[] => bows.of(player).seats;

/** A `SeatPhase`. */
export function seatPhase(world: World, seat: number): number {
  if (isContested(seat)) return phaseOf(seat, world.now);
  if (isDayOfRest(world.now)) return SeatPhase.Ready;
  return seat === Seat.Emperor && throneFight(world) ? SeatPhase.Contest : SeatPhase.Held;
}

const strongest = (world: World, seat: Seat, except: readonly number[] = []): Person[] =>
  allPeople(world)
    .filter(({ id }) => !except.includes(id))
    .map((person) => ({ person, power: comparedPower(person, seat) }))
    .sort((a, b) => b.power - a.power)
    .map(({ person }) => person);

/**
 * Who leads the list that gives away a guilds' seat, or its holder, who keeps it while nobody is listed. The other lists
 * are still empty before a contest, so it is whoever has the power for it.
 */
function candidateFor(world: World, seat: Seat): PersonCard | undefined {
  const list = isGuildSeat(seat) ? SEAT_RANKS[seat] : undefined;
  if (list) {
    const [leader = holderOf(world, seat)] = standingsOf(world, boardOf(world, list));
    return cardOf(personById(world, leader.id));
  }
  const [lead] = strongest(world, seat);
  return lead && { ...cardOf(lead), cap: comparedPower(lead, seat) };
}

function recordOf(player: Player, seat: Seat): SeatRecord {
  const { world } = player;
  const { id, safeUntil } = holderOf(world, seat);
  const holder = personById(world, id);
  const now = seatPhase(world, seat);
  const { left, claimed } = effortFor(player, seat);
  const isSafe = isInPeace(world, seat);
  const record: SeatRecord = {
    uid: id,
    my: cardOf(holder),
    // On the day of rest, the end of a new emperor's peace opens nothing.
    bt: isSafe && !isDayOfRest(safeUntil * SECOND) ? safeUntil : Math.floor(turnOf(world, seat) / SECOND),
    phase: now,
    open: seat === Seat.Emperor ? now !== SeatPhase.Ready && !isSafe : now === SeatPhase.Contest,
    count: left,
    max: SEAT_TRIES,
    worshiped: bowedTo(player).includes(seat),
    claimed,
  };
  if (now === SeatPhase.Ready) record.lead = candidateFor(world, seat);
  if (seat !== Seat.Emperor) return record;
  const partner = partnerOf(holder);
  if (partner) record.couple = cardOf(partner);
  record.fg = strongest(world, seat, [id, partner?.id ?? 0])
    .slice(0, KINGS)
    .map(cardOf);
  return record;
}

const told = sessionMemory((): { turns?: string } => ({}));
/** All that the clock alone changes: the phases of the seats, and the peace of a new emperor. */
const turnsOf = (world: World): string =>
  [...SEATS.map((seat) => seatPhase(world, seat)), isInPeace(world, Seat.Emperor)].join();

/** Contests begin and end by the clock, also for whoever is looking on. */
export function tellNewTurn(player: Player): void {
  if (told.of(player).turns !== turnsOf(player.world)) pushSeats(player);
}

export function pushSeats(player: Player): void {
  told.of(player).turns = turnsOf(player.world);
  player.push(SeatPush.seats, Object.fromEntries(SEATS.map((seat) => [seat, recordOf(player, seat)])));
}

/** After a seat has changed hands, or the throne is being fought over. */
export function tellEverybody({ world }: Pick<Player, "world">): void {
  for (const player of world.onlinePlayers()) player.beforeCommit(pushSeats);
}
