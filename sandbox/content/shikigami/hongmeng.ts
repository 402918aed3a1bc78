/*
 * Gives the companions that qualify a hongmeng body to train: one upgrade row each, paid for with
 * one shared kind of goods. The roster decides who gets a row and how strong it is, and the list
 * of body names decides how many steps there are. The goods, the switch that opens the feature at
 * its chapter, the lamp pictures and the texts are joined to the rows in the export.
 */
import { GRADES_PER_STEP } from "@/advance/shared/rules/curves";
import { UIConst } from "@/core/ui/UIConst";
import { SourceJump } from "@/items/tips/protocol";
import { ShikigamiJump, ShikigamiSwitch, SkgmType } from "@/shikigami/model/protocol";
import { basicAttrs, RowBook } from "../advance/shared/RowBook";
import { primalQi } from "../art/emblems";
import { halo } from "../art/gradients";
import { picture } from "../art/picture";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { circle, path } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { atChapter } from "../core/privilegeRows";
import { COMPANIONS, type Companion } from "./roster";
import { SkgmChapter, SkgmGoods } from "./supplies";

/** Commoner companions have no hongmeng body, nor has one that grows with its godware. */
const LEAST_QUALITY = 5;
/**
 * Both tests count: companion 1 fails with quality 4, and companion 16 fails in spite of its
 * quality 10, because it comes of the godware.
 */
const hasBody = ({ quality, ofGodware }: Companion): boolean => quality >= LEAST_QUALITY && !ofGodware;
/** What the body is called at each step. */
const BODIES = ["灵胎", "道胎", "仙躯", "圣躯", "混元体", "鸿蒙圣体"];
/** With which the last step begins, so that each one keeps what the step before it has promised. */
const TOP_GRADE = GRADES_PER_STEP * (BODIES.length - 1) + 1;
/**
 * Goes into p2 of each row, while the cost column names the goods without a number.
 */
const QI_PER_GRADE = 3;

const book = new RowBook();
for (const { id: sonType, quality } of COMPANIONS.filter(hasBody)) {
  // Row and attributes share this key, so that both belong to the same companion.
  const body = { masType: SkgmType.Hongmeng, sonType };
  // Strength grows with quality above 2: quality 5 gives basicAttrs(6) and basicAttrs(30), quality
  // 9 gives 14 and 70. The god force of 5 is the same for each companion.
  book.addRow({
    ...body,
    maxgrade: TOP_GRADE,
    cost: `${SkgmGoods.qi}`,
    p2: QI_PER_GRADE,
    attrid: book.addAttrs(body, [basicAttrs(2 * (quality - 2))]),
    attrid2: book.addAttrs(body, [{ ...basicAttrs(10 * (quality - 2)), god_force: 5 }], 1),
  });
}

const goods = defineGoods([
  {
    tid: SkgmGoods.qi,
    name: "鸿蒙紫气",
    qua: 6,
    desc: "天地初开时的一缕紫气，可修炼式神的鸿蒙道体。",
    surplus: 4,
    jumpid: [SourceJump.Road, SourceJump.ChapterBoss].join(),
    fucjumpid: ShikigamiJump.Hongmeng,
    art: goodsIcon(primalQi),
  },
]);

const functions = defineFunctions([
  { id: ShikigamiSwitch.Hongmeng, name: "鸿蒙道体", opens: atChapter(SkgmChapter.Hongmeng) },
]);

/**
 * The glow is drawn first so that flame and bowl lie over it. Unlit, it is left out, but the
 * picture keeps its size, so the two frames can take each other's place.
 */
const lamp = (isLit: boolean) =>
  picture(30, 34, () => [
    isLit ? circle(15, 14, 14, { fill: halo(0xffc23a, 0.7) }) : "",
    path("M15 3Q22 11 19 17Q17 20 15 20T11 17Q8 11 15 3Z", { fill: isLit ? 0xff9a2a : 0x4a5266 }),
    path("M6 21H24L20 29H10Z", { fill: isLit ? 0xd8a04a : 0x5a6378, stroke: 0x2c2434, strokeWidth: 1.2 }),
  ]);

/**
 * The names of the bodies are numbered from zero here: hongmeng_body_0 to hongmeng_body_5.
 */
export default defineContent(functions, book.content, goods, {
  sheets: {
    shikigami: {
      group: UIConst.SHIKIGAMI,
      frames: { skgm_lamp: lamp(true), skgm_lamp_off: lamp(false), skgm_hongmeng: goodsIcon(primalQi) },
    },
  },
  texts: {
    shikigami185: "鸿蒙道体",
    shikigami186: "第{}阶可获得：<br>{}",
    linggen01: "修炼",
    ...Object.fromEntries(BODIES.map((name, step) => [`hongmeng_body_${step}`, name])),
  },
});
