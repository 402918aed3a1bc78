/*
 * Builds the content for taming dragons: table rows, pictures, the item they eat and the page's
 * texts. Loading the module runs one loop over DRAGONS that fills the shared RowBook with a dragon
 * row and a skill row per entry, along with three pictures. The default export reads the book
 * after that loop, so additions to the book belong before it. A dragon's place in the list is its
 * number in rows and picture keys alike.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { sequence } from "@/core/utils/lists";
import { growthIcons } from "@/fairy/finding/growth/growthArt";
import { Fairy, FairyTrack } from "@/fairy/finding/protocol";
import { basicAttrs, itemOf, RowBook } from "../../advance/shared/RowBook";
import type { Tone } from "../../art/color";
import { resized } from "../../art/picture";
import { card } from "../../art/recipes/card";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { lettering } from "../../art/recipes/lettering";
import { pageScenery } from "../../art/recipes/pageScenery";
import { defineContent } from "../../build/defineContent";
import { defineGoods } from "../../core/goods/defineGoods";
import { type DragonLook, dragon } from "./art/dragon";
import { addPassive, type Passive, passiveAttrs } from "./passives";
import { growthGoods, supplyLinks } from "./supplies";

const TOP_GRADE = 50;
/**
 * Used for the skill row's top grade, for addPassive and for the number of attribute records, so
 * that the three stay in step.
 */
const SKILL_LEVELS = 5;

interface Dragon {
  name: string;
  qua: number;
  tone: Tone;
  look: DragonLook;
  /** The god force by which it lets itself be tamed. */
  force: number;
  skill: Passive;
}

/**
 * Order matters: the position plus one becomes sonType, so inserting or moving an entry renumbers
 * the dragons after it, along with their skills and pictures. New ones go at the end.
 */
const DRAGONS: readonly Dragon[] = [
  {
    name: "青木苍龙",
    qua: 4,
    tone: "jade",
    look: { coil: "rising", scales: 0x3fae86, mane: 0xf2a64a },
    force: 20,
    skill: {
      name: "苍龙回春",
      art: ["dragon-spiral", "jade"],
      words: "龙息润身，生命提升{}",
      attr: "hp",
      perLevel: 6000,
    },
  },
  {
    name: "赤焰炎龙",
    qua: 5,
    tone: "red",
    look: { coil: "circling", scales: 0xe0523a, mane: 0xffc24a },
    force: 80,
    skill: {
      name: "炎龙焚天",
      art: ["dragon-breath", "red"],
      words: "龙焰灌注兵刃，攻击提升{}",
      attr: "atk",
      perLevel: 300,
    },
  },
  {
    name: "沧海蓝龙",
    qua: 5,
    tone: "blue",
    look: { coil: "diving", scales: 0x4a8fe8, mane: 0xd8f2ff },
    force: 200,
    skill: {
      name: "沧浪护体",
      art: ["sea-dragon", "blue"],
      words: "水幕环身，受到的伤害降低{}",
      attr: "dmgresistup",
      perLevel: 8,
      isRate: true,
    },
  },
  {
    name: "紫霄雷龙",
    qua: 6,
    tone: "violet",
    look: { coil: "rising", scales: 0x9a5fe0, mane: 0xffe27a },
    force: 400,
    skill: {
      name: "雷龙震世",
      art: ["dragon-orb", "violet"],
      words: "雷霆随行，造成的伤害提升{}",
      attr: "dmgup",
      perLevel: 8,
      isRate: true,
    },
  },
  {
    name: "玄冥墨龙",
    qua: 6,
    tone: 0x5a6f8a,
    look: { coil: "diving", scales: 0x46566e, mane: 0x7fe0d8 },
    force: 700,
    skill: {
      name: "墨龙伏魔",
      art: ["dragon-head", "cyan"],
      words: "龙威慑敌，对首领的伤害提升{}",
      attr: "boss_dmg_atk",
      perLevel: 12,
      isRate: true,
    },
  },
  {
    name: "太阳金龙",
    qua: 7,
    tone: "gold",
    look: { coil: "circling", scales: 0xf0b43c, mane: 0xff6a3a },
    force: 1200,
    skill: {
      name: "金龙御极",
      art: ["double-dragon", "gold"],
      words: "真龙加身，造成的伤害提升{}",
      attr: "dmgup",
      perLevel: 15,
      isRate: true,
    },
  },
];

const book = new RowBook();
/**
 * The same item id serves as the dragons' cost, the goods definition, the drop table and the
 * config entry.
 */
const SCALE = itemOf(FairyTrack.Dragons);

for (const [index, { name, qua, tone, look, force, skill }] of DRAGONS.entries()) {
  const sonType = index + 1;
  // The dragon and its skill have the same sonType but different masType values, which keeps their
  // rows and attribute records apart.
  const id = { masType: FairyTrack.Dragons, sonType };
  const skillId = { masType: FairyTrack.DragonSkills, sonType };
  // The force needed goes into both p4 and the description, so the text can't drift from the
  // condition. A single attribute record covers all 50 grades, and its base grows with the
  // position: 10 for the first dragon, 20 for the sixth.
  book.addRow({
    ...id,
    name,
    qua,
    icon: sonType,
    sort: sonType,
    maxgrade: TOP_GRADE,
    cost: String(SCALE),
    p3: ConditionType.GodForce,
    p4: force,
    desc: `神力达到${force}可激活`,
    attrid: book.addAttrs(id, [{ ...basicAttrs(8 + 2 * sonType), god_force: 1 }]),
  });
  // Unlike the dragon's row, this one has a record for each level, 1 to 5. Its p1 holds the number
  // of the dragon that the skill belongs to.
  book.addRow({
    ...skillId,
    name: skill.name,
    qua,
    maxgrade: SKILL_LEVELS,
    p1: sonType,
    skillid: addPassive(book, skillId, skill, SKILL_LEVELS),
    attrid: book.addAttrs(
      skillId,
      sequence(SKILL_LEVELS, 1).map((level) => passiveAttrs(skill, level)),
    ),
  });
  // Drawn once and used twice: at full size as the background, and resized to 120 inside the card
  // of 104 by 132.
  const picture = dragon(look, tone);
  book.files[growthIcons.getFindDrgonBg(sonType)] = picture;
  book.files[growthIcons.getFindDrgonCard(sonType)] = card(resized(picture, 120), tone, { width: 104, height: 132 });
  book.files[growthIcons.getFindDrgonName(sonType)] = lettering(name, { size: 28, upright: true });
}

const goods = defineGoods([
  {
    tid: SCALE,
    name: "逆鳞",
    qua: 5,
    desc: "龙颈之下唯一倒生的鳞片，真龙食之可增长修为。",
    surplus: 4,
    ...supplyLinks(Fairy.Dragons),
    outsrc: "挂机、小世界产出",
    art: goodsIcon("dragon-shield", "jade", { precious: true }),
  },
]);

/**
 * The book's rows, the goods and the page's own settings are joined here. The config value pairs
 * the item id with a count of 200.
 */
export default defineContent(book.content, goods, {
  tables: {
    droptemp: growthGoods(FairyTrack.Dragons, [SCALE]),
  },
  config: { VETERAN_DRAGON_GOODS: `${SCALE},200` },
  images: pageScenery({ fairy_dragons: ["forest", 0.5] }),
  texts: { ff_tab_dragons: "驯龙" },
});
