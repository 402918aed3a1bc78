import { Emitter } from "../events/Emitter";
import { Tween } from "../tween/Tween";

/** One object's share of a timeline. */
export interface Track {
  readonly target: object;
  start(finished: () => void): void;
}

export interface TimelineEvents {
  /** One track has ended. */
  itemComplete: [target: object];
  complete: [];
}

/** Tweens that play together. A skin names one by listing it among its parts. */
export class Timeline extends Emitter<TimelineEvents> {
  private readonly running = new Set<Track>();

  constructor(private readonly tracks: readonly Track[]) {
    super();
  }

  get playing(): boolean {
    return this.running.size > 0;
  }

  /** Plays from the start. */
  play(): void {
    this.stop();
    if (this.tracks.length === 0) this.emit("complete");
    for (const track of this.tracks) this.running.add(track);
    for (const track of this.tracks) track.start(() => this.finish(track));
  }

  /** Leaves everything where it is, and reports nothing. */
  stop(): void {
    for (const { target } of this.running) Tween.removeTweens(target);
    this.running.clear();
  }

  dispose(): void {
    this.stop();
    this.removeAllListeners();
  }

  private finish(track: Track): void {
    if (!this.running.delete(track)) return;
    const wasLast = !this.playing;
    this.emit("itemComplete", track.target);
    if (wasLast) this.emit("complete");
  }
}

/** `track(title, (tween) => tween.set({ alpha: 0 }).wait(100).to({ alpha: 1 }, 200))` */
export function track<T extends object>(target: T, steps: (tween: Tween<T>) => Tween<T>): Track {
  return { target, start: (finished) => steps(Tween.get(target)).call(finished) };
}

export function timeline(...tracks: Track[]): Timeline {
  return new Timeline(tracks);
}
