/*
 * Checks through a real client and server that blessings are offered, kept by slot and used up.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { ClothesOp, PlaneRequest } from "@/pve/godsPlane/protocol";
import { planeOf } from "./planes";

it("offers three blessings that differ, and keeps those of each slot until one is taken", async () => {
  const ann = (await startTestServer()).login("veteran");
  ann.onServer((player) => (planeOf(player).goldClothesInfo.ce[1] = { grade: 999, attrs: {} }));
  const offers = () => ann.onServer((player) => planeOf(player).goldClothesInfo.ce[1]?.offers);
  for (let round = 0; round < 9; round++) {
    ann.send(PlaneRequest.clothes, ClothesOp.Refresh, 1, 1);
    // Duplicates would shrink the set below 3. The draw is random, hence several rounds.
    expect(new Set(offers()?.[1]).size).toBe(3);
  }
  const [first = 0] = offers()?.[1] ?? [];
  // Slot 2 gets offers as well, to show that blessing slot 1 leaves them alone.
  ann.send(PlaneRequest.clothes, ClothesOp.Refresh, 1, 2);
  ann.send(PlaneRequest.clothes, ClothesOp.Bless, 1, 1, first);
  expect(offers()).toEqual({ 2: [expect.any(Number), expect.any(Number), expect.any(Number)] });
  expect(ann.attempt(PlaneRequest.clothes, ClothesOp.Bless, 1, 1, first)).toContain("not offered");
});
