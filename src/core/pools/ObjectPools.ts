import { vyr } from "../log/vyr";

export interface Poolable {
  /** Returns the object's own fields to the state of a new one. `GObj` calls it. */
  recycle(): void;
}

export type PooledClass<T extends Poolable = Poolable> = new () => T;

/** The spare objects of one class, reused oldest first. */
export class ObjectPools<T extends Poolable = Poolable> {
  maxSize = 999;
  private readonly waiting = new Set<T>();

  constructor(private readonly type: PooledClass<T>) {}

  get className(): string {
    return this.type.name;
  }

  getObj(): T {
    const [oldest] = this.waiting;
    if (!oldest) return this.make();
    this.waiting.delete(oldest);
    return oldest;
  }

  /** Resets the object and answers whether it now waits here; a full pool does not keep it. */
  recycle(object: T): boolean {
    if (this.waiting.has(object)) {
      vyr.error(`repetition recycle object:${this.className}`);
      return true;
    }
    object.recycle();
    if (this.waiting.size >= this.maxSize) return false;
    this.waiting.add(object);
    return true;
  }

  protected make(): T {
    return new this.type();
  }
}
