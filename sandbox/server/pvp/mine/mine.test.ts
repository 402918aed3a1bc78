/*
 * Plays the mine through a test server with a weak and a strong player, and looks at both the
 * pushes and the state behind them. Nodes are taken, lost, offered and won back, while the clock
 * moves past guards, full boxes and the end of the week. Expected goods are worked out with the
 * game's own rules, so a change of the amounts there needs none here. The last tests look at the
 * residents who hold nodes from the start.
 */
import { DAY, HOUR, MINUTE, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { Currency } from "@/core/goods/currencies";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { MineChoice, MineOption, MinePush, MineRequest } from "@/pvp/mine/protocol";
import { dug, MINE_BOUNTIES, mineBoxGoods } from "@/pvp/mine/rules";
import { RevengeKind, revengeGoods } from "@/pvp/shared/revenge/rules";
import { MailPush } from "@/social/mail/protocol";
import { countOf } from "../../core/goods/inventory";
import { capOf } from "../../social/people/people";
import { powerAtChapter } from "../../social/people/progress";
import { raid } from "./conquest";
import { minerOf, minersRevenge } from "./miners";
import { FLOORS, holderOf, nodesOn, occupantOf, settle } from "./nodes";

const { option } = MineRequest;
/** Vacant from the start. */
const FREE = 106;
/**
 * Vacant as well, so a player who sits on the other one can win a second node without a fight.
 */
const ALSO_FREE = 206;

async function start() {
  const server = await startTestServer();
  // The levels are far enough apart to settle who wins when the two meet.
  const login = (name: string, level: number) => {
    const client = server.login(name);
    client.gm("unlock");
    client.gm(`level ${level}`);
    client.gm(`give ${Currency.point} 1000`);
    return client;
  };
  return { server, weak: login("ann", 10), strong: login("bob", 300) };
}

const ore = (client: TestClient) => client.onServer((player) => countOf(player, Currency.minestoen));
const oreIn = (goods: readonly GoodsAmount[]) => goods.find(({ tid }) => tid === Currency.minestoen)?.count ?? 0;
const boxOf = (aid: number) => previewGoods(mineBoxGoods(aid));
const holder = (client: TestClient, nid: number) => client.onServer(({ world }) => holderOf(world, nid)?.id);

it("pays eight hours of digging once, and no more for longer", async () => {
  const { server, weak } = await start();
  weak.send(option, MineOption.Attack, FREE);
  expect(weak.last(MinePush.own)?.mines).toMatchObject({ [FREE]: { box: 0 } });
  expect(weak.attempt(option, MineOption.OpenBoxes, FREE)).toContain("mine_no_box");
  // No resident may drive the player out during the hours that follow, or the boxes would not be
  // hers to open.
  weak.onServer((player) => raid.cancel(player));
  for (const hours of [8, 20]) {
    const before = ore(weak);
    server.advance(hours * HOUR);
    weak.send(option, MineOption.OpenBoxes, FREE);
    // One box fills in half an hour, so eight hours make 16. After 20 hours there are still 16,
    // since digging stops when they are full.
    expect(ore(weak) - before).toBe(16 * oreIn(boxOf(1)));
    expect(weak.attempt(option, MineOption.OpenBoxes, FREE)).toContain("mine_no_box");
  }
});

it("pays whoever loses a node up to that second, and lets him take it back", async () => {
  const { server, weak, strong } = await start();
  weak.send(option, MineOption.Attack, FREE);
  // The node was taken a moment ago and is still guarded. The 70 minutes below outlast the guard's
  // ten.
  expect(strong.attempt(option, MineOption.Attack, FREE)).toContain("mine49");
  server.advance(HOUR + 10 * MINUTE);
  strong.send(option, MineOption.Attack, FREE);
  // Bob holds no other node, so he moves in without being asked.
  expect(strong.last(MinePush.battle)).toMatchObject({ won: true, offered: false, foe: { uid: weak.id } });
  expect(holder(strong, FREE)).toBe(strong.id);
  // Taking the vacant node was no fight and scored nothing, so the 4 points come from the boxes, 2
  // for each.
  expect(weak.last(MinePush.info), "two boxes were full").toMatchObject({ score: 4 });
  const before = ore(weak);
  weak.send(option, MineOption.Reward);
  // The 70 minutes hold two full boxes and ten minutes of a third, which are paid as well.
  expect(ore(weak) - before).toBe(oreIn(dug(boxOf(1), 0, 70 * 60, 0)));
  weak.send(option, MineOption.Reward);
  // The same difference as before: the second claim has added nothing.
  expect(ore(weak) - before).toBe(oreIn(dug(boxOf(1), 0, 70 * 60, 0)));

  expect(weak.onServer((player) => minersRevenge.of(player).foes.map(({ uid }) => uid))).toEqual([strong.id]);
  weak.send(option, MineOption.Revenge, strong.id);
  // The lost revenge leaves the grudge in place, so it can be tried again once she has grown.
  expect(weak.last(MinePush.battle)).toMatchObject({ won: false });
  weak.gm("level 300");
  const poor = ore(weak);
  weak.send(option, MineOption.Revenge, strong.id, RevengeKind.Helped);
  // Bob still sits on the node that he took from her and she holds no other, so the victory puts
  // her back at once.
  expect(holder(weak, FREE)).toBe(weak.id);
  expect(ore(weak) - poor).toBe(oreIn(previewGoods(revengeGoods(MINE_BOUNTIES, RevengeKind.Helped))));
  // A won revenge uses up the grudge.
  expect(weak.attempt(option, MineOption.Revenge, strong.id)).toContain("no grudge");
});

it("lets a player who holds a node choose between it and the one he has won", async () => {
  const { weak } = await start();
  weak.send(option, MineOption.Attack, FREE);
  weak.send(option, MineOption.Attack, ALSO_FREE);
  expect(weak.last(MinePush.battle)).toMatchObject({ offered: true });
  // The offer waits on the server until a choice is made, so opening the mine shows it once more.
  expect(weak.send(option, MineOption.Open).last(MinePush.battle)).toMatchObject({ nid: ALSO_FREE, offered: true });
  weak.send(option, MineOption.Choose, ALSO_FREE, MineChoice.GiveUp);
  // Giving up leaves her on the old node, and the one she has won stays vacant.
  expect([FREE, ALSO_FREE].map((nid) => holder(weak, nid))).toEqual([weak.id, undefined]);
  expect(weak.attempt(option, MineOption.Choose, ALSO_FREE, MineChoice.Take)).toContain("nothing is offered");
  weak.send(option, MineOption.Attack, ALSO_FREE).send(option, MineOption.Choose, ALSO_FREE, MineChoice.Take);
  // Moving to the new node vacates the old one; nobody holds two.
  expect([FREE, ALSO_FREE].map((nid) => holder(weak, nid))).toEqual([undefined, weak.id]);
});

it("reports a node as lost only once somebody has taken it, be it in revenge", async () => {
  const { server, weak, strong } = await start();
  // Gives only how the fights in the player's own reports ended, true for those that he won.
  const reports = (client: TestClient) =>
    Object.values(client.send(option, MineOption.Logs).last(MinePush.logs)?.self ?? {}).map(({ won }) => won);
  weak.send(option, MineOption.Attack, FREE);
  strong.send(option, MineOption.Attack, ALSO_FREE);
  // Just as long as the guard on the weak player's node, which is open to attack from then on.
  server.advance(10 * MINUTE);
  strong.send(option, MineOption.Attack, FREE).send(option, MineOption.Choose, FREE, MineChoice.GiveUp);
  // Bob has beaten her, but he held another node and declined the offer. She keeps hers and has no
  // report of the fight.
  expect([holder(weak, FREE), reports(weak)]).toEqual([weak.id, []]);
  // No wait is needed here: as the node never changed hands, no new guard was set on it.
  strong.send(option, MineOption.Attack, FREE).send(option, MineOption.Choose, FREE, MineChoice.Take);
  expect([holder(weak, FREE), reports(weak)]).toEqual([strong.id, [false]]);
  weak.gm("level 300");
  weak.send(option, MineOption.Revenge, strong.id, RevengeKind.Helped);
  // Bob's reports also tell of the attacks that he made himself, so only the last one is looked
  // at.
  expect([holder(weak, FREE), reports(strong).at(-1)]).toEqual([weak.id, false]);
});

it("makes the tired rest, empties the mine with the week, and mails what was not claimed", async () => {
  const { server } = await start();
  const strong = server.login("veteran");
  const guarded = [101, 104, 201, 204, 301];
  const refusals = guarded.map((nid) => strong.attempt(option, MineOption.Attack, nid));
  // An attempt that isn't refused gives undefined. Each attack adds to the rest, and after four of
  // them it is too long for a fifth.
  expect(refusals.slice(0, 4)).toEqual([undefined, undefined, undefined, undefined]);
  expect(refusals[4]).toContain("mine_too_tired");
  strong.send(option, MineOption.EndRest).send(option, MineOption.Attack, 301);
  strong.send(option, MineOption.Stage, 1);
  expect(strong.attempt(option, MineOption.Stage, 1)).toContain("nothing to claim");
  // Five fights won at 10 points each. The attack that was refused has scored nothing.
  expect(strong.onServer(minerOf).score).toBe(50);

  server.advance(7 * DAY);
  // The new week takes away the node, the score and the claimed stages.
  expect(strong.onServer(minerOf)).toMatchObject({ nid: 0, score: 0, stages: 0 });
  const mails = server.login("veteran").last(MailPush.all) ?? [];
  const stages = mails.filter(({ key }) => key === "mine_stage");
  expect(stages, "one of them for the boxes that were full at the end").toHaveLength(2);
});

it("closes on the last evening of the week and opens anew at midnight, before those who are there", async () => {
  const { server, weak } = await start();
  const isOpen = () => weak.last(MinePush.info)?.open;
  const { time = 0, rtime = 0 } = weak.last(MinePush.info) ?? {};
  expect(isOpen()).toBe(1);
  // The time of closing is in seconds and the clock in milliseconds. The difference takes the
  // clock right to the moment of closing.
  server.advance(time * SECOND - weak.onServer(({ now }) => now));
  expect(isOpen()).toBe(0);
  expect(weak.attempt(option, MineOption.Attack, FREE)).toContain("mine_at_peace");
  server.advance((rtime - time) * SECOND);
  expect(isOpen()).toBe(1);
  // Goes from the opening back to the closing before it and then on by a week, to the next
  // closing. If the mine rests for four hours, that is 6 days and 20 hours.
  server.advance((time - rtime) * SECOND + 7 * DAY);
  expect(isOpen()).toBe(0);
});

it("has stronger people on the deeper floors after a month as well", async () => {
  const server = await startTestServer();
  server.advance(30 * DAY);
  const powersOn = (aid: number) =>
    server.inWorld((world) =>
      nodesOn(aid)
        .flatMap((nid) => holderOf(world, nid) ?? [])
        .map(capOf),
    );
  // The weakest on the deepest floor against the strongest two floors above. Neighbouring floors
  // aren't compared.
  expect(Math.min(...powersOn(FLOORS))).toBeGreaterThan(Math.max(...powersOn(FLOORS - 2)));
});

it("has no robber dig in two places", async () => {
  const server = await startTestServer();
  const home = 102;
  const places = server.inWorld((world) => {
    const robber = holderOf(world, home)?.id ?? 0;
    return [FREE, ALSO_FREE].map((nid) => {
      settle(world, nid, robber, 0);
      // Looks at all three places after each move. The robber has to be found at the new one
      // alone, gone from his home and then from the first node too.
      return [home, FREE, ALSO_FREE].filter((each) => holderOf(world, each)?.id === robber);
    });
  });
  expect(places).toEqual([[FREE], [ALSO_FREE]]);
});

it("keeps its richest veins for whoever has grown beyond the chapter that opens it", async () => {
  const { server } = await start();
  const capOn = (nid: number) => server.inWorld((world) => occupantOf(world, nid)?.cap);
  const newcomer = powerAtChapter(61);
  // The same newcomer is measured against both nodes: stronger than whoever sits on the first,
  // weaker than whoever sits on the other.
  expect(capOn(101)).toBeLessThan(newcomer);
  expect(capOn(401)).toBeGreaterThan(newcomer);
});
