import type { EventName } from "@/core/events/DispatcherManager";
import type { BaseUI } from "@/core/ui/views/BaseUI";
import { clearScreens } from "@/widgets/frame/clearScreens";
import type { EditionEvent } from "../EditionEvent";

/**
 * Leads the player back to the map as an event ends: its next edition has another look and other pages.
 * @param news What is announced when the event has changed.
 */
export function closeWithEdition(frame: BaseUI, news: EventName, event: Pick<EditionEvent, "isEnd">): void {
  frame.addGevent(news, () => {
    if (event.isEnd()) clearScreens();
  });
}
