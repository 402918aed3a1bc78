import type { GameServer } from "../GameServer";
import type { NewAccount } from "../world/Accounts";
import type { Player } from "../world/Player";
import type { World } from "../world/World";

/** Monday 10:00 on the server's clock, so that no test meets midnight by accident. */
export const TEST_START_TIME = Date.parse("2025-03-03T10:00:00+08:00");

const TEST_SERVER_ID = 1;

export type AccountOptions = Partial<Omit<NewAccount, "openId">>;

/** The same numbers on every run (a Lehmer generator). */
export function repeatableRandom(seed = 1): () => number {
  const modulus = 2 ** 31 - 1;
  let state = (20250303 * seed) % modulus;
  return () => {
    state = (state * 48271) % modulus;
    return state / modulus;
  };
}

/** The player of an open id, created when missing and named after it. */
export function obtainPlayer(world: World, openId: string, options: AccountOptions = {}): Player {
  const account = { openId, serverId: TEST_SERVER_ID, name: openId, sex: 1, ...options };
  return world.findPlayer(openId, account.serverId) ?? world.createPlayer(account);
}

/** What the login service would hand out. */
export function admit(server: GameServer, openId: string, options?: AccountOptions) {
  return server.transact((world) => {
    const { account } = obtainPlayer(world, openId, options);
    return { account, loginKey: world.accounts.issueLoginKey(account.id) };
  });
}

/** A test's database need not survive a power cut, and to wait for the disk is much of what its small changes cost. */
export function neverAwaitDisk({ database }: GameServer): void {
  database.run("PRAGMA synchronous = OFF");
}
