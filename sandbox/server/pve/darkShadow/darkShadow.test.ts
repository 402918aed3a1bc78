/*
 * Plays the dark shadow through a test server: first the fight for the throne between two players
 * and the residents, then the output of the camps. Clients act by requests, while state that would
 * take long to reach is written straight into the records on the server. The clock moves only when
 * a test advances it, so rests, raids, midnight and gathering are timed exactly.
 */
import { DAY, HOUR, MINUTE } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { CommonPush } from "@/core/common/protocol";
import { StaticData } from "@/core/config/StaticData";
import { ShadowOp, ShadowPush, ShadowRequest } from "@/pve/darkShadow/areas/protocol";
import { floorsOf, shadowCamps } from "@/pve/darkShadow/areas/rules";
import { MapRequest } from "@/world/map/protocol";
import { chapterRow } from "@/world/map/rules";
import { countOf } from "../../core/goods/inventory";
import { residents } from "../../social/people/people";
import { throne } from "./king";
import { shadowCampsOf, shadows } from "./shadow";

const { act } = ShadowRequest;

async function start(...names: string[]) {
  const server = await startTestServer();
  const clients = names.map((name) => {
    const client = server.login(name);
    client.gm("unlock");
    // Sets the activation flag directly, so no terms have to be met and no activation goods blur
    // the counts.
    client.onServer((player) => Object.assign(shadows.of(player), { io: 1 }));
    return client;
  });
  // The cast promises two clients even where one name was given, so a test with one name must take
  // just the first.
  return { server, clients: clients as [TestClient, TestClient] };
}

/**
 * Goes through a whole duel in the order the server demands: challenge, enter the king's map,
 * report, then leave for an ordinary map. Result 1 is a win and 2 a loss.
 */
function duel(client: TestClient, result: number): void {
  client.send(act, ShadowOp.Challenge);
  client.send(MapRequest.enter, StaticData.DARKSHADOW_KING_MAPID);
  client.send(act, ShadowOp.Report, result);
  client.send(MapRequest.enter, chapterRow(60).mapId);
}

it("crowns whoever beats the king, who waits before the next challenge", async () => {
  const { server, clients } = await start("ann", "bob");
  const [ann, bob] = clients;
  const king = () => ann.onServer(({ world }) => throne.of(world));
  expect(ann.attempt(act, ShadowOp.Challenge)).toContain("no king");
  ann.send(act, ShadowOp.AskForKing);
  duel(ann, 2);
  expect(king()).toMatchObject({ beaten: 1 });
  expect(ann.attempt(act, ShadowOp.Challenge)).toContain("dsa_resting");
  // Half an hour is enough for the rest that began with the first challenge.
  server.advance(30 * MINUTE);
  duel(ann, 1);
  expect(king()).toEqual({ king: ann.id, beaten: 0 });
  // A king who challenges himself gets the same refusal as one who finds the throne empty.
  expect(ann.attempt(act, ShadowOp.Challenge)).toContain("no king");
  duel(bob, 1);
  expect(king()).toEqual({ king: bob.id, beaten: 0 });
  expect(ann.last(ShadowPush.king)).toMatchObject({ uid: bob.id });
  expect(bob.attempt(act, ShadowOp.Report, 1)).toContain("no fight");
});

it("tells whoever beats a king that another has dethroned meanwhile", async () => {
  const { clients } = await start("ann", "bob");
  const [ann, bob] = clients;
  ann.send(act, ShadowOp.AskForKing);
  bob.send(act, ShadowOp.Challenge);
  bob.send(MapRequest.enter, StaticData.DARKSHADOW_KING_MAPID);
  // Bob's duel still names the old king. When he reports his win, the throne holds ann, so he gets
  // the tip instead of the crown.
  duel(ann, 1);
  bob.send(act, ShadowOp.Report, 1);
  expect(bob.last(CommonPush.tip)).toMatchObject({ key: "dsa_outrun" });
  // A victory in vain takes no rest.
  expect(bob.attempt(act, ShadowOp.Challenge)).toBeUndefined();
});

