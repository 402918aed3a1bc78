/*
 * Puts together the album's unlock rules, button, texts, rewards, pictures and card effects.
 * `SERIES` describes each series once, and `perSeries` or a loop over `series` spreads that
 * description over texts, config, files and images, with one keyed entry per series. Several keys
 * come from `albumArt` and the protocol constants, so they stay equal to the ones defined there.
 * The album and its ranking are two functions that open at different chapters.
 */
import { albumArt, CARD_FIRE, CardLight } from "@/collection/album/albumArt";
import { AlbumType, CARD_ALBUM } from "@/collection/album/albumRows";
import { ALBUM_JUMP, ALBUM_RANK_REWARDS, ALBUM_RANK_SWITCH, ALBUM_SWITCH } from "@/collection/album/protocol";
import { Currency } from "@/core/goods/currencies";
import { UIConst } from "@/core/ui/UIConst";
import { borderSweep } from "../../art/effects/borderSweep";
import { flame } from "../../art/effects/flame";
import { lettering } from "../../art/recipes/lettering";
import { medallion } from "../../art/recipes/medallion";
import { pageScenery } from "../../art/recipes/pageScenery";
import { skillIcon } from "../../art/recipes/skillIcon";
import { defineContent } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { barButtons } from "../../mainui/barButtons";
import { effectSheets } from "../../widgets/effects/effectSheets";
import { cardFoot, cardPlate, type SeriesLook, seriesBanner, seriesHall } from "./albumArt";
import { ALBUM_CHAPTER } from "./chapters";

interface Series extends SeriesLook {
  /**
   * Goes into two labels, the hint on how to open the series, and the lettering picture, so one
   * change here reaches all four.
   */
  name: string;
  /** What goes with it happens more often. */
  chance: string;
  skill: string;
  /** The power that each stage asks for. */
  stages: readonly number[];
}

/**
 * The `Record` type makes the compiler ask for an entry as soon as `AlbumType` gains a member.
 * Texts, caps and pictures then follow from that entry.
 */
const SERIES: Record<AlbumType, Series> = {
  [AlbumType.Spirits]: {
    name: "灵契图鉴",
    chance: "弑神几率",
    skill: "star-lord",
    tone: "jade",
    mood: "dawn",
    subjects: ["fox-head", "spark-spirit", "lotus-flower"],
    stages: [2000, 8000, 20_000, 50_000, 70_000],
  },
  [AlbumType.Attire]: {
    name: "云裳图鉴",
    chance: "战神几率",
    skill: "general-helmet",
    tone: "violet",
    mood: "mystic",
    subjects: ["feathered-wing", "hanfu", "crown"],
    stages: [5000, 20_000, 60_000, 120_000, 240_000],
  },
  [AlbumType.Arms]: {
    name: "神兵图鉴",
    chance: "重击几率",
    skill: "wood-club",
    tone: "gold",
    mood: "dusk",
    subjects: ["bronze-bell", "sword-array", "ruyi"],
    stages: [8000, 30_000, 90_000, 200_000, 230_000],
  },
  [AlbumType.Beasts]: {
    name: "御灵图鉴",
    chance: "弑神几率",
    skill: "paw",
    tone: "orange",
    mood: "forest",
    subjects: ["wolf-howl", "horse-head", "crane"],
    stages: [3000, 12_000, 40_000, 80_000, 160_000],
  },
};
/**
 * `Object.entries` turns the keys into strings, so `type` is a string from here on.
 */
const series = Object.entries(SERIES);
/**
 * The results are plain records that can be spread side by side into one section. Each use needs a
 * key prefix of its own there, or the later spread would replace the earlier one.
 */
const perSeries = <Value>(key: (type: string) => string, value: (series: Series) => Value): Record<string, Value> =>
  Object.fromEntries(series.map(([type, each]) => [key(type), value(each)]));

/**
 * Rewards go by position: for the Spirits, a power of 2000 pays 100 points, 8000 pays 200, and the
 * fifth stage, 70,000, pays 500. A stage inserted early raises the reward of those after it.
 */
