import Sqlite from "libsql";
import type { Account } from "./Accounts";

const SCHEMA = `
  CREATE TABLE IF NOT EXISTS accounts (
    id INTEGER PRIMARY KEY, openId TEXT NOT NULL, serverId INTEGER NOT NULL,
    name TEXT NOT NULL UNIQUE, sex INTEGER NOT NULL, createdAt INTEGER NOT NULL,
    UNIQUE (openId, serverId));
  CREATE TABLE IF NOT EXISTS loginKeys (hash TEXT PRIMARY KEY, accountId INTEGER NOT NULL);
  CREATE TABLE IF NOT EXISTS records (name TEXT, key TEXT, json TEXT NOT NULL, PRIMARY KEY (name, key));
  CREATE TABLE IF NOT EXISTS alarms (
    name TEXT, owner INTEGER, key TEXT, at INTEGER NOT NULL, PRIMARY KEY (name, owner, key));
  CREATE INDEX IF NOT EXISTS alarmsByTime ON alarms (at);`;

type Parameter = number | string;

/** The SQLite file, with its statements prepared once. */
export class Database {
  private readonly sqlite: Sqlite.Database;
  /** The JSON of the records that were read or written so far, so that `Records` need not ask again and again. */
  readonly knownRecords = new Map<string, string | undefined>();
  /** What was read from them for `Records.peek`. */
  readonly sharedRecords = new Map<string, { readonly json: string; readonly value: object }>();
  /** The fields of the records of a name, which tell whether a stored one lacks any. Their defaults can be costly. */
  readonly knownFields = new Map<string, readonly string[]>();
  /** The names' keys in the order of their records, as stored. */
  readonly knownKeys = new Map<string, readonly string[]>();
  readonly knownAccounts = new Map<number, Account>();
  /** No alarm is set for any earlier time, so that every request and tick need not ask for one. */
  quietUntil = 0;
  private readonly statements = new Map<string, Sqlite.Statement<unknown[]>>();
  private transactionState: "none" | "reading" | "writing" = "none";

  constructor(file: string) {
    this.sqlite = new Sqlite(file);
    this.sqlite.exec("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA busy_timeout = 2000;");
    this.sqlite.exec(SCHEMA);
  }

  run(sql: string, ...parameters: Parameter[]): void {
    if (this.transactionState === "reading") {
      this.sqlite.exec("BEGIN");
      this.transactionState = "writing";
    }
    this.prepare(sql).run(parameters);
  }

  rows<Row>(sql: string, ...parameters: Parameter[]): Row[] {
    return this.prepare(sql).all(parameters) as Row[];
  }

  row<Row>(sql: string, ...parameters: Parameter[]): Row | undefined {
    return this.rows<Row>(sql, ...parameters)[0];
  }

  /** Begins with the first change, as most transactions only read, and this process alone writes. */
  transaction<T>(work: () => T): T {
    this.transactionState = "reading";
    try {
      const result = work();
      this.endTransaction("COMMIT");
      return result;
    } catch (error) {
      this.endTransaction("ROLLBACK");
      throw error;
    }
  }

  close(): void {
    this.statements.clear();
    this.sqlite.close();
  }

  private endTransaction(how: "COMMIT" | "ROLLBACK"): void {
    const hasBegun = this.transactionState === "writing";
    if (hasBegun) this.sqlite.exec(how);
    if (how === "ROLLBACK") this.knownAccounts.clear();
    this.transactionState = "none";
  }

  private prepare(sql: string): Sqlite.Statement<unknown[]> {
    const statement = this.statements.get(sql) ?? this.sqlite.prepare<unknown[]>(sql);
    this.statements.set(sql, statement);
    return statement;
  }
}
