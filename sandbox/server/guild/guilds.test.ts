/*
 * Plays through the life of guilds on a test server: clients log in, `prepare` equips them on the
 * server side, and then they send requests and look at the last push of a kind that reached them.
 * An `attempt` gives back something when it is refused and undefined when it is granted, which is
 * what the many checks for defined and undefined tell apart. The steps within a test build on each
 * other, since members, applications and cooldowns carry over, so their order matters. Where
 * residents have to act in their own time, `server.advance` lets it pass.
 */
import { DAY, HOUR, MINUTE } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { CommonPush } from "@/core/common/protocol";
import { BagType } from "@/core/goods/BagType";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason, GoodsRequest } from "@/core/goods/protocol";
import { PlayerPush } from "@/core/player/protocol";
import { Position } from "@/guild/model/positions";
import { FoundingKind, GuildOp, GuildPush, GuildRequest, GuildResult } from "@/guild/model/protocol";
import { COOLDOWN_CURE, RECRUITS } from "@/guild/model/rules";
import { ChatType } from "@/social/chat/ChatType";
import { ChatPush, ChatRequest } from "@/social/chat/protocol";
import { MailPush } from "@/social/mail/protocol";
import { countOf, give } from "../core/goods/inventory";
import { stacksIn } from "../core/goods/stacks";
import { updateProfile } from "../core/player/profile";
import { chatterBefore } from "../social/chat/chatter";
import { isResident, residents } from "../social/people/people";
import { contribute } from "./building";
import { guildOf } from "./guilds";

const OPENED = 22;

/**
 * Works on the server's player directly, without a request, and hands the client back so that it
 * can be mapped over logins. The 1000 points pay for the foundings: the first test sees 900 left
 * after one, so it costs 100.
 */
function prepare(client: TestClient): TestClient {
  client.onServer((player) => {
    updateProfile(player, { chapter: OPENED });
    give(player, [{ tid: Currency.point, count: 1000 }], GoodsReason.Quiet);
  });
  return client;
}

/**
 * Gives the refusal, or undefined once the guild stands. A refused name also leaves its reason in
 * the last `GuildPush.result`.
 */
const found = (client: TestClient, name: string) =>
  client.attempt(GuildRequest.operate, GuildOp.Found, FoundingKind.Normal, null, name);
/**
 * A decision of 1 takes the applicant in, and 0 turns him away.
 */
const decide = (client: TestClient, applicant: TestClient, decision: number) =>
  client.attempt(GuildRequest.operate, GuildOp.Decide, applicant.id, decision);

