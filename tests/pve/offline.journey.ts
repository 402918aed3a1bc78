/*
 * Follows the income earned while a player is away: how it is offered, claimed and paid, and how
 * sweeps add to it. Time is skipped on the game's clock, then the gold on the server is compared
 * with the hourly rate. Several journeys share two helpers, one that closes greetings and one that
 * claims and checks that nothing is paid twice. Others cut the link or hide the tab around the
 * moment when the pop-up or the payment is due.
 */
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { countOf } from "@sandbox/server/core/goods/inventory";
import { profileOf } from "@sandbox/server/core/player/profile";
import { sweeps } from "@sandbox/server/pve/offline";
import { HOUR } from "@sandbox/server/runtime";
import { expect, type Game, journey } from "@tests/driver";
import { arriveInGame } from "@tests/login/service";
import { RaidRequest } from "@/pve/offline/protocol";
import { closeRewards } from "./worldSteps";

/**
 * Returns a copy of the profile, so a purse read earlier keeps its numbers when the server pays
 * later.
 */
const purse = (game: Game) => game.onServer((player) => ({ ...profileOf(player) }));
/** In the veteran's world chapter, with the bonus of the sixth noble grade. */
const GOLD_PER_HOUR = 171_000 * 1.3;

journey("three hours away are shown at login, and paid once", async ({ game }) => {
  await game.login("veteran", { popups: true });
  expect(await game.sees("OffLineRewardPop")).toBe(false);
  const before = await purse(game);

  await game.skip(3 * HOUR);
  await game.reload();
  await game.until("OffLineRewardPop");
  expect(await game.textOf("OffLineRewardPop > timeTxt")).toContain("3小时");
  await game.tap("OffLineRewardPop > 领取");
  await closeRewards(game);
  const paid = await purse(game);
  // Comparing hours instead of gold leaves room for the seconds that pass during the test. One
  // decimal allows a difference of 0.05 hours, about 11,000 gold at 222,300 an hour.
  expect((paid.gold - before.gold) / GOLD_PER_HOUR).toBeCloseTo(3, 1);
  expect(await game.textOf("OffLineRewardPop > autoBtn")).toBe("扫荡");

  await game.reload();
  await game.advance(1000);
  // A second login right after the claim must offer nothing, and the gold must be exactly what it
  // was.
  expect(await game.sees("OffLineRewardPop")).toBe(false);
  expect((await purse(game)).gold).toBe(paid.gold);
});

const BESIDE = { x: 6, y: 480 };

/** Closes one greeting after the other, as impatient players do. */
async function waveAside(game: Game): Promise<void> {
  await game.advance(1000);
  // Looks again after each tap, because closing one greeting may bring up the next. The pause
  // gives that one time to open.
  while (await game.peek(({ glance }) => glance().popup)) {
    await game.tap(BESIDE);
    await game.advance(1000);
  }
}

/** Claims what the pop-up offers, and makes sure that nothing of it comes again. */
async function claimOnce(game: Game, popup: string, hours: number): Promise<void> {
  const { gold } = await purse(game);
  expect(await game.textOf(`${popup} > timeTxt`)).toContain(`${hours}小时`);
  // The double tap tries to claim twice; the gold compared below has to show a single payment.
  await game.doubleTap(`${popup} > 领取`);
  await closeRewards(game);
  const paid = await purse(game);
  expect((paid.gold - gold) / GOLD_PER_HOUR).toBeCloseTo(hours, 1);
  // The client's own gold must match the server's before the reload, which would otherwise hide a
  // difference.
  expect(await game.peek(({ App }) => App.playerVo.gold)).toBe(paid.gold);

  await game.reload();
  await game.advance(1000);
  expect(await game.sees("OffLineRewardPop")).toBe(false);
  expect((await purse(game)).gold).toBe(paid.gold);
}

journey("income whose pop-up is closed by a tap beside it waits behind its button", async ({ game }) => {
  await game.login("veteran", { popups: true });
  await game.skip(3 * HOUR);
  await game.reload();
  await game.until("OffLineRewardPop");
  await waveAside(game);
  await game.tap("offline");
  await claimOnce(game, "OffineRevenuePopUI", 3);
});

journey("income survives a tab that is switched while its pop-up opens", async ({ game }) => {
  await game.login("veteran", { popups: true });
  await game.skip(3 * HOUR);
  // Holding back the pop-up's download has to be arranged before the reload, so that the tab is
  // hidden while the pop-up is still loading. The download ends with the tab hidden, and the
  // pop-up must appear once it is visible again.
  const release = await game.holdDownloads(/OffLineRewardPop/);
  await game.reload();
  await game.evaluate(({ device }) => device.setHidden(true));
  await game.advance(2000);
  expect(await game.sees("OffLineRewardPop")).toBe(false);
  await release();
  await game.idle(5000);
  await game.evaluate(({ device }) => device.setHidden(false));
  await game.until("OffLineRewardPop");
  await claimOnce(game, "OffLineRewardPop", 3);
});

journey("a computer that slept overnight with the game open wakes to the night's income", async ({ game }) => {
  await game.login("veteran", { popups: true, hangup: true });
  // The greetings of the login are closed first, so that the pop-up awaited later can only be the
  // one for the night.
  await waveAside(game);
  await game.dropLink();
  await game.skip(8 * HOUR);
  await game.restoreLink();
  await game.until("OffLineRewardPop");
  await claimOnce(game, "OffLineRewardPop", 8);
});

