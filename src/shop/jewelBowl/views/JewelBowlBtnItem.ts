/*
 * A list row for one of the bowl's gifts, with a bubble of text that pops out while the row is
 * selected. The item is an index that picks the picture and both texts. Selection works in two
 * places: the skin's selected state highlights the plate and makes the bubble visible, and
 * selectedChanged adds the growth in scale.
 */
import { Language } from "@/core/text/Language";
import { alter, Ease, FILL, group, type PartsOf, skin, Tween } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { LoopingEffect } from "@/widgets/effects/LoopingEffect";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, glassPanel, highlightPlate, rowPlate, spacing } from "@/widgets/theme";
import { bowlPicture } from "../bowlArt";

const PICTURE = 72;
/**
 * Where the motes sit within the row. The row is 84 high, so y 42 is its middle.
 */
const HEART = { x: 50, y: 42 };
const BUBBLE = { left: 200, width: 270, from: 0.2, ms: 500 };

const itemSkin = skin("JewelBowlBtnItem", () => {
  const btnImg = iconView({ width: PICTURE, height: PICTURE });
  const nameTxt = bodyText({ bold: true, flex: 1 });
  const ppTxt = bodyText({ textAlign: "center" });
  const ppGroup = glassPanel({ left: BUBBLE.left, verticalCenter: 0, width: BUBBLE.width, visible: false }, ppTxt);
  const plate = rowPlate({ ...FILL, gap: spacing.lg }, btnImg, nameTxt);
  return {
    root: group({ height: PICTURE + 12, touchThrough: false }, plate, ppGroup),
    parts: { btnImg, nameTxt, ppGroup, ppTxt },
    states: { selected: [highlightPlate(plate), alter(ppGroup, { visible: true })] },
  };
});

/** One of the bowl's gifts. The chosen one tells about itself. */
export class JewelBowlBtnItem extends BaseItemRenderer<number, PartsOf<typeof itemSkin>> {
  private readonly motes = new LoopingEffect().set(HEART);

  constructor() {
    super(itemSkin);
  }

  protected override initView(): void {
    this.addChild(this.motes);
    this.motes.fineKey = EffectData.ty_lizi;
  }

  protected override dataChanged(index: number): void {
    this.parts.btnImg.source = bowlPicture(index);
    this.parts.nameTxt.text = Language.getString(`jewelbowl02_${index}`);
    this.parts.ppTxt.text = Language.getString(`jewelbowl03_${index}`);
  }

  protected override selectedChanged(): void {
    const { ppGroup } = this.parts;
    // Stops a growth still under way when the selection changes quickly; otherwise two tweens
    // would write the same scale.
    Tween.removeTweens(ppGroup);
    // The skin state hides the bubble again. Its scale may stay wherever it stopped, as the next
    // selection starts it afresh from 0.2.
    if (!this.selected) return;
    // Grows from a fifth of its size to full size in half a second; backOut carries it slightly
    // past 1 before it settles.
    Tween.get(ppGroup.set({ scaleX: BUBBLE.from, scaleY: BUBBLE.from })).to(
      { scaleX: 1, scaleY: 1 },
      BUBBLE.ms,
      Ease.backOut,
    );
  }
}
