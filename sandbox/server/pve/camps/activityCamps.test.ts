/*
 * Plays one activity story through with ann, by a fight and then by sweeps, while bob leaves his
 * untouched to show what happens when its time runs out.
 */
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { ActivityCampRequest } from "@/pve/activityCamps/protocol";
import { CampaignPush, CampaignRequest } from "@/pve/campaign/protocol";
import { MapPush, MapRequest } from "@/world/map/protocol";

const FIRST = 32350;
const storyOf = (client: TestClient) => client.last(CampaignPush.activityCamps)?.[1];

it("tells a story camp by camp for seven days, pays for the whole once, and begins an unfinished one anew", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  const bob = server.login("bob");
  for (const client of [ann, bob]) client.gm("chapter 25");
  // The second camp is shut while the first still stands.
  expect(ann.attempt(MapRequest.enter, FIRST + 1)).toBeDefined();

  ann.send(MapRequest.enter, FIRST);
  // Nodes without an id are passed over; all others are struck at once, far beyond their life.
  const foes = ann.last(MapPush.nodes)?.flatMap((node) => (node?.id ? { id: node.id, v: 1e10 } : [])) ?? [];
  ann.send(MapRequest.attack, 0, 0, [{ u: 0, l: foes }]);
  expect(storyOf(ann)?.c).toBe(1);
  expect(ann.attempt(ActivityCampRequest.sweep, FIRST + 1)).toContain("may not sweep");
  ann.gm("vip 5");
  // The fight cleared one camp and these four sweeps clear the rest, so `c` reaches 5.
  for (let camp = 1; camp < 5; camp++) ann.send(ActivityCampRequest.sweep, FIRST + camp);
  expect(storyOf(ann)).toMatchObject({ c: 5, lxs: 1 });
  expect(ann.send(CampaignRequest.activityReward, FIRST).last(CampaignPush.activityCamps)?.[1]?.lxs).toBe(2);
  expect(ann.attempt(CampaignRequest.activityReward, FIRST)).toContain("nothing to claim");

  // After seven days bob's story is over. One day later it has begun again, and the same entry is
  // allowed.
  server.advance(7 * DAY);
  expect(bob.attempt(MapRequest.enter, FIRST)).toBeDefined();
  server.advance(DAY);
  expect(bob.attempt(MapRequest.enter, FIRST)).toBeUndefined();
});