it("lets a player found a guild, take another in, promote, hand over and leave", async () => {
  const server = await startTestServer();
  const [ann, bob, cid] = [server.login("ann"), server.login("bob"), server.login("cid")].map(prepare) as [
    TestClient,
    TestClient,
    TestClient,
  ];
  // Reads the position from the server's own data, not from a push. It is undefined for whoever is
  // in no guild.
  const recordOf = (client: TestClient) => client.onServer((player) => guildOf(player)?.members[client.id]?.pd);

  expect(found(ann, "代练盟")).toBeDefined();
  expect(ann.last(GuildPush.result)).toBe(GuildResult.NameForbidden);
  // All five are refused, but the result checked below belongs to the last one. That name counts
  // as taken in spite of the zero-width space inside it, so an invisible character does not make a
  // name new.
  for (const name of ["", "　 ", "\u200b", "一二三四五六七", "青云\u200b阁"]) expect(found(ann, name)).toBeDefined();
  expect(ann.last(GuildPush.result)).toBe(GuildResult.NameTaken);
  // The blanks around the name are cut off, as the guild's info shows.
  expect(found(ann, " 新盟 ")).toBeUndefined();
  const guild = ann.last(GuildPush.info);
  expect(guild).toMatchObject({ n: "新盟", g: 1, pd: Position.Leader, name: "ann" });
  expect(ann.last(PlayerPush.info)).toMatchObject({ familyid: guild?.id, point: 900 });

  bob.send(GuildRequest.apply, guild?.id ?? 0);
  expect(ann.last(GuildPush.applicants)).toMatchObject([{ au: bob.id }]);
  // A second application to the same guild is refused while the first is waiting.
  expect(bob.attempt(GuildRequest.apply, guild?.id ?? 0)).toBeDefined();
  // Cid is in no guild himself, so he has nothing to decide.
  expect(decide(cid, bob, 1)).toBeDefined();
  expect(decide(ann, bob, 1)).toBeUndefined();
  expect(bob.last(GuildPush.info)).toMatchObject({ pd: Position.Member, mlist: [{ uid: ann.id }, { uid: bob.id }] });

  // A member has no say, and sees no applicants.
  cid.send(GuildRequest.apply, guild?.id ?? 0);
  expect(bob.last(GuildPush.applicants)).toEqual([]);
  expect(decide(bob, cid, 1)).toBeDefined();
  // Requests that need a higher position, each of which must fail for a plain member.
  for (const [request, ...args] of [
    [GuildRequest.notice, "x"],
    [GuildRequest.remove, ann.id],
    [GuildRequest.appoint, bob.id, Position.Elder],
    [GuildRequest.handOver, ann.id],
  ] as const) {
    expect(bob.attempt(request, ...args)).toBeDefined();
  }
  // Promotion goes one step at a time: from member to elder, and from there to deputy.
  expect(ann.attempt(GuildRequest.appoint, bob.id, Position.Deputy), "not yet an elder").toBeDefined();
  expect(ann.last(GuildPush.result)).toBe(GuildResult.Outdated);

  ann.send(GuildRequest.appoint, bob.id, Position.Elder);
  // An elder may decide. Bob's refusal takes the application off the list, so the leader's later
  // consent finds nothing and is answered as outdated.
  expect(decide(bob, cid, 0)).toBeUndefined();
  expect(decide(ann, cid, 1)).toBeDefined();
  expect(ann.last(GuildPush.result)).toBe(GuildResult.Outdated);
  ann.send(GuildRequest.appoint, bob.id, Position.Deputy);
  expect(bob.attempt(GuildRequest.notice, "代练")).toContain("family_notice_refused");
  // The line break within the notice stays, while the outer blanks, the mark that turns the
  // writing direction and the zero-width space go.
  bob.send(GuildRequest.notice, " 同心\n\u202e同\u200b德 ");
  expect(ann.last(GuildPush.info)?.fmb).toBe("同心\n同德");

  // A leader cannot go while others are in the guild. He has to hand over first, which makes him a
  // deputy.
  expect(ann.attempt(GuildRequest.leave)).toBeDefined();
  expect(ann.last(GuildPush.result)).toBe(GuildResult.LeaderMustStay);
  ann.send(GuildRequest.handOver, bob.id);
  expect([recordOf(ann), recordOf(bob)]).toEqual([Position.Deputy, Position.Leader]);
  expect(ann.send(GuildRequest.leave).last(GuildPush.info)).toEqual({});

  // The last to go takes the guild along.
  bob.send(GuildRequest.leave);
  expect(cid.attempt(GuildRequest.apply, guild?.id ?? 0)).toBeDefined();
  expect(cid.last(GuildPush.result)).toBe(GuildResult.NoGuild);
});

// Ann is alone in her guild, so she may leave as its leader, and that dissolves it.
it("keeps those who have left from joining for a while, unless they take the cure", async () => {
  const server = await startTestServer();
  const ann = prepare(server.login("ann"));
  found(ann, "新盟");
  ann.send(GuildRequest.leave);
  expect(found(ann, "再来")).toBeDefined();
  expect(ann.last(GuildPush.result)).toBe(GuildResult.Cooldown);
  expect(ann.attempt(GuildRequest.apply, 1)).toBeDefined();

  // Gives two cures and returns the id of their stack, which the request to use them needs.
  const cure = ann.onServer((player) => {
    give(player, [{ tid: COOLDOWN_CURE, count: 2 }], GoodsReason.Quiet);
    return stacksIn(player, BagType.Props).find(({ tid }) => tid === COOLDOWN_CURE)?.id ?? 0;
  });
  // Asks for two, but one ends the cooldown and the other is kept. With no cooldown left, the next
  // use is refused.
  ann.send(GoodsRequest.use, BagType.Props, cure, 2);
  expect(ann.onServer((player) => countOf(player, COOLDOWN_CURE))).toBe(1);
  expect(ann.attempt(GoodsRequest.use, BagType.Props, cure, 1)).toBeDefined();
  expect(found(ann, "再来")).toBeUndefined();

  ann.send(GuildRequest.leave);
  // No cure is taken this time: a minute more than four hours is enough to be free again.
  server.advance(4 * HOUR + MINUTE);
  expect(found(ann, "又来")).toBeUndefined();
});

