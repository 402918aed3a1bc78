import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { turnupStepSlot } from "@/core/switches/chatGates";
import { turnUpReadySlot } from "@/guide/task/taskSlots";
import { turnupChecks } from "./redPoints";
import { TurnupManager } from "./TurnupManager";
import { TurnupMsgProxy } from "./TurnupMsgProxy";

type TurnupChecks = typeof turnupChecks;

declare module "@/core/App" {
  interface AppMembers {
    turnup: TurnupManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    TURNUPHOUSE_INFOUPDATE: [];
    LINGGEN_INFO: [];
    SEARCH_FAIRY: [];
    /** A collection has brought a copy of a star spirit. */
    XINGLING_DROW: [spirit: number | undefined];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends TurnupChecks {}
}

export default defineFeature({
  models: () => ({ turnup: TurnupManager.instance }),
  proxies: [TurnupMsgProxy],
  register() {
    addRedPointChecks(turnupChecks);
    turnupStepSlot.fill((grade) => App.turnup.getTurnupStepByGrade(grade));
    turnUpReadySlot.fill(() => App.turnup.hasReciveData);
  },
});
