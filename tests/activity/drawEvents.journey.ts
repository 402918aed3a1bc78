/*
 * Plays three draw events, each in a journey of its own that skips to the event's time, logs in as
 * the veteran and draws. Taps go through the client, while totals and event data are read from the
 * server, so a draw that was lost or made twice shows up in the numbers. Links are cut during draw
 * requests and reloads are made between steps to check that nothing drawn is lost. Steps within a
 * journey depend on the goods and totals left by earlier ones.
 */
import { ActivityRun } from "@sandbox/server/activity/ActivityRun";
import { updateProfile } from "@sandbox/server/core/player/profile";
import { draws } from "@sandbox/server/draw/shared/draws";
import { expect, type Game, journey } from "@tests/driver";
import { closeRewards } from "@tests/pve/worldSteps";
import { held, receive, tapGrouped } from "@tests/support/steps";
import { DRAGON_WISH, DragonGoods } from "@/activity/dragonWish/protocol";
import type { DrawEvent } from "@/activity/drawEvent/rules";
import { PICK_STAR, StarGoods } from "@/activity/pickStar/protocol";
import { SECRET_AREA, SecretGoods } from "@/activity/secretArea/protocol";
import { DrawRequest } from "@/draw/shared/protocol";

const DAY = 86_400_000;
/**
 * Skips count from the first day, so 14 days lead to day 15.
 */
const BEFORE_WISH = 14 * DAY;
const BEFORE_STARS = 28 * DAY;
const BEFORE_SECRETS = 21 * DAY;

/**
 * A luck type without any draws has no entry yet and counts as 0.
 */
const totalOf = (game: Game, { luckType }: DrawEvent) =>
  game.onServer((player) => draws.of(player).info[luckType]?.total ?? 0);
/**
 * Gives undefined while the player has no run of this type.
 */
const drawData = (game: Game, { types }: DrawEvent) =>
  game.onServer((player) => ActivityRun.ofType(player, types.draw)[0]?.state.actData);
/**
 * Turns the page by the client's own event, so the tab need not be in view.
 */
const turnTo = (game: Game, type: number) =>
  game.evaluate(({ DispatcherManager }, type) => DispatcherManager.dispatch("FUNNY_PAGE_JUMP", type), type);
/**
 * The texts include the names of those who built the floors.
 */
const floorsOnShow = (game: Game) => game.texts("StarTower");

journey(
  "two players build one tower: prizes show once, and a cut link frees the buttons",
  async ({ game, newGame }) => {
    journey.slow();
    await game.skip(BEFORE_STARS);
    await game.login("veteran");
    await game.advance(1000);
    await tapGrouped(game, "group_events", "PICK_STAR");
    await game.until(/第\d+层/);
    const ladders = await held(game, StarGoods.ladder);
    // The name is read from the server, to be recognised on the tower's floors here and in the
    // second player's game.
    const builder = await game.onServer(({ name }) => name);

    await journey.step("a double tap builds ten floors, and the box opens once they stand", async () => {
      // The second tap must do nothing: just one box opens, and 10 ladders are gone, not 20.
      await game.doubleTap("tenBtn > drawBtn");
      await game.until("RewardBoxFrame");
      expect(await game.count("RewardBoxFrame")).toBe(1);
      expect(await held(game, StarGoods.ladder)).toBe(ladders - 10);
      // More than five is enough, as not all ten floors need be on show at once.
      expect((await floorsOnShow(game)).filter((text) => text === builder).length).toBeGreaterThan(5);
      await closeRewards(game);
      // Waits long enough for a second box to turn up, which must not happen.
      await game.advance(8000);
      expect(await game.sees("RewardBoxFrame")).toBe(false);
    });

    await journey.step("after a cut link the prizes come, and the buttons work", async () => {
      // The cut is planned before the tap, since it strikes the draw request that the tap sends.
      await game.planCut({ at: "request", only: [DrawRequest.draw], pushesAfter: 0 });
      await game.tap("oneBtn > drawBtn");
      await game.restoreLink();
      await game.until("RewardBoxFrame", 20_000);
      await closeRewards(game);
      await game.tap("oneBtn > drawBtn");
      await game.until("RewardBoxFrame");
      await closeRewards(game);
      // 10 from the double tap, 1 whose link was cut and 1 after it make 12, so the cut draw
      // counted exactly once.
      expect(await totalOf(game, PICK_STAR)).toBe(12);
    });

    await journey.step("another player finds these floors, and builds on", async () => {
      const bob = await newGame();
      await bob.login("bob");
      // Bob is a new player, so his chapter is raised before the event is opened, and he is given
      // ladders to build with.
      await bob.onServer((player) => updateProfile(player, { chapter: 50 }));
      await receive(bob, StarGoods.ladder);
      await bob.evaluate(({ SwitchHelps }) => SwitchHelps.openPickStar());
      // The veteran's floors have to be there before bob builds, or the check below would not show
      // that both share one tower.
      await bob.until(builder);
      await bob.tap("oneBtn > drawBtn");
      await bob.until("RewardBoxFrame");
      const other = await bob.onServer(({ name }) => name);
      expect(await floorsOnShow(bob)).toEqual(expect.arrayContaining([other, builder]));
    });

    await journey.step(
      "one draw follows another until the ladders are used up, also past a cut link, and all prizes come at once",
      async () => {
        // Strikes a request of the automatic draws that the checkbox starts, so they have to go on
        // by themselves once the link is back.
        await game.planCut({ at: "request", only: [DrawRequest.draw] });
        await game.tap("ckbox");
        await game.restoreLink();
        await game.until("RewardBoxFrame", 120_000);
        expect(await held(game, StarGoods.ladder)).toBe(0);
        // However many draws were made, their prizes are gathered in one box.
        expect(await game.count("RewardBoxFrame")).toBe(1);
      },
    );
  },
);

