import { defineServerFeature, Order, type Player, playerRecord, serverEvent } from "@sandbox/server/runtime";
import { type PlayerModel, PlayerPush } from "@/core/player/protocol";

const looks = playerRecord("look", (): PlayerModel => ({}));

export const lookChanged = serverEvent();

/** The models that the player's figure wears, by part. */
export function lookOf(player: Player): Readonly<PlayerModel> {
  return looks.of(player);
}

export function wearPart(player: Player, part: string, model: string): void {
  const look = looks.of(player);
  if (look[part] === model) return;
  look[part] = model;
  player.beforeCommit(sendLook);
  lookChanged.emit(player);
}

function sendLook(player: Player): void {
  player.push(PlayerPush.model, looks.of(player));
}

export default defineServerFeature({ order: Order.Early, onLogin: sendLook });
