/*
 * Turns each world's recipe into upgrade tracks, goods, surplus recipes, skills, icons and one
 * drop row. The helpers write into one shared RowBook, and only the drop rows are returned, so the
 * pass over WORLDS must finish before the book's content is exported at the end. Tracks refer to
 * one another by master type: the world to sword, skills and suit, the sword to its points, the
 * suit to its animals, each skill to its stars. Skill numbers follow from how many rows the book
 * already holds, so the order of the calls decides them.
 */
import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import { FULL_TRACKS_CONDITION, worldJump } from "@/collection/worlds/protocol";
import { worldArt } from "@/collection/worlds/worldArt";
import { REFININGS_PER_STEP } from "@/collection/worlds/worldCurves";
import { WORLDS, type World } from "@/collection/worlds/worlds";
import { AttrKind, type AttrValues, attrKind, isAttrKey } from "@/core/attributes/attributeKeys";
import type { UpgradeTemp } from "@/core/config/rows";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import { SourceJump } from "@/items/tips/protocol";
import { type DropTemp, LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import type { Emblem } from "../../advance/shared/CardSystemRecipe";
import { basicAttrs, itemOf, RowBook } from "../../advance/shared/RowBook";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { lettering } from "../../art/recipes/lettering";
import { skillIcon } from "../../art/recipes/skillIcon";
import { tabIcons } from "../../art/recipes/tabIcons";
import { times } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { COINS_PER_QUALITY, surplusRecipe } from "../../items/surplus";
import { worldFigure, worldFigures } from "./figures";
import { SKILL_STARS, WORLD_RECIPES, type WorldRecipe } from "./recipes";
import { swordLine } from "./worldPictures";

const TOP_GRADE = 10;
const TOP_STEP = 10;
const POINTS = ["天枢", "天璇", "天玑", "天权", "玉衡"];
/**
 * Room for the stars of one skill: an eleventh star would take a number of the next skill.
 */
const STAR_SONS = 10;
const FIRST_SKILL = SkillType.Passive * 1000 + 850;
/** Of each kill, in per mille. */
const DROP_CHANCE = 30;

const book = new RowBook();
const gained = (figure: number | string): string => `<font color=#41ff28>${figure}</font>`;

interface Track extends Pick<UpgradeTemp, "masType" | "sonType"> {
  name: string;
  art: Emblem;
  attrs: AttrValues;
  words?: string;
}

/**
 * Adds a track with its attributes, icon and, where there are words, its skill. The columns are
 * spread last, so they override the defaults, as maxgrade 1 does for stars. Missing or empty words
 * leave skillid out.
 */
function addTrack({ art, attrs, words, ...track }: Track, columns: Partial<UpgradeTemp> = {}): void {
  const attrid = book.addAttrs(track, [attrs]);
  const skillid = words && addSkill(track.name, attrs, words);
  book.addRow({ ...track, maxgrade: TOP_GRADE, attrid, ...(skillid && { skillid }), ...columns });
  book.files[worldArt.icon(track.masType, track.sonType)] = skillIcon(...art);
}

/** Tells at each grade what the track gives by then. */
function addSkill(name: string, attrs: AttrValues, words: string): number {
  // Each call adds exactly TOP_GRADE rows, so the division is whole: with 20 rows present the next
  // family is FIRST_SKILL + 2. Pushing another number of skills would break this.
  const family = FIRST_SKILL + book.skills.length / TOP_GRADE;
  // Returns the replacer for one grade. It gets the whole match first, which it ignores, then the
  // key between the braces.
  const figure = (grade: number) => (_mark: string, key: string) => {
    // A key that is unknown or absent from attrs counts as 0 instead of printing undefined.
    const value = grade * (isAttrKey(key) ? (attrs[key] ?? 0) : 0);
    // Rates are kept in per mille and shown as percent; other values are shown as they are.
    return gained(attrKind(key) === AttrKind.Rate ? `${value / PER_MILLE_IN_PERCENT}%` : value);
  };
  for (let grade = 1; grade <= TOP_GRADE; grade++) {
    const desc = words.replace(/\{(\w+)\}/g, figure(grade));
    book.skills.push({ id: skillIdOf(family, grade), name, mtype: SkillType.Passive, desc });
  }
  // The id for grade 0, which has no row of its own: the rows start at grade 1.
  return skillIdOf(family, 0);
}

/** Everything that grows in a world, under master types that follow upon its own. */
function addWorld({ type, refine }: World, recipe: WorldRecipe): DropTemp {
  const { name, tone, quality: qua, chapter, skill, sword, suit } = recipe;
  // For type 277 these are 278 to 283, in this order. Changing the order would renumber the
  // tracks, the goods and their icons. The refining has its own master type, given by the world.
  const [points, swords, skills, stars, animals, suits] = times(6, (index) => type + 1 + index) as [
    number,
    number,
    number,
    number,
    number,
    number,
  ];
  // Files the goods together with the recipe that breaks down what is left over, tied to the
  // condition on full tracks of the same master type. Returns the id, for use as a cost and in the
  // drops.
  const goods = (masType: number, sonType: number, title: string, art: Emblem[0], desc: string): number => {
    const tid = itemOf(masType, sonType);
    book.goods.push({
      tid,
      name: title,
      qua,
      desc: `${desc}升满之后，余下的可以分解。`,
      resolve: 1,
      jumpid: String(SourceJump.Road),
      fucjumpid: worldJump(type),
      outsrc: "关卡掉落",
      art: goodsIcon(art, tone, { mark: name.charAt(0) }),
    });
    book.recipes.push(surplusRecipe(tid, COINS_PER_QUALITY * qua, [FULL_TRACKS_CONDITION, 1], masType));
    return tid;
  };
  const key = goods(points, 1, `${skill.name}星钥`, "ruyi", `点亮「${sword.name}」的星位时使用。`);
  const dust = goods(points, 2, `${skill.name}星砂`, "sparkles", `提升「${sword.name}」的星位时使用。`);
  const scroll = goods(skills, 1, `${skill.name}秘卷`, "scroll-brush", `参悟「${name}」的绝学时使用。`);
  const food = goods(animals, 1, `${skill.name}灵果`, "peach", `喂养「${name}」的灵兽时使用。`);
  const ember = goods(refine, 1, `${skill.name}真火`, "fire-flower", `炼化「${name}」时使用，每炼化十次秘境提升一阶。`);

  const step = { masType: type, sonType: 1 };
  // p6 names only the direct parts; points and animals are reached through sword and suit. In
  // attrid2 the recipe's step is spread last, so it wins over a basic attribute with the same key.
  addTrack(
    { ...step, ...skill },
    {
      qua,
      desc: skill.desc,
      maxgrade: TOP_STEP,
      modulstr: worldFigure(type),
      p6: [swords, skills, suits].join(),
      attrid2: book.addAttrs(step, [{ ...basicAttrs(100), ...recipe.step }], 1),
    },
  );
  addTrack({ masType: swords, sonType: 1, ...sword }, { qua, p6: points });
  addTrack({ masType: suits, sonType: 1, ...suit }, { qua, p6: animals });
  // Tied to the world's track by p1 and p2. The top grade covers nine steps, since the first of
  // the ten is not reached by refining.
  addTrack(
    { masType: refine, sonType: 1, name: `${name}·炼化`, art: ["fire-flower", tone], attrs: basicAttrs(10) },
    { p1: type, p2: 1, p3: 1, cost: String(ember), maxgrade: (TOP_STEP - 1) * REFININGS_PER_STEP },
  );
  for (const [index, title] of POINTS.entries()) {
    const point = { masType: points, sonType: index + 1, name: title, art: ["falling-star", tone] as Emblem };
    // A point lists two goods as its cost, the key and the dust; the other parts list one.
    addTrack({ ...point, attrs: basicAttrs(12) }, { qua, cost: [key, dust].join() });
  }
  for (const [index, animal] of recipe.animals.entries()) {
    addTrack({ masType: animals, sonType: index + 1, ...animal }, { qua, cost: String(food) });
  }
  for (const [index, each] of recipe.skills.entries()) {
    // The second skill gets 20, 21 and 22. The same numbers serve as son types of the star tracks
    // below, so the two must agree.
    const sons = SKILL_STARS.map((_, place) => (index + 1) * STAR_SONS + place);
    // Gives 3|6|10, in the same order as the sons.
    const lights = SKILL_STARS.map(({ grade }) => grade).join("|");
    addTrack(
      { masType: skills, sonType: index + 1, ...each },
      {
        qua,
        cost: String(scroll),
        p6: stars,
        p7: sons.join(),
        p8: lights,
        modulstr: recipe.masters?.[index] ?? worldFigure(type),
      },
    );
    for (const [place, star] of SKILL_STARS.entries()) {
      // A star is either lit or not, hence a single grade.
      addTrack({ masType: stars, sonType: sons[place] ?? 0, ...star, art: [star.art, tone] }, { qua, maxgrade: 1 });
    }
  }

  Object.assign(book.files, Object.fromEntries(tabIcons(worldArt.tab, type, ...skill.art)));
  book.files[worldArt.name(type)] = lettering(skill.name, { size: 40, clouds: true });
  book.files[worldArt.line(type)] = swordLine(type, tone);
  // With the key in front and this list twice, the drop has eleven entries: the key once, dust
  // four times, scroll, food and ember twice each.
  const common = [dust, dust, scroll, food, ember];
  return { id: type, chance: DROP_CHANCE, goods: [key, ...common, ...common], fromLevel: chapter * LEVELS_PER_CHAPTER };
}

/**
 * Fills the book as a side effect. A world without a recipe adds nothing, as flatMap drops its
 * empty list.
 */
const drops = WORLDS.flatMap((world) => {
  const recipe = WORLD_RECIPES[world.type];
  return recipe ? addWorld(world, recipe) : [];
});

export default defineContent(book.content, {
  animations: worldFigures,
  json: { output: Object.fromEntries(WORLDS.map(({ type }) => [worldJump(type), WORLD_RECIPES[type]?.name ?? ""])) },
  tables: {
    droptemp: rowsBy("id", drops),
  },
});
