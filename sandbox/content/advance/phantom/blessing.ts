/*
 * Builds the blessing path of the phantoms: 60 steps with their point thresholds and rewards, the
 * daily tasks that earn the points, and the pictures and texts of the screens. Rewards and
 * thresholds are computed from the step's index and meet in the preview table. The button's
 * content is the base to which the default export adds the rest.
 */
import { STEP_PLACES, STEPS_PER_PAGE } from "@/advance/phantom/blessing";
import { phantomIcons } from "@/advance/phantom/phantomArt";
import { PhantomType } from "@/advance/phantom/protocol";
import { Currency } from "@/core/goods/currencies";
import { UIConst } from "@/core/ui/UIConst";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { darken } from "../../art/color";
import { metal, vertical } from "../../art/gradients";
import { emblem, type Subject } from "../../art/icon";
import { picture } from "../../art/picture";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { skillIcon } from "../../art/recipes/skillIcon";
import { ellipse, times } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { gourd } from "../../draw/shared/hangingArt";
import { barButtons } from "../../mainui/barButtons";
import { itemOf } from "../shared/RowBook";
import { SECRET_PHANTOM } from "./cards";
import {
  blessPath,
  chains,
  cloudBank,
  godsSpace,
  litStretch,
  qiWheel,
  sealPit,
  skillLinks,
  skyRoad,
  starChart,
} from "./scenes";

const STEPS = 60;
const CARDS = [1, 2, 3, 4];

/** A step wants ever more: 20 points at first, and ten more on each page. */
const cost = (step: number) => 20 + 10 * Math.floor(step / STEPS_PER_PAGE);
/**
 * Sums the costs of all steps up to and including this one, hence index + 1. The first step needs
 * 20 points, and the third, while still on the first page, 60 in total.
 */
const thresholdOf = (index: number) => times(index + 1, cost).reduce((sum, points) => sum + points, 0);

/** The gifts take turns; each page ends with a card, and the last with one that is nowhere else. */
function rewardOf(index: number): string {
  // Has to be tested before the end of a page, or a last step that also closes a page would get
  // one of the ordinary cards.
  if (index === STEPS - 1) return `${itemOf(PhantomType.card, SECRET_PHANTOM)},1`;
  const page = Math.floor(index / STEPS_PER_PAGE);
  if (index % STEPS_PER_PAGE === STEPS_PER_PAGE - 1) {
    return `${itemOf(PhantomType.card, CARDS[page % CARDS.length] ?? 1)},1|${itemOf(PhantomType.part, 2)},${5 + page}`;
  }
  // The turn follows the index over the whole path and does not start again on a new page; a turn
  // that falls on the end of a page is passed over. Amounts grow with the page, which counts from
  // 0: on page 2 the first gift is 12 + 4 * 2 = 20.
  const gifts = [
    `${itemOf(PhantomType.grade)},${12 + 4 * page}`,
    `${itemOf(PhantomType.part, 1)},${8 + 3 * page}`,
    `${itemOf(PhantomType.skill)},${4 + page}`,
    `${Currency.point},${20 + 10 * page}`,
    `${itemOf(PhantomType.talent, (page % 3) + 1)},1`,
  ];
  return gifts[index % gifts.length] ?? "";
}

/**
 * The key carries the type, the step counted from 1, and the total of points it needs, so the
 * first one ends in _1_20. A change of cost therefore changes the keys too.
 */
const preview = Object.fromEntries(
  times(STEPS, (index) => [`${PhantomType.blessStep}_${index + 1}_${thresholdOf(index)}`, rewardOf(index)]),
);

const FIRST_TASK = 31201;
const GOALS = [
  { type: TaskCondition.KillMonsters, mv: 50, score: 10 },
  { type: TaskCondition.KillMonsters, mv: 200, score: 20 },
  { type: TaskCondition.KillMonsters, mv: 600, score: 30 },
  { type: TaskCondition.KillMonsters, mv: 1500, score: 40 },
];
/**
 * The text takes mv and score from the same goal as the columns, so they cannot drift apart. The
 * four goals give 100 points in all, and their item rewards are 3, 5, 7 and 9.
 */
const tasks = GOALS.map(({ type, mv, score }, index) => ({
  tid: FIRST_TASK + index,
  tt: TaskType.PhantomBless,
  type,
  mv,
  sort: index,
  de: `今日斩妖${mv}只 <font color='#f5c65a'>积分+${score}</font>`,
  p1: score,
  reward: `${itemOf(PhantomType.grade)},${3 + 2 * index}`,
}));

const button = barButtons("chat", { phantom_god: { art: ["general-helmet", "幻神", "orange"], index: 21 } });

/**
 * The darker ellipse lies 5 lower and shows beneath the upper one as the thickness of the stone.
 */
const stone = (lit: boolean) =>
  picture(74, 66, () => [
    ellipse(37, 50, 35, 14, { fill: darken(lit ? 0xb8742c : 0x4a5a70, 0.35) }),
    ellipse(37, 45, 35, 14, {
      fill: lit ? metal("gold") : vertical(0xd8e4f0, 0x8494ac),
      stroke: 0x2c2434,
      strokeWidth: 1.5,
    }),
  ]);
const box = (subject: Subject, size: number) =>
  picture(size, size, () => emblem(subject, size / 2, size / 2, size - 4, "red"));

/**
 * The path and its lit stretches are drawn from the same STEP_PLACES, with one phd_bless_line
 * frame per place, numbered from 0. For the images, an ending of _jpg in the scenery name is
 * turned into the file ending .jpg.
 */
export default defineContent(button, {
  texts: {
    phantom026: "神魔祈福",
    phantom_bless_tasks: "祈福任务",
    phantom_bless_link: "祈福",
    phantom_card_skill: "幻神绝技",
    phantom_fighting: "上阵中",
    phantom_resting: "未上阵",
    phantom_asleep: "激活后可上阵",
    phantom_fight: "上阵",
    phantom_rest: "下阵",
    phantom_slots_full: "上阵位已满",
    phantom_next_slot: "上阵位已满，下一位：{}",
  },
  tables: { previewtemp: preview, tasktemp: rowsBy("tid", tasks) },
  sheets: {
    phantomgod: {
      group: UIConst.PHANTOM_XIAN,
      frames: {
        phd_demon: goodsIcon("breaking-chain", "red"),
        phd_space: goodsIcon("magic-portal", "gold"),
        phd_bless: goodsIcon("prayer", "gold"),
        phd_links: skillLinks(),
        phd_chains: chains(300),
        phd_bless_gray: stone(false),
        phd_bless_light: stone(true),
        phd_bless_box: box(gourd("red"), 38),
        phd_bless_bigbox: box("ding", 44),
        phd_bless_path: blessPath(STEP_PLACES),
        ...Object.fromEntries(STEP_PLACES.map((_, step) => [`phd_bless_line${step}`, litStretch(STEP_PLACES, step)])),
        phd_bless_cloud: cloudBank(),
      },
    },
  },
  files: { [phantomIcons.getFightIcon(1)]: skillIcon("crossed-swords", "orange") },
  images: Object.fromEntries(
    Object.entries({
      phantom_demon: sealPit(),
      phantom_space: godsSpace(),
      phantom_parts: qiWheel(),
      phantom_skills: starChart(),
      phantom_bless: skyRoad(),
    }).map(([name, scene]) => [sceneryName(name).replace(/_jpg$/, ".jpg"), scene]),
  ),
});
