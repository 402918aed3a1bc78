/*
 * Draws a small card that previews another life of a legend card and opens the matching pop-up on
 * a tap. setStype chooses the row from the present life and fills the parts. It also keeps the
 * card's type, which the tap handler uses to look the life up again. The class subscribes to no
 * game data, so its owner must call setStype again after a change.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { Button, FILL, group, image, type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { ONE_LINE, outlinedText, qualityArt, qualityFrame } from "@/widgets/theme";
import { SkgmType } from "../../model/protocol";
import { starChecks } from "../../stars/redPoints";
import { LegendSkgmStepPrePop } from "./LegendSkgmStepPrePop";
import { LegendSkgmUpStepPop } from "./LegendSkgmUpStepPop";

const BADGE_SCALE = 0.6;

const preCardSkin = skin("BMSkgmPreCardGroup", () => {
  const quaBg = qualityFrame(undefined, FILL);
  const cardIcon = iconView({ horizontalCenter: 0, top: 4, width: 62, height: 80 });
  const quaImg = qualityBadge({ left: -2, top: -2, scaleX: BADGE_SCALE, scaleY: BADGE_SCALE });
  const labelDisplay = outlinedText({ ...ONE_LINE, left: -4, right: -4, bottom: 2 });
  const iconDisplay = image({ right: -6, top: -6 });
  return {
    root: group({ width: 70, height: 92 }, quaBg, cardIcon, quaImg, labelDisplay, iconDisplay),
    parts: { quaBg, cardIcon, quaImg, labelDisplay, iconDisplay },
  };
});

/** Previews a legend card's next life, or its last one until it is owned. A tap leads there. */
export class BMSkgmPreCardGroup extends Button<PartsOf<typeof preCardSkin>> {
  /**
   * Set by setStype, which must run before a tap can lead to a card.
   */
  private card = 0;

  constructor() {
    super(preCardSkin);
    this.on("tap", this.__tapHandler, this);
  }

  /** Hides at the last life, and for a card that has none. */
  setStype(card: number): void {
    this.card = card;
    const life = App.shikigami.getLegendSKgmGrade(card);
    const next = rowOf(SkgmType.LifeGrade, card, life + 1);
    // With five lives, life 0 shows row 5 as the goal, and life 2 shows row 3. At life 5 there is
    // no row 6, so nothing is left to show. The row for life 1 serves here to find maxgrade.
    const shown = next && life === 0 ? rowOf(SkgmType.LifeGrade, card, next.maxgrade) : next;
    // Set in both cases, so a group hidden for one card appears again when it is given another.
    this.visible = shown !== undefined;
    if (!shown) return;
    const { icon = 0, qua = 0 } = shown;
    this.parts.quaBg.source = qualityArt(qua);
    this.parts.quaImg.show(qua, true);
    this.parts.cardIcon.source = IconManager.getShikigamiCard(icon);
    // The label follows the same test as the row above, so that text and picture speak of the same
    // life.
    this.label = Language.getString(life === 0 ? "skgm_last_life" : "skgm_next_life");
    showRedPoint(this, starChecks.checkLegendSkgmUpstepRP(card));
  }

  private __tapHandler(): void {
    // The life is read at the tap, not kept from setStype, so the pop-up fits the present state.
    // Life 0 means not owned and opens the preview of the lives; from life 1 on, the tap opens the
    // pop-up that raises the card.
    if (App.shikigami.getLegendSKgmGrade(this.card) === 0) {
      App.ui.popup(undefined, LegendSkgmStepPrePop, null, this.card);
    } else {
      App.ui.popup(UIConst.SHIKIGAMI, LegendSkgmUpStepPop, null, this.card);
    }
  }
}

export const legendPreview = builder(BMSkgmPreCardGroup);
