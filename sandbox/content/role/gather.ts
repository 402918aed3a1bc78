/*
 * Turns a short list of suits into the goods, table rows, pictures, button and texts of suit
 * collecting. A suit's place in the list gives its `tid`, and the ids of its pieces, bonuses and
 * drops are computed from that number, so the tables agree without looking each other up. Pieces
 * are described once and used twice, as goods and as the contents of the drop rows. Everything is
 * built while the module loads and handed over in the export.
 */
import type { AttrValues } from "@/core/attributes/attributeKeys";
import { BagType } from "@/core/goods/BagType";
import { SourceJump } from "@/items/tips/protocol";
import { GATHER_JUMP, GATHER_SWITCH } from "@/role/gather/protocol";
import { type SuitTemp, SuitType } from "@/role/gather/SuitTempCate";
import type { DropTemp } from "@/world/drops/rules";
import { suitFashionOf } from "../advance/suitFashions";
import { shades, type Tone } from "../art/color";
import { halo } from "../art/gradients";
import type { Subject } from "../art/icon";
import { rays } from "../art/ornaments";
import { picture } from "../art/picture";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { medallion } from "../art/recipes/medallion";
import { circle } from "../art/svg";
import { defineContent, rowsBy } from "../build/defineContent";
import { attributeRecord } from "../core/attributeRecord";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods, type GoodsRecipe } from "../core/goods/defineGoods";
import { EQUIPMENT_PARTS } from "../core/goods/equipment";
import { atChapter } from "../core/privilegeRows";
import { barButtons } from "../mainui/barButtons";
import { type PieceStyle, pieceIcon } from "./suits/pieceIcons";

interface Suit {
  name: string;
  subject: Subject;
  tone: Tone;
  style: PieceStyle;
  qua: number;
  /** From which its pieces fall. */
  level: number;
  /**
   * Copied to the suit's row as it stands, and undefined there for suits that leave it out.
   */
  p8?: number;
}

/**
 * Order fixes the ids, because `tid` is the index plus one. Append new suits at the end: inserting
 * one would shift the pieces, bonuses and drops of those behind it to other ids.
 */
const SUITS: Suit[] = [
  { name: "青云", subject: "hanfu", tone: "cyan", style: "serene", qua: 3, level: 50 },
  { name: "紫霄", subject: "hanfu", tone: "violet", style: "lunar", qua: 4, level: 80 },
  { name: "赤焰", subject: "lamellar", tone: "orange", style: "martial", qua: 5, level: 110, p8: 3 },
  { name: "血凰", subject: "phoenix", tone: "red", style: "dark", qua: 6, level: 140 },
  { name: "金乌", subject: "general-armor", tone: "gold", style: "savage", qua: 7, level: 170 },
  { name: "太虚", subject: "beast-armor", tone: "pink", style: "regal", qua: 9, level: 200, p8: 10 },
];
/**
 * One entry for each stage, at the strength of the first suit. `suitRow` writes out four bonus ids
 * by hand, so a fifth stage here would also need a field there.
 */
const STAGE_BONUSES: AttrValues[] = [
  { hp: 1200, atk: 40 },
  { def: 60, hit: 50 },
  { hp: 2400, crit: 80 },
  { atk: 160, def: 100 },
];
/** Of each kill, in per mille. */
const PIECE_CHANCE = 4;

/**
 * Suit 3, part 2 gives 309400302. `bonusId` gives the same number for suit 3, stage 2; the two
 * don't clash because one names goods and the other a row of `attrtemp`. The factor of 100 leaves
 * room for parts up to 99.
 */
export const suitPieceId = (tid: number, part: number): number => 309_400_000 + tid * 100 + part;
const bonusId = (tid: number, stage: number) => 309_400_000 + tid * 100 + stage;

/**
 * Counting starts at 1 because `tid` also multiplies the bonuses; a zero would leave the first
 * suit with none.
 */
const suits = SUITS.map((suit, index) => ({ ...suit, tid: index + 1 }));
type NumberedSuit = (typeof suits)[number];

/**
 * Part numbers in ids start at 1, whereas `pieceIcon` takes the index from 0. The jump points to
 * the road, since the pieces fall from kills there.
 */
