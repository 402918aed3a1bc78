import { vyr } from "../log/vyr";

export interface Poolable {
  /** Returns the object to the state of a new one and detaches it from its parent. */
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
    if (!oldest) return new this.type();
    this.waiting.delete(oldest);
    return oldest;
  }

  recycle(object: T): void {
    if (this.waiting.has(object)) vyr.error(`repetition recycle object:${this.className}`);
    else if (this.waiting.size < this.maxSize) this.waiting.add(object);
  }
}
