/*
 * Plugs the blades into the game: the feature declares the model, the proxy, the frame, the skill
 * source and two guides, and `register` adds the entrances, the red dot checks and two buttons.
 * The trump entry and the role button open the same frame through one opener, so that opener has
 * to be made before either is added. The red dot and the skill source both follow the one
 * `BladeManager.instance`.
 */
import { addCardEntrances } from "@/advance/shared/addCardEntrances";
import { addCardSystem } from "@/advance/shared/addCardSystem";
import { systemDot } from "@/advance/shared/systemDots";
import { trackSkillSource } from "@/advance/shared/trackSkillSource";
import { addTrumpEntry } from "@/advance/trump/trumpEntries";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { UIConst } from "@/core/ui/UIConst";
import { addRoleEntry } from "@/role/frame/roleEntries";
import { BladeManager } from "./BladeManager";
import { BladeMsgProxy } from "./BladeMsgProxy";
import { bladeSystem } from "./bladeSystem";
import { NoviceNodeBlade, NoviceNodeBladeStar } from "./guideNodes";
import { BladeJump } from "./protocol";
import { bladeChecks } from "./redPoints";
import type { BladeFrame } from "./views/BladeFrame";

declare module "@/core/App" {
  interface AppMembers {
    blade: BladeManager;
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    BladeFrame: BladeFrame;
  }
}

export default defineFeature({
  // The instance is already read for `skillSources` while this module loads, ahead of `register`.
  models: () => ({ blade: BladeManager.instance }),
  proxies: [BladeMsgProxy],
  frames: { [UIConst.BLADE]: () => import("./views/BladeFrame") },
  skillSources: [trackSkillSource(BladeManager.instance, { sort: 5, skinEffect: "eff" })],
  guides: { [GuideId.Blade]: NoviceNodeBlade, [GuideId.BladeStar]: NoviceNodeBladeStar },
  register() {
    const openBladeFrame = addCardEntrances(bladeSystem, BladeJump);
    addCardSystem(BladeManager.instance);
    addRedPointChecks(bladeChecks);
    addTrumpEntry("blade", BladeManager.instance, openBladeFrame);
    addRoleEntry("petBtn", {
      switchId: bladeSystem.switchId,
      // Called without arguments, so nothing that the button passes can reach the opener.
      click: () => openBladeFrame(),
      redDot: systemDot(BladeManager.instance),
      // The treasures' button calls for the blade.
      quiet: true,
    });
  },
});
