import { refreshTasks } from "@sandbox/server/guide/tasks/taskBook";
import { type Player, playerRecord, serverEvent } from "@sandbox/server/runtime";
import { emptyPlaneRecords, GodsPlane } from "@/pve/godsPlane/GodsPlane";
import { type PlaneFacet, PlanePush } from "@/pve/godsPlane/protocol";

const records = playerRecord("godsPlane", emptyPlaneRecords);

/** The player has opened an area of the plane. */
export const areaOpened = serverEvent();

/** Change the records of the plane in place. */
export const planeOf = (player: Player): GodsPlane => new GodsPlane(records.of(player));

/** Tells the client, and the tasks that ask how far the player has come. */
export function pushPlane<Facet extends PlaneFacet>(player: Player, facet: Facet): void {
  player.push(PlanePush[facet], records.of(player)[facet]);
  refreshTasks(player);
}
