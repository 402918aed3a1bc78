import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { Component, type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { colors, outlinedText, pill } from "@/widgets/theme";
import { nextGain } from "../../nextGain";
import { rowOf } from "../../rules/upgradeRows";

const capUpSkin = skin("CapUpTipPP", () => {
  const gainLab = outlinedText({ wordWrap: false, textColor: colors.gain });
  return { root: pill({ height: 28, padding: [0, 10] }, gainLab), parts: { gainLab } };
});

/** Says by how much a card's next star, or its first awakening, would raise its power. Without one it hides. */
export class CapUpTipPP extends Component<PartsOf<typeof capUpSkin>> {
  constructor() {
    super(capUpSkin);
    this.visible = false;
  }

  set card(card: UpgradeTemp | undefined) {
    const gain = card && nextGain(card);
    this.visible = gain !== undefined;
    if (gain) this.parts.gainLab.text = Language.getString(`card_tip_${gain.by}`, gain.power);
  }

  /** The same for the card that a goods stands for. */
  setGoodsId(tid: number): void {
    const { masttype, sontype = 0 } = TemplateManager.getGoodsTempsById(tid) ?? {};
    this.card = rowOf(masttype, sontype);
  }
}

export const capUpTip = builder(CapUpTipPP);