journey("seven draws wake the dragon, and a wish brings what its card holds, also after a reload", async ({ game }) => {
  await game.skip(BEFORE_WISH);
  await game.login("veteran");
  await game.advance(1000);
  await tapGrouped(game, "group_events", "DRAGONWISH");
  await game.tap("drawBtn2 > drawBtn");
  await game.until("RewardBoxFrame");
  await closeRewards(game);
  // Seven draws are counted in `p1`, and the one wish they earned waits in `p2`.
  expect(await drawData(game, DRAGON_WISH)).toMatchObject({ p1: 7, p2: 1 });
  // The page of the draw has asked for this list before.
  await turnTo(game, DRAGON_WISH.types.rank);
  expect(await game.texts("OwnLine")).toContain("7");

  // The wish is still unused here, so it has to survive the reload.
  await game.reload();
  await tapGrouped(game, "group_events", "DRAGONWISH");
  await game.tap("DragonWishView > wishTxt");
  await game.until("DragonWishEventItem[2]");
  await game.advance(1500);
  await game.tap("DragonWishEventItem[2]");
  await game.advance(1000);
  expect(await game.count("DragonWishEventPop > extraGroup")).toBe(4);
  // The wish is spent, so `p2` falls from 1 to 0 and `p5` records one granted, while the seven
  // draws stay counted.
  expect(await drawData(game, DRAGON_WISH)).toMatchObject({ p1: 7, p2: 0, p5: { granted: 1 } });
  expect(await held(game, DragonGoods.scale)).toBe(7);

  await game.advance(3000);
  await turnTo(game, DRAGON_WISH.types.shop);
  await game.tap("BaseShopItem[0] > buyBtn");
  await game.advance(1000);
  // The purchase took 5 of the 7 scales.
  expect(await held(game, DragonGoods.scale)).toBe(2);
});

journey("boxes on the way open one after another, and earn a great one that waits after a reload", async ({ game }) => {
  await game.skip(BEFORE_SECRETS);
  await game.login("veteran");
  await game.advance(1000);
  await tapGrouped(game, "group_events", "SECRET_AREA");
  await game.tap("tenBtn > drawBtn");
  await game.advance(3000);
  expect(await drawData(game, SECRET_AREA)).toMatchObject({ p1: 10 });
  await game.tap("rewardBtn");
  expect(await game.count("SecretAreaMapRewardPop > GoodsItemView")).toBeGreaterThan(1);
  await game.tap("SecretAreaMapRewardPop > closeBtn");
  await game.tap("previewBtn");
  expect(await game.count("DrawRewardPreviewPop > GoodsItemView")).toBeGreaterThan(1);
  await game.tap("DrawRewardPreviewPop > closeBtn");

  // It goes on after a box whose opening was lost with the link.
  await game.planCut({ at: "request", only: [DrawRequest.draw] });
  // Ticked after the cut is planned, so the automatic opening meets the cut link.
  await game.tap("autoBox");
  await game.restoreLink();
  await game.advance(5000);
  // It rests while the player is on another tab.
  await turnTo(game, SECRET_AREA.types.rank);
  // Gives a box that was already under way time to finish before the keys are counted.
  await game.advance(3000);
  const keys = await held(game, SecretGoods.key);
  await game.advance(10_000);
  // Both halves are needed: with no keys left, an unchanged count would prove nothing about the
  // pause.
  expect([keys > 0, await held(game, SecretGoods.key)]).toEqual([true, keys]);
  await turnTo(game, SECRET_AREA.types.draw);
  await game.advance(80_000);
  expect(await held(game, SecretGoods.key)).toBe(0);
  expect(await game.evaluate(({ App }) => App.sa.isAuto)).toBe(false);
  // Ten boxes were opened by the button and 23 automatically, the one with the cut link included.
  expect(await totalOf(game, SECRET_AREA)).toBe(33);
  // No keys are left, so ticking the box again brings up the sources of goods instead of opening
  // anything.
  await game.tap("autoBox");
  await game.until("OutputAlert");

  await game.reload();
  await tapGrouped(game, "group_events", "SECRET_AREA");
  // The great box was earned before the reload and is claimed only now.
  await game.tap("greatBox");
  await closeRewards(game);
  expect(await drawData(game, SECRET_AREA)).toMatchObject({ p1: 33, p3: 1 });
  // One shard for each of the 33 draws.
  expect(await held(game, SecretGoods.shard)).toBe(33);
});
