/*
 * Plays war band scenarios against a test server: clients log in, send band requests, and the
 * answers and the last pushes they received are checked. An accepted request yields undefined, a
 * refused one something defined. The band requests go through BandRequest.operate, with the wanted
 * BandOp as the first argument. Residents act by themselves as the server's clock is advanced, so
 * the waiting times belong to the scenarios, and the steps of a test build on the state that the
 * earlier ones left.
 */
import { BAND_CHAPTER } from "@sandbox/content/warband/chapters";
import { DAY, HOUR, MINUTE, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { CommonPush } from "@/core/common/protocol";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence } from "@/core/utils/lists";
import { PackRequest } from "@/shop/packs/protocol";
import { BeastEffect, SKIN_POINT } from "@/warband/beast/rules";
import { BandOp, BandPush, BandRequest } from "@/warband/model/protocol";
import { BAND_PACKS, BAND_RECRUITS } from "@/warband/model/rules";
import { give } from "../core/goods/inventory";
import { updateProfile } from "../core/player/profile";
import { chatterBefore } from "../social/chat/chatter";
import { residents } from "../social/people/people";
import { bandOf } from "./bands";
import { beastBonusOf } from "./beast";
import { earnForBand } from "./points";

/**
 * Brings a fresh player to the chapter BAND_CHAPTER with 1000 points in hand, and returns the
 * client so that it can wrap the login.
 */
function prepare(client: TestClient): TestClient {
  client.onServer((player) => {
    updateProfile(player, { chapter: BAND_CHAPTER });
    give(player, [{ tid: Currency.point, count: 1000 }], GoodsReason.Quiet);
  });
  return client;
}

/**
 * Left-out numbers are sent as null, while a left-out text stays undefined.
 */
const operate = (client: TestClient, op: number, first?: number, second?: number, text?: string) =>
  client.attempt(BandRequest.operate, op, first ?? null, second ?? null, text);
/**
 * Keys of an object are strings, hence the conversion. Whole-number keys come out in ascending
 * order, so the list is sorted by id and not by joining.
 */
const membersSeenBy = (client: TestClient) => Object.keys(client.last(BandPush.info)?.tl ?? {}).map(Number);

