/*
 * Plays the escort through test clients: boxes that are sent, robbed, claimed and avenged, looks
 * with an agreed price, and the convoy. Each test calls start for a fresh server, on which the
 * first player is weak and the others strong. Operations go out through op, and the tests then
 * read the latest info push or compare coins before and after.
 */
import { DAY, HOUR, MINUTE } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { ConfigManager } from "@/core/config/ConfigManager";
import { Currency } from "@/core/goods/currencies";
import { previewGoods } from "@/core/goods/goodsList";
import { EscortLogType, EscortOp, OWN_BOX, YaoChiPush, YaoChiRequest } from "@/fairy/escort/protocol";
import { leftAfter, lootOf, starGoods } from "@/fairy/escort/rules";
import { RoadGoods } from "@/fairy/road/protocol";
import { RevengeKind } from "@/pvp/shared/revenge/rules";
import { countOf } from "../../core/goods/inventory";
import { escorts } from "./boxes";

const { act } = YaoChiRequest;
const coinsIn = (goods: readonly { tid: number; count: number }[]) =>
  goods.find(({ tid }) => tid === RoadGoods.coin)?.count ?? 0;
const coins = (client: TestClient) => client.onServer((player) => countOf(player, RoadGoods.coin));
/**
 * Reads the most recent push, so it shows the state after the last operation of that client.
 */
const info = (client: TestClient) => client.last(YaoChiPush.info);

async function start(...names: string[]) {
  const server = await startTestServer();
  const clients = names.map((name, index) => {
    const client = server.login(name);
    client.gm("unlock");
    // The first player gets level 10 and the others 300, so that the robbers are far above the
    // owner.
    client.gm(`level ${index === 0 ? 10 : 300}`);
    client.gm(`give ${Currency.point} 1000`);
    return client;
  });
  // The two optional values go to the second and fourth places of the request; the third stays
  // null for the operations used here.
  const op = (client: TestClient, operation: number, b: number | null = null, c: number | null = null) =>
    client.send(act, operation, b, null, c);
  return { server, clients: clients as [TestClient, ...TestClient[]], op };
}

it("shares a robbed box between its owner and at most two robbers, so that nothing is doubled or lost", async () => {
  const { server, clients, op } = await start("ann", "bob", "cid", "dan");
  const [ann, ...robbers] = clients;
  // Sets the star directly, because raising it with tokens depends on chance.
  ann.onServer((player) => Object.assign(escorts.of(player), { star: 4 }));
  op(ann, EscortOp.Start);
  expect(ann.attempt(act, EscortOp.Claim, null, null, null)).toContain("on its way");
  const before = robbers.map(coins);
  const refusals = robbers.map((robber) => robber.attempt(act, EscortOp.Rob, ann.id, null, null));
  // An accepted attempt gives undefined. The first two robbers get through and the third finds the
  // box robbed out.
  expect(refusals).toEqual([undefined, undefined, expect.stringContaining("escort_robbed_out")]);
  // The box is full by now as well, yet a robber who comes back is told of his own earlier
  // robbery.
  expect(robbers[0]?.attempt(act, EscortOp.Rob, ann.id, null, null)).toContain("escort_robbed_before");

  server.advance(HOUR);
  // After an hour the box has arrived. It is not claimed yet, but can no longer be robbed.
  expect(robbers[2]?.attempt(act, EscortOp.Rob, ann.id, null, null)).toContain("escort_gone");
  // Taken right before the claim, so that the difference holds the box's coins and nothing else.
  const own = coins(ann);
  op(ann, EscortOp.Claim);
  expect(ann.attempt(act, EscortOp.Claim, null, null, null)).toContain("no box");
  const box = previewGoods(starGoods(4));
  const gains = [coins(ann) - own, ...robbers.map((robber, index) => coins(robber) - (before[index] ?? 0))];
  // The owner gets what two robberies leave, the two robbers one loot each, and the refused robber
  // nothing.
  expect(gains).toEqual([coinsIn(leftAfter(box, 2)), coinsIn(lootOf(box)), coinsIn(lootOf(box)), 0]);
  // Together the gains must equal the full box, so a rounding error in either share would show up
  // here.
  expect(gains.reduce((sum, gain) => sum + gain)).toBe(coinsIn(box));

  expect(info(op(ann, EscortOp.Ask))?.unread).toBe(true);
  expect(info(op(ann, EscortOp.Read))?.unread).toBe(false);
  // A second tap mocks nobody twice.
  const [bob] = robbers;
  for (let tap = 0; tap < 2; tap++) bob?.send(act, EscortOp.Mock, 1, null, null);
  // A function and not a value, because the log is read again after the revenge.
  const told = () => Object.values(info(ann)?.rk ?? {}).filter(({ foe }) => foe.uid === bob?.id);
  expect(told().map(({ type }) => type)).toEqual([EscortLogType.Robbed, EscortLogType.Mocked]);

  // At level 10 the owner would face a robber of level 300; now they are level and the revenge can
  // be won.
  ann.gm("level 300");
  op(ann, EscortOp.Revenge, robbers[0]?.id, RevengeKind.Helped);
  expect(told()[0]?.answered).toBe(true);
  expect(ann.last(YaoChiPush.robbery)).toMatchObject({ won: true });
  // The avenged robber leaves the list, and the other one remains.
  expect(info(ann)?.revenge?.foes.map(({ uid }) => uid)).toEqual([robbers[1]?.id]);
});

