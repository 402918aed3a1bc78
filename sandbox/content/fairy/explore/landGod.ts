/*
 * Builds the land god's temple as game content: its looks, its offering places, the incense found
 * on the road, the wish event, and the page's art and wording. The looks are turned into table
 * rows, attributes and pictures, numbered by their position in the list. These then join the
 * switch, the bar button and the hand-written tables in one defineContent call. Item ids and
 * preview keys come from the offerings, so the prizes and settings here refer to the goods defined
 * there.
 */
import { landGodArt } from "@/fairy/explore/landGod/landGodArt";
import { LAND_GOD_PLACES, LAND_GOD_SWITCH, LAND_GOD_TYPES } from "@/fairy/explore/landGod/protocol";
import { UNLOCK_PREVIEW } from "@/fairy/explore/landGod/rules";
import { EventType, eventPicture } from "@/pve/events/protocol";
import { LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { basicAttrs, RowBook } from "../../advance/shared/RowBook";
import type { Tone } from "../../art/color";
import { gateway } from "../../art/emblems";
import { card } from "../../art/recipes/card";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { pageScenery } from "../../art/recipes/pageScenery";
import { portrait } from "../../art/recipes/portrait";
import { circle } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { allOf, atChapter, atVip, privilegeRows } from "../../core/privilegeRows";
import { gold, points, prize } from "../../guide/daily/prizes";
import { litSeat, plus, seat } from "../../items/refining/pictures";
import { barButtons } from "../../mainui/barButtons";
import { band, inked } from "../../world/inking";
import { type AvatarLook, avatar, avatarCard } from "../growth/art/avatar";
import { Offering, offeringKeys, TEMPLE_TILE } from "./offerings";
import { temple } from "./temple";

const OPENS_AT = 57;
/**
 * Two chapters after the temple itself opens. The first look, the first two places and the incense
 * drop share this number, so changing it moves them together.
 */
export const LAND_GOD_COMES_AT = 59;
/** In per mille of each kill. The road keeps the furnace going until there are bodies to send exploring. */
const INCENSE_CHANCE = 2;
/**
 * The LAND_WORSHIP setting, "30,324901", and the event row both read the number from here, which
 * keeps the setting pointing at an existing row.
 */
const WISH = { need: 30, event: 324_901 } as const;

/** A crooked root, with a gourd tied to it. */
const gnarledStaff = [
  band("M-1 42Q2 10-1-18Q-4-34 4-44Q14-54 20-44Q23-36 15-35", 0x8a5a30, 4.4),
  band("M2-28L13-20", 0xd23a2c, 1.4),
  [circle(14, -9, 8, inked(0xf0a43c)), circle(14, -19, 5, inked(0xf0a43c))],
  band("M9-14Q14-12 19-14", 0xd23a2c, 1.6),
];

/**
 * Adds the table side of a look to what the avatar painter needs. A look has to carry either grade
 * or tiles, because its row is built from one or the other.
 */
interface Look extends AvatarLook {
  name: string;
  qua: number;
  tone: Tone;
  /** The explore grade that brings it, or the tiles that it costs. */
  grade?: number;
  tiles?: number;
}

/**
 * The position in this list becomes the look's number in the table, in its art and in its
 * strength. New looks belong at the end, since one put in the middle would renumber those after
 * it.
 */
const LOOKS: readonly Look[] = [
  {
    name: "土地公",
    qua: 4,
    tone: "bronze",
    sign: "wheat",
    grade: LAND_GOD_COMES_AT,
    outfit: { robe: 0xc89a5a, trim: 0x6a3a1c, sash: 0x8a2a20, hair: 0xf4f0e6, eyes: 0x6a4a2a, beard: 0xfffdf6 },
    held: gnarledStaff,
  },
  {
    name: "青岳山神",
    qua: 5,
    tone: "jade",
    sign: "mountains",
    grade: 2,
    outfit: { robe: 0x3d8a6c, trim: 0xd8c07a, sash: 0x1f4a3c, hair: 0x23302e, eyes: 0x2f8f70, cape: 0x1f5a48 },
  },
  {
    name: "沧浪河伯",
    qua: 5,
    tone: "blue",
    sign: "big-wave",
    tiles: 10,
    outfit: { robe: 0x4a86d8, trim: 0xeaf6ff, sash: 0x1f3f7c, hair: 0xcfe6ff, eyes: 0x3f97ee, cape: 0x2a5aa8 },
  },
  {
    name: "福禄灶君",
    qua: 6,
    tone: "red",
    sign: "flame",
    grade: 5,
    outfit: {
      robe: 0xc8382a,
      trim: 0xffd070,
      sash: 0x6a1c1c,
      hair: 0x2a1c14,
      eyes: 0xe8701a,
      plates: 0xffc24a,
      beard: 0x3a261c,
    },
  },
  {
    name: "镇世城隍",
    qua: 7,
    tone: "violet",
    sign: "pagoda",
    tiles: 60,
    outfit: {
      robe: 0x3a2a6a,
      trim: 0xffe27a,
      sash: 0x8a2a4a,
      hair: 0x14101f,
      eyes: 0xa862ee,
      plates: 0xd8b050,
      beard: 0x2c2440,
    },
  },
];

const book = new RowBook();
// Taking the table fields out by name leaves look with just the drawing fields, which the avatar
// and its card share.
for (const [index, { name, qua, tone, grade, tiles, ...look }] of LOOKS.entries()) {
  const sonType = index + 1;
  const id = { masType: LAND_GOD_TYPES, sonType };
  // A grade fills fp and wins over tiles; without one the look costs tiles, so the third becomes
  // "300232444,10". The first look's fp is the chapter 59, while the other graded looks hold
  // explore grades 2 and 5. The value given to basicAttrs grows with the square of the number: 60,
  // 240, 540, 960, 1500.
  book.addRow({
    ...id,
    name,
    qua,
    icon: sonType,
    sort: sonType,
    maxgrade: 1,
    ...(grade ? { fp: String(grade) } : { cost: `${TEMPLE_TILE},${tiles}` }),
    attrid: book.addAttrs(id, [basicAttrs(60 * sonType ** 2)]),
  });
  book.files[landGodArt.figure(sonType)] = avatar(look, tone);
  book.files[landGodArt.head(sonType)] = card(avatarCard(look), tone, { width: 76, height: 76 });
}

const functions = defineFunctions([{ id: LAND_GOD_SWITCH, name: "土地庙", opens: atChapter(OPENS_AT) }]);
const button = barButtons("top", { landgod: { art: [gateway, "土地庙", "jade", 20], index: 37 } });

/**
 * Seven places: five open by chapter, the first two of them together at 59, and two by VIP grade.
 * Condition and wording are made from the same number, so they can't disagree.
 */
const places = [
  ...[LAND_GOD_COMES_AT, LAND_GOD_COMES_AT, 63, 69, 77].map((chapter) => ({
    ...allOf(atChapter(chapter)),
    desc: `第${chapter}关开启`,
  })),
  ...[4, 8].map((grade) => ({ ...allOf(atVip(grade)), desc: `VIP${grade}开启` })),
];

/**
 * LANDGOD_PREVIEW joins with bars the keys under which the offerings store their yields. The
 * event's icon, "land_worship", is also the name given to eventPicture, so both must change
 * together. At 2 per mille, incense falls about once in 500 kills.
 */
export default defineContent(functions, book.content, button, {
  tables: {
    privilegetemp: privilegeRows(LAND_GOD_PLACES, 1, places),
    previewtemp: { [UNLOCK_PREVIEW]: prize({ tid: Offering.incense, count: 3 }, gold(20_000), points(20)) },
    droptemp: rowsBy("id", [
      {
        id: LAND_GOD_TYPES,
        chance: INCENSE_CHANCE,
        goods: [Offering.incense],
        fromLevel: LAND_GOD_COMES_AT * LEVELS_PER_CHAPTER,
      },
    ]),
    triggereventtemp: rowsBy("id", [
      {
        id: WISH.event,
        type: EventType.OnceLottery,
        name: "土地祈福",
        icon: "land_worship",
        desc: "香烟袅袅，土地神捧出三只福袋，任你择一。",
        reward: prize(points(80), { tid: TEMPLE_TILE, count: 4 }, { tid: Offering.wine, count: 2 }),
      },
    ]),
  },
  config: { LAND_WORSHIP: `${WISH.need},${WISH.event}`, LANDGOD_PREVIEW: offeringKeys.join("|") },
  images: pageScenery({ land_gods: ["forest", 0.5, "terrace"] }),
  files: { [eventPicture("land_worship")]: portrait("swap-bag", "gold") },
  sheets: {
    landgod: {
      group: "LandGodFrame",
      resolution: 1.5,
      frames: {
        landgod_temple: temple,
        landgod_seat: seat,
        landgod_seat_lit: litSeat,
        landgod_add: plus,
        landgod_speed: goodsIcon("hourglass", "jade"),
        landgod_output: goodsIcon("open-treasure-chest"),
        landgod_theme: goodsIcon("asian-lantern"),
        landgod_wish: goodsIcon("incense", "gold"),
      },
    },
  },
  texts: {
    landgod_temple: "土地庙",
    landgod_types: "神位",
    landgod_none: "暂无供品，闯关或派遣法身探索可获得",
    landgod_speed_source: "派遣法身探索，可获得福泽时光",
    landgod_show: "请上神位",
    landgod_shown: "供奉中",
    landgod_chapter: "抵达第{}关可迎请",
    landgod_grade: "探索等级达到{}可迎请",
    explore16: "福缘 +{}",
    explore_fortune: "福缘",
    explore18: "荒庙待兴",
    explore20: "抵达第{}关可迎回土地神（{}/{}）",
    explore21: "正在供奉",
    explore31: "福缘未满，继续供奉即可祈福",
    explore33: "香案空置，点击下方空位献上供品",
    explore38: "迎回土地神，供品即可化为福泽",
    explore_land_far: "继续闯关，土地神自会归来",
  },
});
