/*
 * Draws a large legend card with its picture, quality, stars and name, and with light around it if
 * asked. There are two ways to fill it: setData takes the star and life from App.shikigami, while
 * show takes them from the caller, for a state not reached yet. Both end in show, so a present
 * card and a future one are drawn alike. The light is set apart from the data and survives a
 * refill.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { CENTER, Component, FILL, group, type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import { ONE_LINE, qualityArt, qualityFrame } from "@/widgets/theme";
import { presentRow } from "../../model/rules";

const STAR_SCALE = 0.6;
const LIGHT = { scaleX: 2.3, scaleY: 2.3 } as const;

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
  const light = loopingEffect({ ...CENTER, ...LIGHT });
  // The light comes first among the children, so it lies behind the frame and shows around its
  // edges.
  return {
    root: group({ width: 142, height: 190 }, light, quaBg, cardIcon, quaImg, starView, nameLab),
    parts: { light, quaBg, cardIcon, quaImg, starView, nameLab },
  };
});

/** A legend card as it is, or as its next star or life will make it. */
export class LegendSkgmCardItem extends Component<PartsOf<typeof cardItemSkin>> {
  constructor() {
    super(cardItemSkin);
  }

  /** Golden light surrounds a card that is still to come. */
  set isToCome(isToCome: boolean) {
    // Without a key there is no effect, so setting false takes the light away again.
    this.parts.light.key = isToCome ? EffectData.CK_JINKA : undefined;
  }

  /** With `isNext`, with one star more. */
  setData(card: UpgradeTemp, isNext = false): void {
    // isNext counts as 1 or 0: a card with three stars is shown with four when it is true.
    const star = App.shikigami.getStarByType(card.sonType) + Number(isNext);
    // The cap matters at the top: with maxgrade 5 and five stars, isNext would ask for six and
    // gets five.
    this.show(card, Math.min(star, card.maxgrade), App.shikigami.getLegendSKgmGrade(card.sonType));
  }

  /**
   * Star and life are separate, so a caller can raise one and keep the other. Name, picture and
   * quality come from the row of the given life, and only the stars come from star.
   */
  show(card: UpgradeTemp, star: number, lifeGrade: number): void {
    const { quaBg, cardIcon, quaImg, starView, nameLab } = this.parts;
    const { icon = 0, name = "", qua = 0 } = presentRow(card, lifeGrade);
    quaBg.source = qualityArt(qua);
    cardIcon.source = IconManager.getShikigamiCard(icon);
    quaImg.show(qua, true);
    // At 0 the whole row of stars is hidden, not drawn empty.
    starView.set({ visible: star > 0, currStar: star });
    nameLab.set({ text: name, quality: qua });
  }
}

export const legendCard = builder(LegendSkgmCardItem);
