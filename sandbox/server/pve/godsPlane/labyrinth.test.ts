import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import type { GiftPackTemp } from "@/core/config/rows";
import { AuraType } from "@/cultivation/aura/protocol";
import { activationPack } from "@/cultivation/aura/rules";
import { CampType } from "@/pve/campaign/camps";
import { CampaignPush, CampaignRequest } from "@/pve/campaign/protocol";
import { LABYRINTH_PET } from "@/pve/labyrinth/protocol";
import { campPack } from "@/shop/packs/rules";
import { updatePack } from "../../shop/packStates";
import { planeOf } from "./planes";

it("pays half as much again to the owner of its pet, once the aura is active", async () => {
  const ann = (await startTestServer()).login("veteran");
  const own = (pack: GiftPackTemp | undefined, count: number) =>
    ann.onServer((player) => pack && updatePack(player, pack, { count }));
  const sweepFirstFloor = () => {
    ann.onServer((player) => Object.assign(planeOf(player).mazeInfo, { l_: 0, hl_: 1 }));
    const { awards = [] } = ann.send(CampaignRequest.sweep, CampType.Maze).last(CampaignPush.sweepResult) ?? {};
    return awards.map(({ count }) => count);
  };
  own(activationPack(AuraType.Aura), 1);
  expect(sweepFirstFloor()).toEqual([3, 3, 1]);
  own(campPack(LABYRINTH_PET), 1);
  expect(sweepFirstFloor()).toEqual([4, 4, 1]);
  own(activationPack(AuraType.Aura), 0);
  expect(sweepFirstFloor()).toEqual([3, 3, 1]);
});
