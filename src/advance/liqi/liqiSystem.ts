/*
 * Holds the rules and names by which the shared set code runs the ritual vessels: upgrade types,
 * messages, record keys, costs, art and texts. The event named in it has to be one that is
 * declared for GameEvents here.
 */
import { SEA_PET_FRAME } from "@/advance/seaPet/protocol";
import type { SetSystem } from "@/advance/sets/SetSystem";
import { iconPath } from "@/core/resources/iconPath";
import { getSkgmRSPartCost } from "../formulas/partCurves";
import { LIQI_SWITCH, LiqiPush, LiqiRequest } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    LIQI_INFO: [];
  }
}

/** The ritual vessels that are found where the pets of the mountains and seas live. */
export const liqiSystem: SetSystem = {
  name: "liqi",
  screen: SEA_PET_FRAME,
  switchId: LIQI_SWITCH,
  types: { piece: 320, set: 321 },
  push: LiqiPush.info,
  event: "LIQI_INFO",
  request: LiqiRequest.raise,
  key: { piece: (part) => `grd_${part}`, set: (suit) => `star_${suit}` },
  starCost: getSkgmRSPartCost,
  // Attributes grow in proportion to the star: a value of 10 gives 30 at star 3, and nothing at
  // star 0.
  pieceAttr: (value, star) => value * star,
  art: { set: iconPath("liqi/suit") },
  texts: { piece: "liqi_part", attrTitle: "liqi_attrs" },
  flanked: true,
};
