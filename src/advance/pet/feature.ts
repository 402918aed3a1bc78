/*
 * Plugs the pets into the app: manager, message proxy, frame, guide, red point checks and the ways
 * in. Registration first creates the entrances, which yield the function that opens the frame; the
 * open helper and the button in the role frame then reuse it.
 */
import { addCardEntrances } from "@/advance/shared/addCardEntrances";
import { addCardSystem } from "@/advance/shared/addCardSystem";
import { systemDot } from "@/advance/shared/systemDots";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { privilegeWatch } from "@/mainui/privilegeWatch";
import { addRoleEntry } from "@/role/frame/roleEntries";
import { NoviceNodePet } from "./guideNodes";
import { PetManager } from "./PetManager";
import { PetMsgProxy } from "./PetMsgProxy";
import { petSystem } from "./petSystem";
import { PetJump } from "./protocol";
import { petChecks } from "./redPoints";
import type { PetFrame } from "./views/PetFrame";

/**
 * The three declarations below add types only. The values behind them come from models, frames and
 * addOpenHelpers.
 */
declare module "@/core/App" {
  interface AppMembers {
    pet: PetManager;
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    PetFrame: PetFrame;
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openPetFrame(page?: number): void;
  }
}

export default defineFeature({
  models: () => ({ pet: PetManager.instance }),
  proxies: [PetMsgProxy],
  frames: { [UIConst.PET]: () => import("./views/PetFrame") },
  guides: { [GuideId.Pet]: NoviceNodePet },
  register() {
    // This has to come first, since the helper and the role entry below need the opener that it
    // returns.
    const openPetFrame = addCardEntrances(petSystem, PetJump);
    addCardSystem(PetManager.instance);
    addRedPointChecks(petChecks);
    // Adds the pets' star event to those that the privilege watch listens for.
    privilegeWatch.add(GEvent.PET_STAR);
    addOpenHelpers({ openPetFrame });
    addRoleEntry("petCardBtn", {
      switchId: petSystem.switchId,
      // The wrapper keeps any argument of the click from being taken for a page number.
      click: () => openPetFrame(),
      redDot: systemDot(PetManager.instance),
    });
  },
});
