/*
 * Shows the card of a numeric kind, plays the skin's entrance, then adds a burst, holds, fades and
 * disposes itself. `preData` stores the kind and `initData` draws it, so a new kind can also
 * restart a pop-up that is already open.
 */
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { Layer, LayerMode } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, Tween } from "@/engine";
import { BonesData } from "../bones/BonesData";
import { BonesDisplay } from "../bones/BonesDisplay";
import { EffectData } from "../effects/EffectData";
import { activedTipSkin } from "./ActivedTipPop.skin";

const HOLD_MS = 2000;
const FADE_MS = 200;

/** Announces an activation with its card, and goes by itself. A feature adds the card of its kind to the sheet. */
export class ActivedTipPop extends BaseUI<PartsOf<typeof activedTipSkin>> {
  private kind = Number.NaN;

  constructor(id = "ActivedTipPop") {
    super(id, activedTipSkin);
    this.set({ touchEnabled: false, touchChildren: false });
  }

  get activedType(): number {
    return this.kind;
  }

  preData(kind: number): void {
    this.kind = kind;
    // Before the view is initialised the kind is only stored, as the parts are not yet ready to be
    // filled.
    if (this.initFinish) this.initData();
  }

  show(): void {
    App.layer.addToLayer(this, Layer.Top, LayerMode.Modal);
  }

  protected override initView(): void {
    const halo = new BonesDisplay(IconManager.getBonesByName(BonesData.BG_EFF));
    this.addChildAt(halo.set({ x: 150, y: 170, scaleX: 0.7, scaleY: 0.7 }), 0).play("cheng");
    this.parts.show_mc.on("complete", this.celebrate, this);
  }

  protected override initData(): void {
    if (Number.isNaN(this.kind)) return;
    // A new kind may come during the hold or the fade. The old tween would still dispose the view,
    // and may have left it half transparent.
    Tween.removeTweens(this);
    this.alpha = 1;
    this.parts.cardImg.source = `activedpop_json.actived_type_${this.kind}_png`;
    this.parts.show_mc.play();
  }

  private celebrate(): void {
    // 110 is the middle of the 220 wide and high `mainGroup`.
    this.parts.mainGroup.addChild(App.uiEffFactory.getBurst(EffectData.baodian_da, 110, 110));
    Tween.get<ActivedTipPop>(this).wait(HOLD_MS).to({ alpha: 0 }, FADE_MS).call(this.dispose, this);
  }
}
