import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { DemonPage } from "../protocol";
import { DEMON_CLICK } from "../redPoints";
import { closeWithEdition, tabOf } from "./demonPages";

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
    super(id, () => PAGES.map((page) => tabOf(page, page - 1)));
  }

  protected override initEvent(): void {
    reportClosing(this, GuideView.Demon);
    closeWithEdition(this);
  }

  protected override initData(): void {
    App.funny.setClickFlag(DEMON_CLICK);
  }

  protected override tabChanged(): void {
    App.guide.execute(GuideView.Demon, 1, this.btnGroup, this.closeButton);
  }
}
