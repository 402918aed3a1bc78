/*
 * Checks how stories and fights take turns. The first three journeys share `meetFirstBoss` and
 * follow the first boss through his lines, a hidden page and reloads in mid-story. The last two
 * turn the arena's boss map into a story camp, where a story must hold back the fight or its
 * result, and must not play after a defeat.
 */
import { ArenaMap } from "@sandbox/content/world/maps/mapIds";
import { profileOf } from "@sandbox/server/core/player/profile";
import { expect, type Game, journey } from "@tests/driver";
import { isOnTheRoad } from "./steps";

/**
 * Waits for the road first, because it is also called straight after a reload, when the task bar
 * may not be there yet.
 */
async function callBoss(game: Game): Promise<void> {
  await game.until(() => isOnTheRoad(game));
  await game.tap("TaskBar > goBtn");
  await game.until("FuncDialogView > 啸山虎王");
}

/**
 * Returns with the boss's dialogue open, so callers can tap its lines at once.
 */
async function meetFirstBoss(game: Game): Promise<void> {
  await game.login("ann", { stories: true });
  await game.gm("bosstask");
  await callBoss(game);
}

journey("the first boss speaks before the fight and after it", async ({ game }) => {
  await meetFirstBoss(game);
  await game.tap("lineTxt");
  expect(await game.textOf("lineTxt")).toBe("天上掉下来的？正好给本王下酒！");
  await game.tap("lineTxt");
  expect(await game.textOf("speakerTxt")).toBe(await game.evaluate(({ App }) => App.playerVo.name));

  await game.until("FuncDialogView > 小岫");
  // The win is already decided, but its frame must wait until the story is over or skipped.
  expect(await game.sees("MainBossWinFrame")).toBe(false);
  await game.tap("skipBtn");
  await game.until("MainBossWinFrame");
});

journey("a story waits for a player who is away, though not for ever", async ({ game }) => {
  await meetFirstBoss(game);
  await game.tap("lineTxt");
  const line = await game.textOf("lineTxt");
  // An own property hides the one that `document` inherits. No visibility event is fired, so the
  // game has to notice by reading the value.
  await game.evaluate(() => Object.defineProperty(document, "hidden", { value: true, configurable: true }));
  await game.advance(120_000);
  expect(await game.textOf("lineTxt")).toBe(line);
  // The line must hold for 120 seconds and the dialogue be gone within 90 more, so the limit on
  // waiting has to lie between 120 and 210 seconds.
  await game.until(async () => !(await game.sees("FuncDialogView")), 90_000);
  await game.until(/^别打了/);
});

journey("a reload in the middle of a story loses nothing", async ({ game }) => {
  await meetFirstBoss(game);
  await game.reload();
  await callBoss(game);

  await game.until("FuncDialogView > 小岫");
  await game.reload();
  await game.until(() => isOnTheRoad(game), 1000);
  // Asked of the server, to show that the victory was recorded before its story had been seen to
  // the end.
  expect(await game.onServer((player) => profileOf(player).chapter)).toBe(2);
  await game.tap("bagBtn");
  await game.until("BagFrame", 1000);
});

journey("a story camp holds back its fight and its result for a story each", async ({ game }) => {
  await game.login("veteran", { stories: true });
  await game.evaluate(({ App, makeArenaAStoryCamp }, mapId) => {
    makeArenaAStoryCamp({ 2: "opening_silencer", 3: "opening_prologue" });
    App.scene.enter(mapId);
  }, ArenaMap.Boss);
  await game.until("FuncDialogView");
  // Three seconds with the dialogue open and still no life bar show that the fight is really being
  // held back.
  await game.advance(3000);
  expect(await game.sees("NpcHpView")).toBe(false);

  await game.until("今夜，歌停了。", 60_000);
  expect(await game.sees("ResultWinFrame")).toBe(false);
  await game.until("ResultWinFrame");
});

journey("a story camp keeps the end of its tale from whoever loses the fight", async ({ game }) => {
  await game.login("ann", { stories: true });
  await game.evaluate(({ App, makeArenaAStoryCamp }, mapId) => {
    makeArenaAStoryCamp({ 3: "opening_prologue" });
    App.scene.enter(mapId);
  }, ArenaMap.Boss);
  // Waits for a story or a popup, whichever comes first. A story wrongly played after a defeat
  // thus ends the wait and fails the next check, instead of running into the time limit.
  await game.until(() => game.evaluate(({ App }) => App.story.playing || App.layer.popLayer.numChildren > 0), 240_000);
  expect(await game.sees("ResultLoseFrame")).toBe(true);
});
