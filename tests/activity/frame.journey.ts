/*
 * Checks which page the activity frame opens on, when it closes, and what exchanges and ending
 * activities tell the player. The earlier journeys log in a veteran at once and change goods or
 * activities by hand. The later ones skip to the last day of an activity, or just past it, before
 * the login, so that the player meets it only at its end.
 */
import { calendar } from "@sandbox/content/activity/calendar";
import { SampleActivity } from "@sandbox/content/activity/SampleActivity";
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { expect, type Game, journey } from "@tests/driver";
import { activityTab } from "@tests/driver/sweep/activityPages";
import { closeRewards } from "@tests/pve/worldSteps";
import { held, receive } from "@tests/support/steps";
import { COMBINED_GROUP } from "@/activity/combined/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyPush } from "@/activity/model/protocol";
import { Currency } from "@/core/goods/currencies";
import { activityLink } from "@/core/links/activityLinks";

/**
 * Reflect.get reads the field by name, without the view's type having to declare it.
 */
const shownActivity = (game: Game) => game.evaluate(({ find }) => Reflect.get(find("FunnyBagView"), "funnyData").id);

journey(
  "the activities open where something waits, stay where the player reads, and close with the last",
  async ({ game }) => {
    await game.login("veteran");
    await game.tap("group_festivals");
    expect(await game.sees("funny_1 > redPointImg")).toBe(true);
    await game.tap("funny_1");
    expect(await shownActivity(game)).toBe(SampleActivity.login);
    await game.tap("claimBtn[0]");
    await closeRewards(game);
    expect(await game.sees("claimBtn")).toBe(false);
    expect(await game.textOf("FunnyBagItem[2]")).toContain("已领取");

    await game.tap(activityTab(ActivityType.TotalCharge));
    const leave = (ids: readonly number[]) =>
      game.evaluate(({ App, DispatcherManager }, ids) => {
        // Only the client's list is changed. The &&= assigns just where isExist is already truthy,
        // so an activity that is gone does not come back because its id is listed.
        for (const activity of App.funny.allList) activity.isExist &&= ids.includes(activity.id);
        DispatcherManager.dispatch("FUNNY_TEMP_UPDATE");
      }, ids);
    // The page being read is among the two that remain, so the frame has to stay on it while the
    // other buttons go.
    await leave([SampleActivity.charge, SampleActivity.exchange]);
    await game.advance(200);
    expect(await game.count("FunnyTopBtn")).toBe(2);
    expect(await shownActivity(game)).toBe(SampleActivity.charge);

    // An empty list of definitions takes the last activities away, and with them both the open
    // frame and the button that led to it.
    await game.onServer((player) => player.push(FunnyPush.definitions, []));
    await game.advance(500);
    expect([await game.sees("FunnyFrame"), await game.sees("group_festivals")]).toEqual([false, false]);
  },
);

journey("an exchange starts at what the player can pay, and takes that much", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openFunnyFrame(1, type), ActivityType.Exchange);
  await game.until("FunnyExchangeItem");
  // Without the curios the button is not in sight at all, so its appearance below is the sign that
  // the price can be paid.
  expect(await game.sees("claimBtn")).toBe(false);
  const curio = SampleGoods.curio(3);
  // Tops the curios up to 7, whatever the veteran holds. The selector then starts at 3 and one
  // curio is left, so an exchange takes 2 of them: 7 - 3 × 2 = 1. The 15,000 gold that goes with
  // it is 5,000 for each exchange.
  await receive(game, curio, 7 - (await held(game, curio)));
  await game.until("claimBtn");

  // Noted before the purchase, because only the difference is checked afterwards.
  const gold = await held(game, Currency.gold);
  await game.tap("claimBtn");
  expect(await game.textOf("selectorView > numTxt")).toBe("3");
  await game.tap("FunnyExchangeBuyFrame > buyBtn");
  await closeRewards(game);
  expect([await held(game, curio), await held(game, Currency.gold)]).toEqual([1, gold - 15_000]);
});

