/*
 * Plugs the activity model, its message proxy and its red point checks into the app, and ties some
 * activity types to events of their own. The proxy looks these up after each progress push.
 */
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { activityClaimSlot } from "@/core/player/directCash";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { ActivityType } from "./ActivityType";
import { FunnyManager } from "./FunnyManager";
import { FunnyMsgProxy } from "./FunnyMsgProxy";
import { progressEvents } from "./progressEvents";
import { activityRedPoints } from "./redPoints";

/**
 * Types `App.funny`; the key must match the one that `models` returns.
 */
declare module "@/core/App" {
  interface AppMembers {
    funny: FunnyManager;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** A first-visit flag has been set. */
    CLICKFLAG: [];
    /** An exchange activity has been looked at. */
    EXCHANGE_ONCE_RED_POINT: [];
    /** The progress in an activity pass has changed. */
    FUNNY_FLG_TASK: [];
    COMB_FUNNY_TASK: [];
    CHARGE_LOTTERY: [];
  }
}

export default defineFeature({
  models: () => ({ funny: FunnyManager.instance }),
  proxies: [FunnyMsgProxy],
  register() {
    addRedPointChecks(activityRedPoints);
    // The passes share one event, and the proxy gathers events in a set, so a push that changes
    // all three dispatches it once.
    for (const pass of [ActivityType.Pass1, ActivityType.Pass2, ActivityType.Pass3]) {
      progressEvents.register(pass, GEvent.FUNNY_FLG_TASK);
    }
    progressEvents.register(ActivityType.CombinedTasks, GEvent.COMB_FUNNY_TASK);
    progressEvents.register(ActivityType.ChargeLottery, GEvent.CHARGE_LOTTERY);

    // Lets core code claim a tier through the slot without importing this feature.
    activityClaimSlot.fill((tierId, options) => FunnyMsgProxy.sendReceiveReward(tierId, null, options));
  },
});
