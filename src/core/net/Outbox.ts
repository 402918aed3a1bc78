/** What one side has sent in a session, by number, until the other is known to have it. */
export class Outbox<Frame> {
  private frames: Frame[] = [];
  private settled = 0;

  /** How many there have been in all. */
  get count(): number {
    return this.settled + this.frames.length;
  }

  get kept(): readonly Frame[] {
    return this.frames;
  }

  /** How many are still kept. */
  get size(): number {
    return this.frames.length;
  }

  add(frame: Frame): void {
    this.frames.push(frame);
  }

  /** The first so many have done their duty. */
  settle(count: number): void {
    if (count > this.settled && count <= this.count) this.settled += this.frames.splice(0, count - this.settled).length;
  }

  /** Those after the first so many. Undefined when some of them are gone, or there never were so many. */
  after(count: number): readonly Frame[] | undefined {
    return count >= this.settled && count <= this.count ? this.frames.slice(count - this.settled) : undefined;
  }

  /** Begins anew after so many. */
  restart(count = 0): void {
    this.frames = [];
    this.settled = count;
  }
}