journey("an exchange of which the player wants no reminder has no dot, also after a reload", async ({ game }) => {
  const open = () =>
    game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openFunnyFrame(1, type), ActivityType.Exchange);
  const isRed = () =>
    game.evaluate(({ find }, tab) => Reflect.get(find(tab), "showRedPoint"), activityTab(ActivityType.Exchange));
  await game.login("veteran");
  await receive(game, SampleGoods.curio(3), 10);
  await open();
  await game.until("claimBtn");
  expect(await isRed()).toBe(true);
  await game.tap("remindBox[0]");
  // The dot need not vanish at the very moment of the tap, so its going is awaited.
  await game.until(async () => !(await isRed()));
  // A reload drops what the page held in memory, so a dot that stays away afterwards shows that
  // the choice was kept beyond it.
  await game.reload();
  await open();
  await game.until("claimBtn");
  expect(await isRed()).toBe(false);
});

journey("whoever comes on the last day is promised nothing for days that won't follow", async ({ game, sandbox }) => {
  const rowsOnLastDay = async (type: number, { firstDay, days }: { firstDay: number; days: number }) => {
    const today = await sandbox.inWorld((world) => world.openDay);
    // An activity that starts on day 5 and lasts 3 days ends on day 5 + 3 - 1 = 7. Today's day is
    // subtracted because the calls share one world, so the activity of a later call must not end
    // before that of an earlier one.
    await game.skip((firstDay + days - 1 - today) * 86_400_000);
    // The type in the name gives each call a player of its own, with no claims from the call
    // before.
    await game.login(`late${type}`, { seed: (player) => player.runGmCommand("chapter 60") });
    await game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openFunnyTypes([type]), type);
    await game.until("claimBtn");
    return (await game.texts("itemGroup")).join();
  };
  expect(await rowsOnLastDay(ActivityType.LoginBag, calendar.loginBags)).not.toContain("明日");
  // The global match lists each occurrence, so the promise has to stand there exactly once; with
  // none, match gives null and the check fails as well.
  expect((await rowsOnLastDay(ActivityType.WealthLogin, calendar.newWealth)).match(/提升VIP/g)).toHaveLength(1);
});

journey("the week's calendar leads only to what still runs or owes something", async ({ game }) => {
  const { firstDay, days } = calendar.luckyEggs;
  // From day 1 this lands one day past the end: eggs that start on day 3 and last 2 days run on
  // days 3 and 4, and a skip of 3 + 2 - 1 = 4 days leads to day 5.
  await game.skip((firstDay + days - 1) * 86_400_000);
  await game.login("late", { seed: (player) => player.runGmCommand("chapter 60") });
  await game.openFrame("WeekEnterFrame", ActivityType.WeekEntry2);
  await game.until("福运金蛋");
  // The ended mark has to follow the eggs' name with no 前 in between, so a mark further on, behind
  // a label with that character, does not count for them.
  expect((await game.texts("itemGroup")).join()).toMatch(/福运金蛋,[^前]*已结束/);
});

journey("an exchange that is over promises nothing to whoever has nothing to exchange", async ({ game }) => {
  const { firstDay, days } = calendar.combined;
  // Again one day past the end, when the exchange can still be seen and its label gives the time
  // left for showing it.
  await game.skip((firstDay + days - 1) * 86_400_000);
  await game.login("late", { seed: (player) => player.runGmCommand("chapter 60") });
  // The way that its tokens name leads to the contest's own screen.
  const link = activityLink(COMBINED_GROUP, ActivityType.Exchange2);
  await game.evaluate(({ TaskHelp }, link) => TaskHelp.skip(link), link);
  await game.until("CombFunnyFrame > FunnyExchangeItem");
  expect(await game.textOf("FunnyExchangeView > timeLab")).toContain("展示剩余");
});