it("lets a captain found a band, invite, accept, rename and hand over, and nobody else", async () => {
  const server = await startTestServer();
  const [ann, bob, cid, dan] = ["ann", "bob", "cid", "dan"].map((name) => prepare(server.login(name))) as [
    TestClient,
    TestClient,
    TestClient,
    TestClient,
  ];
  // Refused are blank names, one of seven characters, and one that is no longer than the name
  // accepted below. Ann must still be without a band after these four.
  for (const name of ["", "　 ", "一二三四五六七", "破军"])
    expect(operate(ann, BandOp.Found, 0, 0, name)).toBeDefined();
  const found = (client: TestClient, name: string) =>
    client.attempt(BandRequest.operate, BandOp.Found, null, null, name);
  // The spaces around the name are cut off, as the next push shows.
  expect(found(ann, " 新队 ")).toBeUndefined();
  const { ti = 0 } = ann.last(BandPush.info) ?? {};
  expect(ann.last(BandPush.info)).toMatchObject({ tn: "新队", li: ann.id, period: 1 });

  operate(ann, BandOp.Invite, bob.id);
  expect(bob.last(BandPush.invitations)).toMatchObject([{ ti, tn: "新队", mn: 1 }]);
  // Cid holds no invitation, so knowing the band's id is not enough. The last argument is 1 to
  // accept and 0 to decline.
  expect(operate(cid, BandOp.Answer, ti, 1)).toBeDefined();
  expect(operate(bob, BandOp.Answer, ti, 1)).toBeUndefined();
  expect(bob.last(BandPush.invitations)).toEqual([]);
  expect(membersSeenBy(ann)).toEqual([ann.id, bob.id]);
  expect(ann.last(BandPush.info)?.tl?.[bob.id]?.name).toBe("S1.bob");

  expect(operate(cid, BandOp.Apply, ti)).toBeUndefined();
  expect(ann.last(BandPush.applicants)).toMatchObject([{ uid: cid.id }]);
  // An ordinary member gets an empty list: who applies is shown to the captain.
  expect(bob.last(BandPush.applicants)).toEqual([]);
  // Bob is a member by now, so these are refused for not being captain and not for lacking a band.
  for (const [op, ...rest] of [
    [BandOp.Decide, cid.id, 1],
    [BandOp.Invite, dan.id],
    [BandOp.Remove, ann.id],
    [BandOp.HandOver, bob.id],
    [BandOp.Badge, 1],
  ] as const) {
    expect(operate(bob, op, ...rest)).toBeDefined();
  }
  expect(bob.attempt(BandRequest.operate, BandOp.Rename, null, null, "别名")).toBeDefined();
  // Bob's refused decision has left the application standing, so the captain can still accept it.
  expect(operate(ann, BandOp.Decide, cid.id, 1)).toBeUndefined();
  expect(ann.attempt(BandRequest.operate, BandOp.Rename, null, null, "别名")).toBeUndefined();
  expect(cid.last(BandPush.info)).toMatchObject({ tn: "别名", li: ann.id });

  // Whoever has been there longest follows a captain who leaves, and is told.
  operate(ann, BandOp.Leave);
  expect(bob.last(CommonPush.tip)).toMatchObject({ args: ["ann", "别名"] });
  expect(ann.last(BandPush.info)?.ti).toBeUndefined();
  // The members were ann, bob and cid in order of joining, so bob is next in line.
  expect(bob.last(BandPush.info)?.li).toBe(bob.id);

  // With its last member the band is gone, and nobody can answer it any more.
  operate(bob, BandOp.Invite, ann.id);
  expect(ann.last(BandPush.invitations)).toHaveLength(1);
  for (const member of [cid, bob]) operate(member, BandOp.Leave);
  expect(ann.last(BandPush.invitations)).toEqual([]);
});

it("lets bands with room look for members in the chat, for whoever is in none", async () => {
  const server = await startTestServer();
  const [ann, bob] = [prepare(server.login("ann")), prepare(server.login("bob"))];
  operate(bob, BandOp.Found, undefined, undefined, "新队");
  const heard = new Set<TestClient>();
  // Looks once an hour through a whole day; one recruiting line at any of these looks is enough.
  for (let hour = 0; hour < 24; hour++) {
    server.advance(HOUR);
    for (const client of [ann, bob]) {
      const lines = client.onServer(chatterBefore);
      if (lines.some(({ item }) => item?.jt === BAND_RECRUITS)) heard.add(client);
    }
  }
  expect([heard.has(ann), heard.has(bob)]).toEqual([true, false]);
});

