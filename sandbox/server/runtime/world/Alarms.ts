import type { Database } from "./Database";

export interface Alarm {
  readonly name: string;
  readonly owner: number;
  readonly key: string;
  readonly at: number;
}

/** The timers that are set, kept in the database so that they survive a restart and a refusal undoes them. */
export class Alarms {
  constructor(private readonly database: Database) {}

  set({ name, owner, key, at }: Alarm): void {
    this.database.run("INSERT OR REPLACE INTO alarms VALUES (?, ?, ?, ?)", name, owner, key, at);
  }

  cancel({ name, owner, key }: Omit<Alarm, "at">): void {
    this.database.run("DELETE FROM alarms WHERE name = ? AND owner = ? AND key = ?", name, owner, key);
  }

  firstDue(time: number): Alarm | undefined {
    return this.database.row<Alarm>("SELECT * FROM alarms WHERE at <= ? ORDER BY at, rowid LIMIT 1", time);
  }
}
