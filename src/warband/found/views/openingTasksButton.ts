import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import type { Button } from "@/engine";
import { smallButton } from "@/widgets/theme";
import { openingTasks, openingTasksDot } from "../redPoints";

/** Leads to the introduction's tasks for as long as any is left. */
export function openingTasksButton(): Button {
  const button = smallButton("band_opening_tasks");
  const update = () => {
    button.visible = openingTasks().length > 0;
  };
  button.on("tap", () => void App.ui.showPopup("BTeamOpenTaskPop"));
  listenWhileAlive(button, [GEvent.BATTLETEAM_OPEN_TASK], update);
  bindRedPoint(button, openingTasksDot.check, openingTasksDot.events);
  update();
  return button;
}
