/*
 * Sets up a two-tab frame whose title follows what the open page shows. Each tab builds its page
 * with a callback, through which the page reports whether the grade it shows is a super one. Those
 * reports collect in one set, and the title is worked out again from that set after each report
 * and in `tabChanged`.
 */
import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { VipTab } from "../protocol";
import { VipPowerView } from "./VipPowerView";
import { Vipview } from "./Vipview";

const SUPER_TITLES: Readonly<Record<Tab["key"], string>> = {
  [VipTab.Gifts]: "vip_json.vip_title_3_png",
  [VipTab.Powers]: "vip_json.vip_title_4_png",
};

/** The gifts and the privileges of the VIP grades. */
export class VipFrame extends TabFrame {
  /** The tabs whose page shows a super grade. */
  private readonly superTabs = new Set<Tab["key"]>();

  constructor() {
    super("VipFrame", [
      {
        key: VipTab.Gifts,
        label: "vip_tab_gifts",
        title: "vip_json.vip_title_1_png",
        background: sceneryName("vip_gifts"),
        page: () => new Vipview((isSuper) => this.gradeShown(VipTab.Gifts, isSuper)),
        redDot: {
          check: () => RedPointUtils.checkVipGiftRed(),
          events: [GEvent.GOODPACKAGE_UPDATE, GEvent.POINT_CHANGE, GEvent.VIP_INFO_UPDATE],
        },
      },
      {
        key: VipTab.Powers,
        label: "vip_tab_powers",
        title: "vip_json.vip_title_2_png",
        background: sceneryName("vip_powers"),
        page: () => new VipPowerView((isSuper) => this.gradeShown(VipTab.Powers, isSuper)),
        redDot: {
          check: () => RedPointUtils.checkVipRedPoint(),
          events: [GEvent.VIP_REWARD_UP, GEvent.VIP_INFO_UPDATE],
        },
      },
    ]);
  }

  /** The super grades have titles of their own. */
  protected override tabChanged({ key, title = "" }: Tab): void {
    // Falls back to the tab's own title, or to an empty one if it has none.
    this.title = (this.superTabs.has(key) && SUPER_TITLES[key]) || title;
  }

  private gradeShown(tab: VipTab, isSuper: boolean): void {
    if (isSuper) this.superTabs.add(tab);
    else this.superTabs.delete(tab);
    // The title is redone for the current tab, whichever page reported. With no current tab the
    // report is still kept in the set, for the next `tabChanged`.
    if (this.pager.current) this.tabChanged(this.pager.current);
  }
}
