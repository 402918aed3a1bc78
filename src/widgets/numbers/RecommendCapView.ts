import { App } from "@/core/App";
import { GObj } from "@/core/pools/GObj";
import { openByName } from "@/core/switches/SwitchHelps";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { WAN, YI } from "@/core/utils/NumberUtil";
import { StringUtil } from "@/core/utils/StringUtil";
import type { PartsOf } from "@/engine";
import { builder } from "../builder";
import { NumberFont } from "./glyphNames";
import { NumberView } from "./NumberView";
import { recommendCapSkin } from "./RecommendCapView.skin";

/** The power that a challenge calls for and, where its holder wants it, a way to the charge entry. */
export class RecommendCapView extends BaseUI<PartsOf<typeof recommendCapSkin>> {
  private readonly number = this.parts.capGroup.addChild(GObj.create(NumberView));
  private _cap = 0;

  constructor() {
    super("RecommendCapView", recommendCapSkin);
  }

  get cap(): number {
    return this._cap;
  }

  set cap(value: number) {
    this._cap = value;
    if (!this.disposed) App.bitmapNum.getView(NumberFont.Power, this.formatNumber(value), 0, this.number);
  }

  /** Replaces the words before the number. */
  setPrefiexdImg(source: string, width = Number.NaN, height = Number.NaN): void {
    this.parts.suggestImg.set({ source, width, height });
  }

  showCapBtn(visible: boolean): void {
    this.parts.capBtn.visible = visible;
  }

  /** In the letters of the picture fonts. Only values between the two thresholds have a decimal unasked. */
  formatNumber(value: number, high = 100 * YI, middle = YI, decimals?: number): string {
    const inUnits = (unit: number, letter: string, places: number) =>
      (places ? StringUtil.replaceSymbol(StringUtil.retain(value / unit, places)) : Math.floor(value / unit)) + letter;
    if (value >= high) return inUnits(YI, "y", decimals ?? 0);
    if (value >= middle) return inUnits(YI, "y", decimals ?? 1);
    return value >= 10 * WAN ? inUnits(WAN, "w", decimals ?? 0) : String(value);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.capBtn, () => openByName("openRecharge"));
  }
}

export const recommendCapView = builder(RecommendCapView);
