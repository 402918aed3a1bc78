import { CondKind } from "@/activity/model/rules";
import { Currency } from "@/core/goods/currencies";
import type { TierRecipe } from "./defineActivity";

/** Its extra condition compares with what the player has bought. */
const HAS_BOUGHT = `${CondKind.Extra},1`;

type Gift = readonly [boughtByAll: number, rewards: string];
type Ware = readonly [title: string, jade: number, limit: number, rewards: string];

/** What a team buy gives to all who take part, and what it sells. */
export const teamBuyTiers = (gifts: readonly Gift[], wares: readonly Ware[]): TierRecipe[] => [
  ...gifts.map(([target, rewards]) => ({ title: `全服拼团${target}次`, target, p8: HAS_BOUGHT, rewards })),
  ...wares.map(([title, p3, limit, rewards]) => ({ title, p1: Currency.point, p3, limit, rewards })),
];
