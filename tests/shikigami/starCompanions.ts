import type { Player } from "@sandbox/server/runtime";
import { recordsChanged, shikigami } from "@sandbox/server/shikigami/shikigami";

const TOP_STAR = 10;

/** Gives every companion that the player owns all its stars, or so many. */
export function starCompanions(player: Player, star = TOP_STAR): void {
  const { upstarInfo } = shikigami.of(player);
  for (const card of Object.keys(upstarInfo)) upstarInfo[Number(card)] = star;
  recordsChanged(player, "upstarInfo");
}
