import { UIConst } from "@/core/ui/UIConst";
import { TabFrame } from "@/widgets/kit/TabFrame";

/** The daily hub. All its tabs come from `addHubTab`. */
export class DailyFrame extends TabFrame {
  constructor() {
    super(UIConst.TASK);
  }
}