const POINTS_PER_STAGE = 100;
/**
 * Best rank first: index 0 is written under the preview key that ends in `_1`.
 */
const RANK_POINTS = [1000, 800, 600, 400, 200];
/**
 * Three layers share these frames. The test on `x` picks out the middle flame, since 0 is falsy:
 * it keeps its full size, while those at -44 and 44 are scaled down and shifted by 8.
 */
const FIRE = flame("orange", { size: 100 });
/**
 * Measures 12 more each way than the card plate of 146 by 194, which leaves 6 on each side for the
 * light when both are centred.
 */
const LIGHT = { width: 158, height: 206, radius: 12 } as const;

/**
 * The ranking waits for chapter 36, so from chapter 24 until then the album is open without it.
 */
const functions = defineFunctions([
  { id: ALBUM_SWITCH, name: "图鉴", opens: atChapter(ALBUM_CHAPTER) },
  { id: ALBUM_RANK_SWITCH, name: "图鉴排行", opens: atChapter(36) },
]);
const button = barButtons("chat", { collection: { art: ["thread-book", "图鉴", "gold"], index: 19 } });

export default defineContent(functions, button, {
  texts: {
    collection_tab: "图鉴",
    collection_world: "进入秘境",
    collection_ranks: "图鉴排行",
    collection_hint: "收集各系卡牌，点亮图鉴",
    collection_empty: "尚未点亮任何卡牌",
    collection_power: "图鉴战力",
    collection_stage: "图鉴战力达到{}",
    collection_story: "故事",
    collection03: "已点亮{}张",
    collection_use: "使用",
    collection_used: "使用中",
    ...perSeries(
      (type) => `collection02_${type}`,
      ({ name }) => name,
    ),
    ...perSeries(
      (type) => `collection_series_${type}`,
      ({ name }) => name,
    ),
    ...perSeries(
      (type) => `collection_chance_${type}`,
      ({ chance }) => `${chance} {}%`,
    ),
    ...perSeries(
      (type) => `collection08_${type}`,
      ({ name }) => `点亮任意一张「${name}」卡牌后开启`,
    ),
  },
  tables: {
    previewtemp: Object.fromEntries(
      RANK_POINTS.map((points, index) => [`${ALBUM_RANK_REWARDS.preview}_${index + 1}`, `${Currency.point},${points}`]),
    ),
  },
  config: perSeries(
    (type) => `album_cap_${CARD_ALBUM}_${type}`,
    ({ stages }) => stages.map((cap, index) => `${cap},${Currency.point},${(index + 1) * POINTS_PER_STAGE}`).join("|"),
  ),
  files: Object.fromEntries(
    series.flatMap(([type, look]) => [
      [albumArt.getColltSeriesIcon(type), seriesBanner(look)],
      [albumArt.getCollNameIcon(type), lettering(look.name, { size: 34 })],
      [albumArt.getColltSeriesSkillIcon(type), skillIcon(look.skill, look.tone, 64)],
    ]),
  ),
  images: {
    ...pageScenery({ album: ["night", 0.55, "library"] }),
    ...perSeries((type) => `collection_bg${type}.jpg`, seriesHall),
  },
  sheets: {
    collection: {
      group: UIConst.COLLECTION,
      frames: {
        collection_story: medallion("scroll-unfurled"),
        collection_plate: cardPlate,
        collection_foot: cardFoot,
      },
    },
  },
  animations: effectSheets({
    [CardLight.Owned]: borderSweep("gold", LIGHT),
    [CardLight.Awake]: borderSweep("red", LIGHT),
    [CARD_FIRE.key]: {
      layers: [-44, 44, 0].map((x) => ({ frames: FIRE, x, y: x ? 8 : 0, sx: x ? 0.7 : 1, sy: x ? 0.8 : 1 })),
    },
  }),
  json: { output: { [ALBUM_JUMP]: "图鉴" } },
});
