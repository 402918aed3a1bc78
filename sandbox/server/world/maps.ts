import {
  arg,
  defineServerFeature,
  gmCommand,
  on,
  type Player,
  refuse,
  serverEvent,
  sessionRecord,
} from "@sandbox/server/runtime";
import { Refusal } from "@sandbox/server/runtime/api/refuse";
import { CommonPush } from "@/core/common/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { ExitReason, MapPush, MapRequest } from "@/world/map/protocol";
import { type MapTemp, SceneType } from "@/world/map/rules";
import { refuseWithTip } from "../core/notices";

/** A connection begins on the chapter map, which needs no entry here. */
const whereabouts = sessionRecord("whereabouts", (): { map?: MapTemp } => ({}));

/** The client shows this map, and its controller listens. Any refusal of a listener turns the player away. */
export const mapEntered = serverEvent<[map: MapTemp]>();
/**
 * Whatever fight the player was in is over for now. There is no map when that fight was on the chapter map. Whoever has
 * lost his link did not mean to leave, and a mode may let him back in.
 */
export const mapLeft = serverEvent<[map: MapTemp | undefined, hasLostLink: boolean]>();

/** The mode's map that the player is on; nothing on the chapter map. */
export function mapOf(player: Player): MapTemp | undefined {
  return whereabouts.of(player).map;
}

/** For what can't be done on a map of these types, as a fight there rests on it. */
export function ensureAway(player: Player, ...sceneTypes: readonly number[]): void {
  if (sceneTypes.includes(mapOf(player)?.type ?? SceneType.Chapter)) refuseWithTip("scene_leave_first");
}

/** Everybody on a mode's map. */
export function playersOn(world: Player["world"], mapId: number): Player[] {
  return world.onlinePlayers().filter((player) => mapOf(player)?.id === mapId);
}

/** Turns the player away from a map that the client already shows: without a word, unless the `ExitReason` has a notice. */
export function refuseEntry(reason: string, exit = ExitReason.Silent): never {
  return refuse(reason, MapPush.forcedExit, { t: exit });
}

/**
 * The same where the fight has ended while the player was on the way.
 * @param forget Ends what still binds him to it.
 */
export function refuseLateEntry(reason: string, forget?: (player: Player) => void): never {
  return refuse(reason, MapPush.forcedExit, { t: ExitReason.Silent }, (player) => {
    forget?.(player);
    player.push(CommonPush.tip, { key: "foe_gone" });
  });
}

/** Ends the player's stay, with the notice that belongs to the `ExitReason`. */
export function forceExit(player: Player, reason = ExitReason.Ended): void {
  leaveMap(player);
  player.push(MapPush.forcedExit, { t: reason });
}

/** The same for somebody who no longer belongs on a map where others fight on. */
export const expel = (player: Player): void => forceExit(player, ExitReason.Dismissed);

function leaveMap(player: Player, hasLostLink = false): void {
  const map = mapOf(player);
  whereabouts.reset(player);
  mapLeft.emit(player, map, hasLostLink);
}

/** Whoever cannot pay, say, would otherwise stay on an empty map. */
function enterOrReturn(player: Player, mapId: number): void {
  try {
    enterMap(player, mapId);
  } catch (error) {
    if (!(error instanceof Refusal) || error.answer?.[0] === MapPush.forcedExit) throw error;
    throw new Refusal(error.message, error.answer, (refused) => {
      error.show?.(refused);
      refused.push(MapPush.forcedExit, { t: ExitReason.Silent });
    });
  }
}

function enterMap(player: Player, mapId: number): void {
  const map = TemplateManager.getRow("maptemp", mapId) ?? refuseEntry("no such map");
  leaveMap(player);
  if (map.type !== SceneType.Chapter) whereabouts.of(player).map = map;
  mapEntered.emit(player, map);
  player.push(MapPush.entered, { mapId });
}

export default defineServerFeature({
  requests: [on(MapRequest.enter, [arg.count], enterOrReturn), on(MapRequest.exit, [], (player) => leaveMap(player))],
  gm: { leavemap: gmCommand("离开当前地图", [], (player) => forceExit(player)) },
  onLogout: (player) => leaveMap(player, true),
});
