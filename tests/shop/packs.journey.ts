/*
 * Follows packs from the moment they are offered until they are bought or claimed, in pop-ups,
 * lists and pages of their own. The journeys act as a player would where they can, and use GM
 * commands or the server for what would take long to reach. Results are read from the client's own
 * data after a reload wherever it matters that the server kept them.
 */
import { HOUR } from "@sandbox/server/runtime";
import { givePack } from "@sandbox/server/shop/packs";
import { expect, journey } from "@tests/driver";
import { hasDot, tapGrouped } from "@tests/support/steps";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { Currency } from "@/core/goods/currencies";
import { UIConst } from "@/core/ui/UIConst";
import { SMELT_PACK } from "@/items/bag/rules";
import { PackRequest, PushPackOp } from "@/shop/packs/protocol";
import { PackType } from "@/shop/packs/rules";

const DAILY_PACK = 74_301;

journey("the day's pack pops up once, counts down and is bought, and a timed one is next", async ({ game }) => {
  await game.login("veteran", { popups: true });
  await game.tap("LoginPopFunnyUI > closeBtn");
  await game.reload();
  await game.until("PushPackFrame");
  // Seconds are left out of the comparison, as they run on while the page loads.
  expect(await game.textOf("PushPackFrame > timeTxt")).toContain("14时00分");
  const reports = (await game.requests(PackRequest.pushPack)).filter(([op]) => op === PushPackOp.Popped);
  // The client tells the server which pack it has popped up. Exactly one such report, with the
  // pack's id, is expected.
  expect(reports).toEqual([[PushPackOp.Popped, DAILY_PACK]]);

  const points = () => game.evaluate(({ App }, tid) => App.goods.getCountByTId(tid), Currency.point);
  const before = await points();
  expect(await hasDot(game, "PushPackFrame > buyBtn")).toBe(true);
  await game.tap("PushPackFrame > buyBtn");
  await game.tap("BaseAlert > yesBtn");
  await game.until("已购买");
  // The veteran starts with points already, so the price of 60 is checked against the count from
  // before.
  expect(await points()).toBe(before - 60);

  await game.reload();
  await game.until("PushPackFrame");
  // The bought pack no longer comes up; the text belongs to another one, which has taken its
  // place.
  expect(await game.textOf("PushPackFrame > descLab")).toBe("行万里路，先备行囊");
});

journey("the packs on offer give way to the screens that they lead to", async ({ game }) => {
  await game.login("ann");
  await game.gm("chapter 20");
  await tapGrouped(game, "group_bargains", "push_pack");
  await game.advance(800);
  // Pulls the list upwards to bring its later rows into reach. The pauses let the list settle
  // before and after.
  await game.drag("PushPackItem[3]", { y: -300 });
  await game.advance(800);
  await game.tap("PushPackListPop > 炼妖战令");
  await game.tap("FuLiGuanFrame > closeBtn");

  // The first pack led away to another frame, so the list is opened anew.
  await tapGrouped(game, "group_bargains", "push_pack");
  await game.tap("PushPackListPop > 每日精进礼包");
  await game.tap("PushPackFrame > buyBtn");
  await game.tap("BaseAlert > yesBtn");
  // The purchase was confirmed, but ann can't pay for it. She is led to the first recharge and
  // from there to the recharge page.
  await game.tap("FirstChargePop2 > getBtn");
  await game.tap("RechargeFrame > closeBtn");
});

journey("a new player claims a reward of the week each day, and a jade pack once", async ({ game }) => {
  await game.login("ann");
  await game.gm("chapter 15");
  await game.gm(`give ${Currency.point} 100`);
  await tapGrouped(game, "group_gifts", "week_pack");
  // The quick second tap must not claim another reward. The text that follows says when the next
  // one is due.
  await game.doubleTap("WeekNormalView > getBtn");
  await game.until(/后可领取/);
  // Fourteen hours are enough to reach the next day, the same span that the day's pack counts down
  // from above.
  await game.skip(14 * HOUR);
  await game.reload();
  // The spread turns the client's record into a plain object, which evaluate can hand back and
  // toEqual can compare.
  expect(await game.evaluate(({ App }) => ({ ...App.wp.weekPackData }))).toEqual({ ld: 2, os: 1, vs: 0 });

  await game.openFrame("XianYuPackFrame");
  await game.until("CallingPackItem[0] > buyBtn");
  expect(await hasDot(game, "CallingPackItem[0] > buyBtn")).toBe(true);
  await game.doubleTap("CallingPackItem[0] > buyBtn");
  await game.reload();
  // 100 points less the 60 for one pack leave 40, and the client has no pack of that type left to
  // show.
  expect(await game.evaluate(({ App }) => [App.playerVo.point, App.xx.getDisplayTempVec(26).length])).toEqual([40, 0]);
});

journey("the one-kill cards turn both ways, and the free pack leaves its dot with its button", async ({ game }) => {
  await game.login("ann");
  await game.gm("chapter 10");
  await game.openFrame(UIConst.ONE_KILL_PACK);
  // Two turns to the right and one to the left end one card past the start, so both arrows are
  // used and the card has changed.
  for (const arrow of ["rightBtn", "rightBtn", "leftBtn"]) {
    await game.tap(`OneKillPackView > ${arrow}`);
    await game.advance(500);
  }
  expect(await game.textOf("OneKillCard > buyBtn")).toBe("6元");
  await game.tap("togs0");
  await game.advance(500);
  await game.tap("OneKillCard > buyBtn");
  await game.until("已领取");
  // The free pack brought 10 points to a player who had none, and the status behind the dot is
  // back at 0.
  expect(await game.evaluate(({ App }) => [App.playerVo.point, App.okp.getAllBuyStatus()])).toEqual([10, 0]);
});

journey("a swipe beside its figure turns to the next offer", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ App }) => void App.ui.showPopup("DirectBuyGiftPop"));
  await game.until("DirectBuyGiftPop > rightBtn");
  const offer = () => game.textOf("DirectBuyGiftPop > descLab");
  const first = await offer();
  const arrow = await game.locate("DirectBuyGiftPop > rightBtn");
  // Starts 50 to the left of the arrow, so that the movement is taken as a swipe and not as a tap
  // on the button.
  await game.drag({ x: arrow.x - 50, y: arrow.y }, { x: -120 });
  expect(await offer()).not.toBe(first);
});

journey("a pet that was bought before the pets open says when they do", async ({ game }) => {
  await game.login("ann");
  await game.gm("chapter 5");
  await game.gm("vip 3");
  await game.onServer((player) => {
    // SMELT_PACK counts from one and the list from zero, so pack 1 would be found at index 0.
    const pack = IndulgenceGiftCate.instance.getMasTypeTempByMas(PackType.Camp)[SMELT_PACK - 1];
    if (pack) givePack(player, pack);
  });
  // The pack was given behind the client's back, which learns of it by loading again.
  await game.reload();
  await game.tap("bagBtn");
  await game.tap("BagFrame > 熔炼");
  await game.tap("查看灵宠");
  // The player is at chapter 5 and pets open at 10, so the link answers with that chapter and
  // leaves the frame closed.
  await game.until(/第10关/);
  expect(await game.sees("PetFrame")).toBe(false);
});
