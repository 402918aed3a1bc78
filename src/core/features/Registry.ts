import { Curtain, type Rise } from "./Curtain";

const registries = new Set<Registry<unknown, unknown>>();

/**
 * A table that features fill and lower code reads, in place of a central switch. It remembers the keys that were
 * wanted but never registered, which is how `npm run unresolved` finds calls towards features that do not exist.
 */
export class Registry<Key, Value> {
  private readonly table = new Map<Key, Value>();
  private readonly wanted = new Set<Key>();
  /** The keys that later features have added, and what they wait for. */
  private readonly late = new Set<Key>();
  private rise: Rise | undefined;

  /** @param name What the entries are, for messages: "frames", "go-to links". */
  constructor(readonly name: string) {
    registries.add(this);
  }

  /** Every key, of any registry, that was looked up or expected and has no entry. */
  static unresolved(): { registry: string; key: string }[] {
    return [...registries].flatMap((registry) =>
      [...registry.wanted]
        .filter((key) => !registry.has(key))
        .map((key) => ({ registry: registry.name, key: describe(key) })),
    );
  }

  register(key: Key, value: Value): void {
    if (this.table.has(key)) throw new Error(`"${describe(key)}" is registered twice in ${this.name}`);
    this.table.set(key, value);
    if (!Curtain.rise) return;
    this.rise = Curtain.rise;
    this.late.add(key);
  }

  /** The entry, or nothing while its feature does not exist; such a key is listed as unresolved. */
  get(key: Key): Value | undefined {
    const value = this.find(key);
    if (value === undefined) this.wanted.add(key);
    return value;
  }

  /** Like `get`, for keys that need not have an entry. */
  find(key: Key): Value | undefined {
    return this.isHidden(key) ? undefined : this.table.get(key);
  }

  has(key: Key): boolean {
    return this.table.has(key) && !this.isHidden(key);
  }

  /** Says that these keys will be looked up, so that the missing ones are listed without having to get there. */
  expect(keys: Iterable<Key>): void {
    for (const key of keys) this.wanted.add(key);
  }

  keys(): Key[] {
    return [...this.visible.keys()];
  }

  values(): Value[] {
    return [...this.visible.values()];
  }

  entries(): [Key, Value][] {
    return [...this.visible];
  }

  private get visible(): Map<Key, Value> {
    if (!Curtain.hides(this.rise)) return this.table;
    return new Map([...this.table].filter(([key]) => !this.late.has(key)));
  }

  private isHidden(key: Key): boolean {
    return Curtain.hides(this.rise) && this.late.has(key);
  }
}

function describe(key: unknown): string {
  return typeof key === "function" ? key.name : String(key);
}
