/*
 * Drives the settings window and the console through the page, as a player would. The journeys
 * check that choices outlast a reload, that renaming is charged or refused properly, and that the
 * console's gifts, log file and art check work. Each one logs in for itself and leans on the small
 * helpers for typing a name and answering an alert.
 */
import { readFileSync } from "node:fs";
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { expect, type Game, journey } from "@tests/driver";
import { openSettings, pointsOf } from "@tests/platform/steps";
import { Currency } from "@/core/goods/currencies";
import { PlayerRequest } from "@/core/player/protocol";

const countOf = (game: Game, tid: number) => game.evaluate(({ App }, id) => App.goods.getCountByTId(id), tid);

/**
 * Does not look at the outcome, which may be an alert, a plain message or the new name. The caller
 * checks that.
 */
async function rename(game: Game, name: string): Promise<void> {
  await game.type("nameInput", name);
  await game.tap("RenameView > okBtn");
}

/**
 * The alert's texts are joined into one string, so the pattern may match any of them. The pause
 * after the answer lets the next step start without the alert.
 */
async function expectAlert(game: Game, text: RegExp, answer = "yesBtn"): Promise<void> {
  expect((await game.texts("BaseAlert")).join()).toMatch(text);
  await game.tap(answer);
  await game.advance(500);
}

journey("the settings are still chosen after a reload", async ({ game }) => {
  await game.login("ann");
  await openSettings(game);
  for (const choice of ["流畅", "bgmCheck", "autoSkgmBtn"]) await game.tap(choice);

  // Whoever changes the server, or just leaves, does not close the window first.
  await game.reload();
  await openSettings(game);
  const chosen = await game.evaluate(({ find }) =>
    ["quaBtns0", "quaBtns2", "bgmCheck", "effCheck", "autoSkgmBtn"].filter((name) =>
      Reflect.get(find(name), "selected"),
    ),
  );
  // `bgmCheck` is missing because its tap switched it off, while `effCheck` was not touched and is
  // still on.
  expect(chosen).toEqual(["quaBtns0", "effCheck", "autoSkgmBtn"]);

  const quality = () => game.evaluate(({ App }) => App.gamesetting.displayqua);
  await game.tap("checkQuaBtn");
  await game.tap("GameQuaSetPopUI > closeBtn");
  // Closing the popup keeps the quality at 1, and only its `okBtn` raises it to 2.
  expect(await quality()).toBe(1);
  await game.tap("checkQuaBtn");
  await game.tap("GameQuaSetPopUI > okBtn");
  expect(await quality()).toBe(2);
});

journey("a rename shows the new name, and a refused one its alert", async ({ game }) => {
  // Logs in first under the name that ann asks for later, so that it belongs to somebody else by
  // then.
  await game.login("taken");
  await game.login("ann");
  await openSettings(game);
  await rename(game, "云中客");
  await expectAlert(game, /仙玉不足/, "noBtn");
  // With paying switched off, the same shortage is told in a plain message, without an alert. The
  // name is still in the input, so `okBtn` is enough.
  await game.evaluate(({ App }) => App.platform.getIsOpenCharge(false));
  await game.tap("RenameView > okBtn");
  await game.until("仙玉不足");
  expect(await game.sees("BaseAlert")).toBe(false);

  // A card is used before points: the cost reads x1 while there is one, and x200 once the rename
  // has spent it.
  await game.gm(`give ${SampleGoods.renameCard} 1`);
  await game.gm(`give ${Currency.point} 200`);
  expect(await game.textOf("RenameView > costTxt")).toBe("x1");
  await rename(game, "a b c");
  await expectAlert(game, /./);
  await rename(game, "管理员");
  await expectAlert(game, /不允许/);
  // The names refused so far never left the client. That a name is taken is learnt only by asking
  // the server.
  expect(await game.requests(PlayerRequest.rename)).toEqual([]);
  await rename(game, "taken");
  await expectAlert(game, /已被他人使用/);

  // Spaces around a name are dropped, whereas those inside `a b c` were refused.
  await rename(game, " 云中客 ");
  expect(await game.textOf("GameSetFrame > nameTxt")).toBe("云中客");
  expect(await game.textOf("RenameView > costTxt")).toBe("x200");

  const points = await pointsOf(game);
  await game.tap("femaleBtn");
  await game.tap("RenameView > okBtn");
  await expectAlert(game, /200/);
  expect(await game.onServer(({ account }) => [account.name, account.sex])).toEqual(["云中客", 2]);
  expect(await pointsOf(game)).toBe(points - 200);
});

journey("the console gives goods, which outlast a restart of the sandbox", async ({ game, sandbox }) => {
  const curio = SampleGoods.curio(7);
  await game.login("veteran");
  const before = await countOf(game, curio);

  await game.tap("gmImg");
  await game.tap("发放物品");
  await game.type("searchInput", String(curio));
  await game.tap("GMOrderGoodsItem");
  // Both amounts go through the same popup without reopening it, and 5 + 2 makes the 7 expected on
  // top of `before`.
  for (const count of ["5", "2"]) {
    await game.type("valueInput[1]", count);
    await game.tap("GMOrderGoodsPopUi > okBtn");
  }
  expect(await countOf(game, curio)).toBe(before + 7);

  // Restarting the sandbox and reloading the page leaves neither side its memory, so the count
  // must come from what was stored.
  await sandbox.restart();
  await game.reload();
  expect(await countOf(game, curio)).toBe(before + 7);
});

journey("the console saves the log as a file, and finds the art of every card", async ({ game }) => {
  await game.login("veteran");
  await game.tap("gmImg");
  // The wait for the download starts before the tap, or the event could pass unheard.
  const [download] = await Promise.all([game.page.waitForEvent("download"), game.tap("保存日志")]);
  expect(download.suggestedFilename()).toBe("vyrlog.txt");
  expect(readFileSync(await download.path(), "utf8")).toMatch(/^log\n.*纹理格式/s);
  await game.tap("检查素材");
  await game.until("素材齐全");
});
