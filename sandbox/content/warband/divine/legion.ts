/*
 * Makes the tables of the expedition's fights: what fighters are worth, which skills they bring,
 * when their places open and how high their force may go. The column helpers are exported so that
 * fighter rows made elsewhere can point at these tables. Nothing is looked up: both sides compute
 * an id from the same base plus a quality, element or card number. A changed base therefore moves
 * rows and references together, but a number without a row here leaves a reference to nothing.
 */
import { Element } from "@/battle/formulas/elements";
import type { PrivilegeTemp, UpgradeTemp } from "@/core/config/rows";
import { FIGHT_PLACES } from "@/warband/divine/fighters";
import { type LegionKey, MiniGame, type MiniGameAttrTemp, type MiniSkillTemp } from "@/warband/divine/miniGame";
import { FighterKind } from "@/warband/divine/protocol";
import { defineContent, rowsBy } from "../../build/defineContent";
import { allOf, atChapter, privilegeRows } from "../../core/privilegeRows";

/** The first ids of the attribute groups and skills. A group is numbered by its quality or element. */
const Group = { Companion: 100, Phantom: 200, Element: 300 } as const;
/**
 * Cards count from 1, so the six phantom skills take 401 to 406.
 */
const PHANTOM_SKILLS = 400;
const BLESSING = 500;

/**
 * Each quality yields a companion row, a phantom row and an entry in both cap strings. A fighter
 * of a quality outside this list would refer to an attribute group that does not exist.
 */
const QUALITIES = [3, 4, 5, 6, 7, 8, 9, 10, 11];
/** A card of a phantom god has twice its quality as god force, and a companion once. */
const PHANTOM_FORCE = 2;

type Worth = Partial<Record<LegionKey, number>>;

/**
 * The id doubles as attr_id. Fighter rows pass no skill, and element rows do. For quality 5, a
 * companion gets row 105 with cap 50, attack 40, defence 20, health 800 and speed 10; a phantom
 * gets row 205 with twice each of these.
 */
export const attrRow = (id: number, cap: number, worth: Worth, skill?: number): MiniGameAttrTemp => ({
  id,
  attr_id: id,
  games_type: MiniGame.Expedition,
  cap,
  skill,
  ...worth,
});

/** What a fighter of a quality is worth as long as its god force has not grown. */
const fighterRow = (first: number, quality: number, scale: number): MiniGameAttrTemp =>
  attrRow(first + quality, 10 * scale * quality, {
    legion_atk: 8 * scale * quality,
    legion_def: 4 * scale * quality,
    legion_hp: 160 * scale * quality,
    legion_spd: 2 * scale * quality,
  });

/**
 * Harm and heal are in thousandths: 500 is the 50% named in the text. The texts are written by
 * hand, so change number and wording together.
 */
const ELEMENTS: readonly [element: number, worth: Worth, skill: Omit<MiniSkillTemp, "id">][] = [
  [
    Element.Burn,
    { legion_atk: 20 },
    { name: "燎原", desc: "有几率引燃首领，造成冲锋50%的伤害。", harm: 500, ani_effect: "hit_flame" },
  ],
  [
    Element.Ice,
    { legion_def: 20 },
    { name: "霜护", desc: "有几率为军团恢复攻击80%的气血。", heal: 800, ani_effect: "hit_frost" },
  ],
  [
    Element.Elect,
    { legion_spd: 12 },
    { name: "惊雷", desc: "有几率降下落雷，造成冲锋60%的伤害。", harm: 600, ani_effect: "hit_thunder" },
  ],
  [
    Element.Poison,
    { legion_hp: 400 },
    {
      name: "吸髓",
      desc: "有几率汲取首领精元，造成冲锋30%的伤害并恢复攻击40%的气血。",
      harm: 300,
      heal: 400,
      ani_effect: "boss_venom",
    },
  ],
  [
    Element.Shadow,
    { legion_atk: 30 },
    { name: "暗袭", desc: "有几率自暗处突袭，造成冲锋80%的伤害。", harm: 800, ani_effect: "hit_shadow" },
  ],
  [
    Element.Light,
    { legion_hp: 600 },
    { name: "圣愈", desc: "有几率为军团恢复攻击150%的气血。", heal: 1500, ani_effect: "skill_golden" },
  ],
];

/**
 * An element's skill has the same id as its attribute group. They sit in separate tables, so the
 * numbers do not clash.
 */
