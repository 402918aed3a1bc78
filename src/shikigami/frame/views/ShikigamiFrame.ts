import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { SuitMsgProxy } from "@/role/gather/SuitMsgProxy";
import { TabFrame } from "@/widgets/kit/TabFrame";

/** The frame of the companions. Every page in it is a hub tab under its `ShikigamiPage`. */
export class ShikigamiFrame extends TabFrame {
  protected override initEvent(): void {
    SuitMsgProxy.getSkgmSuit();
    reportClosing(this, GuideView.ShikigamiFrame);
    this.own(() => {
      App.shikigami.pageSlot = 0;
    });
  }

  protected override tabChanged(): void {
    App.guide.execute(GuideView.ShikigamiFrame, 1, this.btnGroup, this.closeButton);
  }
}
