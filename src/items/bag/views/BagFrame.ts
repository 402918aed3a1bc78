/*
 * Hosts the bag's grid as a tab page and ties the frame to the guide: its closing is reported, and
 * `tabChanged` hands the guide the tab buttons and the close button as targets.
 */
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { BagTab } from "../BagTab";
import { goodsTabDot } from "../redPoints";
import { BagView } from "./BagView";

/** The player's goods, and the tabs that turn them into others. */
export class BagFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      { key: BagTab.Goods, name: "goodsBtn", label: "bag_tab", page: () => new BagView(), redDot: goodsTabDot },
    ]);
    reportClosing(this, GuideView.Bag);
  }

  protected override tabChanged(): void {
    App.guide.execute(GuideView.Bag, 1, this.btnGroup, this.closeButton);
  }
}
