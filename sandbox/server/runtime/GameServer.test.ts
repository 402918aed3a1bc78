/*
 * Runs a few toy features on a test server and checks what clients receive and what stays stored.
 * `bank` spends coins and emits the amount; `gifts` listens to that event to keep a total per day
 * and one per session, and handles a second form of the same request. The records are declared
 * once up here, but each test starts its own server and so begins with fresh data. Most
 * expectations are sums that start from the 10 coins of a new purse.
 */
import { describe, expect, it } from "vitest";
import { push, request } from "@/core/net/messages";
import { CloseCode, LinkPush } from "@/core/net/wire";
import {
  arg,
  DAY,
  dailyRecord,
  defineServerFeature,
  ensure,
  gmCommand,
  HOUR,
  Order,
  on,
  type Player,
  playerRecord,
  playerTimer,
  refuse,
  serverEvent,
  sessionMemory,
  type World,
  when,
  worldCollection,
} from ".";
import { TEST_START_TIME } from "./testing/controls";
import { startTestServer } from "./testing/startTestServer";

/**
 * The leading op tells the forms of `bank` apart. Op 3 is declared but has no handler here, which
 * gives the argument test a case that fits the type and is still rejected.
 */
const Request = {
  bank: request<[op: 1, amount: number] | [op: 2, to: number, amount: number] | [op: 3]>(1),
  note: request<[null, null, null, text: string, colour?: number]>(2),
};
const Push = { coins: push<number>(1), result: push<{ code: number }>(2), over: push(3) };

const purse = playerRecord("purse", () => ({ coins: 10, diary: [] as string[] }));
const today = dailyRecord("today", () => ({ spent: 0 }));
const visit = sessionMemory(() => ({ spent: 0 }));
const notes = worldCollection<{ text: string }>("notes");
const spent = serverEvent<[amount: number]>();
const write = (player: Player, line: string) => void purse.of(player).diary.push(line);
/**
 * A timer fires with the clock at its due time, not at the moment the server caught up, so the
 * line shows the hour for which it was set.
 */
const interest = playerTimer("interest", (player) => write(player, `rang at ${(player.now - TEST_START_TIME) / HOUR}`));
/**
 * Kept as one shared function because `addCoins` puts it off once per call: spending 3 coins asks
 * for it three times, and the client is to get a single push with the final balance.
 */
const pushCoins = (player: Player) => player.push(Push.coins, purse.peek(player).coins);

function addCoins(player: Player, amount: number): void {
  purse.of(player).coins += amount;
  player.beforeCommit(pushCoins);
}

/**
 * `start` lists this feature first, so it is the order that puts its push at the end of a login.
 * The coins still come before it, as the server finishes put-off work after each feature's login
 * hook.
 */
const end = defineServerFeature({ order: Order.Last, onLogin: (player) => player.push(Push.over) });

const bank = defineServerFeature({
  requests: [
    on(Request.bank, [1, arg.count], (player, _op, amount) => {
      // Goes coin by coin so that one request changes the purse and asks for the push many times
      // over.
      for (let coin = 0; coin < amount; coin++) addCoins(player, -1);
      spent.emit(player, amount);
      player.push(Push.result, { code: 1 });
      // The check comes after the coins, the event and the first push, so a refusal has all of
      // them to undo.
      if (purse.of(player).coins < 0) refuse("too poor", Push.result, { code: 2 });
    }),
    on(Request.note, [null, null, null, arg.text(), arg.optional(arg.int)], ({ world }, _a, _b, _c, text) => {
      notes.set(world, notes.nextId(world), { text });
    }),
  ],
  timers: [interest],
  gm: { coins: gmCommand("<amount>", [arg.count], addCoins) },
  seedVeteran: (player) => addCoins(player, 1000),
  onNewDay: (player) => write(player, "new day"),
  onLogin: (player) => player.beforeCommit(pushCoins),
});

const gifts = defineServerFeature({
  requests: [
    on(Request.bank, [2, arg.int, arg.count], (player, _op, to, amount) => {
      // The receiver is credited before the giver's balance is checked, so a refusal must also
      // take back what was done to another player.
      addCoins(player.world.player(to), amount);
      addCoins(player, -amount);
      ensure(purse.of(player).coins >= 0, "too poor");
    }),
  ],
  listeners: [
    when(spent, (player, amount) => {
      today.of(player).spent += amount;
      visit.of(player).spent += amount;
    }),
  ],
});

const start = () => startTestServer({ end, bank, gifts });
/**
 * Gives the coins, the day's spending and the session's spending, which end at different times:
 * the second with the day, the third with the session.
 */
const state = (player: Player) => [purse.peek(player).coins, today.of(player).spent, visit.of(player).spent];

