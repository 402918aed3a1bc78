/*
 * Plays through buying and being offered things for money, and through what is left when paying is
 * switched off. A journey first sets the player's state with GM commands, a seed or a call on the
 * server, then taps through the client and compares texts, dots and held goods. Payments are
 * answered in a browser dialog, so answerPayment has to run before the tap that raises it. Where a
 * purchase pays out, seeRewards waits until the boxes are gone before the journey goes on.
 */
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { SIX_YUAN_TICKET } from "@sandbox/content/shop/samplePacks";
import { VIP_TICKET } from "@sandbox/content/shop/vip";
import { ArenaMap } from "@sandbox/content/world/maps/mapIds";
import { profileOf } from "@sandbox/server/core/player/profile";
import { runs } from "@sandbox/server/pve/camps/resourceCamps";
import { DAY } from "@sandbox/server/runtime";
import { expect, type Game, journey } from "@tests/driver";
import { hasDot, held, receive } from "@tests/support/steps";
import { Currency } from "@/core/goods/currencies";
import { UIConst } from "@/core/ui/UIConst";
import { DailyTab } from "@/guide/daily/protocol";
import { CampType } from "@/pve/campaign/camps";
import { tierPacks } from "@/shop/first/rules";
import { ShopTab } from "@/shop/frame/protocol";
import { openTip } from "../items/tipSteps";

/** Answers the next question of the payment service. */
const answerPayment = (game: Game, answer: "accept" | "dismiss") =>
  game.page.once("dialog", (dialog) => dialog[answer]());

/**
 * Tells the client that these goods are missing. The answer depends on the player's state: either
 * GoodsSourcePop with the places to get them, or the first recharge offer in its stead.
 */
const lack = (game: Game, goodsId: number) => game.evaluate(({ OutputAlert }, tid) => OutputAlert.show(tid), goodsId);

/** The box with what was received closes by itself, and so does the show of a new card that follows it. */
async function seeRewards(game: Game): Promise<void> {
  // The box has to be seen first. A count of zero taken before it opens would pass at once, and
  // the box would then come up in the middle of the next step.
  await game.until("RewardBoxFrame");
  // The order is that in which they appear. The pause after the box gives a card's show time to
  // open before its count is read; if none comes, that count is zero and the wait ends at once.
  for (const view of ["RewardBoxFrame", "GoodsAwardAvatarFrame"]) {
    await game.until(async () => (await game.count(view)) === 0);
    await game.advance(500);
  }
}

journey(
  "a privilege card is bought, opened and claimed, and lasts; a cancelled payment changes nothing",
  async ({ game }) => {
    await game.login("ann");
    await game.gm("chapter 13");
    await game.tap("group_bargains");
    await game.tap("privilege_card");
    await game.tap("PrivilegeTopItem[1]");
    // The handler serves one dialog and then drops off, so it is set anew for each payment.
    answerPayment(game, "dismiss");
    await game.tap("PrivilegeCardView > buyBtn");
    await game.until("支付未完成");
    // The price is still on the button, so the client goes on treating the card as unbought.
    expect(await game.textOf("PrivilegeCardView > buyBtn")).toBe("68元");
    // A second tap too soon would count as a double one.
    await game.advance(600);

    answerPayment(game, "accept");
    await game.tap("PrivilegeCardView > buyBtn");
    await game.until("特权生效中");
    // The notice is awaited twice, once to come and once to go, so that the next tap isn't made
    // while it is still showing.
    await game.until("ActivedTipPop");
    await game.until(async () => (await game.count("ActivedTipPop")) === 0);
    // The same button now pays out instead of charging. The first tap brings the points to 680,
    // and the second adds 80 and makes 760.
    for (const points of [680, 760]) {
      await game.tap("PrivilegeCardView > buyBtn");
      await seeRewards(game);
      await game.until(async () => (await game.count("RewardBoxFrame")) === 0);
      expect(await held(game, Currency.point)).toBe(points);
    }

    // After a reload the client has to learn its state from the server again, so the card and the
    // claim below can't be leftovers of the page.
    await game.reload();
    await game.tap("group_bargains");
    await game.tap("privilege_card");
    await game.tap("PrivilegeTopItem[1]");
    expect(await game.textOf("PrivilegeCardView > tipTxt")).toBe("已累计领取1天");
    expect(await game.sees("PrivilegeCardView > buyBtn")).toBe(false);
  },
);

