/*
 * Hooks the floor exchange into the activity frame: its two checks join the shared red point
 * checks, and its type gets a page loaded on demand, with the check of the whole exchange as dot.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { ActivityType } from "../model/ActivityType";
import { floorExchangeChecks } from "./redPoints";

export default defineFeature({
  register() {
    addRedPointChecks(floorExchangeChecks);
    addActivityPages({
      [ActivityType.FloorExchange]: {
        page: lazyPage("SelExchangeView", () => import("./views/SelExchangeView")),
        redDot: floorExchangeChecks.checkSelExchangeRed,
      },
    });
  },
});
