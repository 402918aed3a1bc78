/*
 * Plugs the talisman into the game: its model, proxy, screen, guide and skill source are listed
 * for the feature loader, and `register` enters it in the shared tables. One `TailsmanManager`
 * instance serves as the model and as the subject of these entries, so they all see the same
 * state.
 */
import { addCardEntrances } from "@/advance/shared/addCardEntrances";
import { addCardSystem } from "@/advance/shared/addCardSystem";
import { trackSkillSource } from "@/advance/shared/trackSkillSource";
import { addTrumpEntry } from "@/advance/trump/trumpEntries";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { NoviceNodeTalisman } from "./guideNodes";
import { TailsmanJump } from "./protocol";
import { tailsmanChecks } from "./redPoints";
import { TailsmanManager } from "./TailsmanManager";
import { TailsmanMsgProxy } from "./TailsmanMsgProxy";
import { talismanSystem } from "./talismanSystem";
import type { TailsmanFrame } from "./views/TailsmanFrame";

declare module "@/core/App" {
  interface AppMembers {
    tailsman: TailsmanManager;
  }
}

/**
 * The frame is imported as a type only, which leaves its code to the dynamic import under
 * `frames`.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    TailsmanFrame: TailsmanFrame;
  }
}

/**
 * Lets `addOpenHelpers` in `register` take the opener under this name.
 */
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openTailsmanFrame(): void;
  }
}

export default defineFeature({
  models: () => ({ tailsman: TailsmanManager.instance }),
  proxies: [TailsmanMsgProxy],
  frames: { [UIConst.TAILSMAN]: () => import("./views/TailsmanFrame") },
  skillSources: [trackSkillSource(TailsmanManager.instance, { sort: 4, skinEffect: "cast" })],
  guides: { [GuideId.Talisman]: NoviceNodeTalisman },
  register() {
    addCardSystem(TailsmanManager.instance);
    addRedPointChecks(tailsmanChecks);
    // Comes before the next two calls, since the opener it returns is shared by the open helper
    // and the hub's entry.
    const openTailsmanFrame = addCardEntrances(talismanSystem, TailsmanJump);
    addOpenHelpers({ openTailsmanFrame });
    addTrumpEntry("talisman", TailsmanManager.instance, openTailsmanFrame);
  },
});
