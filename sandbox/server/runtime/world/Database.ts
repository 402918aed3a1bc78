import Sqlite from "libsql";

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
  private readonly statements = new Map<string, Sqlite.Statement<unknown[]>>();

  constructor(file: string) {
    this.sqlite = new Sqlite(file);
    this.sqlite.exec("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA busy_timeout = 2000;");
    this.sqlite.exec(SCHEMA);
  }

  run(sql: string, ...parameters: Parameter[]): void {
    this.prepare(sql).run(parameters);
  }

  rows<Row>(sql: string, ...parameters: Parameter[]): Row[] {
    return this.prepare(sql).all(parameters) as Row[];
  }

  row<Row>(sql: string, ...parameters: Parameter[]): Row | undefined {
    return this.rows<Row>(sql, ...parameters)[0];
  }

  transaction<T>(work: () => T): T {
    this.sqlite.exec("BEGIN");
    try {
      const result = work();
      this.sqlite.exec("COMMIT");
      return result;
    } catch (error) {
      this.sqlite.exec("ROLLBACK");
      throw error;
    }
  }

  close(): void {
    this.statements.clear();
    this.sqlite.close();
  }

  private prepare(sql: string): Sqlite.Statement<unknown[]> {
    const statement = this.statements.get(sql) ?? this.sqlite.prepare<unknown[]>(sql);
    this.statements.set(sql, statement);
    return statement;
  }
}
