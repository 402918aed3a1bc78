import type { Poolable } from "../pools/ObjectPools";

type Key = string | number;

/** A map that compares its keys as texts, so that an id is found whether it came as a number or as a record's key. */
export class SimpleMap<Value = unknown> implements Poolable {
  private readonly entries = new Map<string, Value>();

  get length(): number {
    return this.entries.size;
  }

  /** A copy, in the order of first insertion. */
  get keys(): string[] {
    return [...this.entries.keys()];
  }

  add(key: Key, value: Value): void {
    if (key !== "") this.entries.set(String(key), value);
  }

  get(key: Key): Value | undefined {
    return this.entries.get(String(key));
  }

  hasKey(key: Key): boolean {
    return this.entries.has(String(key));
  }

  delete(key: Key): void {
    this.entries.delete(String(key));
  }

  clear(): void {
    this.entries.clear();
  }

  recycle(): void {
    this.clear();
  }

  dispose(): void {
    this.clear();
  }
}
