/*
 * Lets two players do random deeds on one test server and checks, after each deed, that the books
 * balance and that no tie is broken. One generator, seeded with SEED, makes the choices here and
 * is handed on to the sides and the deeds. Each round ends either in a server crash, after which
 * both sides lose their state, or in a check that those online are well informed; both ways then
 * lead to expectFree.
 */
import { DAY, HOUR, MINUTE, SECOND, startOfDay } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { SEED } from "@tests/driver/JourneySandbox";
import { expect, it } from "vitest";
import { Random } from "@/engine/time/random";
import { Books } from "./pair/Books";
import { deeds } from "./pair/deeds";
import { expectFree, expectWellInformed } from "./pair/freedom";
import { Side } from "./pair/Side";
import { stock } from "./pair/stock";
import { brokenTies } from "./pair/ties";
import { report, size } from "./soak";

const ROUNDS = size({ ci: 8, soak: 400 });
const DEEDS_A_ROUND = 100;
/** What happens beside each deed. */
const CHANCE = { delivery: 0.2, cut: 0.02, login: 0.3, pause: 0.3, longPause: 0.02, contest: 0.01 };
/** From midnight: the hunt for demons, the scuffle or the palace's war, and the guilds' duel. */
const CONTESTS = [15 * HOUR, 20 * HOUR + MINUTE, 21 * HOUR + MINUTE] as const;

it("two players who share everything lose nothing, gain nothing twice, and are never stuck", {
  timeout: 0,
}, async () => {
  const server = await startTestServer();
  const chance = new Random(SEED);
  const happens = (share: number) => chance.next() < share;
  const [ann, bob] = [new Side(server, chance, "ann"), new Side(server, chance, "bob")];
  const sides = [ann, bob] as const;
  for (const side of sides) stock(side);
  const books = new Books(server, sides);
  const granted = Object.fromEntries(Object.keys(deeds).map((name) => [name, 0]));

  // One deed by me, if online, then a separate roll for each disturbance, so several can follow
  // the same deed. The tally rises by at most one a call, however much me.granted grew.
  function live(me: Side, other: Side): string {
    const name = chance.pick(Object.keys(deeds)) ?? "";
    const before = me.granted;
    if (me.isOnline) deeds[name]?.(me, other, chance);
    granted[name] = (granted[name] ?? 0) + Number(me.granted > before);
    if (happens(CHANCE.delivery)) me.deliverLate();
    if (happens(CHANCE.cut)) me.cut();
    // The state is read anew after the deed and the cut: a side still online logs in again at
    // 0.02, an offline one at 0.3.
    if (happens(me.isOnline ? CHANCE.cut : CHANCE.login)) me.logIn();
    if (happens(CHANCE.pause)) server.advance(chance.int(SECOND, 20 * SECOND));
    if (happens(CHANCE.longPause)) server.advance(chance.int(MINUTE, HOUR));
    if (happens(CHANCE.contest)) server.advance(untilContest());
    return `${me.name}: ${name}`;
  }

  // Time left to the next contest. At 16:00 that is 4 h 1 min, to 20:01; at 22:00 no start is left
  // today, so it is 24 + 15 - 22 = 17 hours.
  function untilContest(): number {
    const time = server.inWorld(({ now }) => now - startOfDay(now));
    return (CONTESTS.find((start) => start > time) ?? DAY + CONTESTS[0]) - time;
  }

  for (let round = 1; round <= ROUNDS; round++) {
    for (let done = 1; done <= DEEDS_A_ROUND; done++) {
      const deed = happens(1 / 2) ? live(ann, bob) : live(bob, ann);
      const moment = `seed ${SEED}, deed ${done} of round ${round}, ${deed}`;
      books.expectBalance(moment);
      expect(brokenTies(server, sides), moment).toEqual([]);
    }
    const moment = `seed ${SEED}, after round ${round}`;
    if (happens(1 / 2)) {
      await server.crash();
      for (const side of sides) side.lose();
    } else for (const side of sides) if (side.isOnline) expectWellInformed(side, moment);
    expectFree(server, sides, moment);
  }
  for (const [name, value] of Object.entries(granted)) report({ name: `Two players: ${name}`, value, unit: "" });
  console.log(granted);
});
