import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import type { AttributeTemp, SkillTemp, TaskTemp } from "@/core/config/rows";
import { ConsumableType, TipButton } from "@/core/goods/goodsKinds";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { TaskType } from "@/guide/task/protocol";
import { familyBloodIcon } from "@/guild/beast/beastArt";
import { BEAST, BEAST_EXP, BEAST_JUMP, BEAST_RANK_REWARDS, BEAST_SWITCH } from "@/guild/beast/rules";
import { GUILD_COIN, GUILD_HONOUR } from "@/guild/model/rules";
import { BagJump } from "@/items/bag/BagTab";
import { ItemTask } from "@/items/bag/ItemTask";
import { ForgingJump, ForgingTask } from "@/items/forging/protocol";
import { RowBook } from "../advance/shared/RowBook";
import type { Tone } from "../art/color";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { medallion } from "../art/recipes/medallion";
import { skillIcon } from "../art/recipes/skillIcon";
import { calledSkill } from "../battle/calledSkill";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { contentsKey } from "../core/goods/boxContents";
import { defineGoods } from "../core/goods/defineGoods";
import { atChapter } from "../core/privilegeRows";
import { upgradeTrack } from "../core/upgradeTrack";
import { gold, points, prize, spirits, whetstones } from "../guide/daily/prizes";
import { kill, type TaskGoal } from "../guide/taskGoals";
import { mailTexts } from "../social/mail/mailTexts";
import { beast } from "../world/creatures/beast";
import { creatureScreenSheet } from "../world/creatures/recipes";
import { haloed } from "../world/creatures/regalia";
import { CollegeGoods } from "./collegeGoods";

const MODEL = "guild_beast";
const TOP_STAGE = 10;
const BLOOD_CAP = 20;
const BLOOD = 127;
const SKILL = SkillType.Guild * 1000 + 1;
const FIRST_TASK = 731_801;
const FIRST_EGG = ConsumableType.Box * 100_000 + 31_841;

const guardian = haloed(beast(0xf2b84a, { ruff: 0xe8583c, mane: 0xe8583c, pale: 0xfff2cc, eyes: 0x2f9cc8 }), 0xffb04a);

const amountOf =
  (tid: number) =>
  (count: number): GoodsAmount => ({ tid, count });
const pages = amountOf(CollegeGoods.page);
const leaves = amountOf(CollegeGoods.leaf);
const elements = amountOf(CollegeGoods.element);
const stars = amountOf(CollegeGoods.star);
const coins = amountOf(GUILD_COIN);
const honour = amountOf(GUILD_HONOUR);

const share = (stage: number) => 1800 + 200 * stage;
const SKILL_NAME = "镇山狮吼";
const SKILL_ART = ["lion", "gold"] as const;
const skills = Array.from({ length: TOP_STAGE }, (_, index): SkillTemp => {
  const damagep1 = share(index + 1);
  return {
    id: skillIdOf(SKILL, index + 1),
    name: SKILL_NAME,
    mtype: SkillType.Guild,
    icon: SKILL,
    cd: 14,
    atkcount: 5,
    sort: 3,
    damagep1,
    damagep2: 40 * (index + 1),
    p1: 1500 * (index + 1),
    desc: `神兽现身助战，对至多5个敌人造成${damagep1 / 10}%伤害。`,
  };
});
const stages = upgradeTrack({ ...BEAST, maxgrade: TOP_STAGE }, (stage) => ({
  name: "镇山狻猊",
  modulstr: MODEL,
  fp: 100,
  p1: BLOOD_CAP,
  skillid: skillIdOf(SKILL, stage),
}));

const LINES: readonly [name: string, subject: string, tone: Tone, attrs: AttributeTemp][] = [
  ["狮心血脉", "lion", "red", { hp: 300 }],
  ["金睛血脉", "beast-eye", "gold", { hit: 12 }],
  ["利爪血脉", "claws", "orange", { atk: 15 }],
  ["玄鳞血脉", "scale-mail", "jade", { def: 15 }],
  ["疾风血脉", "feathered-wing", "cyan", { dodge: 12 }],
  ["狂牙血脉", "fangs", "violet", { crit: 12 }],
];
const book = new RowBook();
for (const [index, [name, subject, tone, attrs]] of LINES.entries()) {
  const id = { masType: BLOOD, sonType: index + 1 };
  const records = Array.from({ length: BLOOD_CAP }, (_, grade) =>
    Object.fromEntries(Object.entries(attrs).map(([key, value]) => [key, Number(value) * (grade + 1)])),
  );
  const cost = { cost: `${GUILD_COIN},${GUILD_HONOUR}`, fp: "20,5" };
  book.addRow({ ...id, name, icon: index + 1, maxgrade: BLOOD_CAP, attrid: book.addAttrs(id, records), ...cost });
  book.files[familyBloodIcon(index + 1)] = medallion(subject, "", { tone, size: 72 });
}

const GOALS: readonly [goal: TaskGoal, experience: number][] = [
  [{ ...kill(200), reward: prize(pages(10), coins(20)) }, 20],
  [{ ...kill(800), de: "为盟除妖", reward: prize(pages(15), leaves(1), honour(5)) }, 30],
  [
    {
      type: ItemTask.Smelt,
      mv: 30,
      jid: BagJump.Smelting,
      de: "为神兽熔炼灵食",
      reward: prize(elements(3), coins(20)),
    },
    20,
  ],
  [
    {
      type: ForgingTask.Strengthen,
      mv: 5,
      jid: ForgingJump.Strengthen,
      de: "强化装备，护佑仙盟",
      reward: prize(stars(2), honour(5)),
    },
    30,
  ],
];
const tasks = GOALS.map(
  ([goal, p1], sort): TaskTemp => ({ tid: FIRST_TASK + sort, tt: TaskType.Guild, sort, p1, ...goal }),
);

