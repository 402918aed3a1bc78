/*
 * Builds the legendary weapon: its awakening, its tempering by grades, its steps, the sword souls,
 * and the skill, art and texts that go with them. Rows, attributes, goods, recipes and files are
 * gathered in one RowBook, and its content is read at the export, after all the additions. Item
 * ids are derived from track and number, so a row's cost and the goods that pay it must be built
 * from the same pair. The appearances and souls are lists whose positions become numbers in those
 * ids.
 */
import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import { IconManager } from "@/core/resources/IconManager";
import { sequence } from "@/core/utils/lists";
import {
  LEGEND_WEAPON_JUMP,
  LEGEND_WEAPON_SWITCH,
  LegendTrack,
  WEAPON_SOULS_JUMP,
} from "@/cultivation/legendWeapon/protocol";
import { getWeaponSoulAvatarImg, STEP_GLEAM, stepBadge } from "@/cultivation/legendWeapon/weaponArt";
import { WEAPON_SOUL_JUMP } from "@/draw/lamps/protocol";
import { SourceJump } from "@/items/tips/protocol";
import { stillOf } from "../advance/looks/showpiece";
import { basicAttrs, itemOf, RowBook } from "../advance/shared/RowBook";
import { shades, type Tone } from "../art/color";
import { animate, swell } from "../art/effects/animate";
import { emblem } from "../art/icon";
import { glint } from "../art/ornaments";
import { type Picture, picture } from "../art/picture";
import { textBadge } from "../art/recipes/badge";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { skillIcon } from "../art/recipes/skillIcon";
import { treasure } from "../art/recipes/treasure";
import { calledSkill } from "../battle/calledSkill";
import { SampleBuff } from "../battle/sampleSkills";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { surplusOf } from "../items/surplus";
import { barButtons } from "../mainui/barButtons";
import { showLine } from "../social/chat/showLine";
import { defineHowTo } from "../widgets/defineHowTo";
import { bird } from "../world/creatures/hillFolk";
import type { Creature } from "../world/creatures/motion";
import { creatureStill } from "../world/creatures/recipes";
import { sprite } from "../world/creatures/sprite";
import { turtle } from "../world/creatures/waterFolk";
import { whale } from "../world/creatures/whale";
import { weapon } from "../world/doll/recipes";
import { armament, type Weapon } from "../world/doll/weapon";
import { joinSheets } from "../world/figureSheets";
import { at } from "../world/inking";
import { SkillChapter } from "./skillLoot";

const FOUND_AT = [SourceJump.ChapterBoss, SourceJump.Road].join();
/**
 * The weapon's skill and its icon use this number itself, and the souls use the four after it as
 * icon keys.
 */
const SKILL_FAMILY = SkillType.LegendWeapon * 1000 + 1;
/**
 * Used for the cost of awakening and in the description of the shard, so the two agree.
 */
const SHARDS = 50;
/**
 * Sets the top grade of the step row, the limit in the stone's surplus recipe and the number of
 * badges drawn.
 */
const STEPS = 10;
const TOP_GRADE = 100;
const TOP_SOUL = 10;
/** What is left over yields so many smelting coins. */
const COINS = { shard: 5, food: 5, stone: 20, soul: 25 } as const;

/** Its appearances, each with the effect of its skill. */
const LOOKS: { model: string; name: string; qua: number; look: Weapon; tone: Tone; effect: string }[] = [
  {
    model: "7961",
    name: "太初剑",
    qua: 9,
    look: { blade: "greatsword", steel: 0xbfe4ff, light: 0x4cb8ff, radiant: true },
    tone: "cyan",
    effect: "skill_swords",
  },
  {
    model: "7962",
    name: "太初剑·流火",
    qua: 11,
    look: { blade: "starfall", steel: 0xffb070, light: 0xff5a2c, radiant: true },
    tone: "red",
    effect: "skill_golden",
  },
  {
    model: "7963",
    name: "太初剑·混沌",
    qua: 12,
    look: { blade: "starfall", steel: 0xd8b8ff, light: 0x9a4cff, radiant: true },
    tone: "violet",
    effect: "skill_thunder",
  },
];

/**
 * Filled by the statements below in turn, so anything added to it must come before the export.
 */
