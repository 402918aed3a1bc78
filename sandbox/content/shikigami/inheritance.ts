/*
 * Builds the bloodline entries of some companions, laid out in tabs, along with their goods,
 * pictures and texts. The loop over the tabs writes four part rows for each entry and then the
 * entry row, which lists those parts and names the entry it waits for. Numbers are handed out by
 * position, so the order of the tabs, companions and parts decides the keys of the rows and the
 * names of the icons. Relics pay for the parts, and a recipe for the surplus is added to the same
 * book before the export.
 */
import { UIConst } from "@/core/ui/UIConst";
import { SourceJump } from "@/items/tips/protocol";
import { inheritIcons } from "@/shikigami/inheritance/inheritIcons";
import { InheritType } from "@/shikigami/inheritance/protocol";
import { ShikigamiCondition, ShikigamiJump, ShikigamiSwitch } from "@/shikigami/model/protocol";
import { basicAttrs, RowBook } from "../advance/shared/RowBook";
import type { Tone } from "../art/color";
import type { Subject } from "../art/icon";
import { picture } from "../art/picture";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { skillIcon } from "../art/recipes/skillIcon";
import { circle, times } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { atChapter } from "../core/privilegeRows";
import { surplusRecipe } from "../items/surplus";
import { ancestralHall } from "./ancestralHall";
import { companionCard } from "./roster";
import { SkgmChapter, SkgmGoods } from "./supplies";

/**
 * Its place in TABS, plus one, is the number under which entries and icon refer to it.
 */
interface Tab {
  /**
   * Subject and tone, in the order in which skillIcon takes them, since the pair is spread into
   * its arguments.
   */
  art: [Subject, Tone];
  /**
   * Copied to p1 of each entry in the tab.
   */
  svip: number;
  /** The companions whose entries it has, in the order in which they are completed. */
  companions: readonly { id: number; quality: number }[];
}

/**
 * The quality is the entry's own and not read from the roster: companion 1 has 4 there and 5 here.
 * It scales the attributes of the parts, so changing it changes their strength too.
 */
const TABS: readonly Tab[] = [
  {
    art: ["fox-head", "orange"],
    svip: 0,
    companions: [
      { id: 1, quality: 5 },
      { id: 2, quality: 5 },
      { id: 3, quality: 6 },
    ],
  },
  {
    art: ["sea-dragon", "violet"],
    svip: 3,
    companions: [
      { id: 5, quality: 7 },
      { id: 6, quality: 7 },
      { id: 12, quality: 9 },
    ],
  },
];

/**
 * The same four serve each entry; only their numbers, costs and attributes differ. The place in
 * the list also picks the icon.
 */
const PARTS: readonly { name: string; desc: string; art: [Subject, Tone] }[] = [
  { name: "骨血", desc: "承先祖之骨血，体魄更强。", art: ["ribcage", "red"] },
  { name: "灵瞳", desc: "开先祖之灵瞳，洞察先机。", art: ["third-eye", "cyan"] },
  { name: "真名", desc: "得先祖之真名，威能大增。", art: ["rune-stone", "gold"] },
  { name: "魂印", desc: "受先祖之魂印，心意相通。", art: ["paw-print", "violet"] },
];

/**
 * The second entry has parts 21 to 24. Up to ten parts fit; an eleventh would take the first
 * number of the next entry.
 */
const PARTS_PER_ENTRY = 10;
const COINS_PER_RELIC = 35;

const book = new RowBook();
/**
 * Runs on across the tabs, so the second tab begins with entry 4. Starting again for each tab
 * would give two entries the same key.
 */
