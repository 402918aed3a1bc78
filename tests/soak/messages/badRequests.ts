/*
 * Turns the arguments of one valid request into many bad ones, each with a single fault. Every
 * value inside the arguments is replaced in turn, by things of the wrong shape and by things only
 * the game can judge; then surplus arguments are added.
 */
import { isRecord, MARKUP_TEXT, placesIn, pollution, replaced } from "./places";

export interface BadRequest {
  /** Such as "negative at 3.0". */
  fault: string;
  args: unknown[];
  /** The value has the right type, and only the game can tell whether it means anything. */
  isWellFormed: boolean;
}

const NESTING = 500;
const TOO_LONG = 5000;
const DEEP_LIST: unknown = JSON.parse("[".repeat(NESTING) + "]".repeat(NESTING));
const TEXTS = { markup: MARKUP_TEXT, proto: "__proto__", classKey: "constructor" };

/** Every way to spoil one value of a request that passes its checks, and to add to it. */
export function badRequestsFrom(args: unknown[]): BadRequest[] {
  // From a 5 as the first argument comes "negative at 0" with -1 in its place, and "huge at 0",
  // which counts as well-formed.
  const spoilt = placesIn(args)
    .slice(1)
    .flatMap(({ path, value }) => {
      const put = (values: object, isWellFormed: boolean) =>
        Object.entries(values).map(([kind, bad]) => ({
          fault: `${kind} at ${path.join(".")}`,
          args: replaced(args, path, bad) as unknown[],
          isWellFormed,
        }));
      return [...put(malformed(value), false), ...put(farFetched(value), true)];
    });
  const surplus = [1, pollution()].map((extra) => ({ fault: "surplus", args: [...args, extra], isWellFormed: false }));
  return [...spoilt, ...surplus];
}

function malformed(value: unknown): object {
  const anywhere = { nested: [[value]], deep: DEEP_LIST, long: "长".repeat(TOO_LONG) };
  if (isRecord(value)) return { ...anywhere, ...TEXTS, number: 1, list: [] };

  const noRecord = { ...anywhere, record: { valueOf: value, length: 1 }, polluting: pollution() };
  // The endless list repeats the first element, so its length is the only thing wrong with it.
  if (Array.isArray(value)) return { ...noRecord, ...TEXTS, number: 1, endless: Array(TOO_LONG).fill(value[0]) };
  // Strings get no hostile texts here, since those have the right type and come from farFetched.
  if (typeof value === "string") return { ...noRecord, number: 1 };
  return { ...noRecord, ...TEXTS, digits: String(value), negative: -1, fractional: 1.5, unsafe: 1e308 };
}

function farFetched(value: unknown): object {
  if (isRecord(value)) return { polluting: pollution(), missing: null };
  if (typeof value === "string") return { ...TEXTS, missing: null };
  // Null is left alone, as replacing it by null would spoil nothing.
  return value === null ? {} : { huge: Number.MAX_SAFE_INTEGER, missing: null };
}