const book = new RowBook();
/**
 * The appearances share a track with the shard, so their numbers start at 11: 11, 12 and 13 for
 * the three in LOOKS.
 */
const goodsOfLook = (index: number) => itemOf(LegendTrack.Weapon, 11 + index);

for (const [index, { name, qua, look, tone }] of LOOKS.entries()) {
  // Turns and shifts the weapon so that it lies aslant in the icon. The sword of a soul takes the
  // same pose.
  const still = stillOf(() => at({ x: -17, y: 29, turn: 30, scale: 0.95 }, armament(look)));
  book.goods.push({
    tid: goodsOfLook(index),
    name,
    qua,
    desc: "开天辟地之初便已存在的神兵，随主人一同成长。",
    fucjumpid: LEGEND_WEAPON_JUMP,
    art: goodsIcon(still, tone),
  });
}

/**
 * These three pairs serve as row key, attribute key and recipe target alike, which keeps a row,
 * its attributes and its surplus on the same track.
 */
const main = { masType: LegendTrack.Weapon, sonType: 1 };
const grade = { masType: LegendTrack.Grade, sonType: 1 };
const step = { masType: LegendTrack.Step, sonType: 1 };
const [SHARD, STONE] = [itemOf(LegendTrack.Weapon), itemOf(LegendTrack.Step)];
/**
 * Three sizes of the same food. The names, experience and tones below are matched to them by
 * position.
 */
const FOOD = [1, 2, 3].map((size) => itemOf(LegendTrack.Grade, size));

// The lists of goods, models and effects are all drawn from LOOKS in one order, so the same
// position means the same appearance in each. The skill is given at level 0, while its record in
// the skill table is filed at level 1.
book.addRow({
  ...main,
  name: "太初剑",
  qua: LOOKS[0]?.qua,
  maxgrade: 1,
  cost: `${SHARD},${SHARDS}`,
  cost2: LOOKS.map((_, index) => goodsOfLook(index)).join(),
  modulstr: LOOKS.map(({ model }) => model).join(),
  p2: goodsOfLook(0),
  p5: LOOKS.map(({ effect }) => effect).join(),
  skillid: skillIdOf(SKILL_FAMILY, 0),
  attrid: book.addAttrs(main, [{ ...basicAttrs(400), god_force: 5 }]),
});
// Any of the three foods is listed as cost, joined by commas, and what each is worth stands on the
// goods as p1.
book.addRow({
  ...grade,
  maxgrade: TOP_GRADE,
  fp: 100,
  cost: FOOD.join(),
  attrid: book.addAttrs(grade, [basicAttrs(30)]),
});
book.addRow({
  ...step,
  maxgrade: STEPS,
  fp: 5,
  cost: `${STONE}`,
  attrid: book.addAttrs(step, [{ ...basicAttrs(160), god_force: 5 }]),
});

/**
 * The position sets the item id, the icon key and the strength of a soul, so a new one belongs at
 * the end.
 */
const SOULS: { name: string; creature: Creature; tone: Tone; desc: string }[] = [
  { name: "青鸾剑魄", creature: bird(0x3fc8a8, 0x1f7c90, 0xffd45c), tone: "jade", desc: "青鸾衔剑，三声清鸣传九天！" },
  { name: "赤炎剑魄", creature: sprite(0xff7a3c, "flame", 0xffc84a), tone: "red", desc: "此火不熄，此剑不折！" },
  {
    name: "玄冥剑魄",
    creature: turtle(0x5c84c4, 0x24407c, 0x9fe4ff),
    tone: "blue",
    desc: "北海沉睡万年，只等你来拔剑。",
  },
  { name: "太虚剑魄", creature: whale(0x6a48c0, 0xf0c8ff), tone: "violet", desc: "剑外无天，天外无剑。" },
];

/** The spirit of a sword, before its blade. */
function swordSpirit(creature: Creature, tone: Tone): Picture {
  // The blade takes its colours from the tone of the soul, so the sword matches the frame and
  // goods icon made with the same tone.
  const { light, base } = shades(tone);
  const blade = armament({ blade: "greatsword", steel: light, light: base, radiant: true });
  const sword = stillOf(() => at({ x: -17, y: 29, turn: 30, scale: 0.95 }, blade));
  // The sword is listed first and larger, and the creature after it, lower and to the left, so
  // that it stands in front.
  return picture(100, 100, () => [emblem(sword, 60, 44, 104), emblem(creatureStill(creature), 36, 64, 62)]);
}

