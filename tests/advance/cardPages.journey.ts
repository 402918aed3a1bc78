/*
 * Checks the pages that the card systems share, with wings, mounts, fire, pets and the talisman as
 * examples. Most journeys bring cards to a state with operate, which works on the server, and then
 * compare what the open page says with the server's power or with the client's own data. Others
 * cover what surrounds the cards: timed packs, god force, banners and the one-key upgrade.
 * Watchers for banners and offers are set before the step they are to record.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { CardAccount } from "@sandbox/server/advance/shared/CardAccount";
import { cardOperations } from "@sandbox/server/advance/shared/cardOperations";
import { countOf, give } from "@sandbox/server/core/goods/inventory";
import { powerOf } from "@sandbox/server/core/player/power";
import { updateProfile } from "@sandbox/server/core/player/profile";
import { updatePack } from "@sandbox/server/shop/packStates";
import { givePack } from "@sandbox/server/shop/packs";
import { closeRewards } from "@tests/pve/worldSteps";
import { fireSystem } from "@/advance/fire/fireSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import type { CardSystem } from "@/advance/shared/CardSystem";
import type { OperationName } from "@/advance/shared/operations";
import { TailsmanRequest } from "@/advance/talisman/protocol";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { GoodsReason } from "@/core/goods/protocol";
import { GodwareRequest } from "@/pvp/skyPalace/godware/protocol";
import { Seat } from "@/pvp/skyPalace/palace";
import { PackType } from "@/shop/packs/rules";
import { expect, type Game, journey } from "../driver";
import { receive } from "../support/steps";
import { dismissShows } from "./cardSteps";

const CARDS_TAB = "TabRow > 幻化";

/**
 * Reads the number behind the power display and not its drawn text. Reflect.get is used because
 * the type of a found view does not declare the field.
 */
const shownPower = (game: Game, page: string) =>
  game.evaluate(({ find }, name) => Number(Reflect.get(find(`${name} > power`), "fightCap")), page);

/** Has the server run some operations, each on a son type. */
async function operate(game: Game, system: CardSystem, ...steps: [OperationName, number][]): Promise<void> {
  // The steps run in the order given, so a card can be won by its star and worn in the next step.
  // Each step gets a new account, built on what the one before has left.
  await game.onServer((player) => {
    for (const [name, son] of steps) cardOperations[name](new CardAccount(player, system), { son, kind: 0, oneKey: 1 });
  });
  await dismissShows(game);
}

journey(
  "a god-ware hides the controls of its card and gives what that promises, and the next card has them all again",
  async ({ game }) => {
    await game.login("veteran");
    await operate(game, wingSystem, ["star", 1]);
    await game.openFrame(wingSystem.screen);
    await game.tap(CARDS_TAB);
    const controls = ["upStarBtn", "onekeyBtn", "boxBtn", "StarSwallowBtn", "capUp"];
    // Gives one answer per control. Not containing true therefore means that all five are hidden,
    // and not containing false that all five are shown.
    const shown = () => Promise.all(controls.map((control) => game.sees(control)));

    await game.tap("toggleBtnList > 天宫");
    expect(await shown()).not.toContain(true);
    // Both figures are taken before the feeding, since afterwards the page shows the power of the
    // owned card and the promise is gone.
    const promised = await shownPower(game, "BaseTrumpView");
    const before = await game.onServer(powerOf);
    const food = { feed: GodwareRequest.feed, seat: Seat.Mine };
    // Sends the feeding request directly through the client's socket, without a button on the
    // page.
    await game.evaluate(({ App }, { feed, seat }) => App.socket.sendArgs(feed, seat), food);
    await dismissShows(game);
    const gained = (await game.onServer(powerOf)) - before;
    expect(await shownPower(game, "BaseTrumpView")).toBe(gained);
    // The promise may fall short of the real gain but must not exceed it, while the page of the
    // owned card has to match the gain exactly.
    expect(promised).toBeLessThanOrEqual(gained);

    await closeRewards(game);
    await game.tap("toggleBtnList > 典藏");
    // Back on an ordinary card, the controls that the god-ware hid have to return.
    await game.tap("cardList > 流云雪羽");
    expect(await shown()).not.toContain(false);
  },
);

journey(
  "a mount's card tells its special effect and its next gain, and what its top star is good for",
  async ({ game }) => {
    await game.login("veteran");
    await operate(game, rideSystem, ["star", 1]);
    await game.openFrame(rideSystem.screen);
    expect(await game.textOf("BaseAdvancedView > specialAttr")).toContain("云气护体");
    await game.tap(CARDS_TAB);
    await game.advance(1000);

    // What it promises is what the player gains, god force included, and not only by the second star.
    for (let star = 1; star <= 2; star++) {
      // The promise and the power are both read before the star is raised. If the power then goes
      // from 1000 to 1250, the text must have promised +250.
      const [promise, before] = [await game.textOf("capUp"), await game.onServer(powerOf)];
      await operate(game, rideSystem, ["star", 1]);
      expect(promise).toBe(`升星后战力 +${(await game.onServer(powerOf)) - before}`);
    }
    // With these two, five star operations have run since the login: one at the start and two in
    // the loop. The next step is then an awakening, and the label changes with it.
    await operate(game, rideSystem, ["star", 1], ["star", 1]);
    expect(await game.textOf("capUp")).toMatch(/^觉醒后战力/);
    expect(await game.evaluate(({ App }) => App.ride.rules.star(1))).toMatchObject({ tip: "treasure_2_6" });
  },
);

