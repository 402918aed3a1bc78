/*
 * Builds a button that opens the popup of remaining tasks and hides itself when neither a task nor
 * the story is left. Visibility and red dot are kept up to date separately, each by its own
 * events.
 */
import { App } from "@/core/App";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import type { Button } from "@/engine";
import { smallButton } from "@/widgets/theme";
import { openingTasks, openingTasksDot } from "../redPoints";
import { OPENING_EVENTS, storyEntries } from "../storyEntry";

/** Leads to the introduction's tasks and story for as long as any is left. */
export function openingTasksButton(): Button {
  const button = smallButton("band_opening_tasks");
  const update = () => {
    button.visible = openingTasks().length + storyEntries().length > 0;
  };
  button.on("tap", () => void App.ui.showPopup("BTeamOpenTaskPop"));
  // Bound to the button's life, so the page that uses it has nothing to unsubscribe.
  listenWhileAlive(button, OPENING_EVENTS, update);
  bindRedPoint(button, openingTasksDot.check, openingTasksDot.events);
  // The events only tell of later changes, so the first state is worked out here.
  update();
  return button;
}
