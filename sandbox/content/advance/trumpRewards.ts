/*
 * Builds the free growth packs of eleven systems and the lights that run round their buttons. One
 * table of systems and tones drives both: each system gets a pack at each of four levels, and an
 * effect in its tone.
 */
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { enlivenerSystem } from "@/advance/enlivener/enlivenerSystem";
import { faceMaskSystem } from "@/advance/faceMask/faceMaskSystem";
import { fashionSystem } from "@/advance/fashion/fashionSystem";
import { fireSystem } from "@/advance/fire/fireSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { REWARD_CODE_OF_CARDS, REWARD_EFFECT } from "@/advance/trump/protocol";
import { wingSystem } from "@/advance/wings/wingSystem";
import { ConditionType } from "@/core/conditions/ConditionType";
import { Currency } from "@/core/goods/currencies";
import { ringSystem } from "@/couple/ring/ringSystem";
import { borderSweep } from "../art/effects/borderSweep";
import { defineContent } from "../build/defineContent";
import { definePacks } from "../shop/definePacks";
import { effectSheets } from "../widgets/effects/effectSheets";
import { itemOf } from "./shared/RowBook";

/** The systems with growth rewards, and the light that runs round their button. */
const REWARDED = [
  [rideSystem, "gold"],
  [bladeSystem, "blue"],
  [talismanSystem, "jade"],
  [petSystem, "orange"],
  [fashionSystem, "orange"],
  [enlivenerSystem, "orange"],
  [faceMaskSystem, "orange"],
  [fireSystem, "orange"],
  [wingSystem, "cyan"],
  [artifactSystem, "violet"],
  [ringSystem, "red"],
] as const;

/** Each level earns the next card of a system, and food for its track. */
const LEVELS = [40, 70, 100, 130];
const FOOD_PER_RANK = 20;

const packs = REWARDED.flatMap(([{ types }]) => {
  // The reward code, and not the card type, groups the packs. A system without a code would fall
  // to 0.
  const mastype = REWARD_CODE_OF_CARDS[types.card] ?? 0;
  return LEVELS.map((level, index) => {
    const rank = index + 1;
    // Card and food grow with the rank: the pack of level 100 is rank 3 and holds the third card
    // and 60 food. The food is the item that addTrack uses as the track's cost.
    const goods = `${itemOf(types.card, rank)},1|${itemOf(types.grade ?? 0)},${FOOD_PER_RANK * rank}`;
    const free = { buytype: Currency.point, price: 0 };
    // Code 7 and rank 3 would give 7003, so ids stay apart as long as the codes differ.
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

/**
 * Systems without an effect of their own share REWARD_EFFECT. Object.fromEntries keeps the last
 * entry of a repeated key, so the last such system sets the shared tone. A radius of half the side
 * makes the light run in a circle.
 */
const lights = REWARDED.map(([{ gradeArt }, tone]) => [
  gradeArt?.rewardEffect ?? REWARD_EFFECT,
  borderSweep(tone, { width: 70, height: 70, radius: 35 }),
]);

export default defineContent(definePacks(packs), {
  texts: { trump_reward: "成长好礼", trump_reward_2: "进阶豪礼", trump_reward_of: "{}好礼", trump_reward_take: "领取" },
  animations: effectSheets(Object.fromEntries(lights)),
});
