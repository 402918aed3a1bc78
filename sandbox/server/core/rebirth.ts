/*
 * Stores a player's rebirth grade and stage, sends them at login and after a change, and answers
 * conditions that ask for the grade.
 */
import { arg, defineServerFeature, gmCommand, type Player, playerRecord, serverEvent } from "@sandbox/server/runtime";
import { ConditionType } from "@/core/conditions/ConditionType";
import { PlayerPush } from "@/core/player/protocol";
import { profileOf, updateProfile } from "./player/profile";

/** The rebirth grade, and the stage that it belongs to. */
export const rebirth = playerRecord("rebirth", () => ({ grade: 0, turnupNum: 0 }));

export const reborn = serverEvent<[grade: number]>();

/**
 * Also copies the grade into the profile, but only when it differs, so an ordinary login causes no
 * extra profile update.
 */
function sendRebirth(player: Player): void {
  const record = rebirth.of(player);
  player.push(PlayerPush.revolveLife, record);
  // The profile holds what others see of the player.
  if (profileOf(player).relife !== record.grade) updateProfile(player, { relife: record.grade });
}

export function setRebirth(player: Player, grade: number, turnupNum: number): void {
  // The record is written first, because `sendRebirth` and listeners to `reborn` may read it.
  Object.assign(rebirth.of(player), { grade, turnupNum });
  sendRebirth(player);
  reborn.emit(player, grade);
}

export default defineServerFeature({
  conditions: { [ConditionType.Rebirth]: (player) => rebirth.of(player).grade },
  onLogin: sendRebirth,
  gm: {
    rebirth: gmCommand("设置转生 <等级> <转数>", [arg.natural, arg.natural], setRebirth),
  },
});
