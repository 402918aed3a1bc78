/*
 * Plays the gold draw and the sky god draw where something special happens: a cut link, a reload,
 * a page left too early, an event that ends. Most journeys start in openWithTickets, which fixes
 * the number of tickets, so that later balances can be compared as exact numbers. A draw is
 * followed from the tap over its request to the server's total, and its prizes have to be shown
 * exactly once, in the cards or in the reward box.
 */
import { calendar } from "@sandbox/content/activity/calendar";
import { charge, countOf, give } from "@sandbox/server/core/goods/inventory";
import { draws } from "@sandbox/server/draw/shared/draws";
import { DAY } from "@sandbox/server/runtime";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { closeRewards } from "@tests/pve/worldSteps";
import { held } from "@tests/support/steps";
import { GoodsReason } from "@/core/goods/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { GoldGoods } from "@/draw/gold/protocol";
import { formatPrize } from "@/draw/shared/prizes";
import { CostKind, DrawRequest, LuckType } from "@/draw/shared/protocol";
import { SKY_GOD_LUCK } from "@/draw/skyGod/protocol";
import { doubleTap } from "./doubleTap";
import { openSkyGod } from "./skyGod.draws";

const TEN = "tenBtn > drawBtn";
/**
 * Before the first draw there is no entry for this type, which counts as 0.
 */
const totalDrawn = (game: Game) => game.onServer((player) => draws.of(player).info[1]?.total ?? 0);
const lastKind = async (game: Game) => (await game.requests(DrawRequest.draw)).at(-1);

async function openWithTickets(game: Game, count: number): Promise<void> {
  await game.login("veteran");
  await game.onServer((player) => {
    // All tickets he has are taken away before the wanted number is given, so the balance does not
    // depend on what a veteran starts with.
    charge(player, [{ tid: GoldGoods.ticket, count: countOf(player, GoldGoods.ticket) }], GoodsReason.Use);
    give(player, [{ tid: GoldGoods.ticket, count }], GoodsReason.Quiet);
  });
  await game.openFrame(UIConst.LOTTERY_SKGM);
}

journey(
  "ten cards turn, and as many again while the items last; jade is asked for until told not to",
  async ({ game }) => {
    await openWithTickets(game, 25);
    // Of the two taps one may count: 25 tickets become 15 and the total is 10, not 5 and 20.
    await doubleTap(game, TEN);
    await game.until("再来10次");
    expect(await game.count("LotterySkgmDrawCard")).toBe(10);
    expect([await held(game, GoldGoods.ticket), await totalDrawn(game)]).toEqual([15, 10]);

    await game.tap("nextBtn");
    await game.until("再来10次");
    // The second ten leaves 5 tickets and is paid by the second kind of cost, the tickets.
    expect([await held(game, GoldGoods.ticket), await lastKind(game)]).toEqual([
      5,
      [LuckType.Gold, 1, CostKind.Second, 10],
    ]);
    await game.tap("backBtn");

    // Five tickets do not pay for ten draws, so the page asks for jade. After the yes, the next
    // ten must go through without a question.
    await game.tap(TEN);
    await game.until(/是否花费280仙玉/);
    await game.tap("yesBtn");
    await game.until("再来10次");
    await game.tap("backBtn");
    await game.tap(TEN);
    await game.until("再来10次");
    // Four times ten draws make 40, and the last was paid by the first kind of cost, jade.
    expect([await totalDrawn(game), await lastKind(game)]).toEqual([40, [LuckType.Gold, 1, CostKind.First, 10]]);
  },
);

journey("a draw whose answer is cut off shows its prizes once the link is back", async ({ game }) => {
  await openWithTickets(game, 30);
  await game.planCut({ at: "request", only: [DrawRequest.draw], pushesAfter: 0 });
  await game.tap(TEN);
  await game.advance(1000);
  // While the link is down no cards may open, as the client does not know the prizes yet.
  expect(await game.count("LotterySkgmEffView")).toBe(0);
  await game.restoreLink();
  await game.until("再来10次");
  expect(await held(game, GoldGoods.ticket)).toBe(20);

  await game.tap("backBtn");
  await game.planCut({ at: "request", only: [DrawRequest.draw] });
  await game.tap(TEN);
  await game.restoreLink();
  expect(await game.count("LotterySkgmEffView")).toBe(0);
  // This is the second tap since the cut, yet the total below is 20: ten from the first draw and
  // ten from these two taps together.
  await game.tap(TEN);
  await game.advance(300);
  await game.reload();
  await game.until("再来10次");
  expect(await totalDrawn(game)).toBe(20);
  // The prizes were shown after the first reload. A second one must not bring them up again.
  await game.reload();
  await game.advance(2000);
  expect(await game.count("LotterySkgmEffView")).toBe(0);
});

