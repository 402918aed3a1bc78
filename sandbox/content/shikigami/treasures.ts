/*
 * Builds the content of the shikigami treasures: upgrade and infusion rows, skills, items,
 * pictures and the places where they fight. Each recipe passes once through addTreasure, which
 * fills the shared book while the module loads; the goods lists and the default export read the
 * book afterwards. A treasure's position in the list, counted from one, is its number in row keys,
 * skill ids, icons, card files and model names. Its quality decides attack, damage, cooldown and
 * sources, with the dividing line between 6 and 7.
 */
import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { SourceJump } from "@/items/tips/protocol";
import { FIGHT_PLACES } from "@/shikigami/growth/fightPlaces";
import { ShikigamiJump, ShikigamiSwitch, SkgmType } from "@/shikigami/model/protocol";
import { getTreasureCard } from "@/shikigami/treasure/treasureArt";
import { showpieceSheets } from "../advance/looks/showpiece";
import { basicAttrs, itemOf, RowBook } from "../advance/shared/RowBook";
import { shades, type Tone } from "../art/color";
import { halo } from "../art/gradients";
import { emblem, type Subject } from "../art/icon";
import { card } from "../art/recipes/card";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { medallion } from "../art/recipes/medallion";
import { skillIcon } from "../art/recipes/skillIcon";
import { circle } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { QUALITY_NAMES } from "../core/goods/qualityNames";
import { allOf, atChapter, privilegeRows } from "../core/privilegeRows";
import { joinSheets } from "../world/figureSheets";
import { at, wave } from "../world/inking";
import { SLOTS } from "./roster";
import { ELEMENT_SHARE } from "./skills";
import { SkgmChapter, SkgmGoods } from "./supplies";

interface TreasureRecipe {
  element: number;
  name: string;
  quality: number;
  art: Subject;
  skill: string;
  /** It is listed only once the player has something for it. */
  hide?: 1;
}

/**
 * The order is part of the data, so new treasures belong at the end. One put in after 寒玉瓶 would
 * turn 雷公鼓 from number 3 into number 4, and its row, skill and pictures would move with it.
 */
const TREASURES: readonly TreasureRecipe[] = [
  { element: 1, name: "九阳炉", quality: 5, art: "fire-bowl", skill: "九阳焚天" },
  { element: 2, name: "寒玉瓶", quality: 5, art: "frozen-orb", skill: "玉瓶凝雪" },
  { element: 3, name: "雷公鼓", quality: 5, art: "drum", skill: "天鼓惊雷" },
  { element: 4, name: "百草葫", quality: 5, art: "gourd", skill: "百毒千瘴" },
  { element: 5, name: "摄魂镜", quality: 6, art: "mirror-mirror", skill: "镜中摄魂" },
  { element: 6, name: "琉璃灯", quality: 6, art: "asian-lantern", skill: "琉璃照世" },
  { element: 1, name: "火凤羽", quality: 7, art: "feather", skill: "凤舞九天" },
  { element: 2, name: "定海珠", quality: 7, art: "oyster-pearl", skill: "定海平波" },
  { element: 3, name: "紫电锤", quality: 7, art: "thunder-hammer", skill: "紫电裂空" },
  { element: 4, name: "化骨幡", quality: 7, art: "soul-banner", skill: "化骨成尘" },
  { element: 1, name: "混元金斗", quality: 9, art: "ding", skill: "金斗纳天", hide: 1 },
];
const TOP_STAR = 10;
/** The rarer treasures gain stars by their own items only. */
const SHARED_QUALITIES = [5, 6];
/** With which the last bonus comes: they begin with grade 11, and every tenth grade adds one. */
const TOP_INFUSION = 101;
/**
 * Nine treasures may fight beside one another. One strikes every five seconds, of those that are ready the rarest, so the
 * rare ones rest for long, or the plain ones would never come to their turn. Those begin the duel of a copy with a rest,
 * and must strike before it ends, which takes three quarters of a minute.
 */
const PLAIN = { rest: 30, damage: 2800 };
/**
 * The balance for nine treasures: 75 seconds hold 15 strikes. The five rare ones of elements 1 to
 * 4, with cooldowns of 73 to 77, take about five of them, and the four plain ones, with 31 to 34,
 * about nine. Shorter rests here would soon leave the plain ones without a turn, as the rarest
 * ready treasure goes first.
 */
