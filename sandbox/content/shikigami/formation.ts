/*
 * Defines three formations that can be raised and a fourth that cannot, with their goods, opening
 * function, texts and pictures. A raisable formation takes three rows under one `sonType`: the
 * formation itself with its resonance, the grade paid for with flags, and the step paid for with
 * seals. The fourth has no grade row, and its step row allows no step. Rows and pictures gather in
 * `book` while the module loads, before `book.content` is exported.
 */
import { SourceJump } from "@/items/tips/protocol";
import { ZhenFaType } from "@/shikigami/formation/protocol";
import { zhenFaIcons } from "@/shikigami/formation/zhenFaArt";
import { ShikigamiJump, ShikigamiSwitch } from "@/shikigami/model/protocol";
import { basicAttrs, RowBook } from "../advance/shared/RowBook";
import { alpha, shades, type Tone } from "../art/color";
import { halo, metal } from "../art/gradients";
import { rays } from "../art/ornaments";
import { type Picture, picture } from "../art/picture";
import { textBadge } from "../art/recipes/badge";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { medallion } from "../art/recipes/medallion";
import { skillIcon } from "../art/recipes/skillIcon";
import { circle, group, type Markup, polar, rect, times } from "../art/svg";
import { TRIGRAMS } from "../art/trigrams";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { atChapter } from "../core/privilegeRows";
import { SkgmChapter, SkgmGoods } from "./supplies";

/**
 * Steps run from 0 to `LAST_STEP`, which makes ten of them, so the grade row ends at 8 * (9 + 1) =
 * 80. `nodes` draws its numbered signs with a literal 8, which has to follow if this changes.
 */
const UPGRADES_PER_STEP = 8;
const LAST_STEP = 9;
/** Each place with the step that opens it. */
const PLACES = "1,0|2,1|3,2|4,4";
const BONUS_PER_STEP = 50;
/** The power of the placed cards at which the levels of resonance begin. The two strongest can reach the last. */
const RESONANCE = [2000, 5000, 10_000, 18_000, 28_000];

/**
 * The position in the list gives the `sonType`, from 1, and with it the attack in the grade row:
 * 5, 6 and 7. Reordering the list would therefore renumber the formations, not just show them
 * differently.
 */
const FORMATIONS: readonly [name: string, icon: string, tone: Tone][] = [
  ["天罡阵", "sun", "gold"],
  ["玄武阵", "turtle", "cyan"],
  ["朱雀阵", "phoenix", "red"],
];

/**
 * A whole line is 32 wide; a broken one is two pieces of 13 with a gap of 6, which fills the same
 * width.
 */
const trigram = (lines: readonly boolean[], fill: number): Markup =>
  lines.map((isWhole, row) => {
    // Three lines start at -12, -3 and 6, so the sign is nearly centred on its origin and can be
    // turned in place.
    const y = -12 + 9 * row;
    return isWhole ? rect(-16, y, 32, 5, { fill }) : [rect(-16, y, 13, 5, { fill }), rect(3, y, 13, 5, { fill })];
  });

/** Within the names, which stand on the circle's rim. */
const SIGN_REACH = 74;

function groundCircle(tone: Tone): Picture {
  const { base, light } = shades(tone);
  const ring = (radius: number, width: number) =>
    circle(125, 125, radius, { fill: "none", stroke: alpha(light, 0.75), strokeWidth: width });
  return picture(250, 250, () => [
    circle(125, 125, 122, { fill: halo(base, 0.55) }),
    rays(125, 125, 70, base, 16),
    [ring(118, 3), ring(54, 2), ring(112, 1)],
    TRIGRAMS.map(([, lines], index) => {
      // Eight signs, 45 degrees apart, fill the circle. Each is turned by the same angle as its
      // place, and the scale of 0.75 keeps it between the rings of radius 54 and 112.
      const [x, y] = polar(125, 125, SIGN_REACH, index * 45);
      return group({ transform: `translate(${x} ${y}) rotate(${index * 45}) scale(.75)` }, trigram(lines, light));
    }),
  ]);
}

/** Not to be raised: it stands complete, and only the power of its cards counts. */
const NATURAL = { sonType: FORMATIONS.length + 1, icon: "yin-yang", tone: "silver" } as const;
/**
 * Both places open at step 0, the only step this formation has.
 */
const NATURAL_PLACES = "1,0|2,0";

/**
 * The `resonance` records below are shared by all four formations. There is one for each threshold
 * in `RESONANCE`, so a new threshold brings its own record. The basic attack is 40 at the first
 * level, from 20 * 1 * 2, and 600 at the fifth, from 20 * 5 * 6.
 */
const book = new RowBook();
/** Companions who stand in formation strike harder and faster. */
const resonance = RESONANCE.map((_, level) => ({
  ...basicAttrs(20 * (level + 1) * (level + 2)),
  all_shikigamidmgup: 5 * (level + 1),
  all_shikigamispelldmg: 5 * (level + 1),
  all_shikigamiatkfre: 10 * (level + 1),
}));

function addPictures(sonType: number, icon: string, tone: Tone): void {
  book.files[zhenFaIcons.getSkgmZfBtnIcon(sonType)] = skillIcon(icon, tone);
  book.files[zhenFaIcons.getSkgmZfCircleImg(sonType)] = groundCircle(tone);
}

