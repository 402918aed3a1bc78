import type { Group, GroupProps } from "@/engine";
import { caption, ONE_LINE, pill } from "@/widgets/theme";

/** A word at a lower corner of a boss's head, clear of its face. */
export function cornerMark(key: string, textColor: number, corner: GroupProps): Group {
  return pill({ bottom: -6, height: 24, padding: [0, 6], ...corner }, caption(key, { ...ONE_LINE, textColor }));
}
