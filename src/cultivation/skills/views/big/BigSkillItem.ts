/*
 * Draws two kinds of cell for big skills: a list item with icon, stars and source text, and a
 * fight slot that a tap fills. The rows and son types handed to them are only keys into live
 * state: stars, the skill in use and the slot verdicts are read from `App` while drawing or
 * tapping. The slot takes the skill to place from `App.skill.currSelectedSubType`, so a choice has
 * to be stored there before the tap.
 */
import { rowOf, sourceTextOf } from "@/advance/shared/rules/upgradeRows";
import { SkillTrack } from "@/battle/skills/protocol";
import { SkillMsgProxy } from "@/battle/skills/SkillMsgProxy";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { msgTip } from "@/core/ui/msgTip";
import { alter, FILL, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, ONE_LINE, qualityArt, qualityFrame, redDot, slotHighlight, textSizes, tick } from "@/widgets/theme";
import { skillChecks } from "../../redPoints";
import { bigSlotCondition } from "../../rules/BigSkillRules";
import { BIG_SKILL_EVENTS } from "../../skillEvents";
import { SkillSlot, slotSkin } from "../SkillSlot";

const itemSkin = skin("BigSkillItem", () => {
  const quaBg = qualityFrame(undefined, { horizontalCenter: 0, top: 4, width: 78, height: 78 });
  const icon = iconView({ horizontalCenter: 0, top: 10, width: 66, height: 66 });
  const usedImg = tick({ left: 4, top: 4, width: 26, height: 26 });
  const nameLab = qualityLabel({
    ...ONE_LINE,
    left: 2,
    right: 2,
    top: 82,
    size: textSizes.caption,
    textAlign: "center",
  });
  // Shares the bottom strip with `conditionLab`, so the two must not show together: `dataChanged`
  // shows stars above zero and the condition at exactly zero.
  const starView = generalStarView({ horizontalCenter: 0, bottom: 4, maxStar: 5, scaleX: 0.5, scaleY: 0.5 });
  const conditionLab = caption({
    ...ONE_LINE,
    left: 2,
    right: 2,
    bottom: 4,
    textAlign: "center",
    size: textSizes.tiny,
  });
  // Hidden until the `selected` state turns it on. It is left out of `parts`, so drawing a row
  // does not disturb the selection.
  const highlight = slotHighlight({ ...FILL, visible: false });
  const redPointImg = redDot({ right: 2, top: 2 });
  return {
    root: group(
      { width: 100, height: 132, touchThrough: false },
      quaBg,
      icon,
      usedImg,
      nameLab,
      starView,
      conditionLab,
      highlight,
      redPointImg,
    ),
    parts: { quaBg, icon, usedImg, nameLab, starView, conditionLab, redPointImg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** A big skill in the list. */
export class BigSkillItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  protected override initEvent(): void {
    this.refreshOn(BIG_SKILL_EVENTS);
  }

  /**
   * Writes every part in both directions, because the same cell is drawn again when a big skill
   * event comes. A first star, for instance, has to clear the dark filter with an empty list and
   * swap the condition for the stars.
   */
  protected override dataChanged(row: UpgradeTemp): void {
    const { quaBg, icon, usedImg, nameLab, starView, conditionLab, redPointImg } = this.parts;
    const star = App.skill.getBigSkillCurrStar(row.sonType);
    const filters = star > 0 ? [] : [UIFilter.getDarkFilter()];
    quaBg.source = qualityArt(row.qua ?? 0);
    icon.set({ source: IconManager.getSkillIconByIcon(row.icon ?? 0), filters });
    usedImg.visible = App.skill.getCurrIll() === row.sonType;
    nameLab.set({ text: row.name ?? "", quality: row.qua ?? 0 });
    starView.set({ visible: star > 0, currStar: star });
    conditionLab.set({ visible: star === 0, text: sourceTextOf(row) || Language.getString("public010") });
    redPointImg.visible = skillChecks.checkBigSkillUpRed(row);
  }
}

const fightSlotSkin = slotSkin("BigSkillFightItem", 72, { width: 110, height: 38 });

/** A fight slot: a big skill's son type, or an `InlaySlot`. A tap places the chosen big skill. */
export class BigSkillFightItem extends SkillSlot<number> {
  constructor() {
    super(fightSlotSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, this.place);
  }

  protected override dataChanged(held: number): void {
    // The sign of `held` picks the look: 7 shows the row of son type 7, a negative value shows the
    // unlock condition, and 0 shows neither.
    this.show(held > 0 ? rowOf(SkillTrack.BigStar, held) : undefined, held < 0 ? this.condition : undefined);
  }

  private get condition(): string {
    // The condition belongs to the position of the slot and not to what it holds, hence the lookup
    // by `itemIndex`.
    const row = bigSlotCondition(this.itemIndex);
    return row ? PrivilegeHelp.getCondDesc(row.id) : "";
  }

  private place(): void {
    const chosen = App.skill.currSelectedSubType;
    const verdict = App.skillGrowth.big.place(this.itemIndex, chosen);
    // The lock is tested before the verdict, so a locked slot answers with its condition whatever
    // the verdict says. Missing data counts as 0, which is not locked, and goes on to the verdict.
    if ((this.data ?? 0) < 0) msgTip(this.condition);
    else if (verdict.ok) SkillMsgProxy.sendUse(this.itemIndex, chosen);
    else showTip(verdict.tip, ...verdict.args);
  }
}
