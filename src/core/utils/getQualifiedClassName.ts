/** The name of a class, or of an object's class. For messages only: a production build shortens names. */
export function getQualifiedClassName(value: unknown): string {
  if (typeof value === "function") return value.name;
  return value?.constructor?.name ?? "";
}
