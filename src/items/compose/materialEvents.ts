import { GEvent } from "@/core/events/GEvent";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";

/** What may change how often a recipe can be made. */
export const MATERIAL_EVENTS = [
  ...new Set([...HELD_COUNT_EVENTS, GEvent.EQUIP_BAG_UPDATE, GEvent.SOUL_BODY_EQUIP_BAG, GEvent.NGODSUIT_BAGINFO]),
];
