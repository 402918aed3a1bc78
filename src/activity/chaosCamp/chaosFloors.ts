import { App } from "@/core/App";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { previewGoods } from "@/core/goods/goodsList";
import { sequence } from "@/core/utils/lists";
import { guardOf } from "@/pve/modes/floors/rules";
import type { FunnyVo } from "../model/FunnyVo";
import { ChaosGoods, campOfFloor, chaosGuard, chaosLife, godForceToKill } from "./rules";

export const FloorState = { Ahead: 0, Current: 1, Beaten: 2 } as const;
export type FloorState = (typeof FloorState)[keyof typeof FloorState];

/** One floor as the camp's page lists it. */
export interface ChaosFloor {
  floor: number;
  state: FloorState;
  name: string;
  head: number;
  curHp: number;
  maxHp: number;
  rewards: GoodsAmount[];
  /** The god force that fells its boss without a fight. */
  godForce: number;
}

const ROWS = 6;

/** The floor to fight now, and those after it. Only the first can have been wounded. */
export function chaosFloors({ actData }: FunnyVo): ChaosFloor[] {
  const { floor: cleared = 0, boss } = actData.p5;
  return sequence(ROWS, cleared + 1).map((floor, index) => {
    const guard = guardOf(chaosGuard(floor));
    const maxHp = chaosLife(floor);
    const curHp = index === 0 ? Math.max(0, maxHp - (boss?.wounds ?? 0)) : maxHp;
    const present = curHp > 0 ? FloorState.Current : FloorState.Beaten;
    return {
      floor,
      curHp,
      maxHp,
      name: guard?.name ?? "",
      head: guard?.head ?? 1,
      state: index === 0 ? present : FloorState.Ahead,
      rewards: previewGoods(campOfFloor(floor)?.pre),
      godForce: godForceToKill(floor),
    };
  });
}

export const hasTicket = (): boolean => App.goods.getCountByTId(ChaosGoods.ticket) > 0;

/** A floor's reward waits, or a boss and a ticket for it. */
export function checkChaosCampRed(activity: FunnyVo): boolean {
  const [current] = chaosFloors(activity);
  return current?.state === FloorState.Beaten || (activity.isProcessing && hasTicket());
}
