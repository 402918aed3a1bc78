/** How many users each key of a cache has. A count never falls below 0. */
export class UseCounts {
  private readonly counts = new Map<string, number>();
  /** Whose last user has left since the last clean-up, and those of them that this one passes over. */
  private left = new Set<string>();
  private spared = new Set<string>();

  has(key: string): boolean {
    return this.counts.has(key);
  }

  add(key: string): void {
    this.counts.set(key, (this.counts.get(key) ?? 0) + 1);
  }

  remove(key: string): void {
    const count = (this.counts.get(key) ?? 0) - 1;
    if (count > 0) this.counts.set(key, count);
    else if (this.counts.delete(key)) this.left.add(key);
  }

  /** A routine clean-up frees only what nobody has used since the one before. */
  beginCleanUp(isRoutine: boolean): void {
    this.spared = isRoutine ? this.left : new Set();
    this.left = new Set();
  }

  /** Whether the clean-up that has begun may free the key. */
  isIdle(key: string): boolean {
    return !this.counts.has(key) && !this.spared.has(key);
  }
}
