/*
 * Works out what pills yield from the player's present hourly output. The result is undefined for
 * goods that are not output pills, but also while `worldOutputSlot` is empty, so callers must not
 * read it as zero.
 */
import { App } from "@/core/App";
import type { GoodsTemp } from "@/core/config/rows";
import { ConsumableType, PillKind, sonTypeOf } from "@/core/goods/goodsKinds";
import { pillYield } from "../rules";
import { worldOutputSlot } from "../tipSlots";

/** What so many output pills give the player now; nothing for other goods. */
export function pillOutput(pill: GoodsTemp, count: number): number | undefined {
  const hourly = sonTypeOf(pill.tid) === ConsumableType.Pill ? hourlyOutput(pill.p1) : undefined;
  // Compared with undefined because an hourly output of 0 is valid and yields 0.
  return hourly === undefined ? undefined : pillYield(pill, hourly, count);
}

function hourlyOutput(kind: number | undefined): number | undefined {
  const world = worldOutputSlot.get();
  const { sections } = App.playerVo;
  if (kind === PillKind.Gold) return world?.chapterOutputGold(sections, world.getGoldUpRate());
  if (kind !== PillKind.Experience) return undefined;
  const ownRate = App.player.playerAttrsInfo.gpimprate;
  return world?.chapterOutputExp(sections, world.getExpUpRate() + ownRate, world.getExpDanUpRate());
}
