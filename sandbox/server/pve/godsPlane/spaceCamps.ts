/*
 * Sets up the camps of the gods' space on the shared outputCamps, which keeps their progress and
 * does the fighting, collecting and sweeping. The whole progress is sent at login and on each new
 * day.
 */
import { ensureOpen } from "@sandbox/server/core/switches";
import { arg, defineServerFeature, on, type Player } from "@sandbox/server/runtime";
import { CampType } from "@/pve/campaign/camps";
import { PlaneSwitch } from "@/pve/godsPlane/protocol";
import { CLEARED_CAMPS, SpaceArea, SpaceOp, SpacePush, SpaceRequest } from "@/pve/godsSpace/protocol";
import { OutputCamps } from "@/pve/outputCamps/rules";
import { outputCamps } from "../outputCamps";

const camps = outputCamps({
  name: "godsSpace",
  type: CampType.GodsSpace,
  switchOf: () => PlaneSwitch.GodsSpace,
  // The clock is handed over as a function, so the time is read when it is needed and not fixed
  // when the object is made.
  camps: (player, progress) => new OutputCamps(CampType.GodsSpace, progress, () => player.second),
  push: (player, progress) => player.push(SpacePush.expedition, progress),
});

export const spaceCampsOf = (player: Player): OutputCamps => camps.campsOf(player);

export default defineServerFeature({
  bossModes: { [CampType.GodsSpace]: camps.mode },
  requests: [
    on(SpaceRequest.expedition, [SpaceOp.Collect, arg.oneOf(Object.values(SpaceArea))], (player, _op, area) => {
      // Collecting has a switch of its own, apart from the one given to the camps above.
      ensureOpen(player, PlaneSwitch.GodsSpaceOutput);
      camps.collect(player, area);
    }),
    on(SpaceRequest.expedition, [SpaceOp.Sweep, arg.count], (player, _op, campId) => camps.sweep(player, campId)),
  ],
  conditions: { [CLEARED_CAMPS]: (player) => spaceCampsOf(player).getFinishCampNum(SpaceArea.First) },
  onNewDay: camps.send,
  onLogin: camps.send,
});
