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
    this.database.quietUntil = Math.min(this.database.quietUntil, at);
    this.database.run("INSERT OR REPLACE INTO alarms VALUES (?, ?, ?, ?)", name, owner, key, at);
  }

  cancel({ name, owner, key }: Omit<Alarm, "at">): void {
    this.database.run("DELETE FROM alarms WHERE name = ? AND owner = ? AND key = ?", name, owner, key);
  }

  /** Call it between transactions, as one that fails would bring back what it has cancelled. */
  firstDue(time: number): Alarm | undefined {
    if (time < this.database.quietUntil) return undefined;
    const first = this.database.row<Alarm>("SELECT * FROM alarms ORDER BY at, rowid LIMIT 1");
    this.database.quietUntil = first?.at ?? Number.POSITIVE_INFINITY;
    return first && first.at <= time ? first : undefined;
  }
}
