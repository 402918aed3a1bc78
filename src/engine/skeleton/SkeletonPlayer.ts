import { Container } from "../display/Container";
import { Rectangle } from "../display/Rectangle";
import { missingAssets } from "../resources/missingAssets";
import { ROUNDING_MS, ticker } from "../time/ticker";
import type { Armature } from "./Armature";
import { type ActionData, STAND_ACTION } from "./format";

declare module "../events/DisplayEvents" {
  interface DisplayEvents {
    /** A skeletal action has passed one of its named moments. */
    frameEvent: [name: string];
  }
}

/** The size of a player without a model. */
const EMPTY_BOUNDS = { x: -50, y: -50, width: 100, height: 100 };

interface Playback {
  name?: string;
  times: number;
  elapsed: number;
}

/**
 * Plays the actions of an armature. A counted play always ends in "complete", also while hidden or off the stage; when
 * the model or the action is missing it ends on the next tick, with an `error`.
 */
export class SkeletonPlayer extends Container {
  #armature?: Armature;
  #isAwaitingArmature = false;
  #playback?: Playback;

  constructor() {
    super();
    this.touchChildren = false;
    this.on("addedToStage", this.#updateTicking, this);
    this.on("removedFromStage", this.#updateTicking, this);
    this.own(() => this.stop());
  }

  get playing(): boolean {
    return this.#playback !== undefined;
  }

  /** Disposes the previous armature. A play that was asked for meanwhile begins now. */
  setArmature(armature: Armature | undefined): void {
    this.#armature?.dispose();
    this.#armature = armature && this.addChildAt(armature, 0);
    this.#isAwaitingArmature = false;
    if (this.#playback) this.#playback.elapsed = 0;
    this.#showFirstPose();
    this.#updateTicking();
  }

  /** @param times 0 or less plays without end. */
  play(action?: string, times = 0): void {
    if (this.disposed) return;
    this.#playback = { name: action, times, elapsed: 0 };
    this.#showFirstPose();
    this.#updateTicking();
  }

  /** Holds the present pose. Nothing completes. */
  stop(): void {
    this.#playback = undefined;
    this.#updateTicking();
  }

  /** Shows nothing and lets plays wait, until `setArmature` tells how the load ended. */
  protected awaitArmature(): void {
    this.setArmature(undefined);
    this.#isAwaitingArmature = true;
    this.#updateTicking();
  }

  protected override contentBounds(): Rectangle {
    return Rectangle.from(this.#armature?.data.bounds ?? EMPTY_BOUNDS);
  }

  protected override containsLocalPoint(x: number, y: number): boolean {
    return this.contentBounds().contains(x, y);
  }

  /** Nobody waits for an endless play, so off the stage it costs nothing. */
  #updateTicking(): void {
    const playback = this.#isAwaitingArmature ? undefined : this.#playback;
    if (playback && (playback.times > 0 || this.stage)) ticker.add(this.#tick, this);
    else ticker.remove(this.#tick, this);
  }

  #nameOf(playback: Playback): string {
    const actions = this.#armature?.data.actions ?? {};
    return playback.name || (STAND_ACTION in actions ? STAND_ACTION : (Object.keys(actions)[0] ?? STAND_ACTION));
  }

  #actionOf(playback: Playback): ActionData | undefined {
    return this.#armature?.data.actions[this.#nameOf(playback)];
  }

  #showFirstPose(): void {
    if (this.#playback) this.#armature?.pose(this.#actionOf(this.#playback), 0);
  }

  #tick(deltaMs: number): void {
    const playback = this.#playback;
    if (!playback) return;
    const action = this.#actionOf(playback);
    if (!action) {
      this.#fail(playback);
      return;
    }
    const end = playback.times > 0 ? action.duration * playback.times : Number.POSITIVE_INFINITY;
    const before = playback.elapsed;
    const isOver = before + deltaMs >= end - ROUNDING_MS;
    playback.elapsed = isOver ? end : before + deltaMs;

    if (isOver) this.#armature?.pose(action, action.duration);
    else if (this.visibleOnStage) this.#armature?.pose(action, playback.elapsed % action.duration || 0);
    this.#announceEvents(action, before, playback.elapsed);
    // A listener of those events may have begun another play.
    if (isOver && playback === this.#playback) this.#complete(playback);
  }

  #announceEvents({ events = [], duration }: ActionData, from: number, to: number): void {
    for (const [moment, name] of events) {
      // A moment at the very start belongs to the pass that begins, not to the one that ends.
      const offset = Math.max(moment, ROUNDING_MS);
      if (Math.floor((to - offset) / duration) > Math.floor((from - offset) / duration)) this.emit("frameEvent", name);
    }
  }

  #fail(playback: Playback): void {
    if (this.#armature) missingAssets.report("skeleton action", this.#nameOf(playback));
    if (playback.times > 0) this.#complete(playback, this.#armature ? "no such action" : "no model");
    else this.stop();
  }

  #complete(playback: Playback, error?: string): void {
    this.stop();
    this.emit("complete", { name: this.#nameOf(playback), error });
  }
}
