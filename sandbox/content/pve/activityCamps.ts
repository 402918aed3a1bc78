/*
 * Turns three stories of five camps each into the table rows, maps, rewards, icons and texts of a
 * timed camp mode. The list of stories is the source: flattened, it yields fifteen camps, whose
 * map ids feed both the arenas and the camp table. A story's place in the list becomes its number
 * in reward keys, texts and tab files, so reordering the stories renumbers them. Each camp names
 * its reward by the key in pre, and the preview table is filled from the same camps, which keeps
 * the two in step.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { Currency } from "@/core/goods/currencies";
import { DAY_SECONDS } from "@/core/time/units";
import { getActCamBtnUrl } from "@/pve/activityCamps/pictures";
import { ACTIVITY_CAMP_SWITCH, chapterKey } from "@/pve/activityCamps/protocol";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { redLantern } from "../art/festive";
import { pageScenery } from "../art/recipes/pageScenery";
import { tabIcons } from "../art/recipes/tabIcons";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { evolutionStones, gold, mapPieces, points, prize, whetstones } from "../guide/daily/prizes";
import { barButtons, barIcons } from "../mainui/barButtons";
import { arena } from "../world/maps/arenas";
import { mapContent } from "../world/maps/mapContent";
import { ArenaMap } from "../world/maps/mapIds";
import { powerOfChapter } from "./floorPowers";
import { guardsOf } from "./landGuards";

const FIRST_MAP = 32350;
const DAYS = 7;
const SWEEPING_VIP = 5;

/**
 * The button, the icons of the second and third story and the page scenery are written by hand
 * further down, so a new story needs its own entries there. The opensAt of the first story also
 * opens the whole mode.
 */
const STORIES = [
  {
    name: "妖市迷踪",
    art: ["asian-lantern", "red"],
    opensAt: 25,
    guards: guardsOf("GhostMarket"),
    camps: ["灯火长街", "无面茶肆", "纸人铺子", "鬼戏台", "夜市之主"],
  },
  {
    name: "沉船遗梦",
    art: ["junk", "blue"],
    opensAt: 37,
    guards: guardsOf("CoralPalace"),
    camps: ["雾中渡口", "断桅残帆", "鲛人歌声", "水府偏殿", "沉船龙魂"],
  },
  {
    name: "月宫旧约",
    art: ["moon", "violet"],
    opensAt: 49,
    guards: guardsOf("CloudPalace"),
    camps: ["桂影小径", "捣药石臼", "广寒回廊", "冷月镜台", "守约仙人"],
  },
] as const;

/**
 * Here chapter is the number of the story; the chapter that opens it is in conval. The power in
 * npcp3 climbs by one chapter per camp, starting two below the opening one: the story that opens
 * at 37 goes from 35 to 39.
 */
const camps = STORIES.flatMap(({ opensAt, guards, camps: names }, index) =>
  names.map((name, position): CampTemp => {
    // Ids stay unique and without gaps only while all stories have equally many camps. The third
    // camp of the second story gets 32350 + 1 * 5 + 2 = 32357.
    const mapid = FIRST_MAP + index * names.length + position;
    return {
      tid: mapid,
      mapid,
      type: CampType.Activity,
      name,
      chapter: index + 1,
      con: ConditionType.Chapter,
      conval: opensAt,
      limit: DAYS * DAY_SECONDS,
      sp4: guards,
      npcp2: SWEEPING_VIP,
      npcp3: powerOfChapter(opensAt - 2 + position),
      pre: `activity_camp_${index + 1}_${position + 1}`,
    };
  }),
);
const maps = mapContent(...camps.map(({ mapid, type, name }) => arena(mapid, type, name, ArenaMap.Boss)));
const functions = defineFunctions([
  { id: ACTIVITY_CAMP_SWITCH, name: "奇谈秘闻", opens: atChapter(STORIES[0]?.opensAt ?? 0) },
]);
const button = barButtons("top", { active_camp1: { art: [redLantern, "奇谈", "red"], index: 36 } });

/**
 * Camp rewards grow across all fifteen camps and do not start again with a story: gold goes from
 * 3000 to 3000 + 500 * 14 = 10000. The chapter prizes go by story, with 150, 200 and 250 points.
 */
export default defineContent(maps, button, functions, {
  sheets: barIcons({ active_camp2: ["junk", "奇谈", "blue"], active_camp3: ["moon", "奇谈", "violet"] }),
  tables: {
    camptemp: rowsBy("tid", camps),
    previewtemp: Object.fromEntries([
      ...camps.map(({ pre = "" }, index) => [
        pre,
        prize(gold(3000 + 500 * index), whetstones(4 + index), { tid: Currency.gp, count: 2000 + 400 * index }),
      ]),
      ...STORIES.map((_, index) => [
        chapterKey(index + 1),
        prize(points(150 + 50 * index), evolutionStones(5 + 5 * index), mapPieces(2)),
      ]),
    ]),
  },
  files: Object.fromEntries(
    STORIES.flatMap(({ art: [subject, tone] }, index) => tabIcons(getActCamBtnUrl, index + 1, subject, tone)),
  ),
  images: pageScenery({ story_1: ["dusk", 0.6], story_2: ["frost", 0.6, "bridge"], story_3: ["night", 0.6] }),
  texts: {
    ...Object.fromEntries(STORIES.map(({ name }, index) => [`challenge33_${index + 1}`, name])),
    challenge32: "完成《{}》全部关卡可领取（{}/{}）",
    campaign23_1: "第{}/{}关",
    campaign60: "到达第{}关开启",
    campaign61: "当前进度：第{}关",
    task18: "本章已结束，稍后重启",
    story_all_told: "奇谈已全部讲完，静候新篇",
    story_time: "剩余 {}",
    story_reward: "终章大奖",
    story_rewards: "本关奖励",
  },
});
