/*
 * Builds the content for six god weapons: rows, names, skill icons, two upgrade items and the
 * animations that show the weapons off. Every weapon gets two rows under one sonType, one for its
 * 100 grades and one for its 10 steps, each with its own cost. The loop over WARES fills the
 * shared RowBook before the default export reads it. The export goes over WARES again to draw the
 * weapons, with the model id linking a drawing to its row.
 */
import { sequence } from "@/core/utils/lists";
import { growthIcons } from "@/fairy/finding/growth/growthArt";
import { Fairy, FairyTrack } from "@/fairy/finding/protocol";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { showpieceSheets } from "../../advance/looks/showpiece";
import { basicAttrs, RowBook } from "../../advance/shared/RowBook";
import type { Tone } from "../../art/color";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { lettering } from "../../art/recipes/lettering";
import { pageScenery } from "../../art/recipes/pageScenery";
import { skillIcon } from "../../art/recipes/skillIcon";
import { defineContent } from "../../build/defineContent";
import { defineGoods } from "../../core/goods/defineGoods";
import { armament, type Weapon } from "../../world/doll/weapon";
import { joinSheets } from "../../world/figureSheets";
import { at } from "../../world/inking";
import { type Passive, passiveAttrs, passiveText } from "./passives";
import { growthGoods, OCEAN_GOODS, supplyLinks } from "./supplies";

const STEPS = 10;
/**
 * Ten grades go to each step, so the grades follow if STEPS changes.
 */
const GRADES = 10 * STEPS;
/** The records of a step's skill are texts, in a block of their own. */
const SKILL_BLOCK = 1;

interface Ware {
  name: string;
  /**
   * Written to the grade row as modulstr and also given to showpieceSheets, so that the row and
   * the animation name the same model.
   */
  model: string;
  look: Weapon;
  skill: Passive;
}

/**
 * Shortens the list below and marks the skill's value as a rate, which holds for all six weapons.
 */
const rate = (name: string, art: [string, Tone], words: string, attr: Passive["attr"], perLevel: number): Passive => ({
  name,
  art,
  words,
  attr,
  perLevel,
  isRate: true,
});

const WARES: readonly Ware[] = [
  {
    name: "斩星剑",
    model: "7981",
    look: { blade: "prism", steel: 0xbfe0ff, light: 0x4ca8ff, radiant: true },
    skill: rate("斩星", ["falling-star", "blue"], "剑落星沉，造成的伤害提升{}", "dmgup", 8),
  },
  {
    name: "焚霄刃",
    model: "7982",
    look: { blade: "flame", steel: 0xffb070, light: 0xff5a2c, radiant: true },
    skill: rate("焚霄", ["fire-wave", "red"], "焚尽云霄，对首领的伤害提升{}", "boss_dmg_atk", 10),
  },
  {
    name: "霜魄戟",
    model: "7983",
    look: { blade: "halberd", steel: 0xd8f6ff, light: 0x5ce0ff, radiant: true },
    skill: rate("霜魄", ["ice-spear", "cyan"], "寒魄凝甲，受到的伤害降低{}", "dmgresistup", 8),
  },
  {
    name: "惊雷锋",
    model: "7984",
    look: { blade: "thunder", steel: 0xe0c8ff, light: 0xa05cff, radiant: true },
    skill: rate("惊雷", ["lightning-slashes", "violet"], "雷随锋动，造成的伤害提升{}", "dmgup", 8),
  },
  {
    name: "万木锋",
    model: "7985",
    look: { blade: "willow", steel: 0xa8e8b0, light: 0x4cd07a, radiant: true },
    skill: rate("万木", ["vine-leaf", "green"], "木灵庇佑，受到的伤害降低{}", "dmgresistup", 8),
  },
  {
    name: "曜日冠锋",
    model: "7986",
    look: { blade: "regal", steel: 0xffe08a, light: 0xffb02c, radiant: true },
    skill: rate("曜日", ["sun-radiations", "gold"], "曜日当空，对首领的伤害提升{}", "boss_dmg_atk", 12),
  },
];

