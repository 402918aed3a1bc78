import { planeOf } from "@sandbox/server/pve/godsPlane/planes";
import { DAY } from "@sandbox/server/runtime";
import { updatePack } from "@sandbox/server/shop/packStates";
import { expect, type Game, journey } from "@tests/driver";
import { UIConst } from "@/core/ui/UIConst";
import { AuraType } from "@/cultivation/aura/protocol";
import { activationPack } from "@/cultivation/aura/rules";
import { ZodiacGoods } from "@/pve/zodiac/protocol";
import { held } from "../support/steps";

const climb = (game: Game) => game.onServer((player) => planeOf(player).mazeInfo);

journey("the labyrinth is climbed floor by floor, and swept on the next day", async ({ game }) => {
  const aura = activationPack(AuraType.Aura);
  await game.login("veteran", { seed: (player) => aura && updatePack(player, aura, { count: 1 }) });
  await game.evaluate(({ App }) => App.platform.getIsOpenCharge(false));
  await game.openFrame(UIConst.MINOTAOS_MAZE);
  // The aura raises this only for the owner of the pet, also where that is not for sale.
  expect(await game.texts("MinoTaosMazeView > goodsList")).toEqual(["3", "3"]);
  await game.tap("challengeBtn");
  // The first floors are beneath the veteran; the next one is fought for, and lies above.
  await game.until(async () => (await game.evaluate(({ App }) => App.scene.sceneType)) === 107);
  const { l_: skipped } = await climb(game);
  await game.until(async () => (await climb(game)).l_ > skipped);
  const { l_: reached } = await climb(game);
  await game.evaluate(({ App }) => App.scene.enterChapter());
  await game.until("MinoTaosMazeView");

  await game.skip(DAY);
  expect(await climb(game)).toMatchObject({ l_: 0, hl_: reached });
  // The power named there is that of the first new floor.
  expect(await game.textOf("needTxt")).toBe(`第${reached + 1}层`);
  const before = await held(game, ZodiacGoods.Single);
  await game.tap("sweepBtn");
  await game.until("StarOceanWinFrame");
  expect(await climb(game)).toMatchObject({ l_: reached, hl_: reached });
  expect(await held(game, ZodiacGoods.Single)).toBeGreaterThanOrEqual(before + 3 * reached);
  await game.reload();
  expect(await game.evaluate(({ App }) => App.godsplane.mazeInfo.l_)).toBe(reached);

  // A ticket begins the climb anew, and with it the sweep.
  await game.openFrame(UIConst.MINOTAOS_MAZE);
  await game.tap("resetBtn");
  await game.tap("确定");
  await game.until("sweepBtn");
  expect(await climb(game)).toMatchObject({ l_: 0, hl_: reached });
});
