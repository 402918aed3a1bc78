/*
 * Shows a row of talent items for whichever card is assigned, and hides itself when there are
 * none. Assigning a different card disposes the old items and builds new ones.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Group, RowLayout, Tween } from "@/engine";
import { builder } from "@/widgets/builder";
import { talentsOf } from "../../model/rules";
import { TalentSkillItem } from "./TalentSkillItem";

const RISE = { shiftY: 50, delayMs: 200, ms: 200 };

/** The talents of a card, side by side. The first to be shown rise into their place. */
export class ShikigamiTalentSkillView extends Group {
  /**
   * Read while the items are built, so a replacement has to be set before the card is.
   */
  renderer = TalentSkillItem;
  private shown: UpgradeTemp | undefined;

  constructor() {
    super();
    this.layout = new RowLayout({ justify: "evenly" });
    this.minHeight = 74;
  }

  set card(card: UpgradeTemp | undefined) {
    // The comparison is by identity. Items refresh themselves on TALENT_EVENTS, so the same row
    // needs no rebuilding.
    if (card === this.shown) return;
    const isFirst = this.shown === undefined;
    this.shown = card;
    this.disposeChildren();
    const talents = card ? talentsOf(card) : [];
    for (const talent of talents) this.addChild(new this.renderer(talent));
    this.visible = talents.length > 0;
    if (isFirst && App.gamesetting.tweenPlay) this.rise();
  }

  private rise(): void {
    const { shiftY, delayMs, ms } = RISE;
    Tween.get(this.set({ shiftY, alpha: 0 }))
      .wait(delayMs)
      .to({ shiftY: 0, alpha: 1 }, ms);
  }
}

export const talentArc = builder(ShikigamiTalentSkillView);
