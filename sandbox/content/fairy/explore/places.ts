/*
 * Defines the places to which bodies are sent exploring, with their times, opening steps, rewards
 * and scenery. A single ordered list becomes both the task rows and the backdrops, which meet
 * through the number index + 1. The rewards are built as prize strings while the list is made, out
 * of the temple's offerings, speed-up sand and tiles as well as gold, points and dew. That makes
 * exploring a supply line for the land god. The switch, the guide and the wording are joined on at
 * the end.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import type { ExploreTaskTemp } from "@/core/config/rows";
import { GuideId } from "@/core/guide/GuideId";
import { HOUR_SECONDS } from "@/core/time/units";
import { exploreArt, LAND } from "@/fairy/explore/exploreArt";
import { LAND_GOD_SPEED_UP } from "@/fairy/explore/landGod/protocol";
import { EXPLORE_JUMP } from "@/fairy/explore/protocol";
import { FairySwitch, FairyTrack } from "@/fairy/finding/protocol";
import { itemOf } from "../../advance/shared/RowBook";
import { backdrop, type Mood } from "../../art/recipes/backdrop";
import { pageScenery } from "../../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { allDay } from "../../guide/daily/modeTimes";
import { gold, points, prize } from "../../guide/daily/prizes";
import { guideList } from "../../guide/guideList";
import { flyingPast } from "./flyingPast";
import { Offering, TEMPLE_TILE } from "./offerings";

/**
 * One chapter before the guide at 69, so the switch is already open when the guide comes up.
 */
const OPENS_AT = 68;
/** For whoever has a body by then. Others are guided as they awaken one. */
const GUIDED_AT = 69;
/**
 * Task ids count up from here, so the six places take 32401 to 32406.
 */
const FIRST_PLACE = 32_401;
const PLACES = 1;

const amount = (tid: number, count: number) => ({ tid, count });
/**
 * The speed-up item counts seconds: sand(10) gives 600 of them, and sand(120) gives 7200.
 */
const sand = (minutes: number) => amount(LAND_GOD_SPEED_UP, minutes * 60);
const dew = (count: number) => amount(itemOf(FairyTrack.TenBodies), count);

/**
 * The reward is already a finished prize string, so the amounts in it are not scaled anywhere
 * below.
 */
interface Place {
  name: string;
  mood: Mood;
  hours: number;
  /** The rebirth step that opens it. */
  rebirth: number;
  reward: string;
}

/**
 * Runs from the shortest and earliest place to the longest and latest: hours never fall, nor does
 * the rebirth step. Ids, art numbers and experience follow the position, so inserting a place in
 * the middle shifts those of the later ones.
 */
const places: readonly Place[] = [
  {
    name: "云梦泽",
    mood: "day",
    hours: 1,
    rebirth: 0,
    reward: prize(amount(Offering.incense, 2), sand(10), gold(8000)),
  },
  {
    name: "青丘原",
    mood: "forest",
    hours: 2,
    rebirth: 0,
    reward: prize(amount(Offering.incense, 4), sand(20), gold(16_000), dew(4)),
  },
  {
    name: "昆吾山",
    mood: "dusk",
    hours: 4,
    rebirth: 1,
    reward: prize(amount(Offering.fruit, 3), sand(40), gold(30_000), dew(8)),
  },
  {
    name: "归墟海",
    mood: "frost",
    hours: 6,
    rebirth: 4,
    reward: prize(amount(Offering.fruit, 5), sand(60), amount(TEMPLE_TILE, 2), dew(12)),
  },
  {
    name: "不周山",
    mood: "snow",
    hours: 8,
    rebirth: 7,
    reward: prize(amount(Offering.wine, 3), sand(90), amount(TEMPLE_TILE, 3), dew(16)),
  },
  {
    name: "太虚境",
    mood: "mystic",
    hours: 8,
    rebirth: 10,
    reward: prize(amount(Offering.wine, 5), sand(120), amount(TEMPLE_TILE, 4), points(30)),
  },
];

/**
 * Experience depends on the position and not on the hours: 10 for the first place, then 5 more for
 * each one after, up to 35. The last two places both take 8 hours but give 30 and 35.
 */
const tasks = places.map(
  ({ name, hours, rebirth, reward }, index): ExploreTaskTemp => ({
    id: FIRST_PLACE + index,
    masType: PLACES,
    sonType: index + 1,
    name,
    openConditionType: ConditionType.Rebirth,
    openConditionValue: rebirth,
    time: hours * HOUR_SECONDS,
    reward,
    exp: 5 * (index + 2),
  }),
);

const functions = defineFunctions([{ id: FairySwitch.Explore, name: "法身探索", opens: atChapter(OPENS_AT) }]);

/**
 * The art key index + 1 equals the task's sonType, which is how a row finds its scenery. The name
 * is the backdrop's seed, so renaming a place can also change its picture. Pagodas stand in the
 * second, fourth and sixth places.
 */
export default defineContent(functions, {
  tables: {
    exploretasktemp: rowsBy("id", tasks),
    modeltimetemp: allDay(EXPLORE_JUMP),
    chapter_guide: guideList({ [GUIDED_AT]: { gid: GuideId.Explore } }),
  },
  images: pageScenery({ fairy_explore: ["forest", 0.6] }),
  files: {
    [exploreArt.land("speed")]: flyingPast(),
    ...Object.fromEntries(
      places.map(({ mood, name }, index) => [
        exploreArt.land(index + 1),
        backdrop(mood, { ...LAND, seed: name, orb: false, pagoda: index % 2 === 1, dim: 0.25 }),
      ]),
    ),
  },
  json: {
    desc: {
      EXPLORE: [
        "派遣已觉醒的法身前往各处秘境，时限一到便可领取所得；离线时探索照常进行。",
        "每处最多派遣四具法身，品质越高，收获越丰。",
        "完成探索可提升探索等级，升级途中会遇上一桩桩奇遇。",
        "每日首次加速免费，此后按剩余时间消耗仙玉。",
      ].join("\n"),
    },
  },
  texts: {
    explore_reminder: "法身探索已有收获",
    ff_tab_explore: "法身探索",
    explore01: "派遣探索",
    explore02: "立即出发",
    explore04: "法身已经启程",
    explore10: "探索之名渐显，山水间自有奇遇相候",
    explore_all_met: "天下山水皆已熟稔，探索之名愈显",
    explore_up: "探索升级",
    explore_grade: "探索等级 {}",
    explore_encounter: "奇遇",
    explore_meet: "前去一会",
    explore_idle: "可派遣",
    explore_over: "探索归来",
    explore_gain: "产出",
    explore_party_gain: "法身助力：收获+{}%",
    explore_gain_short: "收获+{}%",
    explore_most: "加派",
    explore_none: "召回",
    explore_all_busy: "各处秘境都已有法身前往",
    explore_finish: "立即完成",
    explore_quick: "{}的探索尚需{}，是否立即完成？",
    explore_quick_free: "{}的探索尚需{}，今日首次加速免费",
  },
});
