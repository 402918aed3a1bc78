/*
 * Holds the sixth edition's pages as tabs, in the order in which hubAreas lists them. Each change
 * of tab reports step 1 to the guide, and the frame reports its closing as well.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GuideId } from "@/core/guide/GuideId";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { closeWithEdition } from "../../editions/views/closeWithEdition";
import { firstMonkeyWaits } from "../growth/redPoints";
import { DemonPage } from "../protocol";
import { sixthSwitch, tabOf } from "../views/demonPages";
import { hubAreas } from "./areas";

/** The pages of the sixth edition, one at a time. Its hub lies behind it. */
export class DemonDispalySixthFrame extends TabFrame {
  constructor(id: string) {
    // The page's number is passed unchanged, not less one as in the tabbed frame, and tabChanged
    // compares the key with it.
    super(id, () => hubAreas().flatMap(({ pages }) => pages.map((page) => tabOf(page, page, sixthSwitch(page)))));
  }

  protected override initEvent(): void {
    reportClosing(this, GuideView.DemonCard);
    closeWithEdition(this, GEvent.DEMON_DISPLAY, App.dd);
  }

  protected override tabChanged({ key }: Tab): void {
    // Started before the report below, so that the guide is under way when step 1 arrives.
    if (key === DemonPage.Monkeys && firstMonkeyWaits()) App.guide.do({ gid: GuideId.DemonCard });
    App.guide.execute(GuideView.DemonCard, 1, this.btnGroup, this.closeButton);
  }
}