journey("a refused fetter plays no success, and a fetter without attributes shows no power", async ({ game }) => {
  await game.login("veteran");
  // Takes the attributes from the second fetter in the client's tables before the frame opens, so
  // the page meets a fetter that has none.
  await game.evaluate(({ App, rowOf }) => {
    delete rowOf(App.pinion.system.types.fetter, 2)?.attrid;
  });
  await game.openFrame(wingSystem.screen);
  await game.tap("TabRow > 羁绊");
  await game.evaluate(({ banners }) => banners.watch());
  const played = () => game.evaluate(({ banners }) => banners.played);

  await game.tap("activeBtn");
  await game.until("尚未满足条件");
  // The message has appeared by now, so a success banner would have been recorded too if the
  // refusal had set one off.
  expect(await played()).toEqual([]);
  // The three cards complete the first fetter, and the same tap that was refused before now plays
  // exactly one banner.
  await operate(game, wingSystem, ["star", 1], ["star", 2], ["star", 3]);
  await game.tap("activeBtn");
  expect(await played()).toHaveLength(1);

  expect(await shownPower(game, "BaseFetterView")).toBeGreaterThan(0);
  await game.tap("fetterList > 百鸟朝凰");
  // The fetter without attributes must show 0 and not keep the power of the one selected before
  // it.
  expect(await shownPower(game, "BaseFetterView")).toBe(0);
});

journey("a secret mount and the fetter that it completes come to light on pages that are open", async ({ game }) => {
  const secret = itemOf(rideSystem.types.card, 5);
  await game.login("ann", {
    // The seed gives this player a chapter and the first four mounts, but not the fifth, which
    // stays secret. The veteran is not used here.
    seed(player) {
      updateProfile(player, { chapter: 40 });
      const known = [1, 2, 3, 4].map((sonType) => ({ tid: itemOf(rideSystem.types.card, sonType), count: 1 }));
      give(player, known, GoodsReason.Quiet);
    },
  });
  await game.openFrame(rideSystem.screen);
  await game.tap("TabRow > 羁绊");
  expect(await game.texts("BaseFetterView > listScroller")).not.toContain("五御巡天");
  await game.tap(CARDS_TAB);
  await game.tap("BaseCardItem[2]");
  // Reads the name of the selected card from the view, to tell whether the selection moves when
  // the list grows.
  const shownCard = () => game.evaluate(({ find }) => Reflect.get(find("BaseTrumpView"), "curStarTemp").name);
  const selected = await shownCard();

  await receive(game, secret);
  expect(await game.sees("BaseCardItem > 幽都冥凰")).toBe(true);
  // The secret mount joins the open list, and the player must still be looking at the card chosen
  // before.
  expect(await shownCard()).toBe(selected);
  // Owning the item is not enough for the fetter here: all five mounts get a star before its name
  // is looked for.
  await operate(game, rideSystem, ["star", 1], ["star", 2], ["star", 3], ["star", 4], ["star", 5]);
  await game.tap("TabRow > 羁绊");
  expect(await game.texts("BaseFetterView > listScroller")).toContain("五御巡天");
});

journey("the fire's grade page follows the worn card and its stars", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame(fireSystem.screen);
  const power = () => shownPower(game, "FireAdvanceView");
  const before = await power();
  // Card 2 gets its star while the page is open, so the higher figure shows that the page updates
  // without being opened again.
  await operate(game, fireSystem, ["star", 2]);
  expect(await power()).toBeGreaterThan(before);

  // A star alone does not change which flame is shown; wearing the card does.
  await operate(game, fireSystem, ["wear", 2]);
  expect(await game.sees("FireAdvanceView > 净世莲焰")).toBe(true);
});

journey("the talisman's growth reward is taken by its own request, once", async ({ game }) => {
  await game.login("veteran");
  const held = () => game.onServer((player) => countOf(player, itemOf(talismanSystem.types.card, 1)));
  const before = await held();
  await game.openFrame(talismanSystem.screen);
  await game.tap("trumpRewardBtn");
  await game.advance(1000);
  await game.tap("buyBtn[0]");
  // The whole list of such requests is compared, so a second one sent by the same tap would fail
  // here.
  expect(await game.requests(TailsmanRequest.timeLimitedReward)).toEqual([[1, 36001]]);
  expect(await held()).toBe(before + 1);
});

