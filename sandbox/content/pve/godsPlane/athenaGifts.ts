/*
 * Defines two kinds of reward for favour with Athena: free packs claimed at set grades, and weekly
 * prizes for places in her ranking. The packs come from STEP_GRADES through definePacks, while the
 * prizes become preview rows keyed by place.
 */
import { times } from "@sandbox/content/art/svg";
import { Currency } from "@/core/goods/currencies";
import { ATHENA_RANK_REWARDS } from "@/pve/athena/athenaRewards";
import { FavourGift, STEP_GIFTS } from "@/pve/athena/protocol";
import { ATHENA, GODDESS_GRADE } from "@/pve/godsPlane/protocol";
import { defineContent } from "../../build/defineContent";
import { definePacks } from "../../shop/definePacks";

const FIRST_PACK = 32_501;
const STEP_GRADES = [1, 3, 5, 8, 12, 16, 20, 25, 30, 35, 40, 45, 50, 55, 60];

/** What the places of her list earn each week, from the first down. */
const PLACE_PRIZES = [
  [1000, 10],
  [800, 8],
  [600, 6],
  [400, 4],
  [200, 2],
  [100, 1],
] as const;

/**
 * Every third pack gives crowns, the rest currency. Index 0 gives 50 and index 13 gives 310;
 * indexes 2, 5, 8, 11 and 14 give 1, 1, 2, 2 and 3 crowns. The tid follows the index too, so a
 * grade inserted midway renumbers the later packs.
 */
const steps = definePacks(
  STEP_GRADES.map((grade, index) => ({
    tid: FIRST_PACK + index,
    mastype: STEP_GIFTS,
    sontype: ATHENA,
    buytype: Currency.point,
    price: 0,
    type1: GODDESS_GRADE,
    value1: grade,
    p2: ATHENA,
    desc: `好感达到${grade}级，天女回赠`,
    goods:
      index % 3 === 2 ? `${FavourGift.Crown},${1 + Math.floor(index / 6)}` : `${Currency.point},${50 + 20 * index}`,
  })),
);

export default defineContent(steps, {
  tables: {
    previewtemp: Object.fromEntries(
      times(PLACE_PRIZES.length, (index) => {
        // The fallbacks only satisfy the type of an indexed read, as the index stays inside the
        // list.
        const [jade = 0, crowns = 0] = PLACE_PRIZES[index] ?? [];
        return [
          `${ATHENA_RANK_REWARDS.preview}_${index + 1}`,
          `${Currency.point},${jade}|${FavourGift.Crown},${crowns}`,
        ];
      }),
    ),
  },
  texts: {
    athena_2: "好感礼物",
    athena_59: "天女好感达到{}级",
    athena_71: "好感值",
    athena_rank: "天女好感榜",
    athena_tab_rank: "排行",
    athenaChild2: "每周日结算，奖励以邮件发放",
    athenaChild6: "天女之名",
    athenaChild9: "排行奖励",
  },
});
