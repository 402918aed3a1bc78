/*
 * Checks the labyrinth through a test server: what a sweep pays with and without the pet's bonus,
 * how guards grow with the floor, and when a visit costs a ticket. The tests write the climb
 * straight into mazeInfo, where l_ is the floor reached in this climb and hl_ the highest ever,
 * and then send the requests a client would send.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import type { GiftPackTemp } from "@/core/config/rows";
import { AuraType } from "@/cultivation/aura/protocol";
import { activationPack } from "@/cultivation/aura/rules";
import { CampType } from "@/pve/campaign/camps";
import { CampaignPush, CampaignRequest } from "@/pve/campaign/protocol";
import { LABYRINTH_PET, LABYRINTH_TICKET } from "@/pve/labyrinth/protocol";
import { campPack } from "@/shop/packs/rules";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { countOf } from "../../core/goods/inventory";
import { updatePack } from "../../shop/packStates";
import { planeOf } from "./planes";

const LABYRINTH_MAP = 32531;

it("pays half as much again to the owner of its pet, once the aura is active", async () => {
  const ann = (await startTestServer()).login("veteran");
  const own = (pack: GiftPackTemp | undefined, count: number) =>
    ann.onServer((player) => pack && updatePack(player, pack, { count }));
  const sweepFirstFloor = () => {
    // With nothing cleared in this climb and a best of 1, the sweep covers exactly the first
    // floor.
    ann.onServer((player) => Object.assign(planeOf(player).mazeInfo, { l_: 0, hl_: 1 }));
    const { awards = [] } = ann.send(CampaignRequest.sweep, CampType.Maze).last(CampaignPush.sweepResult) ?? {};
    return awards.map(({ count }) => count);
  };
  own(activationPack(AuraType.Aura), 1);
  expect(sweepFirstFloor()).toEqual([3, 3, 1]);
  own(campPack(LABYRINTH_PET), 1);
  // Half as much again is rounded down: 3 becomes 4.5 and pays 4, while 1 becomes 1.5 and still
  // pays 1.
  expect(sweepFirstFloor()).toEqual([4, 4, 1]);
  own(activationPack(AuraType.Aura), 0);
  // The pet is still owned here, so this shows that the pet alone doesn't bring the bonus.
  expect(sweepFirstFloor()).toEqual([3, 3, 1]);
});

it("sets ever stronger guards, also on floors that ask for more than the end of the road", async () => {
  const ann = (await startTestServer()).login("veteran");
  const lives = [40, 60, 80].map((floor) => {
    ann.onServer((player) => Object.assign(planeOf(player).mazeInfo, { l_: floor, hl_: floor }));
    // A climb that stands above floor 0 has to pay for its visit, so each round needs a ticket of
    // its own.
    ann.gm(`give ${LABYRINTH_TICKET} 1`);
    ann.send(MapRequest.enter, LABYRINTH_MAP);
    // The first node with life is taken as the guard. Finding none gives 0, which fails the
    // comparisons below.
    return ann.last(MapPush.nodes)?.find((node) => node?.hp)?.hp ?? 0;
  });
  expect(lives[1]).toBeGreaterThan(1.3 * (lives[0] ?? 0));
  expect(lives[2]).toBeGreaterThan(1.3 * (lives[1] ?? 0));
});

it("takes no ticket for the way back after a lost link, once a day, nor after a killed server", async () => {
  const server = await startTestServer();
  const enter = () => server.login("veteran").send(MapRequest.enter, LABYRINTH_MAP);
  const tickets = () => server.login("veteran").onServer((player) => countOf(player, LABYRINTH_TICKET));
  server.login("veteran").onServer((player) => Object.assign(planeOf(player).mazeInfo, { l_: 40, hl_: 40 }));
  server.login("veteran").gm(`give ${LABYRINTH_TICKET} 5`);
  // Measured after the gift, so tickets the veteran already had don't disturb the differences.
  const held = tickets();
  const left = [1, 2, 3].map(() => {
    enter().logout();
    return held - tickets();
  });
  // The first entry costs one ticket, the second is the free way back, and the third pays again
  // because the day's free return is used up.
  expect(left).toEqual([1, 1, 2]);

  enter();
  await server.crash();
  enter();
  // The entry before the crash is paid and brings the total from 2 to 3. The one after it adds
  // nothing.
  expect(held - tickets()).toBe(3);
});
