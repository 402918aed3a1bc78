/*
 * Tests the chat from the server's push to the finished text. Most tests push messages through the
 * real proxy and then read the model in App.chat; the others call the text functions, a row view
 * or the sending gate directly. The app and its models are created once for all tests, so each
 * test begins by clearing the world list, the history and the blacklist and by resetting the
 * player. Game tables are loaded beforehand, as the wording of goods and shows depends on them.
 */
import { loadGameData } from "@tests/unit/loadGameData";
import { startTestApp } from "@tests/unit/startTestApp";
import { beforeEach, expect, it } from "vitest";
import { seaPetSystem } from "@/advance/seaPet/seaPetSystem";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { UpgradeType } from "@/advance/shared/UpgradeType";
import { NINE_SWORDS } from "@/collection/nineSwords/protocol";
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { LegendTrack } from "@/cultivation/legendWeapon/protocol";
import { TICK_MS, ticker } from "@/engine";
import { CampCall } from "@/pve/campaign/protocol";
import { RankManager } from "../ranks/RankManager";
import { ChatManager } from "./ChatManager";
import { ChatMsgProxy } from "./ChatMsgProxy";
import { ChatType, SpeakerKind } from "./ChatType";
import { ChatVO } from "./ChatVO";
import { MAX_NUM } from "./channels";
import { getEmoticonPathStr } from "./emoticons";
import { LocalChatView, TaleView } from "./pages/chatLists";
import { type ChatLine, ChatPush } from "./protocol";
import { ChatItemView } from "./rows/ChatItemView";
import { messageText } from "./text/messageText";
import { getShowItemString } from "./text/showText";

const { CHANNEL_1: SYSTEM, CHANNEL_2: WORLD, CHANNEL_8: LOCAL, CHANNEL_13: GUILD, CHANNEL_NOTICE: NOTICE } = ChatType;
const FRIEND = 7;
const PEST = 8;

loadGameData();
const chat = defineFeature({
  models: () => ({ chat: ChatManager.instance, rank: RankManager.instance }),
  proxies: [ChatMsgProxy],
});
const app = await startTestApp(chat);

/**
 * The given fields are spread last, so they replace the defaults, even with undefined: that is how
 * a test gets a line that is not marked as typed.
 */
const hear = (line: ChatLine) =>
  app.push(ChatPush.line, { op: WORLD, uid: FRIEND, text: "你好", typed: true, ...line });
const texts = (lines: readonly ChatVO[]) => lines.map(({ text }) => text);

beforeEach(() => {
  // Emptied before the history is pushed, because a repeated history keeps the red bags and
  // made-up lines that are still in the list. The proxy lives through all tests, so a history that
  // a test pushes itself always counts as a repeated one.
  App.chat.chatList = [];
  app.push(ChatPush.history, []);
  app.push(ChatPush.blacklist, {});
  Object.assign(App.playerVo, { uid: 1, chapter: 60, forbid: 0 });
});

it("routes each line, repeats the local ones to the world, and keeps only the newest", () => {
  const notices = app.record(GEvent.CHAT_NOTICE);
  hear({ op: LOCAL, text: "本服" });
  hear({ op: SYSTEM, text: "公告" });
  hear({ op: NOTICE, text: "横幅" });
  expect([App.chat.localChatList, App.chat.chatList, App.chat.systemList].map(texts)).toEqual([
    ["本服"],
    ["本服"],
    ["公告"],
  ]);
  expect(texts(App.chat.newestChatList)).toEqual(["本服"]);
  expect(notices).toHaveLength(1);
  // The local line was copied into the world list, so these 60 make 61. The oldest one drops out
  // and "0" becomes the first.
  for (let index = 0; index < MAX_NUM; index++) hear({ text: String(index) });
  expect([App.chat.chatList.length, App.chat.chatList[0]?.text]).toEqual([MAX_NUM, "0"]);
});

