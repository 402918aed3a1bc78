/*
 * Names the events after which views of the legend weapon redraw themselves.
 */
import { GEvent } from "@/core/events/GEvent";

export const WEAPON_EVENTS = [
  GEvent.LEGENDWEAPON_MAINIFNO,
  GEvent.LEGENDUPGRADEINFO,
  GEvent.LEGENDWEAPON_UPSTEPINFO,
  GEvent.LEGENDWEAPON_RENAME,
  GEvent.WEAPONSOULINFO,
  GEvent.GOODS_UPDATE,
] as const;
