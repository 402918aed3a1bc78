import { CLASS_KEYS } from "../utils/ObjectUtil";

/** Deletes, at any depth, the members by which a merge would reach an object's class. Answers whether there were any. */
export function dropClassKeys(data: unknown): boolean {
  let found = false;
  // No recursion, since the sender chooses the depth.
  const pending = [data];
  for (const value of pending) {
    if (typeof value !== "object" || value === null) continue;
    for (const [key, member] of Object.entries(value)) {
      if (CLASS_KEYS.has(key)) found = Reflect.deleteProperty(value, key);
      else if (typeof member === "object") pending.push(member);
    }
  }
  return found;
}
