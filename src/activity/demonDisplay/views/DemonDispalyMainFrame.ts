/*
 * Holds the pages of the other editions as tabs. Opening it sets the click flag that ends the
 * unseen mark in the red dot, and each change of tab reports step 1 to the guide.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { closeWithEdition } from "../../editions/views/closeWithEdition";
import { DEMON_CLICK, DemonPage } from "../protocol";
import { tabOf } from "./demonPages";

/**
 * Sets the order of the tabs only; their keys come from the page numbers.
 */
const PAGES = [
  DemonPage.Tasks,
  DemonPage.Trial,
  DemonPage.Camp,
  DemonPage.Shop,
  DemonPage.Charge,
  DemonPage.Pass,
  DemonPage.Feedback,
  DemonPage.Draw,
  DemonPage.Packs,
];

/** The display of demons in all editions but the sixth. */
export class DemonDispalyMainFrame extends TabFrame {
  constructor(id: string) {
    // Tasks, page 1, gets 0, in line with openDemonDisplay, which passes a page's number less one.
    super(id, () => PAGES.map((page) => tabOf(page, page - 1)));
  }

  protected override initEvent(): void {
    reportClosing(this, GuideView.Demon);
    closeWithEdition(this, GEvent.DEMON_DISPLAY, App.dd);
  }

  protected override initData(): void {
    App.funny.setClickFlag(DEMON_CLICK);
  }

  protected override tabChanged(): void {
    App.guide.execute(GuideView.Demon, 1, this.btnGroup, this.closeButton);
  }
}