it("keeps red bags and made-up talk among the lines that a new connection brings", () => {
  App.chat.addOneChatVo(ChatVO.of({ op: WORLD, redBagType: 1, redBagId: 3, rtime: 20 }));
  App.chat.addOneChatVo(ChatVO.of({ op: WORLD, urt: SpeakerKind.Robot, text: "新人好", rtime: 25 }));
  const said = (text: string, rtime: number): ChatLine => ({ op: WORLD, uid: FRIEND, text, rtime });
  app.push(ChatPush.history, [said("早", 10), said("晚", 30)]);
  // The kept lines are merged by time: 10, 20, 25, 30. The red bag has no text and is recognised
  // by its id 3.
  expect(App.chat.chatList.map(({ text, redBagId }) => redBagId ?? text)).toEqual(["早", 3, "新人好", "晚"]);
});

it("reads the markup of the guild's own invitations only", () => {
  const text = "[font%color=#ffffff]来[a%href='event:camp']战[/a][/font]";
  // The same text comes twice, first typed by a player and then not. Only the second may have its
  // brackets turned into tags.
  for (const typed of [true, undefined]) hear({ op: GUILD, text, typed });
  const said = texts(App.chat.familyList);
  expect(said).toEqual([text, "<font color=#ffffff>来<a href='event:camp'>战</a></font>"]);
});

it("hides whom the player shuts out, also in what was said before, and counts none of it as unread", () => {
  hear({ uid: PEST });
  hear({ op: LOCAL, uid: PEST });
  expect(App.chat.haveUnreadMsg()).toBe(1 | 3);
  app.push(ChatPush.blacklist, { [PEST]: 1 });
  // Shutting someone out works on lines that are stored already: filterList leaves them out and
  // the unread count skips them. The deletion further down takes them out of the list itself.
  expect([App.chat.haveUnreadMsg(), App.chat.filterList(App.chat.chatList)]).toEqual([0, []]);
  hear({ uid: PEST, text: "又来" });
  expect(texts(App.chat.chatList)).not.toContain("又来");
  app.push(ChatPush.deleted, { uid: PEST });
  expect(App.chat.chatList).toEqual([]);
});

it("keeps what was read over a reconnection, and takes what was missed as news", () => {
  hear({ rtime: 1 });
  App.chat.markRead(App.chat.chatList);
  const said = (rtime: number): ChatLine => ({ op: WORLD, uid: FRIEND, text: "你好", rtime });
  // The line of time 1 comes again as a new record whose read is false, so the mark has to be
  // carried over from the one already known. The line of time 2 was missed and stays unread.
  app.push(ChatPush.history, [said(1), said(2)]);
  expect(App.chat.chatList.map(({ read }) => read)).toEqual([true, false]);
});

it("counts no local line as unread that was read among the world's, or the other way round", () => {
  const isUnread = () => [App.chat.isLocalChatHaveUnreadMsg(), App.chat.isChatHaveUnreadMsg()];
  // A local line is kept in both lists and counts as unread in both. Each round shows just one of
  // the two pages, and that alone has to clear both counts.
  for (const page of [new TaleView(), new LocalChatView()]) {
    page.ensureCreated();
    hear({ op: LOCAL });
    expect(isUnread()).toEqual([true, true]);
    page.pageShown();
    expect(isUnread()).toEqual([false, false]);
    page.dispose();
  }
});

it("offers newcomers no real player's line on the strip", () => {
  App.playerVo.chapter = 1;
  hear({ text: "老手" });
  // Chapter 1 makes the player a newcomer, for whom only the robot's line may reach the strip.
  hear({ text: "机器人", urt: SpeakerKind.Robot });
  expect(texts(App.chat.newestChatList)).toEqual(["机器人"]);
});

const GOODS = 200160001;

it("counts stars only of what is shown and has them", () => {
  const [godware] = rowsOf(UpgradeType.Godware);
  const starless = [
    [seaPetSystem.types.card, 1],
    [NINE_SWORDS, 1],
    [LegendTrack.Weapon, 1],
    [Number(godware?.p2), Number(godware?.p3)],
  ];
  const lineOf = ([mt, st]: number[]) => getShowItemString({ mt, st, gr: 3 });
  // An empty text counts as a failure too; looking for the star sign alone would let a piece
  // without any words pass.
  expect(starless.map(lineOf).filter((line) => !line || line.includes("星"))).toEqual([]);
  expect(lineOf([153, 2])).toContain("3星");
});

