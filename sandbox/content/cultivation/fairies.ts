/*
 * Builds the fairies who can be sought out: their riddles and presents as events, their terms and
 * keepsakes as privilege rows, and their portraits. Everything comes from FAIRIES, where the
 * position of a fairy, counted from 1, ties her events, her row and her pictures together. The
 * events are flattened into one list and numbered only afterwards, so their ids depend on how many
 * riddles stand before them. The gift of a fairy is used three times over: for the riddle, for the
 * present after it and, multiplied, for the keepsake.
 */
import type { PrivilegeTemp, TriggerEventTemp } from "@/core/config/rows";
import { type GoodsAmount, multiplyGoods } from "@/core/goods/goodsList";
import { Sex } from "@/core/utils/StringConst";
import { TurnupPrivilege, TurnupSwitch } from "@/cultivation/turnup/protocol";
import { getSearchFairyRoleIcon } from "@/cultivation/turnup/turnupArt";
import { EventType, eventPicture } from "@/pve/events/protocol";
import { resized } from "../art/picture";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { allOf, atChapter, type ConditionRecipe, privilegeRows } from "../core/privilegeRows";
import { gold, points, prize } from "../guide/daily/prizes";
import { type Riddle, riddleAnswers } from "../pve/riddle";
import type { Outfit } from "../world/doll/Outfit";
import { dollPortrait } from "../world/doll/pictures";
import { breakPills, spiritQi, veinStones } from "./goods";
import { atRebirth } from "./rebirthCurve";

/**
 * Opens both the feature and the first fairy, so there is someone to find from the start.
 */
const OPENS_AT = 42;
const SEARCHES_A_DAY = 5;
/**
 * The 26 riddles make two events each, so the ids run from 31201 to 31252.
 */
const FIRST_EVENT = 31_201;
/** A keepsake is worth so many ordinary gifts. */
const KEEPSAKE = 5;
/**
 * The size to which a portrait is brought before it is filed.
 */
const PORTRAIT = 88;

interface Fairy {
  name: string;
  greeting: string;
  /**
   * The first opens by chapter, the others by rebirth. Either way allOf turns it into the fields
   * of the row.
   */
  opens: ConditionRecipe;
  outfit: Outfit;
  /**
   * The answers are parted by bars, with the right one written first.
   */
  riddles: readonly Riddle[];
  /**
   * The order counts, because a wrong answer earns only the first entry. Spirit qi leads in all
   * six lists.
   */
  gift: GoodsAmount[];
}

/**
 * Add new fairies at the end. One put in between would change the numbers of those after her, and
 * with them portrait names, privilege rows, event ids and the gold of the presents. A riddle added
 * to an early fairy likewise shifts the ids of all later events.
 */
const FAIRIES: readonly Fairy[] = [
  {
    name: "采薇",
    greeting: "山中多灵药，要一起去采吗？",
    opens: atChapter(OPENS_AT),
    outfit: {
      robe: 0xdff5d8,
      trim: 0x4fae62,
      sash: 0x2f7f4a,
      hair: 0x4a3428,
      eyes: 0x3f9f5f,
      coiffure: "braids",
      headdress: { shape: "straw", color: 0xe8cc84, accent: 0x4fae62 },
    },
    riddles: [
      ["百草之中，哪一味被称作“仙草”？", "灵芝|甘草|艾叶"],
      ["尝遍百草、始知药性的是哪一位？", "神农|伏羲|仓颉"],
      ["端午时节，门前悬挂哪一种草？", "艾草|含羞草|灯芯草"],
      ["哪一味药，生得最像小人儿？", "人参|黄芪|当归"],
      ["药方里的“国老”，说的是哪一味？", "甘草|黄连|陈皮"],
      ["哑巴吃了哪一味，有苦说不出？", "黄连|枸杞|红枣"],
    ],
    gift: [spiritQi(260), veinStones(6)],
  },
  {
    name: "凌波",
    greeting: "水面上的脚印，是我留下的。",
    opens: atRebirth(6),
    outfit: {
      robe: 0xd8eefb,
      trim: 0x3f8fdc,
      sash: 0x2c5fa8,
      hair: 0x7fb4e0,
      eyes: 0x3f8fdc,
      coiffure: "loose",
      headdress: { shape: "lotus", color: 0xffa8cc, accent: 0x3f8fdc },
    },
    riddles: [
      ["天下之水，终归何处？", "沧海|高山|古井"],
      ["黄河之水，自何处来？", "天上|江南|东海"],
      ["水中捞不起的，是什么？", "月影|莲藕|渔网"],
      ["出淤泥而不染的，是哪一种花？", "莲花|桃花|菊花"],
    ],
    gift: [spiritQi(340), points(20)],
  },
  {
    name: "绛云",
    greeting: "晚霞是我昨夜织好的。",
    opens: atRebirth(9),
    outfit: { robe: 0xffe0d6, trim: 0xd94f4a, sash: 0xb9303c, hair: 0x7a2c40, eyes: 0xc2558f, coiffure: "rings" },
    riddles: [
      ["朝霞不出门，晚霞又如何？", "行千里|雨淋头|雪满山"],
      ["瑞雪兆的是什么？", "丰年|战事|远客"],
      ["雨过天晴，天边的虹有几色？", "七色|五色|九色"],
      ["云从龙，风从什么？", "虎|凤|鹤"],
    ],
    gift: [spiritQi(420), breakPills(1)],
  },
  {
    name: "望舒",
    greeting: "月亮的车驾，今夜由我来赶。",
    opens: atRebirth(13),
    outfit: {
      robe: 0xe9e2ff,
      trim: 0x7a5fd0,
      sash: 0x5a3fa8,
      hair: 0xdfe3f5,
      eyes: 0x7a5fd0,
      coiffure: "loose",
      headdress: { shape: "moon", color: 0xfff0c8, accent: 0x9a7ff0 },
    },
    riddles: [
      ["月中捣药的是谁？", "玉兔|金蟾|青鸟"],
      ["月中伐桂的是谁？", "吴刚|后羿|夸父"],
      ["人间赏月的佳节，是哪一个？", "中秋|重阳|清明"],
      ["初三的月亮，最像什么？", "弯眉|圆镜|车轮"],
    ],
    gift: [spiritQi(520), veinStones(20)],
  },
  {
    name: "素商",
    greeting: "秋风起时，便是我来了。",
    opens: atRebirth(18),
    outfit: {
      robe: 0xfff0c8,
      trim: 0xd99a2b,
      sash: 0x8a5a14,
      hair: 0x4a3020,
      eyes: 0xb9802a,
      coiffure: "braids",
      headdress: { shape: "phoenix", color: 0xf0a83c, accent: 0xd9583a },
    },
    riddles: [
      ["五音之中，哪一音属秋？", "商|角|徵"],
      ["一叶落，而知什么？", "天下秋|故人来|山河老"],
      ["重阳登高，头上插的是什么？", "茱萸|柳枝|荷叶"],
      ["蒹葭苍苍，白露化作了什么？", "霜|雪|雨"],
    ],
    gift: [spiritQi(640), breakPills(2)],
  },
  {
    name: "太微",
    greeting: "星图缺了一角，你见过它吗？",
    opens: atRebirth(28),
    outfit: {
      robe: 0x2f3f6a,
      trim: 0x8fc4ff,
      sash: 0xf0b93f,
      hair: 0xdfe3f5,
      eyes: 0x8fc4ff,
      coiffure: "rings",
      headdress: { shape: "winged", color: 0x8fc4ff, accent: 0xf0b93f },
    },
    riddles: [
      ["北斗共有几颗星？", "七颗|五颗|九颗"],
      ["隔着银河与织女相望的，是哪颗星？", "牛郎星|北极星|天狼星"],
      ["天上的星宿，共分多少宿？", "二十八宿|三十六宿|十二宿"],
      ["黎明时最亮的那颗星，叫什么？", "启明星|北极星|织女星"],
    ],
    gift: [spiritQi(900), points(60)],
  },
];

