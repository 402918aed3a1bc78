import { bladeSystem } from "@/advance/blade/bladeSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { REWARD_CODE_OF_CARDS } from "@/advance/trump/protocol";
import { ConditionType } from "@/core/conditions/ConditionType";
import { Currency } from "@/core/goods/currencies";
import { defineContent } from "../build/defineContent";
import { definePacks } from "../shop/definePacks";
import { itemOf } from "./shared/RowBook";

/** Each level earns the next card of a system, and food for its track. */
const LEVELS = [40, 70, 100, 130];
const FOOD_PER_RANK = 20;

const packs = [rideSystem, bladeSystem, talismanSystem].flatMap(({ types }) => {
  const mastype = REWARD_CODE_OF_CARDS[types.card] ?? 0;
  return LEVELS.map((level, index) => {
    const rank = index + 1;
    const goods = `${itemOf(types.card, rank)},1|${itemOf(types.grade ?? 0)},${FOOD_PER_RANK * rank}`;
    const free = { buytype: Currency.point, price: 0 };
    return {
      tid: mastype * 1000 + rank,
      mastype,
      sontype: 1,
      ...free,
      type1: ConditionType.Level,
      value1: level,
      goods,
    };
  });
});

export default defineContent({
  texts: { trump_reward: "成长好礼", trump_reward_take: "领取" },
  tables: definePacks(packs),
});
