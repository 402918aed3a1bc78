/*
 * Plays stories that span the card systems: tips and shows of new cards, the hub, growth rewards,
 * treasure souls and the power guide. Most begin with the veteran and act by taps, while goods,
 * packs and stars that only set the scene are given on the server. Several reload the page and
 * look again, to tell what is stored from what the page merely remembers. The guide's stories use
 * the new player instead and move the chapter or the clock, because its ways open and close with
 * them.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { SOUL_CRYSTAL } from "@sandbox/content/advance/trumpSouls";
import { CardAccount } from "@sandbox/server/advance/shared/CardAccount";
import { cardOperations } from "@sandbox/server/advance/shared/cardOperations";
import { soulsOf } from "@sandbox/server/advance/trump";
import { countOf } from "@sandbox/server/core/goods/inventory";
import { powerOf } from "@sandbox/server/core/player/power";
import { givePack } from "@sandbox/server/shop/packs";
import { hasDot } from "@tests/support/steps";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { REWARD_CODES } from "@/advance/trump/protocol";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { expect, journey } from "../driver";
import { openTip } from "../items/tipSteps";
import { confirmStep, dismissShows } from "./cardSteps";

const SHOW = "GoodsAwardAvatarFrame";

journey("a card's tip leads to its activation, whose show plays once", async ({ game }) => {
  await game.login("veteran");
  await openTip(game, itemOf(168, 1));
  await game.until("GoodsCardTipsFrame");
  // The card is not active yet, so the tip offers the button towards its activation and hides the
  // group that it has later. After the reload below the two have changed places.
  expect([await game.sees("sellBtn"), await game.sees("goGroup")]).toEqual([true, false]);
  await game.tap("sellBtn");
  await game.tap("PetFrame > upStarBtn");
  await game.until(SHOW);
  await game.advance(1000);
  expect(await game.textOf(`${SHOW} > typeLab`)).toBe("灵宠");
  // The show stands alone: the frame in which the card was activated is out of sight until the
  // show is tapped away.
  expect(await game.sees("PetFrame")).toBe(false);
  await game.tap(SHOW);

  await game.tap("upStarBtn");
  await game.advance(2000);
  // This was the card's second star, and only the activation has a show.
  expect(await game.sees(SHOW)).toBe(false);
  await game.tap("BaseTrumpView > godForce");
  expect(await game.textOf("GodForceAttrPopUI > worthLab")).toMatch(/神力 10\s+战力 \+200/);

  await game.reload();
  await openTip(game, itemOf(168, 1));
  await game.until("GoodsCardTipsFrame");
  expect(await game.textOf("rateLab")).toBe("升星后战力 +25%");
  expect([await game.sees("sellBtn"), await game.sees("goGroup")]).toEqual([false, true]);
});

journey("new cards are shown one after the other, and not again after a reload", async ({ game }) => {
  await game.login("veteran");
  await game.onServer((player) => {
    // Both cards are activated in one go, so two shows are due at once and have to queue.
    for (const son of [1, 2]) cardOperations.star(new CardAccount(player, bladeSystem), { son, kind: 0, oneKey: 0 });
  });
  for (const speech of [/剑光如水/, /霞光夺目/]) {
    await game.advance(1500);
    // Exactly one show is open at a time, and its speech tells which card it belongs to, in the
    // order of activation.
    expect(await game.count(SHOW)).toBe(1);
    expect(await game.textOf(`${SHOW} > descLab`)).toMatch(speech);
    await game.tap(SHOW);
  }
  await game.reload();
  await game.advance(3000);
  // The role button proves that the main screen is up, so the missing show is not just a page that
  // is still loading.
  expect([await game.sees(SHOW), await game.sees("roleBtn")]).toEqual([false, true]);
});

journey("the hub leads to each system and back, and counts the stars of its cards", async ({ game }) => {
  await game.login("veteran");
  await game.tap("talismanBtn");
  // Entry in the hub, and the frame it must open. The frame's name is needed for its close button,
  // which has to lead back to the hub.
  const frames = { rideEntry: "RideFrame", bladeEntry: "BladeFrame", talismanEntry: "TailsmanFrame" };
  for (const [entry, frame] of Object.entries(frames)) {
    await game.tap(entry);
    await game.tap("onekeyBtn");
    await confirmStep(game);
    await game.tap("TabRow > 幻化");
    await game.tap("upStarBtn");
    await dismissShows(game);
    await game.tap(`${frame} > closeBtn`);
    await game.until("TrumpView");
    // One card was given one star on this round, and the hub's label has to show it without a
    // reload.
    expect(await game.textOf(`${entry} > starLab`)).toBe("1");
  }
});

journey("the reward frame's title and dot follow the code that it is opened with", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame("TrumpRewardFrame");
  expect([await game.sees("进阶豪礼"), await hasDot(game, "rewardBtn")]).toEqual([false, true]);
  await game.tap("closeBtn");
  // The frame takes the position of the code in the list, not the code itself, so 94 is looked up
  // first.
  await game.evaluate(({ App }, index) => void App.ui.open("TrumpRewardFrame", index), REWARD_CODES.indexOf(94));
  await game.until("进阶豪礼");
  await game.until("buyBtn[0]");
  expect(await hasDot(game, "rewardBtn")).toBe(true);
  await game.onServer((player) => {
    // With all packs of this kind given, nothing is left to take, and the dot has to go out while
    // the frame stays open.
    for (const pack of IndulgenceGiftCate.instance.getMasTypeTempByMas(94)) givePack(player, pack);
  });
  await game.advance(1000);
  expect(await hasDot(game, "rewardBtn")).toBe(false);
});

journey("a growth reward is taken once, and closing leads back to its system", async ({ game }) => {
  await game.login("veteran");
  // Counts the reward's item on the server; one more than before, with a single taken label, shows
  // that the reward was paid once.
  const held = () => game.onServer((player) => countOf(player, itemOf(172, 1)));
  const before = await held();
  await game.tap("roleBtn");
  await game.tap("petBtn");
  await game.tap("trumpRewardBtn");
  await game.advance(1000);
  await game.tap("buyBtn[0]");
  await game.advance(1000);
  expect([await held(), await game.count("TrumpRewardItem > 已领取")]).toEqual([before + 1, 1]);
  // The reward box is disposed directly rather than tapped away, which clears the path to the
  // frame's own close button.
  await game.evaluate(({ find }) => find("RewardBoxFrame").dispose());
  await dismissShows(game);
  await game.tap("TrumpRewardFrame > closeBtn");
  await game.until("BladeFrame");
});

journey("a treasure soul follows its parts, by hand and by one key", async ({ game }) => {
  await game.login("veteran");
  const before = await game.onServer(powerOf);
  const stored = () => game.onServer((player) => [soulsOf(player).serverInfo, countOf(player, SOUL_CRYSTAL)] as const);
  await game.tap("talismanBtn");
  // The entry of the souls lies further along the hub, so the list is dragged up by 400 first.
  await game.drag("talismanEntry", { y: -400 });
  await game.advance(1000);
  await game.tap("soulEntry");
  await game.tap("upBtn");
  // The soul cannot rise before its parts: the tap stores nothing, and all 100 crystals remain.
  expect(await stored()).toEqual([{}, 100]);

  await game.tap("TrumpSoulItem[0]");
  await game.tap("upStepBtn");
  await game.tap("upStepBtn");
  // Of the two taps only one counts: part 1 stands at step 1, and a single crystal is gone.
  expect(await stored()).toEqual([{ 308: { 1: 1 } }, 99]);
  await game.tap("TrumpSoulItemPopUI > closeBtn");

  // Six rounds of four parts take 84 crystals, and the rest pays for two parts of the seventh.
  await game.tap("onekeyBtn");
  // A step costs as many crystals as its number: 1 to 6 make 21, times four parts is 84. Two parts
  // at step 7 take 14 more, so 98 of the 100 are spent and 2 remain.
  expect(await stored()).toEqual([{ 307: { 1: 6 }, 308: { 1: 7, 2: 7, 3: 6, 4: 6 } }, 2]);
  expect(await game.onServer(powerOf)).toBeGreaterThan(before);
  await game.reload();
  await game.tap("talismanBtn");
  // The label shows the soul's own grade, 6, and not the 7 that two of its parts have reached.
  expect(await game.textOf("soulEntry > starLab")).toBe("6");
});

/** The power guide's way to an activity of the server's first weeks. */
const RACES = "与同期道友竞逐成长";

