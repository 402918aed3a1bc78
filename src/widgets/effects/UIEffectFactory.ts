import { App } from "@/core/App";
import { GObj } from "@/core/pools/GObj";
import { StageManager } from "@/core/StageManager";
import { Layer } from "@/core/ui/layers/Layer";
import { singleton } from "@/core/utils/singleton";
import type { BlendMode } from "@/engine";
import { MeanEffect } from "./MeanEffect";
import { MovieEffect } from "./MovieEffect";

const INTERVAL = 100;
/** An effect that disposes itself does so after its user has heard of its end. */
const LAST = { priority: -1 };

/** Where screens get their effects (`App.uiEffFactory`). What they add to themselves is disposed with them. */
export class UIEffectFactory {
  private readonly sharedStrips = new Map<string, MeanEffect>();
  private readonly sharedMovies = new Map<string, MovieEffect>();

  static get instance(): UIEffectFactory {
    return singleton(UIEffectFactory);
  }

  /** A strip effect that is already playing. */
  getUIEffect(key: string, interval = INTERVAL, loops = 0, calculateRect = true, disposeAtEnd = false): MeanEffect {
    const effect = new MeanEffect().set({ calculateRect });
    if (disposeAtEnd) effect.on("complete", effect.dispose, effect, LAST);
    effect.start(key, interval, loops);
    return effect;
  }

  /** A sheet effect for the caller to play. */
  getMovieEffect(key = "", disposeAtEnd = false): MovieEffect {
    const effect = GObj.create(MovieEffect).set({ name: key });
    if (disposeAtEnd) effect.on("complete", effect.dispose, effect, LAST);
    return effect;
  }

  /** A sheet effect that plays once at a point and then disposes itself, for the caller to add. */
  getBurst(key: string, x = 0, y = 0, interval = INTERVAL, inPlace = false): MovieEffect {
    const effect = this.getMovieEffect(key, true).set({ x, y, includeInLayout: false, inPlace });
    effect.play(key, interval, 1);
    return effect;
  }

  /** The same for a skill that is tried out on a screen. */
  getSkillTrial(key: string, x: number, y: number, interval?: number): MovieEffect {
    return this.getBurst(key, x, y, interval, true);
  }

  /** Plays a strip over the screens, off their centre. A key keeps the interval and offsets of its first call. */
  showEffect(key: string, interval = INTERVAL, horizontalCenter = -45, verticalCenter = 130, loops = 1): void {
    let effect = this.sharedStrips.get(key);
    if (!effect || effect.disposed) {
      effect = this.getUIEffect(key, interval, 1).set({ horizontalCenter, verticalCenter });
      effect.on("complete", effect.removeFromParent, effect);
      this.sharedStrips.set(key, effect);
    }
    effect.play(loops);
    App.layer.addToLayer(effect, Layer.Popups);
  }

  /** Plays a sheet once over everything, off the stage's centre. A key keeps the blend mode of its first call. */
  showMovieEffect(key: string, interval = INTERVAL, _loops = 1, x = 0, y = 0, blendMode: BlendMode = "normal"): void {
    let effect = this.sharedMovies.get(key);
    if (!effect || effect.disposed) {
      // Not from the pool, where another user could get hold of it.
      effect = new MovieEffect().set({ blendMode });
      effect.on("complete", effect.removeFromParent, effect);
      this.sharedMovies.set(key, effect);
    }
    effect.set({ x: StageManager.stageWidthHalf + x, y: StageManager.stageHeightHalf + y });
    effect.play(key, interval, 1);
    App.layer.addToLayer(effect, Layer.Top);
  }
}
