import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { PlaneSwitch } from "../godsPlane/protocol";
import { PlotdialogueManager } from "./PlotdialogueManager";
import { PlotEnterManager } from "./PlotEnterManager";
import { isChatDue } from "./rules";
import type { AthenaChatPop } from "./views/AthenaChatPop";
import type { PlotEnterPop } from "./views/PlotEnterPop";

declare module "@/core/App" {
  interface AppMembers {
    plotdialogue: PlotdialogueManager;
    plotEnter: PlotEnterManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** An answer has been given. */
    PLODIALOGUE_FAKE: [line: number];
    /** A line of the character's has been written. */
    ATHENACHAT_ENDONE: [line: number];
    /** The next letter is due. */
    ATHENA_CHAT_TIME_HEART: [];
    /** The line that is being written is to stand there at once. */
    JUMP_ATHENACHAT: [];
    /** The reward of a line has come. */
    DIALOGUE_RECIEVE_END: [];
    /** A chat has been left. */
    UPDATE_ATHENA_CHAT_RP: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkAthenaHdRpByStype(plotType: number): boolean;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    AthenaChatPop: AthenaChatPop;
    PlotEnterPop: PlotEnterPop;
  }
}

export default defineFeature({
  models: () => ({ plotdialogue: PlotdialogueManager.instance, plotEnter: PlotEnterManager.instance }),
  popups: {
    AthenaChatPop: () => import("./views/AthenaChatPop"),
    PlotEnterPop: () => import("./views/PlotEnterPop"),
  },
  register() {
    addRedPointChecks({
      checkAthenaHdRpByStype: (plotType) =>
        App.godsplane.checkGoddessAct(PlaneSwitch.Athena) &&
        isChatDue(App.plotdialogue.dialogueInfo[plotType], (goddess) => App.godsplane.getAthenaGrade(goddess)),
    });
  },
});
