/*
 * Plays the challenge camps through a test server, sending requests as a client does and reading
 * the last push or the server's own record. The first test takes a suit camp from its locked
 * chapter to the sweeps, the second a companion camp from knock-out to claim, and the third runs a
 * fight and a knock-out side by side. The steps within a test build on one another, because
 * floors, goods and sweep counts carry over.
 */
import { DAY, MINUTE } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { Currency } from "@/core/goods/currencies";
import { CampaignPush, CampaignRequest } from "@/pve/campaign/protocol";
import { COMPANION_CAMPS, SUIT_CAMPS, WIPE_TICKET } from "@/pve/challenges/families";
import { ChallengeCampRequest } from "@/pve/challenges/protocol";
import { FloorRequest } from "@/pve/modes/floors/protocol";
import { MapOutcome, MapPush, MapRequest } from "@/world/map/protocol";
import { countOf } from "../../core/goods/inventory";
import { powerOf } from "../../core/player/power";
import { companionCamps } from "./challengeBooks";

const COMPANIONS = 32331;
const GOD_SUIT = 30920;
const [godSuit] = SUIT_CAMPS;

/** Fells the floor's guard. */
function win(client: TestClient): void {
  // Nodes without an id are left out, and the blow is far larger than a guard's life, so one
  // attack decides the floor.
  const foes = client.last(MapPush.nodes)?.flatMap((node) => (node?.id ? { id: node.id, v: 1e10 } : [])) ?? [];
  client.send(MapRequest.attack, 0, 0, [{ u: 0, l: foes }]);
  expect(client.last(MapPush.result)?.r).toBe(MapOutcome.Win);
}

it("climbs a suit camp on one map, pays its chapter once, and sweeps it free, by ticket and for jade", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 30");
  // `attempt` answers with the refusal, so a defined value means that chapter 30 is still too
  // early, while chapter 31 lets her in below.
  expect(ann.attempt(MapRequest.enter, GOD_SUIT)).toBeDefined();
  ann.gm("chapter 31");
  expect(ann.attempt(CampaignRequest.godCampReward, GOD_SUIT)).toContain("nothing to claim");

  ann.send(MapRequest.enter, GOD_SUIT);
  for (let floor = 1; floor <= 10; floor++) {
    win(ann);
    expect(ann.last(CampaignPush.suitCamp)?.pd?.[GOD_SUIT]).toBe(floor);
    if (floor < 10) ann.send(FloorRequest.next);
  }
  // All ten floors are cleared, so there is no guard left to enter for.
  expect(ann.attempt(MapRequest.enter, GOD_SUIT)).toBeDefined();
  ann.send(CampaignRequest.godCampReward, GOD_SUIT);
  expect(ann.last(CampaignPush.suitCamp)?.rw).toEqual({ [GOD_SUIT]: 1 });
  expect(ann.attempt(CampaignRequest.godCampReward, GOD_SUIT)).toContain("nothing to claim");

  ann.gm(`give ${WIPE_TICKET} 1`);
  const sweep = (price = 0) =>
    ann.send(ChallengeCampRequest.wipe, godSuit.kind, price).last(CampaignPush.suitCamp)?.sc?.[1];
  // The first sweep of the day is free: the count rises to 1 and the ticket stays.
  expect([sweep(), ann.onServer((player) => countOf(player, WIPE_TICKET))]).toEqual([1, 1]);
  // The second one takes the ticket, and a sweep paid that way leaves the count at 1.
  expect([sweep(), ann.onServer((player) => countOf(player, WIPE_TICKET))]).toEqual([1, 0]);
  ann.gm(`give ${Currency.point} 1000`);
  // Without a ticket the sweep costs jade, and the agreed price of 0 no longer matches.
  expect(ann.attempt(ChallengeCampRequest.wipe, godSuit.kind, 0)).toContain("dearer");
  // The counted sweeps raise the price: 50 jade at a count of 1, then 100 at a count of 2, which
  // leaves it at 3.
  expect([sweep(50), sweep(100)]).toEqual([2, 3]);
  // From now on only tickets pay.
  expect(ann.attempt(ChallengeCampRequest.wipe, godSuit.kind, 100)).toContain("goods_short");
  // The daily record starts empty again, and the push of the new day tells the client so without a
  // request.
  server.advance(DAY);
  expect(ann.last(CampaignPush.suitCamp)?.sc).toEqual({});
});

it("opens a companion camp by power, lets the strong knock floors out, and rewards whoever is done in time", async () => {
  const server = await startTestServer();
  const veteran = server.login("veteran");
  const info = () => veteran.onServer((player) => structuredClone(companionCamps.of(player)));
  const power = veteran.onServer(powerOf);
  expect(power).toBeGreaterThan(100_000);
  // Nobody has entered a camp yet: the login alone opens the chapters that the power suffices for.
  expect(Object.keys(info().openTime)).not.toHaveLength(0);

  expect(veteran.attempt(ChallengeCampRequest.knockOut, COMPANIONS)).toContain("too strong");
  veteran.send(MapRequest.enter, COMPANIONS);
  // Stops one floor short of the top, to show that nine floors earn nothing and that the tenth win
  // alone makes the reward claimable.
  for (let floor = 1; floor <= 9; floor++) {
    win(veteran);
    veteran.send(FloorRequest.next);
  }
  expect(info().rewardState).toEqual({});
  win(veteran);
  expect(info().rewardState).toEqual({ [COMPANIONS]: 1 });
  veteran.send(CampaignRequest.godCampReward, COMPANIONS);
  expect(info().rewardState).toEqual({ [COMPANIONS]: 2 });
  veteran.send(ChallengeCampRequest.wipe, COMPANION_CAMPS.kind, 0);
  expect(veteran.last(CampaignPush.godCamp)?.wipeCount).toBe(1);
});

it("tells of a fight only what it has brought itself, though the player knocks out another camp's floor meanwhile", async () => {
  const server = await startTestServer();
  const veteran = server.login("veteran");
  // Leaves just floor 10 of the suit camp, so the knock-out below has a single floor to take and
  // reports level 10.
  veteran.gm("suitcamp 9");
  veteran.send(MapRequest.enter, COMPANIONS);
  veteran.send(ChallengeCampRequest.knockOut, GOD_SUIT);
  expect(veteran.last(CampaignPush.sweepResult)?.level).toBe(10);
  // Long enough for the companion fight to run out of time. Its result must be a loss with empty
  // awards, though the knock-out has paid out in between.
  server.advance(2 * MINUTE);
  expect(veteran.last(MapPush.result)).toMatchObject({ r: MapOutcome.Loss, awards: [] });
});
