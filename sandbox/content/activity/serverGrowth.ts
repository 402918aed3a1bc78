/*
 * Builds the growth event for a new server, which gives each of seven days one system as its
 * theme. From the single list of days come the goals, the gifts and group purchases, the banners,
 * the tab icons and the day names. A day's place in that list, counted from 1, is the number that
 * ties these together, so reordering the list moves everything with it. Tasks and offers end up as
 * table rows, and pictures as files.
 */
import { getNsgBannerImg, getNsgTabImg } from "@/activity/serverGrowth/nsgArt";
import { NSG_SWITCH } from "@/activity/serverGrowth/protocol";
import { NsgOffer } from "@/activity/serverGrowth/rules";
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { ArtifactJump } from "@/advance/artifact/protocol";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { BladeJump } from "@/advance/blade/protocol";
import { fireSystem } from "@/advance/fire/fireSystem";
import { FireJump } from "@/advance/fire/protocol";
import { petSystem } from "@/advance/pet/petSystem";
import { PetJump } from "@/advance/pet/protocol";
import { RideJump } from "@/advance/ride/protocol";
import { rideSystem } from "@/advance/ride/rideSystem";
import { CardTask } from "@/advance/shared/protocol";
import { TailsmanJump } from "@/advance/talisman/protocol";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { PinionJump } from "@/advance/wings/protocol";
import { wingSystem } from "@/advance/wings/wingSystem";
import type { TaskTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { IconManager } from "@/core/resources/IconManager";
import { TaskType } from "@/guide/task/protocol";
import { gradeWords } from "../advance/shared/gradeWords";
import { banner } from "../art/recipes/banner";
import { tabIcons } from "../art/recipes/tabIcons";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter, type PrivilegeRecipe, privilegeRows } from "../core/privilegeRows";
import { barButtons } from "../mainui/barButtons";
import { card, chests, food, gold, join, points } from "../shop/growthGoods";
import { mailTexts } from "../social/mail/mailTexts";

const FIRST_TASK = 728_600;
/**
 * Leaves each day a block of ten ids, of which the six goals use the first six: day 2 has 728_610
 * to 728_615. More than ten goals would run into the next day's block.
 */
const TASKS_PER_DAY = 10;
/**
 * Grades to reach, in rising order. Rewards grow with the place in this list, not with the grade.
 */
const GOALS = [3, 8, 12, 20, 30, 45];

/** A theme for each of the first days. */
const DAYS = [
  { name: "坐骑", system: rideSystem, jid: RideJump.grade, art: ["horse-head", "jade"] },
  { name: "仙翼", system: wingSystem, jid: PinionJump.grade, art: ["feathered-wing", "cyan"] },
  { name: "灵宠", system: petSystem, jid: PetJump.grade, art: ["fox", "orange"] },
  { name: "法器", system: talismanSystem, jid: TailsmanJump.grade, art: ["ink-swirl", "violet"] },
  { name: "飞剑", system: bladeSystem, jid: BladeJump.grade, art: ["broadsword", "silver"] },
  { name: "灵火", system: fireSystem, jid: FireJump.grade, art: ["fire-ray", "red"] },
  { name: "神兵", system: artifactSystem, jid: ArtifactJump.grade, art: ["crossed-swords", "gold"] },
] as const;

/**
 * Here `goal` is the place in the list and `mv` the grade itself. On the first day, the first goal
 * is grade 3 with id 728_600, for 5 food and 10,000 gold; the sixth is grade 45, for 30 food and
 * 60,000 gold. The id counts days from 0, but `p1` from 1.
 */
const tasks = DAYS.flatMap(({ name, system, jid }, index) =>
  GOALS.map(
    (mv, goal): TaskTemp => ({
      tid: FIRST_TASK + TASKS_PER_DAY * index + goal,
      tt: TaskType.NewServerGrowth,
      type: CardTask.Grade,
      tar: system.types.card,
      mv,
      p1: index + 1,
      sort: goal,
      jid,
      de: `${name}升到${gradeWords(mv)}`,
      reward: join(food(system, 5 + 5 * goal), gold(10_000 * (goal + 1))),
    }),
  ),
);

/**
 * Gives names to the numbered columns. `tid` is the currency that pays and `goods` what is
 * received, so the two shouldn't be mixed up.
 */
