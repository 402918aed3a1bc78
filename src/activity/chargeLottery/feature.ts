import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { ActivityType } from "../model/ActivityType";
import { PLACES } from "./rules";
import type { ChargeLotterySelPop } from "./views/ChargeLotterySelPop";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether the charge lottery has a free draw. */
    checkChargeLotteryRp(): boolean;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    ChargeLotterySelPop: ChargeLotterySelPop;
  }
}

function checkChargeLotteryRp(): boolean {
  const activity = App.funny.getExistFunnyVoByType(ActivityType.ChargeLottery);
  const isDrawnOut = Object.keys(App.funny.chargeRewardHasPool).length >= PLACES.length;
  return activity?.isProcessing === true && (isDrawnOut || (activity.actData.p5.last_count ?? 0) > 0);
}

export default defineFeature({
  popups: { ChargeLotterySelPop: () => import("./views/ChargeLotterySelPop") },
  register() {
    addRedPointChecks({ checkChargeLotteryRp });
    addActivityPages({
      [ActivityType.ChargeLottery]: {
        page: lazyPage("ChargeLotteryView", () => import("./views/ChargeLotteryView")),
        redDot: checkChargeLotteryRp,
      },
    });
  },
});
