import { TemplateManager } from "@/core/config/TemplateManager";
import type { SpeedChange } from "@/core/ui/plugins/TrundlePlugin";
import { type DrawPool, parsePools } from "@/draw/shared/prizes";
import { LuckyPage } from "./protocol";

export const CELLS = 12;

/** The configuration value with the ring of a page: twelve pools of one goods each. */
export const ringName = (page: LuckyPage): string => `LUCKY_DRAW_${page}`;

export const ringOf = (page: LuckyPage): DrawPool[] => parsePools(TemplateManager.getConfigText(ringName(page)));

/** The privilege card that a page asks for, if any. */
export const cardOf = (page: LuckyPage): number => (page > LuckyPage.Recharge ? page - 1 : 0);

/** The highlight runs one more lap than it has to, and slows down over the last fifteen steps. */
export function runSpeed(base: readonly SpeedChange[], from: number, target: number): SpeedChange[] {
  const end = ((target - from + CELLS) % CELLS) + CELLS;
  return [...base, [end - 15, 2], [end - 13, 5], [end - 11, 10], [end - 6, 20]];
}
