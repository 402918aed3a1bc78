/*
 * Describes the enlivener's equipment for the shared set code, under the same switch and screen as
 * the enlivener's cards.
 */
import type { SetSystem } from "@/advance/sets/SetSystem";
import { modelUpStar } from "@/advance/shared/rules/curves";
import { IconManager } from "@/core/resources/IconManager";
import { enlivenerSystem } from "./enlivenerSystem";
import { getEnlivenerEquipUpAttr } from "./getEnlivenerEquipUpAttr";
import { EnlivenerPush, EnlivenerRequest, EnlivenerType } from "./protocol";

/**
 * `key` has to spell the keys as the pushed record does: piece 3 is found under `star_3` and set 2
 * under `grd_2`. Pieces and sets share one request, told apart by its `type` argument.
 */
export const equipSystem: SetSystem = {
  name: "enlivenerEquip",
  switchId: enlivenerSystem.switchId,
  screen: enlivenerSystem.screen,
  types: { piece: EnlivenerType.piece, set: EnlivenerType.set },
  push: EnlivenerPush.equip,
  event: "ENLIVENER_EQUIP",
  request: EnlivenerRequest.raiseEquip,
  key: { piece: (piece) => `star_${piece}`, set: (set) => `grd_${set}` },
  starCost: modelUpStar,
  pieceAttr: getEnlivenerEquipUpAttr,
  art: { set: IconManager.getEnlivenerCard },
  texts: { piece: "enlivener_piece", attrTitle: "fairyroad15" },
};
