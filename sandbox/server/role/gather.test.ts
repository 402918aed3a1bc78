/*
 * Claims suit stages as a client and checks what unlocks them: the order of suits and stages, the
 * number of turn-ups and the number of pieces. The veteran starts with a few pieces of the first
 * suit, and further pieces are put into the bag on the server. The last test buys a collection
 * pack to find the exact grade at which it opens.
 */
import { suitFashionOf } from "@sandbox/content/advance/suitFashions";
import { suitPieceId } from "@sandbox/content/role/gather";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { GoodsReason } from "@/core/goods/protocol";
import { SUIT_PACK_TYPE } from "@/role/collection/protocol";
import { SuitPush, SuitRequest } from "@/role/gather/protocol";
import { gatherSuits, isListed, STAGES } from "@/role/gather/rules";
import { PackRequest } from "@/shop/packs/protocol";
import { countOf, give } from "../core/goods/inventory";
import { suitStages } from "./gather";

it("pays the stages of a suit in order, each once", async () => {
  const veteran = (await startTestServer()).login("veteran");
  // Three bits are set, so three pieces are held: enough for the stage of 2, too few for that of
  // 4.
  expect(veteran.last(SuitPush.pieces)?.[1]).toBe(0b10_0010_0001);
  veteran.send(SuitRequest.claim, null, 1, 2);
  expect(veteran.attempt(SuitRequest.claim, null, 1, 2)).toContain("not the next stage");
  // Suit 2 has to wait until suit 1 is complete.
  expect(veteran.attempt(SuitRequest.claim, null, 2, 2)).toContain("not the next stage");
  expect(veteran.attempt(SuitRequest.claim, null, 1, 4)).toContain("too few pieces");

  const pieces = Array.from({ length: 10 }, (_, index) => ({ tid: suitPieceId(1, index + 1), count: 1 }));
  veteran.onServer((player) => give(player, pieces, GoodsReason.Quiet));
  for (const needed of [4, 6, 8, 10]) veteran.send(SuitRequest.claim, null, 1, needed);
  // The stage of 10 completed the suit, so another one is current now and suit 1 has no next
  // stage.
  expect(veteran.attempt(SuitRequest.claim, null, 1, 12)).toContain("not the next stage");
  expect(veteran.onServer((player) => countOf(player, suitFashionOf(1)))).toBe(1);
});

it("pays nothing of a suit that asks for more turn-ups than the player has", async () => {
  const veteran = (await startTestServer()).login("veteran");
  // Takes a suit that is hidden from a player without turn-ups, together with the number it asks
  // for.
  const { tid = 0, p8: needed = 0 } = gatherSuits().find((suit) => !isListed(suit, 0)) ?? {};
  veteran.onServer((player) => {
    // Marks all suits before it as complete. Otherwise one of them would be current and the claim
    // would fail for the order, not for the turn-ups.
    for (const suit of gatherSuits()) if (suit.tid < tid) suitStages.of(player)[suit.tid] = STAGES;
    give(player, `${suitPieceId(tid, 1)},1|${suitPieceId(tid, 2)},1`, GoodsReason.Quiet);
    // One turn-up short, so that the next command tests the exact limit.
    player.runGmCommand(`rebirth 90 ${needed - 1}`);
  });
  expect(veteran.attempt(SuitRequest.claim, null, tid, 2)).toContain("too few turn-ups");

  veteran.onServer((player) => player.runGmCommand(`rebirth 100 ${needed}`));
  expect(veteran.send(SuitRequest.claim, null, tid, 2).last(SuitPush.stages)?.[tid]).toBe(1);
});

it("tells the shikigami's suits apart from those of the gather", async () => {
  const veteran = (await startTestServer()).login("veteran");
  // Every suit of the asked type gets an entry, even one without pieces. An empty object therefore
  // means that no suit was taken over from the gather.
  expect(veteran.send(SuitRequest.shikigami, null, 1).last(SuitPush.shikigami)).toEqual({});
});

it("hands out a collection pack once, from exactly its grade on", async () => {
  const veteran = (await startTestServer()).login("veteran");
  const {
    tid = 0,
    value1: grade = 0,
    p2: piece = 0,
  } = IndulgenceGiftCate.instance.getMasTypeTempByMas(SUIT_PACK_TYPE).at(-1) ?? {};
  // Each call really tries to buy, so the order of the calls below matters.
  const isRefusedAt = (vip: number) => {
    veteran.gm(`vip ${vip}`);
    return Boolean(veteran.attempt(PackRequest.buy, null, tid));
  };
  // One grade too low is refused, the exact grade buys, and the same grade again is refused
  // because the pack is used up.
  expect([grade - 1, grade, grade].map(isRefusedAt)).toEqual([true, false, true]);
  expect(veteran.onServer((player) => countOf(player, piece))).toBe(1);
});
