/** The values that an operation carries; in a pattern, their names mark their places. */
export interface OperationValues {
  /** The card, track, fetter or talent. */
  son: number;
  /** The pill kind. */
  kind: number;
  /** 1 to feed a track up to its next grade, 0 to feed it once. */
  oneKey: number;
}

export type Pattern = number | null | keyof OperationValues | readonly Pattern[];

/** A request's id and the pattern of its arguments. The client fills the pattern in, and the server reads by it. */
type Operation = readonly [id: number, ...args: Pattern[]];

export const OPERATION_NAMES = [
  "grade",
  "star",
  "wear",
  "poolPill",
  "pill",
  "allPills",
  "skill",
  "fetter",
  "talent",
  "awake",
] as const;
export type OperationName = (typeof OPERATION_NAMES)[number];

export type Operations = Partial<Record<OperationName, Operation>>;

interface ClassicIds {
  grade: number;
  star: number;
  /** These two go with the star request unless they have an id of their own. */
  wear?: number;
  poolPill?: number;
  skill?: number;
  fetter?: number;
  talent?: number;
  awake?: number;
}

const StarOp = { Raise: 1, Wear: 2, PoolPill: 3, Pill: 4, AllPills: 5 } as const;
const WEAR_CODE = 999;

const operation = (id: number | undefined, ...args: Pattern[]): Operation | undefined =>
  id === undefined ? undefined : [id, ...args];

/** The operations of a system that gives each family a request id of its own. */
export function classicOperations(ids: ClassicIds): Operations {
  return {
    grade: [ids.grade, null, null, null, ["son", 0, "oneKey"]],
    star: [ids.star, StarOp.Raise, null, null, ["son", 1, 0]],
    wear: [ids.wear ?? ids.star, StarOp.Wear, "son"],
    poolPill: [ids.poolPill ?? ids.star, StarOp.PoolPill],
    pill: [ids.star, StarOp.Pill, "kind", "son"],
    allPills: [ids.star, StarOp.AllPills, "son"],
    skill: operation(ids.skill, null, null, null, [1, 1, 0]),
    fetter: operation(ids.fetter, 1, null, null, ["son", 1, 0]),
    talent: operation(ids.talent, 1, "son"),
    awake: operation(ids.awake, 1, "son"),
  };
}

/** The card operations of a system that has one request id, whose first argument is a type code. */
export function codedOperations(
  id: number,
  codes: { card: number; pill?: number; fetter?: number; talent?: number; awake?: number },
): Operations {
  const coded = (code: number | undefined, ...args: Pattern[]) =>
    code === undefined ? undefined : operation(id, code, ...args);
  return {
    star: coded(codes.card, "son"),
    wear: coded(WEAR_CODE, codes.card, "son"),
    pill: coded(codes.pill, "kind", codes.card, "son"),
    fetter: coded(codes.fetter, "son"),
    talent: coded(codes.talent, "son"),
    awake: coded(codes.awake, "son"),
  };
}

export function fillPattern(patterns: readonly Pattern[], values: Partial<OperationValues>): unknown[] {
  return patterns.map((pattern) => {
    if (typeof pattern === "string") return values[pattern] ?? 0;
    return pattern === null || typeof pattern === "number" ? pattern : fillPattern(pattern, values);
  });
}

/** The values in a request's arguments, or nothing when the arguments are of another form. */
export function readPattern(patterns: readonly Pattern[], args: readonly unknown[]): OperationValues | undefined {
  const values: OperationValues = { son: 1, kind: 0, oneKey: 0 };

  function fits(pattern: Pattern, given: unknown): boolean {
    if (pattern === null || typeof pattern === "number") return pattern === (given ?? null);
    if (typeof pattern === "string") {
      if (typeof given !== "number" || !Number.isSafeInteger(given) || given < 0) return false;
      if (pattern === "oneKey" && given > 1) return false;
      values[pattern] = given;
      return true;
    }
    return (
      Array.isArray(given) &&
      pattern.every((inner, index) => fits(inner, given[index])) &&
      given.slice(pattern.length).every((surplus) => fits(null, surplus))
    );
  }

  return fits(patterns, args) ? values : undefined;
}
