import { ATTR_KEYS, type AttrValues } from "@/core/attributes/attributeKeys";
import { attrLine, attrName, SUMMON_TIMES, TRANSFORM_TIME, valueText } from "@/core/attributes/attributeLines";

export interface AttrChange {
  name: string;
  now: string;
  /** Absent at the top grade. */
  next?: string;
  /** Above 0 for a gain, below for a loss. */
  trend: number;
}

const DURATIONS = [TRANSFORM_TIME, ...SUMMON_TIMES] as const;

function linesOf(now: AttrValues | undefined, next: AttrValues | undefined, byGain: boolean): AttrChange[] {
  return ATTR_KEYS.filter((key) => now?.[key] || next?.[key]).map((key) => {
    const before = now?.[key] ?? 0;
    const after = next ? (next[key] ?? 0) : before;
    const flatKey = key === TRANSFORM_TIME ? "attr014" : undefined;
    const write = (value: number) => valueText(attrLine(key, value, DURATIONS), flatKey);
    const outlook = byGain ? `+${write(after - before)}` : write(after);
    return { name: attrName(key), now: write(before), next: next && outlook, trend: Math.sign(after - before) };
  });
}

/** A line for each attribute that either record has; what a record lacks counts as 0. */
export const attrChanges = (now: AttrValues | undefined, next?: AttrValues): AttrChange[] => linesOf(now, next, false);

/** For attributes that only grow: `next` is the gain. */
export const attrGains = (now: AttrValues | undefined, next?: AttrValues): AttrChange[] => linesOf(now, next, true);
