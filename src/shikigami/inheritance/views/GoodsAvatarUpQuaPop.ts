/*
 * Shows a companion after a rise in quality: its figure and name as they are now, and its quality
 * badge before and after with an arrow between. preData fills the parts from the card row and from
 * the state held by App.shikigami. The ok button runs the close handler inherited from the base
 * class.
 */
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { arrowRight, footer, primaryButton, spacing, textSizes } from "@/widgets/theme";
import { isLegend, presentRow } from "../../model/rules";

const upQuaSkin = skin("GoodsAvatarUpQuaPop", () => {
  const nameLab = qualityLabel({ size: textSizes.large, textAlign: "center" });
  const figure = cardFigure({ alignSelf: "center" });
  const [beforeImg, afterImg] = [qualityBadge(), qualityBadge()];
  const okBtn = primaryButton("advance_ok");
  const frameGroup = popGroup(
    "skgm_cc_raised",
    figure,
    nameLab,
    row({ gap: spacing.lg, justify: "center" }, beforeImg, arrowRight(), afterImg),
    footer(okBtn),
  );
  return { root: frameGroup, parts: { frameGroup, nameLab, figure, beforeImg, afterImg, okBtn } };
});

/** Announces a companion whose quality has been raised. */
export class GoodsAvatarUpQuaPop extends BasePopFrame<PartsOf<typeof upQuaSkin>> {
  constructor() {
    super("GoodsAvatarUpQuaPop", upQuaSkin);
  }

  /**
   * The card is read as it stands at the call, so the raise must already be recorded. The earlier
   * quality is worked back from it: a present quality of 5 with raisedBy 1 shows 4, then 5.
   */
  override preData(card: UpgradeTemp, _masType: number, raisedBy: number): void {
    const { nameLab, figure, beforeImg, afterImg } = this.parts;
    // A legend card can look different in each life, so figure and name come from the row for its
    // present grade.
    const present = presentRow(card, App.shikigami.getLegendSKgmGrade(card.sonType));
    const quality = App.shikigami.getLegendSkgmQua(card);
    nameLab.set({ text: present.name ?? "", quality });
    figure.showCard(present);
    beforeImg.show(quality - raisedBy, isLegend(card));
    afterImg.show(quality, isLegend(card));
  }

  protected override initEvent(): void {
    this.onTap(this.parts.okBtn, this.__closeBtnHandler);
  }
}
