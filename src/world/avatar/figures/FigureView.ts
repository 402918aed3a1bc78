import { GApp } from "@/core/GApp";
import { GConfig } from "@/core/GConfig";
import { AvatarConsts, type PartKey } from "../AvatarConsts";
import type { AvatarPart } from "../parts/AvatarPart";
import { LayeredView } from "../parts/LayeredView";
import { FigurePart } from "../parts/partKinds";

/**
 * A dressed figure on a screen, about 280 high, with its feet at the origin. It moves from the moment it is made, but a
 * person's can only stand: one who walks or strikes is a `FigureBattleView`.
 */
export class FigureView extends LayeredView {
  playInterval = GConfig.PLAY_FIGURE_INTERVAL;

  constructor() {
    super();
    this.touchChildren = false;
    this.init();
  }

  init(): void {
    GApp.enterFrameMgr.registeEnterFrame(this.update, this);
  }

  show(): void {
    this.visible = true;
    this.init();
  }

  hide(): void {
    this.visible = false;
    GApp.enterFrameMgr.unRegisteEnterFrame(this.update, this);
  }

  /** Weapon and wings wait for whoever bears them. */
  override update(): void {
    super.update();
    this._modelSpr.visible = this._bodyPart?.texture !== null;
  }

  /** The part that keeps the figure's time. */
  protected get _firstPart(): AvatarPart | undefined {
    return this._bodyPart ?? this._partDict.values().next().value;
  }

  /** A weapon with nobody to hold it is put on display. */
  protected override actionOf(key: PartKey): string {
    return key === AvatarConsts.PART_WEAPON && !this._bodyPart ? AvatarConsts.ACTION_SHOW : super.actionOf(key);
  }

  protected createPart(_key: PartKey): AvatarPart {
    return new FigurePart();
  }

  protected get stacking(): readonly PartKey[] {
    return AvatarConsts.FIGURE_LAYER;
  }
}
