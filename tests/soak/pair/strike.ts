/*
 * Turns the latest node push into one attack worth v against each node with an id, or sends
 * nothing if there is none.
 */
import { MapPush, MapRequest } from "@/world/map/protocol";
import type { Side } from "./Side";

/** Strikes whatever stands before the player. */
export function strike(me: Side, v: number): void {
  const foes = me.last(MapPush.nodes)?.flatMap((node) => (node?.id ? { id: node.id, v } : [])) ?? [];
  if (foes.length > 0) me.ask(MapRequest.attack, 0, 0, [{ u: 0, l: foes }]);
}
