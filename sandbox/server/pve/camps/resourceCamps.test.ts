/*
 * Plays the resource camps through a test server with its own clock: payment by floor, the time
 * limit, tickets, sweeping, lost links, the change of day and the retrieval of missed floors. Most
 * tests enter the experience camp, fell the foes of the last nodes push and read the floor from
 * the camp's own push. Time moves only through `server.advance`, so the tests decide exactly when
 * a fight or a day ends.
 */
import { CampTicket } from "@sandbox/content/pve/camps";
import { DAY, HOUR, MINUTE, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { Currency } from "@/core/goods/currencies";
import { RetrievePush, RetrieveType } from "@/guide/retrieve/protocol";
import { CampType } from "@/pve/campaign/camps";
import { CampaignPush, CampaignRequest } from "@/pve/campaign/protocol";
import { FloorRequest } from "@/pve/modes/floors/protocol";
import { ExitReason, MapOutcome, MapPush, MapRequest, NodeState } from "@/world/map/protocol";
import { profileOf } from "../../core/player/profile";

const CAMP = 31001;
const camp = CampType.InfiniteExperience;
const floorOf = (client: TestClient) => client.last(CampaignPush.infiniteExp)?.l_;
/**
 * Reads the last push of nodes, so it speaks of the floor that the client was told of most
 * recently, and is empty when nobody there is alive.
 */
const standing = (client: TestClient) =>
  client.last(MapPush.nodes)?.filter((node) => node?.s === NodeState.Alive) ?? [];

/** Fells everybody on the floor, and answers who comes next. */
function clear(client: TestClient, foes: ReturnType<typeof standing>) {
  // The blow names its foes by id, which lets a test strike at foes of a floor that is already
  // over.
  client.send(MapRequest.attack, 0, 0, [{ u: 0, l: foes.map((foe) => ({ id: foe?.id ?? 0, v: 1e9 })) }]);
  return standing(client);
}

it("pays for every floor at once, goes on until the time is up, and can be swept and begun again", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 13");
  const gp = () => ann.onServer((player) => profileOf(player).gp);
  const before = gp();

  const first = standing(ann.send(MapRequest.enter, CAMP));
  expect(first).toHaveLength(3);
  const second = clear(ann, first);
  expect([second.length, floorOf(ann)]).toEqual([3, 1]);
  // Late blows at the first floor's foes do nothing to the second's.
  expect(clear(ann, first)).toEqual([]);
  clear(ann, second);
  // The two floors pay 1500 and 1650, so 3150 together, and the money is there while the fight
  // still goes on.
  expect(gp()).toBeGreaterThan(before + 3000);

  const paid = gp();
  // Carries the fight past its time limit. The visit counts as won with level 2, although the
  // third floor still stands.
  for (let second = 0; second < 62; second++) server.advance(SECOND);
  expect(ann.last(MapPush.result)).toMatchObject({
    stype: camp,
    r: MapOutcome.Win,
    level: 2,
    awards: [{ tid: Currency.gp }],
  });
  // The result only lists what was paid floor by floor; it must not pay again.
  expect(gp()).toBe(paid);

  // The next visit of the run costs a ticket, and so does a new run before midnight.
  expect(ann.attempt(MapRequest.enter, CAMP)).toContain("goods_short");
  expect(ann.last(MapPush.forcedExit)).toEqual({ t: ExitReason.Silent });
  // The reset below uses up this single ticket and sets the run back to floor 0, while the best
  // floor stays at 2.
  ann.gm(`give ${CampTicket.experience} 1`);
  ann.send(FloorRequest.reset, camp);
  expect(ann.attempt(CampaignRequest.sweep, camp)).toContain("may not sweep");
  ann.gm("vip 1");
  ann.send(CampaignRequest.sweep, camp);
  // The sweep climbs from 0 up to the best floor, so the level reached and the record are both 2.
  expect(ann.last(CampaignPush.sweepResult)).toMatchObject({ stype: camp, level: 2, ct: 2 });
  expect(gp()).toBeGreaterThan(paid);
  // The run has caught up with the record, and a sweep never goes beyond it.
  expect(ann.attempt(CampaignRequest.sweep, camp)).toContain("nothing to sweep");

  server.advance(DAY);
  expect(floorOf(ann)).toBe(0);
});

