/*
 * Sends rune requests for a veteran who starts with runes and essence, and checks what becomes of
 * both. Runes are addressed by the id of their stack, so each test first looks up ids by kind and
 * quality. The ids must come from the bag as it is at that moment, because composing changes what
 * an id stands for.
 */
import { runeId } from "@sandbox/content/role/runes/goods";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { BagType } from "@/core/goods/BagType";
import { RefineKind, RuneGoods, RuneOp, RunePush, RuneRequest } from "@/role/runes/protocol";
import { countOf, templateOf } from "../core/goods/inventory";
import { stacksIn } from "../core/goods/stacks";

async function veteranWithRunes() {
  const veteran = (await startTestServer()).login("veteran");
  const runes = () => veteran.onServer((player) => stacksIn(player, BagType.Runes));
  // An empty array adds nothing to a `flatMap`, so this filters and maps in one step.
  const idsOf = (sonType: number, quality: number) =>
    runes().flatMap(({ id, tid }) => (tid === runeId(sonType, quality) ? id : []));
  return { veteran, runes, idsOf };
}

it("keeps a kind in one slot, and an inlaid rune from being used up", async () => {
  const { veteran, idsOf } = await veteranWithRunes();
  const [inlaid = 0, twin = 0] = idsOf(7003, 7);
  veteran.send(RuneRequest.inlay, null, null, inlaid, 1);

  // Slot 2 refuses the twin because a rune of the same kind already sits in slot 1.
  expect(veteran.attempt(RuneRequest.inlay, null, null, twin, 2)).toContain("does not fit");
  expect(veteran.attempt(RuneRequest.inlay, null, null, twin, 8)).toContain("locked");
  expect(veteran.attempt(RuneRequest.operate, RuneOp.Resolve, 0, 0, [inlaid])).toContain("inlaid");
  // The same id twice must not pay twice.
  expect(veteran.attempt(RuneRequest.operate, RuneOp.Resolve, 0, 0, [twin, twin])).toContain("no such rune");
  expect(veteran.attempt(RuneRequest.operate, RuneOp.Compose, 0, 0, { p1: twin, p2: inlaid })).toContain("inlaid");
  expect(veteran.attempt(RuneRequest.operate, RuneOp.Compose, 0, 0, { p1: twin, p2: twin })).toContain("cannot");
});

it("makes a high rune of an ordinary first one, and pays back the second's essence", async () => {
  const { veteran, runes, idsOf } = await veteranWithRunes();
  const [p1 = 0, p2 = 0] = [...idsOf(7001, 6), ...idsOf(7006, 7)];
  // The upgrade costs essence, so the final 3000, the amount at the start, shows that composing
  // gave all of it back.
  veteran.send(RuneRequest.upgrade, null, p2);
  veteran.send(RuneRequest.operate, RuneOp.Compose, 0, 0, { p1, p2 });

  // The result keeps the id of the first rune and takes on a new template.
  expect(runes().find(({ id }) => id === p1)?.tid).toBe(runeId(7011, 1006));
  expect(veteran.onServer((player) => countOf(player, RuneGoods.essence))).toBe(3000);
});

it("resolves a composed rune into its own worth and no more essence than its levels took", async () => {
  const { veteran, idsOf } = await veteranWithRunes();
  const [p1 = 0, p2 = 0] = [...idsOf(7001, 6), ...idsOf(7006, 7)];
  // Five upgrades, all on the first rune, whose id lives on in the composed one.
  for (let level = 1; level < 6; level++) veteran.send(RuneRequest.upgrade, null, p1);
  const spent = 3000 - veteran.onServer((player) => countOf(player, RuneGoods.essence));
  veteran.send(RuneRequest.operate, RuneOp.Compose, 0, 0, { p1, p2 });

  const outcome = veteran.send(RuneRequest.operate, RuneOp.Resolve, 0, 0, [p1]).last(RunePush.resolved);
  // 140 is the composed rune's own worth; `spent` was measured before composing, so the levels
  // bring back what they cost and no more.
  expect(outcome).toEqual({ runes: 1, essence: 140 + spent });
});

it("ends each round of refining with a fine rune", async () => {
  const { veteran } = await veteranWithRunes();
  for (let round = 0; round < 5; round++) {
    const refined = veteran.send(RuneRequest.refine, null, RefineKind.Stone, 10).last(RunePush.refined);
    // Index 9 is the last of the ten runes of a round. If it were missing, the lookup would go to
    // template 0 instead.
    expect(templateOf(refined?.runes?.[9]?.tid ?? 0).qua).toBeGreaterThanOrEqual(5);
  }
});
