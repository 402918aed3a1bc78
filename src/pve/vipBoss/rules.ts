import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import type { CampTemp } from "../campaign/camps";
import "./protocol";

/** In seconds of the day; without hours they are never there. */
export function vipHours(): { opens: number; closes: number } {
  const [opens = 0, closes = 0] = ConfigManager.instance.getDataByName(ConfigConst.VIP_BOSS_OPEN) ?? [];
  return { opens, closes };
}

/** Neither of the two seconds themselves belongs to the hours. */
export function areVipBossesOut(secondOfDay: number): boolean {
  const { opens, closes } = vipHours();
  return opens < secondOfDay && secondOfDay < closes;
}

/** Whoever has beaten a boss before and meets its condition at the value of `sp4` need not fight it again. */
export function canSweepVip(
  { con = 0, sp4 }: CampTemp,
  wins: number,
  isReached: (type: number, value: number) => boolean,
): boolean {
  return wins > 0 && sp4 !== undefined && isReached(con, Number(sp4));
}