it("pays for no further floor when one is won that has been swept meanwhile", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 13");
  ann.gm("vip 1");
  // Read from the inside out: enter, clear floor 1, clear floor 2. This sets the record that the
  // next day's sweep can reach.
  clear(ann, clear(ann, standing(ann.send(MapRequest.enter, CAMP))));
  server.advance(DAY);
  const first = standing(ann.send(MapRequest.enter, CAMP));
  // The sweep lifts the run to 2 while the fight is still at floor 1.
  ann.send(CampaignRequest.sweep, camp);
  clear(ann, clear(ann, first));
  // Winning floor 1 adds nothing, because the sweep has taken it. Only the second win counts, so
  // the run goes from 2 to 3 and not to 4.
  expect(floorOf(ann)).toBe(3);
});

it("takes no ticket of a player whose link was lost in the fight, but only once a day", async () => {
  const server = await startTestServer();
  // Each call clears one more floor and then drops the link in mid-fight. The floor expected is
  // that of the whole run, not of the visit.
  const loseLinkOnFloor = (floor: number) => {
    const ann = server.login("ann");
    clear(ann, standing(ann.send(MapRequest.enter, CAMP)));
    expect(floorOf(ann)).toBe(floor);
    server.advance(10 * SECOND);
    ann.loseLink();
    // The fight's time would be over before the server gives him up.
    for (let waited = 0; waited < MINUTE; waited += 5 * SECOND) server.advance(5 * SECOND);
  };
  server.login("ann").gm("chapter 13");
  loseLinkOnFloor(1);
  expect(server.login("ann").last(CampaignPush.infiniteExp)?.returns).toBe(true);
  // The free return granted by the first loss lets her in without a ticket. The second loss on the
  // same day grants none, so the next entry fails for want of goods.
  loseLinkOnFloor(2);
  const ann = server.login("ann");
  expect(ann.last(CampaignPush.infiniteExp)?.returns).toBe(false);
  expect(ann.attempt(MapRequest.enter, CAMP)).toContain("goods_short");
});

it("begins the new day's run only when the player leaves the visit that he is at", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 13");
  // Brings the clock to ten seconds before the day changes, so that the 20 seconds below cross
  // midnight during the visit.
  server.advance(14 * HOUR - 10 * SECOND);
  const second = clear(ann, standing(ann.send(MapRequest.enter, CAMP)));
  server.advance(20 * SECOND);
  clear(ann, second);
  // The floor won after midnight still belongs to the old run, which goes from 1 to 2; leaving the
  // map is what sets it to 0.
  expect(floorOf(ann)).toBe(2);
  ann.send(MapRequest.exit);
  expect(floorOf(ann)).toBe(0);
});

it("tells whoever has cleared no floor what was left of the foe that he was at", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 13");
  const [, second] = standing(ann.send(MapRequest.enter, CAMP));
  ann.send(MapRequest.attack, 0, 0, [{ u: 0, l: [{ id: second?.id ?? 0, v: 10 }] }]);
  for (let seconds = 0; seconds < 62; seconds++) server.advance(SECOND);
  const { r, nhp = 0, mhp } = ann.last(MapPush.result) ?? {};
  // Only the second foe was hurt, by 10. The result has to speak of that one, so its remaining
  // life and 10 make up its full life.
  expect([r, nhp + 10]).toEqual([MapOutcome.Loss, mhp]);
});

it("lets the floors that a day leaves out be retrieved, but not those that it has paid for", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 13");
  const missed = () => ann.last(RetrievePush.info)?.[RetrieveType.Camps]?.[Currency.gp];
  clear(ann, clear(ann, standing(ann.send(MapRequest.enter, CAMP))));
  server.advance(DAY);
  // Both known floors were climbed on the day just over, so nothing is missed.
  expect(missed()).toBeUndefined();
  // Half of what the two floors pay.
  server.advance(DAY);
  // The day after that had no climb, so floors 1 and 2 are both on offer: 3150 / 2 = 1575.
  expect(missed()).toBe((1500 + 1650) / 2);
});

it("tells of passed floors as they are passed, and not again after a login", async () => {
  const server = await startTestServer();
  const veteran = () => server.login("veteran");
  expect(veteran().send(MapRequest.enter, CAMP).last(CampaignPush.infiniteExp)).toMatchObject({ skip: 1 });
  // The second login pushes the run again, but without the mark of a jump.
  expect(veteran().last(CampaignPush.infiniteExp)).toMatchObject({ l_: expect.any(Number), skip: 0 });
});

it.each([
  { map: 31001, opens: 13 },
  { map: 31002, opens: 17 },
  { map: 31003, opens: 29 },
])("lets nobody into camp $map before chapter $opens", async ({ map, opens }) => {
  const ann = (await startTestServer()).login("ann");
  ann.gm(`chapter ${opens - 1}`);
  expect(ann.attempt(MapRequest.enter, map)).toContain("out of reach");
  ann.gm(`chapter ${opens}`);
  ann.send(MapRequest.enter, map);
});