describe("requests", () => {
  it("stores a granted request, tells its listeners and pushes once", async () => {
    const sandbox = await start();
    const ann = sandbox.login("ann");
    expect(ann.inbox).toEqual([[LinkPush.welcome, expect.any(String)], [Push.coins, 10], [Push.over]]);

    expect(ann.send(Request.bank, 1, 3).pushes(Push.coins)).toEqual([7]);
    expect(ann.onServer(state)).toEqual([7, 3, 3]);
    ann.send(Request.note, null, null, null, "hello");

    await sandbox.restart();
    // The restart ends the session, so its total is back at 0, while the coins and the day's total
    // were stored.
    expect(sandbox.login("ann").onServer(state)).toEqual([7, 3, 0]);
    expect(sandbox.inWorld(notes.all)).toEqual([{ text: "hello" }]);
  });

  it("undoes everything of a refused request and sends only its answer", async () => {
    const ann = (await start()).login("ann").send(Request.bank, 1, 1);
    expect(ann.attempt(Request.bank, 1, 10)).toContain("too poor");
    // The coins and the code 1 were pushed before the refusal and are dropped with it; code 2 is
    // sent in a transaction of its own afterwards.
    expect(ann.inbox).toEqual([[Push.result, { code: 2 }]]);
    // From 9 coins the request for 10 went down to -1 and back, and the listener's totals went
    // back to 1 as well.
    expect(ann.onServer(state)).toEqual([9, 1, 1]);
  });

  it("remembers nothing of an undone transaction, whose ids are given out again", async () => {
    const sandbox = await start();
    const create = (world: World, name: string) => world.createPlayer({ openId: name, serverId: 1, name, sex: 1 });
    const fail = (world: World) => {
      create(world, "ann");
      notes.set(world, 1, { text: "lost" });
      throw new Error("undone");
    };
    expect(() => sandbox.inWorld(fail)).toThrow("undone");
    // Bob may get the id that Ann had for a moment, so a player or note still cached from the
    // failed transaction would show up here.
    expect(sandbox.inWorld((world) => [create(world, "bob").name, notes.all(world)])).toEqual(["bob", []]);
  });

  it("reaches other players only when the request is granted", async () => {
    const sandbox = await start();
    const [ann, bob] = [sandbox.login("ann"), sandbox.login("bob")];
    // 11 is one more than Ann has, so Bob's 21 coins are rolled back and he must not hear of them.
    ann.attempt(Request.bank, 2, bob.id, 11);
    ann.send(Request.bank, 2, bob.id, 4);
    expect(bob.pushes(Push.coins)).toEqual([10, 14]);
    expect(ann.attempt(Request.bank, 2, 999, 1)).toContain("no such player");
  });

  // In turn: no op, an op without a handler, a missing amount, a negative one, a fraction, a
  // string, and one argument too many. Just empty positions are dropped from the end, so the
  // surplus 1 does not pass.
  it.each([[[]], [[3]], [[1]], [[1, -1]], [[1, 0.5]], [[1, "1"]], [[1, 1, 1]]])(
    "rejects arguments %j",
    async (args) => {
      const ann = (await start()).login("ann");
      expect(ann.attempt(Request.bank, ...args)).toContain("bad arguments");
    },
  );

  it("does not choose between two handlers of the same arguments", async () => {
    // Listing `gifts` under two names gives op 2 two equal handlers. The server still starts; the
    // clash shows when such a request comes in.
    const ann = (await startTestServer({ gifts, twin: gifts })).login("ann");
    expect(() => ann.send(Request.bank, 2, ann.id, 1)).toThrow("Two handlers");
  });
});

describe("accounts", () => {
  it("seeds the veteran once, who alone is a game master", async () => {
    const sandbox = await start();
    sandbox.login("veteran").gm("coins 5");
    const veteran = sandbox.login("veteran");
    // 10 + 1000 + 5 = 1015; seeding again at the second login would give 2015.
    expect(veteran.pushes(Push.coins)).toEqual([1015]);
    expect(() => veteran.gm("coins many")).toThrow("expected <amount>");
    expect([veteran, sandbox.login("ann")].map((it) => it.onServer((p) => p.isGameMaster))).toEqual([true, false]);
  });

  it("puts the first login out when a second arrives", async () => {
    const sandbox = await start();
    const [first, second] = [sandbox.login("ann"), sandbox.login("ann")];
    expect([first.inbox.at(-1), first.closeCode]).toEqual([[LinkPush.replaced], CloseCode.Replaced]);
    first.attempt(Request.bank, 1, 5);
    // 10 - 1 = 9 shows that the 5 asked for over the replaced link was not spent.
    expect(second.send(Request.bank, 1, 1).last(Push.coins)).toBe(9);
  });
});

