import type { Player } from "@sandbox/server/runtime";
import { EXP_PER_ITEM } from "@/advance/shared/rules/curves";
import { CommonPush } from "@/core/common/protocol";

const CRIT = { chance: 0.1, factor: 2 } as const;

/**
 * The exp of so much food. It is taken in portions, each with its own luck, so that feeding all at once is no worse than
 * tapping. The crits are told together.
 */
export function feed(player: Player, masType: number, items: number, portion: number): number {
  const crits: number[] = [];
  let exp = 0;
  for (let left = items; left > 0; left -= portion) {
    const isCrit = player.world.random() < CRIT.chance;
    if (isCrit) crits.push(CRIT.factor);
    exp += Math.min(portion, left) * EXP_PER_ITEM * (isCrit ? CRIT.factor : 1);
  }
  if (crits.length > 0) player.push(CommonPush.upgradeCrit, { masType, crits });
  return exp;
}
