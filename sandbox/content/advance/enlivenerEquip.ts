import { EnlivenerJump, EnlivenerType } from "@/advance/enlivener/protocol";
import { IconManager } from "@/core/resources/IconManager";
import { SourceJump } from "@/items/tips/protocol";
import { card } from "../art/recipes/card";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import { ENLIVENER_CHAPTER } from "./enlivener";
import type { Emblem, Named } from "./shared/CardSystemRecipe";
import { basicAttrs, itemOf, RowBook } from "./shared/RowBook";

const TOP_STAR = 5;
const FIRST_QUALITY = 5;
/** The sets' pictures stand among those of the cards. */
const FIRST_ICON = 101;
const LEVELS_PER_CHAPTER = 2;
/** Of each kill, in per mille. */
const DROP_CHANCE = 6;

const SETS: readonly (Named & { pieces: readonly Named[] })[] = [
  {
    name: "天音",
    art: ["harp", "jade"],
    pieces: [
      { name: "天音琴匣", art: ["briefcase", "jade"] },
      { name: "天音玉徽", art: ["gem-pendant", "jade"] },
      { name: "天音银弦", art: ["sewing-string", "jade"] },
      { name: "天音谱册", art: ["spell-book", "jade"] },
    ],
  },
  {
    name: "墨海",
    art: ["quill-ink", "blue"],
    pieces: [
      { name: "墨海灵砚", art: ["bowl-spiral", "blue"] },
      { name: "墨海松烟", art: ["smoking-orb", "blue"] },
      { name: "墨海云笺", art: ["scroll-quill", "blue"] },
      { name: "墨海镇纸", art: ["gold-bar", "blue"] },
    ],
  },
  {
    name: "星焰",
    art: ["eclipse-flare", "orange"],
    pieces: [
      { name: "星焰灯盏", art: ["lantern", "orange"] },
      { name: "星焰灯芯", art: ["candle-flame", "orange"] },
      { name: "星焰宝盖", art: ["umbrella", "orange"] },
      { name: "星焰流苏", art: ["feather", "orange"] },
    ],
  },
];

const book = new RowBook();
for (const [index, { name, art, pieces }] of SETS.entries()) {
  const set = { masType: EnlivenerType.set, sonType: index + 1 };
  const common = { maxgrade: TOP_STAR, qua: FIRST_QUALITY + index };
  const sonTypes = pieces.map((_, place) => index * pieces.length + place + 1);
  const icon = FIRST_ICON + index;
  const strength = 40 * (index + 1);
  book.addRow({
    ...set,
    ...common,
    name: `${name}灵装`,
    icon,
    p5: sonTypes.join(),
    attrid: book.addAttrs(set, [basicAttrs(strength)]),
    attrid2: book.addAttrs(set, [{ ...basicAttrs(2 * strength), crit: strength }], 1),
  });
  book.files[IconManager.getEnlivenerCard(icon)] = card(...art);
  for (const [place, piece] of pieces.entries()) addPiece(sonTypes[place] ?? 0, set.sonType, common, piece);
}

function addPiece(sonType: number, set: number, common: { maxgrade: number; qua: number }, piece: Named): void {
  const id = { masType: EnlivenerType.piece, sonType };
  const tid = itemOf(id.masType, sonType);
  const attrid = book.addAttrs(id, [basicAttrs(10 * set)]);
  book.addRow({ ...id, ...common, name: piece.name, cost: `${tid},1`, p2: set, attrid });
  book.goods.push({
    tid,
    name: piece.name,
    qua: common.qua,
    desc: "用于激活、提升器灵的灵装。",
    masttype: id.masType,
    sontype: sonType,
    jumpid: String(SourceJump.Road),
    fucjumpid: EnlivenerJump.equip,
    outsrc: "关卡掉落",
    art: goodsIcon(...(piece.art satisfies Emblem)),
  });
}

const goods = defineGoods(book.goods);
const pieces = book.goods.map(({ tid }) => tid);

export default defineContent({
  tables: {
    upgradetemp: rowsBy("tid", book.rows),
    attrtemp: book.attrtemp,
    goodstemp: goods.rows,
    droptemp: rowsBy("id", [
      {
        id: EnlivenerType.piece,
        chance: DROP_CHANCE,
        goods: pieces,
        fromLevel: ENLIVENER_CHAPTER * LEVELS_PER_CHAPTER,
      },
    ]),
  },
  files: { ...book.files, ...goods.files },
  json: { output: { [EnlivenerJump.equip]: "器灵灵装" } },
  texts: {
    enlivener_equip: "灵装",
    enlivener_piece: "灵装部件",
    enlivener_star_up: "升星",
    shikigami159: "{}/{}",
    el_3: "{}级效果（{}/{}）",
    el_8: "当前{}级",
    el_9: "全部部件达到{}星后方可提升",
    el_10: "全部部件达到{}星：<font color={}>{}/{}</font>",
  },
});