describe("time", () => {
  it("passes timers and midnights in order, and only the last midnight for a player who was away", async () => {
    const sandbox = await start();
    const ann = sandbox.login("ann").send(Request.bank, 1, 2);
    sandbox.login("bob").logout();
    ann.onServer((player) => {
      // The timers are set out of order on purpose, and each takes its hour as its key, by which
      // the next line cancels the one at 5.
      for (const hours of [20, 1, 5]) interest.set(player, player.now + hours * HOUR, hours);
      interest.cancel(player, 5);
    });

    sandbox.advance(2 * DAY);
    const diary = (player: Player) => purse.of(player).diary;
    // Midnight falls between hours 1 and 20, so the server has to ring the timers due before each
    // midnight before it starts the new day.
    expect(ann.onServer(diary)).toEqual(["rang at 1", "new day", "rang at 20", "new day"]);
    // The day's total starts afresh while the session's stays at 2, as Ann was online throughout.
    expect(ann.onServer(state)).toEqual([8, 0, 2]);
    // Bob missed two midnights, but his login compares the stored day with today's and runs the
    // hook once.
    expect(sandbox.login("bob").onServer(diary)).toEqual(["new day"]);
  });

  it("spares everybody else the fault of one player's hook, and lets him log in", async () => {
    const nights = worldCollection<{ count: number }>("nights");
    // Fails for everyone but Bob, and is used in three ways: directly in a hook, put off until the
    // commit, and while a daily record is read. The put-off fault appears after its part has
    // returned, so the server finishes after each part once something has failed, to see whose it
    // is.
    const spoil = (player: Player) => ensure(player.name === "bob", "a spoilt record");
    const lastDay = dailyRecord("lastDay", () => ({}), spoil);
    const seconds = playerRecord("seconds", () => ({ count: 0 }));
    const sandbox = await startTestServer({
      night: defineServerFeature({
        // Counts the runs that were kept: midnight is redone without the failing parts, and a redo
        // that did not start from a clean rollback would count more than 1.
        onWorldNewDay: (world) => nights.set(world, "all", { count: (nights.get(world, "all")?.count ?? 0) + 1 }),
      }),
      atOnce: defineServerFeature({ onNewDay: spoil }),
      putOff: defineServerFeature({ onNewDay: (player) => player.beforeCommit(spoil) }),
      // Whoever reads it meets the fault again.
      settling: defineServerFeature({ onNewDay: lastDay.of, onLogin: lastDay.of, onSecond: lastDay.of }),
      clock: defineServerFeature({ onSecond: (player) => void seconds.of(player).count++ }),
      bank,
    });
    const clients = ["ann", "bob", "eve"].map((name) => sandbox.login(name));
    const [, , eve] = clients;
    eve?.logout();
    sandbox.advance(DAY);
    // The fault is logged, but shuts nobody out.
    expect(() => sandbox.login("eve")).toThrow("a spoilt record");
    // Eve's session is there although her login threw, as the failing parts were left out and the
    // rest went through.
    expect([...sandbox.server.sessions.keys()]).toEqual(clients.map(({ id }) => id));
    for (const client of clients) expect(client.onServer((player) => purse.of(player).diary)).toEqual(["new day"]);
    // A jump of a whole day passes as one tick, hence 1 for those online; Eve was logged out and
    // has 0.
    expect(clients.map((client) => client.onServer((player) => seconds.of(player).count))).toEqual([1, 1, 0]);
    expect(sandbox.inWorld(nights.all)).toEqual([{ count: 1 }]);
  });

  it("tells a player of the new day's first login what its hooks have told nobody", async () => {
    const told = sessionMemory(() => ({ day: 0 }));
    const tellDay = (player: Player) => {
      const { openDay } = player.world;
      // The day's hook runs before the login registers the session, so this push reaches nobody
      // then. If the memory set below outlived that step, `onLogin` would take the day as told and
      // stay silent.
      if (told.of(player).day !== openDay) player.push(Push.coins, openDay);
      told.of(player).day = openDay;
    };
    const sandbox = await startTestServer({ days: defineServerFeature({ onNewDay: tellDay, onLogin: tellDay }) });
    sandbox.login("ann").logout();
    sandbox.advance(DAY);
    expect(sandbox.login("ann").last(Push.coins)).toBe(2);
  });

  it("keeps a moved clock and its timers across a restart", async () => {
    const sandbox = await start();
    sandbox.login("ann").onServer((player) => {
      // Due 25 hours after the start. Moving the clock by a day leaves one hour, which passes
      // after the restart, so both the offset and the timer must have been stored.
      interest.set(player, player.now + 25 * HOUR);
      player.world.setClock(player.now + DAY);
    });
    await sandbox.restart();
    sandbox.advance(HOUR);
    expect(sandbox.inWorld((world) => world.openDay)).toBe(2);
    expect(sandbox.login("ann").onServer((player) => purse.of(player).diary)).toEqual(["new day", "rang at 25"]);
  });
});
