/*
 * Gives a transaction its own parsed copy of the records it touches and writes the changed ones
 * back as JSON. A lookup takes the entry already held, else the text cached in the `Database`,
 * else the row itself. Callers change the objects in place, and `flush` finds the changes by
 * comparing texts. `World.transact` calls `flush` inside the database transaction and
 * `wereCommitted` after it, so that the cached texts follow what was committed.
 */
import type { Database } from "./Database";

interface Entry {
  readonly name: string;
  readonly key: string;
  /** The JSON in the database, if any. */
  readonly stored: string | undefined;
  /**
   * Undefined when there is no record. A deleted one keeps its entry, so that later lookups find
   * nothing and `flush` knows what to remove.
   */
  value: object | undefined;
  hasDefaults: boolean;
}

/** What must not be changed, down to its last part. */
export type Unchanged<T> = { readonly [Key in keyof T]: Unchanged<T[Key]> };

const idOf = (name: string, key: string): string => `${name}\n${key}`;

/** The records that one transaction has touched. `flush` writes those that differ from what was read. */
export class Records {
  /** By name and key. A transaction asks for them thousands of times, so no text is put together to find one. */
  private readonly entries = new Map<string, Map<string, Entry>>();
  /**
   * What `flush` sent, undefined for a deletion. It waits for `wereCommitted`, since a transaction
   * that fails must not leave its texts in `knownRecords`.
   */
  private readonly written = new Map<string, string | undefined>();

  constructor(private readonly database: Database) {}

  find<T extends object>(name: string, key: string): T | undefined {
    return this.entry(name, key).value as T | undefined;
  }

  obtain<T extends object>(name: string, key: string, initial: () => T): T {
    const entry = this.entry(name, key);
    if (!entry.value) entry.value = initial();
    else if (!entry.hasDefaults && !this.isComplete(name, entry.value)) {
      const defaults = initial();
      this.database.knownFields.set(name, Object.keys(defaults));
      // Stored values win, field by field at the top level: defaults { day: 5, seeded: [] } and a
      // stored { day: 3 } give { day: 3, seeded: [] }. The result is a new object, no longer the
      // one that `find` gave before.
      entry.value = { ...defaults, ...entry.value };
    }
    entry.hasDefaults = true;
    return entry.value as T;
  }

  /**
   * What `find` gives, for whoever leaves it as it is. Until a transaction touches the record, all of them share what was
   * read.
   */
  peek<T extends object>(name: string, key: string): Unchanged<T> | undefined {
    // The transaction may have changed or deleted a touched record, which the shared copy would
    // not show.
    if (this.entries.get(name)?.has(key)) return this.find(name, key);
    const id = idOf(name, key);
    const stored = this.read(id, name, key);
    return stored === undefined ? undefined : (this.share(id, stored) as T);
  }

  /** The same for what `obtain` gives. */
  peekWhole<T extends object>(name: string, key: string, initial: () => T): Unchanged<T> {
    const known = this.peek<T>(name, key);
    return known && this.isComplete(name, known) ? known : this.obtain(name, key, initial);
  }

  put(name: string, key: string, value: object): void {
    this.entry(name, key).value = value;
  }

  delete(name: string, key: string): void {
    this.entry(name, key).value = undefined;
  }

  keys(name: string): string[] {
    const touched = this.entries.get(name)?.keys() ?? [];
    const keys = new Set([...this.storedKeys(name), ...touched]);
    // Looking for an absent record also leaves an entry, so keys without a value are dropped.
    // Stored keys come first, in row order, then new ones.
    return [...keys].filter((key) => this.find(name, key));
  }

  all<T extends object>(name: string): T[] {
    return this.keys(name).flatMap((key) => this.find<T>(name, key) ?? []);
  }

  flush(): void {
    for (const entries of this.entries.values()) for (const entry of entries.values()) this.write(entry);
  }

  /** Call it when what `flush` wrote has been committed. */
  wereCommitted(): void {
    for (const [id, json] of this.written) this.database.knownRecords.set(id, json);
  }

  private write({ name, key, stored, value }: Entry): void {
    const json = value && JSON.stringify(value);
    // A record merely read gives the same text again and costs no statement. One created and
    // deleted in the same transaction is undefined on both sides.
    if (json === stored) return;
    this.written.set(idOf(name, key), json);
    if (stored === undefined || json === undefined) this.database.knownKeys.delete(name);
    if (json === undefined) this.database.run("DELETE FROM records WHERE name = ? AND key = ?", name, key);
    else this.database.run(UPSERT, name, key, json);
  }

  private entry(name: string, key: string): Entry {
    const entries = this.entries.get(name) ?? new Map<string, Entry>();
    const known = entries.get(key);
    if (known) return known;
    const stored = this.read(idOf(name, key), name, key);
    const entry = { name, key, stored, value: stored && JSON.parse(stored), hasDefaults: false };
    this.entries.set(name, entries.set(key, entry));
    return entry;
  }

  private storedKeys(name: string): readonly string[] {
    const { knownKeys } = this.database;
    const keys =
      knownKeys.get(name) ??
      this.database
        .rows<{ key: string }>("SELECT key FROM records WHERE name = ? ORDER BY rowid", name)
        .map(({ key }) => key);
    knownKeys.set(name, keys);
    return keys;
  }

  private share(id: string, json: string): object {
    const { sharedRecords } = this.database;
    const shared = sharedRecords.get(id);
    if (shared?.json === json) return shared.value;
    const value: object = JSON.parse(json);
    sharedRecords.set(id, { json, value });
    return value;
  }

  private isComplete(name: string, value: object): boolean {
    if (Array.isArray(value)) return true;
    // The fields are unknown until `obtain` has merged a record of this name; the answer is false
    // until then, which makes it do so.
    return this.database.knownFields.get(name)?.every((field) => field in value) ?? false;
  }

  private read(id: string, name: string, key: string): string | undefined {
    const { knownRecords } = this.database;
    // `has` tells a record known to be absent from one not yet looked for.
    if (knownRecords.has(id)) return knownRecords.get(id);
    const row = this.database.row<{ json: string }>("SELECT json FROM records WHERE name = ? AND key = ?", name, key);
    knownRecords.set(id, row?.json);
    return row?.json;
  }
}

/**
 * An update keeps the row and its rowid, and so the record's place in the order of `storedKeys`.
 */
const UPSERT = "INSERT INTO records VALUES (?, ?, ?) ON CONFLICT DO UPDATE SET json = excluded.json";