/**
 * The events name their icon by this key and the pictures are filed under the same key, so both
 * must go through here.
 */
const portraitKey = (node: number) => `fairy_${node}`;

/** Riddles, whose wrong answers earn only the first of the gifts, and a choice of three presents after each. */
const events = FAIRIES.flatMap(({ name, riddles, gift }, index) => {
  // Numbers start at 1 here as they do for the rows and portraits below. The number also scales
  // the gold in the present: 20000 for the first fairy, 120000 for the sixth.
  const fairy = index + 1;
  // The part that a riddle and its present have in common, so that both show the same fairy.
  const shared = { fairy, icon: portraitKey(fairy) };
  return riddles.flatMap(([question, answers], turn): Omit<TriggerEventTemp, "id">[] => [
    {
      ...shared,
      type: EventType.Quiz,
      name: `${name}的谜题`,
      desc: `${name}仙子问：${question}`,
      ...riddleAnswers(answers, index + turn),
      reward: prize(...gift),
    },
    {
      ...shared,
      type: EventType.OnceLottery,
      name: `${name}的赠礼`,
      desc: `${name}仙子取出三只锦囊，任你挑选其一。`,
      reward: prize(...gift, gold(20_000 * fairy)),
    },
  ]);
}).map((event, index): TriggerEventTemp => ({ ...event, id: FIRST_EVENT + index }));

/**
 * One set of rows for each fairy, merged into a single table at the export.
 */
const nodes = FAIRIES.map(({ name, greeting, opens, gift }, index): Record<number, PrivilegeTemp> => {
  // Five times the gift, so the first fairy's is 1300 spirit qi and 30 vein stones. The gold of
  // the presents is not part of it, as it is added only to those events.
  const keepsake = prize(...multiplyGoods(gift, KEEPSAKE));
  return privilegeRows(TurnupPrivilege.Fairy, index + 1, [{ ...allOf(opens), p1: name, p2: greeting, p3: keepsake }]);
});

const functions = defineFunctions([{ id: TurnupSwitch.Fairies, name: "寻仙", opens: atChapter(OPENS_AT) }]);

/**
 * The rows of the function switch are merged with those of the fairies into a fresh object, so the
 * table inside functions is left unchanged. Where keys are equal, the later rows win.
 */
export default defineContent(functions, {
  tables: {
    privilegetemp: Object.assign({}, functions.tables.privilegetemp, ...nodes),
    triggereventtemp: rowsBy("id", events),
  },
  config: { SEARCH_GOD_MAX_COUNT: SEARCHES_A_DAY },
  files: Object.fromEntries(
    FAIRIES.flatMap(({ outfit }, index) => {
      // Drawn once and filed under two names, for the search page and for the events, so the two
      // cannot differ.
      const portrait = resized(dollPortrait(Sex.GIRL, outfit), PORTRAIT);
      return [
        [getSearchFairyRoleIcon(index + 1), portrait],
        [eventPicture(portraitKey(index + 1)), portrait],
      ];
    }),
  ),
});
