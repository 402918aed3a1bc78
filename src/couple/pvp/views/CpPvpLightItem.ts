/*
 * Shows one life as a lantern picture with a flame effect over it. `isLit` holds the state that
 * both must reach: `setLit` applies it at once, the two play methods through a delayed one-shot
 * effect, after which `burn` takes over.
 */
import { App } from "@/core/App";
import { Group, image, Tween } from "@/engine";
import { LightEffect } from "../lightEffects";

const picture = (isLit: boolean): string => `cppvp_json.cppvp_img_${isLit ? 4 : 5}_png`;

const SIDE = { width: 58, height: 72 };
const FLAME = { x: 29, y: 38 };
const FRAME_MS = 100;

/** A life of a run: a lantern that burns until it is lost. */
export class CpPvpLightItem extends Group {
  private readonly lantern = this.addChild(image({ ...SIDE, source: picture(false) }));
  private readonly effect = this.addChild(App.uiEffFactory.getMovieEffect().set({ ...FLAME, includeInLayout: false }));
  private isLit = false;

  constructor() {
    super();
    this.set(SIDE);
    this.effect.on("complete", this.burn, this);
  }

  /** Without a show. */
  setLit(isLit: boolean): void {
    // Drops a change that still waits for its delay, which would otherwise repaint the lantern
    // later with the older state.
    Tween.removeTweens(this);
    this.isLit = isLit;
    this.lantern.source = picture(isLit);
    this.burn();
  }

  playToLight(delay: number): void {
    if (!this.isLit) this.change(true, delay);
  }

  playToDark(delay: number): void {
    if (this.isLit) this.change(false, delay);
  }

  private burn(): void {
    if (this.isLit) this.effect.play(LightEffect.UI_DENG_01, FRAME_MS);
    else this.effect.stop();
  }

  /**
   * The state flips before the delay, so a second `playToLight` during the wait does nothing, and
   * `burn` finds the new state when the effect completes.
   */
  private change(isLit: boolean, delay: number): void {
    this.isLit = isLit;
    Tween.get<CpPvpLightItem>(this)
      .wait(delay)
      .call(() => this.effect.play(isLit ? LightEffect.UI_DENG_02 : LightEffect.UI_DENG_03, FRAME_MS, 1))
      .wait(FRAME_MS)
      .call(() => this.lantern.set({ source: picture(isLit) }));
  }
}