journey("a claim that dies with the night's link pays once, whether or not the server heard it", async ({ game }) => {
  await game.login("veteran", { popups: true });
  await waveAside(game);
  const { gold } = await purse(game);
  await game.skip(8 * HOUR);
  // The first round loses the claim before it is paid, so the gold stays where it was. In the
  // second the server pays although the link dies. Both compare with the gold from before the
  // loop, so the total is 0 hours, then 8, and a repeated payment would show as 16.
  for (const [pushesAfter, hours] of [
    [undefined, 0],
    [0, 8],
  ] as const) {
    await waveAside(game);
    await game.tap("offline");
    await game.planCut({ at: "request", only: [RaidRequest.offlineReward], pushesAfter });
    await game.tap("OffineRevenuePopUI > 领取");
    expect(await game.isOnline()).toBe(false);
    await game.restoreLink();
    expect(((await purse(game)).gold - gold) / GOLD_PER_HOUR).toBeCloseTo(hours, 1);
  }
  expect(await game.textOf("OffineRevenuePopUI > autoBtn")).toBe("扫荡");
  // The reply was lost, so the client must have learned of the payment after the link was
  // restored.
  expect(await game.peek(({ App }) => App.playerVo.gold)).toBe((await purse(game)).gold);
});

journey("only nobles whose next grades raise the income are invited to rise", async ({ game }) => {
  await game.login("veteran");
  // Grade 7 still has a better income ahead of it and is invited; grade 8 isn't.
  for (const [grade, isInvited] of [
    [7, true],
    [8, false],
  ] as const) {
    await game.gm(`vip ${grade}`);
    await game.evaluate(({ App }) => void App.ui.showPopup("OffLineRewardPop"));
    await game.until("OffLineRewardPop");
    expect(await game.sees("OffLineRewardPop > privilegeBtn")).toBe(isInvited);
    await game.tap("OffLineRewardPop > closeBtn");
  }
});

journey("free sweeps come first, paid ones grow dearer, and midnight starts afresh", async ({ game }) => {
  await game.login("veteran");
  const before = await purse(game);
  await game.tap("offline");
  for (const price of [0, 0, 200, 250, 350]) {
    await game.until("OffineRevenuePopUI");
    // A price of 0 counts as false, so the first two rounds expect the label for a free sweep and
    // the others their price.
    expect(await game.textOf("costTxt")).toMatch(price ? `/${price}` : "本次免费");
    // The double tap must not sweep twice. Paid sweeps ask for confirmation, free ones don't.
    await game.doubleTap("autoBtn");
    if (price) await game.tap("确定");
    await closeRewards(game);
  }
  expect(await game.textOf("costTxt")).toBe("今日次数已用完");
  const after = await purse(game);
  // The prices add up to 0 + 0 + 200 + 250 + 350 = 800.
  expect(before.point - after.point).toBe(800);
  // Five sweeps of two hours each pay ten hours, or 2,223,000 gold. The comparison is exact, so no
  // ordinary income may slip in between.
  expect(after.gold - before.gold).toBe(5 * 2 * GOLD_PER_HOUR);

  const chests = () => game.onServer((player) => countOf(player, SampleGoods.travelChest));
  const held = await chests();
  await game.tap("OffineRevenuePopUI > boxBtn");
  await closeRewards(game);
  // The box holds one chest for each of the five sweeps.
  expect(await chests()).toBe(held + 5);

  await game.skip(HOUR);
  await game.until("OffineRevenuePopUI > 领取", 12_000);
  expect(await game.textOf("OffineRevenuePopUI > sweepTxt")).toBe("今日的扫荡已用完，明日再来");

  // Together with the hour before, this skips 20 hours and takes the game past midnight. The
  // counters start again at zero, both on the button and on the server.
  await game.skip(19 * HOUR);
  await game.advance(6000);
  await game.tap("hotArea");
  await closeRewards(game);
  expect(await game.textOf("costTxt")).toBe("本次免费");
  expect(await game.onServer((player) => sweeps.of(player))).toEqual({ count: 0, paid: 0 });
});

journey("income calls from its button once it is worth a visit, though a free sweep was left", async ({ game }) => {
  await game.login("veteran");
  await game.tap("offline");
  await game.tap("OffineRevenuePopUI > closeBtn");
  await game.advance(1000);
  // The free sweep that is still open doesn't raise the red point; the five hours of income
  // skipped next do.
  expect(await game.sees("offline > redPointImg")).toBe(false);
  await game.skip(5 * HOUR);
  await game.until("offline > redPointImg");
});

journey("a host that can send reminders is asked for one, and the server remembers it", async ({ game }) => {
  await game.login("ann", { seed: (player) => player.runGmCommand("chapter 7") });
  // The first login creates ann in chapter 7; this visit brings her back through the address that
  // names the host. The subscription has to end up in her profile on the server, not just in the
  // ticked box.
  await game.visit("/?openId=ann&host=tamsin");
  await game.tap("startGameBtn");
  await arriveInGame(game);
  await game.tap("offline");
  await game.tap("subscribeBox");
  await game.until(async () => (await purse(game)).wsp === 1);
});
