/*
 * Tests chat from the client's side: who may speak and how often, what a line costs, what is kept
 * as history, how blocking and muting work, and what residents and the world's news add. Each test
 * starts a server of its own and moves its clock by hand, because waits, free lines and the talk
 * of residents all depend on time. Pushes are read from a client's inbox, and state that no
 * request can set is written directly on the server.
 */
import { DAY, found, HOUR, MINUTE, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { NINE_SWORDS } from "@/collection/nineSwords/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { TERRITORY, TERRITORY_TRACK } from "@/cultivation/territory/protocol";
import { PortraitPart } from "@/role/personalize/protocol";
import { PLAIN_PORTRAIT } from "@/role/personalize/rules";
import { ChatType, SpeakerKind } from "@/social/chat/ChatType";
import { ACTIVATION, ChatVO } from "@/social/chat/ChatVO";
import { ChatPush, ChatRequest } from "@/social/chat/protocol";
import { FREE_WORLD_LINES, HORN } from "@/social/chat/rules";
import { getReplaceString } from "@/social/chat/text/lineText";
import { FriendRequest, PrivateChat } from "@/social/friends/protocol";
import { starRaised } from "../../advance/shared/cardOperations";
import { nineSwordRecords } from "../../collection/nineSwords";
import { territory } from "../../cultivation/territory";
import { titles, titleWon } from "../../cultivation/titles";
import { allGuilds, enrol } from "../../guild/guilds";
import { notedCards } from "./activations";
import { newsBetween } from "./news";
import { say } from "./rooms";
import { smallTalkBetween, WORLD_TALK } from "./smallTalk/smallTalk";

const { CHANNEL_2: WORLD, CHANNEL_8: LOCAL, CHANNEL_13: GUILD } = ChatType;

const PETS = 168;
/** Pets of a quality that is common, and of one that is not. */
const [PLAIN, FINE] = [1, 4];
const TITLE = 121603;
/** How residents answer thanks. */
const THANKED = /客气|不用谢|小事/;

/**
 * The clock moves on a day before anybody logs in, so there is a past from which residents can
 * have spoken. The unlock command opens what would otherwise keep new players from chatting.
 */
async function twoTalkers() {
  const server = await startTestServer();
  server.advance(DAY);
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  for (const client of [ann, bob]) client.gm("unlock");
  return { server, ann, bob };
}

it("carries a typed line to everybody, and to those who log in later", async () => {
  const { server, ann, bob } = await twoTalkers();
  // Markup and a bracketed word are sent on purpose: both must arrive as typed, neither stripped
  // nor replaced.
  ann.send(ChatRequest.say, WORLD, "<b>[name]</b>");
  const line = { op: WORLD, uid: ann.id, name: "ann", text: "<b>[name]</b>", typed: true };
  expect(bob.last(ChatPush.line)).toMatchObject(line);
  bob.logout();
  // Bob is away during the restart, so the line can only come back from what the server has
  // stored.
  await server.restart();
  expect(server.login("bob").last(ChatPush.history)).toContainEqual(expect.objectContaining(line));
});

it("lets nobody past the gate", async () => {
  const { server, ann } = await twoTalkers();
  const attempt = (channel: number, text = "你好") => {
    // A minute passes before each try, so that a refusal is due to the channel or the text and not
    // to the wait between lines.
    server.advance(MINUTE);
    return ann.attempt(ChatRequest.say, channel, text);
  };
  expect(attempt(WORLD)).toBeUndefined();
  // Sent without moving the clock, so the wait refuses it. The emoticons below follow at once too,
  // yet the first passes, because only words must wait.
  expect(ann.attempt(ChatRequest.say, WORLD, "又来")).toContain("chat5");
  const [free, ofNobles] = ["#e11#", "#e201#"].map((emoticon) => ann.attempt(ChatRequest.say, WORLD, emoticon));
  expect([free, ofNobles]).toEqual([undefined, expect.stringContaining("nobles")]);
  expect([attempt(LOCAL), attempt(GUILD), attempt(ChatType.CHANNEL_1), attempt(WORLD, "  ")]).not.toContain(undefined);
  // Sets the chapter back below the one from which chat is open.
  ann.gm("chapter 5");
  expect(attempt(WORLD)).toContain("public044");
  ann.gm("disable 220");
  expect(attempt(WORLD)).toContain("switch_disabled");
});

it("lets swords be shown a minute after the last piece, most after two, and land and looks whatever else was shown", async () => {
  const { server, ann } = await twoTalkers();
  ann.onServer((player) => {
    nineSwordRecords.of(player).star_1 = 1;
    titles.of(player)[TITLE] = { grade: 1 };
    territory.of(player).step = 1;
  });
  const [sword, title] = [
    { mt: NINE_SWORDS, st: 1 },
    { mt: 0, st: 0, tid: TITLE },
  ];
  // The seconds are counted from the try before, whether that one was shown or refused.
  const isShownAfter = (seconds: number, thing: typeof sword) => {
    server.advance(seconds * SECOND);
    return ann.attempt(ChatRequest.show, thing) === undefined;
  };
  // The title goes out at 0. The sword is refused at 50 and passes at 60, so a refused try does
  // not start the wait anew.
  expect([isShownAfter(0, title), isShownAfter(50, sword), isShownAfter(10, sword)]).toEqual([true, false, true]);
  // The title is refused 60 seconds after the sword and passes at 120.
  expect([isShownAfter(60, title), isShownAfter(60, title)]).toEqual([false, true]);
  const land = { mt: TERRITORY_TRACK, st: TERRITORY };
  const bubble = { mt: PortraitPart.ChatFrame, st: PLAIN_PORTRAIT };
  // Land and bubble each pass 10 seconds after another piece, so they do not wait for it. Land
  // fails at the end because only 70 seconds have gone by since land itself was shown.
  expect([isShownAfter(10, land), isShownAfter(10, bubble), isShownAfter(60, land)]).toEqual([true, true, false]);
  ann.logout();
  server.advance(10 * SECOND);
  // Only 90 seconds have passed since the title was last shown, less than the two minutes it
  // needs, so the new login must have ended the wait.
  expect(server.login("ann").send(ChatRequest.show, title).last(ChatPush.line)?.item?.tid).toBe(TITLE);
});

it("takes a horn for each line to the world after the free ones of the day", async () => {
  const { server, ann, bob } = await twoTalkers();
  const speak = () => {
    server.advance(10 * SECOND);
    return ann.attempt(ChatRequest.say, WORLD, "你好");
  };
  // A private line counts as having spoken today but uses up none of the free world lines.
  ann.send(FriendRequest.chat, PrivateChat.Say, bob.id, 0, "在吗");
  expect(ann.last(ChatPush.horn)).toEqual({ horn: 0, free: FREE_WORLD_LINES, spoke: true });
  for (let line = 0; line < FREE_WORLD_LINES; line++) expect(speak()).toBeUndefined();
  // The refused line is not counted, which is why the push below still has free at 0.
  expect(speak()).toContain("goods_short");
  ann.inbox.length = 0;
  ann.gm(`give ${HORN} 1`);
  expect(ann.last(ChatPush.horn)).toEqual({ horn: 1, free: 0, spoke: true });
  // A line paid with a horn is counted as well, so free goes one below zero.
  expect([speak(), ann.last(ChatPush.horn)]).toEqual([undefined, { horn: 0, free: -1, spoke: true }]);
  server.advance(DAY);
  expect(ann.last(ChatPush.horn)).toEqual({ horn: 0, free: FREE_WORLD_LINES, spoke: false });
});

it("lets residents talk, each line once, the same to those who were there and to those who come later", async () => {
  const { server, ann } = await twoTalkers();
  const heard: unknown[] = [];
  // Ten minutes in 120 steps. The inbox is emptied before each step so that no line is gathered
  // twice.
  for (let second = 0; second < 600; second += 5) {
    ann.inbox.length = 0;
    server.advance(5 * SECOND);
    heard.push(...ann.pushes(ChatPush.line));
  }
  expect(heard.length).toBeGreaterThan(8);
  const boasts = ann.onServer(({ world, now }) => {
    // Leaves a single topic whose line is just the placeholder, so each text is the bare number
    // put in its place, such as 12.3万.
    const talk = { ...WORLD_TALK, topics: [{ lines: ["{power}"] }] };
    return smallTalkBetween(world, talk, now - HOUR, now).map(({ text }) => text);
  });
  expect(boasts).toContainEqual(expect.stringMatching(/^\d+(\.\d)?万$/));
  // What residents call to depends on what is open to the player.
  const cid = server.login("cid");
  cid.gm("unlock");
  cid.logout();
  // History reaches further back than the ten minutes listened to, so only its tail, as long as
  // what was heard, is compared.
  const history = server.login("cid").last(ChatPush.history)?.slice(-heard.length);
  expect(history?.map(({ rtime, text }) => [rtime, text])).toEqual(
    heard.map((line) => [Object(line).rtime, Object(line).text]),
  );
});

it("has the staff's advice come now and then, from nobody whom one could silence or fight", async () => {
  const { server, ann } = await twoTalkers();
  // Steps of five minutes stay well within the twenty that chatterBetween looks back for talk, so
  // no line is lost as forgotten between two steps.
  for (let minute = 0; minute < 80; minute += 5) server.advance(5 * MINUTE);
  const advice = ann.pushes(ChatPush.line).filter(({ urt }) => urt === SpeakerKind.SuperGameMaster);
  expect([2, 3, 4]).toContain(advice.length);
  expect(advice.every(({ uid, text }) => uid === 0 && text)).toBe(true);
});

it("lets a resident answer what a player says to the guild", async () => {
  const { server, ann } = await twoTalkers();
  ann.onServer((player) => enrol(found(allGuilds(player.world)[0], "no guild"), player));
  ann.send(ChatRequest.say, GUILD, "谢谢");
  server.advance(MINUTE);
  // Ann's own line is left out, and exactly one answer may remain: several residents thanking at
  // once would fail as well.
  const lines = ann.pushes(ChatPush.line).filter(({ op, uid }) => op === GUILD && uid !== ann.id);
  expect(lines.filter(({ text }) => text && THANKED.test(text))).toHaveLength(1);
});

it("has a word for everything that the news of residents name", async () => {
  const { server } = await twoTalkers();
  // Asks for the news directly, since chatterBetween would cut the three days down to the last
  // hour.
  const news = server.inWorld((world) => newsBetween(world, world.now - 3 * DAY, world.now));
  const tokens = news.flatMap((line) => (line.text?.match(/\[\w+\]/g) ?? []).map((token) => ({ token, line })));
  const unworded = tokens.filter(({ token, line }) => getReplaceString(token, ChatVO.of(line)) === "");
  // Compares with an empty list instead of counting, so a failure shows the words and their lines.
  expect(unworded.map(({ token, line }) => [token, line.text])).toEqual([]);
  // Makes sure that the sample holds such words at all; without any, the check above would pass on
  // nothing.
  expect(new Set(tokens.map(({ token }) => token))).toContain("[gid1]");
  const honours = news.flatMap(({ apid1 }) => TemplateManager.getAppellTempById(apid1 ?? 0)?.name ?? []);
  expect(honours).toContain("御兽仙君");
  expect(honours, "a throne that only one can hold").not.toContain("凌霄天帝");
  // Each card system that can make news needs a name under upg_ and its masType.
  const systems = new Set(server.inWorld(notedCards).map(({ masType }) => masType));
  expect([...systems].filter((system) => !Language.find(`upg_${system}`))).toEqual([]);
});

it("blocks a player, and takes back what one has said", async () => {
  const { server, ann, bob } = await twoTalkers();
  expect(ann.send(ChatRequest.block, bob.id).last(ChatPush.blacklist)).toEqual({ [bob.id]: 1 });
  expect(ann.send(ChatRequest.unblock, bob.id).last(ChatPush.blacklist)).toEqual({});
  // No account has this id.
  expect(ann.attempt(ChatRequest.block, 404)).toBeDefined();

  bob.send(ChatRequest.say, WORLD, "代练加我");
  // A line of the world itself, without a speaker, which must outlive the removal of Bob's.
  server.inWorld((world) => say(world, { text: "天降祥瑞" }));
  ann.gm(`unsay ${bob.id}`);
  expect(ann.last(ChatPush.deleted)).toEqual({ uid: bob.id });
  // Cid logs in only now, so the history shows what the server still keeps and not what a client
  // has already received.
  const history = server.login("cid").last(ChatPush.history);
  expect(history?.map(({ text }) => text)).toContain("天降祥瑞");
  expect(history?.map(({ text }) => text)).not.toContain("代练加我");
});

it("lets game masters silence players and residents", async () => {
  const { server, ann, bob } = await twoTalkers();
  const attempt = () => {
    // Gets past the wait between lines, so that only the muting can refuse.
    server.advance(MINUTE);
    return bob.attempt(ChatRequest.say, WORLD, "代练加我");
  };
  ann.gm(`mute ${bob.id}`);
  expect(attempt()).toContain("chat_forbidden");
  ann.gm(`unmute ${bob.id}`);
  expect(attempt()).toBeUndefined();

  const talkers = () =>
    (server.login("cid").last(ChatPush.history) ?? []).filter(({ op }) => op === WORLD).map(({ uid = 0 }) => uid);
  // Lines without an account have uid 0, and Bob has spoken too, so both are passed over to find a
  // resident.
  const resident = talkers().find((uid) => uid > 0 && uid !== bob.id) ?? 0;
  ann.gm(`mute ${resident}`);
  expect(ann.last(ChatPush.deleted)).toEqual({ uid: resident });
  expect(talkers()).not.toContain(resident);
});

it("tells the world when a fine card or title is activated, and of no other", async () => {
  const { ann, bob } = await twoTalkers();
  // Emits the event alone and raises no card, which is enough to reach the listener that makes the
  // news.
  const raise = (sonType: number, star: number) =>
    ann.onServer((player) => starRaised.emit(player, PETS, sonType, star));
  // The first is an activation of too common a card, the second a fine card's later star; neither
  // may be told.
  raise(PLAIN, 1);
  raise(FINE, 2);
  expect(bob.pushes(ChatPush.line).filter(({ uid }) => uid === ann.id)).toEqual([]);
  raise(FINE, 1);
  expect(bob.last(ChatPush.line)).toMatchObject({ uid: ann.id, item: { op: ACTIVATION, mt: PETS, st: FINE } });
  ann.onServer((player) => titleWon.emit(player, { tid: TITLE, quality: 7 }));
  expect(bob.last(ChatPush.line)).toMatchObject({ uid: ann.id, item: { op: ACTIVATION, tid: TITLE } });
});
