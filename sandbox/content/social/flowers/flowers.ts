/*
 * Defines the flower event: three flowers as goods and recipes, the activities around giving them,
 * the rank rewards and the texts. The flowers table feeds the goods, the recipes and the first
 * activity, and its tids go into the gifts' rewards, so a change to one row spreads to all of
 * these. Every activity runs on the same WEEKLY schedule. REWARDS supplies both the payout of the
 * two rank lists and their preview rows, which keeps what is promised equal to what is paid.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { Currency } from "@/core/goods/currencies";
import { BagJump } from "@/items/bag/BagTab";
import { SmeltGoods } from "@/items/bag/rules";
import { RecipeKind } from "@/items/compose/rules";
import { FLOWER_REWARDS } from "@/social/flowers/rules";
import { FRIENDS_JUMP } from "@/social/friends/rules";
import { RankType } from "@/social/ranks/RankType";
import { defineActivities, defineActivity } from "../../activity/defineActivity";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineGoods } from "../../core/goods/defineGoods";
import { SampleGoods } from "../../core/goods/sampleGoods";
import { points, prize } from "../../guide/daily/prizes";
import { ComposeCategory } from "../../items/recipeIds";
import { barButtons } from "../../mainui/barButtons";

/**
 * Joins the recipes' p2 to the group's label in the texts; both are built from this number.
 */
const FLOWER_GROUP = 111;
/**
 * Gold cost follows the points a flower gives, so a flower worth more points also costs more gold.
 */
const GOLD_PER_POINT = 800;
/** Six days, and a seventh to look at the result. */
const WEEKLY = { firstDay: 1, days: 6, every: 7, lingers: 1 };

/**
 * The order is cheapest first, and the gifts below rely on it. `essence` is a crafting cost, while
 * `value` is the points each side gains and also sets the gold cost.
 */
const flowers = [
  { tid: 300131760, name: "木槿", qua: 3, icon: "flower-emblem", tone: "pink", essence: 1, value: 1 },
  { tid: 300131761, name: "红牡丹", qua: 4, icon: "peony", tone: "red", essence: 4, value: 5 },
  { tid: 300131762, name: "并蒂莲", qua: 5, icon: "twin-lotus", tone: "violet", essence: 14, value: 20 },
] as const;

const goods = defineGoods(
  flowers.map(({ tid, name, qua, icon, tone, value }) => ({
    tid,
    name,
    qua,
    desc: `花语仙缘期间赠给好友，双方的花榜积分各增加${value}点。`,
    outsrc: "背包合成",
    jumpid: String(BagJump.Compose),
    fucjumpid: FRIENDS_JUMP,
    art: goodsIcon(icon, tone),
  })),
);

/**
 * The peony, for example, takes 4 essence and 5 × 800 = 4000 gold.
 */
const recipes = flowers.map(({ tid, name, essence, value }) => ({
  id: tid,
  mtype: RecipeKind.Compose,
  name,
  nmat: tid,
  p1: ComposeCategory.Others,
  p2: FLOWER_GROUP,
  mat1: SmeltGoods.essence,
  ct1: essence,
  mat4: Currency.gold,
  ct4: value * GOLD_PER_POINT,
}));

/** For the places of each list, the best first. */
const REWARDS = [40, 25, 15, 8, 4].map((chests) =>
  prize(points(chests * 20), { tid: SampleGoods.treasureChest, count: chests }),
);

/**
 * Rewards are matched to the list's ends by position: the first step pays 800 points and 40
 * chests, the fifth 80 points and 4 chests. Steps beyond the fifth would get an empty reward.
 */
const rankActivity = (id: number, type: number, list: keyof typeof FLOWER_REWARDS, describe: string) =>
  defineActivity(
    { id, type, describe, schedule: WEEKLY },
    FLOWER_REWARDS[list].ends.map((target, step) => ({
      title: describe,
      target,
      value: target,
      rewards: REWARDS[step] ?? "",
    })),
  );

/**
 * The ids key the rows of funnytemp, so they must differ. In the first activity each tier is a
 * flower, with its tid in p1 and its points in value; its rewards are empty because the payouts
 * come from the other activities.
 */
const activities = [
  defineActivity(
    { id: 31760, type: ActivityType.Flowers, describe: "花语仙缘", schedule: WEEKLY },
    flowers.map(({ tid, name, value }) => ({ title: name, p1: tid, value, rewards: "" })),
  ),
  rankActivity(31761, ActivityType.FlowerSendRank, RankType.FLOWER_SP_RANK, "赠花榜"),
  rankActivity(31762, ActivityType.FlowerReceiveRank, RankType.FLOWER_LT_RANK, "芳华榜"),
];

/**
 * Taken by position, so reordering the flowers table would change which flower the gifts hand out.
 */
