/*
 * Puts together a tower for teams. One recipe given to teamDungeon yields the maps, the camps and
 * the reward previews, which the export places in their tables beside the switch, the artwork and
 * the words. The chapter that opens the tower is shared by the switch and the recipe.
 */
import { Currency } from "@/core/goods/currencies";
import { CampType } from "@/pve/campaign/camps";
import { CampConstType } from "@/pve/camps/protocol";
import { FALL_FAIRY_SWITCH } from "@/pve/fallFairy/protocol";
import type { Mood } from "../art/recipes/backdrop";
import { ribbon } from "../art/recipes/badge";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { medallion } from "../art/recipes/medallion";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { inOrder } from "../core/inOrder";
import { atChapter } from "../core/privilegeRows";
import { points } from "../guide/daily/prizes";
import { paintStairway } from "../world/maps/paint/stairway";
import { difficultyPlate } from "./teamDungeonArt";
import { teamDungeon } from "./teamDungeons";

/**
 * Used for the switch and as the recipe's from, so that the entrance and the first difficulty
 * cannot drift apart.
 */
const OPENS_AT = 50;

const dungeon = teamDungeon({
  type: CampType.FallFairy,
  firstMap: 32_380,
  name: "坠仙塔",
  pre: "fall_fairy",
  from: OPENS_AT,
  apart: 10,
  ground: paintStairway({
    air: { deep: 0x2a1c54, pale: 0x9a78cc },
    stone: { light: 0xe0d4f4, base: 0x9a86bc, dark: 0x54407c },
    rock: 0x4c3a78,
    tiles: 0x5c2c7c,
  }),
  // Grows evenly with the difficulty: the first gives 20 points, the third 60.
  treasure: (difficulty) => points(20 * difficulty),
});

/**
 * The order is the numbering of the frames: dawn with the crane becomes ff_type_bg_1 and
 * ff_type_1, day with the throne becomes number 9. A pair put in between shifts the pictures of
 * all that come after it.
 */
const LANDS: readonly [Mood, string][] = [
  ["dawn", "crane"],
  ["dusk", "dragon-head"],
  ["mystic", "demon-face"],
  ["inferno", "phoenix"],
  ["frost", "wings"],
  ["heaven", "lightning-storm"],
  ["night", "vortex"],
  ["forest", "death-skull"],
  ["day", "throne-king"],
];

const functions = defineFunctions([{ id: FALL_FAIRY_SWITCH, name: "坠仙塔", opens: atChapter(OPENS_AT) }]);

/**
 * The dungeon's maps are spread first, and a key written after them replaces theirs as a whole.
 * That is why tables spreads dungeon.maps.tables once more: without it the rows that belong to the
 * maps would be lost. In the description, the twelve floors and five minutes are plain words, not
 * taken from the recipe, so they have to be edited by hand when those rules change.
 */
export default defineContent(functions, {
  ...dungeon.maps,
  tables: {
    ...dungeon.maps.tables,
    camptemp: rowsBy("tid", dungeon.camps),
    previewtemp: dungeon.previewtemp,
  },
  config: { FALLEN_PAGODA_COUNT: inOrder({ aDay: 2, forSale: 3, currency: Currency.point, price: 30 }) },
  images: pageScenery({ fall_fairy: ["mystic", 0.35] }),
  sheets: {
    fallfairy: {
      group: "screens",
      frames: {
        ff_target: goodsIcon("bullseye", "violet"),
        ff_team_tag: ribbon("组队", "jade"),
        ...Object.fromEntries(
          LANDS.flatMap(([mood, sign], index) => [
            [`ff_type_bg_${index + 1}`, difficultyPlate(mood, sign, `fall ${index}`)],
            [`ff_type_${index + 1}`, medallion(sign, "", { tone: "violet", size: 96 })],
          ]),
        ),
      },
    },
  },
  json: {
    desc: {
      FALL_FAIRY: [
        "坠仙塔共十二层，限时五分钟，层层妖魔更强。",
        "可独自闯塔，也可与道友组队；空出的位置会有路过的道友补上。",
        "每破一层得一张仙卡，离塔时结算；未翻开的仙卡奖励同样发放。",
        "独自闯塔时倒下即止步，已得的仙卡照常结算。",
        "登顶后开启下一难度。不消耗次数时只能助战，没有仙卡。",
      ].join("\n"),
    },
  },
  texts: {
    [`camp_title_${CampConstType.FALL_FLARY}`]: "坠仙塔",
    fallf_tab: "坠仙塔",
    fallf_team: "闯塔小队",
    fallf_difficulty: "坠仙塔 · {}",
    fallf_first: "首位登顶",
    fallf_best: "最高攻破层数",
    fallf_desc: "每破一层，得一张仙卡",
    fallf_create: "创建队伍",
    fallf_invitations: "组队邀请",
    fallf_bad_words: "这句话含有不当内容",
    fallf_cond_layers: "坠仙塔累计攻破{}层",
    fallf_cond_best: "坠仙塔攻破第{}层",
    campaign103: "已满",
    campaign105: '<font color="{}">{}</font>：{}',
    campaign110: "加入",
    campaign112: "已邀请",
    campaign113: "邀请道友",
    campaign114: "出发",
    campaign116: "独自挑战",
    campaign117: "组队挑战",
    campaign128: "是否花费<font color=#41ff28>{}</font>{}购买一次挑战？<br/>今日还可购买：{}/{}",
    chat146: "说得太快了，请稍候",
    chat152: "你已被禁言",
    family10: "人数：{}/{}",
  },
});
