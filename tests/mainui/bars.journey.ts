/*
 * Drives the bars around the main screen through gains, unlocks, fights and window sizes, and
 * checks what they show, hide or mark with a red dot. State is changed on the server by gm
 * commands and onServer, or in the page by evaluate, which adds sample buttons and dispatches
 * events. Animations and timers need time to pass, so many checks come after an advance, a skip or
 * an until.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { powerOf } from "@sandbox/server/core/player/power";
import { profileOf, updateProfile } from "@sandbox/server/core/player/profile";
import { isUnveilPending } from "@sandbox/server/core/unveils";
import { DAY } from "@sandbox/server/runtime";
import { expect, type Game, journey } from "@tests/driver";
import { rideSystem } from "@/advance/ride/rideSystem";
import { SkillType } from "@/battle/records/SkillType";
import { StaticData } from "@/core/config/StaticData";
import { Currency } from "@/core/goods/currencies";
import { experienceForLevel } from "@/core/player/rules";
import { previewIconURL } from "@/core/switches/previewIconURL";
import { UIConst } from "@/core/ui/UIConst";
import { AUTO_TASK_SWITCH } from "@/guide/task/rules";

/** A function that opens at chapter 3, and has a preview. */
const LATE = AUTO_TASK_SWITCH;

/**
 * The bounds are spread into a plain object because the result has to cross from the page to the
 * test.
 */
const boxOf = (game: Game, target: string) =>
  game.evaluate(({ find }, name) => ({ ...find(name).getStageBounds() }), target);

/**
 * Dispatches only the event that changes the look of the bars; no battle is started.
 */
const setFight = (game: Game, on: boolean) =>
  game.evaluate(
    ({ DispatcherManager, GEvent }, shown) => DispatcherManager.dispatch(GEvent.BATTLE_UI_CHANGE, shown),
    on,
  );

journey("the header shows the player, and gains animate", async ({ game, sandbox }) => {
  await game.login("ann");
  expect(await game.textOf("gradeNum")).toBe("Lv.1");
  expect(await game.textOf("ResourcesBar > fightView")).toBe(`战力 ${await game.onServer(powerOf)}`);
  expect(await game.sees("gmImg")).toBe(false);
  expect(await game.sees("FightAddView")).toBe(false);

  await game.gm(`give ${Currency.gold} 100`);
  await game.gm(`give ${Currency.point} 30`);
  // Lets the first two gains run out, so that the amounts read next are a settled starting point
  // for those that follow.
  await game.advance(4000);
  const { gold, point } = await game.onServer((player) => ({ ...profileOf(player) }));
  expect(await game.textOf("pointBtn > amountTxt")).toBe(String(point));

  await game.gm(`give ${Currency.gold} 700`);
  expect(await game.sees("BaseItemGetTweenPopUI")).toBe(true);
  // The server has booked the gain, but the header keeps the old amount while the popup is on its
  // way, and has the new one by the time "+700" is seen.
  expect(await game.textOf("goldBtn > amountTxt")).toBe(String(gold));
  await game.until(() => game.evaluate(({ find }) => find("goldBtn").zoom > 1), 1500);
  await game.until("+700");
  expect(await game.textOf("goldBtn > amountTxt")).toBe(String(gold + 700));
  await game.gm(`give ${Currency.gold} 40`);
  await game.advance(500);
  await game.gm(`give ${Currency.gold} 20`);
  // Gains half a second apart are told one by one; a merged "+60" would fail here.
  for (const tip of ["+40", "+20"]) await game.until(tip);

  const [second = 0, third = 0] = [experienceForLevel(2), experienceForLevel(3)];
  // Aims halfway between two levels. If they began at 100 and 300, the gift would be 200, which is
  // (200 - 100) / (300 - 100) = 50% of the way from level 2 to level 3. Rounding up keeps the
  // amount whole.
  await game.gm(`give ${Currency.gp} ${Math.ceil((second + third) / 2)}`);
  for (const show of ["BaseItemGetTweenPopUI", "BaseEffectView", "levelUpEffect", "FightAddView"])
    await game.until(show, 500);
  expect(await game.textOf("gradeNum")).toBe("Lv.2");
  expect(await game.textOf("culLbel")).toBe("50%");

  await game.gm("level 60");
  await game.until(/已超越\d+位道友/);
  // Several praises at once are each claimed once.
  expect(sandbox.refusals).toEqual([]);

  await game.reload();
  // 700, 40 and 20 make the 760. The level-up effect belongs to the moment of the gain and must
  // not play again after a reload.
  expect(await game.textOf("goldBtn > amountTxt")).toBe(String(gold + 760));
  expect(await game.sees("BaseEffectView")).toBe(false);
  await game.tap("ResourcesBar > headView");
  await game.until("GameSetFrame");
});

