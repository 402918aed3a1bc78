/*
 * Describes the masks to the shared card code as one plain object: their row types, pushes,
 * events, requests, curve, attributes and art. The manager is built from it, and the feature takes
 * its entrances and switch from it. The events that it names are declared here as well, so that
 * dispatching and listening are type checked.
 */
import type { CardSystem } from "@/advance/shared/CardSystem";
import { IconManager } from "@/core/resources/IconManager";
import { iconPath } from "@/core/resources/iconPath";
import { devouredAttrs, faceMaskCurve, gradeRecord } from "./FaceMaskTrack";
import { FaceMaskPush, FaceMaskType, faceMaskOperations } from "./protocol";

/**
 * Each tuple lists the arguments of an event, so an empty one means that listeners get nothing and
 * must read the new state themselves.
 */
declare module "@/core/events/GEvent" {
  interface GameEvents {
    FACEMASK_DEVOUR: [];
    FACEMASK_GRADE: [];
    /** With the highest son type whose star was pushed, or 0. */
    FACEMASK_STAR: [sonType: number];
    FACEMASK_USE: [];
    FACEMASK_SKILL: [];
    /**
     * Has no channel below: the message proxy dispatches it with the number from the result push.
     */
    FACEMASK_UPGRADE_RESULT: [result: number];
  }
}

export const faceMaskSystem: CardSystem = {
  name: "faceMask",
  screen: "FaceMaskFrame",
  switchId: 502,
  types: { grade: FaceMaskType.grade, card: FaceMaskType.card, talent: FaceMaskType.talent },
  channels: {
    devoured: { push: FaceMaskPush.devoured, event: "FACEMASK_DEVOUR" },
    grade: { push: FaceMaskPush.grade, event: "FACEMASK_GRADE" },
    star: { push: FaceMaskPush.stars, prefix: "star_", event: "FACEMASK_STAR" },
    talent: { push: FaceMaskPush.skills, prefix: "grd_", event: "FACEMASK_SKILL" },
  },
  useEvent: "FACEMASK_USE",
  operations: faceMaskOperations,
  noDefaultLook: true,
  curve: faceMaskCurve,
  // The masks have a single track, so the grade alone finds the attributes.
  gradeAttrs: (_track, grade) => gradeRecord(grade),
  ownAttrs: devouredAttrs,
  giftGroup: 29,
  gradeArt: {
    stars: ["facemask_json.facemask_star_png", "facemask_json.facemask_star_empty_png"],
    backdrop: "facemask_bg_jpg",
  },
  inAlbum: true,
  ratedByStars: true,
  look: { part: "h", wornAs: "mask" },
  art: { card: IconManager.getFaceMaskCardIcon, name: iconPath("name/mask") },
  texts: { name: "facemask_name", attrTitle: "facemask_1" },
};
