/** Keys through which a payload could reach an object's class. */
export const CLASS_KEYS: ReadonlySet<string> = new Set(["__proto__", "constructor", "prototype"]);

export const ObjectUtil = {
  /**
   * Assigns every field of the source to the target, one level deep: setters run, lists and records are replaced
   * whole, and methods and members that only have a getter are left alone. A source that is no record throws, which
   * ends the handler of a malformed push before it has changed anything.
   */
  oto<Target extends object>(source: NoInfer<Partial<Target>> | null | undefined, target: Target): void {
    if (!source) return;
    // An empty list is how some encoders write an empty record.
    if (typeof source !== "object" || (Array.isArray(source) && source.length > 0)) throw new TypeError("Not a record");
    // What a look-up by a payload's id finds when that id is "constructor" or "__proto__".
    if (typeof target === "function" || target === Object.prototype) throw new TypeError("Not a model");
    for (const [key, value] of Object.entries(source)) {
      if (CLASS_KEYS.has(key) || isMethod(target, key)) continue;
      // Unlike an assignment, Reflect.set declines a getter-only member without throwing.
      Reflect.set(target, key, value);
    }
  },

  /** A deep copy of plain data, as JSON would carry it. */
  deepClone<T extends object | undefined>(value: T): T {
    return value && JSON.parse(JSON.stringify(value));
  },

  clearObjectKey(record: object): void {
    for (const key of Object.keys(record)) Reflect.deleteProperty(record, key);
  },
};

/** Asks no getter, since one may not bear the state that a merge is halfway through. */
function isMethod(owner: object | null, key: string): boolean {
  if (!owner) return false;
  const member = Object.getOwnPropertyDescriptor(owner, key);
  return member ? typeof member.value === "function" : isMethod(Object.getPrototypeOf(owner), key);
}
