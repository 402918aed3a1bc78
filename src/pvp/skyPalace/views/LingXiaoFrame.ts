import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";

/** The emperor's seat; its pages join by `addHubTab` under the keys of `HallTab`. */
export class LingXiaoFrame extends TabFrame {
  constructor(id: string) {
    super(id, [], { background: sceneryName("sky_throne") });
  }
}
