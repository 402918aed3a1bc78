/*
 * Checks in a headless game when a material that several growth types share is offered for
 * decomposition. It first goes through the templates to see that each type which takes such a
 * material has an owner with a star answer, and that the server answers for it. Then it follows
 * one material, the flag, from held but not offered to offered.
 */
import { SkgmGoods } from "@sandbox/content/shikigami/supplies";
import { give } from "@sandbox/server/core/goods/inventory";
import { startHeadlessGame } from "@tests/headless/startHeadlessGame";
import { expect, it } from "vitest";
import { ownerOf } from "@/advance/shared/growthOwners";
import { FULLY_FED_CONDITION } from "@/advance/shared/protocol";
import { takersOf } from "@/advance/shared/rules/fullyFed";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsReason } from "@/core/goods/protocol";
import { decomposableRecipes } from "@/items/compose/decomposable";
import { ZhenFaPush, ZhenFaType, zhenFaKey } from "@/shikigami/formation/protocol";

/** Without an answer, a track seems never to be complete, and what it leaves over stays in the bag for good. */
it("offers what several things share for decomposition once it knows all of them complete", async () => {
  const { onServer, play } = await startHeadlessGame();
  const shared = TemplateManager.getRows("forgetemp").filter(
    ({ conditionType }) => conditionType === FULLY_FED_CONDITION,
  );
  const types = [...new Set(shared.flatMap(({ nmat }) => takersOf(nmat).map(({ masType }) => masType)))];
  expect(types.length).toBeGreaterThan(0);
  // Comparing with an empty list makes a failure name the types concerned, where a plain boolean
  // would not.
  expect(types.filter((type) => !ownerOf(type).star)).toEqual([]);
  const answered = onServer(({ world }) =>
    world.features.having("cardStars").flatMap(({ cardStars }) => Object.keys(cardStars)),
  );
  // `Object.keys` gives strings, so the type is turned into one too; a number would never match.
  expect(types.filter((type) => !answered.includes(String(type)))).toEqual([]);
  expect(shared.filter(({ nmat }) => takersOf(nmat).length === 0)).toEqual([]);

  await play(1000);
  const offersFlags = () => decomposableRecipes().some(({ nmat }) => nmat === SkgmGoods.flag);
  onServer((player) => give(player, [{ tid: SkgmGoods.flag, count: 3 }], GoodsReason.Quiet));
  await play(1000);
  expect(App.goods.getCountByTId(SkgmGoods.flag)).toBe(3);
  // Three flags in the bag are not enough, as the grades of the formation are not known yet.
  expect(offersFlags()).toBe(false);
  // Each row's highest grade is sent under that row's key, so the page learns that the track is
  // complete, and the same three flags are then offered.
  const grades = rowsOf(ZhenFaType.Grade).map(({ sonType, maxgrade }) => [zhenFaKey.grade(sonType), maxgrade]);
  onServer((player) => player.push(ZhenFaPush.info, Object.fromEntries(grades)));
  await play(1000);
  expect(offersFlags()).toBe(true);
});