journey(
  "the first recharge is offered once to who lacks something, and always to who wants to pay",
  async ({ game }) => {
    await game.login("ann");
    // So early in the game the offer stays away and the list of sources opens directly. The same
    // call after chapter 10 brings the offer.
    await lack(game, SampleGoods.treasureChest);
    await game.tap("GoodsSourcePop > closeBtn");
    await game.gm("chapter 10");
    await lack(game, SampleGoods.treasureChest);
    await game.tap("FirstChargePop2 > closeBtn");
    // The offer was used up by the lack before, so this one gets the list of sources, although the
    // goods are different.
    await lack(game, Currency.point);
    await game.until("关卡宝箱");
    // The player stands at chapter 10 and this source opens at 15, so the row shows the condition
    // beside its name.
    expect(await game.texts("OutputItem[2]"), "a place that opens later says so").toEqual(["成就", "到达第15关开启"]);
    await game.tap("GoodsSourcePop > closeBtn");

    // Asking for points by the button isn't limited like a lack of goods: the offer comes on both
    // taps, even right after it was closed.
    await game.tap("pointBtn");
    await game.tap("FirstChargePop2 > closeBtn");
    await game.tap("pointBtn");
    await game.tap("FirstChargePop2 > getBtn");
    // Whoever asks again from the recharge page is led back to it.
    await game.tap("RechargeFrame > pointBtn");
    await game.tap("FirstChargePop2 > getBtn");
    answerPayment(game, "accept");
    await game.tap("RechargeItem[0] > buyBtn");
    await game.until("支付成功");
    // The points are there as soon as the payment is reported, before the reward box has been
    // waited for.
    expect(await held(game, Currency.point)).toBe(120);
    await seeRewards(game);
    await game.tap("RechargeFrame > closeBtn");

    await game.tap("group_bargains");
    await game.tap("first_charge");
    await game.tap("FirstChargePop2 > getBtn");
    await game.until("RewardBoxFrame");
    const [today] = tierPacks(6);
    // Asks the client whether the tier's first pack, the one just claimed, counts as taken.
    // Without such a pack the id falls back to 0.
    expect(await game.evaluate(({ App }, tid) => App.directBuy.getGoodPackageStatus(99, tid), today?.tid ?? 0)).toBe(
      true,
    );
  },
);

journey("a paid grade opens its gifts, and its reward is taken once", async ({ game }) => {
  await game.login("ann", { seed: (player) => player.runGmCommand("chapter 10") });
  // The command sets the grade outright and can lower it again. Grade 17 is shown as SV1, and
  // grade 2 afterwards as V2.
  await game.gm("vip 17");
  expect(await game.textOf("vipBtn > gradeTxt")).toBe("SV1");
  await game.gm("vip 2");
  await game.gm(`give ${Currency.point} 1000`);
  expect(await game.textOf("vipBtn > gradeTxt")).toBe("V2");
  await game.tap("vipBtn");
  expect(await game.textOf("Vipview > titleTxt")).toBe("VIP2礼包");
  expect(await hasDot(game, "Vipview > buyBtn")).toBe(true);
  await game.tap("Vipview > buyBtn");
  await seeRewards(game);
  // Of the 1000 points given, 910 are left, so the gift cost 90. The dot on the button goes with
  // the purchase.
  expect(await held(game, Currency.point)).toBe(910);
  expect(await hasDot(game, "Vipview > buyBtn")).toBe(false);
  await game.tap("特权");
  await game.tap("VipItem[1]");
  await game.tap("VipPowerView > claimBtn");
  await seeRewards(game);
  expect(await held(game, SampleGoods.goldPouch)).toBe(4);
});

