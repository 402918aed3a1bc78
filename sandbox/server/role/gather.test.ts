import { suitPieceId, suitPrizeId } from "@sandbox/content/role/gather";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { GoodsReason } from "@/core/goods/protocol";
import { SuitPush, SuitRequest } from "@/role/gather/protocol";
import { countOf, give } from "../core/goods/inventory";

it("pays the stages of a suit in order, each once", async () => {
  const veteran = (await startTestServer()).login("veteran");
  expect(veteran.last(SuitPush.pieces)?.[1]).toBe(0b10_0010_0001);
  veteran.send(SuitRequest.claim, null, 1, 2);
  expect(veteran.attempt(SuitRequest.claim, null, 1, 2)).toContain("not the next stage");
  expect(veteran.attempt(SuitRequest.claim, null, 2, 2)).toContain("not the next stage");
  expect(veteran.attempt(SuitRequest.claim, null, 1, 4)).toContain("too few pieces");

  const pieces = Array.from({ length: 10 }, (_, index) => ({ tid: suitPieceId(1, index + 1), count: 1 }));
  veteran.onServer((player) => give(player, pieces, GoodsReason.Quiet));
  for (const needed of [4, 6, 8, 10]) veteran.send(SuitRequest.claim, null, 1, needed);
  expect(veteran.attempt(SuitRequest.claim, null, 1, 12)).toContain("not the next stage");
  expect(veteran.onServer((player) => countOf(player, suitPrizeId(1)))).toBe(1);
});
