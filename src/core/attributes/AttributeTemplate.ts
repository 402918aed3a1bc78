import { ATTR_KEYS, ATTR_KINDS, type AttrKey } from "./attributeKeys";

/** An attribute record that holds a number for every attribute, and the power they are worth. */
export type AttributeTemplate = Record<AttrKey | "attrcap", number> & { p1?: number };

/** It descends from a literal, as engines copy so large a record many times as fast as one that grew key by key. */
const ZEROS: AttributeTemplate = { ...ATTR_KINDS, attrcap: 0 };
for (const key of ATTR_KEYS) ZEROS[key] = 0;

export function createAttributeTemplate(): AttributeTemplate {
  return { ...ZEROS };
}
