/*
 * Gives a holiday button its red dot. The page number is parsed from the button type, so
 * `funny_12` watches the holiday activities of page 12.
 */
import type { ButtonDescription } from "@/mainui/addBarButton";
import { TopToolsBaseBtn } from "@/mainui/buttons/TopToolsBaseBtn";
import { activitiesDot } from "../frame/activityRedPoint";
import { holidayActivities } from "../holiday/holidayActivities";
import { pageOf } from "./activityPages";

/** The button of one page of holiday activities. */
export class TopHolidayBtn extends TopToolsBaseBtn {
  protected override readonly description: ButtonDescription = {
    attention: true,
    dot: activitiesDot(() => holidayActivities(pageOf(this.btnType))),
  };
}
