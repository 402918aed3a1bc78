import type { FunnyCondVo } from "@/activity/model/protocol";

/** Whether the day's login is all that a gift asks for. */
const isPlainGift = ({ p1, p2 }: FunnyCondVo): boolean => p1 === 0 && p2 === 0;

/** Today's gifts, and tomorrow's plain ones if the activity goes on. */
export function isShownToday(condition: FunnyCondVo | undefined, today: number, goesOn: boolean): boolean {
  if (!condition) return false;
  return condition.value === today || (goesOn && condition.value === today + 1 && isPlainGift(condition));
}
