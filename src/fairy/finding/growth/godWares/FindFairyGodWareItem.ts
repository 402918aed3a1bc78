/*
 * Draws one god ware as a list card: its figure over a glow and a pedestal, its name as a picture,
 * and a line for its step. The card reads step and red dot from live state whenever it is drawn,
 * and listens for events that may change them. A tap opens the upgrade popup with the card's own
 * record, but only after the check that the fairy feature is gained.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { group, image, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { colors, glow, ONE_LINE, outlinedText, pedestal, redDot } from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { ensureGained } from "../../frame/ensureGained";
import { Fairy } from "../../protocol";
import { growthIcons } from "../growthArt";
import { growthChecks } from "../redPoints";
import { FindFairyGodWareUpPop } from "./FindFairyGodWareUpPop";

const WARE_SCALE = 0.8;
const [WIDTH, HEIGHT] = [160, 246];

const wareSkin = skin("FindFairyGodWareItem", () => {
  // A group of no size acts as a mere point for the figure's origin: centred, 74 above the card's
  // lower edge. It takes no touches for its children, so a tap on the figure counts for the card.
  const figure = group({ horizontalCenter: 0, bottom: 74, width: 0, height: 0, touchChildren: false });
  const nameImg = image({ horizontalCenter: 0, bottom: 22 });
  const stepTxt = outlinedText({ ...ONE_LINE, left: 0, right: 0, bottom: 0 });
  const dot = redDot({ right: 4, top: 0 });
  return {
    root: group(
      { width: WIDTH, height: HEIGHT, touchThrough: false },
      glow({ horizontalCenter: 0, bottom: 40, width: 170, height: 170 }),
      pedestal({ horizontalCenter: 0, bottom: 48, width: 130, height: 42 }),
      figure,
      nameImg,
      stepTxt,
      dot,
    ),
    parts: { figure, nameImg, stepTxt, dot },
  };
});

/** A god ware on its pedestal. A tap opens its forge. */
export class FindFairyGodWareItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof wareSkin>> {
  /**
   * Made once for each card and kept; dataChanged only swaps the weapon part shown in it.
   */
  private readonly look = this.parts.figure.addChild(new FigureView());

  constructor() {
    super(wareSkin);
  }

  protected override initEvent(): void {
    this.look.scaleX = this.look.scaleY = WARE_SCALE;
    // Goods are among the events because the card's red dot and its "can rise" text may depend on
    // what the player holds.
    this.refreshOn([GEvent.FIND_FAIRY_GOD_WARE, GEvent.GOODS_UPDATE, GEvent.FIND_FAIRY]);
    this.onTap(this, () => {
      // The data is tested first, so an empty card does not set off ensureGained; if that returns
      // false, the popup stays closed.
      if (!this.data || !ensureGained(Fairy.GodWares)) return;
      App.ui.popup(UIConst.FIND_FAIRY_PRI, FindFairyGodWareUpPop, null, this.data);
    });
  }

  protected override dataChanged(ware: UpgradeTemp): void {
    const { nameImg, stepTxt, dot } = this.parts;
    const step = App.ff.getGodWareStepBySub(ware.sonType);
    // Kept in one value, so the dot, the words and their colour agree within one drawing.
    const canRise = growthChecks.checkOneGodWareRp(ware);
    nameImg.source = growthIcons.getFindGodWareName(ware.icon ?? 0);
    this.look.updatePart(ware.modulstr ?? "", AvatarConsts.PART_WEAPON);
    dot.visible = canRise;
    // Three cases: step 2 shows the step text with 2; step 0 shows public279 if the ware can rise
    // now, and public010 if it cannot.
    stepTxt.text =
      step > 0 ? Language.getString("public105", step) : Language.getString(canRise ? "public279" : "public010");
    // Follows the same three cases as the words, so both lines must be changed together.
    stepTxt.textColor = step > 0 ? colors.text : canRise ? colors.gain : colors.textMuted;
  }
}
