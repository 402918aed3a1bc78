import type { CardSystem } from "@/advance/shared/CardSystem";
import { IconManager } from "@/core/resources/IconManager";
import { SEA_PET_FRAME, SEA_PET_SWITCH, SeaPetPush, seaPetOperations } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** With the highest son type whose star was pushed, or 0. */
    MSPET_INFO: [sonType: number];
  }
}

/** The pets of the mountains and seas are owned or not: they have one star, and are not worn. */
export const seaPetSystem: CardSystem = {
  name: "seaPet",
  screen: SEA_PET_FRAME,
  switchId: SEA_PET_SWITCH,
  types: { card: 319 },
  channels: { star: { push: SeaPetPush.stars, prefix: "grd_", event: "MSPET_INFO" } },
  operations: seaPetOperations,
  look: { part: "b" },
  art: { card: IconManager.getSeaPetCard, name: IconManager.getMSeaPetNameIcon },
  texts: { name: "seaPet_name", attrTitle: "mspet08", cards: "seaPet_name" },
};
