/*
 * Draws one place of a formation and lets a tap take its card out. `dataChanged` looks up the card
 * and the formation's step in `App.zhenfa`, so the item's data need only name the place. What was
 * drawn is kept in `shown`, which serves both the tap and the flash for a card that has just
 * arrived.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Language } from "@/core/text/Language";
import { CENTER, FILL, group, image, type PartsOf, skin } from "@/engine";
import { goldFlash } from "@/widgets/effects/MatrixFilterTween";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { lock, ONE_LINE, outlinedText, PLAIN_QUALITY, qualityArt, qualityFrame } from "@/widgets/theme";
import { companionHead } from "../../frame/companionHead";
import { elementSeal } from "../../frame/shikigamiPictures";
import { cardRow, slotOf } from "../../model/rules";
import { ZhenFaOp } from "../protocol";
import { SkgmZhenFaMsgProxy } from "../SkgmZhenFaMsgProxy";

const SIDE = 78;

const zfFightItemSkin = skin("SkgmZfFightItem", () => {
  const backImg = qualityFrame(undefined, FILL);
  const icon = iconView({ ...CENTER, width: 62, height: 62 });
  const typeImg = image({ left: -2, top: -2, width: 26, height: 26 });
  const lockImg = lock(CENTER);
  const condTxt = outlinedText({ ...ONE_LINE, left: 2, right: 2, bottom: 4 });
  return {
    root: group({ width: SIDE, height: SIDE, touchThrough: false }, backImg, icon, typeImg, lockImg, condTxt),
    parts: { backImg, icon, typeImg, lockImg, condTxt },
  };
});

export interface ZhenFaPlace {
  formation: number;
  place: number;
  /** The step that opens it. */
  step: number;
}

/** A place of a formation: its card, which a tap takes out, or what opens it. */
export class SkgmZfFightItem extends BaseItemRenderer<ZhenFaPlace, PartsOf<typeof zfFightItemSkin>> {
  /**
   * A card of 0 means an empty place; the whole is undefined until the first drawing.
   */
  private shown: { formation: number; card: number } | undefined;

  constructor() {
    super(zfFightItemSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, () => {
      // An empty or locked place has card 0, so a tap on it sends nothing.
      if (!this.data || !this.shown?.card) return;
      SkgmZhenFaMsgProxy.sendOperation(ZhenFaOp.Remove, this.data.formation, this.data.place);
      // The tip appears as soon as the request is sent, without waiting for the card to leave.
      showTip("timeplay05");
    });
  }

  protected override dataChanged({ formation, place, step }: ZhenFaPlace): void {
    const { backImg, icon, typeImg, lockImg, condTxt } = this.parts;
    const card = cardRow(App.zhenfa.getSkgmStypeBySlot(formation, place));
    // The step itself is enough: a place that asks for step 3 opens at 3, not at 4.
    const isOpen = App.zhenfa.getZhenFaStep(formation) >= step;
    backImg.source = qualityArt(card ? App.shikigami.getLegendSkgmQua(card) : PLAIN_QUALITY);
    icon.source = card ? companionHead(card) : "";
    typeImg.source = card ? elementSeal(slotOf(card)) : null;
    lockImg.visible = !isOpen;
    condTxt.text = isOpen ? "" : Language.getString("zhenfa_2", step);

    // The old state must be read before it is replaced, or the comparison below would find no
    // change.
    const before = this.shown;
    this.shown = { formation, card: card?.sonType ?? 0 };
    // Only a change within the same formation counts. Card 0 turning into 12 flashes; the first
    // drawing and a switch from formation 1 to 2 do not. A removal is a change too, but has no
    // card to flash.
    const isNew = before?.formation === formation && before.card !== this.shown.card;
    if (card && isNew) goldFlash(icon);
  }
}
