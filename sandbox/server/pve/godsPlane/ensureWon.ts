import { ensureOpen } from "@sandbox/server/core/switches";
import { ensure, type Player } from "@sandbox/server/runtime";
import { PlaneSwitch } from "@/pve/godsPlane/protocol";
import { planeOf } from "./planes";

/** Refuses what only a player who has won Athena may do. */
export function ensureWon(player: Player): void {
  ensureOpen(player, PlaneSwitch.Athena);
  ensure(planeOf(player).checkGoddessAct(PlaneSwitch.Athena), "she has not been won");
}
