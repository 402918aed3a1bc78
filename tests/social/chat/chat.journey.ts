/*
 * Drives the chat through its buttons and checks what the players then see, from world lines
 * between two clients to the band's tab, frames and emoticons. States that would take long to
 * reach by tapping are set up beforehand through gm commands, received items or onServer. The
 * steps share one open screen and one clock, so a moved wait or tap changes what the later checks
 * find.
 */
import { portraits } from "@sandbox/server/role/portraits";
import { DAY, found } from "@sandbox/server/runtime";
import { allBands, enrol } from "@sandbox/server/warband/bands";
import { part, settle } from "@sandbox/server/warband/membership";
import { expect, journey } from "@tests/driver";
import { receive, tapForPower } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { RoleTab } from "@/role/frame/RoleTab";
import { PortraitPart } from "@/role/personalize/protocol";
import { closeActivationShow } from "../../items/tipSteps";

/**
 * Holds markup and brackets, which must reach the other player's screen just as they were typed.
 */
const TYPED = "<b>[name]</b> 你好";

journey("two players talk in the world, and one shuts the other out", async ({ game, newGame }) => {
  await game.login("ann");
  await game.gm("unlock");
  await game.tap("ChatStrip");
  await game.type("ChatInputBar > input", TYPED);
  await game.tap("sendBtn");
  // On this first day the line is refused with a reason that names the second day; the skip of a
  // DAY below gets past it.
  expect(await game.sees(/开服第2天/)).toBe(true);

  await game.skip(DAY);
  const bob = await newGame();
  await bob.login("bob");
  await bob.gm("unlock");
  await bob.tap("ChatStrip");

  await game.type("ChatInputBar > input", TYPED);
  await game.tap("sendBtn");
  expect(await bob.sees(TYPED)).toBe(true);
  expect(await game.textOf("ChatInputBar > input")).toBe("");

  await game.type("ChatInputBar > input", "再说一句");
  await game.tap("sendBtn");
  expect(await game.sees(/发言太快/)).toBe(true);
  // The refused line has to stay in the input: the last tap on sendBtn in this journey sends it
  // without typing it again.
  expect(await game.textOf("ChatInputBar > input")).toBe("再说一句");
  await game.advance(5000);
  await game.tap("emoticonBtn");
  await game.tap("EmoticonItemView[0]");

  // After the reload bob's client starts empty, so the line he sees again must have come from the
  // server.
  await bob.reload();
  await bob.tap("ChatStrip");
  expect(await bob.sees(TYPED)).toBe(true);
  // The newest line is the last one: with four on the screen its index is 3.
  const head = `ChatItemView[${(await bob.count("ChatItemView")) - 1}] > head`;
  // Each tap on the head turns the menu on or off. The odd number of taps leaves it open for the
  // choice that follows.
  for (const isOpen of [true, false, true]) {
    await bob.tap(head);
    expect(await bob.sees("屏蔽此人")).toBe(isOpen);
  }
  await bob.tap("屏蔽此人");
  // Shutting somebody out also removes the lines that were already on the screen.
  expect(await bob.sees(TYPED)).toBe(false);
  await game.advance(5000);

  // Whoever reads further up stays there until he speaks himself.
  await game.drag("TaleView", { y: 600 });
  await bob.type("ChatInputBar > input", "借过");
  await bob.tap("sendBtn");
  expect([await game.sees("借过"), await bob.sees("借过")]).toEqual([false, true]);
  await game.tap("sendBtn");
  // The speaker sees the line once, and bob, who has shut the speaker out, does not get it.
  expect([await game.count("再说一句"), await bob.count("再说一句")]).toEqual([1, 0]);
});

journey("each channel says beforehand all that a newcomer lacks to speak there", async ({ game }) => {
  await game.login("ann");
  await game.gm("chapter 8");
  await game.tap("ChatStrip");
  // Gives false if the input is not a TextInput, which then fails the match below.
  const hint = () =>
    game.evaluate(({ find, TextInput }) => {
      const input = find("ChatInputBar > input");
      return input instanceof TextInput && input.placeholder;
    });
  for (const [tab, reason] of [
    ["世界", /^到达第10关且开服第2天且.*第28关可发言$/],
    ["本服", /^到达第10关且转生达到.*重且.*第12关可发言$/],
    ["私聊", /^到达第10关且.*第12关可私聊$/],
  ] as const) {
    await game.tap(`tabRow > ${tab}`);
    await game.advance(1000);
    expect([await hint(), await game.sees(/来说第一句/)]).toEqual([expect.stringMatching(reason), false]);
  }
});

/**
 * Serves twice: it completes the item's number, 500530942, and is the frame expected in the line
 * sent to the world.
 */
const FRAME = 2;

journey(
  "the band's tab comes with the band, and whoever is sent away is told why nobody hears him",
  async ({ game }) => {
    await game.login("veteran");
    await game.tap("ChatStrip");
    // The player joins while the chat is already open, so the tab has to appear without a reload.
    await game.onServer((player) => {
      const band = found(allBands(player.world)[0], "no band");
      enrol(band, player);
      settle(band, player);
    });
    await game.tap("teamBtn");
    // Leaves the band behind the back of the open tab; the line typed next is refused and kept in
    // the input.
    await game.onServer((player) => part(found(allBands(player.world)[0], "no band"), player));
    await game.type("ChatInputBar > input", "还在吗");
    await game.tap("sendBtn");
    expect(await game.sees("加入战队后即可发言")).toBe(true);
    expect(await game.textOf("ChatInputBar > input")).toBe("还在吗");
  },
);

journey("a chat frame is made, worn and shown to the world", async ({ game }) => {
  await game.login("veteran");
  await receive(game, 500530940 + FRAME);
  await game.openFrame(UIConst.ROLE, RoleTab.ChatFrames);
  await game.tap("竹露清风");
  await tapForPower(game, "raiseBtn");
  await closeActivationShow(game, "竹露清风");
  await game.tap("useBtn");
  await game.tap("showBtn");
  await game.tap("yesBtn");
  await game.reload();

  await game.tap("ChatStrip");
  // Lines without an item kind are filtered out, so the first one left is the frame that was
  // shown.
  const [line] = await game.evaluate(({ App }) => App.chat.chatList.filter(({ item }) => item?.mt));
  expect(line).toMatchObject({ cfrm: FRAME, item: { mt: PortraitPart.ChatFrame, st: FRAME, gr: 1 } });
  expect(await game.sees(/竹露清风/)).toBe(true);
});

/** The first of the kittens, and what unlocks it. */
const KITTEN = { sonType: 101, token: 500531061 };

journey("an emoticon is unlocked where it is sent", async ({ game }) => {
  await game.login("veteran");
  await receive(game, KITTEN.token);
  await game.advance(3000);
  await game.tap(/^激活后生效，点击任意位置继续/);
  await game.tap("ChatStrip");
  await game.tap("emoticonBtn");
  await game.tap("喵喵");
  await game.tap("BigEmotionItemView[0]");
  await game.until("CardAndSkillActivityFarme");
  const owned = await game.onServer((player) => portraits.of(player)[PortraitPart.Emoticon]);
  expect(owned).toEqual({ [KITTEN.sonType]: 1 });
});
