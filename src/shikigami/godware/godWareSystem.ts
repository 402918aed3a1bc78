import { getSkgmRSPartCost } from "@/advance/formulas/partCurves";
import type { SetSystem } from "@/advance/sets/SetSystem";
import { iconPath } from "@/core/resources/iconPath";
import { UIConst } from "@/core/ui/UIConst";
import { GOD_WARE_SWITCH, GodWarePush, GodWareRequest, GodWareType } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** With the god ware that has gained a star, or 0. */
    GODWARE_INFOUPDATE: [ware?: number];
  }
}

/** The god wares of the elements. Each wakes star by star; those of one element form a suit. */
export const godWareSystem: SetSystem = {
  name: "godware",
  screen: UIConst.SHIKIGAMI,
  switchId: GOD_WARE_SWITCH,
  types: { piece: GodWareType.Ware, set: GodWareType.Suit },
  push: GodWarePush.info,
  event: "GODWARE_INFOUPDATE",
  request: { piece: GodWareRequest.step, set: GodWareRequest.suitStep },
  key: { piece: (ware) => `star_${ware}`, set: (suit) => `grp_${suit}`, power: (sonType) => `cap_${sonType}` },
  starCost: getSkgmRSPartCost,
  pieceAttr: (value, star) => value * star,
  art: { set: iconPath("godware/suit") },
  texts: { piece: "godware_piece", attrTitle: "godware_attrs" },
  flanked: true,
};
