/*
 * Shows one figure of the script over a glow and later lets it fly off. `show` puts it on its
 * layer, and `initData` places it and starts the delay to the reveal. `playPickup` then shrinks it
 * to a given point and disposes it.
 */
import { App } from "@/core/App";
import { StageManager } from "@/core/StageManager";
import { SoundIds } from "@/core/sound/SoundIds";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { XY } from "@/core/utils/GMath";
import { Ease, type PartsOf, Tween, ticker } from "@/engine";
import { UIEffectFactory } from "@/widgets/effects/UIEffectFactory";
import { FigureUtils } from "@/world/avatar/FigureUtils";
import { type AvatarShowRequest, OpeningEffect } from "../script";
import { GLOW, newbieAvatarShowSkin } from "./NewbieAvatarShow.skin";

export const PICKUP_MS = 500;

/** Presents a figure, or a part of one, in a glow. */
export class NewbieAvatarShow extends BaseUI<PartsOf<typeof newbieAvatarShowSkin>> {
  constructor(private readonly request: AvatarShowRequest) {
    super("NewbieAvatarShow", newbieAvatarShowSkin);
  }

  show(): void {
    App.layer.addToLayer(this, Layer.Popups);
  }

  /** After the delay it shrinks into a point of the stage, and is gone. */
  playPickup(delay: number, { x, y }: XY): void {
    if (!this.stage) return;
    Tween.get<NewbieAvatarShow>(this)
      .wait(delay)
      .to({ x, y, alpha: 0, scaleX: 0, scaleY: 0 }, PICKUP_MS, Ease.backIn)
      .call(() => this.dispose());
  }

  protected override initData(): void {
    const { glow, figure, nameTxt } = this.parts;
    const { name, ax = figure.x, ay = figure.y, flag, offx = 0, offy = 0, delay = 0 } = this.request;
    // The glow's centre is the anchor, so `x` and `y` place that point and the shrinking closes in
    // on it. With half a stage of 320 and an `offx` of -100 it stands at 220.
    this.anchorOffsetX = GLOW.x;
    this.anchorOffsetY = GLOW.y;
    this.x = StageManager.stageWidthHalf + offx;
    this.y = StageManager.stageHeightHalf + offy;
    glow.play(OpeningEffect.Glow);
    nameTxt.text = name;
    // `sex` comes after the request's fields, so the player's own wins.
    FigureUtils.updateAvatar({ ...this.request, sex: App.playerVo.sex }, figure.set({ x: ax, y: ay }), flag);
    this.own(ticker.after(delay, () => this.reveal()));
  }

  private reveal(): void {
    const { reveal_mc } = this.parts;
    // Listens before playing, and once, so the sound marks the end of the fade.
    reveal_mc.once("complete", () => App.sound.playEff(SoundIds.zhuangbei_ding));
    reveal_mc.play();
    this.addChild(UIEffectFactory.instance.getBurst(OpeningEffect.Reveal, GLOW.x, GLOW.y));
  }
}
