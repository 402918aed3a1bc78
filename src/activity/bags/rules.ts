import type { FunnyCondVo } from "@/activity/model/protocol";

/** Whether the day's login is all that a gift asks for. */
const isPlainGift = ({ p1, p2 }: FunnyCondVo): boolean => p1 === 0 && p2 === 0;

/** Today's gifts, and tomorrow's plain ones unless this is the activity's last day. */
export function isShownToday(condition: FunnyCondVo | undefined, today: number, hasTomorrow: boolean): boolean {
  if (!condition) return false;
  return condition.value === today || (hasTomorrow && condition.value === today + 1 && isPlainGift(condition));
}