journey("tickets bring VIP experience, and lead to the page that shows it", async ({ game }) => {
  await game.login("ann", { seed: (player) => player.runGmCommand("chapter 10") });
  await receive(game, VIP_TICKET, 6);
  await openTip(game, VIP_TICKET);
  // One tap uses the whole stack: of six tickets none is left, and the grade on the server has
  // become 1.
  await game.tap("sellBtn");
  await game.until("VipFrame");
  // The page opening isn't enough; the tip that led to it must also be out of sight.
  await game.until(async () => !(await game.sees("GoodsDetailsTipOpenFrame")));
  expect([await held(game, VIP_TICKET), await game.onServer((player) => profileOf(player).svip)]).toEqual([0, 1]);
});

journey("the first recharge offers itself away from fights, once a day, and to no VIP", async ({ game }) => {
  const isOffered = async () => {
    // Raises the client's own event instead of waiting for play to do so, which lets the same
    // question be put in different states.
    await game.evaluate(({ DispatcherManager, GEvent }) => DispatcherManager.dispatch(GEvent.OPEN_FIRST_CHARGE_POP));
    // A "no" means something only after the offer has had ample time to appear.
    await game.advance(6000);
    return game.sees("FirstChargePop2");
  };
  await game.login("ann", { seed: (player) => player.runGmCommand("chapter 12") });
  // On the shared arena map the offer is held back. It comes after the return to the chapter,
  // without the event being dispatched again.
  await game.evaluate(({ App }, map) => App.scene.enter(map, true), ArenaMap.Shared);
  expect(await isOffered()).toBe(false);
  await game.evaluate(({ App }) => App.scene.enterChapter());
  await game.until("FirstChargePop2", 10_000);
  await game.reload();
  // Today's offer has been shown, and a reload doesn't bring it back.
  expect(await isOffered()).toBe(false);

  await game.skip(DAY);
  await game.reload();
  // The new day would allow an offer, so the refusal here is due to the grade alone. Back at grade
  // 0, on the same day, the offer comes.
  await game.gm("vip 1");
  expect(await isOffered()).toBe(false);
  await game.gm("vip 0");
  expect(await isOffered()).toBe(true);
});

journey("a newcomer who has come far enough is greeted with the first recharge, once", async ({ game }) => {
  await game.login("ann", { popups: true, seed: (player) => player.runGmCommand("chapter 12") });
  await game.tap("LoginPopFunnyUI > closeBtn");
  // The first visit belongs to the other pop-up. Even well after that is closed the offer stays
  // away, and it greets the player on the next load.
  await game.advance(6000);
  expect(await game.sees("FirstChargePop2"), "after other news").toBe(false);
  await game.reload();
  await game.until("FirstChargePop2");
  await game.tap("FirstChargePop2 > closeBtn");
  // The greeting counts as the one offer for lacking goods, so this lack goes straight to the
  // sources.
  await lack(game, SampleGoods.treasureChest);
  await game.until("GoodsSourcePop");
});

journey(
  "once no newcomer, the player is greeted with the first recharge after a win in the camps",
  async ({ game }) => {
    // The days pass before the login, so the player enters the game with them already behind.
    await game.skip(5 * DAY);
    await game.login("ann", {
      popups: true,
      seed(player) {
        player.runGmCommand("chapter 12");
        // Writes the camp's record directly on the server, so no fight has to be played for the
        // offer to come.
        runs.of(player)[CampType.InfiniteExperience] = { l_: 1, hl_: 1, fw_: 1 };
      },
    });
    await game.until("FirstChargePop2", 10_000);
  },
);

