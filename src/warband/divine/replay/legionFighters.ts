import { App } from "@/core/App";
import { FighterKind } from "../protocol";

/** Who stands for the player's legion, the strongest last: its companions or, without any, its phantom gods. */
export function legionFighters(most: number): { mtype: number; stype: number }[] {
  const companions = App.dem.getFightList(FighterKind.Companion);
  const kind = companions.length > 0 ? FighterKind.Companion : FighterKind.Phantom;
  const power = (card: number) => App.shikigami.getStarCapByType(card);
  return [...App.dem.getFightList(kind)]
    .sort((a, b) => power(b) - power(a))
    .slice(0, most)
    .reverse()
    .map((stype) => ({ mtype: kind, stype }));
}
