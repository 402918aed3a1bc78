import type { Player } from "@sandbox/server/runtime";
import { EXP_PER_ITEM } from "@/advance/shared/rules/curves";
import { CommonPush } from "@/core/common/protocol";

/** What a portion's exp is multiplied by when its luck lies below a mark. On average luck adds a tenth. */
const CRITS = [
  { below: 0.065, factor: 2 },
  { below: 0.074, factor: 3 },
  { below: 0.076, factor: 5 },
  { below: 0.077, factor: 10 },
];

/**
 * The exp of so much food. It is taken in portions, each with its own luck, so that feeding all at once is no worse than
 * tapping. The crits are told together.
 */
export function feed(player: Player, masType: number, items: number, portion: number): number {
  const crits: number[] = [];
  let exp = 0;
  for (let left = items; left > 0; left -= portion) {
    const luck = player.world.random();
    const crit = CRITS.find(({ below }) => luck < below);
    if (crit) crits.push(crit.factor);
    exp += Math.min(portion, left) * EXP_PER_ITEM * (crit?.factor ?? 1);
  }
  if (crits.length > 0) player.push(CommonPush.upgradeCrit, { masType, crits });
  return exp;
}
