/*
 * Registers the holiday activities: their shared frame, the pages of draw and tasks, the red dots,
 * an open helper and a jump. The ways in registered here lead to `openHolidayFunnyFrame`, which
 * needs an entry group (an activity's `p5`) and a type for the tab. `openAt` finds the group from
 * the activity that exists now, so the tabs need not know their holiday.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { activityRedPoint } from "../frame/activityRedPoint";
import { ActivityType } from "../model/ActivityType";
import type { FunnyVo } from "../model/FunnyVo";
import { holidayActivities } from "./holidayActivities";
import type { HolidayFunnyFrame } from "./views/HolidayFunnyFrame";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether anything waits in the holiday that an activity belongs to. */
    checkAllHolidayRp(activity: FunnyVo): boolean;
    /** Whether a task of a holiday or a stage of its score can be claimed. */
    checkHolidayFunnyRp(activity: FunnyVo): boolean;
    checkHolidayLotteryRp(activity: FunnyVo): boolean;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** Opens the holiday of an entry group, on the tab of an activity type. */
    openHolidayFunnyFrame(group?: number, type?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    HolidayFunnyFrame: HolidayFunnyFrame;
  }
}

const FIRST_HOLIDAY = 11;
const HOLIDAY_JUMP = 237;

/**
 * An undefined group becomes 11, also when `openAt` finds no activity of its type. Type 0 stands
 * for no particular tab.
 */
function openHolidayFunnyFrame(group = FIRST_HOLIDAY, type = 0): void {
  // With type 0 it is enough that the holiday has tabs; any other type must also have an activity
  // in that group, or the tip is shown.
  if ((type && !App.funny.getFunnyByP5AndType(type, group)) || holidayActivities(group).length === 0) {
    showTip("themeday13");
  } else if (!App.ui.updateFrame(UIConst.HOLIDAY_FUNNY, [group, type])) {
    // Reached when `updateFrame` returned a falsy value, so a frame that took the new group and
    // type is not opened a second time.
    App.ui.open(UIConst.HOLIDAY_FUNNY, group, type);
  }
}

/** In whichever holiday it belongs to now. */
const openAt = (type: number) => () => openHolidayFunnyFrame(App.funny.getExistFunnyVoByType(type)?.p5, type);

/**
 * The score's stages have no tab of their own, as `holidayActivities` leaves them out, so their
 * rewards light the dot of the tasks. A holiday without stages counts as false.
 */
const checkHolidayFunnyRp = ({ hasReceiveBag, p5 }: FunnyVo) =>
  hasReceiveBag || App.funny.getFunnyByP5AndType(ActivityType.HolidayStages, p5)?.hasReceiveBag === true;

/**
 * A reward to claim lights the dot even when the activity is not in process; draws left (`p1`) do
 * so while it is.
 */
const checkHolidayLotteryRp = ({ hasReceiveBag, isProcessing, actData }: FunnyVo) =>
  hasReceiveBag || (isProcessing && actData.p1 > 0);

export default defineFeature({
  frames: { [UIConst.HOLIDAY_FUNNY]: () => import("./views/HolidayFunnyFrame") },
  register() {
    addRedPointChecks({
      checkAllHolidayRp: ({ isExist, p5 }) => isExist && holidayActivities(p5).some(activityRedPoint),
      checkHolidayFunnyRp,
      checkHolidayLotteryRp,
    });
    addOpenHelpers({ openHolidayFunnyFrame });
    // A jump without parameters opens group 11 with type 0.
    addJump(HOLIDAY_JUMP, (group, type) => openHolidayFunnyFrame(Number(group ?? FIRST_HOLIDAY), Number(type ?? 0)));
    addActivityPages({
      [ActivityType.HolidayDraw]: {
        page: lazyPage("HolidayLotteryView", () => import("./views/HolidayLotteryView")),
        open: openAt(ActivityType.HolidayDraw),
        redDot: checkHolidayLotteryRp,
      },
      [ActivityType.HolidayGift]: {
        open: openAt(ActivityType.HolidayGift),
        // The gift has no page here; its way on is the friend frame.
        goTo: () => SwitchHelps.openFriendFrame(),
      },
      [ActivityType.HolidayTasks]: {
        page: lazyPage("HolidayTaskView", () => import("./views/HolidayTaskView")),
        open: openAt(ActivityType.HolidayTasks),
        redDot: checkHolidayFunnyRp,
      },
    });
  },
});
