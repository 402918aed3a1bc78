/*
 * Plugs the mounts into the game: it supplies the model, the message proxy, the lazily loaded
 * frame, the skill source and the guide, and register adds the rest. The declarations extend the
 * shared interfaces, so that App.ride, the frame and the open helpers are typed wherever they are
 * used. All parts work on the one RideManager instance.
 */
import { addCardEntrances } from "@/advance/shared/addCardEntrances";
import { addCardSystem } from "@/advance/shared/addCardSystem";
import { trackSkillSource } from "@/advance/shared/trackSkillSource";
import { addTrumpEntry } from "@/advance/trump/trumpEntries";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { privilegeWatch } from "@/mainui/privilegeWatch";
import { NoviceNodeRide } from "./guideNodes";
import { openRideIndulGift } from "./openRideIndulGift";
import { RideJump } from "./protocol";
import { RideManager } from "./RideManager";
import { RideMsgProxy } from "./RideMsgProxy";
import { rideChecks } from "./redPoints";
import { rideSystem } from "./rideSystem";
import type { RideFrame } from "./views/RideFrame";

/**
 * The key has to match the one returned by models below, or the type would promise a member under
 * another name.
 */
declare module "@/core/App" {
  interface AppMembers {
    ride: RideManager;
  }
}

/**
 * RideFrame is imported as a type only, so its code still loads through the dynamic import in
 * frames.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    RideFrame: RideFrame;
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openRideFrame(): void;
    openRideIndulGift(): void;
  }
}

export default defineFeature({
  models: () => ({ ride: RideManager.instance }),
  proxies: [RideMsgProxy],
  frames: { [UIConst.RIDE]: () => import("./views/RideFrame") },
  skillSources: [trackSkillSource(RideManager.instance, { sort: 6, skinEffect: "eff" })],
  guides: { [GuideId.Ride]: NoviceNodeRide },
  register() {
    addCardSystem(RideManager.instance);
    addRedPointChecks(rideChecks);
    privilegeWatch.add(GEvent.RIDE_STAR);
    // Has to precede the next two calls, because the function it returns is both the open helper
    // and the click of the trump entry.
    const openRideFrame = addCardEntrances(rideSystem, RideJump);
    addOpenHelpers({ openRideFrame, openRideIndulGift });
    addTrumpEntry("ride", RideManager.instance, openRideFrame);
  },
});