journey("who leaves a draw before its answer finds the prizes in the reward box", async ({ game }) => {
  await openWithTickets(game, 10);
  await game.evaluate(
    ({ App }, [request, type, kind]) => {
      // The request is sent by hand and the pages close in the same call, so the answer can never
      // find the draw page open.
      App.socket.sendArgs(request, type, 1, kind, 10);
      App.ui.closeAll();
    },
    [DrawRequest.draw, LuckType.Gold, CostKind.Second] as const,
  );
  await game.until("RewardBoxFrame");
  await closeRewards(game);
  await game.openFrame(UIConst.LOTTERY_SKGM);
  await game.advance(500);
  expect([await game.count("LotterySkgmEffView"), await held(game, GoldGoods.ticket)]).toEqual([0, 0]);
});

journey("a hundred draws show their prizes added up, to who has drawn long enough", async ({ game }) => {
  // A hundred tickets for the big draw and one for the single draw at the end.
  await openWithTickets(game, 101);
  expect(await game.sees("hundredBox")).toBe(false);
  await game.onServer((player) => {
    // A total of 1000 and the nine days below bring up hundredBox, which was absent before. The
    // hundred draws then make it 1100.
    draws.of(player).info[LuckType.Gold] = { total: 1000 };
  });
  await game.skip(9 * DAY);
  await game.reload();
  await game.openFrame(UIConst.LOTTERY_SKGM);
  await game.tap("hundredBox");
  await game.tap("hundredBtn > drawBtn");
  await game.until("LotterySkgmRewardView");
  expect([await held(game, GoldGoods.ticket), await totalDrawn(game)]).toEqual([1, 1100]);
  await game.tap("sureBtn");
  await game.tap("oneBtn > drawBtn");
  await game.until("再来1次");
});

journey("an achievement of many draws leads out of the cards once it is done", async ({ game }) => {
  await openWithTickets(game, 20);
  // The value serves twice, as the choice of button and as the expected number of doneEff: none
  // after ten draws, one after twenty.
  for (const done of [0, 1]) {
    await game.tap(done ? "nextBtn" : TEN);
    await game.until("再来10次");
    expect(await game.count("doneEff")).toBe(done);
  }
});

journey("the prizes of an event that is over are shown once, and hold no other draw back", async ({ game }) => {
  await game.login("veteran");
  await game.onServer((player) => {
    const cards = [formatPrize({ tid: GoldGoods.ticket, count: 1, luck: 0, backs: [3], isNew: false })];
    // Two results wait unseen, that of the event first. It has no page to return to, so it goes to
    // the reward box, and the gold result behind it must still get its cards.
    Object.assign(draws.of(player), {
      unseen: [
        { t: SKY_GOD_LUCK, n: 1, i: cards },
        { t: LuckType.Gold, n: 2, i: cards },
      ],
      lastResult: 2,
    });
  });
  await game.reload();
  await game.until("RewardBoxFrame");
  await game.advance(1000);
  expect(await game.sees("LotterySkgmEffView")).toBe(false);
  await closeRewards(game);
  await game.until("再来1次");
  // Both results count as seen now, so the server has nothing left to show at the next login.
  expect(await game.onServer((player) => draws.of(player).unseen)).toEqual([]);
});

journey("the cards offer no further draw once their event is over", async ({ game }) => {
  // Goes to the first day of the event before login. An event that starts on day 1 needs no skip.
  await game.skip((calendar.skyGod.firstDay - 1) * DAY);
  await game.login("veteran");
  await openSkyGod(game);
  await game.tap(TEN);
  await game.until("再来10次");
  // The full length, counted from the first day, ends just after the event while the cards are
  // still open.
  await game.skip(calendar.skyGod.days * DAY);
  expect([await game.sees("backBtn"), await game.sees("nextBtn")]).toEqual([true, false]);

  // The page stays for a day, and holds nothing to claim.
  await game.tap("backBtn");
  expect(await game.textOf("SkyGodLotteryView > timeLab")).toContain("展示剩余");
  expect(await game.sees("changeBtn")).toBe(false);
});