it("fills a player's band with residents, up to its size", async () => {
  const server = await startTestServer();
  const ann = prepare(server.login("ann"));
  ann.attempt(BandRequest.operate, BandOp.Found, null, null, "新队");
  // Ids of the residents without a band at this moment. The list is not updated later, so its
  // places keep naming the same residents.
  const free = ann.onServer(({ world }) =>
    residents(world)
      .filter((person) => !bandOf(person))
      .map(({ id }) => id),
  );
  const bob = prepare(server.login("bob"));
  // Six invitations for the three places beside ann. The residents answer within the ten seconds,
  // while bob waits too long.
  for (const uid of [bob.id, ...free.slice(0, 5)]) operate(ann, BandOp.Invite, uid);
  const [invitation] = bob.last(BandPush.invitations) ?? [];
  server.advance(10 * SECOND);
  expect(ann.onServer((player) => bandOf(player)?.members)).toHaveLength(4);
  // Whoever answers too late sees why.
  expect(operate(bob, BandOp.Answer, invitation?.ti, 1)).toContain("bt28");
  // The refused answer does not use up the invitation, which now shows the full band.
  expect(bob.last(BandPush.invitations)).toMatchObject([{ mn: 4 }]);
  expect(operate(ann, BandOp.Invite, free[6] ?? 0)).toBeDefined();

  // Opens one place, for which residents then apply by themselves.
  operate(ann, BandOp.Remove, free[0] ?? 0);
  server.advance(40 * MINUTE);
  const applicants = ann.last(BandPush.applicants) ?? [];
  expect(applicants).toHaveLength(3);
  // Declines all three, so that the place is still open for the resident invited below.
  for (const { uid } of applicants) operate(ann, BandOp.Decide, uid, 0);
  server.advance(MINUTE);
  expect(ann.last(BandPush.applicants)).toHaveLength(1);

  // The last of the five invited at the start, when there were only three places.
  const late = free[4] ?? 0;
  operate(ann, BandOp.Invite, late);
  server.advance(10 * SECOND);
  expect(membersSeenBy(ann)).toContain(late);

  // Hers of today and tomorrow, and tomorrow's of the other three.
  server.advance(DAY);
  expect(ann.last(BandPush.info)?.signs).toBe(5);
});

it("sells the packs of the band to its members alone, as far as they have signed in", async () => {
  const ann = prepare((await startTestServer()).login("ann"));
  // Each purchase is wrapped in a function, so that the same one can be tried before and after the
  // band is founded.
  const [first, second] = [1, 2].map((step) => {
    const [free] = IndulgenceGiftCate.instance.getTempByMasAndsontype(BAND_PACKS, step);
    return () => ann.attempt(PackRequest.buy, null, free?.tid ?? 0);
  });
  expect(first?.()).toContain("bt39");
  ann.attempt(BandRequest.operate, BandOp.Found, null, null, "新队");
  // Founding has brought one sign-in, which opens the first step but not the second.
  expect(second?.()).toContain("pack_locked");
  expect(first?.()).toBeUndefined();
});

it("grows the beast for all, and lets a skin go after its days", async () => {
  const server = await startTestServer();
  const [ann, bob] = ["ann", "bob"].map((name) => prepare(server.login(name))) as [TestClient, TestClient];
  ann.attempt(BandRequest.operate, BandOp.Found, null, null, "新队");
  const bandId = ann.last(BandPush.info)?.ti;
  operate(ann, BandOp.Invite, bob.id);
  operate(bob, BandOp.Answer, bandId, 1);

  // The day's sign-in feeds it once.
  expect(operate(bob, BandOp.RaiseBeast)).toBeUndefined();
  expect(operate(bob, BandOp.RaiseBeast)).toBeDefined();
  bob.onServer((player) => give(player, [{ tid: SKIN_POINT, count: 100 }], GoodsReason.Drop));
  // Bob's 100 points have moved from his goods into the band's store; the other 10 are not from
  // this gift.
  expect(ann.last(BandPush.beast)).toMatchObject({ grade: 1, sic: 110 });
  // Read for ann although bob did the feeding, which shows that the bonus reaches the other
  // members.
  const price = () => ann.onServer((player) => beastBonusOf(player, BeastEffect.DrawPrice, 13));
  expect(price()).toBeCloseTo(0.003);
  // Its share of a few points adds up, too.
  const merit = () => ann.onServer((player) => bandOf(player)?.merit ?? 0);
  const earned = merit();
  ann.onServer((player) => {
    for (const _deed of sequence(400)) earnForBand(player, 5);
  });
  // 400 deeds of 5 points make 2000. If the beast's fraction of a point were dropped at each deed,
  // merit would grow by just 2000 and this would fail.
  expect(merit() - earned).toBeGreaterThan(400 * 5);

  // The points came from bob, yet only the captain may spend them.
  expect(operate(bob, BandOp.RaiseSkin, 1)).toBeDefined();
  expect(operate(ann, BandOp.RaiseSkin, 1)).toBeUndefined();
  expect(operate(ann, BandOp.WearSkin, 1)).toBeUndefined();
  // Zero takes the skin off. The bonus checked next is still 0.003 + 0.01 = 0.013, so a lit skin
  // counts without being worn.
  expect(operate(ann, BandOp.WearSkin, 0)).toBeUndefined();
  expect(ann.last(BandPush.beast)?.ggs).toBe(0);
  expect(price()).toBeCloseTo(0.013);
  // The single star has run out after seven days, and only the share of the grade remains.
  server.advance(7 * DAY);
  expect(price()).toBeCloseTo(0.003);

  expect(operate(bob, BandOp.BeastReward, 1)).toBeUndefined();
  expect(operate(bob, BandOp.BeastReward, 1)).toBeDefined();
  // The beast stands at grade 1, so the reward of grade 2 is not due yet.
  expect(operate(bob, BandOp.BeastReward, 2)).toBeDefined();
});

