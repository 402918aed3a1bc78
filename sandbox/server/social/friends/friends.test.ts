/*
 * Drives the friend lists, private chat, gifts and power comparison through a test server, with
 * clients that send requests and read back what was pushed. Each test starts its own server with
 * two players and moves the clock by hand, so waits of minutes or days pass at once. Where a
 * refusal is expected, `attempt` returns it, and undefined means the request went through.
 */
import { DAY, MINUTE } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { CommonPush } from "@/core/common/protocol";
import { Currency } from "@/core/goods/currencies";
import { ChatRequest } from "@/social/chat/protocol";
import { FriendList, FriendOption, FriendPush, FriendRequest, PrivateChat } from "@/social/friends/protocol";
import { FRIENDS_MOST, GIFTS_A_DAY } from "@/social/friends/rules";
import { nineSwordRecords } from "../../collection/nineSwords";
import { countOf } from "../../core/goods/inventory";
import { FIRST_RESIDENT } from "../people/Resident";

const { Add, Remove } = FriendOption;
const { Friends, Recommended, Attention } = FriendList;
const GIFT = 300131725;

async function twoPlayers() {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  for (const client of [ann, bob]) client.gm("unlock");
  return { server, ann, bob };
}

it("puts a new friend on the list at once, and the player before that friend's eyes", async () => {
  const { ann, bob } = await twoPlayers();
  ann.send(FriendRequest.option, Add, Friends, bob.id);
  expect(ann.last(FriendPush.friends)).toMatchObject([{ uid: bob.id, name: "bob", on: 1, s1: 1, s2: 0 }]);
  expect(bob.last(FriendPush.attention)).toMatchObject([{ uid: ann.id }]);

  bob.send(FriendRequest.option, Add, Friends, ann.id);
  expect(bob.last(FriendPush.attention)).toEqual([]);
  // s1 says that the viewer lists the other, s2 that the other lists the viewer; only now are both
  // 1.
  expect(ann.last(FriendPush.friends)).toMatchObject([{ uid: bob.id, s1: 1, s2: 1 }]);

  bob.send(FriendRequest.option, Remove, Friends, ann.id);
  expect(bob.last(FriendPush.friends)).toEqual([]);
  // Ann still lists bob here, yet she stays out of his attention list, because removing a friend
  // also marks them as ignored.
  expect(bob.send(FriendRequest.list, Attention).last(FriendPush.attention)).toEqual([]);
  expect(ann.last(FriendPush.friends)).toMatchObject([{ uid: bob.id, s1: 1, s2: 0 }]);
});

it("tells a player who stays of the residents who take to him", async () => {
  const { server, ann } = await twoPlayers();
  expect(ann.send(FriendRequest.list, Attention).last(FriendPush.attention)).toEqual([]);
  // A resident's liking starts at most 48 hours after the account was created, so two days and a
  // minute outlast the longest wait. Ann asks for nothing afterwards: the new list has to come
  // from the check that runs while she is online.
  for (const time of [MINUTE, 2 * DAY]) server.advance(time);
  expect(ann.last(FriendPush.attention)).not.toEqual([]);
});

it("refuses oneself, strangers to the server, the blocked, and one friend too many", async () => {
  const { ann, bob } = await twoPlayers();
  const add = (uid: number) => ann.attempt(FriendRequest.option, Add, Friends, uid);
  // Both must be refused, her own id and an id that belongs to nobody.
  expect([add(ann.id), add(404)]).not.toContain(undefined);
  ann.send(ChatRequest.block, bob.id);
  expect(add(bob.id)).toContain("blocked");
  // Fills the list exactly to the limit, which is still allowed; the next resident in the row is
  // the one too many.
  const crowd = Array.from({ length: FRIENDS_MOST }, (_, index) => FIRST_RESIDENT + index);
  ann.send(FriendRequest.addAll, crowd);
  expect(add(FIRST_RESIDENT + FRIENDS_MOST)).toContain("friend18");
  expect(ann.attempt(FriendRequest.chat, PrivateChat.Open, 404, 0)).toContain("no such player");
  expect(ann.last(CommonPush.operateResult)).toMatchObject({ userId: 404 });
  // The refused friend was written to the record before the list was counted, so this length shows
  // that a refusal leaves nothing behind.
  expect(ann.send(FriendRequest.list, Friends).last(FriendPush.friends)).toHaveLength(FRIENDS_MOST);
});