const piecesOf = ({ tid, name, tone, style, qua, level }: NumberedSuit): GoodsRecipe[] =>
  EQUIPMENT_PARTS.map(([, partName], index) => ({
    tid: suitPieceId(tid, index + 1),
    name: name + partName,
    qua,
    nbtype: BagType.Counters,
    desc: `${name}套装的部件，获得后自动收入套装图鉴。`,
    outsrc: `${level}级挂机`,
    jumpid: String(SourceJump.Road),
    art: goodsIcon(pieceIcon(style, index), tone),
  }));

/**
 * The spread adds `item1`, `item2` and so on, one for each entry of `EQUIPMENT_PARTS`, with the
 * same ids that `piecesOf` gives the goods.
 */
const suitRow = ({ tid, name, p8 }: NumberedSuit): SuitTemp => ({
  tid,
  type: SuitType.Gather,
  name: `${name}套装`,
  p1: suitFashionOf(tid),
  p3: bonusId(tid, 1),
  p4: bonusId(tid, 2),
  p5: bonusId(tid, 3),
  p6: bonusId(tid, 4),
  p8,
  ...Object.fromEntries(EQUIPMENT_PARTS.map((_, index) => [`item${index + 1}`, suitPieceId(tid, index + 1)])),
});

const bonuses = suits.flatMap(({ tid }) =>
  STAGE_BONUSES.map((attrs, index) => {
    // Bonuses grow in step with `tid`: the 1200 `hp` of the first stage stays 1200 for suit 1 and
    // becomes 7200 for suit 6.
    const grown = Object.entries(attrs).map(([key, value]) => [key, value * tid]);
    return [bonusId(tid, index + 1), attributeRecord(Object.fromEntries(grown))];
  }),
);

/**
 * One row for each suit, numbered 30951 to 30956, listing the ids of all its pieces. Other content
 * also adds rows to `droptemp`, such as 30940 for runes, so these ids have to stay apart from
 * those.
 */
const drops = suits.map(
  (suit): DropTemp => ({
    id: 30950 + suit.tid,
    chance: PIECE_CHANCE,
    goods: piecesOf(suit).map(({ tid }) => tid),
    fromLevel: suit.level,
  }),
);

/**
 * Two frames for each suit: a medallion named after its fashion id, and a backdrop of rays over a
 * glow named after its `tid`.
 */
const pictures = suits.flatMap(({ tid, subject, tone }) => [
  [`suit_${suitFashionOf(tid)}`, medallion(subject, "", { size: 66, tone })],
  [
    `suit_adv_${tid}`,
    picture(280, 280, () => [
      circle(140, 140, 140, { fill: halo(shades(tone).base, 0.6) }),
      rays(140, 140, 140, shades(tone).light, 18),
    ]),
  ],
]);

const goods = defineGoods(suits.flatMap(piecesOf));
const functions = defineFunctions([{ id: GATHER_SWITCH, name: "套装收集", opens: atChapter(25) }]);
const button = barButtons("top", { equipCollect: { art: ["lamellar", "集套装"], index: 34 } });

/**
 * The veteran's pieces come out as 309400101,1|309400106,1|309400110,1: parts 1, 6 and 10 of the
 * first suit, one of each.
 */
export default defineContent(functions, goods, button, {
  tables: {
    suittemp: rowsBy("tid", suits.map(suitRow)),
    attrtemp: Object.fromEntries(bonuses),
    droptemp: rowsBy("id", drops),
  },
  sheets: { suit: { group: "GatherView", frames: Object.fromEntries(pictures) } },
  config: { VETERAN_SUIT_PIECES: [1, 6, 10].map((part) => `${suitPieceId(1, part)},1`).join("|") },
  json: { output: { [GATHER_JUMP]: "套装收集" } },
  texts: {
    suit_stage_ready: "套装属性可激活",
    imm11: "激活",
    mount15: "收集的部件还不够",
    fashion3: "激活成功",
    role30: "{}级",
    suit0: "这套套装已经全部激活",
    suitcollect: "{}件：<font color='#4eff28'>{}</font>",
    suitcollect2: "{} <font color='{}'>{}</font>/{}",
    suitcollect3: "{}件：获得<font color='{}'>{}</font>",
    suitcollect4: "<u>查看贵族特权</u>",
    suitPopAttrPop: "套装总属性",
    gather_title: "套装收集",
    gather_tab: "套装",
    gather_pieces: "{}件",
    gather_locked: "激活前一套套装后开启",
    gather_done: "已集齐",
    gather_attrs: "总属性",
    gather_album: "套装图鉴",
  },
});
