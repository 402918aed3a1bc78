import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";

/** The guild's part of the sky palace. All its pages join it as hub tabs. */
export class FamilyBossFrame extends TabFrame {
  constructor(id: string) {
    super(id, [], { background: sceneryName("sky_guild") });
  }
}
