import type { GameServer } from "@sandbox/server/runtime/GameServer";
import { admit, obtainPlayer } from "@sandbox/server/runtime/testing/controls";
import { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import type { PushFrame } from "@/core/net/wire";
import { sampleRequests, stockUp } from "./sampleRequests";

const TRIES = 30;

/** A player without a browser on a journey's server. */
export function connect(server: GameServer, openId: string): TestClient {
  const { account, loginKey } = admit(server, openId);
  return new TestClient(server, () => [], account.id, loginKey);
}

/** What the server really sends: its answers to the veteran, who makes one request of every kind. */
export function recordPushes(server: GameServer, seed: number): PushFrame[] {
  server.transact((world) => stockUp(obtainPlayer(world, "veteran")));
  const client = connect(server, "veteran");
  const pushes = [...client.inbox];
  for (const { id, args } of sampleRequests(server, client, TRIES, seed)) {
    client.attempt(id, ...args);
    pushes.push(...client.inbox);
  }
  client.logout();
  return pushes;
}

/** One push of each id and form. */
export function distinctPushes(pushes: readonly PushFrame[]): PushFrame[] {
  const formOf = ([id, payload]: PushFrame) => {
    const keys = JSON.stringify(payload ?? null)
      .replace(/\d+/g, "")
      .match(/"\w*":/g);
    return [id, ...new Set(keys)].join();
  };
  return [...new Map(pushes.map((push) => [formOf(push), push])).values()];
}
