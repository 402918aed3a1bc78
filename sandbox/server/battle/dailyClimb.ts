import { type Player, playerRecord, type ServerFeature, when } from "@sandbox/server/runtime";
import { mapLeft } from "../world/maps";
import { fightOf } from "./bossRoom/Room";

/** The type of the camp in which yesterday's climb still goes on. */
const outlasted = playerRecord("outlastedClimb", (): { type?: number } => ({}));

/** The climbs of these camps begin anew every day; one that is going on at midnight, as soon as the player leaves. */
export function dailyClimb<T extends number>(types: readonly T[], begin: (player: Player, type: T) => void) {
  const endOutlasted = (player: Player): void => {
    const ended = types.find((type) => type === outlasted.of(player).type);
    if (ended === undefined) return;
    outlasted.reset(player);
    begin(player, ended);
  };
  return {
    onNewDay(player) {
      for (const type of types) {
        if (fightOf(player)?.room.sceneType === type) outlasted.of(player).type = type;
        else begin(player, type);
      }
    },
    /** Nobody leaves a server that is killed. */
    onLogin: endOutlasted,
    listeners: [when(mapLeft, endOutlasted)],
  } satisfies ServerFeature;
}
