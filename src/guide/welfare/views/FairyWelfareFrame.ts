import { UIConst } from "@/core/ui/UIConst";
import { TabFrame } from "@/widgets/kit/TabFrame";

/** The welfare screen. All its tabs come from `addHubTab`. */
export class FairyWelfareFrame extends TabFrame {
  constructor() {
    super(UIConst.FAIRYWELFARE);
  }
}
