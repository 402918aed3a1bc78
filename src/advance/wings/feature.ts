/*
 * Plugs the wings into the game: their manager, messages, frame, skill source, guide, red dots and
 * role button. What is particular to wings comes from `wingSystem` and `PinionManager`, and the
 * shared card helpers do the work with it. Each hook that needs the manager takes the same
 * `PinionManager.instance`.
 */
import { addCardEntrances } from "@/advance/shared/addCardEntrances";
import { addCardSystem } from "@/advance/shared/addCardSystem";
import { systemDot } from "@/advance/shared/systemDots";
import { trackSkillSource } from "@/advance/shared/trackSkillSource";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addRoleEntry } from "@/role/frame/roleEntries";
import { NoviceNodeWingStar } from "./guideNodes";
import { PinionManager } from "./PinionManager";
import { PinionMsgProxy } from "./PinionMsgProxy";
import { PinionJump } from "./protocol";
import { pinionChecks } from "./redPoints";
import type { PinionFrame } from "./views/PinionFrame";
import { wingSystem } from "./wingSystem";

/**
 * Only tells the type checker about `App.pinion`; the value comes from `models` below.
 */
declare module "@/core/App" {
  interface AppMembers {
    pinion: PinionManager;
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    PinionFrame: PinionFrame;
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openPinionFrame(page?: number): void;
  }
}

export default defineFeature({
  models: () => ({ pinion: PinionManager.instance }),
  proxies: [PinionMsgProxy],
  frames: { [UIConst.PINION]: () => import("./views/PinionFrame") },
  skillSources: [trackSkillSource(PinionManager.instance, { sort: 2 })],
  guides: { [GuideId.WingStar]: NoviceNodeWingStar },
  register() {
    addCardSystem(PinionManager.instance);
    addRedPointChecks(pinionChecks);

    // `addCardEntrances` sets up the links in `PinionJump` and returns the function that becomes
    // `openPinionFrame`.
    addOpenHelpers({ openPinionFrame: addCardEntrances(wingSystem, PinionJump) });
    addRoleEntry("pinionBtn", {
      switchId: wingSystem.switchId,
      races: wingSystem.races,
      // The helper is looked up at the click, and the wrapper passes no page, so nothing from the
      // tap can be taken for one.
      click: () => SwitchHelps.openPinionFrame(),
      redDot: systemDot(PinionManager.instance),
    });
  },
});
