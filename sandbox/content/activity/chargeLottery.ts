/*
 * Defines a lottery fed by top-ups, where the prizes a player may pick from are stored as config
 * strings and not as activity tiers. Each round gets four rows of candidates whose amounts grow
 * with the round. The activity itself carries a single empty tier, and the export places the pools
 * in config next to the help text.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { card, chests, food, gold, points } from "../shop/growthGoods";
import { calendar } from "./calendar";
import { defineActivities } from "./defineActivity";

const ROUNDS = 3;
/**
 * Goes into both p3 and the help text, so the stated price follows the configured one.
 */
const YUAN_PER_DRAW = 30;

/** What the slots of each level may hold, by round. */
const levels = (round: number) => [
  [petSystem, rideSystem, wingSystem, bladeSystem].map((system) => card(system, 1 + round)),
  [chests(5 * round), points(150 * round), food(wingSystem, 80 * round), food(bladeSystem, 80 * round)],
  [
    chests(2 * round),
    points(60 * round),
    food(petSystem, 40 * round),
    food(rideSystem, 40 * round),
    gold(200_000 * round),
  ],
  [chests(round), points(20 * round), food(petSystem, 10 * round), food(rideSystem, 10 * round), gold(50_000 * round)],
];

/**
 * Gives one list of key and value pairs per round, which the export flattens by one level into
 * twelve config entries. Round 2, row 1 becomes free_draw_2_1 and holds card(system, 3) for each
 * of the four systems, parted by bars. Rows count from 1, in the order levels returns them.
 */
const pools = Array.from({ length: ROUNDS }, (_, index) =>
  levels(index + 1).map((prizes, row) => [`free_draw_${index + 1}_${row + 1}`, prizes.join("|")]),
);

const activities = defineActivities([
  {
    type: ActivityType.ChargeLottery,
    schedule: calendar.chargeLottery,
    describe: "自选奇珍",
    art: ["open-treasure-chest", "violet"],
    p3: YUAN_PER_DRAW,
    tiers: [{ title: "", rewards: "" }],
  },
]);

export default defineContent(activities, {
  images: pageScenery({ charge_lottery: ["mystic", 0.5] }),
  config: Object.fromEntries(pools.flat()),
  json: {
    desc: {
      CHARGE_LOTTERY: [
        "先自选十份奇珍入池，再逐一抽取；每份只出一次，抽满十次即全部到手。",
        `活动期间每充值${YUAN_PER_DRAW}元，得一次抽取。`,
        "首次抽取后，本轮奖池不可更改；十份抽尽，便可开启下一轮。",
        "活动结束时尚未用完的抽取，所得将通过邮件发放。",
      ].join("\n"),
    },
  },
  texts: {
    cl11: "自选十份奇珍入池，逐一抽取，每份必得",
    cl13: "抽取（{}）",
    cl14: "选择奖品",
    lottery_earned: "每充值{}元得一次抽取，已充值<font color=#41ff28>{}</font>元",
    lottery_change: "调整奖池",
    lottery_choose: "放入奖池",
    lottery_choose_note: "点选心仪的奇珍，首次抽取后不可更改",
    lottery_level: "第{}层　已选{}/{}",
  },
});
