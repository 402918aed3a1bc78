import { ensure, type Player, playerRecord, type ServerFeature, when } from "@sandbox/server/runtime";
import { type GoodsAmount, mergeGoods } from "@/core/goods/goodsList";
import type { CampTemp } from "@/pve/campaign/camps";
import { powerOf } from "../core/player/power";
import { mapLeft } from "../world/maps";
import { isFightingIn } from "./bossRoom/Room";
import { clearFloor, clearOnVisit, type FloorCamp, topOf } from "./floorCamp";

/** A floor that asks for so small a share of the player's power is not worth a fight. */
const EASY_SHARE = 0.45;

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
        if (isFightingIn(player, type)) outlasted.of(player).type = type;
        else begin(player, type);
      }
    },
    /** Nobody leaves a server that is killed. */
    onLogin: endOutlasted,
    listeners: [when(mapLeft, endOutlasted)],
  } satisfies ServerFeature;
}

/** Leads a visit to the first floor that is worth a fight. The last one always is. */
export function passEasyFloors(player: Player, camp: FloorCamp, temp: CampTemp): void {
  const isNextEasy = () => {
    const next = camp.cleared(player, temp) + 1;
    return next < topOf(camp, temp) && camp.power(temp, next) <= EASY_SHARE * powerOf(player);
  };
  while (isNextEasy()) clearOnVisit(player, camp, temp);
}

/** Clears again, without a fight, what is left of the floors up to the best one of earlier climbs. */
export function sweepClimb(player: Player, camp: FloorCamp, temp: CampTemp, best: number): GoodsAmount[] {
  ensure(camp.cleared(player, temp) < best, "nothing to sweep");
  const awards: GoodsAmount[] = [];
  while (camp.cleared(player, temp) < best) awards.push(...clearFloor(player, camp, temp));
  return mergeGoods(awards);
}
