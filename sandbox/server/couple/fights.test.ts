/*
 * Plays the couple's duels and the dungeon for two against a test server, through the requests a
 * client sends and the pushes it gets back. A test marries its pair directly on the server, acts
 * as one of the two and often reads the answer off the other, since most of the state belongs to
 * the couple. Time passes by advancing the server's clock, so the order of requests and advances
 * decides what a test proves.
 */
import { DAY, HOUR, MINUTE, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { StaticData } from "@/core/config/StaticData";
import { Currency } from "@/core/goods/currencies";
import { sumOf } from "@/core/utils/lists";
import { CopyOp, CopyPush, CopyRequest, CopyState } from "@/couple/dungeon/protocol";
import { COUPLE_COIN } from "@/couple/model/rules";
import { PVP_TICKET, PvpOp, PvpPush, PvpRequest } from "@/couple/pvp/protocol";
import { MailPush } from "@/social/mail/protocol";
import { RankPush } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";
import { MapOutcome, MapPush, MapRequest } from "@/world/map/protocol";
import { fightOf } from "../battle/bossRoom/Room";
import { personById } from "../social/people/people";
import { FIRST_RESIDENT } from "../social/people/Resident";
import { divorce, inCouple, marry } from "./couples";
import { runs } from "./pvp/runs";

/**
 * Reading it from the one who did not act shows that the other half was told too.
 */
const infoOf = (client: TestClient) => client.last(PvpPush.info);

/**
 * The marriage is made on the server itself, without any courting, and both are logged in before
 * it because it needs the ids of both.
 */
async function start() {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  for (const client of [ann, bob]) client.gm("unlock");
  ann.onServer((player) => marry(player, player.world.player(bob.id), 1));
  return { server, ann, bob };
}

/** Fells all who stand before the player. */
function fellAll(client: TestClient): void {
  // The targets come from the last nodes pushed, so the client has to be on a map already. Places
  // without a node are passed over, and without any push the attack goes out with no targets.
  const foes = client.last(MapPush.nodes)?.flatMap((node) => (node?.id ? { id: node.id, v: 1e12 } : [])) ?? [];
  client.send(MapRequest.attack, 0, 0, [{ u: 0, l: foes }]);
}

it("runs the couple's duels on common lives, and mails what wasn't claimed in the week", async () => {
  const { server, ann, bob } = await start();
  expect(ann.attempt(PvpRequest.act, PvpOp.Fight, 0)).toContain("no life");
  ann.send(PvpRequest.act, PvpOp.Enter, 0);
  expect(infoOf(bob)).toMatchObject({ life: 3, round: 0, step: 1 });
  expect(bob.attempt(PvpRequest.act, PvpOp.Enter, 0), "ann was quicker").toContain("cppvp_begun");

  // Asks for a pair, goes to the map and checks that the foes standing there are the announced
  // ones, in the same order.
  const duel = (client: TestClient) => {
    const foes = client.send(PvpRequest.act, PvpOp.Fight, 0).last(PvpPush.match)?.foes;
    client.send(MapRequest.enter, StaticData.CP_PVP_MAP);
    expect(client.last(MapPush.nodes)?.map((foe) => foe?.id)).toEqual(foes?.map(({ node }) => node));
  };
  // The clock stands still between this request and bob's, so ann is still within the five seconds
  // allowed for the way.
  ann.send(PvpRequest.act, PvpOp.Fight, 0);
  expect(bob.attempt(PvpRequest.act, PvpOp.Fight, 0), "ann is on the way").toContain("cppvp_busy");
  // Asking again keeps the pair already fixed. From here on it is her being on the map that keeps
  // bob out, no longer the time allowed for the way.
  duel(ann);
  expect(bob.attempt(PvpRequest.act, PvpOp.Fight, 0)).toContain("cppvp_busy");
  fellAll(ann);
  expect(ann.last(MapPush.result)?.r).toBe(MapOutcome.Win);
  expect(infoOf(bob)).toMatchObject({ life: 3, round: 1, max: 1 });
  // The victory has already ended the duel, so leaving now costs no life. Bob's first loss below
  // therefore starts from 3.
  ann.send(MapRequest.exit);

  // Leaving without a victory loses the duel. The lives go from 3 to 2, 1 and 0, and ann sees each
  // loss, while the one victory stays.
  for (const life of [2, 1, 0]) {
    duel(bob);
    bob.send(MapRequest.exit);
    expect(infoOf(ann)).toMatchObject({ life, round: 1 });
  }
  expect(ann.attempt(PvpRequest.act, PvpOp.Fight, 0)).toContain("no life");
  // Boxes are counted from 1 in the request, but kept as bits: the first box sets bit 0, which
  // makes the pushed value 1.
  expect(infoOf(ann.send(PvpRequest.act, PvpOp.Claim, 1))?.box).toBe(1);
  expect(ann.attempt(PvpRequest.act, PvpOp.Claim, 1)).toContain("nothing to claim");

  server.advance(7 * DAY);
  const letters = (client: TestClient) => client.pushes(MailPush.some).flat();
  const lettersTo = (client: TestClient) => letters(client).filter(({ key }) => key === "couple_pvp_box").length;
  // Ann has opened her box, so only bob, who has not, gets it by mail.
  expect([ann, bob].map(lettersTo)).toEqual([0, 1]);
  // A new week clears victories and boxes and moves the season from 1 to 2, while the ranking just
  // ended is still reported as season 1.
  expect(infoOf(ann)).toMatchObject({ max: 0, box: 0, step: 2 });
  expect(ann.last(RankPush.lastPlaces)?.[RankType.CP_PVP_RANK]).toMatchObject({ season: 1 });

  // A run that outlasts its week takes its lives along, but no victories.
  ann.send(PvpRequest.act, PvpOp.Enter, 0);
  duel(ann);
  fellAll(ann);
  ann.send(MapRequest.exit);
  server.advance(7 * DAY);
  duel(ann);
  ann.send(MapRequest.exit);
  // The victory before the turn of the week is gone from both counts. Of the three lives one is
  // lost, by the exit in the new week.
  expect(infoOf(ann)).toMatchObject({ life: 2, round: 0, max: 0 });
});

it("costs no life when the link is lost in a duel, once a day", async () => {
  const { server, ann, bob } = await start();
  ann.send(PvpRequest.act, PvpOp.Enter, 0);
  // Pairs are kept as text, so that equal ones fall together and the size tells how many different
  // pairs turned up.
  const foes = new Set<string>();
  const duel = (client: TestClient) => {
    foes.add(JSON.stringify(client.send(PvpRequest.act, PvpOp.Fight, 0).last(PvpPush.match)?.foes));
    // Logging out on the map, with no exit before it, is what makes this a lost link and not a
    // retreat.
    client.send(MapRequest.enter, StaticData.CP_PVP_MAP).logout();
  };
  duel(ann);
  const annAgain = server.login("ann");
  expect(infoOf(annAgain)?.life).toBe(3);
  // The second lost link of the same day is no longer forgiven, so the lives drop from 3 to 2, as
  // bob is told.
  duel(annAgain);
  expect(foes.size, "the same pair waits").toBe(1);
  expect(infoOf(bob)?.life).toBe(2);
});

it("ends every run, as the pairs grow even beyond the strongest couple there is", async () => {
  const { ann } = await start();
  ann.send(PvpRequest.act, PvpOp.Enter, 0);
  const lifeAfter = (wins: number): number => {
    // The victories are written straight into the couple's run, which spares the test a hundred
    // duels.
    ann.onServer((player) => Object.assign(runs.of(player.world, inCouple(player)), { wins }));
    ann.send(PvpRequest.act, PvpOp.Fight, 0);
    ann.send(MapRequest.enter, StaticData.CP_PVP_MAP);
    const life = ann.onServer((player) => sumOf(fightOf(player)?.room.bosses ?? [], ({ attr }) => attr.hp));
    // Leaving loses the duel, so the next call has a new pair sought for its own number of
    // victories. Two calls use two of the three lives, and a fourth call would find none.
    ann.send(MapRequest.exit);
    return life;
  };
  expect(lifeAfter(110)).toBeGreaterThan(1.5 * lifeAfter(100));
});

it("lets two who have agreed climb together, and a quick victory take several floors", async () => {
  const { server, ann, ...names } = await start();
  // Bob is replaced by a new client when he logs in again further down, hence the variable.
  let { bob } = names;
  const map = () => StaticData.CP_CAM_MAP;
  expect(ann.attempt(MapRequest.enter, map())).toContain("come together");
  ann.send(CopyRequest.act, CopyOp.Ask);
  expect(bob.last(CopyPush.change)).toMatchObject({ res: CopyState.Invited });
  // The invitation is bob's to accept. The one who asked cannot answer it herself.
  expect(ann.attempt(CopyRequest.act, CopyOp.Accept)).toContain("nobody has asked");
  bob.send(CopyRequest.act, CopyOp.Accept);
  for (const client of [ann, bob]) {
    // Agreeing already takes one of the day's two visits, before anybody has entered the map.
    expect(client.last(CopyPush.change)).toMatchObject({ res: CopyState.Entered, marr_m_c: 1 });
    client.send(MapRequest.enter, map());
  }

  fellAll(ann);
  // No time has passed since they entered, so a single victory carries both up to 4.
  expect(bob.last(CopyPush.change)).toMatchObject({ lay: 4 });
  // With these seconds gone, the next victory is no longer a quick one: it leads from 4 to 5 and
  // no further.
  server.advance(15 * SECOND);

  // Whoever has lost the connection goes back in, for the time that is left.
  bob = server.login("bob");
  // With a visit under way, asking brings bob back into it instead of inviting ann anew.
  bob.send(CopyRequest.act, CopyOp.Ask);
  expect(bob.last(CopyPush.change)).toMatchObject({ lay: 4, fought: 1, res: CopyState.Entered });
  bob.send(MapRequest.enter, map());
  // Some pushes carry no end, so the last one that has it is sought from the back. Equal ends for
  // both mean that bob has gained no time by coming back.
  const endOf = (client: TestClient) => client.pushes(CopyPush.change).findLast(({ ends }) => ends !== undefined)?.ends;
  expect(endOf(bob)).toBe(endOf(ann));
  fellAll(bob);
  expect(ann.last(CopyPush.change)).toMatchObject({ lay: 5, best: 5 });

  // When both have been away, the floor's time begins anew.
  for (const client of [ann, bob]) client.send(MapRequest.exit);
  server.advance(15 * SECOND);
  for (const client of [ann, bob]) client.send(CopyRequest.act, CopyOp.Ask).send(MapRequest.enter, map());
  fellAll(ann);
  // Going from 5 to 7 with one victory shows that the 15 seconds spent outside did not count
  // against the floor.
  expect(bob.last(CopyPush.change)).toMatchObject({ lay: 7, fought: 3 });
  // The clock goes second by second, one step beyond the whole time, so that the visit runs out
  // while both are on the map.
  for (let second = 0; second <= StaticData.CP_CAM_TOTAL_TIME; second++) server.advance(SECOND);
  for (const client of [ann, bob]) {
    // Running out of time still ends in a victory, at the level reached.
    expect(client.last(MapPush.result)).toMatchObject({ r: MapOutcome.Win, level: 7 });
  }
  for (const client of [ann, bob]) client.send(MapRequest.exit);
  // The visit is over, so asking is an invitation again and no way back in.
  expect(ann.send(CopyRequest.act, CopyOp.Ask).last(CopyPush.change)).toMatchObject({ res: CopyState.Asked });
});

it("counts the floors of a visit during which the two have parted", async () => {
  const { ann, bob } = await start();
  ann.send(CopyRequest.act, CopyOp.Ask);
  bob.send(CopyRequest.act, CopyOp.Accept);
  for (const client of [ann, bob]) client.send(MapRequest.enter, StaticData.CP_CAM_MAP);
  fellAll(ann);
  ann.onServer((player) => divorce(player.world, inCouple(player)));
  fellAll(ann);
  for (const client of [ann, bob]) {
    // Level 4 is what one quick victory brings. Parting in the middle takes it from neither of
    // them.
    expect(client.last(MapPush.result)).toMatchObject({ r: MapOutcome.Win, level: 4 });
  }
});

it("leaves whoever is left by the other what he has paid for and done", async () => {
  const { server, ann, bob } = await start();
  const cat = server.login("cat");
  ann.gm(`give ${Currency.point} 1000`);
  // Not every push names the visits, so the last one that does is taken.
  const visits = () => ann.pushes(CopyPush.change).findLast(({ marr_m_c }) => marr_m_c !== undefined)?.marr_m_c;
  ann.send(PvpRequest.act, PvpOp.Enter, 0);
  ann.send(CopyRequest.act, CopyOp.Buy);
  // The two free visits of the day and the one just bought.
  expect(visits()).toBe(3);
  bob.onServer((player) => divorce(player.world, inCouple(player)));
  const letters = (client: TestClient) => client.pushes(MailPush.some).flat();
  const [ticket, ...others] = letters(ann).filter(({ key }) => key === "couple_pvp_run");
  expect([ticket, others.length]).toMatchObject([{ annex1: PVP_TICKET, count1: 1 }, 0]);
  // Bob, who ended the marriage, gets no letter of any kind, as ann alone paid for the run.
  expect(letters(bob), "who has not paid").toEqual([]);

  ann.onServer((player) => marry(player, player.world.player(cat.id), 1));
  // The bought visit is ann's own and follows her into the marriage with cat.
  expect(visits()).toBe(3);
  ann.onServer((player) => divorce(player.world, inCouple(player)));
  server.advance(DAY);
  // Both marriages are over by now, and the coins for the day still arrive.
  const dayOver = letters(ann).find(({ key }) => key === "day_over");
  expect(dayOver, "the day's practice with bob").toMatchObject({ annex1: COUPLE_COIN });
});

it("gives no further visits of the day to whoever marries again", async () => {
  const { server, ann, bob } = await start();
  const cat = server.login("cat");
  const visits = (client: TestClient) => client.last(CopyPush.change)?.marr_m_c;
  const remarry = (one: TestClient, other: TestClient) => {
    one.onServer((player) => divorce(player.world, inCouple(player)));
    one.onServer((player) => marry(player, player.world.player(other.id), 1));
  };
  ann.send(CopyRequest.act, CopyOp.Ask);
  bob.send(CopyRequest.act, CopyOp.Accept);
  expect(visits(bob)).toBe(1);
  remarry(ann, cat);
  // Cat has made no visit herself. She sees 1 because the one ann used with bob counts in the new
  // marriage too.
  expect(visits(cat)).toBe(1);
  server.advance(DAY);
  expect(visits(ann)).toBe(2);
});

it("tells both that a visit which nobody could use is free again, whatever second the server passes over", async () => {
  const { server, ann, bob } = await start();
  server.advance(SECOND);
  ann.send(CopyRequest.act, CopyOp.Ask);
  bob.send(CopyRequest.act, CopyOp.Accept);
  expect(bob.last(CopyPush.change)).toMatchObject({ marr_m_c: 1 });
  // One stride leads past the end of the visit, where other tests go second by second. Neither of
  // the two has entered the map, so the visit comes back.
  server.advance(StaticData.CP_CAM_TOTAL_TIME * SECOND + MINUTE);
  for (const client of [ann, bob]) expect(client.last(CopyPush.change)).toMatchObject({ marr_m_c: 2 });
});

it("takes two who ask each other at once for agreed, but not an invitation that has run out", async () => {
  const { server, ann, bob } = await start();
  ann.send(CopyRequest.act, CopyOp.Ask);
  // Ann's invitation has run out by now, so bob's request counts as a first one and not as the
  // answer to hers.
  server.advance(2 * MINUTE);
  expect(bob.send(CopyRequest.act, CopyOp.Ask).last(CopyPush.change)).toMatchObject({ res: CopyState.Asked });
  // Bob's invitation is still fresh, so asking back is as good as accepting it.
  ann.send(CopyRequest.act, CopyOp.Ask);
  for (const client of [ann, bob]) expect(client.last(CopyPush.change)).toMatchObject({ res: CopyState.Entered });
});

it("costs no visit of the dungeon when the link is lost before a floor is cleared", async () => {
  const server = await startTestServer();
  server.login("ann").gm("unlock");
  server.login("ann").onServer((player) => marry(player, personById(player.world, FIRST_RESIDENT), 1));
  // Both cases share one server and one day, so their order matters: the visit without a floor is
  // given back, and the second case starts from two again.
  const left = [0, 1].map((floors) => {
    const ann = server.login("ann").send(CopyRequest.act, CopyOp.Ask).send(MapRequest.enter, StaticData.CP_CAM_MAP);
    for (let floor = 0; floor < floors; floor++) fellAll(ann);
    ann.logout();
    server.advance(4 * MINUTE);
    return server.login("ann").last(CopyPush.change)?.marr_m_c;
  });
  expect(left).toEqual([2, 1]);
});

it("tells whoever has left the dungeon that its visit has come back", async () => {
  const server = await startTestServer();
  server.login("ann").gm("unlock");
  const ann = server.login("ann");
  ann.onServer((player) => marry(player, personById(player.world, FIRST_RESIDENT), 1));
  ann.send(CopyRequest.act, CopyOp.Ask).send(MapRequest.enter, StaticData.CP_CAM_MAP).send(MapRequest.exit);
  // Ann is outside and sends nothing, so the news has to reach her unasked once the time has run
  // out.
  for (let second = 0; second <= StaticData.CP_CAM_TOTAL_TIME; second++) server.advance(SECOND);
  expect(ann.last(CopyPush.change)).toMatchObject({ marr_m_c: 2 });
});

it("begins the next visit at its first floor, also after the server was killed in the last one", async () => {
  const { server, ...names } = await start();
  // Returns the foes ann meets on entering, by which the floor is recognised.
  const visit = (clients: readonly [TestClient, TestClient]) => {
    const [ann, bob] = clients;
    ann.send(CopyRequest.act, CopyOp.Ask);
    bob.send(CopyRequest.act, CopyOp.Accept);
    return ann
      .send(MapRequest.enter, StaticData.CP_CAM_MAP)
      .last(MapPush.nodes)
      ?.map((foe) => foe?.id);
  };
  const first = visit([names.ann, names.bob]);
  fellAll(names.ann);
  await server.crash();
  server.advance(DAY);
  // The victory before the crash had led further up, so meeting the first foes again proves a new
  // beginning.
  expect(visit([server.login("ann"), server.login("bob")])).toEqual(first);
});

it("lets a resident ask the player to whom he is married along, once a day", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("unlock");
  ann.onServer((player) => marry(player, personById(player.world, FIRST_RESIDENT), 1));
  const invitations = () => ann.pushes(CopyPush.change).filter(({ res }) => res === CopyState.Invited).length;
  // Waits for at most a day, 48 half hours, and stops at the first invitation. The hour after it
  // shows that no second one follows.
  for (let half = 0; half < 48 && invitations() === 0; half++) server.advance(30 * MINUTE);
  server.advance(HOUR);
  expect(invitations()).toBe(1);
  ann.send(CopyRequest.act, CopyOp.Accept);
  expect(ann.last(CopyPush.change)).toMatchObject({ res: CopyState.Entered, marr_m_c: 1 });
  expect(ann.attempt(CopyRequest.act, CopyOp.Accept)).toContain("nobody has asked");
  // Also whoever has stayed there since.
  server.advance(DAY);
  // Emptied so that the count of invitations starts from zero for the second day.
  ann.inbox.length = 0;
  for (let half = 0; half < 48 && invitations() === 0; half++) server.advance(30 * MINUTE);
  expect(invitations()).toBe(1);
});
