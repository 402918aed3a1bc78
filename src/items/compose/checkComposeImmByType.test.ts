/*
 * Checks when the dot of a gold equipment part lights. One app serves all cases; each replaces the
 * templates, pushes a level and goods of its own, then asks `checkComposeImmByType`. The goods are
 * two pieces of one part, chained by two recipes, and the dust that pays for both.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { BagType } from "@/core/goods/BagType";
import { GoodsPush } from "@/core/goods/protocol";
import { PlayerPush } from "@/core/player/protocol";
import { ComposeManager } from "./ComposeManager";
import { checkComposeImmByType } from "./checkComposeImmByType";
import { RecipeKind } from "./rules";

const app = await startTestApp();
const [PART, FIRST, SECOND, DUST] = [2031, 203100001, 203100002, 300100001];

// With `FIRST` worn, 8 dust would pay for recipe 1 (5) but not for recipe 2 (9), so the dark dot
// shows which price is read. The third row is barred and still lit, as the bar counts only while
// the part is empty.
it.each([
  { rule: "an empty part takes its first recipe", worn: 0, dust: 5, dot: true },
  { rule: "unless it is barred", worn: 0, dust: 5, barred: PART, dot: false },
  { rule: "a worn piece takes the next recipe", worn: FIRST, dust: 9, barred: PART, dot: true },
  { rule: "at that recipe's price", worn: FIRST, dust: 8, dot: false },
  { rule: "the product must be wearable", worn: FIRST, dust: 9, level: 49, dot: false },
  { rule: "the chain ends", worn: SECOND, dust: 9, dot: false },
])("the dot of gold equipment: $rule", ({ worn, dust, barred = 0, level = 50, dot }) => {
  const goods = (tid: number, needgrade = 0) => ({
    tid,
    name: "",
    icon: 0,
    desc: "",
    qua: 8,
    nbtype: BagType.Materials,
    needgrade,
  });
  TemplateManager.setup(
    {
      goodstemp: { [FIRST]: goods(FIRST), [SECOND]: goods(SECOND, 50), [DUST]: goods(DUST) },
      forgetemp: {
        1: { id: 1, mtype: RecipeKind.Further, nmat: FIRST, mat2: DUST, ct2: 5 },
        2: { id: 2, mtype: RecipeKind.Further, nmat: SECOND, mat1: FIRST, ct1: 1, mat2: DUST, ct2: 9 },
      },
    },
    { COMPOSE_GOLD_EQUIP_FIRST: "1", IMMORTAL_FIRST_CLOCK: String(barred) },
  );
  // `Object.assign` returns `App` itself, so the function under test finds this same manager in
  // `App.compose`.
  Object.assign(App, { compose: ComposeManager.instance }).compose.analyzeTemp();
  const stacks = [
    { id: 1, tid: DUST, count: dust, btype: BagType.Materials, time: 0 },
    { id: 2, tid: worn, count: 1, btype: BagType.WornGold, time: 0 },
  ];
  app.push(PlayerPush.info, { grade: level });
  // An empty part is `worn: 0`; its stack is dropped here, so that the bag yields no worn piece at
  // all.
  app.push(
    GoodsPush.all,
    stacks.filter(({ tid }) => tid),
  );
  expect(checkComposeImmByType(PART)).toBe(dot);
});
