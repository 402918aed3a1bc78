import { reportFailure } from "../events/guarded";
import { ROUNDING_MS, ticker } from "../time/ticker";
import { Ease, type Easing } from "./Ease";

export interface TweenOptions {
  /** Start over after the last step, from the values of the first round. */
  loop?: boolean;
  /** Called on every tick of the tween, after the values have moved. */
  onChange?: () => void;
}

interface Track {
  readonly key: string;
  readonly from: number;
  readonly to: number;
}

interface Step {
  readonly duration: number;
  /** Shows the step at a share of its duration. Called with 1 exactly once a round. */
  readonly show?: (progress: number) => void;
  /** Set on steps that must see the values of the steps before them reported. */
  readonly action?: () => void;
}

/**
 * A sequence of moves, waits and calls on any object; it starts on the next tick. A move takes its start values when
 * it first begins and ends exactly on its goal. The tweens of a display object end when it is disposed.
 */
export class Tween<Target extends object = object> {
  static readonly #running = new Set<Tween>();
  static readonly #byTarget = new WeakMap<object, Set<Tween>>();

  readonly #target: Target;
  readonly #options: TweenOptions;
  readonly #steps: Step[] = [];
  /** What the tweened properties held before the first round. */
  readonly #initialValues = new Map<string, number>();
  #stepIndex = 0;
  #stepTime = 0;
  #totalDuration = 0;
  #lastTime = ticker.now;
  #changePending = false;
  paused = false;

  private constructor(target: Target, options: TweenOptions) {
    this.#target = target;
    this.#options = options;
  }

  /** Starts a new tween, beside any that the target already has. */
  static get<Target extends object>(target: Target, options: TweenOptions = {}): Tween<Target> {
    const tween = new Tween(target, options);
    Tween.#running.add(tween);
    Tween.#byTarget.set(target, (Tween.#byTarget.get(target) ?? new Set()).add(tween));
    ticker.add(Tween.#advanceAll);
    return tween;
  }

  /** Stops the target's tweens where they are; their remaining calls never run. */
  static removeTweens(target: object): void {
    for (const tween of Tween.#byTarget.get(target) ?? []) tween.stop();
  }

  static get runningCount(): number {
    return Tween.#running.size;
  }

  static #advanceAll(): void {
    for (const tween of [...Tween.#running]) {
      try {
        tween.#advance();
      } catch (error) {
        tween.stop();
        reportFailure(error);
      }
    }
  }

  get running(): boolean {
    return Tween.#running.has(this);
  }

  /** Moves numeric properties to the given values over `ms`. */
  to<Key extends keyof Target>(goals: Record<Key, number>, ms = 0, ease: Easing = Ease.linear): this {
    const ends = Object.entries<number>(goals);
    let tracks: Track[] | undefined;
    return this.#append({
      duration: ms,
      show: (progress) => {
        tracks ??= ends.map(([key, to]) => ({ key, from: this.#startValue(key, to), to }));
        const share = ease(progress);
        for (const { key, from, to } of tracks) {
          Reflect.set(this.#target, key, progress === 1 ? to : from + (to - from) * share);
        }
      },
    });
  }

  wait(ms: number): this {
    return this.#append({ duration: ms });
  }

  /** Assigns properties of any type at this point of the sequence. */
  set<Key extends keyof Target>(values: Pick<Target, Key>): this {
    return this.#append({ duration: 0, show: () => Object.assign(this.#target, values) });
  }

  call(callback: () => void, receiver?: unknown): this {
    return this.#append({ duration: 0, action: () => callback.call(receiver) });
  }

  stop(): void {
    if (!Tween.#running.delete(this)) return;
    const siblings = Tween.#byTarget.get(this.#target);
    siblings?.delete(this);
    if (siblings?.size === 0) Tween.#byTarget.delete(this.#target);
    if (Tween.#running.size === 0) ticker.remove(Tween.#advanceAll);
  }

  #append(step: Step): this {
    const duration = Math.max(step.duration || 0, 0);
    this.#steps.push({ ...step, duration });
    this.#totalDuration += duration;
    return this;
  }

  /** A property that holds no number yet, such as an unset constraint, jumps to its goal. */
  #startValue(key: string, goal: number): number {
    const current: unknown = Reflect.get(this.#target, key);
    const value = typeof current === "number" && Number.isFinite(current) ? current : goal;
    if (!this.#initialValues.has(key)) this.#initialValues.set(key, value);
    return value;
  }

  #advance(): void {
    const elapsed = ticker.now - this.#lastTime;
    this.#lastTime = ticker.now;
    if (this.paused || elapsed === 0) return;
    this.#stepTime += elapsed;
    while (this.running) {
      const step = this.#steps[this.#stepIndex];
      if (!step) {
        if (this.#startNextRound()) continue;
        this.#reportChange();
        this.stop();
      } else if (this.#stepTime < step.duration - ROUNDING_MS) {
        step.show?.(Math.max(this.#stepTime, 0) / step.duration);
        this.#changePending = true;
        this.#reportChange();
        return;
      } else {
        this.#finishStep(step);
      }
    }
  }

  #finishStep(step: Step): void {
    this.#stepTime -= step.duration;
    this.#stepIndex++;
    if (step.action) {
      this.#reportChange();
      if (this.running) step.action();
    } else {
      step.show?.(1);
      this.#changePending = true;
    }
  }

  /** A loop that takes no time plays once: it would never yield. */
  #startNextRound(): boolean {
    if (!this.#options.loop || this.#totalDuration === 0) return false;
    this.#stepIndex = 0;
    this.#stepTime %= this.#totalDuration;
    for (const [key, value] of this.#initialValues) Reflect.set(this.#target, key, value);
    return true;
  }

  #reportChange(): void {
    if (!this.#changePending) return;
    this.#changePending = false;
    this.#options.onChange?.();
  }
}
