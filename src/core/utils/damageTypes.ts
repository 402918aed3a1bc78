// Apart from `GlobalUtils`, so that the formulas load without the renderer.

/** One damage type or several. */
export type DamageTypes = number | readonly number[];

export const mergerDamageType = (types: DamageTypes, added: number): number[] => [types, added].flat();

export function checkIncludeDamage(types: DamageTypes | undefined, type: number): boolean {
  return typeof types === "object" ? types.includes(type) : types === type;
}
