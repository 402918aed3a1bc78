/*
 * Plays the gathering of suits: claiming stages, taking a collection pack, the hint on the role
 * screen and the suit that opens first. Progress is prepared on the server by setting suit stages
 * and handing out pieces, then judged by what the client shows. The two claims are tried twice,
 * since neither may pay again.
 */
import { suitPieceId } from "@sandbox/content/role/gather";
import { countOf } from "@sandbox/server/core/goods/inventory";
import { powerOf } from "@sandbox/server/core/player/power";
import { suitStages } from "@sandbox/server/role/gather";
import { expect, journey } from "@tests/driver";
import { receive, tapGrouped } from "@tests/support/steps";
import { SuitRequest } from "@/role/gather/protocol";

journey("the suit gather pays its two-piece reward once", async ({ game }) => {
  await game.login("veteran");
  const before = await game.onServer(powerOf);
  await game.tap("roleBtn");
  await game.tap("suitBtn");
  await game.tap("getBtn");
  await game.advance(600);
  // A second tap after the claim must not send another request. The power, up by exactly 1000,
  // confirms that it paid once.
  await game.tap("getBtn");
  expect(await game.requests(SuitRequest.claim)).toHaveLength(1);
  expect(await game.onServer(powerOf)).toBe(before + 1000);

  await game.reload();
  await tapGrouped(game, "group_arms", "equipCollect");
  await game.until("GatherView");
  expect(await game.textOf("collectTxt")).toBe("青云套装 3/10");
  // With two pieces paid and three gathered, the next stage is the one for four.
  expect(await game.textOf("nextTxt")).toMatch(/^4件/);
  expect(await game.onServer((player) => suitStages.of(player)[1])).toBe(1);

  await game.press("GatherView > rightBtn", 1000);
  // At the end of the list only the way back to the left remains.
  expect([await game.sees("GatherView > leftBtn"), await game.sees("GatherView > rightBtn")]).toEqual([true, false]);
});

journey("a collection pack that the VIP grade unlocks is taken once", async ({ game }) => {
  // Counts one piece of the pack on the server; it stands for the pack having been received.
  const pieces = () => game.onServer((player) => countOf(player, suitPieceId(1, 2)));
  await game.login("veteran");
  await tapGrouped(game, "group_arms", "suitCollection");
  await game.tap("SuitCollectionItem[0] > item");
  expect(await pieces()).toBe(1);

  await game.reload();
  await tapGrouped(game, "group_arms", "suitCollection");
  await game.until("SuitCollectionItem[0] > takenMark");
  // Tapping the pack again after the reload must leave the count at 1.
  await game.tap("SuitCollectionItem[0] > item");
  expect(await pieces()).toBe(1);
});

journey("the role screen points out a stage to claim from the second suit on", async ({ game }) => {
  await game.login("veteran");
  await game.tap("roleBtn");
  expect(await game.sees("套装属性可激活")).toBe(false);

  // Puts the first suit at stage 5, so that the hint can come only from the second. Its first
  // piece is not enough; the second completes the pair.
  await game.onServer((player) => Object.assign(suitStages.of(player), { 1: 5 }));
  await receive(game, suitPieceId(2, 1));
  expect(await game.sees("套装属性可激活")).toBe(false);
  await receive(game, suitPieceId(2, 2));
  await game.until("套装属性可激活");
});

journey("the gather opens on the suit that is being collected, and scrolls to it", async ({ game }) => {
  await game.login("veteran");
  // Four suits at stage 5 and one piece of the fifth make the fifth the one being collected.
  await game.onServer((player) => Object.assign(suitStages.of(player), { 1: 5, 2: 5, 3: 5, 4: 5 }));
  await receive(game, suitPieceId(5, 1));
  await tapGrouped(game, "group_arms", "equipCollect");
  await game.until("GatherView");
  expect(await game.textOf("collectTxt")).toBe("金乌套装 1/10");
  // The list has to be scrolled to its end for that suit to show, hence no arrow to the right.
  expect([await game.sees("GatherView > leftBtn"), await game.sees("GatherView > rightBtn")]).toEqual([true, false]);

  await game.tap("血凰套装");
  // A suit with its stages claimed shows the mark in place of the button.
  expect([await game.sees("hasGet"), await game.sees("getBtn")]).toEqual([true, false]);
});
