/*
 * Follows two players from a first look at a card to friendship, presents, private talk and
 * blocking, then a married player's private chat and a sparring match with a friend. The clients
 * do the tapping, while marriage, captivity and the spouse's call are arranged beforehand. Each
 * step starts from the window that the one before left open, so the order of taps matters.
 */
import { partnerOf } from "@sandbox/server/couple/couples";
import { found } from "@sandbox/server/runtime";
import { sayIn } from "@sandbox/server/social/chat/rooms";
import { senderOf } from "@sandbox/server/social/chat/sender";
import { circle } from "@sandbox/server/social/friends/circle";
import { residents } from "@sandbox/server/social/people/people";
import { bind, isBound } from "@sandbox/server/warband/factory/bonds";
import { beMarried } from "@tests/couple/beMarried";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { UIConst } from "@/core/ui/UIConst";
import { ChatType } from "@/social/chat/ChatType";
import { CALL_FOR_RESCUE } from "@/warband/factory/protocol";

const GIFT = 300131725;

/**
 * Both players get three presents to give, though only bob sends one.
 */
async function enter(game: Game, openId: string): Promise<void> {
  await game.login(openId);
  await game.gm("unlock");
  await game.gm(`give ${GIFT} 3`);
}

journey("two players become friends, talk in private and give presents", async ({ game: ann, newGame }) => {
  await enter(ann, "ann");
  const bob = await newGame();
  await enter(bob, "bob");
  const bobId = await bob.evaluate(({ App }) => App.playerVo.uid);

  // The two have no list in common yet, so ann opens bob's card by the uid read from his client.
  await ann.evaluate(({ App }, uid) => App.chat.showPlayerInfoByUid(uid), bobId);
  await ann.advance(500);
  expect(await ann.sees("bob")).toBe(true);
  await ann.tap("BasicInfoView > addBtn");
  // Object.keys gives strings, hence the conversion of the uid.
  expect(await ann.onServer((player) => Object.keys(circle.of(player).friends))).toEqual([String(bobId)]);

  await bob.tap("group_social");
  await bob.tap("friend");
  // Ann's step entered bob in her own circle only. He finds her under 关注, adds her in turn, and
  // then picks her from his friends to give a present.
  await bob.tap("关注");
  await bob.tap("AttentionItem > addBtn");
  await bob.tap("好友");
  await bob.tap("FriendListItem > giftBtn");
  await bob.tap("FriendGiftItem[0] > sendBtn");
  await bob.tap("FriendGiftPop > closeBtn");

  await ann.tap("BasicInfoView > chatBtn");
  await ann.type("ChatInputBar > input", "<b>[name]</b> 多谢");
  await ann.tap("sendBtn");
  expect(await ann.sees("<b>[name]</b> 多谢")).toBe(true);

  // The private line has to outlast a reload of the receiver's client.
  await bob.reload();
  await bob.tap("otherBtn");
  expect(await bob.sees("<b>[name]</b> 多谢")).toBe(true);
  await bob.type("ChatInputBar > input", "不客气");
  await bob.tap("sendBtn");
  expect(await ann.sees("不客气")).toBe(true);
  await bob.tap("ChatItemView[0] > head");
  expect(await bob.sees("BasicInfoView > blackBtn")).toBe(true);
  // The card was opened from the private chat itself, so it offers blocking but no way to a chat.
  expect(await bob.sees("BasicInfoView > chatBtn")).toBe(false);

  await ann.openFrame("FriendFrame");
  expect(await ann.sees("好感：5")).toBe(true);
  await ann.tap("礼物");
  expect(await ann.sees("bob送来了桃花枝")).toBe(true);

  await ann.tap("好友");
  await ann.tap("FriendListItem > head");
  await ann.tap("BasicInfoView > blackBtn");
  await ann.tap("BasicInfoView > chatBtn");
  // Once bob is blocked, the button brings a notice instead of opening the chat.
  expect([await ann.sees(/取消屏蔽后方可私聊/), await ann.sees("ChatFrame")]).toEqual([true, false]);

  // Where paying is not allowed, the chat has no private tab to lead to.
  await ann.evaluate(({ App }) => App.platform.getIsOpenCharge(false));
  await ann.tap("PlayerInfoAlert > closeBtn");
  await ann.tap("FriendListItem > head");
  // Waits for a button that does appear, so that the missing chatBtn cannot be mistaken for a card
  // still loading.
  await ann.until("BasicInfoView > blackBtn");
  expect(await ann.sees("BasicInfoView > chatBtn")).toBe(false);
});

journey("a first line to the spouse leaves the player in that conversation", async ({ game }) => {
  await game.login("veteran");
  await beMarried(game);
  await game.openFrame(UIConst.CHAT);
  await game.tap("私聊");
  await game.tap("FriendWindowItem[0]");
  await game.type("ChatInputBar > input", "别来无恙");
  await game.tap("sendBtn");
  expect(await game.sees("别来无恙")).toBe(true);
  // Sending must also select the conversation: the current chat's uid has to be the partner's.
  expect(await game.evaluate(({ App }) => App.friend.curChatUid === App.cp.cpInfo.partner)).toBe(true);
});

journey("a captive spouse's call leads to the private chat, from where the player can follow it", async ({ game }) => {
  await game.login("veteran");
  await beMarried(game);
  await game.onServer((player) => {
    const spouse = found(partnerOf(player), "not married");
    // A master must be somebody other than the spouse and not be bound himself. He is needed only
    // if the spouse is still free; an existing bond is left as it is.
    const master = residents(player.world).find((person) => person.id !== spouse.id && !isBound(person));
    if (!isBound(spouse)) bind(spouse, found(master, "no master"));
    const line = { ...senderOf(spouse), op: ChatType.CHANNEL_11, item: { jt: CALL_FOR_RESCUE } };
    sayIn(player.world, { key: "couple", members: [player] }, line);
  });
  await game.closeFrame("CpFrame");
  await game.tap("otherBtn");
  const { x, y } = await game.locate("ChatItemView[0] > text");
  // The tap goes 30 to the right of the located point, because it has to hit the words of the call
  // within the line.
  await game.tap({ x: x + 30, y });
  await game.until("BlackFactoryChatRescuePop");
  // Once the call has been followed, it may not stay pending in the client.
  expect(await game.evaluate(({ App }) => App.friend.callingSpouse)).toBeUndefined();
});

journey("a player spars with a friend, and the world hears how it went", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame("FriendFrame");
  await game.tap("FriendListItem[0] > funBtn");
  await game.tap("切磋");
  // The fight may end either way, so both result frames count as its end.
  const isOver = async () => (await game.sees("PvPWinFrame")) || (await game.sees("PvPLoseFrame"));
  await game.until(isOver, 200_000);
  // Read before the frame is closed, since the outcome decides which of the two lines the world
  // must have heard.
  const won = await game.sees("PvPWinFrame");
  await game.tap("closeBtn");
  await game.until("FriendFrame", 30_000);
  await game.reload();
  await game.tap("ChatStrip");
  expect(await game.sees(won ? /^云游剑仙与好友.+切磋，技高一筹！/ : /^云游剑仙与好友.+切磋，惜败一招！/)).toBe(true);
});
