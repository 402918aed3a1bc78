/*
 * Draws one tab of the inheritance: its icon, the VIP condition while it is closed, and a red
 * point. The two refreshes are separate: the red point is bound to the inheritance events, while
 * the icon and text are redrawn on VIP changes. dataChanged joins them by rechecking the red point
 * for the tab it has just been given.
 */
import { App } from "@/core/App";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { StringUtil } from "@/core/utils/StringUtil";
import { alter, CENTER, FILL, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, outlinedText, qualityFrame, redDot, slotHighlight } from "@/widgets/theme";
import { inheritIcons } from "../inheritIcons";
import { INHERIT_EVENTS, inheritChecks } from "../redPoints";

const topItemSkin = skin("SkgmInheritTopItem", () => {
  const tabImg = iconView({ ...CENTER, width: 70, height: 70 });
  const condTxt = outlinedText({ ...ONE_LINE, left: 2, right: 2, bottom: 2 });
  const redPointImg = redDot();
  const highlight = slotHighlight({ ...FILL, visible: false });
  return {
    root: group(
      { width: 84, height: 84, touchThrough: false },
      qualityFrame(undefined, FILL),
      tabImg,
      condTxt,
      highlight,
      redPointImg,
    ),
    parts: { tabImg, condTxt, redPointImg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** A tab of the inheritance, dark until the player's super VIP grade opens it. */
export class SkgmInheritTopItem extends BaseItemRenderer<number, PartsOf<typeof topItemSkin>> {
  /**
   * Does nothing until initEvent binds the real recheck, so it can be called without testing for
   * undefined.
   */
  private updateRedPoint: () => void = () => {};

  constructor() {
    super(topItemSkin);
  }

  protected override initEvent(): void {
    // The check reads the data when it runs, so it follows the tab shown at that time. Comparing
    // with undefined, not testing for truth, keeps tab 0 valid.
    const check = () => this.data !== undefined && inheritChecks.checkSkgmCCRpByStype(this.data);
    this.updateRedPoint = bindRedPoint(this.parts.redPointImg, check, INHERIT_EVENTS);
    this.refreshOn(["VIP_INFO_UPDATE"]);
  }

  /**
   * An open tab gets an empty filter list and empty text, which clears what the closed state left
   * behind.
   */
  protected override dataChanged(tab: number): void {
    const isOpen = App.skgmInherit.isTabOpen(tab);
    const vip = StringUtil.getVipStr(App.skgmInherit.svipOf(tab));
    this.parts.tabImg.set({
      source: inheritIcons.getSkgmCCTopIcon(tab),
      filters: isOpen ? [] : [UIFilter.getDarkFilter()],
    });
    this.parts.condTxt.text = isOpen ? "" : Language.getString("public082", vip);
    // A new tab raises none of the bound events, so without this call the red point could still
    // tell of the previous tab.
    this.updateRedPoint();
  }
}
