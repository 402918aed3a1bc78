import * as v from "valibot";
import { seenLine, seenText } from "@/engine/text/typedText";

const MAX_LIST_LENGTH = 1000;
const int = v.pipe(v.number(), v.safeInteger());

/** Schemas for the arguments that most requests carry. Any other valibot schema serves as well. */
export const arg = {
  int,
  /** An id, an index or an amount that may be zero. */
  natural: v.pipe(int, v.minValue(0)),
  /** An amount of one or more. */
  count: v.pipe(int, v.minValue(1)),
  text: (maxLength = 200) => v.pipe(v.string(), v.maxLength(maxLength)),
  /** A name or a line that others will read. */
  line: (maxLength: number) => v.pipe(v.string(), v.maxLength(maxLength), v.transform(seenLine)),
  /** The same with line breaks, for a notice. */
  notice: (maxLength: number) => v.pipe(v.string(), v.maxLength(maxLength), v.transform(seenText)),
  list: <Item extends v.GenericSchema>(item: Item) => v.pipe(v.array(item), v.maxLength(MAX_LIST_LENGTH)),
  /** A record of these members, without any others that it has. Unlike `v.object`, it does not take a list. */
  fields: <Entries extends v.ObjectEntries>(entries: Entries) =>
    v.pipe(
      v.custom<Record<string, unknown>>((value) => !Array.isArray(value)),
      v.object(entries),
    ),
  oneOf: v.picklist,
  /** A position that may be empty, read as undefined. */
  optional: v.optional,
  /** A position that may be empty, read as null. */
  nullable: <Item extends v.GenericSchema>(item: Item) => v.nullish(item, null),
};

type Literal = number | string | boolean | null | undefined;

/** What one argument must be: a schema, or the very value (an op code; null or undefined for an empty position). */
export type Check<T = unknown> = v.GenericSchema<unknown, T> | (T & Literal);

type Output<C> = C extends v.GenericSchema ? v.InferOutput<C> : C;

export type Checked<Checks> = Extract<{ -readonly [I in keyof Checks]: Output<Checks[I]> }, unknown[]>;

/** Makes a parser that gives the checked arguments, or undefined when they do not fit. */
export function argumentParser<Checks extends readonly unknown[]>(checks: Checks) {
  const schema = v.strictTuple(checks.map(toSchema));
  return (args: readonly unknown[]): Checked<Checks> | undefined => {
    const given = args.map((value) => value ?? undefined);
    while (given.length > checks.length && given.at(-1) === undefined) given.pop();
    const result = v.safeParse(schema, given);
    return result.success ? (result.output as Checked<Checks>) : undefined;
  };
}

function toSchema(check: unknown): v.GenericSchema {
  if (typeof check === "object" && check !== null) return check as v.GenericSchema;
  if (check === null) return v.optional(v.null(), null);
  return v.custom((value) => value === check);
}
