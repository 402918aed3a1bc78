import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";

/** The sky palace's war and the second seat; the pages join by `addHubTab` under the keys of `WarTab`. */
export class LingXiaoWarFrame extends TabFrame {
  constructor(id: string) {
    super(id, [], { background: sceneryName("sky_palace") });
  }
}
