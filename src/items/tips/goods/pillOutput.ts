import { App } from "@/core/App";
import type { GoodsTemp } from "@/core/config/rows";
import { ConsumableType, PillKind, sonTypeOf } from "@/core/goods/goodsKinds";
import { worldOutputSlot } from "../tipSlots";

const MINUTES_PER_HOUR = 60;

/** What so many output pills give the player now; nothing for other goods. */
export function pillOutput({ tid, p1: kind, p2: minutes = 0 }: GoodsTemp, count: number): number | undefined {
  const hourly = sonTypeOf(tid) === ConsumableType.Pill ? hourlyOutput(kind) : undefined;
  return hourly === undefined ? undefined : Math.floor((hourly * minutes * count) / MINUTES_PER_HOUR);
}

function hourlyOutput(kind: number | undefined): number | undefined {
  const world = worldOutputSlot.get();
  const { sections } = App.playerVo;
  if (kind === PillKind.Gold) return world?.chapterOutputGold(sections, world.getGoldUpRate());
  if (kind !== PillKind.Experience) return undefined;
  const ownRate = App.player.playerAttrsInfo.gpimprate;
  return world?.chapterOutputExp(sections, world.getExpUpRate() + ownRate, world.getExpDanUpRate());
}
