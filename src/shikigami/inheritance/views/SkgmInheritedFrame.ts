/*
 * Frames the inheritance page as a single tab, loads that page when it is needed, and marks its
 * button with the check for the whole feature.
 */
import { UIConst } from "@/core/ui/UIConst";
import { lazyPage } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { INHERIT_EVENTS, inheritChecks } from "../redPoints";

/** What the companions inherit. It opens with the tab to show, if any. */
export class SkgmInheritedFrame extends TabFrame {
  constructor() {
    super(UIConst.SKGM_INHERIT, [
      {
        key: 0,
        label: "skgm_cc",
        name: "inheritedBtn",
        page: lazyPage("SkgmInheritedView", () => import("./SkgmInheritedView")),
        redDot: { check: inheritChecks.checkSkgmCCRp, events: INHERIT_EVENTS },
      },
    ]);
  }

  protected override turnTo(jumpStype?: number | string): void {
    // With one page, its key 0 is fixed, and the jump value is passed on for the page to choose
    // its own tab.
    this.pager.select(0, jumpStype);
  }
}
