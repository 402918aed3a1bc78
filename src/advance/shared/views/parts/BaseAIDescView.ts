import { SHIKIGAMI_CARDS } from "@/core/config/cardTypes";
import type { UpgradeTemp } from "@/core/config/rows";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Ease, type PartsOf, skin, Tween } from "@/engine";
import { caption, glassPanel } from "@/widgets/theme";
import { UpgradeUtils } from "../../UpgradeUtils";

const POP_MS = 400;

const descSkin = skin("BaseAIDescView", () => {
  const attrTxt = caption({ textAlign: "center" });
  return { root: glassPanel({ width: 270, padding: [6, 10], justify: "center" }, attrTxt), parts: { attrTxt } };
});

/** A bubble that pops in with a ready text, and hides without one. */
export class AiDescView extends BaseUI<PartsOf<typeof descSkin>> {
  constructor() {
    super("BaseAIDescView", descSkin);
    this.visible = false;
  }

  setTemp(text: string, useTween = true): void {
    this.parts.attrTxt.richText = text;
    this.visible = text !== "";
    if (useTween && this.visible) this.mpTween();
  }

  mpTween(): void {
    Tween.removeTweens(this);
    Tween.get<AiDescView>(this).set({ zoom: 0 }).to({ zoom: 1 }, POP_MS, Ease.backOut);
  }
}

/** The same for the special effect of an upgrade row. A shikigami has none to show. */
export class BaseAIDescView extends AiDescView {
  override setTemp(source: UpgradeTemp | string, useTween = true): void {
    if (typeof source === "string") super.setTemp(source, useTween);
    else super.setTemp(source.masType === SHIKIGAMI_CARDS ? "" : UpgradeUtils.getSpecialDesc(source), useTween);
  }
}
