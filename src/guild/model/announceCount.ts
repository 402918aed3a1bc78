import { DispatcherManager, type SignalName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";

/** Tells those who spend or show one kind of goods, and no others, when there are more or fewer. */
export function announceCount(countOf: () => number, event: SignalName): void {
  let known = countOf();
  DispatcherManager.addListener(GEvent.GOODS_UPDATE, () => {
    const count = countOf();
    if (count !== known) DispatcherManager.dispatch(event);
    known = count;
  });
}
