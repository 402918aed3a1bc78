import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { IconManager } from "@/core/resources/IconManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { GMath } from "@/core/utils/GMath";
import type { Size } from "@/engine";
import { builder } from "../builder";
import { EffectData } from "../effects/EffectData";
import { MovieEffect } from "../effects/MovieEffect";
import { WidgetEffect } from "../widgetEffects";
import { Decoration } from "./Decoration";

const WIDTH = 100;
/** Titles side by side should not glint in step. */
const GLOW_INTERVAL = { min: 90, max: 120 } as const;

/** A player's title, centred on a width of 100 that it may overhang. The finest ones glint. */
export class BaseAppellView extends BaseUI {
  override elastic = false;
  /** Where there is no room for the crest of a title that moves, its picture stands for it. */
  isStill = false;
  private readonly appellIcon = this.addChild(new Decoration().set({ horizontalCenter: 0 }));
  private glow: MovieEffect | undefined;

  constructor() {
    super("BaseAppellView");
    this.width = WIDTH;
  }

  /** Without an id it shows nothing. */
  setData(titleId = 0): void {
    if (!titleId) this.clearAppell();
    else if (!this.isStill && App.player.isEffectAppell(titleId))
      this.appellIcon.showAnimation(EffectData.getEffectAppell(titleId));
    else this.appellIcon.showPicture(IconManager.getAppellIconById(titleId));
    const quality = TemplateManager.getAppellTempById(titleId)?.quality ?? 0;
    if (quality >= GoodsQuality.QUALITY_6) this.showGlow();
    else this.clearEff();
  }

  clearAppell(): void {
    this.appellIcon.showPicture(undefined);
  }

  clearMcEff(): void {
    this.appellIcon.stopAnimation();
  }

  clearEff(): void {
    this.glow?.dispose();
    this.glow = undefined;
  }

  protected override arrangeContent(size: Size): Size {
    this.glow?.set({ x: size.width / 2, y: size.height / 2 });
    return super.arrangeContent(size);
  }

  private showGlow(): void {
    if (this.glow) return;
    this.glow = this.addChild(new MovieEffect().set({ includeInLayout: false }));
    this.glow.play(WidgetEffect.CHENGHAO, GMath.randomInt(GLOW_INTERVAL.min, GLOW_INTERVAL.max));
  }
}

export const titleView = builder(BaseAppellView);
