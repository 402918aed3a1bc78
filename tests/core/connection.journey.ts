/*
 * Breaks the link between client and server in several ways and checks what survives. A dropped
 * link loses requests made meanwhile but catches up on the server's changes, while a brief cut
 * loses neither. Frames opened during a cut must fill up after the next login, typed text must
 * stay, and a second login must end the first for good. Gold serves as the measure, as each order
 * changes it by a distinct amount.
 */
import { DAY } from "@sandbox/server/runtime";
import { expect, type Game, journey } from "@tests/driver";
import { foundBand } from "@tests/warband/bandSteps";
import { GmRequest } from "@/core/common/gmProtocol";
import { Currency } from "@/core/goods/currencies";
import { LinkPush, LinkRequest } from "@/core/net/wire";
import { FriendRequest } from "@/social/friends/protocol";
import { FactoryRequest } from "@/warband/factory/protocol";

const REPLACED_NOTICE = "你的账号已在别处登录";
/** Longer than the wait before the first two attempts to reconnect, which runs in real time. */
const RETRY_WINDOW_MS = 2000;

const goldOf = (game: Game) => game.evaluate(({ App }, tid) => App.goods.getCountByTId(tid), Currency.gold);
const linkState = (game: Game) => game.evaluate(({ App }) => App.socket.state);

/**
 * Goes through the client's own socket, so it shares the fate of the link, unlike game.gm, which
 * still gets through while the link is down.
 */
const askForGold = (game: Game, amount: number) =>
  game.evaluate(({ App }, { id, text }) => App.socket.sendArgs(id, text), {
    id: GmRequest.run,
    text: `give '${Currency.gold}' '${amount}'`,
  });

journey("after a dropped link the game catches up and goes on, without starting over", async ({ game }) => {
  await game.login("veteran");
  const gold = await goldOf(game);
  // Added after the login, so the event of the login itself is not reported, but a repeat during
  // the catching up is.
  await game.evaluate(({ DispatcherManager, GEvent }) =>
    DispatcherManager.addListener(GEvent.SEND_OVER, () => console.error("The login pop-ups would show again")),
  );

  await game.dropLink();
  expect(await game.sees("linkNotice")).toBe(true);
  // This one piece of gold is lost with the link: the total later rises by 20 and not by 21.
  await askForGold(game, 1);
  await game.gm(`give ${Currency.gold} 20`);
  expect(await goldOf(game)).toBe(gold);

  await game.restoreLink();
  expect(await game.sees("linkNotice")).toBe(false);
  expect(await goldOf(game)).toBe(gold + 20);
  await askForGold(game, 300);
  expect(await goldOf(game)).toBe(gold + 320);
});

journey("a link that breaks briefly costs neither what was asked nor what was answered", async ({ game }) => {
  await game.login("veteran");
  const gold = await goldOf(game);
  // The cut falls on the order for 1 gold, and the order for 20 is made while the link is down.
  // Both must count exactly once, which makes 21.
  await game.planCut({ at: "request", only: [GmRequest.run], pushesAfter: 0, isBrief: true });
  await askForGold(game, 1);
  expect(await game.sees("linkNotice")).toBe(true);
  await askForGold(game, 20);
  expect(await goldOf(game)).toBe(gold);

  await game.restoreLink();
  expect(await game.sees("linkNotice")).toBe(false);
  expect(await goldOf(game)).toBe(gold + 21);
  // The one welcome is that of the login, so the link was taken up again without a new session.
  expect(await game.pushes(LinkPush.welcome)).toHaveLength(1);
});

journey("whatever opens as its session is lost gets its content from the next one", async ({ game }) => {
  await game.login("veteran");
  // The cut is planned before the opening, so that it falls on the very request the opening sends.
  // The check that the game is offline proves that the request was made; without it a journey
  // could pass with no cut at all.
  const openAmidCut = async (request: number, open: () => Promise<void>) => {
    await game.planCut({ at: "request", only: [request] });
    await open();
    expect(await game.isOnline()).toBe(false);
    await game.restoreLink();
  };

  await game.openFrame("FriendFrame");
  await openAmidCut(FriendRequest.list, () => game.tap("推荐"));
  await game.until("ReconmandFriendItem[0]");
  await game.tap("好友");
  await game.tap("FriendListItem[0] > funBtn");
  await openAmidCut(FriendRequest.compare, () => game.tap("战力对比"));
  await game.until("CapComparePop > 养成");
  // The factory belongs to a band, so one is founded while the link is whole.
  await foundBand(game);
  await openAmidCut(FactoryRequest.act, () => game.openFrame("BlackFactoryFrame"));
  await game.until("自由之身");
});

journey("a line that is being typed as the link drops stays where it is", async ({ game }) => {
  await game.login("ann");
  await game.gm("unlock");
  // Newcomers may not speak on the server's first day.
  await game.skip(DAY);
  await game.tap("ChatStrip");
  await game.tap("ChatInputBar > input");
  await game.page.keyboard.type("稍等片刻");
  await game.dropLink();
  // Enter would normally send the line; with the link down it must stay in the input, also once
  // the link is back.
  await game.page.keyboard.press("Enter");
  await game.restoreLink();
  expect(await game.textOf("ChatInputBar > input")).toBe("稍等片刻");
});

journey("a second login puts the first out with a notice, and the first stays out", async ({ game, newGame }) => {
  await game.login("veteran");
  const second = await newGame();
  await second.login("veteran");

  await game.until(REPLACED_NOTICE);
  // Attempts to reconnect run in real time, so the real wait comes first, and the game's clock is
  // moved on as well. One hello, that of the login, shows that no attempt was made.
  await game.page.waitForTimeout(RETRY_WINDOW_MS);
  await game.advance(RETRY_WINDOW_MS);
  expect(await game.requests(LinkRequest.hello)).toHaveLength(1);
  expect(await linkState(game)).toBe("ended");
  expect(await linkState(second)).toBe("online");
  expect(await second.sees(REPLACED_NOTICE)).toBe(false);

  // Waving the notice away must not leave the player in a game without a server.
  const { x, y } = await game.pagePoint("BaseAlert > closeBtn");
  // Waiting starts together with the click, or the load that the click causes could be over before
  // anyone listens.
  await Promise.all([game.page.waitForEvent("load"), game.page.mouse.click(x, y)]);
});
