/*
 * Checks the friends' model and its pure helpers against one test app that all cases share. Server
 * messages are played in with push, and the cases then read the model, the recorded requests or
 * the tips shown. Because the app lives on between cases, the player's uid, the blacklist and the
 * windows are reset before each; a case that depends on the list of friends pushes its own.
 */
import { loadGameData } from "@tests/unit/loadGameData";
import { startTestApp } from "@tests/unit/startTestApp";
import { beforeEach, expect, it } from "vitest";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { Language } from "@/core/text/Language";
import { ChatManager } from "../chat/ChatManager";
import { ChatMsgProxy } from "../chat/ChatMsgProxy";
import { ChatPush } from "../chat/protocol";
import type { PersonCard } from "../people/PersonCard";
import { comparedBars } from "./comparison";
import { FriendManager } from "./FriendManager";
import { FriendMsgProxy } from "./FriendMsgProxy";
import { addFriendHandler } from "./friendOptions";
import { byPresence, spouseSlot } from "./order";
import { FOUND_IN_CHAT, type FriendEntry, FriendOption, FriendPush, type WindowRecord } from "./protocol";
import { FRIENDS_MOST, LINES_MOST } from "./rules";
import { firstWindow, windowSort } from "./windowOrder";

const OWN = 1;
const BOB = 7;
const PEST = 8;
const SPOUSE = 9;

loadGameData();
const app = await startTestApp(
  defineFeature({
    models: () => ({ chat: ChatManager.instance, friend: FriendManager.instance }),
    proxies: [ChatMsgProxy, FriendMsgProxy],
  }),
);

const windowOf = (uid: number, changes?: Partial<WindowRecord>): WindowRecord => {
  // By default a window is read, open and without activity; the changes are spread last and so
  // win.
  return { uid, read: 1, close: 0, t: 0, cvo: { uid, name: `player ${uid}` }, ...changes };
};

beforeEach(() => {
  App.playerVo.uid = OWN;
  app.push(ChatPush.blacklist, {});
  app.push(FriendPush.windows, []);
});

it("keeps the latest lines of each conversation, each with its speaker", () => {
  const say = (uid: number, text: string) =>
    app.push(FriendPush.line, { window: windowOf(BOB, { read: 0 }), line: { uid, text, rtime: 0 } });
  // This fills the conversation with the texts 0 to 49. The player's own line is the 51st, so 0
  // drops out and 1 becomes the first.
  for (let index = 0; index < LINES_MOST; index++) say(BOB, String(index));
  say(OWN, "好");
  const lines = App.friend.getChatListByUid(BOB);
  expect([lines.length, lines[0]?.text, lines[0]?.name]).toEqual([LINES_MOST, "1", `player ${BOB}`]);
  expect(lines.at(-1)).toMatchObject({ uid: OWN, name: App.playerVo.name, text: "好", typed: true });
  // Deletion goes by speaker and not by window: the partner's lines vanish, and the player's
  // answer stays in the same conversation.
  App.friend.deleteChatInfoByUid(BOB);
  expect(App.friend.getChatListByUid(BOB).map(({ uid }) => uid)).toEqual([OWN]);
});

it("counts news only in the windows that the player sees", () => {
  // Both windows are unread, but one is closed, so the news comes from the other alone. Blocking
  // that partner leaves nothing to count and no window open.
  app.push(FriendPush.windows, [
    { ...windowOf(BOB, { read: 0, close: 1 }), lines: [] },
    { ...windowOf(PEST, { read: 0 }), lines: [] },
  ]);
  expect(App.friend.isHaveUnreadMsg()).toBe(true);
  app.push(ChatPush.blacklist, { [PEST]: 1 });
  expect([App.friend.isHaveUnreadMsg(), App.friend.openWindows]).toEqual([false, []]);
});

it("lists the spouse first, then those online by power, then whoever left last", () => {
  const person = (uid: number, on: number, cap: number, offlinetime: number) =>
    ({ uid, on, cap, offlinetime }) as PersonCard;
  // By absence alone the spouse, gone since 1, would be last. Among those online, power 8 beats 5;
  // among the others, leaving at 20 beats leaving at 10.
  const people = [person(2, 0, 90, 10), person(3, 1, 5, 0), person(SPOUSE, 0, 1, 1), person(4, 0, 1, 20)];
  spouseSlot.fill(() => person(SPOUSE, 0, 1, 1));
  expect(byPresence([...people, person(5, 1, 8, 0)]).map(({ uid }) => uid)).toEqual([SPOUSE, 5, 3, 4, 2]);
});

it.each([
  { friends: FRIENDS_MOST - 1, sent: [[FriendOption.Add, FOUND_IN_CHAT, BOB]], tip: "friend20" },
  { friends: FRIENDS_MOST, sent: [], tip: "friend35" },
])("answers who looks for friends in the chat, with $friends on the list", ({ friends, sent, tip }) => {
  // The uids start at 100, so that the one who is answered is not yet a friend and the adding
  // branch runs.
  const list = Array.from({ length: friends }, (_, index) => ({ uid: 100 + index }) as FriendEntry);
  app.push(FriendPush.friends, list);
  addFriendHandler(BOB);
  // The first element of each recorded request is left out, so only the arguments are compared.
  expect(app.requests.map(([, ...args]) => args)).toEqual(sent);
  expect(app.shown).toEqual([Language.getString(tip)]);
});

it.each([
  { case: "the spouse, then news, then the latest", spouse: SPOUSE, target: 0, order: [SPOUSE, 3, 4, 2], first: 1 },
  { case: "whom the player asked for", spouse: 0, target: 2, order: [2, 3, 4, SPOUSE], first: 0 },
  { case: "whom a married player asked for", spouse: SPOUSE, target: 2, order: [SPOUSE, 2, 3, 4], first: 1 },
])("orders conversations: $case", ({ spouse, target, order, first }) => {
  // Window 3 is unread and goes before 4 despite its time of 0; 4 goes before 2 because 9 is later
  // than 5. A target moves ahead of both, but not ahead of a spouse.
  const windows = [windowOf(2, { t: 5 }), windowOf(3, { read: 0 }), windowOf(4, { t: 9 }), windowOf(SPOUSE)];
  windows.sort(windowSort(spouse, target));
  expect(windows.map(({ uid }) => uid)).toEqual(order);
  expect(firstWindow(windows, spouse, target)).toBe(first);
});

it.each([
  [1000, 250, 100, 25],
  [0, 300, 0, 100],
  [0, 0, 0, 0],
  [5, 5, 100, 100],
])("compares %d with %d", (left, right, leftBar, rightBar) => {
  // 250 against 1000 gives a bar of 25. Two zeros have no greater power to divide by and must give
  // empty bars, with the left one leading.
  expect(comparedBars(left, right)).toEqual([
    { value: leftBar, leads: left >= right },
    { value: rightBar, leads: right > left },
  ]);
});
