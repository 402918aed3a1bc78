/*
 * Defines Athena's golden clothes: ten parts that are upgraded one by one, the suit they form, and
 * the blessings that can be drawn for them. Rows and attributes of all three go into one RowBook,
 * which the export reads once everything has been added. The suit's passive skill, the materials,
 * the pictures and the golden figure are added beside it. Parts, suit and blessings refer to one
 * another by small numbers counted from 1, so the order of the lists is part of the data.
 */
import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import type { AttrKey } from "@/core/attributes/attributeKeys";
import { IconManager } from "@/core/resources/IconManager";
import { GODS_DRAW_JUMP } from "@/draw/godsSpace/protocol";
import { athenaArt, GOLDEN_GODDESS } from "@/pve/athena/athenaArt";
import { AthenaTab, athenaJump } from "@/pve/athena/protocol";
import { ATHENA, PlaneTrack } from "@/pve/godsPlane/protocol";
import { SPACE_JUMP } from "@/pve/godsSpace/protocol";
import { basicAttrs, RowBook } from "../../advance/shared/RowBook";
import { emblem } from "../../art/icon";
import { picture } from "../../art/picture";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { skillIcon } from "../../art/recipes/skillIcon";
import { times } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineGoods } from "../../core/goods/defineGoods";
import { fairyFigure } from "../../fairy/finding/looks";
import { ATHENA_OUTFIT } from "./goddesses";
import { CLOTHES_GOLD, HOLY_WATER } from "./materials";

/**
 * Sets the length of every list that has one entry per grade: attributes, p8, p9 and the skill
 * rows. Changing it here keeps them in step.
 */
const TOP_GRADE = 20;
/**
 * Serves both as the base for the skill ids and as the icon number, so the twenty levels share one
 * picture.
 */
const SKILL_FAMILY = SkillType.Passive * 1000 + 405;
const SUIT = { masType: PlaneTrack.ClothesSuit, sonType: 1 };
const QUALITY = 7;

/** Five on either side of her. */
const PARTS: readonly [name: string, icon: string][] = [
  ["黄金圣冠", "crested-helmet"],
  ["圣衣肩甲", "pauldrons"],
  ["圣衣胸甲", "breastplate"],
  ["圣衣护腹", "abdominal-armor"],
  ["圣衣腿甲", "armor-cuisses"],
  ["圣衣披风", "cape-armor"],
  ["圣衣护手", "gauntlet"],
  ["圣衣腰带", "belt-armor"],
  ["圣衣护胫", "greaves"],
  ["圣衣战靴", "boots"],
];

const book = new RowBook();
// The place in PARTS becomes the sonType, and also the number of the part's picture file.
// Reordering the list would therefore give a part another's number and art.
for (const [index, [name]] of PARTS.entries()) {
  const id = { masType: PlaneTrack.ClothesPart, sonType: index + 1 };
  // Attributes rise from basicAttrs(50) at the first grade to basicAttrs(1000) at the twentieth.
  // In the same steps p8 runs 1, 4, 7 up to 58 and p9 runs 4, 8, 12 up to 80. p2 points to the
  // suit, whose own p5 lists the parts in return.
  book.addRow({
    ...id,
    name,
    qua: QUALITY,
    maxgrade: TOP_GRADE,
    cost: `${CLOTHES_GOLD}`,
    attrid: book.addAttrs(
      id,
      times(TOP_GRADE, (grade) => basicAttrs(50 * (grade + 1))),
    ),
    p1: ATHENA,
    p2: SUIT.sonType,
    // The favour that unlocks each blessing.
    p5: "5,12,24,40",
    p6: `${HOLY_WATER},5`,
    p8: times(TOP_GRADE, (grade) => 1 + 3 * grade).join(),
    p9: times(TOP_GRADE, (grade) => 4 + 4 * grade).join(),
  });
}
/**
 * Health of the suit at a grade counted from 1; defence is a fiftieth of it. Grade 1 gives 8000
 * and 160, grade 20 gives 160000 and 3200. The attribute rows and the skill descriptions both use
 * it, so the text shows the real values.
 */
const life = (grade: number) => 8000 * grade;
// The skillid is level 0 of the family, a base number without a row of its own: the skill table
// below starts at level 1.
book.addRow({
  ...SUIT,
  name: "黄金圣衣",
  maxgrade: TOP_GRADE,
  skillid: skillIdOf(SKILL_FAMILY, 0),
  attrid: book.addAttrs(
    SUIT,
    times(TOP_GRADE, (index) => ({ hp: life(index + 1), def: life(index + 1) / 50 })),
  ),
  p5: PARTS.map((_, index) => index + 1).join(),
});

/** What a blessing may bring: the better, the rarer. */
const BLESSINGS: readonly [key: AttrKey, name: string, base: number][] = [
  ["atk", "攻击", 120],
  ["hp", "生命", 2400],
  ["def", "防御", 60],
  ["crit", "暴击", 40],
];
/**
 * The weights add up to 1000 for one attribute, which leaves quality 7 a share of 30 in 1000.
 * Rates multiply the base, so attack of quality 5 is 120 × 3.5 = 420. An odd base would give a
 * fraction there, and it would show in the description.
 */