let entry = 0;
for (const [index, { svip, companions }] of TABS.entries()) {
  for (const [place, { id, quality }] of companions.entries()) {
    entry++;
    // Worked out once, because the part rows take their keys from it and the entry row lists it in
    // p5.
    const parts = PARTS.map((_, part) => entry * PARTS_PER_ENTRY + part + 1);
    for (const [part, { name, desc }] of PARTS.entries()) {
      // The list is as long as PARTS, so the zero is never used; it satisfies the type of an
      // indexed read.
      const row = { masType: InheritType.Part, sonType: parts[part] ?? 0 };
      // Each part costs 1, 2 or 3 relics in the first tab and 2, 3 or 4 in the second, so the four
      // parts of all six entries take 60. An entry of quality 5 gives basicAttrs(60) for each
      // part, and 75 attack and 5 spell damage in the second set.
      book.addRow({
        ...row,
        name,
        desc,
        icon: part + 1,
        maxgrade: 1,
        cost: `${SkgmGoods.relic},${1 + index + place}`,
        attrid: book.addAttrs(row, [basicAttrs(12 * quality)]),
        attrid2: book.addAttrs(row, [{ shikigami_atk: 15 * quality, shikigami_spelldmg: quality }], 1),
      });
    }
    // The first entry of a tab has no p2, so entry 4 does not wait for entry 3.
    book.addRow({
      masType: InheritType.Entry,
      sonType: entry,
      maxgrade: 1,
      qua: quality,
      p1: svip,
      // Within a tab, each entry waits for the one before it.
      p2: place > 0 ? entry - 1 : undefined,
      p4: companionCard(id),
      p5: parts.join(),
      p7: index + 1,
    });
  }
}

/** Turns round a part. */
const ring = picture(78, 78, () => [
  circle(39, 39, 35, { fill: "none", stroke: 0xffd88a, strokeWidth: 1.6, strokeDasharray: "26 10" }),
  times(3, (index) => {
    // Three dots a third of a turn apart on the dashed circle, the first at its right edge, at
    // (74, 39).
    const angle = (2 * Math.PI * index) / 3;
    return circle(39 + 35 * Math.cos(angle), 39 + 35 * Math.sin(angle), 3.4, { fill: 0xfff3c4 });
  }),
]);

const goods = defineGoods([
  {
    tid: SkgmGoods.relic,
    name: "先祖遗骨",
    qua: 7,
    desc: "式神先祖所留，可激活式神的血脉传承。全部激活之后，余下的可以分解。",
    resolve: 1,
    jumpid: [SourceJump.Road, SourceJump.ChapterBoss].join(),
    fucjumpid: ShikigamiJump.Inheritance,
    art: goodsIcon("dinosaur-bones", "gold"),
  },
]);

const functions = defineFunctions([
  { id: ShikigamiSwitch.Inheritance, name: "血脉传承", opens: atChapter(SkgmChapter.Inheritance) },
]);

// Joins the book before its content is taken for the export below.
book.recipes.push(surplusRecipe(SkgmGoods.relic, COINS_PER_RELIC, [ShikigamiCondition.Inheritance, 1], 0));

/**
 * Both sets of icons are numbered from one, to match p7 of the entries and the icon column of the
 * parts.
 */
export default defineContent(functions, book.content, goods, {
  files: {
    ...Object.fromEntries(TABS.map(({ art }, index) => [inheritIcons.getSkgmCCTopIcon(index + 1), skillIcon(...art)])),
    ...Object.fromEntries(
      PARTS.map(({ art }, index) => [inheritIcons.getSkgmCCSkillIcon(index + 1), skillIcon(...art)]),
    ),
  },
  sheets: { skgminherited: { group: UIConst.SKGM_INHERIT, frames: { skgm_cc_ring: ring } } },
  images: {
    "skgm_cc_bg.jpg": ancestralHall(0x3c2030, 0xffb060),
    "skgm_cc_bg_2.jpg": ancestralHall(0x26304c, 0xd4e4ff),
  },
  json: { output: { [ShikigamiJump.Inheritance]: "血脉传承" } },
  texts: {
    skgm_cc: "血脉传承",
    skgm_cc_3: "传承属性",
    skgm_cc_note: "激活全部血脉后，{}的品质提升一阶",
    skgm_cc_complete: "血脉已圆满，{}的品质提升了一阶",
    skgm_cc_before: "请先圆满{}的血脉",
    skgm_cc_raised: "品质提升",
  },
});
