import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { TopToolsBaseBtn } from "@/mainui/buttons/TopToolsBaseBtn";

export class TopToolsQQShareBtn extends TopToolsBaseBtn {
  protected override readonly description = {
    dot: {
      check: RedPointUtils.checkShareDayRedPoint,
      events: [GEvent.QQ_SHARE_INFO_UPDATE, GEvent.PLATFORM_REWARD_UPDATE],
    },
  };
}
