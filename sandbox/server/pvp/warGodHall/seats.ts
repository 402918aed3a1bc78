import { HOUR, MINUTE, type World, worldRecord } from "@sandbox/server/runtime";
import { sumOf } from "@/core/utils/lists";
import { Hall } from "@/pvp/warGodHall/protocol";
import { seatCounts } from "@/pvp/warGodHall/rules";
import { residents } from "../../social/people/people";
import { startOfWeek } from "../weeks";

/** Vacant seats go to residents one after the other, from the lowest up: when the first one goes, and the next. */
const ARRIVALS: Record<Hall, { first: number; next: number }> = {
  [Hall.Own]: { first: 0, next: 40 * MINUTE },
  [Hall.Cross]: { first: 10 * HOUR, next: 4 * MINUTE },
};

/** For each position from the top, who holds its seats; 0 for a vacant one. */
type Seats = number[][];

const vacant = (): Seats => seatCounts().map((count) => Array<number>(count).fill(0));

const halls = worldRecord("warGodSeats", () => ({ [Hall.Own]: vacant(), [Hall.Cross]: vacant() }));

export function seatsOf(world: World, hall: Hall): Seats {
  admitResidents(world, hall);
  return halls.of(world)[hall];
}

/** How many seats have gone this week if nobody else wanted them. */
function arrivalsBy(now: number, hall: Hall): number {
  const { first, next } = ARRIVALS[hall];
  return Math.max(0, Math.floor((now - startOfWeek(now) - first) / next) + 1);
}

/** When the next seat goes, unless the last one of the week has. */
export function nextArrival({ now }: World, hall: Hall): number | undefined {
  const { first, next } = ARRIVALS[hall];
  const arrived = arrivalsBy(now, hall);
  return arrived < sumOf(seatCounts(), (count) => count) ? startOfWeek(now) + first + arrived * next : undefined;
}

function admitResidents(world: World, hall: Hall): void {
  const seats = halls.of(world)[hall];
  const closed = sumOf(seats, ({ length }) => length) - arrivalsBy(world.now, hall);
  if (!seats.flat().some((id, index) => id === 0 && index >= closed)) return;
  const seated = new Set(Object.values(halls.of(world)).flat(2));
  const free = residents(world)
    .filter(({ id }) => !seated.has(id))
    .sort((a, b) => b.progress.power - a.progress.power);
  let index = 0;
  for (const position of seats) {
    for (const [place, id] of position.entries()) {
      // The strongest wait for the seats above, which go later.
      const next = id === 0 ? free.shift() : undefined;
      if (next && index >= closed) position[place] = next.id;
      index++;
    }
  }
}

/** From 1; 0 for somebody without a seat. */
export const positionOf = (world: World, hall: Hall, id: number): number =>
  halls.of(world)[hall].findIndex((position) => position.includes(id)) + 1;

/** The winner takes the holder's seat (0 a vacant one), and leaves his own to him. */
export function takeSeat(world: World, hall: Hall, position: number, holder: number, winner: number): void {
  const seats = halls.of(world)[hall];
  const left = seats[positionOf(world, hall, winner) - 1];
  const taken = seats[position - 1];
  if (left) left[left.indexOf(winner)] = holder;
  if (taken) taken[taken.indexOf(holder)] = winner;
}

export function emptySeats(world: World): void {
  Object.assign(halls.of(world), { [Hall.Own]: vacant(), [Hall.Cross]: vacant() });
}
