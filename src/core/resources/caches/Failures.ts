import { retryLater } from "@/engine";

interface Cache {
  isWanted(key: string): boolean;
  load(key: string): void;
  /** Forgets whatever stands in for the key, so that its next user starts afresh. */
  drop(key: string): void;
}

/** The keys of a cache whose loads have failed. They are loaded again, at growing intervals, while they are wanted. */
export class Failures {
  private readonly counts = new Map<string, number>();

  constructor(private readonly cache: Cache) {}

  has(key: string): boolean {
    return this.counts.has(key);
  }

  add(key: string): void {
    const count = (this.counts.get(key) ?? 0) + 1;
    this.counts.set(key, count);
    retryLater(count, () => this.retry(key));
  }

  delete(key: string): void {
    this.counts.delete(key);
  }

  private retry(key: string): void {
    if (this.cache.isWanted(key)) this.cache.load(key);
    else if (this.counts.delete(key)) this.cache.drop(key);
  }
}
