/*
 * Checks the rune state from the outside: server pushes go into a test app, and the assertions
 * read App.rune, the red dot checks and the compose preview. One app serves all the tests and
 * keeps its state between them, so a test pushes the values that it depends on.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { BagType } from "@/core/goods/BagType";
import { GoodsPush } from "@/core/goods/protocol";
import { RunePush } from "./protocol";
import { RuneManager } from "./RuneManager";
import { RuneMsgProxy } from "./RuneMsgProxy";
import { runeChecks } from "./redPoints";
import { previewRows } from "./views/compose/previewRows";

const app = await startTestApp(
  defineFeature({ models: () => ({ rune: RuneManager.instance }), proxies: [RuneMsgProxy] }),
);
const [ATTACK, LIFE, DEFENCE] = [700001001, 700001002, 700001003];
const rune = (id: number, tid: number, p6?: string) => ({ id, tid, p6, count: 1, btype: BagType.Runes, time: 0 });

it("takes a spent essence, keeps the power, and changes only the slots that are named", () => {
  // Sets the starting values that the second push is measured against.
  app.push(RunePush.state, { ae: 50, cap: 900, po: { 1: 4, 2: 3 } });
  const events = app.record("RUNE_SITE", "RUNE_SYNTHESIS");
  // A zero means different things by field: ae really falls to 0, while a cap of 0 leaves the 900
  // in place. Slot 1 is not named in po and so keeps its 4.
  app.push(RunePush.state, { ae: 0, cap: 0, r: 10, p: 0, po: { 2: 5 } });
  expect(App.rune).toMatchObject({ ae: 0, cap: 900, r: 0, pointCount: 10, setSymbol: [4, 5] });
  expect(events).toEqual([["RUNE_SITE"], ["RUNE_SYNTHESIS"]]);
});

it("keeps an engraving whose grade is missing or 0", () => {
  app.push(RunePush.engraved, { 1: 3, 2: 4, 3: 5 });
  app.push(RunePush.engraved, { 1: 0, 3: 6 });
  expect(App.rune).toMatchObject({ engraved1: 3, engraved2: 4, engraved3: 6, engraved4: 0 });
});

it("sees a spare that beats the inlaid rune of its kind", () => {
  app.push(GoodsPush.all, [rune(1, 700100004), rune(2, 700100005), rune(3, 700200006)]);
  // Rune 1 is inlaid, and spare 2 is of its kind with a higher quality. Rune 3 is of another kind
  // and does not count here.
  app.push(RunePush.state, { po: { 1: 1, 2: 0 } });
  expect(runeChecks.checkRuneMoreRed()).toBe(true);
  // The two change places, so the spare is now the weaker one and the check turns false.
  app.push(RunePush.state, { po: { 1: 2 } });
  expect(runeChecks.checkRuneMoreRed()).toBe(false);
});

it("keeps the best of each kind that an open slot could take", () => {
  app.push(GoodsPush.all, [
    ...[700100004, 700100003, 700200003, 700200004, 700200004].map((tid, index) => rune(index + 1, tid)),
  ]);
  app.push(RunePush.state, { po: { 1: 1, 2: 0 } });
  App.playerVo.grade = 60;
  // Rune 1 is inlaid and rune 2 shares its kind. Of the other kind, 4 beats 3 and ties with 5, and
  // a tie leaves just one of them.
  expect(App.rune.worthInlaying.map(({ id }) => id)).toEqual([4]);
});

it("previews a shared attribute at its raised grade, a new one after it, and no malformed entry", () => {
  // The entry for DEFENCE has three fields and is dropped, so the second rune's DEFENCE counts as
  // new rather than shared. ATTACK is in both, and its grade goes from 10 to 13.
  const first = rune(1, 700100007, `${ATTACK},10|${LIFE},3|${DEFENCE},1,1|9,9`);
  const rows = previewRows(first, rune(2, 700200007, `${DEFENCE},33|${ATTACK},6`));
  expect(rows).toMatchObject([
    { attrId: "atk", status: 2, grade: 13, success: expect.closeTo(82.5), attr: expect.stringMatching(/13阶.*\+52/) },
    { attrId: "hp", status: 0, grade: 3, success: 100 },
    { attrId: "def", status: 1, grade: 33, success: 57 },
  ]);
});