journey("where paying is not allowed, nothing asks for money", async ({ game }) => {
  await game.login("veteran");
  const asksForMoney = async () => {
    const asking: string[] = [];
    const look = async (view: string) => {
      await game.advance(600);
      // Matches a text that ends in a price, such as "68元", or has 充值 followed by a price or at
      // its very end. A notice like "充值暂未开放" goes through, as other words follow 充值.
      if ((await game.texts(view)).some((text) => /\d元$|充值(\d+元|$)/.test(text))) asking.push(view);
    };
    await game.openFrame("ModelTargetFrame", 5);
    await look("ModelTargetFrame");
    await game.openFrame(UIConst.ONE_KILL_PACK);
    await look("OneKillPackFrame");
    await game.openFrame(UIConst.VIP);
    await look("VipFrame");
    await game.openFrame("ShareTaskFrame", "share_rebate");
    await look("ShareTaskFrame");
    await openTip(game, Currency.point);
    await look("GoodsDetailsTipFrame");
    await game.tap("GoodsDetailsTipFrame > closeBtn");
    await game.openFrame("LuckyDrawFrame");
    if (await game.sees("金狮卡")) asking.push("a card's draw");
    return asking;
  };
  const bossesOfNobles = async () => {
    await game.openFrame(UIConst.TASK, DailyTab.Schedule);
    // Its rows come in one after another.
    await game.advance(2000);
    return game.count("贵族首领");
  };
  // With paying still allowed, the five views and the card's draw make six. Without this count the
  // empty list further down would prove nothing, since the views might not have shown a price in
  // the first place.
  expect(await asksForMoney()).toHaveLength(6);
  expect(await bossesOfNobles()).toBeGreaterThan(0);

  // Passing false switches paying off in the client. No reload comes after it in this journey.
  await game.evaluate(({ App }) => App.platform.getIsOpenCharge(false));
  expect(await asksForMoney()).toEqual([]);
  expect(await bossesOfNobles()).toBe(0);
  await game.openFrame(UIConst.ATHENA_DEFEND);
  expect(await game.sees("AthenaDefendView > giftBtn")).toBe(false);
  // The marks of the supreme shop come with packs alone, whose pages are gone.
  await lack(game, Currency.supmark);
  expect((await game.texts("GoodsSourcePop")).filter((text) => text.endsWith("商店"))).toEqual([]);
});

journey("where paying is not allowed, a newcomer still tries the first privilege card", async ({ game }) => {
  await game.login("ann");
  await game.evaluate(({ App }) => App.platform.getIsOpenCharge(false));
  await game.gm("chapter 13");
  await game.tap("group_bargains");
  await game.tap("privilege_card");
  // The trial takes the place of a payment, so no dialog is answered here. The card then pays out
  // through buyBtn like a bought one.
  await game.tap("PrivilegeCardView > 免费体验");
  await game.until("特权生效中");
  await game.until("ActivedTipPop");
  await game.until(async () => (await game.count("ActivedTipPop")) === 0);
  await game.tap("PrivilegeCardView > buyBtn");
  await seeRewards(game);
  // Once the trial's reward is taken, a notice stands where a purchase would otherwise be offered,
  // and the button is gone.
  expect(await game.texts("PrivilegeCardView")).toContain("充值暂未开放");
  expect(await game.sees("PrivilegeCardView > buyBtn")).toBe(false);
});

journey("where paying is not allowed, the recharge page takes vouchers until they are used up", async ({ game }) => {
  await game.login("veteran");
  await receive(game, SIX_YUAN_TICKET);
  await game.evaluate(({ App }) => App.platform.getIsOpenCharge(false));
  await game.openFrame(UIConst.Shop, ShopTab.Recharge);
  // The page lists one item for the one voucher held.
  expect(await game.count("RechargeItem")).toBe(1);
  await game.tap("RechargeItem > buyBtn");
  // This is a question of the game itself. The voucher pays, so no browser dialog has to be
  // answered, and with it spent the list is empty.
  await game.tap("确定");
  await game.until(async () => (await game.count("RechargeItem")) === 0);
});
