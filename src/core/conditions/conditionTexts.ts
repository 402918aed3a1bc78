import type { PrivilegeTemp } from "../config/rows";
import { Language } from "../text/Language";
import { type ConditionText, checkReachByCondType, conditionTypes } from "./addCondition";
import { conditionsOf } from "./rules";

const AND = "public255";
const OR = "imm83";
/** The endings "opens" and "unlocks", which a sentence needs only once. */
const ENDINGS = ["taskworld7", "public254"];
const ENDING_LENGTH = 2;

export function wording(text: ConditionText | undefined, value: number, row?: PrivilegeTemp): string {
  if (typeof text === "string") return Language.getString(text, value);
  return text?.(value, row) ?? "";
}

export function getCondDescByCond(type: number, value: number, row?: PrivilegeTemp): string {
  return wording(conditionTypes.get(type)?.text, value, row);
}

/** A row's own `desc` tells several conditions better than a built text, unless only some of them are to be told. */
export function getCondDescByTemp(row: PrivilegeTemp | undefined, unreachedOnly = false): string {
  if (!row) return "";
  const all = conditionsOf(row);
  const told = all.filter(({ type, value }) => !unreachedOnly || !checkReachByCondType(type, value, row));
  const built = join(
    told.map(({ type, value }) => getCondDescByCond(type, value, row)),
    AND,
  );
  const isSingle = !row.condictionType1 && !row.condictionType2;
  if (isSingle) return built || (row.desc ?? "");
  const partlyReached = told.length > 0 && told.length < all.length;
  return partlyReached ? built : row.desc || built;
}

/** The text of rows of which any one will do. */
export function describeAlternatives(rows: readonly PrivilegeTemp[]): string {
  return join(
    rows.map((row) => getCondDescByTemp(row)),
    OR,
  );
}

/** Of what the player still has to reach, all at once; nothing without any. */
export function describeUnmet(...conditions: readonly (string | undefined)[]): string | undefined {
  const unmet = conditions.filter((text) => text !== undefined);
  return unmet.length > 0 ? join(unmet, AND) : undefined;
}

function join(texts: readonly string[], joinerKey: string): string {
  return texts
    .filter((text) => text !== "")
    .map((text, index, { length }) => (index < length - 1 ? withoutEnding(text) + Language.getString(joinerKey) : text))
    .join("");
}

export function withoutEnding(text: string): string {
  const ending = text.slice(-ENDING_LENGTH);
  return ENDINGS.some((key) => Language.getString(key) === ending) ? text.slice(0, -ENDING_LENGTH) : text;
}