it("brings a box to its end while the player is away, and grants three a day", async () => {
  const { server, clients, op } = await start("ann");
  // Reassigned in the loop, since each restart needs a new login and with it a new client.
  let [ann] = clients;
  for (let sent = 0; sent < 3; sent++) {
    op(ann, EscortOp.Start);
    expect(info(ann)?.csb?.[OWN_BOX]).toMatchObject({ qua: 1, et: expect.any(Number) });
    // Twenty minutes pass while nobody is logged in, which is enough for a box of one star to
    // arrive.
    await server.restart(20 * MINUTE);
    ann = server.login("ann");
    expect(info(ann)?.csb?.[OWN_BOX]).toMatchObject({ bq: 1 });
    op(ann, EscortOp.Claim);
    expect(info(ann)?.csb?.[OWN_BOX]).toMatchObject({ et: 0 });
  }
  expect(ann.attempt(act, EscortOp.Start, null, null, null)).toContain("escort_none_left");
  // A new day brings new trips, so the order that was just refused is accepted.
  server.advance(DAY);
  op(ann, EscortOp.Start);
});

it("takes a second tap on the last free look for no order of a paid one", async () => {
  const { clients } = await start("ann");
  const [ann] = clients;
  const prices = ConfigManager.instance.getDataByName("JADE_POOL_LOOK") ?? [];
  const free = prices.filter((price) => price === 0);
  const look = (price: number) => ann.attempt(act, EscortOp.Look, price, null, null);
  expect(free.map(look)).toEqual(free.map(() => undefined));
  // The price 0 was right for the last free look but is no longer the current one, so the tap is
  // refused instead of charged.
  expect(look(0)).toContain("dearer");
  // The free looks stand at the head of the list, so their number is the index of the first paid
  // one.
  expect(look(prices[free.length] ?? 0)).toBeUndefined();
});

it("lets the convoy be robbed once, until another is paid for, which waits for the player", async () => {
  const { server, clients, op } = await start("ann");
  const [ann] = clients;
  op(ann, EscortOp.RobConvoy);
  expect(ann.last(YaoChiPush.robbery)).toMatchObject({ won: true });
  expect(info(ann)?.ei).toBeNull();
  expect(ann.attempt(act, EscortOp.RobConvoy, null, null, null)).toContain("no convoy");
  expect(info(op(ann, EscortOp.CallConvoy))?.ei).toMatchObject({ qua: 4 });

  server.advance(DAY);
  // Two robberies succeed after the day's change. The first still leaves a convoy on the road, the
  // second leaves none.
  expect(info(op(ann, EscortOp.RobConvoy))?.ei).toMatchObject({ qua: 4 });
  expect(info(op(ann, EscortOp.RobConvoy))?.ei).toBeNull();
});