const RARE = { rest: 66, damage: 6700 };
/** Three treasures of a slot may fight; the chapters open the places one by one. */
const PLACES_FROM = [SkgmChapter.Treasures, SkgmChapter.Treasures + 4, SkgmChapter.Treasures + 8];

const book = new RowBook();
/**
 * An element without a slot in the roster falls back to gold, so a picture can still be drawn for
 * it.
 */
const toneOf = (element: number): Tone => SLOTS.find((slot) => slot.element === element)?.tone ?? "gold";
/**
 * The upgrade row and the animation sheets both take the name from here, so that the figure is
 * found under the name in the row.
 */
const modelOf = (treasure: number) => `skgm_treasure${treasure}`;

/** A treasure hovers in the light of its element. */
function figureOf({ art, element }: TreasureRecipe, treasure: number) {
  const tone = toneOf(element);
  // The halo is painted first and lies beneath the emblem. Only the emblem turns with the phase;
  // the light stands still.
  return showpieceSheets(modelOf(treasure), (phase) => [
    circle(0, 0, 52, { fill: halo(shades(tone).base, 0.55) }),
    at({ turn: 5 * wave(phase) }, emblem(art, 0, 0, 76, tone)),
  ]);
}

/**
 * Writes everything that belongs to one treasure into the book, under one number and one tone. The
 * upgrade row, the skill and the item refer to one another by skillid and tid, so these are worked
 * out once at the top and then reused.
 */
function addTreasure(recipe: TreasureRecipe, treasure: number): void {
  const { element, name, quality: qua, art, skill, hide } = recipe;
  const id = { masType: SkgmType.Treasure, sonType: treasure };
  const tone = toneOf(element);
  const tid = itemOf(id.masType, treasure);
  // Leaves room for 999 treasures before the numbers would run into those of the next skill type.
  const family = SkillType.ShikigamiTreasure * 1000 + treasure;
  const { rest, damage } = SHARED_QUALITIES.includes(qua) ? PLAIN : RARE;
  const skillid = skillIdOf(family, 1);
  // Quality 5 gives 60, quality 6 gives 120, quality 7 gives 180 and quality 9 gives 300.
  const attack = 60 * (qua - 4);

  // The cost is one piece of the treasure's own item; cost2 offers shards instead and stays
  // undefined for the rarer qualities. god_force starts above quality 6, with 5 at quality 7 and
  // 15 at quality 9; below that the spread of false adds nothing.
  book.addRow({
    ...id,
    name,
    qua,
    hide,
    sort: treasure,
    icon: treasure,
    modulstr: modelOf(treasure),
    maxgrade: TOP_STAR,
    cost: `${tid},1`,
    cost2: SHARED_QUALITIES.includes(qua) ? `${SkgmGoods.shard}` : undefined,
    p1: element,
    skillid,
    attrid: book.addAttrs(id, [{ ...basicAttrs(attack), ...(qua > 6 && { god_force: 5 * (qua - 6) }) }]),
  });
  // The same sonType ties the infusion to its treasure. For quality 7, with an attack of 180, the
  // first attributes are built from 18 and the second ones hold the full 180.
  const infusion = { masType: SkgmType.Infusion, sonType: treasure };
  book.addRow({
    ...infusion,
    maxgrade: TOP_INFUSION,
    cost: `${SkgmGoods.essence}`,
    attrid: book.addAttrs(infusion, [basicAttrs(Math.round(attack / 10))]),
    attrid2: book.addAttrs(infusion, [{ shikigami_atk: attack, shikigami_treasuredam: attack }], 1),
  });
  // Adding the number to the rest gives each treasure a cooldown of its own, such as 31 for the
  // first and 77 for the eleventh, so they don't all become ready together. Damage grows with
  // quality: 2800 at 5, 3200 at 6, 7500 at 7 and 8300 at 9. The five enemies in the description
  // repeat atkcount and must change with it.
  book.skills.push({
    id: skillid,
    name: skill,
    icon: family,
    mtype: SkillType.ShikigamiTreasure,
    desc: "对至多5个敌人造成{p1}%式神伤害，并附加本系元素伤害（当前{}点）。",
    p1: element,
    cd: rest + treasure,
    sort: qua,
    atkcount: 5,
    damagep1: damage + 400 * (qua - 5),
    damagep2: ELEMENT_SHARE,
  });
  // The item's tid is the one that the upgrade row asks for as its cost. Below quality 7 the
  // chapter bosses are named as a source beside the road.
  book.addFood(
    { ...id, maxgrade: TOP_STAR },
    {
      tid,
      name,
      qua,
      desc: `激活式神宝物「${name}」，已激活时可用于升星。`,
      masttype: id.masType,
      sontype: treasure,
      jumpid: (qua < 7 ? [SourceJump.ChapterBoss, SourceJump.Road] : [SourceJump.Road]).join(),
      fucjumpid: ShikigamiJump.Treasures,
      art: goodsIcon(art, tone, { precious: true }),
    },
  );
  book.files[getTreasureCard(treasure)] = card(art, tone);
  book.files[IconManager.getSkillIconByIcon(family)] = skillIcon(art, tone);
}

