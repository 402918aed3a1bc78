/*
 * Generates the content of the phantom parts: rows for parts and suits, talents, two upgrade
 * goods, drops, texts, effects and icons. The loop over OWNERS fills one shared RowBook; addPart
 * writes the row of a part and returns its number, which the row of the suit then lists. The book
 * must be full before its content is read for the export at the end. Attributes grow with quality
 * - 2, so quality 4 counts double and quality 9 sevenfold.
 */
import { PARTS_PER_SUIT, STARS_PER_TIER } from "@/advance/phantom/PhantomState";
import { partEffect, phantomIcons } from "@/advance/phantom/phantomArt";
import { PhantomJump, PhantomSwitch, PhantomType } from "@/advance/phantom/protocol";
import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import { IconManager } from "@/core/resources/IconManager";
import { sumOf } from "@/core/utils/lists";
import { SourceJump } from "@/items/tips/protocol";
import { LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { borderSweep } from "../../art/effects/borderSweep";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { skillIcon } from "../../art/recipes/skillIcon";
import { times } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { defineGoods } from "../../core/goods/defineGoods";
import { atChapter } from "../../core/privilegeRows";
import { effectSheets } from "../../widgets/effects/effectSheets";
import { CardKind } from "../shared/CardSystemRecipe";
import { basicAttrs, itemOf, RowBook } from "../shared/RowBook";
import { GODWARE_PHANTOM, SECRET_PHANTOM } from "./cards";

/**
 * Sets both the chapter that opens the function and, times LEVELS_PER_CHAPTER, the first level
 * that drops the goods, so the two move together.
 */
const OPENS_AT = 22;
/** Of each kill, in per mille. */
const DROP_CHANCE = 10;
/** The light round the parts of each tier. */
const TIER_TONES = ["jade", "violet", "gold"] as const;
/**
 * Three, from the number of tones. A further tone also lengthens the stars, the seals and the cost
 * list, so SEAL_NAMES and TALENTS need an entry for it too.
 */
const TIERS = TIER_TONES.length;
const PART_LIGHT = { width: 96, height: 96, radius: 42 } as const;
/** The cards that have a suit. */
const OWNERS = [
  { card: 1, quality: 4 },
  { card: 2, quality: 5 },
  { card: 3, quality: 6 },
  { card: 4, quality: 7 },
  { card: GODWARE_PHANTOM, quality: 8, kind: CardKind.OwnedOnly },
  { card: SECRET_PHANTOM, quality: 9, kind: CardKind.Exclusive },
];
/**
 * For the owners that name no kind of their own.
 */
const USUAL_KIND = 2;
/**
 * The order counts: the place in this list gives the last digit of a part's number and the number
 * of its icon. The first character of seal also chooses the attribute through SEAL_KEYS, so
 * rewording it can change what the part gives.
 */
const PARTS = [
  { name: "神冠", icon: "general-helmet", seal: "攻击+{}" },
  { name: "神铠", icon: "general-armor", seal: "生命+{}" },
  { name: "神臂", icon: "arm-guard", seal: "攻击+{}" },
  { name: "神带", icon: "jade-belt", seal: "防御+{}" },
  { name: "神靴", icon: "boots", seal: "防御+{}" },
  { name: "神戒", icon: "thumb-ring", seal: "攻击+{}" },
  { name: "神佩", icon: "jade-pendant", seal: "生命+{}" },
  { name: "神披", icon: "cape", seal: "防御+{}" },
];
const SEAL_NAMES = ["一重封印", "二重封印", "三重封印"];
const SEAL_KEYS = { 攻: "atk", 生: "hp", 防: "def" } as const;
const SEAL_WORTH = { atk: 20, hp: 400, def: 10 } as const;
const TALENTS = ["神魂初凝", "神力贯体", "神威浩荡"];
/** What each adds to the damage of the transformed hero. The suit's attributes hold those of all that are awake. */
const talentPercent = (talent: number): number => talent + 1;
const TALENT_FAMILY = SkillType.Passive * 1000 + 310;

/**
 * Numbers 1 and 2 of the part type stay clear of the parts themselves, which start at 11 for card
 * 1.
 */
const QI_STONE = itemOf(PhantomType.part, 1);
const QI_CORE = itemOf(PhantomType.part, 2);
const sources = { jumpid: [PhantomJump.bless, SourceJump.Road].join(), fucjumpid: PhantomJump.parts };

const book = new RowBook();

function addPart(suit: number, quality: number, index: number): number {
  const { name, seal } = PARTS[index] ?? { name: "", seal: "" };
  // Suit 2 has its first part at 21 and its eighth at 28. One digit is left for the part, so a
  // suit can hold nine at most before numbers run into the next suit.
  const id = { masType: PhantomType.part, sonType: suit * 10 + index + 1 };
  const key = SEAL_KEYS[seal.charAt(0) as keyof typeof SEAL_KEYS];
  // The total up to a tier, with tier 0 worth nothing. For attack at quality 5 it is 60, 120 and
  // 180.
  const worth = (tier: number) => SEAL_WORTH[key] * (quality - 2) * tier;
  const stars = times(TIERS * STARS_PER_TIER, (star) => basicAttrs(6 * (quality - 2) * (star + 1)));
  // The text names what a single seal adds, hence the difference of two totals: 60 for each of the
  // three in that example.
  const seals = times(
    TIERS,
    (tier) => `${SEAL_NAMES[tier]}　${seal.replace("{}", String(worth(tier + 1) - worth(tier)))}`,
  );
  // The rows hold totals, unlike the text. With the description put before them, they sit at 1 to
  // 3, the same as their tiers.
  const soFar = times(TIERS, (tier) => ({ [key]: worth(tier + 1) }));
  book.addRow({
    ...id,
    name,
    maxgrade: stars.length,
    cost: `${QI_STONE},${QI_CORE}`,
    attrid: book.addAttrs(id, stars),
    attrid2: book.addAttrs(id, [{ desc: seals.join("|") }, ...soFar], 1),
  });
  return id.sonType;
}

for (const { card, quality, kind = USUAL_KIND } of OWNERS) {
  const id = { masType: PhantomType.suit, sonType: card };
  const parts = times(PARTS_PER_SUIT, (place) => addPart(id.sonType, quality, place));
  // The damage adds up the talents awake so far, in tenths of a percent: 1, 2 and 3 percent give
  // 10, 30 and 60 for the three tiers.
  const records = times(TIERS, (tier) => ({
    ...basicAttrs(60 * (quality - 2) * (tier + 1)),
    henshin_dmgup: sumOf(times(tier + 1, talentPercent), (percent) => percent * 10),
  }));
  book.addRow({
    ...id,
    qua: quality,
    icon: id.sonType,
    maxgrade: TIERS,
    attrid: book.addAttrs(id, records),
    skillid: skillIdOf(TALENT_FAMILY, 0),
    p4: kind,
    p5: parts.join(),
  });
}

/**
 * Numbers start at 1, since the row of a suit points to number 0 of the family.
 */
const talents = TALENTS.map((name, index) => ({
  id: skillIdOf(TALENT_FAMILY, index + 1),
  name,
  mtype: SkillType.Passive,
  icon: TALENT_FAMILY,
  desc: `化身期间，造成的伤害提高${talentPercent(index)}%。`,
}));

const goods = defineGoods([
  {
    ...sources,
    tid: QI_STONE,
    name: "神魄石",
    qua: 4,
    desc: "用于提升幻神魄器的星级。",
    surplus: 4,
    art: goodsIcon("crystal-growth", "jade", { mark: "魄" }),
  },
  {
    ...sources,
    tid: QI_CORE,
    name: "神魄之核",
    qua: 6,
    desc: "魄器升至六星及以上时所需。",
    surplus: 20,
    art: goodsIcon("fire-gem", "violet", { mark: "核" }),
  },
]);
const functions = defineFunctions([{ id: PhantomSwitch.Parts, name: "幻神魄器", opens: atChapter(OPENS_AT) }]);

/**
 * In the cost list the stones rise by one a star from 2, and cores are asked for only from the
 * second tier on: the first entry is "2,0". The 4 taken off there is a plain number, so the first
 * price in cores shifts if STARS_PER_TIER changes.
 */
export default defineContent(functions, book.content, goods, {
  texts: {
    phantom_tab_parts: "魄器",
    phantom_part: "魄器",
    phantom_part_tier: "{}阶 {}星",
    phantom_suit: "魄器套装",
    phantom_suit_up: "唤醒套装",
    phantom_suit_grade: "套装 {}阶",
    phantom_suit_asleep: "八件魄器同阶，即可唤醒套装",
    phantom_suit_talents: "套装天赋",
    phantom_parts_first: "需八件魄器全部达到{}阶",
    phantom05: "{}阶套装进度",
    phantom08: "<font color='#41ff28'>{}</font>",
    phantom09: "{}（套装{}阶解锁）",
    phantom010: "<font color='#8fa8b2'>{}（{}阶解封）</font>",
    phantom016: "请先激活{}",
    shikigami140: "封印属性",
    yaochi18: "已升至最高星级",
    imm23: "升星成功",
  },
  config: {
    PHANTOM_GOD_COST_NUM: times(TIERS * STARS_PER_TIER, (star) =>
      [2 + star, star < STARS_PER_TIER ? 0 : star - 4].join(),
    ).join("|"),
  },
  tables: {
    skilltemp: rowsBy("id", talents),
    droptemp: rowsBy("id", [
      {
        id: PhantomType.part,
        chance: DROP_CHANCE,
        goods: [QI_STONE, QI_STONE, QI_CORE],
        fromLevel: OPENS_AT * LEVELS_PER_CHAPTER,
      },
    ]),
  },
  animations: effectSheets(
    Object.fromEntries(TIER_TONES.map((tone, index) => [partEffect(index + 1), borderSweep(tone, PART_LIGHT)])),
  ),
  files: {
    [IconManager.getSkillIconByIcon(TALENT_FAMILY)]: skillIcon("spark-spirit", "jade"),
    ...Object.fromEntries(
      PARTS.map(({ icon }, index) => [phantomIcons.getPartIcon(index + 1), skillIcon(icon, "jade")]),
    ),
  },
});
