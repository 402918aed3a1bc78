import { ATTR_KEYS, type AttrKey } from "./attributeKeys";

/** An attribute record that holds a number for every attribute, and the power they are worth. */
export type AttributeTemplate = Record<AttrKey | "attrcap", number> & { p1?: number };

const ZEROS = Object.fromEntries(ATTR_KEYS.map((key) => [key, 0])) as Record<AttrKey, number>;

export function createAttributeTemplate(): AttributeTemplate {
  return { ...ZEROS, attrcap: 0 };
}