journey("the bars follow the display quality, and whether the player may pay", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ fillBars }) => fillBars({ top: 0, left: 0, chat: 0 }));
  expect([await game.sees("upCapBtn"), await game.sees("quaTxt")]).toEqual([true, false]);
  const hasRechargeDraw = () => game.evaluate(({ waysIn }) => waysIn().includes("pp_lucky_draw"));
  // Opens the frame afresh for each reading and closes it again, so the second reading cannot come
  // from a page built before payment was turned off.
  const hasChargePage = async () => {
    await game.openFrame(UIConst.HARMONYDRAW);
    const isThere = await game.sees("HarmonyDrawFrame > 日充");
    await game.closeFrame(UIConst.HARMONYDRAW);
    return isThere;
  };
  expect([await hasRechargeDraw(), await hasChargePage()]).toEqual([true, true]);

  await game.evaluate(({ App }) => App.platform.getIsOpenCharge(false));
  await game.advance(500);
  expect([await hasRechargeDraw(), await hasChargePage()]).toEqual([false, false]);
  await game.tap("ResourcesBar > headView");
  await game.tap("GameSetFrame > 流畅");
  await game.tap("GameSetFrame > closeBtn");
  await game.until("ResourcesBar > 流畅");
  expect(await game.sees("upCapBtn")).toBe(false);
});

journey("a disabled feature has no button, and gets it back in its place", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ addSampleButton }, id) => {
    // The third button is added before the second, so the row index has to decide the place, not
    // the order of adding. Only "second" hangs on the switch.
    addSampleButton("top", "third", { row: { index: 3 } });
    addSampleButton("top", "second", { row: { index: 2 }, switches: [id] });
  }, LATE);
  // The bar's buttons grow when there are fewer.
  const cornerOf = async (button: string) => {
    // The right edge is compared, as the left one moves when the width changes.
    const { x, y, width } = await boxOf(game, button);
    return [Math.round(x + width), y];
  };
  const place = await cornerOf("second");

  await game.gm(`disable ${LATE}`);
  expect(await game.sees("second")).toBe(false);
  // The neighbour closes the gap: it now stands exactly where the disabled button was.
  expect(await cornerOf("third")).toEqual(place);

  await game.gm(`enable ${LATE}`);
  expect(await cornerOf("second")).toEqual(place);
  await game.tap("second");
  await game.until("opened second");
});

journey("the top bar checks its buttons again after the growth that offers depend on", async ({ game }) => {
  await game.login("veteran");
  const shown = await game.evaluate(({ addSampleButton, DispatcherManager, findAll, GEvent, ticker }) => {
    let isOffered = false;
    addSampleButton("top", "offer", { check: () => isOffered });
    return [GEvent.RIDE_STAR, GEvent.PET_STAR, GEvent.FIRE_STAR, GEvent.SHIKIGAMI_USE_UPDATE].map((event) => {
      // The offer is turned over before each event, which gives 1, 0, 1, 0. An event that did not
      // lead to a new check would repeat the number before it: if the second were ignored, the
      // list would begin 1, 1.
      isOffered = !isOffered;
      DispatcherManager.dispatch(event, 1);
      // Runs a frame, so that the bar has taken in the event before the buttons are counted.
      ticker.step();
      return findAll("offer").length;
    });
  });
  expect(shown).toEqual([1, 0, 1, 0]);
});

