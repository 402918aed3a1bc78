/*
 * Ties the GodsHouse activity kind to the handler that soldFor builds from the tier prices and the
 * feature's switch.
 */
import { soldFor } from "@sandbox/server/activity/soldFor";
import { defineServerFeature } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { GODS_HOUSE_SWITCH, priceOfTier } from "@/shop/godsHouse/rules";

export default defineServerFeature({
  activityKinds: { [ActivityType.GodsHouse]: soldFor(priceOfTier, GODS_HOUSE_SWITCH) },
});
