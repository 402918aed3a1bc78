/*
 * Describes the pets to the shared card code: their upgrade types, messages, events, operations,
 * art and texts. PetManager is built on this object, and the feature takes its entrances and
 * switch from it. The events it names are declared here with their arguments, so that senders and
 * listeners agree on them.
 */
import type { CardSystem } from "@/advance/shared/CardSystem";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { PetPush, petOperations } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** Once with each track that was pushed, and then once without. */
    PET_GRADE: [track?: number];
    /** With the highest son type whose star was pushed, or 0. */
    PET_STAR: [sonType: number];
    PET_USE: [];
    PET_FETTER: [];
  }
}

/**
 * Each channel ties a push to the event that tells of it, and the event names must match the
 * declarations above. One pill is named for the whole pool, in line with petOperations, which
 * leaves the pill operations undefined.
 */
export const petSystem: CardSystem = {
  name: "pet",
  screen: UIConst.PET,
  switchId: 159,
  types: { grade: 167, card: 168, fetter: 201 },
  channels: {
    grade: { push: PetPush.grade, event: "PET_GRADE" },
    star: { push: PetPush.stars, event: "PET_STAR" },
    fetter: { push: PetPush.fetters, event: "PET_FETTER" },
  },
  useEvent: "PET_USE",
  operations: petOperations,
  fettersByStars: true,
  poolPill: 305900001,
  poolOmitsHidden: true,
  gradeArt: { stars: ["pet_json.pet_star_png", "pet_json.pet_star_empty_png"], backdrop: "pet_bg_jpg" },
  inAlbum: true,
  ratedByStars: true,
  look: { part: "b", wornAs: "pet" },
  art: { card: IconManager.getPetCardIcon, name: IconManager.getPetStarNameIcon },
  texts: { name: "upgradecard106", attrTitle: "Pet01", topStar: () => "public014" },
};