journey("a growth system that has been visited stays quiet about what gathers there", async ({ game }) => {
  await game.login("veteran");
  // Gives a hundred of the item for the ride's grade after the wait, so there is something to
  // gather both times. Only the visit between the two calls makes the difference: the dot shows
  // before it, and is still missing 40 minutes after it.
  const callsAfter = async (minutes: number) => {
    await game.skip(minutes * 60_000);
    await game.gm(`give ${itemOf(rideSystem.types.grade ?? 0)} 100`);
    await game.advance(1000);
    return game.sees("talismanBtn > redPointImg");
  };
  expect(await callsAfter(0)).toBe(true);
  await game.tap("talismanBtn");
  await game.tap("TrumpFrame > closeBtn");
  expect(await callsAfter(40)).toBe(false);
});

journey("a locked entry tells its condition, and opens once it is reached", async ({ game }) => {
  await game.login("ann");
  await game.evaluate(
    ({ addSampleButton, LIT }, id) => addSampleButton("top", "late", { lockedBy: id, dot: LIT }),
    LATE,
  );
  await game.tap("late");
  await game.until("到达第3关开启");
  expect(await game.sees("opened late")).toBe(false);
  // The button's own dot is lit from the start, but the lock hides it until the condition is met.
  expect([await game.sees("late > lockImg"), await game.sees("late > redPointImg")]).toEqual([true, false]);

  await game.gm("chapter 3");
  await game.until("late > redPointImg");
  expect(await game.sees("late > lockImg")).toBe(false);
  await game.tap("late");
  await game.until("opened late");
  // Opening the function by its button also settles its unveiling on the server, so it is no
  // longer pending.
  expect(await game.onServer((player) => isUnveilPending(player, LATE))).toBe(false);
});

journey(
  "a previewed function is presented once, after the fight that wins it, and pays its reward",
  async ({ game }) => {
    await game.login("ann", { popups: true });
    await game.gm("chapter 2");
    expect(await game.textOf("fucPreviewBtn > timeTxt")).toBe("第3关");
    const picture = await game.evaluate(({ find }) => Reflect.get(find("fucPreviewBtn > iconView"), "source"));
    expect(picture).toContain(previewIconURL(LATE));

    await setFight(game, true);
    // The chapter is won while the fight look is on, and the presentation is awaited only once
    // that look has been taken off.
    await game.gm("chapter 3");
    await setFight(game, false);
    // The skills that the chapters have taught come first.
    await game.until("FuncOpenPop");
    await game.tap("FuncOpenPop > closeBtn");
    // Closing the popup is enough for the server to count the function as presented.
    expect(await game.onServer((player) => isUnveilPending(player, LATE))).toBe(false);

    await game.until("fucPreviewBtn > redPointImg");
    await game.tap("fucPreviewBtn");
    await game.tap("FucPreviewFrame > 奖励");
    await game.tap("FuncRewardPage > ClaimRow[0] > action");
    await game.until("RewardBoxFrame");
    // One entry in the player's record stands for the one reward claimed.
    expect(await game.onServer((player) => Object.keys(profileOf(player).openDict))).toHaveLength(1);
  },
);