for (const [index, { name, creature, tone, desc }] of SOULS.entries()) {
  // One picture serves the skill icon, the avatar and the goods icon.
  const spirit = swordSpirit(creature, tone);
  const id = { masType: LegendTrack.Soul, sonType: index + 1 };
  const tid = itemOf(LegendTrack.Soul, id.sonType);
  // Later souls are stronger: the basic attributes go from 90 to 120, 150 and 180, and god_force
  // from 2 to 3, 4 and 5.
  const attrid = book.addAttrs(id, [{ ...basicAttrs(90 + 30 * index), god_force: 2 + index }]);
  // Since sonType starts at 1, no soul takes the icon of the weapon's own skill.
  const key = SKILL_FAMILY + id.sonType;
  book.addRow({ ...id, name, desc, qua: 5, icon: key, sort: id.sonType, maxgrade: TOP_SOUL, cost: `${tid}`, attrid });
  book.files[IconManager.getSkillIconByIcon(key)] = skillIcon(spirit, tone);
  book.files[getWeaponSoulAvatarImg(id.sonType)] = treasure(spirit, tone);
  // The limit given here must match the maxgrade of the row above, as the recipe is for what is
  // left over at the top.
  book.recipes.push(surplusOf(tid, COINS.soul, { ...id, maxgrade: TOP_SOUL }));
  book.goods.push({
    tid,
    name,
    qua: 5,
    resolve: 1,
    masttype: id.masType,
    sontype: id.sonType,
    desc: "附于传世神兵的剑魄，可激活或提升对应的剑魄。满级之后，余下的可以分解。",
    jumpid: [WEAPON_SOUL_JUMP, FOUND_AT].join(),
    fucjumpid: WEAPON_SOULS_JUMP,
    art: goodsIcon(spirit, tone, { precious: true }),
  });
}

/**
 * Three lists read by position along with FOOD. A further size needs an entry in each.
 */
const FOOD_NAMES = ["下品庚金", "中品庚金", "上品庚金"];
const FOOD_EXP = [20, 60, 200];
const FOOD_TONES: Tone[] = ["silver", "blue", "gold"];
/**
 * Spread first into the goods below, so an entry can still set its own values over these.
 */
const supply = { jumpid: FOUND_AT, fucjumpid: LEGEND_WEAPON_JUMP, resolve: 1 };
// Each recipe is given the limit of its own row: 1 for the weapon, 10 for the steps, 100 for the
// grades. The foods yield 5, 10 and 15 coins from the smallest up.
book.recipes.push(
  surplusOf(SHARD, COINS.shard, { ...main, maxgrade: 1 }),
  surplusOf(STONE, COINS.stone, { ...step, maxgrade: STEPS }),
  ...FOOD.map((tid, index) => surplusOf(tid, COINS.food * (1 + index), { ...grade, maxgrade: TOP_GRADE })),
);
book.goods.push(
  {
    ...supply,
    tid: SHARD,
    name: "神兵残片",
    qua: 5,
    desc: `传世神兵散落的残片，集齐${SHARDS}片即可唤醒神兵。唤醒之后，余下的可以分解。`,
    art: goodsIcon("relic-blade", "cyan", { mark: "碎" }),
  },
  {
    ...supply,
    tid: STONE,
    name: "太初石",
    qua: 6,
    desc: "传世神兵突破进阶所需。到达顶阶后，余下的可以分解。",
    art: goodsIcon("rune-stone", "gold"),
  },
  ...FOOD.map((tid, index) => ({
    ...supply,
    tid,
    name: FOOD_NAMES[index] ?? "",
    qua: 3 + index,
    p1: FOOD_EXP[index],
    desc: `铸炼传世神兵，增加${FOOD_EXP[index]}点经验。铸炼圆满后，余下的可以分解。`,
    art: goodsIcon("metal-bar", FOOD_TONES[index]),
  })),
);