it("keeps private lines for a partner who is away, and each side's window to itself", async () => {
  const { server, ann, bob } = await twoPlayers();
  bob.logout();
  ann.send(FriendRequest.chat, PrivateChat.Say, bob.id, 0, "<b>[name]</b>");
  const line = { uid: ann.id, text: "<b>[name]</b>" };
  expect(ann.last(FriendPush.line)).toMatchObject({ window: { uid: bob.id, read: 1 }, line });
  // No time has passed since the first line. The tests that need several lines accepted advance a
  // minute between them.
  expect(ann.attempt(FriendRequest.chat, PrivateChat.Say, bob.id, 0, "又来")).toContain("chat5");
  // Time still stands, yet the refusal is a different one, so this text has to be checked before
  // the pause between lines.
  expect(ann.attempt(FriendRequest.chat, PrivateChat.Say, bob.id, 0, "#e201#")).toContain("nobles");

  // Bob was away when the line was said, and the restart shows that it is kept in storage and not
  // just in memory.
  await server.restart();
  const back = server.login("bob");
  expect(back.last(FriendPush.windows)).toMatchObject([{ uid: ann.id, read: 0, cvo: { name: "ann" }, lines: [line] }]);
  back.send(FriendRequest.chat, PrivateChat.Read, ann.id);
  back.send(FriendRequest.chat, PrivateChat.Close, ann.id);
  expect(server.login("bob").last(FriendPush.windows)).toMatchObject([{ read: 1, close: 1 }]);
  // Bob closed only his own copy of the conversation, so ann's window stays open.
  expect(server.login("ann").last(FriendPush.windows)).toMatchObject([{ close: 0 }]);
});

it("brings a blocking player nothing of the blocked, and takes back what was taken back", async () => {
  const { server, ann, bob } = await twoPlayers();
  ann.send(FriendRequest.option, Add, Friends, bob.id);
  bob.send(ChatRequest.block, ann.id);
  expect(bob.last(FriendPush.attention)).toEqual([]);
  ann.send(FriendRequest.chat, PrivateChat.Say, bob.id, 0, "在吗");
  expect(bob.last(FriendPush.line)).toBeUndefined();
  bob.send(ChatRequest.unblock, ann.id);
  // Blocking only hides ann: her entry for bob was never removed, so unblocking brings her back
  // without a new request.
  expect(bob.last(FriendPush.attention)).toMatchObject([{ uid: ann.id }]);
  server.advance(MINUTE);
  ann.send(FriendRequest.chat, PrivateChat.Say, bob.id, 0, "代练加我");
  // Exactly one line: what ann said while blocked is not delivered later.
  expect(bob.pushes(FriendPush.line)).toHaveLength(1);
  ann.gm(`unsay ${ann.id}`);
  // The window itself stays; only the lines in it are gone.
  expect(server.login("bob").last(FriendPush.windows)).toMatchObject([{ lines: [] }]);
});

it("sends a gift that both friends gain by, a limited number a day", async () => {
  const { server, ann, bob } = await twoPlayers();
  ann.gm(`give ${GIFT} 20`);
  expect(ann.attempt(FriendRequest.gift, bob.id, GIFT)).toContain("no friend");
  ann.send(FriendRequest.option, Add, Friends, bob.id);
  const goldOf = (client: typeof ann) => client.onServer((player) => countOf(player, Currency.gold));
  const before = [goldOf(ann), goldOf(bob)];
  ann.send(FriendRequest.gift, bob.id, GIFT);
  expect(ann.last(FriendPush.friends)).toMatchObject([{ favor: 5 }]);
  expect(bob.last(FriendPush.gifts)).toMatchObject([{ uid: ann.id, name: "ann", tid: GIFT }]);
  // Sender and receiver gain the same bonus, here 2000 gold each, and the gift is paid for in gift
  // items, not in gold.
  expect([goldOf(ann), goldOf(bob)]).toEqual(before.map((gold) => gold + 2000));

  // Starts at 1 because one gift has been sent already, so the loop ends with the day's allowance
  // just used up.
  for (let sent = 1; sent < GIFTS_A_DAY; sent++) ann.send(FriendRequest.gift, bob.id, GIFT);
  expect(ann.attempt(FriendRequest.gift, bob.id, GIFT)).toContain("friend_gifts_used");
  server.advance(DAY);
  expect(ann.attempt(FriendRequest.gift, bob.id, GIFT)).toBeUndefined();
});

