/*
 * Builds the content of the nine swords: for each a row, an item with its pictures, two sets of
 * attributes, a weapon animation and three tasks, besides the rank rewards, bar buttons and drops.
 * A sword's position in SWORDS gives its number, its model and its task ids. The tasks are made
 * from that position before the loop, and the loop writes the same ids into the rows, so both sums
 * must stay alike. The loop fills a shared RowBook, from which the drops then take their goods.
 */
import { NINE_SWORD_JUMP, NINE_SWORD_SWITCH, NINE_SWORDS, SWORD_RANK_REWARDS } from "@/collection/nineSwords/protocol";
import { nineSwordArt, SWORD_CARD, SwordEffect } from "@/collection/nineSwords/swordArt";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import type { TaskTemp } from "@/core/config/rows";
import { avatarCodeOf } from "@/core/goods/avatarCodes";
import { BagType } from "@/core/goods/BagType";
import { TaskType } from "@/guide/task/protocol";
import { SourceJump } from "@/items/tips/protocol";
import { RankType } from "@/social/ranks/RankType";
import { deedRewardKey } from "@/social/ranks/rules";
import { type DropTemp, LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { stillOf } from "../../advance/looks/showpiece";
import { basicAttrs, itemOf, RowBook } from "../../advance/shared/RowBook";
import type { Tone } from "../../art/color";
import { borderSweep } from "../../art/effects/borderSweep";
import { emblem } from "../../art/icon";
import { picture } from "../../art/picture";
import { card as cardPicture } from "../../art/recipes/card";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { lettering } from "../../art/recipes/lettering";
import { pageScenery } from "../../art/recipes/pageScenery";
import { times } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { passChapter } from "../../guide/daily/achievements";
import { points, prize } from "../../guide/daily/prizes";
import { beatBosses, kill } from "../../guide/taskGoals";
import { type ButtonArt, barButtons, barIcons } from "../../mainui/barButtons";
import { showLine } from "../../social/chat/showLine";
import { effectSheets } from "../../widgets/effects/effectSheets";
import { weapon } from "../../world/doll/recipes";
import { armament, type Weapon } from "../../world/doll/weapon";
import { joinSheets, onCanvas } from "../../world/figureSheets";
import { at } from "../../world/inking";

interface SwordRecipe {
  name: string;
  quality: number;
  tone: Tone;
  look: Omit<Weapon, "radiant">;
  tale: string;
  /**
   * The text tells the player what the attrs do, and nothing ties the two together, so a new
   * number has to be entered twice. The percentages are kept in per mille: 20 reads as 2%, 10 as
   * 1%.
   */
  special: [desc: string, attrs: AttrValues];
}

const SWORDS: readonly SwordRecipe[] = [
  {
    name: "青萍",
    quality: 5,
    tone: "jade",
    look: { blade: "willow", steel: 0xb8f0d0, light: 0x3cd890 },
    tale: "风起于青萍之末，剑出时无声无息。",
    special: ["风过无痕，闪避+120", { dodge: 120 }],
  },
  {
    name: "寒渊",
    quality: 5,
    tone: "cyan",
    look: { blade: "icicle", steel: 0xc8f0ff, light: 0x48c8f8 },
    tale: "取万丈寒渊之冰为锋，触之者血脉俱凝。",
    special: ["寒气护体，格挡+120", { block: 120 }],
  },
  {
    name: "紫电",
    quality: 6,
    tone: "violet",
    look: { blade: "thunder", steel: 0xd8c0ff, light: 0x9a5cff },
    tale: "一剑既出，天边才传来雷声。",
    special: ["剑先于雷，命中+200", { hit: 200 }],
  },
  {
    name: "赤霞",
    quality: 6,
    tone: "red",
    look: { blade: "flame", steel: 0xffb090, light: 0xff5030 },
    tale: "落日熔于炉中，淬成这一抹赤色。",
    special: ["余焰未熄，暴击+200", { crit: 200 }],
  },
  {
    name: "噬魂",
    quality: 7,
    tone: "blue",
    look: { blade: "fang", steel: 0x9fb0e8, light: 0x5070ff },
    tale: "剑有獠牙，夜夜低鸣，唯强者可御。",
    special: ["以强噬强，对首领的伤害+2%", { boss_dmg_atk: 20 }],
  },
  {
    name: "逐月",
    quality: 7,
    tone: "silver",
    look: { blade: "horns", steel: 0xe8eef8, light: 0xb8d0ff },
    tale: "双刃如月之两角，圆缺皆可斩敌。",
    special: ["双刃争锋，对战增伤+2%", { pvp_damup: 20 }],
  },
  {
    name: "鸾羽",
    quality: 8,
    tone: "pink",
    look: { blade: "plume", steel: 0xffd0e4, light: 0xff78b0 },
    tale: "青鸾遗羽所化，挥之有凤鸣相和。",
    special: ["鸾羽庇身，受到的伤害-1%", { dmgresistup: 10 }],
  },
  {
    name: "轩辕",
    quality: 8,
    tone: "gold",
    look: { blade: "regal", steel: 0xffe08c, light: 0xffa828 },
    tale: "一面刻日月星辰，一面刻山川草木。",
    special: ["山河同斩，造成的伤害+1%", { dmgup: 10 }],
  },
  {
    name: "太初",
    quality: 9,
    tone: "orange",
    look: { blade: "prism", steel: 0xfff0d0, light: 0xff9440 },
    tale: "天地未分之时，便已有此剑。",
    special: ["太初一剑，造成的伤害+2%", { dmgup: 20 }],
  },
];

const CHAPTER = 70;
const TOP_GRADE = 10;
/**
 * The models run from 7541 to 7549. Rows, items and weapon animations all add the position to this
 * number.
 */
const FIRST_MODEL = 7541;
const FIRST_TASK = 751_001;
/**
 * Must equal the number of goals that goalsOf returns. With more goals the ids of neighbouring
 * swords would overlap; with fewer, p5 would name tasks that do not exist.
 */
const TASKS_PER_SWORD = 3;
/** How much later each sword's tasks end than those of the one before. */
const PACE = { bosses: 3, chapters: 3, kills: 400 } as const;
/** Of each kill, in per mille. */
const DROP_CHANCE = 4;
/**
 * The five marks of the deeds, joined with bars in the config. Each has a reward in previewtemp,
 * found by its position, so a mark added here gets one too.
 */
const DEEDS = [5000, 20_000, 60_000, 150_000, 200_000];
/**
 * By position: the first entry becomes preview number 1, and the points fall from there.
 */
const RANK_POINTS = [1500, 1200, 900, 600, 300];

const book = new RowBook();

/**
 * Gives the three goals for a position counted from 0. The first sword asks for 3 bosses, chapter
 * 71 and 400 kills, the ninth for 27 bosses, chapter 95 and 3600 kills.
 */
function goalsOf(index: number) {
  return [
    beatBosses(PACE.bosses * (index + 1)),
    passChapter(CHAPTER + 1 + PACE.chapters * index),
    kill(PACE.kills * (index + 1)),
  ];
}

/**
 * The ids run on without gaps, from 751001 to 751027; the second sword starts at 751004. Each task
 * pays one piece of its own sword and 50 points. The goal is spread last, so a field it has in
 * common with the row would win.
 */
const tasks = SWORDS.flatMap((_, index) =>
  goalsOf(index).map(
    (goal, place): TaskTemp => ({
      tid: FIRST_TASK + index * TASKS_PER_SWORD + place,
      tt: TaskType.NineFairySword,
      sort: index * TASKS_PER_SWORD + place,
      reward: prize({ tid: itemOf(NINE_SWORDS, index + 1), count: 1 }, points(50)),
      ...goal,
    }),
  ),
);

for (const [index, { name, quality, tone, look, tale, special }] of SWORDS.entries()) {
  const [effect, attrs] = special;
  const id = { masType: NINE_SWORDS, sonType: index + 1 };
  const tid = itemOf(id.masType, id.sonType);
  const model = String(FIRST_MODEL + index);
  // Posed once and used for both pictures: through stillOf for the item's icon, on a wider canvas
  // for the card.
  const posed = at({ x: -17, y: 29, turn: 30, scale: 0.95 }, armament({ ...look, radiant: true }));
  const drawn = stillOf(() => posed);
  // On a card it reaches beyond its halo.
  const large = onCanvas({ side: 36, above: 36, below: 36 }, 1, posed);
  // For the first sword p5 reads 751001,751002,751003, the ids given to its tasks above. The basic
  // attributes grow with the square of the quality above 2, from 135 at quality 5 to 735 at
  // quality 9. The special goes separately into attrext, together with its text.
  book.addRow({
    ...id,
    name,
    qua: quality,
    sort: index + 1,
    icon: id.sonType,
    maxgrade: TOP_GRADE,
    modulstr: model,
    desc: tale,
    cost2: String(tid),
    p5: times(TASKS_PER_SWORD, (place) => FIRST_TASK + index * TASKS_PER_SWORD + place).join(),
    p6: model,
    attrid: book.addAttrs(id, [{ ...basicAttrs(15 * (quality - 2) ** 2), god_force: quality }]),
    attrext: book.addAttrs(id, [{ ...attrs, desc: effect }], 1),
  });
  // The tasks pay this item, kills drop it and the row's cost2 asks for it; the tasks and the loop
  // both get its id from itemOf with the same numbers.
  const food = {
    tid,
    name: `${name}剑魄`,
    qua: quality,
    desc: `用于提升九仙剑「${name}」的剑阶。`,
    nbtype: BagType.Cards,
    masttype: id.masType,
    sontype: id.sonType,
    p7: `${avatarCodeOf(id.masType)},${model},${id.sonType}`,
    jumpid: String(SourceJump.Road),
    fucjumpid: NINE_SWORD_JUMP,
    outsrc: "关卡掉落;仙剑任务",
    art: goodsIcon(drawn, tone),
  };
  book.addFood({ ...id, maxgrade: TOP_GRADE }, food);
  // The border sweep among the animations is made from SWORD_CARD as well, so the effect keeps the
  // size of the card.
  book.files[nineSwordArt.getNineFairySwordCard(id.sonType)] = cardPicture(large, tone, SWORD_CARD);
  book.files[nineSwordArt.getNineFairySwordName(id.sonType)] = lettering(name, { size: 28, upright: true });
}

const functions = defineFunctions([{ id: NINE_SWORD_SWITCH, name: "九仙剑", opens: atChapter(CHAPTER) }]);
/**
 * The satisfies check tests each entry against ButtonArt but keeps the two keys known, so that
 * they can be read by name below.
 */
const buttonArt = {
  ninefairysword: ["sword-array", "仙剑", "cyan"],
  nineFSword: ["sword-altar", "九仙剑", "cyan"],
} satisfies Record<string, ButtonArt>;
/**
 * One button goes to the chat bar and one to the top bar. Their keys match those of buttonArt,
 * from which barIcons makes the sheets in the export.
 */
const raise = barButtons("chat", { ninefairysword: { art: buttonArt.ninefairysword, index: 23 } });
const unlock = barButtons("top", { nineFSword: { art: buttonArt.nineFSword, index: 36 } });
/**
 * Takes all goods of the book, which works because only the swords' pieces are in it; another item
 * added to the book before this point would drop as well.
 */
const drops: DropTemp[] = [
  {
    id: NINE_SWORDS,
    chance: DROP_CHANCE,
    goods: book.goods.map(({ tid }) => tid),
    fromLevel: CHAPTER * LEVELS_PER_CHAPTER,
  },
];
const symbol = (subject: string) => picture(42, 42, () => emblem(subject, 21, 21, 42));
/**
 * The deed rewards and the config of their marks are both keyed by this rank type.
 */
const { NINEFAIRYSWORD_RANK: rank } = RankType;

/**
 * The deeds pay 60 points more at each step, from 60 to 300. The weapon animations are named by
 * FIRST_MODEL and the position, as the rows' modulstr expects, and are radiant like the pictures
 * on the cards.
 */
export default defineContent(functions, book.content, raise, unlock, {
  texts: {
    nfs_title: "九仙剑",
    nfs_show: "寻剑",
    nfs_1: "剑谱",
    nfs_2: "九仙剑",
    nfs_10: "仙剑属性",
    nfs_raise: "升阶",
    nfs_wear: "佩剑",
    nfs_unlocked: "已解锁",
    nfs_in_order: "解锁「{}」后，方可寻得此剑",
    nfs_needs_tasks: "领取此剑的全部任务奖励后即可解锁",
    nfs_ranks: "仙剑榜",
    nfs_power: "仙剑战力",
    nfs_pool: "剑池{}",
    rewardhall5: "解锁",
    upg_392: "九仙剑",
    show_type_392: "九仙剑",
    [`chat39_${NINE_SWORDS}`]: showLine("已达到{}阶"),
  },
  tables: {
    tasktemp: rowsBy("tid", tasks),
    droptemp: rowsBy("id", drops),
    previewtemp: Object.fromEntries([
      ...RANK_POINTS.map((count, index) => [`${SWORD_RANK_REWARDS.preview}_${index + 1}`, prize(points(count))]),
      ...DEEDS.map((_, index) => [deedRewardKey({ type: rank, index: index + 1 }), prize(points(60 * (index + 1)))]),
    ]),
  },
  config: { [`glorious_deeds_condition_${rank}`]: DEEDS.join("|") },
  images: pageScenery({ nineSwords: ["frost", 0.45, "grotto"] }),
  sheets: {
    ...barIcons(buttonArt),
    nine_swords: {
      group: "NineFairySwordFrame",
      frames: { nfs_rank: symbol("honour-roll"), nfs_pool: symbol("sword-altar") },
    },
  },
  animations: joinSheets(
    ...SWORDS.map(({ look }, index) => weapon(String(FIRST_MODEL + index), { ...look, radiant: true })),
    effectSheets({ [SwordEffect.UI_NFW_CARD]: borderSweep("orange", { ...SWORD_CARD, radius: 14 }) }),
  ),
  json: { output: { [NINE_SWORD_JUMP]: "九仙剑" } },
});
