import type { Database } from "./Database";

interface Entry {
  readonly name: string;
  readonly key: string;
  /** The JSON in the database, if any. */
  readonly stored: string | undefined;
  value: object | undefined;
  hasDefaults: boolean;
}

/** The records that one transaction has touched. `flush` writes those that differ from what was read. */
export class Records {
  private readonly entries = new Map<string, Entry>();

  constructor(private readonly database: Database) {}

  find<T extends object>(name: string, key: string): T | undefined {
    return this.entry(name, key).value as T | undefined;
  }

  obtain<T extends object>(name: string, key: string, initial: () => T): T {
    const entry = this.entry(name, key);
    if (!entry.value) entry.value = initial();
    else if (!entry.hasDefaults && !Array.isArray(entry.value)) entry.value = { ...initial(), ...entry.value };
    entry.hasDefaults = true;
    return entry.value as T;
  }

  put(name: string, key: string, value: object): void {
    this.entry(name, key).value = value;
  }

  delete(name: string, key: string): void {
    this.entry(name, key).value = undefined;
  }

  all<T extends object>(name: string): T[] {
    const stored = this.database.rows<{ key: string }>("SELECT key FROM records WHERE name = ? ORDER BY rowid", name);
    const touched = [...this.entries.values()].filter((entry) => entry.name === name);
    const keys = new Set([...stored, ...touched].map(({ key }) => key));
    return [...keys].flatMap((key) => this.find<T>(name, key) ?? []);
  }

  flush(): void {
    for (const { name, key, stored, value } of this.entries.values()) {
      const json = value && JSON.stringify(value);
      if (json === stored) continue;
      if (json === undefined) this.database.run("DELETE FROM records WHERE name = ? AND key = ?", name, key);
      else this.database.run(UPSERT, name, key, json);
    }
  }

  private entry(name: string, key: string): Entry {
    const id = `${name}\n${key}`;
    const entry = this.entries.get(id) ?? this.read(name, key);
    this.entries.set(id, entry);
    return entry;
  }

  private read(name: string, key: string): Entry {
    const row = this.database.row<{ json: string }>("SELECT json FROM records WHERE name = ? AND key = ?", name, key);
    return { name, key, stored: row?.json, value: row && JSON.parse(row.json), hasDefaults: false };
  }
}

const UPSERT = "INSERT INTO records VALUES (?, ?, ?) ON CONFLICT DO UPDATE SET json = excluded.json";
