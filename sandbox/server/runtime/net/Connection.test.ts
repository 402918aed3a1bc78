/*
 * Tests when a session outlives its connection, with a small shop as the feature. Each `connect`
 * stands for a client that says hello at once and records the frames it hears. Coins start at 10
 * and fall by one per purchase, so a pushed number shows which answer it belongs to, while the
 * stored `logouts` and the session's `bought` tell whether the session has ended.
 */
import { expect, it } from "vitest";
import { push, request } from "@/core/net/messages";
import { CloseCode, LinkPush, LinkRequest, type PushFrame, SESSION_KEPT_MS } from "@/core/net/wire";
import { defineServerFeature, on, playerRecord, sessionMemory } from "..";
import { admit } from "../testing/controls";
import { startTestServer } from "../testing/startTestServer";
import { Connection } from "./Connection";

const Buy = request(1);
const Push = { coins: push<number>(1), visits: push<number>(2) };
const shopper = playerRecord("shopper", () => ({ coins: 10, logouts: 0 }));
const visit = sessionMemory(() => ({ bought: 0 }));

const shop = defineServerFeature({
  requests: [
    on(Buy, [], (player) => {
      visit.of(player).bought++;
      player.push(Push.coins, --shopper.of(player).coins);
    }),
  ],
  onLogin: (player) => player.push(Push.coins, shopper.of(player).coins),
  onLogout: (player) => void shopper.of(player).logouts++,
});

async function start() {
  const sandbox = await startTestServer({ shop });
  const { account, loginKey } = admit(sandbox.server, "ann");

  function connect(...mark: unknown[]) {
    const heard: PushFrame[] = [];
    const connection = new Connection(sandbox.server, { send: (frame) => heard.push(JSON.parse(frame)), close() {} });
    const say = (...frame: unknown[]) => connection.receive(JSON.stringify(frame));
    say(LinkRequest.hello, account.id, loginKey, ...mark);
    return { connection, heard, say };
  }

  const logouts = () => sandbox.inWorld((world) => shopper.of(world.player(account.id)).logouts);
  const bought = () => sandbox.inWorld((world) => visit.of(world.player(account.id)).bought);
  return { sandbox, connect, logouts, bought };
}

it("keeps the player of a broken link, and tells the next one what he has missed", async () => {
  const { sandbox, connect, logouts, bought } = await start();
  const first = connect();
  // The welcome comes first and carries the session's key, with which a later hello can ask for
  // that session back.
  const [, key] = first.heard[0] ?? [];
  for (const _ of ["answered", "missed"]) first.say(Buy);
  first.connection.lose();
  sandbox.advance(SESSION_KEPT_MS / 2);

  // The client claims two pushes, 10 and 9 coins, as the welcome doesn't count. So one of the two
  // purchases was answered, and the 8 is sent again.
  const second = connect(key, 2);
  expect(second.heard).toEqual([
    [LinkPush.resumed, { heard: 2, answered: 1 }],
    [Push.coins, 8],
  ]);
  second.say(Buy);
  second.say(LinkRequest.ping, 4);
  expect(second.heard.slice(2)).toEqual([
    [Push.coins, 7],
    [LinkPush.pong, 3],
  ]);

  // This time the server has yet to notice.
  const third = connect(key, 4);
  // The session belongs to the third link by now, so losing the older ones must not end it,
  // however long the wait.
  first.connection.lose();
  second.connection.lose();
  sandbox.advance(2 * SESSION_KEPT_MS);
  third.say(Buy);
  expect([logouts(), bought()]).toEqual([0, 4]);
});

it("begins a new session when the old one has ended, or isn't the client's", async () => {
  const { sandbox, connect, logouts } = await start();
  const first = connect();
  const [, key] = first.heard[0] ?? [];
  first.connection.lose();
  sandbox.advance(SESSION_KEPT_MS);
  expect(logouts()).toBe(1);

  const marks = [[key, 1], ["another", 0], []];
  for (const mark of marks) {
    const { heard } = connect(...mark);
    expect(heard.map(([id]) => id)).toEqual([LinkPush.welcome, Push.coins]);
  }
  // One logout came from the wait; the second and third connection then each replace the one
  // before: 1 + 2 = 3.
  expect(logouts()).toBe(marks.length);
});

it("doesn't keep whoever leaves or is sent away", async () => {
  const { sandbox, connect, logouts } = await start();
  connect().connection.close(1001);
  expect(logouts()).toBe(1);

  const { connection } = connect();
  // A kept player still counts as online, so he can be sent away, which logs him out without the
  // clock moving.
  connection.lose();
  sandbox.inWorld((world) => {
    for (const player of world.onlinePlayers()) player.disconnect(CloseCode.ForcedOffline);
  });
  expect(logouts()).toBe(2);
});
