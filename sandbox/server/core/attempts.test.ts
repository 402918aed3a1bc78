/*
 * Checks that a new day restores the free attempts but leaves the bought ones as they were.
 */
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { attempts } from "./attempts";

const dives = attempts("dives", () => 2);

it("brings free attempts anew each day, and keeps those that were paid for until they are used", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.onServer((player) => {
    // Two free and two bought: the three uses take both free ones and one bought, which leaves 1.
    // The next day has 2 + 1 = 3.
    dives.add(player, 2);
    for (let times = 0; times < 3; times++) dives.use(player);
  });
  expect(ann.onServer(dives.left)).toBe(1);
  server.advance(DAY);
  expect(ann.onServer(dives.left)).toBe(3);
});
