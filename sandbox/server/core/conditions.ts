/*
 * Answers how far a player has come with a condition, and whether that is enough for a privilege
 * row. Features each contribute measures by condition type; these are joined into one table, which
 * progressOf consults and conditionTest wraps for the shared rules. This feature itself
 * contributes the measures that come from the profile, the world's day and the power.
 */
import { defineServerFeature, type Features, type Player } from "@sandbox/server/runtime";
import type { ConditionSubject } from "@/core/conditions/addCondition";
import { ConditionType } from "@/core/conditions/ConditionType";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { type ConditionTest, isRowReached, recordProgress } from "@/core/conditions/rules";
import type { PrivilegeTemp } from "@/core/config/rows";
import { attributesOf, powerOf } from "./player/power";
import { profileOf } from "./player/profile";

type Progress = (player: Player, subject?: ConditionSubject, row?: PrivilegeTemp) => number;

/**
 * Adds a field to the runtime's interface by declaration merging, so that features can list
 * conditions without the runtime knowing of them.
 */
declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** A player's progress for each condition type that this feature measures. */
    conditions?: Readonly<Record<number, Progress>>;
  }
}

/**
 * Where two features measure the same type, the one earlier in the list wins, because the reversed
 * order lets it be assigned last. Features without conditions give undefined, which Object.assign
 * skips.
 */
const conditionsIn = (list: Features["list"]): Readonly<Record<number, Progress>> =>
  Object.assign({}, ...list.map(({ conditions }) => conditions).reverse());

/** Nothing for a type that no feature measures. */
export function progressOf(
  player: Player,
  type: number,
  subject?: ConditionSubject,
  row?: PrivilegeTemp,
): number | undefined {
  return player.world.features.derive(conditionsIn)[type]?.(player, subject, row);
}

/** The test that the shared rules take. */
export function conditionTest(player: Player): ConditionTest {
  return (type, value, row, subject) => {
    // The shared rules pass the row before the subject, and progressOf takes them the other way
    // round.
    const progress = progressOf(player, type, subject, row);
    // A type that nobody measures fails even for a value of 0.
    return progress !== undefined && progress >= value;
  };
}

/** Whether the player has reached all that a row asks for. Without a row, nobody has. */
export const meets = (player: Player, row: PrivilegeTemp | undefined): boolean =>
  isRowReached(row, conditionTest(player));

/**
 * Judges by the first row for the pair. If there is none, the answer is no.
 */
export const hasPrivilege = (player: Player, masterType: number, sonType: number): boolean =>
  meets(player, PrivilegeTempCate.instance.getTempByMasAndSonType(masterType, sonType)[0]);

const fromProfile = Object.entries(recordProgress).map(([type, field]): [string, Progress] => [
  type,
  (player) => profileOf(player)[field],
]);

export default defineServerFeature({
  conditions: {
    ...Object.fromEntries(fromProfile),
    // The entries from here on replace any from the profile that have the same type.
    [ConditionType.ServerDay]: (player) => player.world.openDay,
    [ConditionType.Power]: powerOf,
    [ConditionType.GodForce]: (player) => attributesOf(player).god_force,
  },
});
