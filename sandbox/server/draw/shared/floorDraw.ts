import type { Player } from "@sandbox/server/runtime";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { PER_MILLE } from "@/core/utils/shares";
import { floorOdds, floorsOf } from "@/draw/shared/floors";
import type { DrawTypeInfo } from "@/draw/shared/protocol";
import { type Drawn, GRAND_LUCK } from "./drawPrizes";

export interface FloorRecord {
  /** From 1. */
  floor: number;
  /** By floor: the places, from 1, whose grand prizes have been won. */
  won: Record<number, number[]>;
  /** The draws since the last grand prize. */
  misses: number;
}

export const newFloorRecord = (): FloorRecord => ({ floor: 1, won: {}, misses: 0 });

/** The grand prizes that the player's floor still holds. */
export function grandPrizesLeft(type: number, { floor, won }: FloorRecord): { prize: GoodsAmount; place: number }[] {
  const { grand = [] } = floorsOf(type)[floor - 1] ?? {};
  return grand.flatMap((prize, index) => (won[floor]?.includes(index + 1) ? [] : { prize, place: index + 1 }));
}

/** Draws once. The last grand prize of a floor opens the next; behind the last floor only ordinary ones are left. */
export const drawOnFloor =
  (type: number, recordOf: (player: Player) => FloorRecord) =>
  (player: Player, info: DrawTypeInfo): Drawn => {
    const record = recordOf(player);
    const { chance, guarantee } = floorOdds(type);
    const { world } = player;
    const floors = floorsOf(type);
    const left = grandPrizesLeft(type, record);
    info.total = (info.total ?? 0) + 1;
    record.misses++;
    const isCertain = record.misses >= guarantee;
    const grand = isCertain || world.random() * PER_MILLE < chance ? world.pick(left) : undefined;
    if (!grand) {
      const prize = world.pick(floors[record.floor - 1]?.ordinary ?? []);
      if (!prize) throw new Error(`Floor ${record.floor} of draw ${type} has no prizes`);
      return { ...prize, luck: 0, isCertain: false };
    }
    record.misses = 0;
    record.won[record.floor] = [...(record.won[record.floor] ?? []), grand.place];
    if (left.length === 1) record.floor = Math.min(record.floor + 1, floors.length);
    return { ...grand.prize, luck: GRAND_LUCK, isCertain };
  };
