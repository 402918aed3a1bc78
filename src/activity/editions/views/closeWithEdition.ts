import type { EventName } from "@/core/events/DispatcherManager";
import { clearScreens } from "@/widgets/frame/clearScreens";
import type { TabFrame } from "@/widgets/kit/TabFrame";
import type { EditionEvent } from "../EditionEvent";

/**
 * Leads the player back to the map as an edition ends, since the next one has another look and other pages.
 * @param news What is announced when the model's edition has changed.
 */
export function closeWithEdition(frame: TabFrame, news: EventName, event: EditionEvent): void {
  frame.addGevent(news, () => {
    if (event.isEnd()) clearScreens();
  });
}
