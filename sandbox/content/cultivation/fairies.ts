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
import { riddleAnswers } from "../pve/riddle";
import type { Outfit } from "../world/doll/Outfit";
import { dollPortrait } from "../world/doll/pictures";
import { breakPills, spiritQi, veinStones } from "./goods";
import { atRebirth } from "./rebirthCurve";

const OPENS_AT = 42;
const SEARCHES_A_DAY = 5;
const FIRST_EVENT = 31_201;
const EVENTS_PER_FAIRY = 2;
/** A keepsake is worth so many ordinary gifts. */
const KEEPSAKE = 5;
const PORTRAIT = 88;

interface Fairy {
  name: string;
  greeting: string;
  opens: ConditionRecipe;
  outfit: Outfit;
  /** Her riddle, with the right answer first. */
  riddle: string;
  answers: string;
  gift: GoodsAmount[];
}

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
    riddle: "采薇仙子问：百草之中，哪一味被称作“仙草”？",
    answers: "灵芝|甘草|艾叶",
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
    riddle: "凌波仙子问：天下之水，终归何处？",
    answers: "沧海|高山|古井",
    gift: [spiritQi(340), points(20)],
  },
  {
    name: "绛云",
    greeting: "晚霞是我昨夜织好的。",
    opens: atRebirth(9),
    outfit: { robe: 0xffe0d6, trim: 0xd94f4a, sash: 0xb9303c, hair: 0x7a2c40, eyes: 0xc2558f, coiffure: "rings" },
    riddle: "绛云仙子问：朝霞不出门，晚霞又如何？",
    answers: "行千里|雨淋头|雪满山",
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
    riddle: "望舒仙子问：月中捣药的是谁？",
    answers: "玉兔|金蟾|青鸟",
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
    riddle: "素商仙子问：五音之中，哪一音属秋？",
    answers: "商|角|徵",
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
    riddle: "太微仙子问：北斗共有几颗星？",
    answers: "七颗|五颗|九颗",
    gift: [spiritQi(900), points(60)],
  },
];

const portraitKey = (node: number) => `fairy_${node}`;

/** A riddle, whose wrong answers earn only the first of the gifts, and a choice of three presents, by turns. */
const events = FAIRIES.flatMap(({ name, riddle, answers, gift }, index): TriggerEventTemp[] => {
  const fairy = index + 1;
  const shared = { fairy, icon: portraitKey(fairy) };
  const first = FIRST_EVENT + EVENTS_PER_FAIRY * index;
  return [
    {
      ...shared,
      id: first,
      type: EventType.Quiz,
      name: `${name}的谜题`,
      desc: riddle,
      ...riddleAnswers(answers, index),
      reward: prize(...gift),
    },
    {
      ...shared,
      id: first + 1,
      type: EventType.OnceLottery,
      name: `${name}的赠礼`,
      desc: `${name}仙子取出三只锦囊，任你挑选其一。`,
      reward: prize(...gift, gold(20_000 * fairy)),
    },
  ];
});

const nodes = FAIRIES.map(({ name, greeting, opens, gift }, index): Record<number, PrivilegeTemp> => {
  const keepsake = prize(...multiplyGoods(gift, KEEPSAKE));
  return privilegeRows(TurnupPrivilege.Fairy, index + 1, [{ ...allOf(opens), p1: name, p2: greeting, p3: keepsake }]);
});

const functions = defineFunctions([{ id: TurnupSwitch.Fairies, name: "寻仙", opens: atChapter(OPENS_AT) }]);

export default defineContent(functions, {
  tables: {
    privilegetemp: Object.assign({}, functions.tables.privilegetemp, ...nodes),
    triggereventtemp: rowsBy("id", events),
  },
  config: { SEARCH_GOD_MAX_COUNT: SEARCHES_A_DAY },
  files: Object.fromEntries(
    FAIRIES.flatMap(({ outfit }, index) => {
      const portrait = resized(dollPortrait(Sex.GIRL, outfit), PORTRAIT);
      return [
        [getSearchFairyRoleIcon(index + 1), portrait],
        [eventPicture(portraitKey(index + 1)), portrait],
      ];
    }),
  ),
});
