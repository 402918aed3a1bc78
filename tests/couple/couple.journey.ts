/*
 * Plays the couple's life through the client: courtship and parting between two players, the
 * spirit's stages for a single one, asking friends, and the offer of token packs. Taps drive the
 * interface, while GM commands and onServer set up what would take long to earn and read the
 * server's own record. Where two players take part, an act of one is checked on the screen of the
 * other, so the order of their steps matters.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { charge } from "@sandbox/server/core/goods/inventory";
import { coupleOf } from "@sandbox/server/couple/couples";
import { isStageDone } from "@sandbox/server/couple/npc";
import { HOUR } from "@sandbox/server/runtime";
import { givePack } from "@sandbox/server/shop/packs";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { closeRewards } from "@tests/pve/worldSteps";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { GoodsReason } from "@/core/goods/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { MARRIAGE_PACKS } from "@/couple/packs/rules";
import { RingType } from "@/couple/ring/protocol";
import { BETROTHAL_TOKEN } from "@/couple/wall/rules";

async function enter(game: Game, openId: string): Promise<void> {
  await game.login(openId);
  await game.gm("unlock");
}

/**
 * Works from the main screen, so it is needed again after a reload.
 */
async function openCouple(game: Game): Promise<void> {
  await game.tap("group_social");
  await game.tap("cp_bottom");
}

journey("two players marry by a post, see each other, and part after two hours", async ({ game: ann, newGame }) => {
  await enter(ann, "ann");
  await ann.gm(`give ${BETROTHAL_TOKEN} 1`);
  const bob = await newGame();
  await bob.login("bob");

  await openCouple(ann);
  await ann.tap("CpFrame > taskBtn");
  // Without a partner the tasks only bring up a notice asking the player to marry first.
  expect(await ann.sees("请先结为仙侣")).toBe(true);
  await ann.tap("wallBtn");
  await ann.tap("goBtn");
  // The tags are typed on purpose: the other player must later read them as plain characters, not
  // as formatting.
  await ann.type("CpReleaseInfoFrame > contentTxt", "<b>愿得一人心</b>");
  await ann.tap("sendBtn");
  expect(await ann.sees("CpReleaseInfoFrame")).toBe(false);

  await bob.tap("ChatStrip");
  // The link in the chat is hit by its position. The first tap meets the notice of the level
  // needed, and the same tap after the unlock opens the post.
  const answer = () => bob.tap({ x: 418, y: 726 });
  await answer();
  expect(await bob.sees("到达第24关开启"), "a newcomer reads of it too").toBe(true);
  await bob.gm("unlock");
  await answer();
  expect(await bob.sees("“<b>愿得一人心</b>”")).toBe(true);
  await bob.tap("proposeBtn");

  // The wall covers the button for invitations and has to go before the proposal can be accepted.
  await ann.tap("NewCpWallFrame > closeBtn");
  await ann.tap("inviteBtn");
  await ann.tap("SuitorItem > acceptBtn");
  await ann.advance(4000);
  // The pairs are constant tuples, so that game and partner keep their separate types in the loop.
  for (const [game, partner] of [
    [ann, "bob"],
    [bob, "ann"],
  ] as const) {
    expect(await game.textOf("CpView > partnerNameTxt")).toBe(partner);
    expect(await game.textOf("CpView > partnerOnlineTxt")).toBe("在线");
  }

  // Only ann gets ring goods. Bob therefore reads level 0 for his own ring and level 1 for hers.
  await ann.gm(`give ${itemOf(RingType.Ring)} 3`);
  await ann.tap("ringBtn");
  await ann.tap("onekeyBtn");
  await ann.tap("okBtn");
  await bob.tap("tokenBtn");
  expect([await bob.textOf("ownRing"), await bob.textOf("partnerRing")]).toEqual(["0级", "1级"]);
  await bob.tap("partnerRing");
  expect(await bob.sees("ann的同心戒")).toBe(true);
  await bob.tap("CpTipsFrame > closeBtn");
  await bob.tap("CpTokenPop > ringBtn");
  // The button must close the popup as well as open the ring frame; checking the frame alone would
  // miss a popup left behind.
  expect([await bob.sees("CpTokenPop"), await bob.sees("CpRingFrame")]).toEqual([false, true]);

  await ann.reload();
  await openCouple(ann);
  await ann.tap("divorceBtn");
  await ann.tap("CpDivorceFrame > divorceBtn");
  // A 时辰 is two hours, so this first attempt is refused and the one after the skip goes through.
  expect(await ann.sees("新婚不足一个时辰，月老请二位再想一想")).toBe(true);
  await ann.skip(2 * HOUR);
  // Bob opens the token popup before the divorce, so that the last check can tell that the parting
  // closed it.
  await bob.tap("CpRingFrame > closeBtn");
  await bob.tap("tokenBtn");
  await ann.tap("CpDivorceFrame > divorceBtn");
  await ann.tap("yesBtn");
  // The server's record is checked before the screen, which tells a divorce that failed from a
  // view that was not refreshed.
  expect(await ann.onServer((player) => coupleOf(player) === undefined)).toBe(true);
  expect(await ann.textOf("CpView > partnerNameTxt")).toBe("尚无仙侣");
  expect(await ann.sees("CpView > attrBtn"), "the ring stays with her").toBe(true);
  expect([await bob.sees(/ann已与你和离/), await bob.sees("CpTokenPop")]).toEqual([true, false]);
});

