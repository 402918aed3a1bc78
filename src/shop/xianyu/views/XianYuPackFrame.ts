/*
 * The screen of the premium currency packs, with a tab for every master type in XIAN_YU_TYPES. A
 * tab's page takes its packs from App.xx, which leaves out those that are bought and do not stay
 * listed. Opening the screen counts as having seen the packs.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { CallingPackItem } from "@/shop/packs/CallingPackItem";
import { PackListView } from "@/shop/packs/PackListView";
import type { Tab, TabKey } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { pageBanner } from "@/widgets/theme";
import { XIAN_YU_SWITCHES, XIAN_YU_TYPES, type XianYuType } from "../rules";

class XianYuPackView extends PackListView {
  constructor(private readonly indulMasType: XianYuType) {
    // The banner uses the parameter, because this cannot be touched until super has returned.
    super("XianYuPackView", { banner: () => pageBanner(`xyp_banner_${indulMasType}_jpg`), row: CallingPackItem });
  }

  protected override packs() {
    return App.xx.getDisplayTempVec(this.indulMasType);
  }
}

/**
 * Label and switch go by the master type, title and name by the position: type 27 at index 1 has
 * xyp_tab_27, but xyp_title_2 and btn_2.
 */
const packTab = (mastype: XianYuType, index: number): Tab => ({
  key: mastype,
  label: `xyp_tab_${mastype}`,
  title: `xyp_title_${index + 1}`,
  name: `btn_${index + 1}`,
  switchId: XIAN_YU_SWITCHES[mastype],
  page: () => new XianYuPackView(mastype),
  redDot: {
    check: () => RedPointUtils.checkXianYuTogRed(mastype),
    events: [GEvent.POINT_CHANGE, GEvent.GOODPACKAGE_UPDATE],
  },
});

export class XianYuPackFrame extends TabFrame {
  constructor(id: string) {
    super(id, XIAN_YU_TYPES.map(packTab));
  }

  /** The packs that can be had but once leave their list as they are bought. */
  protected override defaultTab(): TabKey | undefined {
    // Type 26 is tried before 27. With nothing left to buy on either, the result is undefined and
    // no tab is preferred.
    return XIAN_YU_TYPES.find((mastype) => App.xx.getIsAllBuy(mastype));
  }

  protected override initData(): void {
    // The flag is cleared before the event goes out, because the bar button reads it when it works
    // out its note again.
    App.xx.isFirstEnter = false;
    DispatcherManager.dispatch(GEvent.XIAN_YU_PACK_RED);
  }
}
