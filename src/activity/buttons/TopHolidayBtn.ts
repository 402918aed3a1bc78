import { App } from "@/core/App";
import { checkByName } from "@/core/redpoint/RedPointUtils";
import type { ButtonDescription } from "@/mainui/addBarButton";
import { TopToolsBaseBtn } from "@/mainui/buttons/TopToolsBaseBtn";
import { ACTIVITY_EVENTS } from "../frame/activityRedPoint";
import { pageOf } from "./activityPages";

/** The button of one page of holiday activities. */
export class TopHolidayBtn extends TopToolsBaseBtn {
  protected override readonly description: ButtonDescription = {
    attention: true,
    events: ACTIVITY_EVENTS,
    dot: () =>
      App.funny
        .getHolidayFunnyListByP5(pageOf(this.btnType))
        .some((activity) => checkByName("checkAllHolidayRp", activity)),
  };
}
