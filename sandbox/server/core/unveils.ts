/*
 * Remembers which functions have been introduced to a player, and tells the client at login which
 * are still pending. Two requests lead to the same unveiling, which checks that the function is
 * open, records it and confirms it.
 */
import { arg, defineServerFeature, Order, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { PlayerRequest } from "@/core/player/protocol";
import { type OpenInfo, SwitchPush, SwitchRequest, Unveil } from "@/core/switches/protocol";
import { openConditionsOf } from "@/core/switches/rules";
import { updateProfile } from "./player/profile";
import { ensureOpen } from "./switches";

/** `all` also covers the functions that are added later. */
const unveils = playerRecord("unveils", () => ({ all: false, done: [] as number[] }));

/**
 * A function without an unveil and without conditions has nothing to introduce: it is never
 * pending and is left out of the login push.
 */
function hasUnveil(switchId: number): boolean {
  return Boolean(TemplateManager.getSwitchObjById(switchId)?.unveil) || openConditionsOf(switchId).length > 0;
}

export function isUnveilPending(player: Player, switchId: number): boolean {
  const { all, done } = unveils.of(player);
  return hasUnveil(switchId) && !all && !done.includes(switchId);
}

function openInfoOf(player: Player): OpenInfo {
  const switchIds = Object.keys(TemplateManager.getTable("switchtemp")).map(Number).filter(hasUnveil);
  return Object.fromEntries(switchIds.map((id) => [id, isUnveilPending(player, id) ? Unveil.Pending : Unveil.Done]));
}

function unveil(player: Player, switchId: number): void {
  // A repeated request ends here without a refusal, which also keeps ids from entering `done`
  // twice.
  if (!isUnveilPending(player, switchId)) return;
  // Has to come before the id is recorded, or a locked function would count as introduced.
  ensureOpen(player, switchId);
  unveils.of(player).done.push(switchId);
  player.push(SwitchPush.unveiled, [switchId]);
}

export default defineServerFeature({
  order: Order.Early,
  // The veteran needs no introductions, neither unveils nor guides.
  seedVeteran(player) {
    // A flag rather than a list of today's ids, so nothing needs adding when the table grows.
    unveils.of(player).all = true;
    updateProfile(player, { unguided: 1 });
  },
  onLogin: (player) => player.push(SwitchPush.openInfo, openInfoOf(player)),
  requests: [
    on(PlayerRequest.openFeature, [arg.count], unveil),
    on(SwitchRequest.openFunction, [null, arg.count], (player, _empty, switchId) => unveil(player, switchId)),
  ],
});