const QUALITIES: readonly [quality: number, rate: number, weight: number][] = [
  [3, 1, 400],
  [4, 2, 300],
  [5, 3.5, 180],
  [6, 6, 90],
  [7, 10, 30],
];
/**
 * Only an address for storing attributes; no row is added under it. It has a sonType of its own to
 * stay apart from the suit.
 */
const blessingId = { masType: PlaneTrack.ClothesSuit, sonType: 2 };
/**
 * Twenty entries, the five qualities of one attribute before those of the next. Weight and record
 * stay together here because they part ways later, into the config string and the attribute table.
 */
const blessings = BLESSINGS.flatMap(([key, name, base]) =>
  QUALITIES.map(([quality, rate, weight]) => ({
    weight,
    record: { [key]: base * rate, quality, desc: `${name}<font color=#41ff28>+${base * rate}</font>` },
  })),
);
/**
 * The records follow the id that addAttrs returns, so the first is one above it. The config string
 * then counts on from here, which holds only while the records keep the order of blessings.
 */
const firstBlessing =
  1 +
  book.addAttrs(
    blessingId,
    blessings.map(({ record }) => record),
  );

const goods = defineGoods([
  {
    tid: CLOTHES_GOLD,
    name: "圣衣精金",
    qua: 6,
    desc: "神匠以星火炼就的黄金，可锻造天女的黄金圣衣。",
    surplus: 20,
    jumpid: [SPACE_JUMP, GODS_DRAW_JUMP].join(),
    fucjumpid: athenaJump(AthenaTab.Clothes),
    art: goodsIcon("gold-bar", "orange"),
  },
  {
    tid: HOLY_WATER,
    name: "圣泉之水",
    qua: 6,
    desc: "取自众神山巅的泉水，可为黄金圣衣求取祝福。",
    jumpid: [SPACE_JUMP, GODS_DRAW_JUMP].join(),
    fucjumpid: athenaJump(AthenaTab.Clothes),
    art: goodsIcon("amphora", "cyan"),
  },
]);

/**
 * The skill rows use index + 1 for both id and text, so level 1 describes the suit at its first
 * grade. In GOLD_CLOTHES_BLESSINGS a pair is an attribute id and its weight.
 */
export default defineContent(book.content, goods, {
  tables: {
    skilltemp: rowsBy(
      "id",
      times(TOP_GRADE, (index) => ({
        id: skillIdOf(SKILL_FAMILY, index + 1),
        name: "黄金圣衣",
        mtype: SkillType.Passive,
        icon: SKILL_FAMILY,
        desc: `生命<font color=#41ff28>+${life(index + 1)}</font>，防御<font color=#41ff28>+${life(index + 1) / 50}</font>`,
      })),
    ),
  },
  config: {
    GOLD_CLOTHES_BLESSINGS: blessings.map(({ weight }, index) => `${firstBlessing + index},${weight}`).join("|"),
    VETERAN_GOLD_CLOTHES_GOODS: `${CLOTHES_GOLD},200|${HOLY_WATER},60`,
  },
  files: {
    ...Object.fromEntries(
      PARTS.map(([, icon], index) => [
        athenaArt.clothes(index + 1),
        picture(72, 72, () => emblem(icon, 36, 36, 60, "gold")),
      ]),
    ),
    [IconManager.getSkillIconByIcon(SKILL_FAMILY)]: skillIcon("breastplate", "gold"),
  },
  animations: fairyFigure(GOLDEN_GODDESS, {
    outfit: { ...ATHENA_OUTFIT, robe: 0xf0bc48, trim: 0xfff0b0, sash: 0xb8402c, cape: 0xfdf6e4 },
    light: 0xffd060,
    holds: "winged-shield",
    circled: "star-swirl",
  }),
  texts: {
    athena_suit_grade: "黄金圣衣达到{}阶",
    athena_tab_clothes: "圣衣",
    athena_20: "圣衣之力",
    athena_21: "{}阶",
    athena_21_1: "{}阶（部件{}/{}）",
    athena_22: "好感达到{}级后可激活（{}/{}）",
    athena_22_1: "好感达到{}级后可进阶（{}/{}）",
    athena_23: "祝福",
    athena_26: "圣衣属性",
    athena_34: "未达目标",
    athena_35: "已达目标",
    athena_suit_need: "所有部件达到{}阶后可进阶",
    athena_bless_inactive: "部件激活后才能祝福",
    athena_bless_refresh: "求取祝福",
    athena_bless_choose: "选择一项祝福",
    athena_bless_none: "每次求取会出现三项祝福，可从中选择一项",
    athena_bless_take: "接受",
    athena_bless_target: "目标品质",
    athena_bless_any: "不限",
    athena_bless_lose: "已有达到目标品质的祝福，仍要重新求取吗？",
  },
});
