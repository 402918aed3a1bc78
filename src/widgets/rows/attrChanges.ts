import { ATTR_KEYS, type AttrValues } from "@/core/attributes/attributeKeys";
import { attrLine, attrName, valueText } from "@/core/attributes/attributeLines";

export interface AttrChange {
  name: string;
  now: string;
  /** Absent at the top grade. */
  next?: string;
  /** Above 0 for a gain, below for a loss. */
  trend: number;
}

/** A line for each attribute that either record has; what a record lacks counts as 0. */
export function attrChanges(now: AttrValues | undefined, next?: AttrValues): AttrChange[] {
  return ATTR_KEYS.filter((key) => now?.[key] || next?.[key]).map((key) => {
    const before = now?.[key] ?? 0;
    const after = next ? (next[key] ?? 0) : before;
    const write = (value: number) => valueText(attrLine(key, value));
    return { name: attrName(key), now: write(before), next: next && write(after), trend: Math.sign(after - before) };
  });
}
