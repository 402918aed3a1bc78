/*
 * Renders one discipline of a list as a card and keeps its texts, lock and red dot current. The
 * base class supplies the discipline as data: dataChanged paints the whole card from it, while
 * selectedChanged touches only the looping effect. initEvent registers the college events twice,
 * once for the red dot and once for a refresh of the card.
 */
import { cardItemSkin, nameCard } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { App } from "@/core/App";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { CENTER, type PartsOf } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { LoopingEffect } from "@/widgets/effects/LoopingEffect";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { lock } from "@/widgets/theme";
import type { Discipline } from "../../model/college";
import { collegeCardIcon } from "../collegeArt";
import { COLLEGE_EVENTS, collegeChecks, isOpen } from "../redPoints";

/** Those further on are out of sight as the page opens. */
const RISING = 5;

/** A discipline: dimmed until it is activated, and locked until the guild has grown up to it. */
export class FamilyCollegeCard extends BaseItemRenderer<Discipline, PartsOf<typeof cardItemSkin>> {
  constructor() {
    super(cardItemSkin);
  }

  private readonly lockImg = lock(CENTER);
  private readonly motes = new LoopingEffect().set(CENTER);

  protected override initView(): void {
    // The lock goes in first, so the motes are drawn over it.
    for (const part of [this.lockImg, this.motes]) this.addChild(part);
  }

  /** On weak devices the frame alone marks the selected card. */
  protected override selectedChanged(): void {
    this.motes.fineKey = this.selected ? EffectData.ty_lizi : undefined;
  }

  protected override initEvent(): void {
    const { starView, wearImg, redPointImg } = this.parts;
    // Parts of the shared card skin that a discipline has no value for; dataChanged does not touch
    // them again.
    starView.visible = wearImg.visible = false;
    // Reads this.data at the time of the check instead of capturing a discipline, so a card that
    // is handed other data checks the one it then shows.
    const canStudy = () => this.data && collegeChecks.checkFamilyCollegeVoUpgradeOrAdvance(this.data);
    bindRedPoint(redPointImg, canStudy, COLLEGE_EVENTS);
    this.refreshOn(COLLEGE_EVENTS);
    // Indices 0 to 4 slide in; the card at index 5 simply stands there.
    if (this.itemIndex < RISING && App.gamesetting.tweenPlay) TweenPlugin.showListItemTween(this, this.itemIndex);
  }

  protected override dataChanged(discipline: Discipline): void {
    const { cardIcon, conditionLab, redPointImg } = this.parts;
    const { temp, subtype, advance } = discipline;
    const isLocked = !isOpen(discipline);
    cardIcon.set({ source: collegeCardIcon(subtype), filters: advance > 0 ? [] : [UIFilter.getDarkFilter()] });
    nameCard(this.parts, temp);
    this.lockImg.visible = isLocked;
    // Three cases: a locked card names the requirement from temp.p1, an open one at advance 0
    // takes "public010", and one at advance 3 takes "public208" with 3 filled in.
    conditionLab.text = isLocked
      ? Language.getString("family313", temp.p1 ?? 0)
      : Language.getString(advance > 0 ? "public208" : "public010", advance);
    // Set here as well as through the binding, because new data need not arrive together with one
    // of the college events.
    redPointImg.visible = collegeChecks.checkFamilyCollegeVoUpgradeOrAdvance(discipline);
  }
}