const BOXES: readonly [need: number, goods: string][] = [
  [20, prize(gold(10_000), coins(20))],
  [50, prize(pages(10), elements(2))],
  [100, prize(points(30), leaves(2), stars(2), honour(10))],
];

/** By tier: what the week takes, the name, and what the members' egg holds. The officers' holds half as much again. */
const EGGS: readonly [need: number, name: string, tone: Tone, size: number][] = [
  [200, "青玉", "jade", 1],
  [600, "沧蓝", "blue", 2],
  [1500, "紫霞", "violet", 3],
  [3000, "赤金", "gold", 5],
];
const eggOf = (tier: number, isOfficers: boolean): number => FIRST_EGG + 2 * tier + Number(isOfficers);
const contents: Record<string, string> = {};
const eggs = EGGS.flatMap(([, name, tone, size], tier) =>
  [false, true].map((isOfficers) => {
    const tid = eggOf(tier, isOfficers);
    const key = contentsKey(tid, "fixed");
    const count = (isOfficers ? 1.5 : 1) * size;
    contents[key] = prize(
      pages(20 * count),
      leaves(Math.ceil(2 * count)),
      elements(4 * count),
      stars(4 * count),
      coins(40 * count),
      honour(10 * count),
    );
    return {
      tid,
      name: `${name}${isOfficers ? "灵" : "兽"}蛋`,
      qua: 3 + tier,
      p8: TipButton.Use,
      p9: key,
      desc: "神兽所赐的蛋，打开可得藏经阁与血脉的材料。",
      jumpid: String(BEAST_JUMP),
      outsrc: "仙盟神兽",
      art: goodsIcon(isOfficers ? "cosmic-egg" : "big-egg", tone),
    };
  }),
);
const goods = defineGoods([
  ...eggs,
  {
    tid: BEAST_EXP,
    nbtype: 0,
    name: "神兽经验",
    qua: 4,
    desc: "全盟共同培养神兽所得。",
    outsrc: "完成仙盟神兽的每日任务",
    art: goodsIcon("paw", "orange"),
  },
]);

const functions = defineFunctions([{ id: BEAST_SWITCH, name: "仙盟神兽", opens: atChapter(31) }]);
const rankPrizes = [5, 4, 3, 2].map((size, index) => [
  `${BEAST_RANK_REWARDS.preview}_${index + 1}`,
  prize(points(20 * size), spirits(size), whetstones(5 * size), honour(10 * size)),
]);

const look = calledSkill(SKILL, SKILL_NAME, SKILL_ART, {
  atktype: "bruise",
  attack: "boss_quake",
  bruise: "hit_spark",
  bruiseDelay: 320,
  atkrange: 300,
});

export default defineContent(functions, book.content, goods, look, {
  tables: {
    upgradetemp: rowsBy("tid", stages),
    skilltemp: rowsBy("id", skills),
    tasktemp: rowsBy("tid", tasks),
    previewtemp: {
      ...contents,
      ...Object.fromEntries(rankPrizes),
      ...Object.fromEntries(BOXES.map(([, held], index) => [`family_award_${index + 1}`, held])),
    },
  },
  config: {
    FAMILY_BEAT_EGG: EGGS.map(([need], tier) => [need, eggOf(tier, false), eggOf(tier, true)].join()).join("|"),
    FAMILY_AWARD: BOXES.map(([need]) => need).join(),
  },
  json: { output: { [BEAST_JUMP]: "仙盟神兽" } },
  animations: creatureScreenSheet(MODEL, guardian),
  files: { [IconManager.getSkillIconByIcon(SKILL)]: skillIcon(...SKILL_ART) },
  sheets: {
    guild: {
      group: "screens",
      frames: {
        beast_skill: medallion("lion", "", { tone: "gold" }),
        beast_rank: medallion("honour-roll", "", { tone: "violet" }),
        beast_box: medallion("locked-chest", "", { tone: "orange" }),
        beast_egg: medallion("big-egg", "", { tone: "jade" }),
      },
    },
  },
  texts: {
    ...mailTexts({
      guild_eggs: ["神兽之蛋", "神兽所产的蛋尚未领取，现随信奉上。"],
      guild_boxes: ["神兽任务宝箱", "神兽任务的宝箱当日未及开启，现随信奉上。"],
    }),
    family_beast: "神兽",
    family_blood: "血脉",
    family_beast_people: "培养榜",
    family_beast_guilds: "神兽榜",
    familyboss106: "本周完成神兽任务，即可上榜",
    family_beast_skill: "神兽技",
    family_beast_box: "奖励",
    family_beast_egg: "兽蛋",
    family_beast_box_goal: "今日为神兽带来{}点经验",
    familymonster12: "神兽经验",
    familymonster14: "{}后产蛋",
    familymonster16: "可领取",
    family94: "任务奖励",
    family123: "完成仙盟任务，为神兽带来经验，每日0点重置",
    family141: "当前效果",
    family167: "各血脉最高{}级",
    family168: "血脉已达神兽所能承受的上限",
    familymonsteregg01: "神兽之蛋",
    familymonsteregg02: "神兽每周的经验越多，产下的蛋越珍贵，下周即可领取",
    familymonsteregg03: "再有{}点经验，可得{}",
    familymonsteregg04: "长老以上可领取",
    familymonsteregg05: "本周",
    familymonsteregg06: "上周",
    familymonsteregg07: "上周没有产蛋",
    familymonsteregg08: "领取",
    familymonsteregg09: "上周在盟的成员才能领取",
  },
});