const [plain, fine, rare] = flowers;
/**
 * A reward is written as tid,count, with a pipe between two of them. The counts mostly grow with
 * the tier: the third target, 80 flowers, gives 3 chests and 3 rare flowers. The places run from
 * worst to best, so the first three tiers (100, 50, 20) give the fine flower and the last three
 * the rare one, up to 6 chests and 6 rare flowers for first place.
 */
const gifts = defineActivities([
  {
    type: ActivityType.FlowerDayGift,
    schedule: WEEKLY,
    restType: 1,
    describe: "每日花礼",
    art: ["peach-blossom", "red"],
    tiers: [
      { title: "晨露花礼", rewards: `${plain.tid},3` },
      { title: "暮霞花礼", rewards: `${plain.tid},2|${fine.tid},1` },
    ],
  },
  {
    type: ActivityType.FlowerTargets,
    schedule: WEEKLY,
    describe: "赠花目标",
    art: ["flower-emblem", "violet"],
    tiers: [10, 30, 80, 150, 300].map((target, index) => ({
      title: `累计赠出${target}朵鲜花`,
      target,
      rewards: `${SampleGoods.treasureChest},${index + 1}|${rare.tid},${index + 1}`,
    })),
  },
  {
    type: ActivityType.FlowerGiftRank,
    schedule: WEEKLY,
    describe: "榜上有礼",
    art: ["crown", "gold"],
    tiers: [100, 50, 20, 10, 3, 1].map((place, index) => ({
      title: place > 1 ? `登上赠花榜前${place}名` : "登上赠花榜榜首",
      value: place,
      rewards: `${SampleGoods.treasureChest},${index + 1}|${index < 3 ? fine.tid : rare.tid},${index + 1}`,
    })),
  },
  {
    type: ActivityType.FlowerTasks,
    schedule: WEEKLY,
    restType: 1,
    describe: "每日赠花",
    art: ["three-friends", "jade"],
    tiers: [1, 5, 10].map((target, index) => ({
      title: `今日赠出${target}朵鲜花`,
      target,
      rewards: `${Currency.gold},${20_000 * (index + 1)}|${plain.tid},${index + 1}`,
    })),
  },
]);

/**
 * Each list gets five rows, numbered from 1, however many ends it has. Previews and payouts
 * therefore agree only while a list has five ends.
 */
const previews = Object.values(FLOWER_REWARDS).flatMap(({ preview }) =>
  REWARDS.map((rewards, step) => [`${preview}_${step + 1}`, rewards]),
);
/**
 * The numbers are typed into the lines, so a rule put in between means renumbering the rest.
 */
const HELP = [
  "1. 活动期间给好友赠花，双方都会得到花语积分，花越珍贵积分越多。",
  "2. 赠出的花计入赠花榜，收到的花计入芳华榜。",
  "3. 每位上榜者旁边，是与其互赠最多的两位道友。",
  "4. 活动结束时按名次发奖，下次活动前都可以领取。",
  "5. 鲜花可在背包的合成中制作。",
];
const button = barButtons("top", { flower: { art: ["peach-blossom", "花语", "red"], index: 45, chapter: 14 } });

export default defineContent(button, goods, gifts, {
  tables: {
    forgetemp: rowsBy("id", recipes),
    funnytemp: rowsBy("id", activities),
    previewtemp: Object.fromEntries(previews),
  },
  json: { desc: { FLOWER_RANK: HELP.join("\n") } },
  texts: {
    [`smelting47_${FLOWER_GROUP}`]: "鲜花",
    flower_send: "赠花",
    flower_choose: "选择好友",
    flower_points: "花榜积分+{}",
    flower_thanks: "{}送来{}×{}，回赠一束吧",
    flower_thanks_stranger: "{}送来{}×{}，加为好友便可回赠",
    flower_pick_friend: "请先选择好友",
    flower_no_friend: "结识好友后，便可互赠鲜花",
    flower_best_place: "我在赠花榜的最高名次：<font color=#41ff28>{}</font>",
    flower_say_sent: "赠人鲜花，手有余香|一花一世界，愿与诸位共赏|春色不独享，且寄有缘人",
    flower_say_got: "多谢诸位赠花，花香满袖|一枝一叶，皆是情谊|花开正好，不负相逢",
    flower_list_sent: "赠花榜",
    flower_list_got: "芳华榜",
    flowerrank_7: "花语积分",
    flowerrank_9: "对方还不是你的好友，无法赠花",
    flowerrank_10: "此位尚无人上榜",
    flowerrank_18: "赠花给好友，即可登上此榜",
    flowerrank_19: "收到好友的鲜花，即可登上此榜",
    flowerrank_23: "{}\n{}",
    flowerrank_25: "花礼",
    flowerrank_26: "寻花",
    flowerrank_28: "{}\n{}",
  },
});
