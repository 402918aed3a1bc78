/*
 * Defines the fairies and everything around finding them: their rows and goods, the draw that
 * gains them, their star packs, road drops, art and wording. The table of recipes is the source
 * for most of this, and its keys are the fairies' numbers throughout. Rows and goods are collected
 * in a book by a loop, while packs, cards, buttons and texts are derived from the same table
 * further down. Art comes from a separate table, FAIRY_ART, matched by number. Lanterns pay for
 * draws, and two kinds of dew raise stars.
 */
import { Currency } from "@/core/goods/currencies";
import { UIConst } from "@/core/ui/UIConst";
import {
  fairyModel,
  fairyPicture,
  fairyTag,
  getFairyName,
  getFindFairyCard,
  privilegeButton,
} from "@/fairy/finding/fairyArt";
import {
  FAIRY_LUCK,
  FAIRY_STARS_JUMP,
  Fairy,
  FairyGoods,
  FairySwitch,
  FairyTrack,
  FIND_FAIRY_JUMP,
  fairyJump,
  isHarmony,
} from "@/fairy/finding/protocol";
import { FAIRY_PACKS } from "@/fairy/finding/rules/packs";
import { SourceJump } from "@/items/tips/protocol";
import { type DropTemp, LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { basicAttrs, itemOf, RowBook } from "../../advance/shared/RowBook";
import { ribbon, textBadge } from "../../art/recipes/badge";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { lettering } from "../../art/recipes/lettering";
import { medallion } from "../../art/recipes/medallion";
import { pageScenery } from "../../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { defineGoods } from "../../core/goods/defineGoods";
import { atChapter } from "../../core/privilegeRows";
import { defineDraw } from "../../draw/shared/defineDraw";
import { barButtons } from "../../mainui/barButtons";
import { definePacks } from "../../shop/definePacks";
import { chests, join } from "../../shop/growthGoods";
import { ghostItems } from "./ghosts";
import { FAIRY_ART, type FairyArt, fairyCard, fairyFigure, fairyFigures } from "./looks";

const OPENS_AT = 53;
/**
 * Becomes maxgrade in the fairies' rows. The last pack asks for 35 stars, well within it.
 */
const TOP_STAR = 50;

const { lantern, dew, harmonyDew } = FairyGoods;
/**
 * Decides the dew for both the star cost and the packs, so a fairy's packs contain the kind that
 * she can use.
 */
const foodOf = (fairy: number): number => (isHarmony(fairy) ? harmonyDew : dew);

interface FairyRecipe {
  name: string;
  quality: number;
  /** The progress that gains her. */
  progress: number;
  /**
   * The base for her attributes, handed to basicAttrs.
   */
  atk: number;
  /** What her page offers, in a word and in a line. */
  page: string;
  /**
   * Used three times: as the description of her row, of her goods and as her "ff_3_" text.
   */
  about: string;
}

/**
 * The keys are lasting numbers and not positions: they go into rows, item ids, model names and
 * pack ids. They jump from 4 to 11, so code must not count through them. A new fairy also needs an
 * entry in FAIRY_ART to get her card, name and button.
 */
const FAIRIES: Readonly<Record<number, FairyRecipe>> = {
  1: { name: "司辰", quality: 5, progress: 40, atk: 260, page: "签到", about: "掌管晨昏，每日相见都备有一份薄礼。" },
  2: { name: "幽昙", quality: 6, progress: 120, atk: 420, page: "幽灵卡", about: "提灯夜行，能将游荡的幽灵收入卡中。" },
  3: { name: "龙吟", quality: 6, progress: 260, atk: 560, page: "驭龙", about: "一曲长笛，引得群龙低首。" },
  4: { name: "千相", quality: 7, progress: 420, atk: 760, page: "十身", about: "一念化十身，身身皆可修行。" },
  11: { name: "执律", quality: 8, progress: 700, atk: 1200, page: "神则", about: "天地有常，神则由她执掌。" },
  12: { name: "五曜", quality: 8, progress: 900, atk: 1400, page: "五曜", about: "五色神光绕身，万法不侵。" },
  13: { name: "芥子", quality: 8, progress: 1100, atk: 1600, page: "芥子界", about: "掌中一粒芥子，内有大千世界。" },
  14: { name: "天工", quality: 8, progress: 1300, atk: 1900, page: "神器", about: "以星辰为炉，铸造失传的神器。" },
  15: { name: "玄旌", quality: 9, progress: 1600, atk: 2300, page: "天将", about: "旌旗所指，八方天将听令。" },
  16: { name: "息壤", quality: 9, progress: 2000, atk: 2800, page: "塑灵", about: "一捧息壤，可塑强者之形为己所用。" },
};

const book = new RowBook();
for (const [key, { name, quality, progress, atk, about }] of Object.entries(FAIRIES)) {
  const id = { masType: FairyTrack.Fairies, sonType: Number(key) };
  // The row's p3 and the goods below share this id, which ties the fairy to the item that stands
  // for her.
  const tid = itemOf(id.masType, id.sonType);
  // Besides the basic attributes a fairy gives god_force of four times her quality: 20 at quality
  // 5, 36 at quality 9. The progress that gains her goes into p5.
  book.addRow({
    ...id,
    name,
    desc: about,
    qua: quality,
    icon: id.sonType,
    modulstr: fairyModel(id.sonType),
    maxgrade: TOP_STAR,
    cost: String(foodOf(id.sonType)),
    attrid: book.addAttrs(id, [{ ...basicAttrs(atk), god_force: 4 * quality }]),
    p1: id.masType,
    p2: id.sonType,
    p3: tid,
    p5: progress,
  });
  // A fairy without art still gets goods, with "spirit-child" as the fallback icon. The gold look
  // begins at quality 8.
  book.goods.push({
    tid,
    name: `${name}仙子`,
    qua: quality,
    desc: about,
    masttype: id.masType,
    sontype: id.sonType,
    p7: `8,${fairyModel(id.sonType)},${id.sonType}`,
    outsrc: "访仙时积满机缘",
    fucjumpid: FIND_FAIRY_JUMP,
    art: goodsIcon(FAIRY_ART[id.sonType]?.holds ?? "spirit-child", quality > 7 ? "gold" : "violet", { precious: true }),
  });
}

const fromDraws = String(FIND_FAIRY_JUMP);
/**
 * The sources differ: lanterns are pointed to the road, harmony dew to the draw, and ordinary dew
 * to both, the draw first.
 */
const goods = defineGoods([
  {
    tid: lantern,
    name: "引仙灯",
    qua: 5,
    desc: "灯火所至，仙踪可寻。可访仙一次，击败妖怪时偶有所得。",
    jumpid: String(SourceJump.Road),
    fucjumpid: FIND_FAIRY_JUMP,
    art: goodsIcon("asian-lantern", "pink", { precious: true }),
  },
  {
    tid: dew,
    name: "仙缘露",
    qua: 5,
    desc: "清晨自花叶收得的露水，仙子的心头所好，可为其升星。",
    surplus: 4,
    jumpid: [fromDraws, SourceJump.Road].join(),
    fucjumpid: FAIRY_STARS_JUMP,
    art: goodsIcon("drop", "cyan", { precious: true }),
  },
  {
    tid: harmonyDew,
    name: "鸿蒙露",
    qua: 7,
    desc: "凝于鸿蒙初开之时，可为鸿蒙仙子升星。",
    surplus: 4,
    jumpid: fromDraws,
    fucjumpid: FAIRY_STARS_JUMP,
    art: goodsIcon("drop", "gold", { precious: true }),
  },
]);

/**
 * The chances add up to 1000, so the pool of quality 7 takes 20 of them, or 2%, and quality 6
 * takes 8%. Raising one means lowering another to keep that sum. The last four of ghostItems go to
 * the top pool and those before them to the next, so the order of that list decides which ghosts
 * are rarest. Ten draws cost ten lanterns, without a discount.
 */
const draw = defineDraw({
  type: FAIRY_LUCK,
  oddsName: "FIND_FAIRY_ODDS",
  prices: { 1: [lantern, 1], 10: [lantern, 10] },
  pools: [
    { quality: 7, chance: 20, goods: [[harmonyDew, 10], ...ghostItems.slice(-4).map((tid) => [tid, 1] as const)] },
    { quality: 6, chance: 80, goods: [[harmonyDew, 3], ...ghostItems.slice(0, -4).map((tid) => [tid, 1] as const)] },
    {
      quality: 5,
      chance: 300,
      goods: [
        [dew, 3],
        [harmonyDew, 1],
      ],
    },
    {
      quality: 4,
      chance: 300,
      goods: [
        [dew, 1],
        [Currency.point, 20],
      ],
    },
    {
      quality: 3,
      chance: 300,
      goods: [
        [Currency.gold, 60_000],
        [itemOf(152), 5],
        [itemOf(167), 5],
      ],
    },
  ],
});

/** What a fairy brings with her stars: a welcome, and then packs for jade. */
const PACKS = [
  { star: 1, price: 0, food: 5, chests: 1, name: "初识礼" },
  { star: 10, price: 98, food: 25, chests: 3, name: "相知礼" },
  { star: 20, price: 198, food: 60, chests: 6, name: "同心礼" },
  { star: 35, price: 398, food: 140, chests: 12, name: "永契礼" },
];
/**
 * Every fairy gets all four packs. The id leaves one digit for the pack, so the third pack of
 * fairy 11 is 100 * FAIRY_PACKS + 112, and an eleventh pack would run into the next fairy's ids.
 * The welcome pack costs 0 and so gets neither buytype nor price.
 */
const packs = definePacks(
  Object.entries(FAIRIES).flatMap(([fairy, { name }]) =>
    PACKS.map((pack, index) => ({
      tid: 100 * FAIRY_PACKS + 10 * Number(fairy) + index,
      mastype: FAIRY_PACKS,
      sontype: Number(fairy),
      name: `${name}·${pack.name}`,
      ...(pack.price > 0 && { buytype: Currency.point, price: pack.price }),
      p1: pack.star,
      goods: join(`${foodOf(Number(fairy))},${pack.food}`, chests(pack.chests)),
    })),
  ),
);

const functions = defineFunctions([
  {
    id: FairySwitch.Main,
    name: "访仙",
    opens: atChapter(OPENS_AT),
    preview: { desc: "掌灯寻访，结识仙子", art: goodsIcon("asian-lantern", "pink") },
  },
]);
/**
 * The drops start with the chapter that opens the switch, so no lantern falls before it can be
 * used.
 */
const fromLevel = OPENS_AT * LEVELS_PER_CHAPTER;
const drops: DropTemp[] = [
  { id: 31651, fromLevel, chance: 10, goods: [lantern] },
  { id: 31652, fromLevel, chance: 6, goods: [dew] },
];
const button = barButtons("top", { find_fairy: { art: ["immortal", "访仙", "pink"], index: 30 } });

/**
 * Builds an object with one entry per fairy, for spreading into files, frames or texts. The
 * callback gets her number, art and recipe together.
 */
const forEachFairy = <Value>(toEntry: (fairy: number, art: FairyArt, recipe: FairyRecipe) => [string, Value]) =>
  Object.fromEntries(
    Object.entries(FAIRIES).flatMap(([key, recipe]) => {
      // A fairy without art is left out, so she would lack not just pictures but also her "ff_3_"
      // text, though her row and packs are still made.
      const art = FAIRY_ART[Number(key)];
      return art ? [toEntry(Number(key), art, recipe)] : [];
    }),
  );
/**
 * Turns a full picture name into the bare frame name that the sheet wants: "findfairy_json.x_png"
 * becomes "x". The g flag is needed to strip both ends in one call.
 */
const frameOf = (picture: string) => picture.replace(/^findfairy_json\.|_png$/g, "");
/**
 * Spreading the string gives five single characters, numbered from 1 in the frame names. The first
 * three are lettered in cyan and the last two in orange.
 */
const QUALITIES = [..."凡灵仙圣神"];

/**
 * The animations walk through FAIRY_ART itself, unlike the cards and names, which start from the
 * recipes. Button labels longer than two characters are set at size 18. Frame names are taken from
 * the same helpers that name the pictures elsewhere, so the sheet follows if those names change.
 */
export default defineContent(functions, draw, goods, book.content, button, packs, {
  tables: {
    droptemp: rowsBy("id", drops),
  },
  config: {
    FAIRY_PROCESS_VALUE: "2,6|4,12",
    VETERAN_FAIRY_GOODS: `${lantern},400|${dew},300|${harmonyDew},200`,
  },
  files: {
    ...forEachFairy((fairy, art) => [getFindFairyCard(fairy), fairyCard(art, isHarmony(fairy))]),
    ...forEachFairy((fairy, _art, { name }) => [getFairyName(fairy), lettering(name, { size: 28, upright: true })]),
  },
  animations: fairyFigures(
    Object.entries(FAIRY_ART).map(([fairy, art]) => fairyFigure(fairyModel(Number(fairy)), art)),
  ),
  images: pageScenery({
    find_fairy: ["mystic", 0.3],
    find_fairy_rare: ["inferno", 0.35],
    fairy_list: ["night", 0.4, "hall"],
    fairy_harmony: ["forest", 0.4],
    fairy_upgrade: ["dusk", 0.45, "pond"],
    fairy_upgrade_harmony: ["frost", 0.4, "terrace"],
  }),
  sheets: {
    findfairy: {
      group: UIConst.FIND_FAIRY,
      resolution: 1.5,
      frames: {
        [frameOf(fairyTag(false))]: ribbon("凡间访仙", "jade", 30),
        [frameOf(fairyTag(true))]: ribbon("绝世仙子", "red", 30),
        ...forEachFairy((fairy, { holds, light }, { page }) => [
          frameOf(privilegeButton(fairy)),
          medallion(holds, page, { size: 84, tone: light, labelSize: page.length > 2 ? 18 : undefined }),
        ]),
        ...Object.fromEntries(
          QUALITIES.flatMap((word, index) => [
            [
              frameOf(fairyPicture(`qua_${index + 1}`)),
              lettering(word, { size: 34, tone: index > 2 ? "orange" : "cyan" }),
            ],
            [frameOf(fairyPicture(`hm_qua_${index + 1}`)), textBadge(word, "violet", { shape: "flower" })],
          ]),
        ),
      },
    },
  },
  json: {
    output: {
      [FIND_FAIRY_JUMP]: "访仙",
      [FAIRY_STARS_JUMP]: "仙子升星",
      ...Object.fromEntries(Object.values(Fairy).map((fairy) => [fairyJump(fairy), "仙子"])),
    },
    desc: {
      FIND_FAIRY: [
        "每盏引仙灯可访仙一次，所得机缘会推进当前仙子的进度。",
        "进度圆满，仙子便来相伴，并开启她的专属秘境。",
        "寻得首位仙子后，访仙每三日轮换一位尚未寻得的仙子，已有的进度会保留。",
        "集齐四位仙子后，方可寻访鸿蒙仙子。",
      ].join("\n"),
    },
  },
  texts: {
    ...forEachFairy((fairy, _art, { about }) => [`ff_3_${fairy}`, about]),
    ff_title: "访仙",
    ra_15: "访仙",
    ff_tab_draw: "访仙",
    ff_tab_list: "仙子",
    ff_tab_harmony: "鸿蒙仙子",
    ff_harmony_closed: "集齐前四位仙子后，可访鸿蒙仙子",
    ff_2: "每次访仙都会积攒机缘，单次最多<font color=#41ff28>{}</font>点，积满即可结识仙子",
    ff_5: "升星",
    ff_6: "一键升星",
    ff_7: "仙子属性",
    ff_11: "仙子{}达到{}阶",
    ff_12: "已结识所有仙子",
    ff_13: "{}后轮换下一位仙子",
    ff_14: "机缘 {}/{}",
    ff_next: "下一位·{}　{}",
    ff_packs: "仙子赠礼",
    ff_next_pack: "升至{}星，还有下一份赠礼",
    ff_30: "已结识 <font color={}>{}/{}</font>",
    ff_gained: "已结识",
    ff_locked: "尚未结识",
    ff_show: "展示",
    ff_bubble_0: "灯火再近些，便能看清我了。",
    ff_bubble_1: "你我之间，还差一点缘分。",
    ff_bubble_2: "有我相伴，长路不孤。",
    ff_ask_once: "访仙一次",
    ff_ask_ten: "访仙十次",
    friend26_fairy: "仙子仙途",
    upg_341: "仙子",
    upg_341_5: "仙子",
    upg_341_6: "仙子",
    upg_341_7: "仙子",
    upg_341_8: "鸿蒙仙子",
    upg_341_9: "鸿蒙仙子",
    trump_cap_341: "仙子总战力：{}",
    trump_341: "已结识：{}位",
  },
});
