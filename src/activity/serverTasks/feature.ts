/*
 * Plugs the goals for the start on a server into the app: their red points, their frame, their
 * switch entry and a button in the top bar. The button depends on the tasks and not on the day, so
 * it is there while any goal is unfinished, and the same task events refresh both its presence and
 * its dot.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { addBarButton } from "@/mainui/addBarButton";
import { hasNewServerTasks, NEW_SERVER_EVENTS, newServerChecks } from "./newServerLines";
import { NEW_SERVER_SWITCH } from "./protocol";
import type { NewServerFrame } from "./views/NewServerFrame";

type NewServerChecks = typeof newServerChecks;

/**
 * Taken from the type of `newServerChecks`, which lets the tabs call `checkNewServerByType`
 * through `RedPointUtils`.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends NewServerChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    NewServerFrame: NewServerFrame;
  }
}

export default defineFeature({
  frames: { NewServerFrame: () => import("./views/NewServerFrame") },
  register() {
    const open = () => void App.ui.open("NewServerFrame");
    addRedPointChecks(newServerChecks);
    functionEntries.register(NEW_SERVER_SWITCH, open);
    addBarButton("top", {
      type: "new_server",
      switches: [NEW_SERVER_SWITCH],
      check: hasNewServerTasks,
      recheckOn: NEW_SERVER_EVENTS,
      click: open,
      dot: { check: newServerChecks.checkNewServerPoint, events: NEW_SERVER_EVENTS },
    });
  },
});
