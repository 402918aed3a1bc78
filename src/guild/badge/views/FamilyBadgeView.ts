/*
 * Shows the guild's badges in two lists, those of its level and those for sale, with one details
 * panel above both. `initData` sorts and splits the rows, a choice goes through `select` to
 * `currTemp`, and `updateStateHandler` draws that row against the current `familyInfo`. `buy` and
 * `wear` show a tip or send a request and leave the panel to the next `FAMILY_INFO`. That event
 * redraws the panel but doesn't sort the lists again.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, image, type List, type PartsOf, row, skin, tileList } from "@/engine";
import { priceButton } from "@/widgets/buttons/SimpleEffectBtn3";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, heading, insetPanel, sectionHeading, smallPrimaryButton, spacing } from "@/widgets/theme";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import { badgePicture } from "../../model/guildArms";
import { Position } from "../../model/positions";
import { GuildOp } from "../../model/protocol";
import { BadgeOp, badgeOrder, badgeRows, isLevelEmblem } from "../rules";
import { FamilyBadgeItem } from "./FamilyBadgeItem";

const badges = () => tileList({ renderer: FamilyBadgeItem, columns: 5, gap: spacing.xs });

const badgeViewSkin = skin("FamilyBadgeView", () => {
  const [gradeBadgeList, selfBadgeList] = [badges(), badges()];
  const icon = image({ width: 92, height: 92 });
  const nameLab = heading();
  const stateLab = bodyText();
  const buyBtn = priceButton();
  const useBtn = smallPrimaryButton("418");
  const details = column({ flex: 1, gap: spacing.sm }, nameLab, stateLab, row(buyBtn, useBtn));
  const frameGroup = popGroup(
    "family162",
    insetPanel(row({ gap: spacing.md }, icon, details)),
    sectionHeading("family159"),
    gradeBadgeList,
    sectionHeading("family160"),
    selfBadgeList,
  );
  return {
    root: frameGroup,
    parts: { frameGroup, gradeBadgeList, selfBadgeList, icon, nameLab, stateLab, buyBtn, useBtn },
  };
});

/** The badges of the guild: those of its level, and those that it buys. */
export class FamilyBadgeView extends BasePopFrame<PartsOf<typeof badgeViewSkin>> {
  /**
   * The chosen row of either list. While it is undefined, the panel is left as it is.
   */
  private currTemp: UpgradeTemp | undefined;

  constructor() {
    super("FamilyBadgeView", badgeViewSkin);
  }

  protected override initEvent(): void {
    const { gradeBadgeList, selfBadgeList, buyBtn, useBtn } = this.parts;
    this.addEnginEvent(gradeBadgeList, "change", () => this.select(gradeBadgeList, selfBadgeList));
    this.addEnginEvent(selfBadgeList, "change", () => this.select(selfBadgeList, gradeBadgeList));
    this.onTap(buyBtn, this.buy);
    this.onTap(useBtn, this.wear);
    this.refreshOn([GEvent.FAMILY_INFO], this.updateStateHandler);
  }

  /**
   * The worn badge ranks 0, owned ones 1, the rest 2: with 7 worn and 3 owned, the rows 1, 3, 7
   * become 7, 3, 1. Filtering after the sort keeps that order within each list. The first choice
   * is in the level list, even when the worn badge is in the other.
   */
  protected override initData(): void {
    const { badge = 0, bapos = [] } = App.family.familyInfo;
    const rows = badgeRows().sort(badgeOrder(badge, bapos));
    this.parts.gradeBadgeList.set({ items: rows.filter(isLevelEmblem), selectedIndex: 0 });
    this.parts.selfBadgeList.items = rows.filter((each) => !isLevelEmblem(each));
    this.currTemp = this.parts.gradeBadgeList.selectedItem;
    this.updateStateHandler();
  }

  /**
   * The two lists act as one choice, so picking in one clears the other.
   */
  private select(chosen: List<UpgradeTemp, FamilyBadgeItem>, other: List<UpgradeTemp, FamilyBadgeItem>): void {
    other.selectedIndex = -1;
    this.currTemp = chosen.selectedItem;
    this.updateStateHandler();
  }

  /**
   * A badge for sale can be bought until it is owned, and an owned one can be worn until it is in
   * use. A level badge that isn't owned offers neither button, only the text with its level.
   */
  private updateStateHandler(): void {
    const { currTemp, parts } = this;
    if (!currTemp) return;
    const { badge, bapos = [] } = App.family.familyInfo;
    const { sonType, name = "", cost } = currTemp;
    const [isWorn, isOwned] = [badge === sonType, bapos.includes(sonType)];
    parts.icon.source = badgePicture(sonType);
    parts.nameLab.text = name;
    parts.buyBtn.visible = !isOwned && !isLevelEmblem(currTemp);
    // A row without a cost leaves the previous price in place; it isn't seen, because such a row
    // also hides the button.
    if (cost) parts.buyBtn.price = { tid: Currency.point, count: Number(cost) };
    parts.useBtn.visible = isOwned && !isWorn;
    parts.stateLab.text = this.stateText(currTemp, isWorn, isOwned);
  }

  private stateText(badge: UpgradeTemp, isWorn: boolean, isOwned: boolean): string {
    if (isWorn) return Language.getString("family_badge_worn");
    if (isOwned || !isLevelEmblem(badge)) return "";
    return Language.getString("family143", badge.p1 ?? 0);
  }

  /**
   * The order of the checks decides which message appears: position, badge already in use, then
   * points. With a cost of 500 and 320 points held, `missing` is 180, and that is what the alert
   * gets. Without a cost, `missing` is NaN, the comparison fails and no request goes out.
   */
  private buy(): void {
    const { cost, sonType = 0 } = this.currTemp ?? {};
    const missing = Number(cost) - App.goods.getCountByTId(Currency.point);
    if (!App.family.holds(Position.Elder)) showTip("family37");
    else if (App.family.familyInfo.badge === sonType) showTip("family12");
    else if (missing > 0) OutputAlert.show(Currency.point, missing);
    else if (cost) FamilyMsgProxy.sendFamily(GuildOp.Badge, BadgeOp.Buy, sonType);
  }

  private wear(): void {
    if (!App.family.holds(Position.Elder)) showTip("family37");
    else if (this.currTemp) FamilyMsgProxy.sendFamily(GuildOp.Badge, BadgeOp.Wear, this.currTemp.sonType);
  }
}
