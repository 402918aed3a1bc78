/*
 * Works out how a player's figure looks and tells the client and other features when that changes.
 * The look is derived on demand from the worn equipment and the stored choices, so there is no
 * merged copy to keep up to date.
 */
import { defineServerFeature, Order, type Player, playerRecord, serverEvent, when } from "@sandbox/server/runtime";
import { BagType } from "@/core/goods/BagType";
import { equipmentLook } from "@/core/goods/equipmentLook";
import { type PlayerModel, PlayerPush } from "@/core/player/protocol";
import { stacksIn } from "../goods/stacks";
import { wornChanged } from "../goods/wearing";

/** The models that the player has chosen. They hide those of the equipment. */
const chosenLooks = playerRecord("look", (): PlayerModel => ({}));

export const lookChanged = serverEvent();

/** The models that the player's figure wears, by part. */
export function lookOf(player: Player): Readonly<PlayerModel> {
  const worn = stacksIn(player, BagType.WornEquipment).map(({ tid }) => tid);
  // The later spread wins for each part: a part without a choice keeps the model of the equipment.
  return { ...equipmentLook(worn), ...chosenLooks.of(player) };
}

export function wearPart(player: Player, part: string, model: string): void {
  const look = chosenLooks.of(player);
  // Choosing the same model again ends here, without a push or an event.
  if (look[part] === model) return;
  look[part] = model;
  // The look is sent before the commit, when the request's other changes to equipment or choices
  // are in place too.
  player.beforeCommit(showNewLook);
}

function showNewLook(player: Player): void {
  sendLook(player);
  lookChanged.emit(player);
}

function sendLook(player: Player): void {
  player.push(PlayerPush.model, lookOf(player));
}

export default defineServerFeature({
  order: Order.Early,
  onLogin: sendLook,
  listeners: [when(wornChanged, (player, bag) => bag === BagType.WornEquipment && player.beforeCommit(showNewLook))],
});
