import { clamp } from "../../math";
import { TICK_MS, ticker } from "../../time/ticker";

export interface ScrollRange {
  min: number;
  max: number;
}

/** What a scroll axis moves. */
export interface ScrollTrack {
  read(): number;
  write(position: number): void;
  range(): ScrollRange;
}

/** Share of a drag beyond the ends that the content follows. */
const OVERDRAG_SHARE = 0.5;
/** Only the end of a drag says how fast it was thrown. */
const THROW_WINDOW_MS = 100;
/** Speeds are in pixels per tick; the factors apply once per tick. */
const MAX_SPEED = 80;
const REST_SPEED = 0.2;
const FRICTION = 0.95;
const OVERSHOOT_FRICTION = 0.5;
const SPRING = 0.2;
const REST_DISTANCE = 0.5;
const MAX_JUMPS = 16;

/** The motion of a scroller along one axis: dragging, coasting after a throw, and springing back from the ends. */
export class ScrollAxis {
  bounces = true;
  private speed = 0;
  private finger = 0;
  private trail: { finger: number; time: number }[] = [];

  constructor(private readonly track: ScrollTrack) {}

  get overflows(): boolean {
    const { min, max } = this.track.range();
    return max > min;
  }

  /** In pixels per tick. */
  get coastingSpeed(): number {
    return Math.abs(this.speed);
  }

  grab(finger: number): void {
    this.stop();
    this.finger = finger;
    this.trail = [{ finger, time: ticker.now }];
  }

  drag(finger: number): void {
    const position = this.track.read();
    const move = this.finger - finger;
    const beyond = this.clamp(position + move) !== position + move;
    this.moveTo(position + (beyond && this.bounces ? move * OVERDRAG_SHARE : move));
    this.finger = finger;
    this.trail = [...this.recentTrail(), { finger, time: ticker.now }];
  }

  /** Lets go, keeping the speed that the finger had. */
  release(): void {
    const [oldest] = this.recentTrail();
    this.trail = [];
    const ticks = oldest ? (ticker.now - oldest.time) / TICK_MS : 0;
    const speed = oldest && ticks > 0 ? (oldest.finger - this.finger) / ticks : 0;
    this.speed = clamp(speed, -MAX_SPEED, MAX_SPEED);
  }

  stop(): void {
    this.speed = 0;
  }

  /** Runs one tick of free motion and answers whether there is more to come. */
  advance(): boolean {
    const position = this.track.read();
    const excess = position - this.clamp(position);
    if (this.coastingSpeed > REST_SPEED) {
      this.speed *= excess === 0 ? FRICTION : OVERSHOOT_FRICTION;
      this.moveTo(position + this.speed);
      if (this.track.read() === position) this.stop();
      return true;
    }
    this.stop();
    const settled = Math.abs(excess) < REST_DISTANCE;
    this.track.write(settled ? this.clamp(position) : position - excess * SPRING);
    return !settled;
  }

  /** Goes to `position` without passing the ends, and answers whether that moved anything. */
  jumpTo(position: number): boolean {
    const before = this.track.read();
    // A list learns the true size of its rows as it shows them, which may move the end.
    let target: number | undefined;
    for (let jumps = 0; jumps < MAX_JUMPS && target !== this.clamp(position); jumps++) {
      target = this.clamp(position);
      this.track.write(target);
    }
    return this.track.read() !== before;
  }

  jumpBy(distance: number): boolean {
    return this.jumpTo(this.track.read() + distance);
  }

  private moveTo(position: number): void {
    this.track.write(this.bounces ? position : this.clamp(position));
  }

  private clamp(position: number): number {
    const { min, max } = this.track.range();
    return clamp(position, min, max);
  }

  private recentTrail(): { finger: number; time: number }[] {
    return this.trail.filter(({ time }) => ticker.now - time <= THROW_WINDOW_MS);
  }
}