for (const [index, [name, icon, tone]] of FORMATIONS.entries()) {
  const sonType = index + 1;
  const formation = { masType: ZhenFaType.Formation, sonType };
  const grade = { masType: ZhenFaType.Grade, sonType };
  book.addRow({ ...formation, name, maxgrade: 1, attrid: book.addAttrs(formation, resonance) });
  book.addRow({
    ...grade,
    maxgrade: UPGRADES_PER_STEP * (LAST_STEP + 1),
    cost: `${SkgmGoods.flag}`,
    attrid: book.addAttrs(grade, [basicAttrs(4 + sonType)]),
  });
  book.addRow({
    masType: ZhenFaType.Step,
    sonType,
    maxgrade: LAST_STEP,
    cost: `${SkgmGoods.seal},1`,
    p2: BONUS_PER_STEP,
    p5: PLACES,
  });
  addPictures(sonType, icon, tone);
}
const natural = { masType: ZhenFaType.Formation, sonType: NATURAL.sonType };
book.addRow({
  ...natural,
  name: "太极阵",
  desc: "天成之阵，无需升阵，阵位自开",
  hide: 1,
  maxgrade: 1,
  attrid: book.addAttrs(natural, resonance),
});
book.addRow({ masType: ZhenFaType.Step, sonType: NATURAL.sonType, maxgrade: 0, p5: NATURAL_PLACES });
addPictures(NATURAL.sonType, NATURAL.icon, NATURAL.tone);

/**
 * Spread into both goods, so they name the same sources. This agrees with `companionLoot`, where
 * flags and seals each have a chance on the road and a count for the boss.
 */
const source = { jumpid: [SourceJump.Road, SourceJump.ChapterBoss].join(), fucjumpid: ShikigamiJump.Formations };
const goods = defineGoods([
  {
    tid: SkgmGoods.flag,
    name: "阵旗",
    qua: 5,
    desc: "布阵所用的令旗，可提升式神阵法。",
    surplus: 4,
    ...source,
    art: goodsIcon("flying-flag", "red"),
  },
  {
    tid: SkgmGoods.seal,
    name: "破阵印",
    qua: 6,
    desc: "阵法八象齐明后，以此印突破瓶颈。",
    surplus: 20,
    ...source,
    art: goodsIcon("jade-seal", "gold", { mark: "阵" }),
  },
]);

const functions = defineFunctions([
  {
    id: ShikigamiSwitch.Formation,
    name: "式神阵法",
    opens: atChapter(SkgmChapter.Formation),
    preview: {
      desc: "布下阵法，让候阵的式神也出一份力",
      art: medallion("yin-yang", "", { size: 120, tone: "jade" }),
      reward: `${SkgmGoods.flag},10`,
    },
  },
]);

const node = (sign: string, tone: Tone, size: number) => textBadge(sign, tone, { shape: "flower", size });
/**
 * Makes one state of the signs and is called once for the lit set and once for the gray one, so
 * their frame names differ only in that word. The ninth small sign is the break, which follows the
 * eight upgrades.
 */
const nodes = (lit: string, tone: Tone): [string, Picture][] => [
  ...TRIGRAMS.map(([name], index): [string, Picture] => [`zf_${lit}_b_${index + 1}`, node(name, tone, 52)]),
  ...times(8, (index): [string, Picture] => [`zf_${lit}_s_${index + 1}`, node(`${index + 1}`, tone, 30)]),
  [`zf_${lit}_s_9`, node("破", tone, 30)],
];

const mark = picture(96, 96, () => [
  rays(48, 48, 46, 0xffd25a, 8),
  circle(48, 48, 30, { fill: "none", stroke: metal("gold"), strokeWidth: 4 }),
]);

/** Rings the node that the next upgrade lights, or the break. */
const nodeRing = (tone: Tone): Picture =>
  picture(
    60,
    60,
    circle(30, 30, 29, { fill: halo(shades(tone).light, 0.9) }),
    circle(30, 30, 27, { fill: "none", stroke: shades(tone).light, strokeWidth: 3 }),
  );

export default defineContent(functions, book.content, goods, {
  config: { GOD_WILL_TACTICAL_RESONANCE: RESONANCE.join() },
  sheets: {
    zhenfa: {
      group: "SkgmZhenFaPop",
      frames: {
        ...Object.fromEntries([...nodes("light", "gold"), ...nodes("gray", "silver")]),
        zf_sel_big: mark,
        zf_sel_3: nodeRing("red"),
        zf_sel_4: nodeRing("gold"),
      },
    },
  },
  json: { output: { [ShikigamiJump.Formations]: "式神阵法" } },
  texts: {
    zhenfa_2: "{}阶开启",
    zhenfa_3: "阵法",
    zhenfa_4: "升阵",
    zhenfa_7: "{}阶：阵法属性提升{}%",
    zhenfa_10: "阵阶加成：{}%",
    zhenfa_11: "阵法属性",
    zhenfa_resonance: "阵法共鸣",
    zhenfa_no_idle: "没有空闲的式神",
    zhenfa_no_better: "阵中已是最强的式神",
    zhenfa_full: "阵位已满，请先撤下一名式神",
    zhenfa_break_due: "八象已明，请先突破",
    zhenfa_break_early: "点亮八象后方可突破",
    zhenfa_broke_through: "突破成功",
    zhenfa_bonus: "属性加成",
    zhenfa_places: "阵位",
    zhenfa_percent: "{}%",
    shikigami187: "共鸣{}级　战力{}　<font color={}>{}</font>",
    rewardhal22: "已达成",
  },
});