// Each row gives the rule, the fields of the line and a piece that the finished text must contain.
// An empty piece means that the text itself must be empty.
it.each<[string, Partial<ChatVO>, string]>([
  ["shows typed markup and tokens as they are", { typed: true, text: "<b>[name]" }, "&lt;b&gt;[name]"],
  ["replaces tokens once, and never those in a name", { text: "[name]来了", name: "[gid]" }, "[gid]"],
  ["drops unknown tokens, and keeps a bracket with a 0", { text: "[ok][10]" }, "[10]"],
  ["names goods in their colour", { text: "[gid]", gid: GOODS }, "青铜长剑"],
  ["links names only on the system channel", { op: SYSTEM, text: "[name]", name: "甲" }, "event:name"],
  ["words a show from its record", { item: { mt: 149, st: 1, gr: 3 } }, "3"],
  ["has own words for what has no stars", { item: { mt: 400, st: 1, gr: 3 } }, "3重"],
  [
    "tells how far a legend weapon has come",
    { item: { mt: 386, st: 1, lw: { name: "照夜", step: 4 } } },
    "照夜】</u></font></a>已锻至4阶",
  ],
  ["tells who calls for help", { ac: 1, bossLv: 30 }, "30"],
  ["tells who has gone into a camp", { ac: CampCall.Palace, name: "甲" }, "甲杀入了宝殿"],
  ["keeps brackets in a post on the wall", { item: { jt: 8, txt: "[ok][name]" } }, "&lbrack;ok]&lbrack;name]"],
  ["says nothing for a piece that is unknown", { item: { mt: 999, st: 1 } }, ""],
])("%s", (_rule, line, expected) => {
  // The world is only the default channel; a row may name another, as the one about linked names
  // does.
  const text = messageText(ChatVO.of({ op: WORLD, ...line }));
  // Every string contains the empty one, so toContain would prove nothing for a row that expects
  // no text.
  if (expected) expect(text).toContain(expected);
  else expect(text).toBe("");
});

it("gives a bulletin no more room than its one line, also where a red bag stood", () => {
  // One view takes all three lines in turn, which shows that the height shrinks for the bulletin
  // and grows back for the next red bag.
  const row = new ChatItemView();
  row.ensureCreated();
  const heights = [{ redBagType: 1 }, { urt: SpeakerKind.Bulletin }, { redBagType: 1 }].map((line) => {
    row.data = ChatVO.of({ op: WORLD, text: "你好", ...line });
    return row.height;
  });
  expect(heights).toEqual([136, 37, 136]);
});

it("lets one line through every few seconds, and no text twice in a minute", () => {
  const { gate } = App.chat;
  // One tick more than the seconds asked for, so that a limit of exactly that length is over.
  const wait = (seconds: number) => ticker.step(seconds * 1000 + TICK_MS);
  const verdicts = () => [gate.checkLine("你好", WORLD), gate.checkLine("再见", WORLD)];
  app.push(ChatPush.horn, { horn: 0, free: 5, spoke: false });
  // Two different texts in a row: the second fails on the interval alone and brings the one tip,
  // while an emoticon still passes.
  expect([verdicts(), gate.checkEmoticon(WORLD), app.shown.length]).toEqual([[true, false], true, 1]);
  wait(StaticData.CHAT_INTERVAL);
  // Now the first text fails as a repetition within the minute. The second passes right after it,
  // so a refused line neither starts the interval anew nor counts as said.
  expect(verdicts()).toEqual([false, true]);
  wait(StaticData.CHAT_INTERVAL + 60);
  expect(gate.checkLine("再见", WORLD)).toBe(true);
  App.playerVo.chapter = 1;
  // Back in chapter 1 the gate refuses both lines and shows, though the interval and the minute
  // are long over.
  expect([gate.checkLine("你好", WORLD), gate.checkShow()]).toEqual([false, false]);
});

it("shows an emoticon for its code, but not in place of a post on the wall", () => {
  // Both lines carry the same code as their text and differ only in the item of kind 8, which
  // marks the post.
  const [said, posted] = [{}, { item: { jt: 8, txt: "#e11#" } }].map((line) => ChatVO.of({ text: "#e11#", ...line }));
  expect([said, posted].map((vo) => vo && getEmoticonPathStr(vo) !== "")).toEqual([true, false]);
});
