import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";

/** After these, something in a world may be raised. */
export const WORLD_EVENTS: readonly EventName[] = [GEvent.COLLECTION_SEC, GEvent.GOODS_UPDATE];
