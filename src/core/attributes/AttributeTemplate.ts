import { ATTR_KEYS, type AttrKey } from "./attributeKeys";

/** An attribute record that holds a number for every attribute, and the power they are worth. */
export type AttributeTemplate = Record<AttrKey | "attrcap", number> & { p1?: number };

export function createAttributeTemplate(): AttributeTemplate {
  const zeros = Object.fromEntries(ATTR_KEYS.map((key) => [key, 0])) as Record<AttrKey, number>;
  return { ...zeros, attrcap: 0 };
}
