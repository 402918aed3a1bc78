import { TemplateManager } from "@/core/config/TemplateManager";
import { PER_MILLE } from "@/core/utils/shares";
import { windowsOf } from "../campaign/schedule";
import type { DamageStep } from "../modes/steps/damageSteps";

/** Seconds before a player who has left a world boss may come back. */
export const EXIT_WAIT = 30;

/** The rebirth grades that share a prize. */
export const GRADES_PER_PREVIEW = 3;

const rowsIn = (name: string): string[][] =>
  TemplateManager.getConfigText(name)
    .split("|")
    .flatMap((row) => (row ? [row.split(",")] : []));

/** When each of the day's bosses is here. */
export const adventWindows = () => windowsOf(rowsIn("world_boss_time").map((row) => row.map(Number)));

/** Each reward asks for more damage than a share of the boss's life. */
export function adventSteps(life: number): DamageStep[] {
  return rowsIn("world_boss_award").map(([rate, goods = ""]) => ({
    target: Math.floor((life * Number(rate)) / PER_MILLE) + 1,
    goods,
  }));
}

/** The preview key of what a fallen boss gives to players of this rebirth grade. */
export function adventPrize(grade: number): string {
  const keys = rowsIn("AKBOSS_PRE").flat();
  const place = Math.floor((Math.max(1, grade) - 1) / GRADES_PER_PREVIEW);
  return keys[Math.min(place, keys.length - 1)] ?? "";
}
