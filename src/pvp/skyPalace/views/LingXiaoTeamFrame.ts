import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";

/** The sixth seat; its pages join by `addHubTab` under the keys of `TeamTab`. */
export class LingXiaoTeamFrame extends TabFrame {
  constructor(id: string) {
    super(id, [], { background: sceneryName("sky_team") });
  }
}
