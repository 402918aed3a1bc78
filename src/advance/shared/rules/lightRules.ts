import { UpgradeType } from "../UpgradeType";
import { rowOf } from "./upgradeRows";
import { AT_THE_TOP, allowed, NO_SUCH_THING, refused, type Verdict } from "./Verdict";

export interface CardId {
  masType: number;
  sonType: number;
}

export function cardOfLight(key: number): CardId | undefined {
  const light = rowOf(UpgradeType.LightUp, key);
  return light && { masType: Number(light.p1), sonType: Number(light.p2) };
}

/** A card can be lit once for each of its stars, as far as its row allows. */
export function lightVerdict(key: number, grade: number, starOf: (card: CardId) => number): Verdict {
  const light = rowOf(UpgradeType.LightUp, key);
  const card = cardOfLight(key);
  if (!light || !card) return NO_SUCH_THING;
  if (grade >= light.maxgrade) return AT_THE_TOP;
  return starOf(card) > grade ? allowed() : refused("advance_not_active");
}