const priced = (desc: string, tid: number, price: number, limit: number, kind: number, goods: string) => ({
  desc,
  p1: tid,
  p2: price,
  p3: limit,
  p4: kind,
  p5: goods,
});
/** A gift of this kind lights a red dot, so it costs nothing. */
const CALLS = 0;
/**
 * For gifts that have a price, which are the other three of each day.
 */
const PLAIN = 1;

const offers = DAYS.map(({ name, system }, index) => {
  const day = index + 1;
  const gifts: PrivilegeRecipe[] = [
    priced(`${name}见面礼`, Currency.gold, 0, 1, CALLS, food(system, 8)),
    priced(`${name}进阶礼`, Currency.point, 60, 5, PLAIN, join(food(system, 30), chests(1))),
    priced(`${name}珍藏礼`, Currency.point, 280, 2, PLAIN, join(card(system, 2), food(system, 80))),
    priced(`${name}小礼`, Currency.gold, 30_000, 3, PLAIN, food(system, 8)),
  ];
  // Each step adds 20 food and 10 points: 20 buyers bring 20 food and 20 points, 110 bring 80 food
  // and 50 points. Only the fourth step adds the cards.
  const teamGifts = [20, 50, 80, 110].map((buyers, step) => ({
    condictionValue: buyers,
    p5: join(food(system, 20 + 20 * step), points(20 + 10 * step), ...(step === 3 ? [card(system, 3)] : [])),
  }));
  // Rows are merged by key, so the kind of offer and the day have to give each row a key of its
  // own. If two were the same, the later row would replace the earlier one.
  return {
    ...privilegeRows(NsgOffer.Gift, day, gifts),
    ...privilegeRows(NsgOffer.GroupBuy, day, [{ p1: 6, p5: join(points(60), food(system, 40), chests(2)) }]),
    ...privilegeRows(NsgOffer.TeamGift, day, teamGifts),
  };
});

/**
 * One subtitle for each page of a day: goals, gifts, group purchase. The title endings below
 * follow the same order, and a fourth page would need an entry in both lists.
 */
const PAGES = ["日日精进，步步有礼", "每人限购，厚礼相待", "同参同享，人多礼厚"];
/**
 * Makes pairs of a file path and a banner, 21 in all, in the form that `Object.fromEntries` takes
 * in the export. Days and pages are numbered from 1.
 */
const pictures = DAYS.flatMap(({ name, art: [subject, tone] }, index) =>
  PAGES.map((subtitle, page) => [
    IconManager.getBannerImg(getNsgBannerImg(index + 1, page + 1)),
    banner(`${name}${["之日", "好礼", "团购"][page]}`, subject, tone, { subtitle }),
  ]),
);

const icons = DAYS.flatMap(({ art: [subject, tone] }, index) => tabIcons(getNsgTabImg, index + 1, subject, tone));

const functions = defineFunctions([{ id: NSG_SWITCH, name: "新服成长", opens: atChapter(6) }]);
/**
 * Names no chapter of its own, while the function above opens at chapter 6.
 */
const button = barButtons("top", { newservergrow: { art: ["sprout", "成长", "jade"], index: 81, isTemp: 1 } });

/**
 * The privilege rows of `functions` are copied in ahead of the offers, so that this table holds
 * both. Starting from an empty object leaves the table inside `functions` unchanged. The open
 * order comes out as "1,2,3,4,5,6,7" and grows with the list of days.
 */
export default defineContent(button, functions, {
  staticData: { THEMEDAY_SVIP_GRADE: 1 },
  config: { THEME_DAY_OPEN_ORDER: DAYS.map((_, index) => index + 1).join(",") },
  tables: {
    privilegetemp: Object.assign({}, functions.tables.privilegetemp, ...offers),
    tasktemp: rowsBy("tid", tasks),
  },
  files: Object.fromEntries([...pictures, ...icons]),
  texts: {
    nsg_title: "新服成长",
    nsg_goals: "每日目标",
    nsg_gifts: "每日好礼",
    nsg_team: "全服团购",
    nsg_left: "剩余{}次",
    nsg_buyers: "已有{}人参团",
    nsg_join: "参团",
    nsg_joined: "已参团",
    nsg_team_gift: "参团人数达到{}人",
    themeday04: "当前{}阶{}星",
    themeday08: "今日剩余 {}",
    ...Object.fromEntries(DAYS.map(({ name }, index) => [`nsg_day_${index + 1}`, `${name}日`])),
    ...mailTexts({ group_buy: ["团购好礼补发", "新服成长活动已结束，道友参团所得的好礼随信奉上。"] }),
  },
});
