/*
 * Defines the jade pool: tasks that pay out its water, rewards for the pool's stages and for steps
 * of pouring, prizes by place for players and guilds, and the page's pictures and wording. STAGES
 * and STEPS each serve twice, as thresholds in the config and as the source of reward rows, so the
 * two stay in step.
 */
import type { TaskTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { TaskType } from "@/guide/task/protocol";
import { GUILD_COIN } from "@/guild/model/rules";
import { BagJump } from "@/items/bag/BagTab";
import { ItemTask } from "@/items/bag/ItemTask";
import { ForgingJump, ForgingTask } from "@/items/forging/protocol";
import {
  POOL_GUILD_REWARDS,
  POOL_JUMP,
  POOL_PEOPLE_REWARDS,
  POOL_SWITCH,
  STEP_BANNER,
  stageRewards,
  stepRewards,
  WATER,
} from "@/pvp/skyPalace/pool/rules";
import { emblem } from "../../art/icon";
import { dew } from "../../art/keepsakes";
import { picture } from "../../art/picture";
import { banner } from "../../art/recipes/banner";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { medallion } from "../../art/recipes/medallion";
import { pageScenery } from "../../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { defineGoods } from "../../core/goods/defineGoods";
import { atChapter } from "../../core/privilegeRows";
import { gold, points, prize, spirits } from "../../guide/daily/prizes";
import { kill, type TaskGoal } from "../../guide/taskGoals";
import { PALACE_CHAPTER } from "./chapters";
import { jadeTree } from "./poolArt";
import { coins, keys } from "./prizes";

/**
 * Tasks count on from here by their place in GOALS, so the four take 732661 to 732664. Moving a
 * goal changes its id.
 */
const FIRST_TASK = 732_661;
/** The population brings 7400 in its laziest weeks, and a keen player the rest. */
const STAGES = [300, 800, 1500, 2300, 3200, 4100, 5000, 6000, 7200, 8500];
/**
 * The place in the list sets the reward: the third step, 300, pays 45 coins, spirits(3) and 30
 * points.
 */
const STEPS = [50, 150, 300, 500, 800, 1100];

const water = (count: number) => ({ tid: WATER, count });
const guildCoins = (count: number) => ({ tid: GUILD_COIN, count });

/**
 * All four together pay 18 water. Where kill is spread, the de after it wins over one that kill
 * may bring.
 */
const GOALS: readonly TaskGoal[] = [
  { ...kill(300), reward: prize(water(4)) },
  { ...kill(1000), de: "荡清瑶池四野", reward: prize(water(6)) },
  { type: ItemTask.Smelt, mv: 40, jid: BagJump.Smelting, de: "熔炼灵材，凝炼仙露", reward: prize(water(4)) },
  {
    type: ForgingTask.Strengthen,
    mv: 8,
    jid: ForgingJump.Strengthen,
    de: "强化装备，引动灵泉",
    reward: prize(water(4)),
  },
];
/**
 * The goal is spread last, so a field it sets itself would replace the default before it.
 */
const tasks = GOALS.map((goal, sort): TaskTemp => ({ tid: FIRST_TASK + sort, tt: TaskType.JadePool, sort, ...goal }));

/**
 * The water has no jumpid; outsrc names its source in words instead.
 */
const goods = defineGoods([
  {
    tid: WATER,
    name: "瑶池仙露",
    qua: 5,
    desc: "注入瑶池，池水随之上涨，诸仙同享其惠。",
    fucjumpid: POOL_JUMP,
    outsrc: "瑶池任务",
    art: goodsIcon(dew, "cyan", { precious: true }),
  },
]);
const functions = defineFunctions([{ id: POOL_SWITCH, name: "瑶池注水", opens: atChapter(PALACE_CHAPTER) }]);

/**
 * Sizes run from the first place down, and the keys count places from 1. Size 6 gives 240 coins, 6
 * keys, 120 points and 120 guild coins under the suffix _1.
 */
const places = (preview: string | number, sizes: readonly number[]) =>
  sizes.map((size, step) => [
    `${preview}_${step + 1}`,
    prize(coins(40 * size), keys(size), points(20 * size), guildCoins(20 * size)),
  ]);

/**
 * The first stage gets no reward row here, though its 300 stays in the config. After slice(1)
 * index 0 is therefore the second stage, hence index + 2. Every third row adds a key, at stages 4,
 * 7 and 10: stage 4 has index 2 and pays 40 coins, 150,000 gold and 1 key.
 */
export default defineContent(functions, goods, {
  tables: {
    tasktemp: rowsBy("tid", tasks),
    previewtemp: Object.fromEntries([
      ...STAGES.slice(1).map((_, index) => [
        stageRewards(index + 2),
        prize(coins(20 + 10 * index), gold(50_000 * (index + 1)), ...(index % 3 === 2 ? [keys(1)] : [])),
      ]),
      ...STEPS.map((_, index) => [
        stepRewards(index + 1),
        prize(coins(15 * (index + 1)), spirits(index + 1), points(10 * (index + 1))),
      ]),
      ...places(POOL_PEOPLE_REWARDS.preview, [6, 5, 4, 3, 2]),
      ...places(POOL_GUILD_REWARDS.preview, [5, 4, 3, 2]),
    ]),
  },
  config: { YAO_CHI_PROGRESS: STAGES.join(), YAO_CHI_RANK_STEP: STEPS.join() },
  files: {
    [IconManager.getBannerImg(STEP_BANNER)]: banner("注水积分", dew, "cyan", {
      subtitle: "多注仙露，步步有礼",
    }),
  },
  images: pageScenery({ jade_pool: ["forest", 0.45, "pond"] }),
  sheets: {
    jade_pool: {
      group: UIConst.FAMILY_TREE,
      frames: {
        tree: jadeTree,
        peach: picture(34, 34, () => emblem("peach", 17, 17, 34, "pink")),
        rank: medallion("honour-roll", "", { tone: "cyan" }),
        box: medallion("locked-chest", "", { tone: "gold" }),
      },
    },
  },
  json: {
    output: { [POOL_JUMP]: "瑶池仙树" },
    desc: {
      JADE_POOL: [
        "各盟仙友向瑶池注入仙露，池水每达一重，人人可领一份奖励。",
        "完成每日的瑶池任务，可得瑶池仙露。",
        "个人注水越多，积分奖励越丰厚，并可登上注水榜。",
        "池水每周一零点重置，未领的奖励会以邮件送达。",
      ].join("\n"),
    },
  },
  texts: {
    lx24: "再注入{}点池水，可达下一重",
    lx25: "池水已满，奖励已尽数领取",
    yc_1: "瑶池任务",
    yc_3: "注入仙露",
    yc_4: "获取仙露",
    yc_16: "暂无仙盟",
    yc_17: "注水{}",
    yc_18: "池水达到{}（<font color={}>{}/{}</font>）",
    yc_31: "个人注水{}（<font color={}>{}/{}</font>）",
    yc_level: "池水 {}",
    yc_power: "战力：{}",
    yc_tasks: "完成任务获得瑶池仙露，每日0点重置",
    yc_water: "注水量",
    yc_people: "注水榜",
    yc_guilds: "仙盟注水榜",
    mail_jade_pool_title: "瑶池遗惠",
    mail_jade_pool: "瑶池尚有奖励未领，现一并奉上。",
  },
});