journey("the top bar folds, opens its groups and makes room for a fight", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ addSampleButton, setSampleGroup, LIT }) => {
    addSampleButton("top", "kept", { row: { isWhite: 1 } });
    addSampleButton("top", "member", { dot: LIT });
    addSampleButton("left", "pack");
    addSampleButton("chat", "mate", { call: () => "couple_calls" });
    setSampleGroup("chat", "group_social", ["mate"]);
    // The name "unknown" has no button; the group must work with the members it does have.
    setSampleGroup("top", "group_gifts", ["member", "unknown"]);
  });
  const seen = async (...targets: string[]) => Promise.all(targets.map((target) => game.sees(target)));
  // A folded group hides its member but takes over the member's dot, so the call is not lost.
  expect(await seen("member", "group_gifts > redPointImg")).toEqual([false, true]);

  await game.tap("group_gifts");
  // Three ways to fold a group are tried in turn: a second tap on it, a tap elsewhere on the
  // stage, and opening a member.
  await game.tap("group_gifts");
  expect(await game.sees("member")).toBe(false);
  await game.tap("group_gifts");
  await game.tap({ x: 270, y: 560 });
  expect(await game.sees("member")).toBe(false);
  await game.tap("group_gifts");
  await game.tap("member");
  await game.until("opened member");
  // The bubble sits on the group while it is folded, moves to the member when the group opens, and
  // goes once the member has been used.
  expect(await game.sees("group_social > CallBubble")).toBe(true);
  await game.tap("group_social");
  expect(await seen("mate > CallBubble", "group_social > CallBubble")).toEqual([true, false]);
  await game.tap("mate");
  await game.until("opened mate");
  expect(await game.sees("CallBubble")).toBe(false);

  await game.tap("TopToolsBar > switchBtn");
  await game.advance(400);
  // Folding spares the button marked isWhite and does not touch the left bar.
  expect(await seen("kept", "group_gifts", "pack")).toEqual([true, false, true]);
  expect(await game.evaluate(({ find }) => Reflect.get(find("TopToolsBar > switchBtn"), "icon"))).toBeTruthy();
  await game.tap("TopToolsBar > switchBtn");

  await setFight(game, true);
  await game.advance(400);
  // A fight clears more than folding does: the left bar and the header go too, while the kept
  // button and culPro stay. The kept button then moves up to y = 10.
  expect(await seen("kept", "group_gifts", "pack", "ResourcesBar", "culPro")).toEqual([
    true,
    false,
    false,
    false,
    true,
  ]);
  expect((await boxOf(game, "kept")).y).toBe(10);

  // An arena ends the fight's look and hides bars by their bits; all are back on the chapter map.
  await game.evaluate(({ App }) => void App.scene.enter(2001, true));
  await game.until(() => game.evaluate(({ App }) => App.scene.mapId === 2001));
  expect(await seen("kept", "pack", "ResourcesBar", "culPro")).toEqual([false, false, false, true]);
  await game.evaluate(({ App }) => void App.scene.enterChapter());
  await game.advance(1000);
  await game.until("kept");
  expect(await seen("kept", "group_gifts", "pack")).toEqual([true, true, true]);
});

journey("a button calls for what is new, and not for what the player has seen today and left", async ({ game }) => {
  const addGroup = () =>
    game.evaluate(({ addSampleButton, setSampleGroup, LIT }) => {
      addSampleButton("top", "member", { dot: LIT });
      setSampleGroup("top", "group_gifts", ["member"]);
    });
  // Reads the dot of the folded group, which is lit only through its single member.
  const groupCalls = () => game.sees("group_gifts > redPointImg");
  // A newcomer's dots stay on until their matter is done.
  await game.login("ann", { seed: (player) => updateProfile(player, { chapter: 20 }) });
  await addGroup();
  expect(await groupCalls()).toBe(true);
  await game.tap("group_gifts");
  await game.tap("member");
  expect(await groupCalls()).toBe(false);

  // Clearing the browser's storage shows that the memory of the visit is not kept there. The
  // sample buttons are lost with the reload and have to be added again. The dot comes back after a
  // day.
  await game.evaluate(() => localStorage.clear());
  await game.reload();
  await addGroup();
  expect(await groupCalls()).toBe(false);
  await game.skip(DAY);
  await game.until("group_gifts > redPointImg");
});

journey("equal gains share a line, and a further copy of a card is told in passing", async ({ game }) => {
  await game.login("veteran");
  for (const count of [2, 3]) await game.gm(`give ${SampleGoods.curio(7)} ${count}`);
  // Gifts of 2 and 3 give a single line with their sum, 5.
  expect(await game.texts("GoodsGains")).toEqual([expect.stringMatching(/ x5$/)]);

  // The veteran already has this card, so a passing banner replaces the large award frame.
  await game.gm(`give ${itemOf(rideSystem.types.card, 1)} 1`);
  await game.until("CardCopyBanner");
  expect(await game.sees("GoodsAwardAvatarFrame")).toBe(false);
  await game.tap("bagBtn");
  await game.until("BagFrame");
});

journey("goods drop into the bag, and news run by one after another", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ fillBars }) => fillBars({ top: 0, left: 0, chat: 0 }));
  await game.gm(`give ${SampleGoods.curio(7)} 1`);
  expect(await game.count("goodsGain")).toBe(1);

  await game.evaluate(({ TopBulletinBar }) => {
    // Both are handed over at once, so the second has to wait its turn until the first has run by.
    for (const news of ["first", "second"]) TopBulletinBar.instance.add(news);
  });
  expect(await game.textOf("newsTxt")).toBe("first");
  await game.until("second");
  await game.advance(6000);
  expect([await game.sees("TopBulletinBar"), await game.sees("goodsGain")]).toEqual([false, false]);
});