const book = new RowBook();

for (const [index, { name, model, skill }] of WARES.entries()) {
  const sonType = index + 1;
  // Builds the two ids that differ only in masType: the first for grades, the second for steps.
  const [grade, step] = [FairyTrack.GodWares, FairyTrack.GodWareSteps].map((masType) => ({ masType, sonType }));
  // Both ids exist, since the mapped array has two entries. The check narrows their types for the
  // code below, where array elements may be typed as possibly undefined.
  if (!grade || !step) continue;
  // The base per grade rises with the zero-based index: the first weapon gains 10 a grade and ends
  // at 1000, the sixth gains 20 and ends at 2000.
  book.addRow({
    ...grade,
    name,
    qua: 6,
    icon: sonType,
    sort: sonType,
    modulstr: model,
    maxgrade: GRADES,
    cost: `${OCEAN_GOODS.iron},1`,
    attrid: book.addAttrs(
      grade,
      sequence(GRADES, 1).map((level) => basicAttrs((10 + 2 * index) * level)),
    ),
  });
  const steps = sequence(STEPS, 1);
  // Skill name and effect text share one string, split by a bar, with one such string for each
  // step.
  const texts = steps.map((level) => ({ desc: `${skill.name}|${passiveText(skill, level)}` }));
  // The skill has no skillid here: its effect goes into attrid as plain attributes, and its
  // wording into attrid2. Both lists are filed under the same id, so the texts need the separate
  // block to keep them apart from the attribute records. At step 10 the god_force is 60.
  book.addRow({
    ...step,
    name,
    maxgrade: STEPS,
    cost: `${OCEAN_GOODS.soul},5`,
    attrid: book.addAttrs(
      step,
      steps.map((level) => ({ ...passiveAttrs(skill, level), god_force: 6 * level })),
    ),
    attrid2: book.addAttrs(step, texts, SKILL_BLOCK),
  });
  book.files[growthIcons.getFindGodWareName(sonType)] = lettering(name, { size: 26 });
  book.files[growthIcons.getFindGodWareSkill(sonType)] = skillIcon(...skill.art);
}

const goods = defineGoods([
  {
    tid: OCEAN_GOODS.iron,
    name: "星陨铁",
    qua: 5,
    desc: "自星海坠落的陨铁，用于锤炼神兵。",
    surplus: 4,
    ...supplyLinks(Fairy.GodWares),
    outsrc: "乱星海、挂机",
    art: goodsIcon("metal-bar", "blue", { precious: true }),
  },
  {
    tid: OCEAN_GOODS.soul,
    name: "星魂",
    qua: 6,
    desc: "星辰陨落时逸出的一缕魂光，用于唤醒神兵、突破重阶。",
    surplus: 20,
    ...supplyLinks(Fairy.GodWares),
    outsrc: "乱星海、挂机",
    art: goodsIcon("star-swirl", "violet", { precious: true }),
  },
]);

/**
 * Each weapon is drawn through a function handed to showpieceSheets, which places it with the same
 * shift, turn and scale for all six. The resulting sheets are joined into one set. The config
 * value lists item and count pairs, parted by a bar.
 */
export default defineContent(book.content, goods, {
  tables: {
    droptemp: growthGoods(FairyTrack.GodWares, [OCEAN_GOODS.iron, OCEAN_GOODS.soul]),
  },
  config: { VETERAN_WARE_GOODS: `${OCEAN_GOODS.iron},100|${OCEAN_GOODS.soul},60` },
  animations: joinSheets(
    ...WARES.map(({ model, look }) =>
      showpieceSheets(
        model,
        () => at({ x: -14, y: 34, turn: 24, scale: 1.05 }, armament(look)),
        AvatarConsts.PART_WEAPON,
        AvatarConsts.ACTION_SHOW,
      ),
    ),
  ),
  images: pageScenery({ fairy_wares: ["night", 0.45] }),
  texts: { ff_tab_wares: "星海神兵", ff_48: "神兵总属性", ff_ware_hint: "点击神兵，查看唤醒与进阶" },
});
