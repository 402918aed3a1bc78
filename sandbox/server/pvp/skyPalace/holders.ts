import { SECOND, type World, worldRecord } from "@sandbox/server/runtime";
import { SEATS, type Seat } from "@/pvp/skyPalace/palace";
import { seatTitle } from "@/pvp/skyPalace/seats/rules";
import { sendMail } from "../../social/mail/mail";
import { personById, residents } from "../../social/people/people";
import { comparedPower } from "./comparedPower";

interface Holder {
  id: number;
  /** The server second until which nobody may challenge. */
  safeUntil: number;
}

/** The population holds the seats first, each by the power that it compares. */
const holders = worldRecord("palaceSeats", (world): Record<number, Holder> => {
  const taken: number[] = [];
  return Object.fromEntries(
    SEATS.map((seat) => {
      const free = residents(world).filter(({ id }) => !taken.includes(id));
      const [best] = free.sort((a, b) => comparedPower(b, seat) - comparedPower(a, seat));
      const id = best?.id ?? 0;
      taken.push(id);
      return [seat, { id, safeUntil: 0 }];
    }),
  );
});

export const holderOf = (world: World, seat: number): Holder => holders.of(world)[seat] ?? { id: 0, safeUntil: 0 };

/** Whether nobody may challenge the seat's new holder yet. */
export const isInPeace = (world: World, seat: number): boolean => holderOf(world, seat).safeUntil * SECOND > world.now;

export const seatsOf = (world: World, id: number): Seat[] => SEATS.filter((seat) => holderOf(world, seat).id === id);

/** Gives a seat to its winner, who may hold it already. Its title comes by mail, and whoever loses it is told. */
export function crown(world: World, seat: number, id: number, safeUntil = 0): void {
  const before = holderOf(world, seat).id;
  holders.of(world)[seat] = { id, safeUntil };
  const title = seatTitle(seat);
  const winner = personById(world, id);
  const key = before === id ? "seat_kept" : `seat_won_${seat}`;
  sendMail(winner, { key, goods: title > 0 ? [{ tid: title, count: 1 }] : [] });
  if (before > 0 && before !== id)
    sendMail(personById(world, before), { key: `seat_lost_${seat}`, args: [winner.name] });
}
