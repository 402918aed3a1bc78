/*
 * Makes the fire system known to the rest of the game: its model, message proxy, frame, skill
 * source, guide, red points and a button in the role frame. `register` publishes the opener from
 * `addCardEntrances` as a helper on `SwitchHelps`, and the role button goes through that helper
 * too.
 */
import { addCardEntrances } from "@/advance/shared/addCardEntrances";
import { addCardSystem } from "@/advance/shared/addCardSystem";
import { systemDot } from "@/advance/shared/systemDots";
import { trackSkillSource } from "@/advance/shared/trackSkillSource";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { privilegeWatch } from "@/mainui/privilegeWatch";
import { addRoleEntry } from "@/role/frame/roleEntries";
import { FireManager } from "./FireManager";
import { FireMsgProxy } from "./FireMsgProxy";
import { fireSystem } from "./fireSystem";
import { NoviceNodeFire } from "./guideNodes";
import { FireJump } from "./protocol";
import { fireChecks } from "./redPoints";
import type { FireFrame } from "./views/FireFrame";

declare module "@/core/App" {
  interface AppMembers {
    fire: FireManager;
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FireFrame: FireFrame;
  }
}

/**
 * Only the type is added here. The function comes from `addOpenHelpers` in `register`, and both
 * must keep the same name and signature.
 */
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openFireFrame(): void;
  }
}

export default defineFeature({
  // The skill source below asks for the instance as soon as this module loads, so the manager can
  // be constructed before `App.fire` is there, and its constructor must not read it.
  models: () => ({ fire: FireManager.instance }),
  proxies: [FireMsgProxy],
  frames: { [UIConst.FIRE]: () => import("./views/FireFrame") },
  skillSources: [trackSkillSource(FireManager.instance, { sort: 3, skinEffect: "eff" })],
  guides: { [GuideId.Fire]: NoviceNodeFire },
  register() {
    addCardSystem(FireManager.instance);
    addRedPointChecks(fireChecks);
    // `FIRE_STAR` is the event of the `star` channel, so the watch follows the stars of the fires
    // and not the grade of the track.
    privilegeWatch.add(GEvent.FIRE_STAR);
    addOpenHelpers({ openFireFrame: addCardEntrances(fireSystem, FireJump) });
    addRoleEntry("fireBtn", {
      switchId: fireSystem.switchId,
      // The helper is looked up at the tap, so whatever is registered under that name by then is
      // what opens.
      click: () => SwitchHelps.openFireFrame(),
      redDot: systemDot(FireManager.instance),
    });
  },
});
