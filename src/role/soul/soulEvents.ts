import { GEvent } from "@/core/events/GEvent";
import { GATE_EVENTS } from "@/core/switches/switchTests";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** A soul was unlocked or fused, or its big skill rose. */
    SOUL_INFO_UPDATE: [];
    SOUL_FORCE_INFO_UPDATE: [];
    SOUL_BODY_UPGRADE: [];
    /** A soul bone or its suit rose. */
    SOUL_GUIDE_INFO_UPDATE: [];
    /** A guide card or a fetter of them rose. */
    SOUL_GUIDE_UPDATE: [];
    /** A piece to break down was ticked or unticked. */
    SOUL_BODY_CHOOSE: [];
    /** Other qualities are now ticked by themselves. */
    SOUL_BODY_BOX_CHOOSE: [];
    /** The achievements that the body page leads to have changed. */
    UNREAL_MONSTER_REWARD: [];
  }
}

// When what each tab shows may have changed.
export const RING_EVENTS = [GEvent.SOUL_INFO_UPDATE, GEvent.SOUL_BAG_UPDATE, GEvent.GOODS_UPDATE];
export const FORCE_EVENTS = [
  GEvent.SOUL_FORCE_INFO_UPDATE,
  GEvent.GOODS_UPDATE,
  GEvent.GOODPACKAGE_UPDATE,
  ...GATE_EVENTS,
];
export const BODY_EVENTS = [
  GEvent.SOUL_BODY_UPGRADE,
  GEvent.SOUL_CORE_BAG,
  GEvent.SOUL_BODY_EQUIP_BAG,
  GEvent.UNREAL_MONSTER_REWARD,
  GEvent.GOODPACKAGE_UPDATE,
  ...GATE_EVENTS,
];
export const BONE_EVENTS = [GEvent.SOUL_GUIDE_INFO_UPDATE, GEvent.GOODS_UPDATE];
export const GUIDE_EVENTS = [GEvent.SOUL_GUIDE_UPDATE, GEvent.TURN_SUIT, GEvent.GOODS_UPDATE];

export const SOUL_EVENTS = [...new Set([RING_EVENTS, FORCE_EVENTS, BODY_EVENTS, BONE_EVENTS, GUIDE_EVENTS].flat())];
