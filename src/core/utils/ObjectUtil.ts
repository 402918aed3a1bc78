/** Keys through which a payload could reach an object's class. */
const FORBIDDEN_KEYS = new Set(["__proto__", "constructor", "prototype"]);

export const ObjectUtil = {
  /**
   * Assigns every field of the source to the target, one level deep: setters run, lists and records are replaced
   * whole, and members that only have a getter are left alone.
   */
  oto<Target extends object>(source: NoInfer<Partial<Target>> | null | undefined, target: Target): void {
    if (!source) return;
    for (const [key, value] of Object.entries(source)) {
      // Unlike an assignment, Reflect.set declines a getter-only member without throwing.
      if (!FORBIDDEN_KEYS.has(key)) Reflect.set(target, key, value);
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