it("has residents to befriend, who return it, answer, and send gifts back", async () => {
  const { server, ann } = await twoPlayers();
  const [resident] = ann.send(FriendRequest.list, Recommended).last(FriendPush.recommended) ?? [];
  if (!resident) throw new Error("Nobody is recommended");
  ann.gm(`give ${GIFT} 1`);
  ann.send(FriendRequest.option, Add, Recommended, resident.uid);
  ann.send(FriendRequest.gift, resident.uid, GIFT);
  // A resident returns a friendship within 8 minutes at the latest, so ten rounds of a minute
  // outlast that wait and give many chances for an answer.
  for (let minute = 0; minute < 10; minute++) {
    ann.send(FriendRequest.chat, PrivateChat.Say, resident.uid, 0, "在吗");
    server.advance(MINUTE);
  }
  // Long enough for the return gift, which is planned 2 to 40 minutes ahead and may then wait for
  // the resident to be online.
  server.advance(2 * DAY);
  ann.logout();
  const back = server.login("ann");
  expect(back.last(FriendPush.friends)).toMatchObject([{ uid: resident.uid, s1: 1, s2: 1 }]);
  // Gifts are kept newest first, so the last entry is the earliest one received.
  expect(back.last(FriendPush.gifts)?.at(-1)).toMatchObject({ uid: resident.uid, name: resident.name });
  const speakers = back.last(FriendPush.windows)?.[0]?.lines.map(({ uid }) => uid);
  expect(speakers).toContain(resident.uid);
  expect(speakers).toContain(ann.id);
  // Friends are left out of this list, so these are other residents who took to ann unasked.
  expect(back.last(FriendPush.attention)?.length).toBeGreaterThan(2);
});

it("brings gifts from friends among the residents to whom the player has given nothing", async () => {
  const { server, ann } = await twoPlayers();
  const people = ann.send(FriendRequest.list, Recommended).last(FriendPush.recommended) ?? [];
  for (const { uid } of people) ann.send(FriendRequest.option, Add, Recommended, uid);
  // Ann sends no gift, so whatever arrives comes from the draw at the start of a day. That draw
  // picks one giver at most, hence no more than eight gifts in eight days.
  server.advance(8 * DAY);
  const gifts = ann.last(FriendPush.gifts)?.length;
  expect(gifts).toBeGreaterThan(0);
  expect(gifts).toBeLessThanOrEqual(8);
});

it("compares the parts of the power that one of the two has", async () => {
  const { ann, bob } = await twoPlayers();
  const compare = (uid: number) => {
    // The pushed powers are keyed by person id; the empty defaults let the assertions fail clearly
    // if a side is absent.
    const { [ann.id]: own = {}, [uid]: other = {} } =
      ann.send(FriendRequest.compare, uid).last(FriendPush.powers) ?? {};
    return { own, other };
  };
  const { own, other } = compare(FIRST_RESIDENT);
  expect(Object.keys(other)).toEqual(Object.keys(own));
  expect([...Object.values(own), ...Object.values(other)]).not.toContain(0);
  // Written straight into bob's record on the server, to give him a part of the power that ann
  // lacks.
  bob.onServer((player) => {
    nineSwordRecords.of(player).star_1 = 1;
  });
  // A part that only one side has is shown for both, with 0 for the one without it.
  expect(compare(bob.id)).toMatchObject({ own: { collection: 0 }, other: { collection: expect.any(Number) } });
});