journey("a worn pet follows the hero on the map, also after a reload", async ({ game }) => {
  await game.login("veteran", { hangup: true });
  // The follower may not exist yet. The empty object stands in for it, and the result is then
  // undefined and not an error.
  const follower = () => game.evaluate(({ App }) => Reflect.get(App.skgmfollow ?? {}, "pet")?.data.model);
  await operate(game, petSystem, ["star", 2], ["wear", 2]);
  const model = await game.evaluate(({ App }) => App.pet.cardRow(2)?.modulstr);
  // The model is checked for being defined as well, because a missing row and a missing follower
  // would otherwise agree on undefined.
  expect([model === undefined, await follower()]).toEqual([false, model]);
  await game.reload();
  // The map gets time to bring the follower back after the reload.
  await game.advance(1000);
  expect(await follower()).toBe(model);
});

journey(
  "a new step starts the system's timed pack, which is offered once the step's pop-up closes",
  async ({ game }) => {
    await game.login("veteran");
    // Set before the upgrade, so that the start of the pack cannot be missed.
    await game.evaluate(({ packOffers }) => packOffers.watch(152));
    const offers = () => game.evaluate(({ packOffers }) => packOffers.log);
    await game.openFrame(wingSystem.screen);
    await game.tap("onekeyBtn");
    // While the step's pop-up is still open the pack has only started; the offer must wait for
    // okBtn.
    expect(await offers()).toEqual(["started"]);
    await game.tap("okBtn");
    await game.advance(1000);
    expect(await offers()).toEqual(["started", "offered"]);
  },
);

journey("the pack of a step leaves the page once it is bought", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame(wingSystem.screen);
  // Either field may be absent from a system, and 0 then stands in for the lookup.
  const { giftGroup = 0, types } = wingSystem;
  const packs = IndulgenceGiftCate.instance;
  const [gift] = packs.getTempByMasAndsontype(PackType.UpgradeGift, types.grade ?? 0);
  // Stops with a clear message when the tables hold no such pack, as the steps below would have
  // nothing to sell.
  if (!gift) throw new Error("The wings have no such pack");
  await game.onServer((player) => {
    // The group's pushed packs are marked as bought, and the step's own pack is set to run for
    // another 3600 seconds. That leaves the step's pack as the reason for the button.
    for (const pack of packs.getTempByMasAndsontype(PackType.Push, giftGroup)) givePack(player, pack);
    updatePack(player, gift, { endTime: player.second + 3600 });
  });
  await game.until("giftBtn");
  // The pack is granted on the server while the page stays open, and the button has to go without
  // a new visit.
  await game.onServer((player) => givePack(player, gift));
  expect(await game.sees("giftBtn")).toBe(false);
});

journey("a fractional god force is drawn as the nearest whole number", async ({ game }) => {
  await game.login("veteran");
  // 101 * 1.2 is about 121.2, which must be drawn like 121. If the fraction were drawn as well,
  // the number would come out wider.
  const widths = await game.evaluate(({ godForceAttrView }) =>
    [101 * 1.2, 121].map((value) => godForceAttrView({ value }).parts.number.width),
  );
  // Two empty pictures would have equal widths too, so the first width must be above zero.
  expect(widths[0]).toBeGreaterThan(0);
  expect(widths[0]).toBe(widths[1]);
});

journey("a sweep by god force shows it on both sides, in place of the power", async ({ game }) => {
  await game.login("veteran");
  // Opens the view directly with made-up data, so no sweep has to be reached in play.
  await game.evaluate(({ App, BaseSweepGodForceView }) => {
    App.ui.popup(null, BaseSweepGodForceView, null, { type: 1, name: "虎王", cap: 0, head: 201, god_force: 80 });
  });
  await game.until("BaseSweepGodForceView");
  // One god force display for each side makes two, and the label of the power stays hidden.
  expect([await game.count("GodForceUI"), await game.sees("BaseSweepGodForceView > capLab")]).toEqual([2, false]);
});

journey("one key raises stars and power until the player touches the screen", async ({ game }) => {
  await game.login("veteran");
  await operate(game, wingSystem, ["grade", 1]);
  await game.openFrame(wingSystem.screen);
  // Reads the count from the star view itself, so it can be followed while the upgrade is running.
  const stars = () => game.evaluate(({ find }) => Number(Reflect.get(find("BaseAdvancedView > starView"), "value")));
  const before = await shownPower(game, "BaseAdvancedView");
  await game.tap("onekeyBtn");
  // One tap has to bring more than three stars, so the upgrade must be repeating by itself.
  await game.until(async () => (await stars()) > 3, 5000);
  expect(await shownPower(game, "BaseAdvancedView")).toBeGreaterThan(before);
  expect(await game.textOf("onekeyBtn")).toBe("取消");

  // Any touch will do to stop it, and this one opens an unrelated pop-up and closes it again.
  await game.tap("attrBtn");
  await game.tap("CardAttrPop > closeBtn");
  const reached = await stars();
  // If the upgrade were still running, this time would bring more stars. The count must stand
  // still, and the button must offer a new start in place of the cancel label.
  await game.advance(2000);
  expect([await stars(), await game.textOf("onekeyBtn")]).toEqual([reached, "一键进阶"]);
});
