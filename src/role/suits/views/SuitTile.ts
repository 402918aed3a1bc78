import { App } from "@/core/App";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Ease, type PartsOf, Tween } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { suitTileSkin } from "./SuitTile.skin";
import { TILE_SIZE } from "./suitStage";

const SLIDE = { distance: 86, stepMs: 25, ms: 200 };

/** One part of a suit, in the left or the right column of its page. */
export abstract class SuitTile extends BaseUI<PartsOf<typeof suitTileSkin>> {
  override touchChildren = false;
  override touchThrough = false;

  /** @param side 0 for the left column. @param place Counted from the top, from 0. */
  constructor(
    id: string,
    readonly side: number,
    private readonly place: number,
  ) {
    super(id, suitTileSkin);
  }

  /** Slides in from its own edge of the screen. */
  playTween(): void {
    if (!App.gamesetting.tweenPlay) return;
    Tween.removeTweens(this);
    Tween.get<SuitTile>(this)
      .set({ shiftX: this.side === 0 ? -SLIDE.distance : SLIDE.distance, alpha: 0 })
      .wait(SLIDE.stepMs * this.place)
      .to({ shiftX: 0, alpha: 1 }, SLIDE.ms, Ease.backOut);
  }

  protected playActivation(): void {
    this.addChild(App.uiEffFactory.getBurst(EffectData.APERTURE_MC, TILE_SIZE / 2, TILE_SIZE / 2));
  }
}
