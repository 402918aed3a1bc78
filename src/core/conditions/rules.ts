import type { GiftPackTemp, PrivilegeTemp } from "../config/rows";
import type { PlayerRecord } from "../player/PlayerRecord";
import type { ConditionSubject } from "./addCondition";
import { ConditionType } from "./ConditionType";

/** The master type of the rows that open functions; their son type is the switch id. */
export const OPEN_CONDITIONS = 52;

/** Whether some player has reached a condition: the client has one such test, the server one for each player. */
export type ConditionTest = (type: number, value: number, row?: PrivilegeTemp, subject?: ConditionSubject) => boolean;

export interface RowCondition {
  type: number;
  value: number;
}

/** The progress values that are fields of the player record, which both sides have. */
export const recordProgress = {
  [ConditionType.Level]: "grade",
  [ConditionType.Charge]: "charge",
  [ConditionType.Vip]: "vip",
  [ConditionType.SuperVip]: "svip",
  [ConditionType.Chapter]: "chapter",
  [ConditionType.TotalCharge]: "charge",
} as const satisfies Record<number, keyof PlayerRecord>;

/** Of pairs of type and value, those that are set. */
function setConditions(...pairs: [type: number | undefined, value: number | undefined][]): RowCondition[] {
  return pairs.flatMap(([type, value = 0]) => (type ? [{ type, value }] : []));
}

export function conditionsOf(row: PrivilegeTemp): RowCondition[] {
  return setConditions(
    [row.condictionType, row.condictionValue],
    [row.condictionType1, row.condictionValue1],
    [row.condictionType2, row.condictionValue2],
  );
}

export function conditionsOfPack(pack: GiftPackTemp, skipFourth = false): RowCondition[] {
  return setConditions(
    [pack.type1, pack.value1],
    [pack.type2, pack.value2],
    [pack.type3, pack.value3],
    [skipFourth ? undefined : pack.type4, pack.value4],
  );
}

/** A row wants all of its conditions, so one without any is reached. */
export function isRowReached(row: PrivilegeTemp | undefined, test: ConditionTest): boolean {
  if (!row) return false;
  // One by one, as lists of them would be made hundreds of times a second.
  const holds = (type: number | undefined, value = 0) => !type || test(type, value, row);
  return (
    holds(row.condictionType, row.condictionValue) &&
    holds(row.condictionType1, row.condictionValue1) &&
    holds(row.condictionType2, row.condictionValue2)
  );
}

const FAIRY_ROAD_CONDITION = 9;
const COUNTED_TYPES: readonly number[] = [
  ConditionType.Level,
  ConditionType.Vip,
  ConditionType.SuperVip,
  ConditionType.Chapter,
  ConditionType.Realm,
  ConditionType.Rebirth,
  FAIRY_ROAD_CONDITION,
];

/** Whether a player who stood at `progress` would have reached the row's first condition. */
export function isReachByNumber(row: PrivilegeTemp | undefined, progress: number): boolean {
  return COUNTED_TYPES.includes(row?.condictionType ?? 0) && progress >= (row?.condictionValue ?? 0);
}