it("keeps a resident on the throne at midnight while a player fights him for it", async () => {
  const { server, clients } = await start("ann");
  const [ann] = clients;
  ann.onServer(({ world }) => {
    // The weakest resident is sure to be outgrown, so the new day would replace him if no duel
    // held him in place.
    const [weakest] = residents(world).sort((a, b) => a.progress.power - b.progress.power);
    Object.assign(throne.of(world), { king: weakest?.id });
  });
  // Stops a minute before midnight. The duel is then open while the next two minutes bring the new
  // day.
  server.advance(14 * HOUR - MINUTE);
  ann.send(act, ShadowOp.Challenge).send(MapRequest.enter, StaticData.DARKSHADOW_KING_MAPID);
  server.advance(2 * MINUTE);
  ann.send(act, ShadowOp.Report, 1);
  expect(ann.onServer(({ world }) => throne.of(world).king)).toBe(ann.id);
});

it("lets a resident take the title from a player sooner or later", async () => {
  const { server, clients } = await start("ann");
  const [ann] = clients;
  ann.send(act, ShadowOp.AskForKing);
  duel(ann, 1);
  const king = () => ann.onServer(({ world }) => throne.of(world).king);
  // Ends on the first day that finds another king, and gives up after 14 days so that a throne
  // that is never lost fails the test.
  for (let day = 0; day < 14 && king() === ann.id; day++) server.advance(DAY);
  expect(king()).not.toBe(ann.id);
  expect(ann.last(ShadowPush.king)).toMatchObject({ uid: king() });
  duel(ann, 1);
  expect(king()).toBe(ann.id);
});

it("pays for the time between the least and the most, once", async () => {
  const { server, clients } = await start("ann");
  const [ann] = clients;
  const [camp] = shadowCamps();
  if (!camp) throw new Error("no camps");
  const held = () => ann.onServer((player) => countOf(player, Number(camp.sp6)));
  const gathered = () => ann.onServer((player) => shadowCampsOf(player).getGoodsCount(camp));
  // 480 minutes, or eight hours, is the longest time paid for, and sp8 is the output of one
  // minute.
  const mostGoods = Math.floor(Number(camp.sp8) * 480);
  // One floor short of the top the camp puts out nothing, however long it waits.
  ann.onServer((player) => Object.assign(shadows.of(player).pd, { [camp.mapid]: floorsOf(camp) - 1 }));
  expect(gathered()).toBe(0);
  ann.onServer((player) => Object.assign(shadows.of(player).pd, { [camp.mapid]: floorsOf(camp) }));
  // With no start stored yet, the first visit pays the full amount without a wait. Eight hours pay
  // the same again, and thirty pay no more than eight.
  for (const wait of [0, 8 * HOUR, 30 * HOUR]) {
    server.advance(wait);
    const before = held();
    ann.send(act, ShadowOp.Collect, camp.tid);
    expect(held() - before).toBe(mostGoods);
    expect(ann.attempt(act, ShadowOp.Collect, 0)).toContain("nothing has gathered");
  }
  server.advance(9 * MINUTE);
  expect(gathered()).toBe(0);
  server.advance(21 * MINUTE);
  // The 9 minutes that were too short to pay are not lost: with 21 more they count as 30.
  expect(gathered()).toBe(Math.floor(Number(camp.sp8) * 30));
});

it("puts out as much for two visits as for one", async () => {
  const { server, clients } = await start("ann");
  const [ann] = clients;
  const camp = shadowCamps().at(-1);
  if (!camp) throw new Error("no camps");
  const held = () => ann.onServer((player) => countOf(player, Number(camp.sp6)));
  // Storing the present second as the start avoids the full first payment, so that what follows is
  // earned by waiting alone.
  ann.onServer((player) =>
    Object.assign(shadows.of(player), {
      pd: { [camp.mapid]: floorsOf(camp) },
      lgt: { [camp.tid]: player.second },
    }),
  );
  const before = held();
  // A piece takes this camp more than three hours.
  for (const hours of [6, 1]) {
    // If a piece took 200 minutes, six hours would give one and leave 160 minutes over. The next
    // hour makes that 220, enough for the second piece. Starting afresh at each visit would give
    // one in total.
    server.advance(hours * HOUR);
    ann.send(act, ShadowOp.Collect, camp.tid);
  }
  expect(held() - before).toBe(2);
});
