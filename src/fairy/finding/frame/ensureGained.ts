import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Language } from "@/core/text/Language";
import { fairyRow } from "../rules/fairies";

/** Whether the player has the fairy to whom a page belongs. If not, a tip names her. Ask it before a page's control acts. */
export function ensureGained(fairy: number): boolean {
  if (App.ff.getStarGrade(fairy) > 0) return true;
  const name = fairyRow(fairy)?.name;
  if (name) showTip("ff_23", name);
  return false;
}

/** A page whose button waits for something else as well says so below that, while the player lacks its fairy. */
export const withFairyWanted = (text: string, fairy: number): string =>
  App.ff.getStarGrade(fairy) > 0 ? text : `${text}\n${Language.getString("ff_23", fairyRow(fairy)?.name ?? "")}`;