it("has a resident with room in his band ask a player who has none to join, once a day", async () => {
  const server = await startTestServer();
  const ann = prepare(server.login("ann"));
  const asking = (client: TestClient) => client.last(BandPush.invitations)?.map(({ ti }) => ti) ?? [];
  server.advance(11 * MINUTE);
  expect(asking(ann)).toHaveLength(1);
  // Declining empties the list, so the check half an hour later would notice a second invitation
  // on the same day.
  expect(operate(ann, BandOp.Answer, asking(ann)[0], 0)).toBeUndefined();
  server.advance(30 * MINUTE);
  expect(asking(ann)).toEqual([]);

  // Also whoever has stayed there since.
  server.advance(DAY);
  server.advance(11 * MINUTE);
  const [ti] = asking(ann);
  expect(operate(ann, BandOp.Answer, ti, 1)).toBeUndefined();
  expect(ann.last(BandPush.info)?.ti).toBe(ti);
});

it("has a resident who leads a player fill the band, and light the skins of its beast with what the player brings", async () => {
  const server = await startTestServer();
  const ann = prepare(server.login("ann"));
  // With no band founded by a player, a band of one member is that of a resident, who answers the
  // application himself.
  const smallest = ann
    .send(BandRequest.operate, BandOp.List)
    .last(BandPush.list)
    ?.find(({ mn }) => mn === 1);
  expect(operate(ann, BandOp.Apply, smallest?.ti)).toBeUndefined();
  server.advance(10 * SECOND);
  ann.onServer((player) => give(player, [{ tid: SKIN_POINT, count: 120 }], GoodsReason.Drop));
  // The 120 points went into two stars of skin 1, which is also worn, without any request from
  // ann.
  expect(ann.last(BandPush.beast)).toMatchObject({ ggs: 1, ext: { 1: { s: 2 } } });
  server.advance(DAY);
  expect(membersSeenBy(ann)).toHaveLength(4);
});

it("takes in whoever waits to join when a resident comes to lead the band", async () => {
  const server = await startTestServer();
  const [ann, bob] = [prepare(server.login("ann")), prepare(server.login("bob"))];
  ann.attempt(BandRequest.operate, BandOp.Found, null, null, "新队");
  const id = ann.last(BandPush.info)?.ti;
  const heir = ann.onServer(({ world }) => residents(world).find((person) => !bandOf(person))?.id);
  operate(ann, BandOp.Invite, heir);
  server.advance(10 * SECOND);
  // Bob applies after the heir has joined, and ann leaves the application undecided.
  operate(bob, BandOp.Apply, id);
  expect(operate(ann, BandOp.HandOver, heir)).toBeUndefined();
  // No time is advanced after the handover, so bob must be taken in as part of it.
  expect(bob.last(BandPush.info)?.ti).toBe(id);
});
