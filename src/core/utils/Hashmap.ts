/** A small map kept as two parallel lists, for callers that walk `keys` or `values` by position while it changes. */
export class Hashmap<Key, Value> {
  readonly keys: Key[] = [];
  readonly values: Value[] = [];

  get lenght(): number {
    return this.keys.length;
  }

  add(key: Key, value: Value): void {
    if (!this.hasKey(key)) this.keys.push(key);
    this.values[this.keys.indexOf(key)] = value;
  }

  get(key: Key): Value | null {
    return this.values[this.keys.indexOf(key)] ?? null;
  }

  hasKey(key: Key): boolean {
    return this.keys.includes(key);
  }

  del(key: Key): boolean {
    const index = this.keys.indexOf(key);
    if (index < 0) return false;
    this.keys.splice(index, 1);
    this.values.splice(index, 1);
    return true;
  }
}
