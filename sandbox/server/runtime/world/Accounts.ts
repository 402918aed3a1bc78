import { createHash, randomBytes } from "node:crypto";
import { ensure } from "../api/refuse";
import type { Database } from "./Database";

/** How the open ids begin whose accounts have every feature open, goods to spend and a game master's rights. */
export const VETERAN = "veteran";

export const isVeteran = ({ openId }: Pick<NewAccount, "openId">): boolean => openId.startsWith(VETERAN);

export interface NewAccount {
  readonly openId: string;
  readonly serverId: number;
  readonly name: string;
  readonly sex: number;
}

export interface Account extends NewAccount {
  readonly id: number;
  readonly createdAt: number;
}

const FIRST_ID = 10001;
const KEY_BYTES = 24;
/** More than one, so that a tab which is still connected can reconnect after another has only asked for a key. */
const KEYS_KEPT = 5;

/** Who may play. An open id has one account on each server; all servers share one world. */
export class Accounts {
  constructor(private readonly database: Database) {}

  byId(id: number): Account | undefined {
    const { knownAccounts } = this.database;
    const account = knownAccounts.get(id) ?? this.database.row<Account>("SELECT * FROM accounts WHERE id = ?", id);
    if (account) knownAccounts.set(id, account);
    return account;
  }

  byName(name: string): Account | undefined {
    return this.database.row("SELECT * FROM accounts WHERE name = ?", name);
  }

  /** The accounts of an open id, newest first. */
  ofOpenId(openId: string): Account[] {
    return this.database.rows("SELECT * FROM accounts WHERE openId = ? ORDER BY id DESC", openId);
  }

  all(): Account[] {
    return this.database.rows("SELECT * FROM accounts ORDER BY id");
  }

  /** Only stores the row; features call `World.createPlayer`. */
  insert({ openId, serverId, name, sex }: NewAccount, createdAt: number): number {
    ensure(!this.byName(name), "the name is taken");
    ensure(!this.ofOpenId(openId).some((account) => account.serverId === serverId), "the account exists");
    const last = this.database.row<{ id: number }>("SELECT id FROM accounts ORDER BY id DESC LIMIT 1");
    const id = last ? last.id + 1 : FIRST_ID;
    this.database.run("INSERT INTO accounts VALUES (?, ?, ?, ?, ?, ?)", id, openId, serverId, name, sex, createdAt);
    return id;
  }

  update(id: number, { name, sex }: Pick<Account, "name" | "sex">): void {
    ensure((this.byName(name)?.id ?? id) === id, "the name is taken");
    this.database.run("UPDATE accounts SET name = ?, sex = ? WHERE id = ?", name, sex, id);
    this.database.knownAccounts.delete(id);
  }

  /** A fresh key for the game connection. Only its hash is kept. */
  issueLoginKey(id: number): string {
    const key = randomBytes(KEY_BYTES).toString("base64url");
    this.database.run("INSERT INTO loginKeys VALUES (?, ?)", hash(key), id);
    this.database.run(
      `DELETE FROM loginKeys WHERE rowid IN
         (SELECT rowid FROM loginKeys WHERE accountId = ? ORDER BY rowid DESC LIMIT -1 OFFSET ${KEYS_KEPT})`,
      id,
    );
    return key;
  }

  acceptsLoginKey(id: number, key: string): boolean {
    return this.database.rows("SELECT 1 FROM loginKeys WHERE hash = ? AND accountId = ?", hash(key), id).length > 0;
  }
}

function hash(key: string): string {
  return createHash("sha256").update(key).digest("hex");
}
