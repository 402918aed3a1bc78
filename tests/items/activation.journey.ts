/*
 * Tests the shows that celebrate something newly activated: their order, what ends them, and what
 * they say. The first journey starts shows directly in the page, while the others bring them about
 * through play, by a new chapter or by using goods from the bag. Shows wait in a queue, so the
 * next one comes only when the one before it has been closed.
 */
import { TitleGoods } from "@sandbox/content/cultivation/titles";
import { updateProfile } from "@sandbox/server/core/player/profile";
import { expect, journey } from "@tests/driver";
import { receive } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { openTip } from "./tipSteps";

/** What activates the chat frame 竹露清风, and raises it. */
const CHAT_FRAME = 500530942;
/** The same for the title 御兽仙君. */
const TITLE = TitleGoods.beastFriend;

journey("activation shows take turns, and each waits for a tap", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ showEmoticon }) => {
    // Both are asked for in the same moment, so the second has to wait for the first to be tapped
    // away.
    showEmoticon(1, "微笑");
    showEmoticon(2, "大笑");
  });
  await game.until("closeTxt");
  expect(await game.sees("大笑")).toBe(false);
  await game.tap("closeTxt");
  await game.until("大笑");
  await game.until("closeTxt");
  await game.tap("closeTxt");
  await game.advance(1000);
  // After the last show nothing may be left marked as open.
  expect(await game.evaluate(({ App }) => App.guide.isShowPop)).toBe(false);
});

journey("a skill that the road teaches is shown, and flies to its button by itself", async ({ game }) => {
  await game.login("ann", { popups: true });
  await game.onServer((player) => updateProfile(player, { chapter: 2 }));
  await game.until("CardAndSkillActivityFarme");
  // Nobody taps here: five seconds are enough for the show to end by itself.
  await game.advance(5000);
  expect(await game.sees("CardAndSkillActivityFarme")).toBe(false);
});

journey("a chat frame is celebrated when it is new, and not when it is raised", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame(UIConst.BAG);
  // The same goods are used twice by the same steps. The first use activates the frame and is
  // celebrated, and the second raises it without a show.
  for (const isNew of [true, false]) {
    await receive(game, CHAT_FRAME);
    await game.advance(600);
    await openTip(game, CHAT_FRAME);
    await game.tap("sellBtn");
    await game.advance(1000);
    expect(await game.sees("CardAndSkillActivityFarme")).toBe(isNew);
    if (!isNew) continue;
    expect(await game.textOf("CardAndSkillActivityFarme > attrTxt")).toBe("生命+200\n攻击+10");
    expect(await game.textOf("CardAndSkillActivityFarme > descTxt")).toBe("战力：200");
    await game.until("closeTxt");
    await game.tap("closeTxt");
  }
  await game.closeFrame(UIConst.BAG);
  await game.advance(1000);
  expect(await game.sees("GoodsAwardAvatarFrame"), "its token is no longer news").toBe(false);
});

journey("a title used from the bag tells of all that it gives, and is presented once", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame(UIConst.BAG);
  await receive(game, TITLE);
  await openTip(game, TITLE);
  expect(await game.textOf("contentTxt[0]"), "both of its records").toBe("生命+1200\n攻击+180");
  await game.tap("sellBtn");
  await game.until("closeTxt");
  // Exactly one, although the title is both used from the bag and newly gained.
  expect(await game.count("AppellActivityFrame")).toBe(1);
  expect(await game.sees("战力：2400"), "as much as its tip says, and as the player gains").toBe(true);
  await game.tap("closeTxt");
  await game.advance(1000);
  expect(await game.sees("AppellActivityFrame")).toBe(false);
});
