/** The way to one value within JSON data; the empty path is the whole. */
export type Path = readonly (string | number)[];

export interface Place {
  path: Path;
  value: unknown;
}

/** Of a long list or table the first few entries stand for all. */
const ENTRIES_OF_A_KIND = 2;

export const MARKUP = { color: 0xbad000, link: "forged" };
export const MARKUP_TEXT = `<font color="#${MARKUP.color.toString(16)}"><a href="event:${MARKUP.link}">x</a></font>`;

/** What would appear on every object, list or function if a merge followed the keys of `pollution`. */
export const POLLUTANT = "polluted";

/** Own members, as `JSON.parse` makes them: in a literal, `__proto__` would set the prototype instead. */
export function pollution(): Record<string, unknown> {
  const mark = `{ "${POLLUTANT}": 1 }`;
  return JSON.parse(`{ "__proto__": ${mark}, "constructor": { "prototype": ${mark} } }`);
}

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === "object" && value !== null && !Array.isArray(value);
}

export function placesIn(value: unknown, path: Path = []): Place[] {
  const inner = entriesOf(value, path).flatMap(([key, member]) => placesIn(member, [...path, key]));
  return [{ path, value }, ...inner];
}

/** A copy with another value at the path. `undefined` leaves a record's member out. */
export function replaced(data: unknown, [key, ...rest]: Path, value: unknown): unknown {
  if (key === undefined) return value;
  if (Array.isArray(data)) return data.with(Number(key), replaced(data[Number(key)], rest, value));
  return isRecord(data) ? { ...data, [key]: replaced(data[key], rest, value) } : data;
}

/** A copy in which every plain value has gone through the function, which also hears what the value is called. */
export function mapLeaves(data: unknown, change: (leaf: unknown, key?: string) => unknown, name?: string): unknown {
  if (Array.isArray(data)) return data.map((item) => mapLeaves(item, change, name));
  if (!isRecord(data)) return change(data, name);
  return Object.fromEntries(Object.entries(data).map(([key, member]) => [key, mapLeaves(member, change, key)]));
}

function entriesOf(value: unknown, path: Path): [string | number, unknown][] {
  if (Array.isArray(value)) return [...value.entries()].slice(0, path.length > 0 ? ENTRIES_OF_A_KIND : undefined);
  if (!isRecord(value)) return [];
  const kinds = new Map<string, number>();
  return Object.entries(value).filter(([key]) => {
    const kind = key.replace(/\d+/g, "0");
    kinds.set(kind, (kinds.get(kind) ?? 0) + 1);
    return (kinds.get(kind) ?? 0) <= ENTRIES_OF_A_KIND;
  });
}
