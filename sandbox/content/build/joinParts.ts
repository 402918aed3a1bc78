/** Adds up the members of two objects at any depth. What both define must be the very same. */
export function joinParts<Part extends object>(first: Part, second: Part, path: string): Part {
  const whole = new Map<string, unknown>(Object.entries(first));
  for (const [key, value] of Object.entries(second))
    whole.set(key, joinMembers(whole.get(key), value, `${path}.${key}`));
  return Object.fromEntries(whole) as Part;
}

function joinMembers(first: unknown, second: unknown, path: string): unknown {
  if (first === second || second === undefined) return first;
  if (first === undefined) return second;
  if (isGroup(first) && isGroup(second)) return joinParts(first, second, path);
  throw new Error(`${path} is defined twice`);
}

function isGroup(value: unknown): value is object {
  return typeof value === "object" && value !== null && !Array.isArray(value);
}
