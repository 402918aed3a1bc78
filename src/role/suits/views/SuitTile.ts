import { App } from "@/core/App";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { slideFromSide } from "@/widgets/effects/slideFromSide";
import { suitTileSkin } from "./SuitTile.skin";
import { TILE_SIZE } from "./suitStage";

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
    if (App.gamesetting.tweenPlay) slideFromSide(this, this.side === 0 ? "left" : "right", this.place);
  }

  protected playActivation(): void {
    this.addChild(App.uiEffFactory.getBurst(EffectData.APERTURE_MC, TILE_SIZE / 2, TILE_SIZE / 2));
  }
}
