import type { CardSystem } from "@/advance/shared/CardSystem";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { RING_SWITCH, RingPush, RingType, ringOperations } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The looks of the ring have changed: with the highest son type whose star was pushed, or 0. */
    CP_RING_INFO: [sonType: number];
    CP_RING_USE: [];
    /** The ring has been fed. */
    RING_UPDATEINFO: [];
    /** A talent of the ring has been learnt. */
    RING_SKILL_UPDATEINFO: [];
  }
}

/** Each of the two has a ring, and keeps it after a divorce. */
export const ringSystem: CardSystem = {
  name: "cpRing",
  screen: UIConst.CPRING,
  switchId: RING_SWITCH,
  types: { grade: RingType.Ring, card: RingType.Look, talent: RingType.Talent },
  channels: {
    grade: { push: RingPush.ring, event: "RING_UPDATEINFO" },
    talent: { push: RingPush.ring, prefix: "tal_", event: "RING_SKILL_UPDATEINFO" },
    star: { push: RingPush.looks, prefix: "star_", event: "CP_RING_INFO" },
  },
  useEvent: "CP_RING_USE",
  operations: ringOperations,
  gradeArt: {
    stars: ["cpring_json.cpring_light_png", "cpring_json.cpring_gray_png"],
    backdrop: "cpring_bg_jpg",
    rewardEffect: "hunjiejinjiehaoli",
  },
  ratedByStars: true,
  look: { part: "b" },
  art: { card: IconManager.getCpRingCardIcon, name: IconManager.getCpRingNameIcon },
  texts: { name: "cp_ring", attrTitle: "cp126" },
};
