/*
 * Follows a player from the first companion to the last step of a slot by sending requests to a
 * test server and reading the pushes that come back. startAnn begins at chapter 20, where slot 1
 * can be activated but slot 5 is still locked, and the tests move on by GM lines. As attempt
 * returns something falsy on success, refusals are checked by their text.
 */
import { companionCard, SECOND_COMPANION } from "@sandbox/content/shikigami/roster";
import { SkgmGoods } from "@sandbox/content/shikigami/supplies";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { ShikigamiPush, ShikigamiRequest, UseKind } from "@/shikigami/model/protocol";
import { countOf } from "../core/goods/inventory";
import { powerOf } from "../core/player/power";
import { shikigami } from "./shikigami";

async function startAnn() {
  const ann = (await startTestServer()).login("ann");
  const gm = (line: string) => ann.onServer((player) => player.runGmCommand(line));
  gm("chapter 20");
  return { ann, gm, power: () => ann.onServer(powerOf) };
}

it("activates a slot with its rarest card, and fields only what is owned in it", async () => {
  const { ann, gm } = await startAnn();
  const { id: second } = SECOND_COMPANION;
  expect(ann.attempt(ShikigamiRequest.star, 1)).toBeTruthy();
  expect(ann.attempt(ShikigamiRequest.activate, 1)).toContain("shikigami_slot_empty");

  for (const card of [1, second]) {
    gm(`give ${companionCard(card)} 1`);
    expect(ann.send(ShikigamiRequest.star, card).last(ShikigamiPush.records)?.upstarInfo?.[card]).toBe(1);
  }
  expect(ann.attempt(ShikigamiRequest.use, UseKind.Normal, 1, 0)).toContain("shikigami02");
  // Both cards are owned and belong to slot 1; the second is put there as the rarer one.
  expect(ann.send(ShikigamiRequest.activate, 1).last(ShikigamiPush.lineUp)).toMatchObject([{ i: 1, s: second, g: 1 }]);
  expect(ann.attempt(ShikigamiRequest.activate, 1)).toBeTruthy();

  // Using card 1 replaces the card in the slot, which needs no new activation.
  const [fox] = ann.send(ShikigamiRequest.use, UseKind.Normal, 1, 0).last(ShikigamiPush.lineUp) ?? [];
  expect(fox).toMatchObject({ i: 1, s: 1, attr: { shikigami_atk: 50 } });
  expect(ann.attempt(ShikigamiRequest.use, UseKind.Normal, 2, 0)).toContain("not owned");
  gm("level 40");
  // The level raises the master's attributes, and the line-up is pushed again because each
  // companion carries them.
  expect(ann.last(ShikigamiPush.lineUp)?.[0]?.attr?.atk).toBeGreaterThan(fox?.attr?.atk ?? 0);
  expect(ann.attempt(ShikigamiRequest.activate, 5)).toContain("switch_locked");
});

it("feeds a slot to the cap of its step, and steps it up there for both items, as far as the last step", async () => {
  const { ann, gm, power } = await startAnn();
  gm("shikigami 1");
  const before = power();
  expect(ann.attempt(ShikigamiRequest.level, 1, 1)).toContain("public015");
  gm(`give ${SkgmGoods.dew} 5000`);
  expect(ann.send(ShikigamiRequest.level, 1, 1).last(ShikigamiPush.records)?.upgradeInfo?.[1]).toMatchObject({
    grade: 2,
  });
  expect(power()).toBeGreaterThan(before);
  expect(ann.attempt(ShikigamiRequest.step, 1)).toContain("shikigami_step_level");

  // Feeds until the first refusal, as a success is falsy. The slot stops at grade 20, the cap
  // before its first step.
  while (!ann.attempt(ShikigamiRequest.level, 1, 0)) {}
  const slot = () => ann.onServer((player) => shikigami.of(player).upgradeInfo[1]);
  expect(slot()?.grade).toBe(20);
  expect(ann.attempt(ShikigamiRequest.level, 1, 1)).toContain("shikigami_step_due");
  expect(ann.attempt(ShikigamiRequest.step, 1)).toContain("public015");

  for (const tid of [SkgmGoods.knot, SkgmGoods.jade]) gm(`give ${tid} 10`);
  expect(ann.send(ShikigamiRequest.step, 1).last(ShikigamiPush.lineUp)).toMatchObject([{ i: 1, stage: 1 }]);
  // Of ten each, the step took five knots and two pieces of jade.
  expect(ann.onServer((player) => [SkgmGoods.knot, SkgmGoods.jade].map((tid) => countOf(player, tid)))).toEqual([5, 8]);
  ann.send(ShikigamiRequest.level, 1, 1);
  expect(slot()?.grade).toBe(21);

  // Step 9 is the last, so the refusal differs from the one for missing goods.
  ann.onServer((player) => Object.assign(shikigami.of(player), { stepInfo: { 1: 9 } }));
  expect(ann.attempt(ShikigamiRequest.step, 1)).toContain("store111");
});

it("puts the legends' packs on sale once the player has come far enough", async () => {
  const { ann, gm } = await startAnn();
  const isOnSale = () => ann.onServer((player) => shikigami.of(player).isActPushPack);
  // Chapter 20 is not far enough. The unlock line has to change the chapter, since without a new
  // login that is what openSale listens to.
  expect(isOnSale()).toBe(false);
  gm("unlock");
  expect(isOnSale()).toBe(true);
});
