/*
 * Decides whether a function is enabled in the world and whether it is open to a player. The table
 * gives the default, a game master's order replaces it, and the player's own progress is asked
 * last. Other features call the checks, while clients get the list of disabled functions at login
 * and again after each order.
 */
import {
  arg,
  defineServerFeature,
  gmCommand,
  Order,
  type Player,
  type World,
  worldRecord,
} from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { SwitchPush } from "@/core/switches/protocol";
import { hasReachedFunction } from "@/core/switches/rules";
import { conditionTest } from "./conditions";
import { refuseWithTip } from "./notices";

/** What game masters have ordered, by switch id. It overrides the table. */
const orders = worldRecord("switches", (): Record<number, boolean> => ({}));

export function isEnabled(world: World, switchId: number): boolean {
  // An order of `false` counts as well, since `??` falls through only when there is none. An id
  // with neither order nor table row is enabled.
  return orders.of(world)[switchId] ?? !TemplateManager.getSwitchObjById(switchId)?.disabled;
}

/** The server's `SwitchHelps.isopen`. */
export function isOpen(player: Player, switchId: number): boolean {
  return isEnabled(player.world, switchId) && hasReachedFunction(switchId, conditionTest(player));
}

/** Refuses the request, with a tip, unless the function is open to the player. */
export function ensureOpen(player: Player, switchId: number): void {
  // Asked first because a disabled function is not open either, and would otherwise get the tip
  // for a locked one.
  if (!isEnabled(player.world, switchId)) refuseWithTip("switch_disabled");
  if (!isOpen(player, switchId)) refuseWithTip("switch_locked");
}

function switchStates(world: World): { disabled: number[] } {
  // Joins both sources, so that an order for an id outside the table is listed too.
  const known = Object.keys({ ...TemplateManager.getTable("switchtemp"), ...orders.of(world) }).map(Number);
  return { disabled: known.filter((switchId) => !isEnabled(world, switchId)) };
}

function order({ world }: Player, switchId: number, enabled: boolean): void {
  // Stored before the broadcast, which reads the orders anew.
  orders.of(world)[switchId] = enabled;
  world.broadcast(SwitchPush.switches, switchStates(world));
}

export default defineServerFeature({
  order: Order.Early,
  onLogin: (player) => player.push(SwitchPush.switches, switchStates(player.world)),
  gm: {
    disable: gmCommand("关闭功能 <开关Id>", [arg.count], (player, switchId) => order(player, switchId, false)),
    enable: gmCommand("开启功能 <开关Id>", [arg.count], (player, switchId) => order(player, switchId, true)),
  },
});
