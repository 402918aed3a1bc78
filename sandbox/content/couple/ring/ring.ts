/*
 * Describes the ring system to cardSystemContent, which receives the cards, talents, food and
 * links, and adds what that recipe leaves to the caller: the couple skill, drop rows, animation
 * sheets and texts. The skill travels through a RowBook of its own, filled before the export reads
 * it. Each showpiece from the looks module is used twice, as a still for the card's icon and as
 * animation sheets under the card's model name.
 */
import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import { RingJump } from "@/couple/ring/protocol";
import { RING_GLINT } from "@/couple/ring/ringArt";
import { ringSystem } from "@/couple/ring/ringSystem";
import { showpieceSheets, stillOf } from "../../advance/looks/showpiece";
import type { SkillRecipe } from "../../advance/shared/CardSystemRecipe";
import { cardSystemContent } from "../../advance/shared/cardSystemContent";
import { RowBook } from "../../advance/shared/RowBook";
import { addSkill, familyOf } from "../../advance/shared/trackRows";
import { sparkle } from "../../art/effects/sparkle";
import { mandarinDucks } from "../../art/keepsakes";
import { medallion } from "../../art/recipes/medallion";
import { calledSkill } from "../../battle/calledSkill";
import { defineContent } from "../../build/defineContent";
import { atChapter } from "../../core/privilegeRows";
import { effectSheets } from "../../widgets/effects/effectSheets";
import { joinSheets } from "../../world/figureSheets";
import { RING_CHAPTER } from "../chapters";
import { coupleDrops, FROM_ROAD_AND_SHOP } from "../growthSupplies";
import { beanVine, dragonAndPhoenix, knotRing, starAndMoon } from "./looks";
import { threadTree } from "./shrine";

/**
 * The keys must equal the model names of the cards below. A card whose model has no entry here
 * would get no showpiece sheets from this list.
 */
const LOOKS = { cpring1: knotRing, cpring2: starAndMoon, cpring3: beanVine, cpring4: dragonAndPhoenix };

/**
 * One recipe object feeds the skill rows, the skill id on the first card and the look of the
 * called skill. Change it here and all three follow; a second copy could drift apart from it.
 */
const SKILL: SkillRecipe = {
  name: "比翼连心",
  art: [mandarinDucks, "red"],
  type: SkillType.Couple,
  share: 1700,
  show: { atktype: "bruise", attack: "skill_flame", bruise: "hit_spark", bruiseDelay: 260, atkrange: 240 },
};
const book = new RowBook();
// Writes the skill into the book before book.content is passed to the export.
addSkill(book, SKILL);

/**
 * The bonus is written twice in each special: the text promises 命中+150 and the attributes give hit
 * 150. Change both together. Only the first card carries a skillid, that of the couple skill at
 * level 1, and it has no special of its own; the others differ by their bonus. The sort values 1
 * to 4 follow the order of the list.
 */
const content = cardSystemContent(ringSystem, {
  name: "同心戒",
  art: ["linked-rings", "red"],
  mood: threadTree(),
  opens: atChapter(RING_CHAPTER),
  foundAt: FROM_ROAD_AND_SHOP,
  gradeLink: RingJump.ring,
  cardsLink: RingJump.looks,
  food: { name: "相思缕", art: ["yarn", "red"] },
  cards: [
    {
      name: "同心玉戒",
      quality: 4,
      model: "cpring1",
      art: [stillOf(knotRing), "jade"],
      source: "关卡掉落",
      row: { sort: 1, skillid: skillIdOf(familyOf(SKILL), 1) },
    },
    {
      name: "星月对戒",
      quality: 5,
      model: "cpring2",
      art: [stillOf(starAndMoon), "blue"],
      source: "关卡掉落",
      special: ["星月相随，命中+150", { hit: 150 }],
      row: { sort: 2 },
    },
    {
      name: "红豆藤戒",
      quality: 6,
      model: "cpring3",
      art: [stillOf(beanVine), "orange"],
      source: "仙侣花铺",
      special: ["此物最相思，暴击+220", { crit: 220 }],
      row: { sort: 3 },
    },
    {
      name: "龙凤呈祥",
      quality: 7,
      model: "cpring4",
      art: [stillOf(dragonAndPhoenix), "gold"],
      source: "仙侣花铺",
      special: ["龙凤和鸣，攻击+420", { atk: 420 }],
      row: { sort: 4 },
    },
  ],
  talents: [
    {
      name: "心有灵犀",
      art: ["jade-pendant", "pink"],
      desc: "一点灵犀，彼此相通。",
      attrs: { hit: 180, crit: 100 },
    },
    {
      name: "举案齐眉",
      art: ["wine-cup", "jade"],
      desc: "相敬如宾，岁月绵长。",
      attrs: { hp: 3600 },
    },
    { name: "生死相许", art: ["phoenix", "red"], desc: "问世间，情为何物。", attrs: { atk: 260, free_atk: 400 } },
  ],
});

/**
 * Reuses the family, name, art and show of the recipe, so the called skill matches the rows in the
 * book.
 */
const look = calledSkill(familyOf(SKILL), SKILL.name, SKILL.art, SKILL.show);

/**
 * Each entry of LOOKS becomes the sheets of one model, and the glint effect is joined to them in
 * the same set. The icon cp_ring_icon takes the still of knotRing, which is also the picture on
 * the first card, so a change to that drawing shows in both places.
 */
export default defineContent(content, book.content, look, {
  tables: {
    droptemp: coupleDrops(ringSystem, RING_CHAPTER, 2, 3),
  },
  sheets: {
    couple: {
      frames: {
        cp_ring: medallion("linked-rings", "", { size: 80, tone: "pink" }),
        cp_ring_icon: stillOf(knotRing),
      },
    },
  },
  animations: joinSheets(
    ...Object.entries(LOOKS).map(([model, draw]) => showpieceSheets(model, draw)),
    effectSheets({ [RING_GLINT]: sparkle("gold", { size: 84 }) }),
  ),
  json: { output: { [RingJump.ring]: "同心戒进阶", [RingJump.looks]: "同心戒幻化" } },
  texts: {
    cp_ring_of: "{}的同心戒",
    cp_ring_bond: "两人共享彼此同心戒属性的{}%，戒指共同晋阶则情意更深",
    cp_ring_raise: "温养同心戒",
    cp_ring_skill: "随「{}」升星而精进，和离后依然保留",
  },
});
