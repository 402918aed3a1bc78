import { App } from "@/core/App";
import { GObj } from "@/core/pools/GObj";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, ticker } from "@/engine";
import { NumberFont } from "../numbers/glyphNames";
import { NumberView } from "../numbers/NumberView";
import { LEVEL_UP_WIDTH, levelUpSkin } from "./BaseEffectView.skin";
import { EffectData } from "./EffectData";

/** The burst may have to load first, and nobody waits for it. */
const LONGEST_MS = 2500;

/** The level-up pop: the old grade, the new one and a burst, with which it ends. */
export class BaseEffectView extends BaseUI<PartsOf<typeof levelUpSkin>> {
  private readonly lastNumber = this.parts.lastGroup.addChild(GObj.create(NumberView));
  private readonly curNumber = this.parts.curGroup.addChild(GObj.create(NumberView));

  constructor() {
    super("BaseEffectView", levelUpSkin);
    this.set({ touchEnabled: false, touchChildren: false });
  }

  /** Shows the rise from that grade to the player's present one, if there is any. */
  show(oldGrade: number): void {
    if (App.playerVo.grade === oldGrade) return;
    this.updateView(App.playerVo.grade, oldGrade);
    App.layer.addToLayer(this, Layer.Frames);
    this.own(ticker.after(LONGEST_MS, () => this.dispose()));
  }

  updateView(newGrade: number, oldGrade: number): void {
    if (newGrade === oldGrade) return;
    App.bitmapNum.getView(NumberFont.Grade, oldGrade, 0, this.lastNumber);
    App.bitmapNum.getView(NumberFont.Grade, newGrade, 0, this.curNumber);
    this.parts.effectGroup.disposeChildren();
    const burst = this.parts.effectGroup.addChild(App.uiEffFactory.getMovieEffect());
    burst.x = LEVEL_UP_WIDTH / 2;
    burst.on("complete", this.dispose, this);
    burst.play(EffectData.LEVEL_UP_MC, 100, 1);
  }
}
