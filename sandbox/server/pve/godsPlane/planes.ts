import { type Player, playerRecord } from "@sandbox/server/runtime";
import { emptyPlaneRecords, GodsPlane } from "@/pve/godsPlane/GodsPlane";
import { type PlaneFacet, PlanePush } from "@/pve/godsPlane/protocol";

const records = playerRecord("godsPlane", emptyPlaneRecords);

/** Change the records of the plane in place. */
export const planeOf = (player: Player): GodsPlane => new GodsPlane(records.of(player));

export function pushPlane<Facet extends PlaneFacet>(player: Player, facet: Facet): void {
  player.push(PlanePush[facet], records.of(player)[facet]);
}
