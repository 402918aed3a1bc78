import { Deed } from "@/activity/deeds/rules";
import type { TierRecipe } from "./defineActivity";

const TITLES: Record<Deed, (goal: number) => string> = {
  [Deed.Login]: (goal) => `活动期间登录${goal}天`,
  [Deed.Charge]: (goal) => `累计充值${goal}元`,
  [Deed.Task]: (goal) => `完成${goal}个任务`,
  [Deed.Boss]: (goal) => `击败${goal}只首领`,
  [Deed.Refine]: (goal) => `炼化${goal}次妖丹`,
  [Deed.Draw]: (goal) => `任意抽取${goal}次`,
};

/** A tier that asks for deeds: `deedTier(Deed.Boss, 5, { p4: 10, rewards })`. */
export const deedTier = (deed: Deed, goal: number, rest: Omit<TierRecipe, "title" | "target" | "p6">): TierRecipe => ({
  title: TITLES[deed](goal),
  target: goal,
  p6: deed,
  ...rest,
});
