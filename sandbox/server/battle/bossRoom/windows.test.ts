/*
 * Runs a window of its own inside a full server, on a clock that the test moves by hand. Two
 * players log in and enter the window's map, and the forced exits and the announcements are then
 * counted.
 */
import { ArenaMap } from "@sandbox/content/world/maps/mapIds";
import { DAY, defineServerFeature, HOUR, SECOND } from "@sandbox/server/runtime";
import { loadFeatures } from "@sandbox/server/runtime/loadFeatures";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { leaveFight } from "./fight";
import { bossWindow } from "./windows";

it("raises a boss for its hours of the day, sends home who still fights at their end, and tells all who are online", async () => {
  const told: boolean[] = [];
  const hours = bossWindow({
    name: "testBoss",
    windows: () => [{ start: (12 * HOUR) / SECOND, end: (13 * HOUR) / SECOND }],
    maps: () => [ArenaMap.Shared],
    announce: (_world, isOpen) => void told.push(isOpen),
  });
  const feature = defineServerFeature({ timers: [hours.timer], onLogin: hours.onLogin });
  const server = await startTestServer({ ...(await loadFeatures()), windowed: feature });
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  server.advance(3 * HOUR - SECOND);
  for (const client of [ann, bob]) client.send(MapRequest.enter, ArenaMap.Shared);
  // Bob has his result already.
  bob.onServer((player) => leaveFight(player));
  // The clock reaches 13:00, the end of the window. Only Ann still has a fight, so only she is
  // sent home.
  server.advance(SECOND);
  expect([ann, bob].map((client) => client.pushes(MapPush.forcedExit).length)).toEqual([1, 0]);
  server.advance(DAY);
  // Two logins before noon, then opening and closing today, then the same pair tomorrow.
  expect(told).toEqual([false, false, true, false, true, false]);
});
