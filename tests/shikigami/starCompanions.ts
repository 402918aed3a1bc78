import type { Player } from "@sandbox/server/runtime";
import { recordsChanged, shikigami } from "@sandbox/server/shikigami/shikigami";

const TOP_STAR = 10;

/** Gives every companion that the player owns all its stars. */
export function starCompanions(player: Player): void {
  const { upstarInfo } = shikigami.of(player);
  for (const card of Object.keys(upstarInfo)) upstarInfo[Number(card)] = TOP_STAR;
  recordsChanged(player, "upstarInfo");
}