journey("the power guide keeps one group open, and says what a closed way waits for", async ({ game }) => {
  await game.login("ann");
  await game.gm("chapter 8");
  await game.tap("upCapBtn");
  expect(await game.sees("进阶仙翼，收集幻化")).toBe(true);
  await game.tap("UpCapListItem[1] > goBtn");
  // The way is still closed: a message names the chapter it waits for, and the guide stays open.
  expect(await game.textOf("msgTxt")).toMatch(/第\d+关/);
  expect(await game.sees("UpCapPop")).toBe(true);

  await game.tap("提升外观");
  // Opening another group has folded the first, so its line is out of sight.
  expect(await game.sees("进阶仙翼，收集幻化")).toBe(false);
  await game.tap("提升装备");
  await game.tap("UpCapListItem[0] > goBtn");
  await game.until("RoleFrame");
  // A way that is open closes the guide behind it, unlike the refused one above.
  expect(await game.sees("UpCapPop")).toBe(false);
  await game.tap("RoleFrame > closeBtn");

  await game.gm("chapter 11");
  await game.tap("upCapBtn");
  await game.tap("提升外观");
  await game.tap("福利助力");
  expect(await game.sees(RACES)).toBe(true);
  await game.tap("UpCapListItem[1] > goBtn");
  await game.until("GameOpenRankFrame");
});

journey("the power guide tells that an activity is over, and drops the bosses with the last", async ({ game }) => {
  // Eighteen days, at 86,400,000 ms each, pass before the login, so the activity is over when the
  // player first comes in.
  await game.skip(18 * 86_400_000);
  await game.login("ann");
  await game.gm("chapter 11");
  await game.tap("upCapBtn");
  await game.tap("提升外观");
  await game.tap("福利助力");
  await game.tap("UpCapListItem[1] > goBtn");
  expect(await game.sees("活动当前未开放")).toBe(true);
  // The way is listed even now, and tapping it gives only the message; the guide is not closed by
  // it.
  expect(await game.sees("UpCapPop")).toBe(true);

  // Opens the equipment group and looks for the line about bosses. It has to start with that group
  // folded, which is why another one is opened before each call.
  const namesBosses = async () => {
    await game.tap("提升装备");
    return game.sees("击败首领，获取装备");
  };
  expect(await namesBosses()).toBe(true);
  await game.tap("UpCapPop > closeBtn");
  // Far enough for the last boss to be beaten. The guide was closed before and is opened anew, so
  // that it builds its list for this chapter.
  await game.gm("chapter 101");
  await game.tap("upCapBtn");
  await game.tap("提升外观");
  expect(await namesBosses()).toBe(false);
});
