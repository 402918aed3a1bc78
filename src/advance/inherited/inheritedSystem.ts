import type { SetSystem } from "@/advance/sets/SetSystem";
import { iconPath } from "@/core/resources/iconPath";
import { getSkgmRSPartCost } from "../formulas/partCurves";
import { INHERITED_SWITCH, InheritedPush, InheritedRequest } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    INHERITED_UPDATE: [];
  }
}

/** What the old masters have left: parts that are studied, and a skill that is claimed as they reach its thresholds. */
export const inheritedSystem: SetSystem = {
  name: "inherited",
  screen: "ChengFoFrame",
  switchId: INHERITED_SWITCH,
  types: { piece: 31147, set: 216 },
  push: InheritedPush.info,
  event: "INHERITED_UPDATE",
  request: InheritedRequest.raise,
  key: { piece: (part) => `grd_${part}`, set: (skill) => `grp_${skill}` },
  starCost: getSkgmRSPartCost,
  pieceAttr: (value, star) => value * star,
  art: { set: iconPath("inherited/skill") },
  texts: { piece: "inherited_part", attrTitle: "inherited_attrs" },
  flanked: true,
};