it("tells a member who was removed while away, and lets nobody hear the guild who is not in it", async () => {
  const server = await startTestServer();
  const [ann, bob] = [prepare(server.login("ann")), prepare(server.login("bob"))];
  found(ann, "新盟");
  const id = ann.last(GuildPush.info)?.id ?? 0;
  bob.send(GuildRequest.apply, id);
  decide(ann, bob, 1);
  expect(bob.last(CommonPush.tip)).toEqual({ key: "mail_guild_admitted", args: ["新盟"] });
  ann.send(ChatRequest.say, ChatType.CHANNEL_13, "欢迎");
  expect(bob.last(ChatPush.line)).toMatchObject({ text: "欢迎", pd: Position.Leader });

  // The guild is told that Bob has gone offline, with 0 in `ol`.
  bob.logout();
  expect(ann.last(GuildPush.members)).toMatchObject([{ uid: bob.id, ol: 0 }]);
  // Whoever has only lost his link may stay away too.
  server.login("bob").loseLink();
  // Bob hears nothing of it at this moment, so his next login has to bring the letter, an empty
  // guild, the family id 0 and a history without the guild's chat.
  ann.send(GuildRequest.remove, bob.id);
  const back = server.login("bob");
  expect(back.last(MailPush.all)?.at(-1)).toMatchObject({ key: "guild_removed" });
  expect(back.last(GuildPush.info)).toEqual({});
  expect(back.last(PlayerPush.info)?.familyid).toBe(0);
  expect(back.last(ChatPush.history)?.some(({ text }) => text === "欢迎")).toBe(false);
  expect(back.attempt(ChatRequest.say, ChatType.CHANNEL_13, "喂")).toBeDefined();
});

it("gives a lone player living guilds to join, and applicants to a guild of one's own", async () => {
  const server = await startTestServer();
  const [ann, bob] = [prepare(server.login("ann")), prepare(server.login("bob"))];
  // Whether the chatter shown to Ann holds a call for recruits. It does while she is in no guild,
  // and stops once she has joined one.
  const isCalled = () => ann.onServer((player) => chatterBefore(player).some(({ item }) => item?.jt === RECRUITS));
  const [first] = ann.send(GuildRequest.operate, GuildOp.List).last(GuildPush.list) ?? [];
  expect(first?.members).toBeGreaterThan(10);
  expect(isCalled()).toBe(true);
  ann.send(GuildRequest.apply, first?.id ?? 0);
  // A minute is enough for a guild of residents to take her in.
  server.advance(MINUTE);
  expect(ann.last(GuildPush.info)).toMatchObject({ id: first?.id, pd: Position.Member });
  expect(isCalled()).toBe(false);

  found(bob, "新盟");
  // Within an hour a resident applies to Bob's new guild, and admitting him makes two members.
  server.advance(HOUR);
  const [applicant] = bob.last(GuildPush.applicants) ?? [];
  bob.send(GuildRequest.operate, GuildOp.Decide, applicant?.au ?? 0, 1);
  expect(bob.last(GuildPush.info)?.mlist).toHaveLength(2);

  // Read ahead of the contribution and the three days, so that the growth can be measured at the
  // end.
  const before = ann.onServer((player) => guildOf(player)?.built ?? 0);
  ann.onServer((player) => {
    const guild = guildOf(player);
    if (guild) contribute(guild, player, 5000);
  });
  server.advance(3 * DAY);
  expect(ann.last(GuildPush.info)?.pd, "the leader has seen what he does for them").toBe(Position.Deputy);
  expect(ann.last(GuildPush.applicants), "an officer decides who joins").not.toEqual([]);
  ann.onServer((player) => {
    expect(guildOf(player)?.built).toBeGreaterThan(before);
    expect(residents(player.world).filter((person) => isResident(person) && guildOf(person)).length).toBeGreaterThan(
      80,
    );
  });
  // None of the clients has spoken in the guild's channel during this test, so what the history
  // shows there was said by the server's own people.
  expect(
    server
      .login("ann")
      .last(ChatPush.history)
      ?.some(({ op }) => op === ChatType.CHANNEL_13),
  ).toBe(true);
});

it("lets nobody wait in vain whose application a player has left to a resident", async () => {
  const server = await startTestServer();
  const [ann, bob] = [prepare(server.login("ann")), prepare(server.login("bob"))];
  found(ann, "新盟");
  // Brings the first resident who applies. He becomes the heir, and is raised to elder and then to
  // deputy before the guild is handed to him.
  server.advance(MINUTE);
  const heir = ann.last(GuildPush.applicants)?.[0]?.au ?? 0;
  ann.send(GuildRequest.operate, GuildOp.Decide, heir, 1);
  for (const position of [Position.Elder, Position.Deputy]) ann.send(GuildRequest.appoint, heir, position);
  const id = ann.last(GuildPush.info)?.id;
  // Bob applies while Ann still leads, and she goes without deciding. No time is advanced
  // afterwards, so his admission has to follow from the change of leader itself.
  bob.send(GuildRequest.apply, id ?? 0);
  ann.send(GuildRequest.handOver, heir);
  ann.send(GuildRequest.leave);
  expect(bob.last(GuildPush.info)?.id).toBe(id);
});
