/*
 * Runs box openings and sales against a test server, from the client's request to what is left in
 * the bag. Each case starts its own server with one player who holds the goods in question.
 * Requests meant to be refused go through attempt, whose answer can be checked for the reason, and
 * those meant to succeed go through send. The remaining count then shows whether anything was used
 * up.
 */
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { SampleBoxes } from "@sandbox/content/items/sampleBoxes";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { describe, expect, it } from "vitest";
import { BagType } from "@/core/goods/BagType";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason, GoodsRequest } from "@/core/goods/protocol";
import { experienceForLevel } from "@/core/player/rules";
import { TipRequest } from "@/items/tips/protocol";
import { countOf, give } from "../core/goods/inventory";
import { allStacks } from "../core/goods/stacks";

const { lockedBox, bronzeKey, levelBox, agedWine, weekBox, weaponChoice, goldIngot } = SampleBoxes;
const { Props } = BagType;
const DAY_MS = 86_400_000;

async function holderOf(tid: number, count: number) {
  const server = await startTestServer();
  const ann = server.login("ann");
  const id = ann.onServer((player) => {
    give(player, [{ tid, count }], GoodsReason.Quiet);
    // The id is needed because requests name a stack, not a kind of goods. It falls back to 0 when
    // no stack of that kind is found.
    return allStacks(player).find((stack) => stack.tid === tid)?.id ?? 0;
  });
  // A function and not a number, so that each call counts afresh after the requests sent in
  // between.
  return { server, ann, id, left: () => ann.onServer((player) => countOf(player, tid)) };
}

describe("boxes and sales on the server", () => {
  it("keeps key boxes shut when the keys do not cover them all", async () => {
    const { ann, id, left } = await holderOf(lockedBox, 2);
    ann.onServer((player) => give(player, [{ tid: bronzeKey, count: 3 }], GoodsReason.Quiet));
    // Three keys are not enough for two boxes, and the request must fail as a whole instead of
    // opening the one box that could be paid for.
    ann.attempt(GoodsRequest.use, Props, id, 2);
    expect(left()).toBe(2);
    ann.send(GoodsRequest.use, Props, id, 1);
    // One box costs two keys, so 3 - 2 = 1 remains.
    expect(ann.onServer((player) => countOf(player, bronzeKey))).toBe(1);
  });

  it("opens a level box from its level on", async () => {
    const { ann, id, left } = await holderOf(levelBox, 1);
    expect(ann.attempt(GoodsRequest.use, Props, id, 1)).toContain("public031");
    // Experience is given as goods, which is how the player gets to level 30 without playing.
    ann.onServer((player) =>
      give(player, [{ tid: Currency.gp, count: experienceForLevel(30) ?? 0 }], GoodsReason.Quiet),
    );
    ann.send(GoodsRequest.use, Props, id, 1);
    expect(left()).toBe(0);
  });

  it("counts the days of a box from when it was obtained", async () => {
    const { ann, id, left } = await holderOf(agedWine, 1);
    const obtained = ann.onServer((player) => player.now);
    expect(ann.attempt(GoodsRequest.use, Props, id, 1)).toContain("condition");
    ann.onServer((player) => {
      const wine = allStacks(player).find((stack) => stack.id === id);
      // Moves the box's time back three days and leaves the clock alone. The stack keeps seconds
      // where the player's clock runs in milliseconds, hence the division.
      Object.assign(wine ?? {}, { time: Math.floor((obtained - 3 * DAY_MS) / 1000) });
    });
    ann.send(GoodsRequest.use, Props, id, 1);
    expect(left()).toBe(0);
  });

  it("opens the box of seven days on the player's seventh day", async () => {
    const { server, ann, id, left } = await holderOf(weekBox, 1);
    // The day of the login counts as the first, so five days on is the sixth, still too early, and
    // one more makes the seventh.
    server.advance(5 * DAY_MS);
    expect(ann.attempt(GoodsRequest.use, Props, id, 1)).toContain("condition");
    server.advance(DAY_MS);
    ann.send(GoodsRequest.use, Props, id, 1);
    expect(left()).toBe(0);
  });

  it("gives nothing of a choice box without a choice that it offers", async () => {
    const { ann, id, left } = await holderOf(weaponChoice, 1);
    ann.attempt(GoodsRequest.use, Props, id, 1);
    // Choices are numbered from zero, so 4 would be a fifth one.
    expect(ann.attempt(TipRequest.openChoice, Props, id, 1, 4)).toContain("no such choice");
    expect(left()).toBe(1);
  });

  // Two are held in both cases: the first asks for a number that is there but has no price, the
  // second for 3 out of 2.
  it.each([
    ["goods that are not for sale", SampleGoods.goldPouch, 1],
    ["more than is held", goldIngot, 3],
  ])("does not buy %s", async (_case, tid, count) => {
    const { ann, id, left } = await holderOf(tid, 2);
    ann.attempt(TipRequest.sell, Props, id, count);
    expect(left()).toBe(2);
  });
});
