/*
 * Sets up the companions' window as a tab frame whose own tab is the page of slots, loaded when it
 * is needed. While it is open, its pages share the selected slot through `App.shikigami.pageSlot`,
 * and the frame clears that slot when it goes.
 */
import { raceTabButton } from "@/activity/races/views/raceTabButton";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { SuitMsgProxy } from "@/role/gather/SuitMsgProxy";
import { lazyPage, type Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { slotsDot } from "../../slots/redPoints";
import { SHIKIGAMI_RACES } from "../races";
import { ShikigamiPage } from "../ShikigamiPage";
import { SHIKIGAMI_TITLE } from "../shikigamiPictures";

/**
 * The same enum value serves as key and as position, so renumbering `ShikigamiPage` also moves the
 * tab.
 */
const slotsTab: Tab = {
  key: ShikigamiPage.Slots,
  order: ShikigamiPage.Slots,
  label: "shikigami_tab_slots",
  title: SHIKIGAMI_TITLE,
  button: () => raceTabButton("shikigami_tab_slots", SHIKIGAMI_RACES),
  page: lazyPage("ShikigamiView", () => import("../../slots/views/ShikigamiView")),
  redDot: slotsDot,
};

/** The frame of the companions: the page of their slots, and a hub tab under its `ShikigamiPage` for any other. */
export class ShikigamiFrame extends TabFrame {
  constructor(id: string) {
    super(id, [slotsTab]);
  }

  protected override initEvent(): void {
    SuitMsgProxy.getSkgmSuit();
    reportClosing(this, GuideView.ShikigamiFrame);
    // Without this reset the next opening would start at the slot left behind. With 0, a page
    // finds no carried slot and takes its default index.
    this.own(() => {
      App.shikigami.pageSlot = 0;
    });
  }

  protected override tabChanged(): void {
    App.guide.execute(GuideView.ShikigamiFrame, 1, this.btnGroup, this.closeButton);
  }
}
