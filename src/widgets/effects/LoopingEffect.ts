import { App } from "@/core/App";
import { DisplayQuality } from "@/core/settings/protocol";
import { Group } from "@/engine";
import { builder } from "../builder";

/** A point in a layout at which a sheet effect loops, for as long as it has a key. */
export class LoopingEffect extends Group {
  private readonly effect = this.addChild(App.uiEffFactory.getMovieEffect());

  constructor() {
    super();
    this.set({ width: 0, height: 0, touchChildren: false });
  }

  set key(key: string | undefined) {
    this.visible = key !== undefined;
    if (key === undefined) this.effect.stop();
    else if (key !== this.effect.key) this.effect.play(key);
  }

  /** The key of an ornament, which weak devices do without. */
  set fineKey(key: string | undefined) {
    this.key = App.gamesetting.isHigher(DisplayQuality.High) ? key : undefined;
  }
}

export const loopingEffect = builder(LoopingEffect);
