import { App } from "@/core/App";
import { Group } from "@/engine";
import type { MovieEffect } from "../effects/MovieEffect";

/** Lets a skin place a looping effect by its key. It plays while it is on the stage. */
export class FrameTabEffect extends Group {
  private _source = "";
  private _effect: MovieEffect | undefined;

  constructor() {
    super();
    this.touchChildren = false;
    this.on("addedToStage", this.update, this);
    this.on("removedFromStage", this.stop, this);
  }

  get source(): string {
    return this._source;
  }

  /** The empty text ends the effect; another key does not replace one that is playing. */
  set source(key: string) {
    this._source = key;
    if (this.stage) this.update();
  }

  private update(): void {
    if (!this._source) {
      this.stop();
    } else if (!this._effect) {
      this._effect = this.addChild(App.uiEffFactory.getMovieEffect(this._source).set({ includeInLayout: false }));
      this._effect.play(this._source);
    }
  }

  private stop(): void {
    // Pooled: once a disposal has taken it out, it may already serve someone else.
    if (this._effect?.parent === this) this._effect.dispose();
    this._effect = undefined;
  }
}
