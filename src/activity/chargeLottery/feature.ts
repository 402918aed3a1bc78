/*
 * Makes the charge lottery known to the app: its popup, its page and its red point check. The
 * views are loaded through dynamic imports, and the popup class is imported as a type alone, so
 * registering does not pull in their code.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { ActivityType } from "../model/ActivityType";
import type { ChargeLotterySelPop } from "./views/ChargeLotterySelPop";

/**
 * Merges the check's name into the shared interface, so that its name and result are typed
 * wherever checks are used.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether prizes of the charge lottery are still to be chosen, or one to be drawn. */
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
  const canDraw = (activity?.actData.p5.last_count ?? 0) > 0;
  // A missing activity gives false. In a running one either reason is enough: with no draws left,
  // the point still shows until the choice of prizes is full.
  return activity?.isProcessing === true && (canDraw || !App.funny.getChargeLotteryIsFull());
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
