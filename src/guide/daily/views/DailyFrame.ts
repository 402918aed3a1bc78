import { GEvent } from "@/core/events/GEvent";
import { UIConst } from "@/core/ui/UIConst";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { DailyTab } from "../protocol";

/** The daily hub. All its tabs come from `addHubTab`. */
export class DailyFrame extends TabFrame {
  constructor() {
    super(UIConst.TASK);
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.SELECT_TASK_VIEW, (tab = DailyTab.Tasks) => this.preData(tab));
  }
}
