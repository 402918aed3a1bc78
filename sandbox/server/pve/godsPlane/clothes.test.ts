import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { ClothesOp, PlaneRequest } from "@/pve/godsPlane/protocol";
import { planeOf } from "./planes";

it("keeps what each slot was offered until one of it is taken", async () => {
  const ann = (await startTestServer()).login("veteran");
  ann.onServer((player) => (planeOf(player).goldClothesInfo.ce[1] = { grade: 999, attrs: {} }));
  const offers = () => ann.onServer((player) => planeOf(player).goldClothesInfo.ce[1]?.offers);
  ann.send(PlaneRequest.clothes, ClothesOp.Refresh, 1, 1);
  const [first = 0] = offers()?.[1] ?? [];
  ann.send(PlaneRequest.clothes, ClothesOp.Refresh, 1, 2);
  ann.send(PlaneRequest.clothes, ClothesOp.Bless, 1, 1, first);
  expect(offers()).toEqual({ 2: [expect.any(Number), expect.any(Number), expect.any(Number)] });
  expect(ann.attempt(PlaneRequest.clothes, ClothesOp.Bless, 1, 1, first)).toContain("not offered");
});
