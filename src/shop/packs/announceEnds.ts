import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";

/** The server says nothing when the time of a pack is over, but the buttons that lead to it must go. */
export function announcePackEnds(): void {
  let announcedUpTo = App.clock.serverSecond;
  DispatcherManager.addListener(QVEvent.HEARTBEAT, () => {
    const from = announcedUpTo;
    const now = App.clock.serverSecond;
    announcedUpTo = now;
    const ends = Object.values(App.directBuy.gPackageInfo).flatMap((entry) => Object.values(entry?.bgt ?? {}));
    // A pack is on sale up to its last second.
    if (ends.some((end) => end >= from && end < now)) DispatcherManager.dispatch(GEvent.GOODPACKAGE_UPDATE);
  });
}