journey("smelting is offered from the last free slots of the bag on", async ({ game }) => {
  await game.login("ann");
  await game.evaluate(({ fillBars }) => fillBars({ top: 0, left: 0, chat: 0 }));
  const leaveFree = async (slots: number) => {
    await game.evaluate(({ App, DispatcherManager, GEvent }, free) => {
      // Changes the size of the bag instead of its contents. With 100 slots, 30 of them empty, 5
      // free slots need a size of 100 + 5 - 30 = 75. The event makes the bar look at the bag
      // again.
      App.playerVo.equipBagSize += free - App.player.emptyEquipBagSize;
      DispatcherManager.dispatch(GEvent.GOODS_UPDATE, []);
    }, slots);
    return game.sees("oneKeySmltingBtn");
  };
  const { CHECK_BAG_SIZE } = StaticData;
  // Tests both sides of the border: the offer is there at exactly CHECK_BAG_SIZE free slots and
  // gone at one more.
  expect(await leaveFree(CHECK_BAG_SIZE)).toBe(true);
  expect(await leaveFree(CHECK_BAG_SIZE + 1)).toBe(false);
});

journey("a big skill is cast at a tap, and then cools down", async ({ game }) => {
  await game.login("veteran", { hangup: true });
  await game.evaluate(({ App, DispatcherManager, GEvent }, st) => {
    const [skill] = App.skillai.takeSkill.values();
    // Turns the first skill the player has into a big one with no earlier cast, under the same id.
    // Without any skill, the map stays as it is.
    if (skill) App.skillai.takeSkill.set(skill.id, Object.assign(skill, { st, atkTime: 0 }));
    DispatcherManager.dispatch(GEvent.SKILL_SVO_UPDATE);
  }, SkillType.Big);
  await game.advance(5000);
  // No countdown after five seconds means that the skill was not cast by itself but waits for the
  // tap.
  expect(await game.texts("BigSkillBar > SkillToolItem")).toEqual([]);

  await game.tap("BigSkillBar > SkillToolItem");
  const seconds = async () => Number(await game.textOf("BigSkillBar > labelDisplay"));
  const cooldown = await seconds();
  // A number that falls, rather than one fixed value, shows that the cooldown is running.
  await game.until(async () => (await seconds()) < cooldown);
});

journey("a page of activities has a button that counts down to its gift", async ({ game }) => {
  await game.login("veteran");
  await game.tap("group_festivals");
  expect(await game.textOf("funny_1 > timeTxt")).toMatch(/\d/);
  // Skips two and a half hours, after which the countdown has given way to the offer and its dot.
  await game.skip(2.5 * 3_600_000);
  await game.until("funny_1 > 可领取");
  await game.until("funny_1 > redPointImg");
});

journey("full bars overlap nowhere at any window size, and are cheap to draw", async ({ game }) => {
  await game.login("veteran", { hangup: true });
  await game.evaluate(({ bringAllOut }) => bringAllOut());
  for (const [width, height] of [
    [360, 640],
    [390, 844],
    [768, 1024],
    [1920, 1080],
  ] as const) {
    await game.page.setViewportSize({ width, height });
    // The stage follows the window up to a ratio of 3 to 4. A window of 360 × 640 gives 0.5625,
    // while 1920 × 1080 would give 1.78 and is held at 0.75. The poll is needed because the stage
    // takes on a new size only some time after the window.
    const ratio = Math.min(width / height, 720 / 960);
    await expect.poll(() => game.evaluate(({ stage }) => stage.stageWidth / stage.stageHeight)).toBeCloseTo(ratio, 1);
    await game.advance(1000);
    // The window size is given as the message, so a failure tells which round of the loop it came
    // from.
    expect(await game.evaluate(({ barCollisions }) => barCollisions()), `${width} × ${height}`).toEqual([]);
    await game.screenshot();
    expect(await game.evaluate(({ stage }) => stage.surface?.drawCalls)).toBeLessThanOrEqual(25);
  }
});