const soulSteps = defineHowTo("WeaponSoulView", "剑魄之道", "violet", [
  ["spark-spirit", "寻得剑魄", "首领与挂机会留下剑魄，集到即可激活。"],
  ["upgrade", "温养剑魄", "重复的剑魄用来提升等级，属性随之增长。"],
  ["sword-altar", "引动神力", "每拥有一种剑魄，神兵的神力便更强一分。"],
]);

const functions = defineFunctions([
  { id: LEGEND_WEAPON_SWITCH, name: "传世神兵", opens: atChapter(SkillChapter.Weapon) },
]);
const button = barButtons("top", { legend_weapon: { art: ["sword-altar", "传世", "gold"], index: 34 } });

const SKILL_NAME = "太初一剑";
/**
 * Kept as a fixed tuple, so that it can be spread into the two arguments of skillIcon.
 */
const SKILL_ART = ["sword-altar", "gold"] as const;
const look = calledSkill(SKILL_FAMILY, SKILL_NAME, SKILL_ART, {
  action: "aII",
  atktype: "bruise",
  attack: "skill_swords",
  bruise: "hit_spark",
  bruiseDelay: 300,
  atkrange: 340,
});

/** It crosses the mark in the first half of each round, and rests in the second. */
const stepGleam = animate(30, 30, 20, (time) => {
  // Runs from 0 to 1 by the middle of the round and then stays at 1, so the glint does not move
  // on.
  const way = Math.min(1, 2 * time);
  // The path goes from (-11, 9) up to (11, -9). A quarter into the round way is 0.5, which puts
  // the glint at the centre.
  return glint(-11 + 22 * way, 9 - 18 * way, 9 * swell(way));
});

/**
 * The description of the skill repeats figures from its row: 8 targets for atkcount, and 450% for
 * a damagep1 of 4500. Change them together. The badges are numbered from 1 to STEPS, and the
 * models are joined into one set of animations, one for each appearance.
 */
export default defineContent(functions, book.content, button, soulSteps, look, {
  tables: {
    skilltemp: rowsBy("id", [
      {
        id: skillIdOf(SKILL_FAMILY, 1),
        name: SKILL_NAME,
        mtype: SkillType.LegendWeapon,
        icon: SKILL_FAMILY,
        cd: 15,
        atkcount: 8,
        damagep1: 4500,
        buff: `${SampleBuff.swordWill}`,
        desc: "神兵出鞘，对至多8个敌人造成450%伤害；若逢双数次出手，接下来3次攻击伤害提高25%。",
      },
    ]),
  },
  files: {
    [IconManager.getSkillIconByIcon(SKILL_FAMILY)]: skillIcon(...SKILL_ART),
    ...Object.fromEntries(
      sequence(STEPS, 1).map((each) => [
        IconManager.getTypeIcon(stepBadge(each)),
        textBadge(`${each}阶`, "violet", { shape: "seal", size: 30 }),
      ]),
    ),
  },
  strips: { [STEP_GLEAM]: stepGleam },
  animations: joinSheets(...LOOKS.map(({ model, look }) => weapon(model, look))),
  images: pageScenery({ legend_weapon: ["mystic", 0.5, "grotto"] }),
  json: { output: { [LEGEND_WEAPON_JUMP]: "传世神兵" } },
  texts: {
    legendweapon_name: "传世神兵",
    upg_386: "传世神兵",
    legendweapon_souls: "剑魄",
    show_type_389: "剑魄",
    skill_level_up: "提升",
    legendweapon_awaken: "注入残片",
    legendweapon_step_first: "已达本阶上限，请先突破",
    legendweapon_grade_first: "铸炼达到{}级后方可突破",
    legendweapon_look_locked: "神兵达到{}阶后可幻化",
    legendweapon_look: "幻化",
    legendweapon_rename: "命名",
    legendweapon_name_hint: "请输入神兵之名",
    legendweapon_name_bad: "名字只能使用汉字、字母和数字",
    legendweapon_attrs: "铸炼属性",
    legendweapon12: "一键铸炼",
    legendweapon13: "神力+{}　铸炼上限{}级",
    legendweapon14: "可突破",
    legendweapon21: "铸炼属性",
    legendweapon30: "暂无{}，可从首领与挂机中获得",
    [`chat39_${LegendTrack.Weapon}`]: showLine("已认我为主"),
  },
});