journey("a single player hears the spirit's story, wins her stage and has the couple's tasks", async ({ game }) => {
  // Stories are switched on here, since the spirit's tale is what leads into the fight.
  await game.login("veteran", { stories: true });
  await game.tap("cp_npc");
  await game.until("CpNpcForceTextView", 20_000);
  await game.until(() => game.peek(({ App }) => App.scene.sceneType === 72), 60_000);
  await game.until(() => game.onServer((player) => isStageDone(player, 1)), 60_000);
  // No wait stands between the two checks: once stage 1 is done, stage 2 has to be done as well.
  expect(await game.onServer((player) => isStageDone(player, 2))).toBe(true);
  await game.until("CpFrame", 30_000);
  await game.tap("taskBtn");
  expect(await game.count("ClaimRow")).toBe(5);

  await game.tap("cpBtn");
  await game.tap("helpBtn");
  await game.tap("CpNpcHelpFrame > goBtn");
  await game.until(() => game.peek(({ App }) => App.scene.sceneType === 72), 60_000);
  expect(await game.sees("CpNpcHelpFrame")).toBe(false);
  // Stage 3 takes a second trip, this time by way of the spirit's help frame, which must be closed
  // once the scene has been entered.
  await game.until(() => game.onServer((player) => isStageDone(player, 3)), 60_000);
});

journey("a friend who has been asked stays marked as such, also after a reload", async ({ game }) => {
  await game.login("veteran");
  // The first round asks a friend and reloads; the second asks nobody, so the mark it finds must
  // have been stored.
  for (const isFirst of [true, false]) {
    await game.openFrame(UIConst.CPFRAME);
    await game.tap("inviteFriendBtn");
    if (isFirst) await game.tap("FriendToAsk[0] > addBtn");
    await game.until("FriendToAsk > 已求亲", 3000);
    expect(await game.count("FriendToAsk > 求亲")).toBeGreaterThan(0);
    if (isFirst) await game.reload();
  }
});

journey("whoever has used up a pack of tokens and is no noble finds the other packs", async ({ game }) => {
  await game.login("ann");
  await game.gm("chapter 60");
  await game.onServer((player) => {
    // The first pack is given and one token taken away afterwards, which leaves the pack used and
    // its token spent.
    const [first] = IndulgenceGiftCate.instance.getMasTypeTempByMas(MARRIAGE_PACKS);
    if (first) givePack(player, first);
    charge(player, [{ tid: BETROTHAL_TOKEN, count: 1 }], GoodsReason.Quiet);
  });
  await closeRewards(game);
  await game.openFrame(UIConst.CPFRAME);
  // Starts from the couple's frame and leaves the popup open, so the caller closes it before
  // asking again.
  const packsOffered = async () => {
    await game.tap("wallBtn");
    await game.tap("marryBtn");
    await game.until("MarriagePackPop", 3000);
    return game.count("MarraigeBtn");
  };
  expect(await packsOffered()).toBe(3);
  await game.tap("MarriagePackPop > closeBtn");
  // Passing false puts the client where paying is not allowed; of the three packs offered before,
  // one remains.
  await game.evaluate(({ App }) => App.platform.getIsOpenCharge(false));
  expect(await packsOffered(), "where paying is not allowed").toBe(1);
});
