import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { VipTab } from "../protocol";
import { VipPowerView } from "./VipPowerView";
import { Vipview } from "./Vipview";

const SUPER_TITLE = { [VipTab.Gifts]: "vip_json.vip_title_3_png", [VipTab.Powers]: "vip_json.vip_title_4_png" };

/** The gifts and the privileges of the VIP grades. */
export class VipFrame extends TabFrame {
  constructor() {
    super("VipFrame", [
      {
        key: VipTab.Gifts,
        label: "vip_tab_gifts",
        title: "vip_json.vip_title_1_png",
        background: sceneryName("vip_gifts"),
        page: () => new Vipview((isSuper) => this.showTitle(VipTab.Gifts, isSuper)),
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
        page: () => new VipPowerView((isSuper) => this.showTitle(VipTab.Powers, isSuper)),
        redDot: {
          check: () => RedPointUtils.checkVipRewardRed(),
          events: [GEvent.VIP_REWARD_UP, GEvent.VIP_INFO_UPDATE],
        },
      },
    ]);
  }

  /** The super grades have titles of their own. */
  private showTitle(tab: VipTab, isSuper: boolean): void {
    if (this.pager.current?.key !== tab) return;
    this.title = isSuper ? SUPER_TITLE[tab] : (this.pager.current.title ?? "");
  }
}
