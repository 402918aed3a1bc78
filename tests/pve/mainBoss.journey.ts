/*
 * Plays the main task's boss through the client, from the road over the fight to its result,
 * including defeat, retreat, a lost link and windows left open. Each journey logs in, brings its
 * player to a suitable chapter and strength or takes the veteran, then taps and waits. Results are
 * read from the screen, from the requests sent and from the server's profile, so what is shown and
 * what is stored must agree. The loop behind autoTaskBtn, which calls the boss by itself, is the
 * state that several journeys share an interest in.
 */
import { equipmentId, SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { profileOf } from "@sandbox/server/core/player/profile";
import type { Player } from "@sandbox/server/runtime";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { isOnTheRoad } from "@tests/guide/steps";
import { chapterOf, held } from "@tests/support/steps";
import { GoodsRequest } from "@/core/goods/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { BossRequest } from "@/pve/boss/protocol";
import { MapRequest } from "@/world/map/protocol";

const FIGHT_LIMIT_MS = 70_000;
const SAMPLE_GUIDE = 99_999;

/**
 * Counts a missing button as off, since find may yield something that is no ToggleButton.
 */
const isLoopOn = (game: Game) =>
  game.evaluate(({ find, ToggleButton }) => {
    const toggle = find("autoTaskBtn");
    return toggle instanceof ToggleButton && toggle.selected;
  });

/**
 * Level and chapter are set before bosstask, so that the task belongs to the chapter asked for.
 * The level decides how the fight goes: 40 wins in chapter 5, while 1 loses in chapter 25. Waiting
 * for the road makes sure that the player can be led to the boss.
 */
async function standBeforeBoss(game: Game, chapter: number, level: number): Promise<void> {
  await game.login("ann");
  for (const order of [`level ${level}`, `chapter ${chapter}`, "bosstask"]) await game.gm(order);
  await game.until(() => isOnTheRoad(game));
}

/**
 * Switching on takes two taps, because the toggle asks for confirmation first.
 */
async function switchLoopOn(game: Game): Promise<void> {
  await game.tap("autoTaskBtn");
  await game.tap("确定");
}

journey("the automatic tasks go on although the smelting of a full bag was lost with the link", async ({ game }) => {
  await standBeforeBoss(game, 5, 60);
  await game.tap("autoTaskBtn");
  // The bag is filled while the question is still open, and the cut is planned before the answer.
  // Confirming then sends the smelting request into the cut, and the loop has to reach its boss
  // after the link is back.
  await game.gm(`give ${equipmentId(2001, 3, 1)} 195`);
  await game.planCut({ at: "request", only: [GoodsRequest.smelt] });
  await game.tap("确定");
  await game.advance(2000);
  await game.restoreLink();
  await game.until("MapBossEnterEffect");
});

journey("the main task leads a new player through the first boss into the next chapter", async ({ game }) => {
  await game.login("ann", { hangup: true });
  expect(await game.textOf("TaskBar > descTxt")).toBe("清剿沿途妖物 (0/3)");
  await game.until("击败啸山虎王 (0/1)");

  await game.tap("TaskBar > goBtn");
  expect(await game.sees("MapBossEnterEffect")).toBe(true);
  expect(await game.sees("TaskBar")).toBe(false);
  await game.until(/^×5$/);
  // With the minutes at 00, the seconds alone tell the time left, so the two readings below can be
  // subtracted.
  await game.until(/^剩余时间：00分/);
  // The fight waits for its player's link, and so does its clock.
  const secondsLeft = async () => Number(/\d+(?=秒)/.exec(await game.textOf("FightClock > timeTxt")));
  const atFirst = await secondsLeft();
  await game.dropLink({ isBrief: true });
  // Twenty seconds pass without a link, yet the clock may lose fewer than four. A clock that ran
  // on would lose about twenty.
  await game.advance(20_000);
  await game.restoreLink();
  expect(atFirst - (await secondsLeft())).toBeLessThan(4);
  // As the frame of a sweep does, which the player may make meanwhile.
  await game.evaluate(({ DispatcherManager, GEvent }) => DispatcherManager.dispatch(GEvent.RESULT_CLOSE));
  await game.until("MainBossWinFrame > 听雨亭", FIGHT_LIMIT_MS);
  await game.until("MainBossWinFrame > 行者宝箱");
  const reports = await game.requests(MapRequest.attack);
  expect(reports.length).toBeGreaterThan(3);
  // No single report may carry more than six records, so a longer fight has to be told in several
  // reports.
  expect(reports.filter(([, , records]) => records.length > 6)).toEqual([]);

  await game.tap("MainBossWinFrame > closeBtn");
  await game.until("TaskBar > 主线 · 听雨亭");
  expect(await isOnTheRoad(game)).toBe(true);

  await game.reload();
  expect(await game.textOf("TaskBar > chapterTxt")).toBe("主线 · 听雨亭");
  // After the reload, the server's profile has to confirm the new chapter that the task bar shows.
  expect(await game.onServer((player) => profileOf(player))).toMatchObject({ chapter: 2, point: 20 });
});

journey("the automatic loop beats a boss by itself, and the road goes on in another landscape", async ({ game }) => {
  await standBeforeBoss(game, 5, 40);
  expect(await game.sees("autoDot")).toBe(true);
  await switchLoopOn(game);
  await game.until("TaskBar > 主线 · 桃花渡", FIGHT_LIMIT_MS);
  await game.until(() => isOnTheRoad(game));
  expect(await game.evaluate(({ App }) => App.scene.mapId)).toBe(1002);
  expect(await isLoopOn(game)).toBe(true);

  await game.reload();
  // The dot beside the toggle was there before the loop was first used. Both the loop's state and
  // the dot's absence must outlast a reload.
  expect([await isLoopOn(game), await game.sees("autoDot")]).toEqual([true, false]);
});

journey("the veteran's victory waits for his open window, and brings back his bag", async ({ game }) => {
  await game.login("veteran", { hangup: true });
  const chapter = await chapterOf(game);
  await game.until(() => isOnTheRoad(game));
  await game.tap("TaskBar > goBtn");
  await game.until("FightClock", FIGHT_LIMIT_MS);
  await game.tap("bagBtn");
  // The server moves the chapter on while the bag is still open. From here on the victory is
  // settled, and only its window is held back.
  await game.until(async () => (await chapterOf(game)) > chapter, FIGHT_LIMIT_MS);
  await game.tap("BagItemView[0]");
  await game.advance(10_000);
  expect([await game.sees("BagFrame"), await game.sees("MainBossWinFrame")]).toEqual([true, false]);

  // A tap outside the bag closes it, which lets the win window appear. The bag then comes back
  // without another tap.
  await game.tap({ x: 270, y: 930 });
  await game.until("MainBossWinFrame", 20_000);
  expect(await game.sees("BagFrame")).toBe(false);
  await game.until("BagFrame", 20_000);
  await game.tap("BagFrame > closeBtn");
  // The first number has to be at least 1, so a bar that still reads 0 doesn't match. This shows
  // that foes are being beaten again, not merely that the task is displayed.
  await game.until(/清剿沿途妖物 \([1-9]\d*\/\d+\)/, FIGHT_LIMIT_MS);

  await game.gm("chapter 12");
  await game.until(/清剿沿途妖物 \([1-9]\d*\/14\)/, FIGHT_LIMIT_MS);
});

journey("a victory waits for whoever is writing", async ({ game }) => {
  await game.login("veteran");
  const chapter = await chapterOf(game);
  await game.tap("TaskBar > goBtn");
  await game.openFrame(UIConst.CHAT);
  await game.tap("私聊");
  await game.until(async () => (await chapterOf(game)) > chapter, FIGHT_LIMIT_MS);
  await game.type("ChatInputBar > input", "刚打完首领");
  await game.tap("ChatInputBar > input");
  // The chapter has already moved on, so a result window could come at any moment of these ten
  // seconds. The draft has to remain in the input untouched.
  await game.advance(10_000);
  expect(await game.textOf("ChatInputBar > input")).toBe("刚打完首领");
});

journey("losing returns to the loop and switches the automatic tasks off", async ({ game }) => {
  await standBeforeBoss(game, 25, 1);
  await switchLoopOn(game);
  await game.until("MainBossLoseFrame > 你已力竭倒下", FIGHT_LIMIT_MS);
  await game.tap("MainBossLoseFrame > closeBtn");
  await game.advance(3000);

  expect(await isOnTheRoad(game)).toBe(true);
  expect(await game.evaluate(({ fight }) => fight.player().isDie)).toBe(false);
  expect(await isLoopOn(game)).toBe(false);
  // One request in all means that the loop didn't call the boss a second time after the defeat.
  expect(await game.requests(BossRequest.mainBoss)).toHaveLength(1);
  expect(await chapterOf(game)).toBe(25);
});

journey(
  "giving up returns to the loop, which calls no boss again until the player has beaten this one",
  async ({ game }) => {
    await standBeforeBoss(game, 6, 12);
    await switchLoopOn(game);
    await game.until("FightClock");
    await game.until("MapBarrageView");
    await game.tap("exitBtn");
    await game.tap("确定");
    // Five seconds give the loop time to call the boss again; the single request counted below
    // shows that it didn't.
    await game.advance(5000);

    expect(await isOnTheRoad(game)).toBe(true);
    expect([await game.sees("FightClock"), await game.sees("MapBarrageView")]).toEqual([false, false]);
    expect(await isLoopOn(game)).toBe(false);
    expect(await game.requests(BossRequest.mainBoss)).toHaveLength(1);
    expect(await chapterOf(game)).toBe(6);

    // The stronger player starts this fight by hand from the task bar. After the victory the loop
    // is on again, with no tap on its toggle.
    await game.gm("level 80");
    await game.tap("TaskBar > goBtn");
    await game.until("TaskBar > 主线 · 落英坡", FIGHT_LIMIT_MS);
    await game.until(() => isLoopOn(game));
  },
);

journey("a page that is opened while the automatic loop's boss is on its way puts the fight off", async ({ game }) => {
  await standBeforeBoss(game, 6, 40);
  await switchLoopOn(game);
  await game.until("MapBossEnterEffect");
  await game.tap("bagBtn");
  expect(await game.sees("MapBossEnterEffect")).toBe(false);
  await game.advance(5000);
  // No request may have left by now: opening the bag removes the entry effect before the fight is
  // asked for. Closing the bag lets the fight start without another tap on the toggle.
  expect([await game.sees("BagFrame"), await game.requests(BossRequest.mainBoss)]).toEqual([true, []]);

  await game.tap("BagFrame > closeBtn");
  await game.until("FightClock", 10_000);
});

journey("the automatic loop rests during a guide, and its toggle stays ticked", async ({ game }) => {
  // Seeded, so that no guide of the tasks is started by the leap.
  const seed = (player: Player) => {
    for (const order of ["level 40", "chapter 20"]) player.runGmCommand(order);
  };
  await game.login("ann", { guides: true, seed });
  await game.until(() => isOnTheRoad(game));
  await switchLoopOn(game);
  expect(await isLoopOn(game)).toBe(true);

  // Registers a plain NoviceNodeBase under the sample id before starting it, which puts a guide
  // under way without the steps of a real one.
  await game.evaluate(({ App, NoviceNodeBase }, gid) => {
    App.guide.addNoviceClass(gid, NoviceNodeBase);
    App.guide.do({ gid });
  }, SAMPLE_GUIDE);
  await game.advance(1000);
  await game.gm("bosstask");
  await game.advance(5000);
  // The boss task is due and the toggle is ticked, yet no request may go out until the guide is
  // finished.
  expect([await isLoopOn(game), await game.requests(BossRequest.mainBoss)]).toEqual([true, []]);

  await game.evaluate(({ App }) => App.guide.finish());
  await game.until(async () => (await game.requests(BossRequest.mainBoss)).length > 0, 10_000);
});

journey(
  "the ruler of a land that lies behind tells what it fears, is fought once more, and the place comes down",
  async ({ game }) => {
    await game.login("veteran");
    const chests = () => held(game, SampleGoods.travelChest);
    const before = await chests();
    await game.tap("world");
    await game.tap("世界");
    await game.tap("青溪乡");
    await game.tap("replayBtn");
    await game.until("NpcHpView > 大力牛魔", 20_000);
    await game.tap("foibleImg");
    await game.until("GodForceTips > 弱点：畏毒");
    await game.tap("GodForceTips > closeBtn");
    await game.until("山要塌了，快走！", FIGHT_LIMIT_MS);
    await game.until(() => isOnTheRoad(game), 10_000);
    // The replayed fight pays exactly one chest.
    expect(await chests()).toBe(before + 1);
    expect(await chapterOf(game)).toBe(91);
  },
);
