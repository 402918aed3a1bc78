import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { CENTER, Component, FILL, group, type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import { ONE_LINE, qualityArt, qualityFrame, slotHighlight } from "@/widgets/theme";
import { presentRow } from "../../model/rules";

const STAR_SCALE = 0.6;

const cardItemSkin = skin("LegendSkgmCardItem", () => {
  const quaBg = qualityFrame(undefined, FILL);
  const cardIcon = iconView({ ...CENTER, width: 132, height: 172 });
  const quaImg = qualityBadge({ left: 6, top: 6 });
  const starView = generalStarView({
    maxStar: 5,
    horizontalCenter: 0,
    bottom: 40,
    scaleX: STAR_SCALE,
    scaleY: STAR_SCALE,
  });
  const nameLab = qualityLabel({ ...ONE_LINE, left: 6, right: 6, bottom: 10 });
  const highlight = slotHighlight({ ...FILL, visible: false });
  return {
    root: group({ width: 142, height: 190 }, quaBg, cardIcon, quaImg, starView, nameLab, highlight),
    parts: { quaBg, cardIcon, quaImg, starView, nameLab, highlight },
  };
});

/** A legend card as it is, or as its next star or life will make it. */
export class LegendSkgmCardItem extends Component<PartsOf<typeof cardItemSkin>> {
  constructor() {
    super(cardItemSkin);
  }

  /** With `isNext`, with one star more. */
  setData(card: UpgradeTemp, isNext = false): void {
    const star = App.shikigami.getStarByType(card.sonType) + Number(isNext);
    this.show(card, Math.min(star, card.maxgrade), App.shikigami.getLegendSKgmGrade(card.sonType));
    this.parts.highlight.visible = isNext;
  }

  show(card: UpgradeTemp, star: number, lifeGrade: number): void {
    const { quaBg, cardIcon, quaImg, starView, nameLab } = this.parts;
    const { icon = 0, name = "", qua = 0 } = presentRow(card, lifeGrade);
    quaBg.source = qualityArt(qua);
    cardIcon.source = IconManager.getShikigamiCard(icon);
    quaImg.show(qua, true);
    starView.set({ visible: star > 0, currStar: star });
    nameLab.set({ text: name, quality: qua });
  }
}

export const legendCard = builder(LegendSkgmCardItem);
