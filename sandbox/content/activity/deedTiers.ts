import { Deed } from "@/activity/deeds/rules";
import type { TierRecipe } from "./defineActivity";

const TITLES: Record<Deed, (goal: number) => string> = {
  [Deed.Login]: (goal) => `活动期间登录${goal}天`,
  [Deed.Charge]: (goal) => `累计充值${goal}元`,
  [Deed.Task]: (goal) => `完成${goal}个任务`,
  [Deed.Boss]: (goal) => `击败${goal}只首领`,
  [Deed.Refine]: (goal) => `炼化${goal}缕妖魄`,
  [Deed.Draw]: (goal) => `任意抽取${goal}次`,
};

/** A tier that asks for deeds, and what else it brings: `deedTier(Deed.Boss, 5, { p4: 10, unit: "分", rewards })`. */
export function deedTier(
  deed: Deed,
  goal: number,
  { unit = "", ...rest }: Omit<TierRecipe, "title" | "target" | "p6"> & { unit?: string },
): TierRecipe {
  const gain = rest.p4 ? `　<font color=#f5c65a>+${rest.p4}${unit}</font>` : "";
  return { title: TITLES[deed](goal) + gain, target: goal, p6: deed, ...rest };
}
