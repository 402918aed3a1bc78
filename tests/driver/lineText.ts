// What goes over a line is JSON, in which a target may be a regular expression.

const PATTERN = "regular expression";

export const toLine = (content: unknown): string =>
  JSON.stringify(content, (_key, value) =>
    value instanceof RegExp ? { [PATTERN]: [value.source, value.flags] } : value,
  );

export const fromLine = (text: string): unknown =>
  JSON.parse(text, (_key, value) => (value?.[PATTERN] ? new RegExp(value[PATTERN][0], value[PATTERN][1]) : value));
