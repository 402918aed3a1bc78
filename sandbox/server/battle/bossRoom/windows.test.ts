import { ArenaMap } from "@sandbox/content/world/maps/mapIds";
import { DAY, defineServerFeature, HOUR, SECOND } from "@sandbox/server/runtime";
import { loadFeatures } from "@sandbox/server/runtime/loadFeatures";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { bossWindow } from "./windows";

it("raises a boss for its hours of the day, sends everybody home at their end, and tells all who are online", async () => {
  const told: boolean[] = [];
  const hours = bossWindow({
    name: "testBoss",
    windows: () => [{ start: (12 * HOUR) / SECOND, end: (13 * HOUR) / SECOND }],
    maps: () => [ArenaMap.Shared],
    announce: (_world, isOpen) => void told.push(isOpen),
  });
  const feature = defineServerFeature({ timers: [hours.timer], onLogin: hours.onLogin });
  const server = await startTestServer({ ...(await loadFeatures()), windowed: feature });
  const ann = server.login("ann");
  server.advance(2.5 * HOUR);
  ann.send(MapRequest.enter, ArenaMap.Shared);
  server.advance(HOUR);
  expect(ann.pushes(MapPush.forcedExit)).toHaveLength(1);
  server.advance(DAY);
  expect(told).toEqual([false, true, false, true, false]);
});