// Must run before the lists below and the export, as both read what the book has gathered by then.
for (const [index, recipe] of TREASURES.entries()) addTreasure(recipe, index + 1);

/**
 * The comparison with 6 binds tighter than ===, so this keeps the goods whose rarity equals
 * isRare. Essence and shards are defined apart from the book and so appear in neither list.
 */
const goodsOf = (isRare: boolean) => book.goods.filter(({ qua }) => qua > 6 === isRare).map(({ tid }) => tid);
export const COMMON_TREASURES = goodsOf(false);
export const RARE_TREASURES = goodsOf(true);

const source = {
  jumpid: [SourceJump.Road, SourceJump.ChapterBoss].join(),
  fucjumpid: ShikigamiJump.Treasures,
};
/**
 * The shard's description takes its quality names from SHARED_QUALITIES, the same list that grants
 * cost2 above, so words and rule change together.
 */
const goods = defineGoods([
  {
    tid: SkgmGoods.essence,
    name: "灵髓",
    qua: 5,
    desc: "天地灵气所凝，用于为式神宝物注灵。",
    surplus: 4,
    ...source,
    art: goodsIcon("crystal-cluster", "jade"),
  },
  {
    tid: SkgmGoods.shard,
    name: "宝物残片",
    qua: 5,
    desc: `升星时，可代替任意已激活的${SHARED_QUALITIES.map((qua) => QUALITY_NAMES[qua]).join("、")}宝物。`,
    surplus: 20,
    ...source,
    art: goodsIcon("gems", "gold", { mark: "碎" }),
  },
]);
/**
 * The preview shows the first common item of the book, so a new order of the recipes can change
 * the reward.
 */
const functions = defineFunctions([
  {
    id: ShikigamiSwitch.Treasures,
    name: "式神宝物",
    opens: atChapter(SkgmChapter.Treasures),
    preview: {
      desc: "宝物随行，助式神一臂之力",
      art: medallion("fire-bowl", "", { size: 120, tone: "gold" }),
      reward: `${COMMON_TREASURES[0]},1|${SkgmGoods.essence},20`,
    },
  },
]);
/**
 * The index plus one is the place: the first opens with the treasures, the second four chapters
 * later and the third eight. The parts are merged in the export, where a repeated key would keep
 * only the last place's value.
 */
const places = PLACES_FROM.map((chapter, index) => privilegeRows(FIGHT_PLACES, index + 1, [allOf(atChapter(chapter))]));

/**
 * The figures are numbered by index plus one, just as in addTreasure; the two must stay in step,
 * or a row would name another treasure's model.
 */
export default defineContent(functions, book.content, goods, {
  tables: {
    privilegetemp: Object.assign({}, ...places),
  },
  animations: joinSheets(...TREASURES.map((recipe, index) => figureOf(recipe, index + 1))),
  sheets: { shikigami: { group: UIConst.SHIKIGAMI, frames: { skgm_infuse: goodsIcon("magic-swirl", "jade") } } },
  json: { output: { [ShikigamiJump.Treasures]: "式神宝物" } },
  texts: {
    shikigami_tab_treasures: "宝物",
    shikigami_treasure_place: "第{}位",
    shikigami_treasure_none: "还没有可用的宝物",
    shikigami_treasure_closed: "激活该位置后，便可收集宝物",
    shikigami_treasure_fight: "上阵",
    trump_360: "拥有宝物：{}",
    trump_cap_360: "宝物总战力：{}",
    show_type_360: "式神宝物",
    upg_360: "式神宝物",
    shikigami145: "已选出最强的宝物",
    shikigami162: "宝物",
    shikigami169: "宝物属性",
    shikigami170: "注灵属性",
    shikigami172: "已是最强的宝物",
    shikigami175: "一键上阵",
    shikigami182: "注灵{}级时累计获得：",
    shikigami183: "注灵等级",
    pinion2: "注灵",
  },
});
