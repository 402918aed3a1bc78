/*
 * Plugs the sea pets into the game with two screens behind one switch: the pets themselves and the
 * tasks that lead to them. The pets are reached through the role entry, a jump and the function
 * entry, and the tasks through the top bar, a jump and an open helper. The task page is also a tab
 * of ChengFoFrame. All of it reads the one MountSeaPetManager instance.
 */
import { addCardSystem } from "@/advance/shared/addCardSystem";
import { CardPage } from "@/advance/shared/CardPage";
import { systemDot } from "@/advance/shared/systemDots";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries } from "@/core/switches/SwitchHelps";
import { addBarButton } from "@/mainui/addBarButton";
import { addRoleEntry } from "@/role/frame/roleEntries";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { MountSeaPetManager } from "./MountSeaPetManager";
import { MountSeaPetMsgProxy } from "./MountSeaPetMsgProxy";
import { petTaskTab } from "./petTaskTab";
import { SEA_PET_FRAME, SEA_PET_SWITCH, SeaPetJump } from "./protocol";
import { petTaskDot, seaPetChecks, taskPets } from "./redPoints";
import type { MountSeaPetFrame } from "./views/MountSeaPetFrame";
import type { MSPetTaskFrame } from "./views/MSPetTaskFrame";

declare module "@/core/App" {
  interface AppMembers {
    mspet: MountSeaPetManager;
  }
}

/**
 * Both frames are imported as types only, so their code waits for the dynamic imports below.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    MountSeaPetFrame: MountSeaPetFrame;
    MSPetTaskFrame: MSPetTaskFrame;
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openMSPetTask(): void;
  }
}

/**
 * Used through showPets in register, and not offered as an open helper, unlike openMSPetTask.
 */
const openPets = openHelper({ screen: SEA_PET_FRAME, switches: [SEA_PET_SWITCH] });
const openMSPetTask = openHelper({
  screen: "MSPetTaskFrame",
  switches: [SEA_PET_SWITCH],
  pageEvent: null,
  // Read from the tab itself, so the frame is opened on the right page even if the key changes.
  params: () => [petTaskTab.key],
});

export default defineFeature({
  models: () => ({ mspet: MountSeaPetManager.instance }),
  proxies: [MountSeaPetMsgProxy],
  frames: {
    [SEA_PET_FRAME]: () => import("./views/MountSeaPetFrame"),
    MSPetTaskFrame: () => import("./views/MSPetTaskFrame"),
  },
  register() {
    const model = MountSeaPetManager.instance;
    // Takes no arguments, so whatever a caller passes to its click or jump handler is dropped and
    // the cards page is the one asked for.
    const showPets = () => openPets(CardPage.Cards);
    addCardSystem(model);
    addRedPointChecks(seaPetChecks);
    addOpenHelpers({ openMSPetTask });
    functionEntries.register(SEA_PET_SWITCH, showPets);
    addJump(SeaPetJump.pets, showPets, {
      openType: SEA_PET_SWITCH,
      page: SEA_PET_FRAME,
      // Asked anew at each call, as the answer changes with what the player holds.
      canGrow: () => model.dots.anyCardGrows(),
    });
    // The wrapper keeps the arguments of a jump from reaching the open helper.
    addJump(SeaPetJump.tasks, () => openMSPetTask(), { openType: SEA_PET_SWITCH, page: "MSPetTaskFrame" });
    // The same tab object serves MSPetTaskFrame, so label, switch and dot agree in both places.
    addHubTab("ChengFoFrame", petTaskTab);
    addRoleEntry("seaPetBtn", {
      switchId: SEA_PET_SWITCH,
      click: showPets,
      redDot: systemDot(model),
    });
    // The check holds while a pet with tasks has star grade 0: with grades 1, 1 and 0 it is true,
    // with 1, 1 and 1 false, and without such pets false too. Ownership changes arrive with
    // MSPET_INFO, hence the recheck on it.
    addBarButton("top", {
      type: "mountSeaPet",
      switches: [SEA_PET_SWITCH],
      // Once all are won, the pets themselves are still reached from the role frame.
      check: () => taskPets().some(({ sonType }) => model.getStarGrade(sonType) === 0),
      recheckOn: [GEvent.MSPET_INFO],
      click: () => openMSPetTask(),
      dot: petTaskDot,
    });
  },
});
