/*
 * Ends all of the target's active buffs of one class and adds their number to its tally for that
 * class.
 */
import type { BuffEffect } from "../BuffActiveUtils";
import { BuffClass } from "../buffKinds";

/** Takes every buff of a class off the target. */
function dispelEffect(buffClass: number): BuffEffect {
  return {
    active({ temp, target }) {
      if (!temp || !target) return false;
      const { attr } = target;
      // The matches are gathered first, so removing them cannot disturb the loop.
      const doomed = attr.listActiveBuffs().filter((buff) => buff.temp?.pnltype === buffClass);
      for (const buff of doomed) {
        // Set before the removal, because a doom's ending reads it to hold back its burst.
        buff.dispelled = true;
        attr.destoyActiveBuffByInfo(buff);
      }
      attr.pnlInfo[buffClass] = (attr.pnlInfo[buffClass] ?? 0) + doomed.length;
      return true;
    },
    invalid() {},
  };
}

export const BuffActive_161 = dispelEffect(BuffClass.Harmful);
export const BuffActive_162 = dispelEffect(BuffClass.Helpful);