const elementSkill = (element: number): number => Group.Element + element;

/** The skills of the phantom gods, in the order of their cards. The effect is their figure. */
const PHANTOMS: readonly Omit<MiniSkillTemp, "id">[] = [
  { name: "焚天", desc: "每三回合现身一次，连斩两刀，共造成冲锋120%的伤害。", harm: 1200, ani_effect: "7911" },
  {
    name: "月华",
    desc: "每三回合现身一次，造成冲锋80%的伤害，并恢复攻击100%的气血。",
    harm: 800,
    heal: 1000,
    ani_effect: "7912",
  },
  { name: "夜行", desc: "每三回合现身一次，共造成冲锋160%的伤害。", harm: 1600, ani_effect: "7913" },
  { name: "八荒", desc: "每三回合现身一次，共造成冲锋200%的伤害。", harm: 2000, ani_effect: "7914" },
  { name: "星落", desc: "每三回合现身一次，共造成冲锋220%的伤害。", harm: 2200, ani_effect: "7915" },
  { name: "鸿蒙", desc: "每三回合现身一次，共造成冲锋240%的伤害。", harm: 2400, ani_effect: "7916" },
];

const blessing: MiniSkillTemp = {
  id: BLESSING,
  name: "胜利祝福",
  desc: "开战时降下圣光，造成冲锋150%的伤害。",
  harm: 1500,
  ani_effect: "skill_golden",
};

/**
 * The column holds text, with the mini game before the skill id.
 */
const skillText = (id: number): string => `${MiniGame.Expedition},${id}`;

/** What the expedition adds to the rows of the fighters. */
export const companionColumns = (quality: number, element: number): Partial<UpgradeTemp> => ({
  miniattrid: Group.Companion + quality,
  miniattrid2: Group.Element + element,
});
/**
 * Card 2 of quality 5 gets group 205 and skill 402. Unlike a companion, a phantom has no element
 * group, so its skill comes from its own column.
 */
export const phantomColumns = (card: number, quality: number): Partial<UpgradeTemp> => ({
  miniattrid: Group.Phantom + quality,
  miniskillid: skillText(PHANTOM_SKILLS + card),
});
/**
 * She brings only the blessing and refers to no attribute group.
 */
export const athenaColumns: Partial<UpgradeTemp> = { miniskillid: skillText(BLESSING) };

/** The chapters at which the places open. */
const PLACES: Readonly<Record<number, readonly number[]>> = {
  [FighterKind.Athena]: [1],
  [FighterKind.Phantom]: [1, 36, 44],
  [FighterKind.Companion]: [1, 1, 1, 1, 1, 32, 36, 40, 45, 50],
};
/**
 * Object.entries turns the kinds into strings, hence the Number call. The merge keeps the last row
 * of a repeated key, so the kinds must yield different row keys. A place's rank in its list
 * decides its chapter: the sixth companion place opens at 32.
 */
const places: Record<number, PrivilegeTemp> = Object.assign(
  {},
  ...Object.entries(PLACES).map(([kind, chapters]) =>
    privilegeRows(
      FIGHT_PLACES,
      Number(kind),
      chapters.map((chapter) => allOf(atChapter(chapter))),
    ),
  ),
);

/**
 * Force 1 gives "3,3|4,4" and so on up to "11,11", force 2 gives "3,6|4,8" up to "11,22".
 */
const baseCaps = (force: number): string => QUALITIES.map((quality) => `${quality},${force * quality}`).join("|");

export default defineContent({
  tables: {
    privilegetemp: places,
    minigameattrtemp: rowsBy("id", [
      ...QUALITIES.flatMap((quality) => [
        fighterRow(Group.Companion, quality, 1),
        fighterRow(Group.Phantom, quality, 2),
      ]),
      ...ELEMENTS.map(([element, worth]) => attrRow(Group.Element + element, 20, worth, elementSkill(element))),
    ]),
    minigameskilltemp: rowsBy("id", [
      ...ELEMENTS.map(([element, , skill]) => ({ id: elementSkill(element), ...skill })),
      ...PHANTOMS.map((skill, index) => ({ id: PHANTOM_SKILLS + index + 1, ...skill })),
      blessing,
    ]),
  },
  config: { GAME_BATTLE_BASE_CAP_149: baseCaps(1), GAME_BATTLE_BASE_CAP_310: baseCaps(PHANTOM_FORCE) },
});
