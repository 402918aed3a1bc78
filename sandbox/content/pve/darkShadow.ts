/*
 * Builds the shadow realm: a throne map, five camps of ten floors, the goods that the camps put
 * out, and a picture for each of the seven areas. Two lists are matched by position: a camp takes
 * its goods and guards from OUTPUT, and its name from AREAS at the same index moved on by
 * CAMPS_BEFORE. Reordering one list without the other would give a camp the wrong name and
 * picture. The finished camp rows then feed the maps, floor prizes, switches, powers and name
 * texts.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { sequence } from "@/core/utils/lists";
import { HARMONY_TICKET } from "@/draw/harmony/protocol";
import { RoadGoods, RoadSwitch } from "@/fairy/road/protocol";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import {
  AREA_SWITCHES,
  CAMPS_BEFORE,
  KING_SCENE,
  OUTPUT_SWITCH,
  SHADOW_JUMP,
  ShadowCondition,
} from "@/pve/darkShadow/areas/protocol";
import { ACTIVATION_GOODS, duelGoods, floorGoods } from "@/pve/darkShadow/areas/rules";
import { LAND_SIZE } from "@/pve/darkShadow/areas/views/shadowLayout";
import { Line } from "@/role/suits/luohou/lines";
import { itemOf } from "../advance/shared/RowBook";
import { alpha, darken, mix, shades, type Tone, WHITE } from "../art/color";
import { halo, metal, vertical } from "../art/gradients";
import { emblem, type Subject } from "../art/icon";
import { glints, luckyCloud } from "../art/ornaments";
import { type Picture, picture } from "../art/picture";
import { raisedText } from "../art/recipes/lettering";
import { medallion } from "../art/recipes/medallion";
import { pageScenery } from "../art/recipes/pageScenery";
import { circle, ellipse, path, rect } from "../art/svg";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { gold, points, prize } from "../guide/daily/prizes";
import { materialOf } from "../role/suits/newGodSuit";
import { arena } from "../world/maps/arenas";
import { mapContent } from "../world/maps/mapContent";
import { ArenaMap } from "../world/maps/mapIds";
import { floorAttrs, floorPowers } from "./floorPowers";
import { guardsOf } from "./landGuards";

/**
 * The throne itself has this id, and the camps follow it with 32431 to 32435.
 */
const KING_MAP = 32_430;
const OPENS_AT = 71;
/**
 * The camp rows, the powers and the prizes all use this number, and the floor that equals it gives
 * the large points prize.
 */
const FLOORS = 10;
/** In chapters of the road: how much later the next floor suits an ordinary player. */
const PACE = 0.4;
/** In seconds: the output begins to show after the first, and stops to grow after the second. */
const OUTPUT_TIME = "600,28800";

/**
 * The position of an area is part of its meaning. It numbers the frames dsa_map_1 to dsa_map_7,
 * and from CAMPS_BEFORE on it also ties the area to a camp.
 */
const AREAS: readonly [name: string, subject: Subject, tone: Tone][] = [
  ["鸿蒙秘藏", "yin-yang", "jade"],
  ["鸿蒙首领", "sea-dragon", "blue"],
  ["幽影荒原", "dead-wood", "silver"],
  ["泣血古原", "bleeding-eye", "red"],
  ["噬魂沼泽", "swamp", "cyan"],
  ["永夜雪域", "frozen-orb", "violet"],
  ["混沌魔宫", "pagoda", "orange"],
];

/** What the camps put out, how much in an hour, and who guards them. */
const OUTPUT: readonly [tid: number, perHour: number, guards: number][] = [
  [RoadGoods.incense, 6, guardsOf("DesertRuins")],
  [itemOf(344), 12, guardsOf("MapleTemple")],
  [materialOf(Line.Harmony), 12, guardsOf("GlowingMarsh")],
  [itemOf(361), 3, guardsOf("SnowPass")],
  [HARMONY_TICKET, 0.3, guardsOf("GhostMarket")],
];

/**
 * The chapter counts from 1, while the lookup in AREAS counts from 0 and skips the areas before
 * the camps. If no area is found, the name is empty. The hourly output is stored per minute: 6 an
 * hour becomes 0.1, and 0.3 an hour becomes 0.005.
 */
const camps = OUTPUT.map(([tid, perHour, guards], index): CampTemp => {
  const chapter = index + 1;
  const mapid = KING_MAP + chapter;
  const [name = ""] = AREAS[index + CAMPS_BEFORE] ?? [];
  return {
    tid: mapid,
    mapid,
    type: CampType.DarkShadow,
    name,
    title: name,
    chapter,
    attrid: floorAttrs(mapid),
    sp1: chapter,
    sp2: FLOORS,
    sp4: guards,
    sp6: tid,
    sp7: OUTPUT_TIME,
    sp8: perHour / 60,
  };
});

/**
 * The throne's arena also gets a `mirror` in its data, equal to its own boss value. The spreads
 * make new objects, so the arena that was built first stays as it was.
 */
const kingMap = arena(KING_MAP, KING_SCENE, "暗影王座", ArenaMap.Shared);
const maps = mapContent(
  { ...kingMap, data: { ...kingMap.data, mirror: kingMap.boss } },
  ...camps.map(({ mapid, name }) => arena(mapid, CampType.DarkShadow, name, ArenaMap.Boss)),
);

/** Each floor gives what its camp puts out later. */
const floorPrizes = camps.flatMap((camp, index) =>
  sequence(FLOORS, 1).map((floor) => {
    // The camps were mapped from OUTPUT, so the index finds its entry and the values after `??`
    // are not reached.
    const [tid, perHour] = OUTPUT[index] ?? [RoadGoods.incense, 1];
    // The count grows with the floor, from 1.2 to 3 times the hourly output. At 6 an hour, floor 1
    // gives 7 and floor 10 gives 18. At 0.3 an hour the first floor would round to 0, so the lower
    // bound of 1 keeps the prize from being empty.
    const material = { tid, count: Math.max(1, Math.round(perHour * (1 + floor / 5))) };
    // Gold depends on the camp and not on the floor: 40,000 in the first camp, 120,000 in the
    // fifth. The last floor gives 50 points, the others 5.
    return [floorGoods(camp, floor), prize(material, gold(20_000 * (index + 2)), points(floor === FLOORS ? 50 : 5))];
  }),
);

/**
 * The first camp opens together with the realm and each further camp one chapter later, from 71 to
 * 75. AREA_SWITCHES is read by the area's number from 1, hence the extra 1 that the lookup in
 * AREAS does not have. A missing switch becomes id 0.
 */
const functions = defineFunctions([
  { id: RoadSwitch.DarkShadow, name: "暗影秘境", opens: atChapter(OPENS_AT) },
  ...camps.map(({ name }, index) => ({
    id: AREA_SWITCHES[index + 1 + CAMPS_BEFORE] ?? 0,
    name,
    opens: atChapter(OPENS_AT + index),
  })),
  { id: OUTPUT_SWITCH, name: "暗影营地产出", opens: atChapter(OPENS_AT) },
]);

/** A land that the shadow has swallowed: broken ground over an abyss, lit by what dwells there. */
function land(name: string, subject: Subject, tone: Tone): Picture {
  const { light, base, dark } = shades(tone);
  // The same dark colour is mixed into each tone, so the lands share one kind of ground while
  // glow, cracks and emblem keep the tone of the area.
  const rock = mix(dark, 0x191428, 0.65);
  const middle = LAND_SIZE / 2;
  const mist = (x: number, y: number, span: number) =>
    luckyCloud(x, y, span, vertical(alpha(mix(base, WHITE, 0.25), 0.85), alpha(dark, 0.6)), alpha(light, 0.4));
  // Later shapes cover earlier ones, so the order runs from back to front: glow, ground, cracks
  // and peaks, then a dark halo that sets off the emblem, and last the mist and the name plate.
  // The paths have fixed coordinates and just the middle follows LAND_SIZE, so another size would
  // leave the ground off centre.
  return picture(LAND_SIZE, LAND_SIZE, () => [
    ellipse(middle, 100, 104, 86, { fill: halo(base, 0.5) }),
    path("M14 122L50 108L96 114L136 104L206 124L184 146L166 150L142 190L118 172L92 202L66 160L44 156Z", {
      fill: vertical(mix(rock, base, 0.35), darken(rock, 0.45)),
      stroke: darken(rock, 0.6),
    }),
    path("M34 128L72 132L88 146L112 134L148 142L186 128M88 146L92 174M148 142L142 164", {
      fill: "none",
      stroke: light,
      strokeWidth: 3,
      strokeLinecap: "round",
      opacity: 0.9,
    }),
    path("M30 118L42 66L56 114ZM58 112L68 44L84 112ZM164 116L176 58L190 118Z", {
      fill: vertical(mix(base, rock, 0.5), darken(rock, 0.3)),
    }),
    glints(LAND_SIZE, 110, 10, light, name),
    circle(middle + 8, 74, 46, { fill: halo(darken(dark, 0.6), 0.85) }),
    emblem(subject, middle + 8, 74, 78, tone),
    mist(30, 146, -54),
    mist(190, 150, 58),
    rect(38, 164, 144, 34, { rx: 17, fill: alpha(darken(dark, 0.65), 0.94), stroke: metal("silver"), strokeWidth: 2 }),
    raisedText(name, middle, 181, "gold", { size: 22, font: "heavySerif", spacing: 2 }),
  ]);
}

/**
 * The camps start at 71, 73, 75, 77 and 79 on the road. Nine steps of 0.4 make 3.6 chapters from a
 * camp's first floor to its last, more than the two between camps, so the top of one camp is
 * harder than the bottom of the next. The texts dsa_20_1 to dsa_20_5 number the camps as their
 * rows do.
 */
export default defineContent(maps, functions, {
  tables: {
    camptemp: rowsBy("tid", camps),
    attrtemp: Object.assign(
      {},
      ...camps.map(({ mapid }, index) => floorPowers(mapid, FLOORS, { from: OPENS_AT + 2 * index, step: PACE })),
    ),
    previewtemp: {
      ...Object.fromEntries(floorPrizes),
      [ACTIVATION_GOODS]: prize(
        { tid: HARMONY_TICKET, count: 5 },
        { tid: materialOf(Line.Harmony), count: 50 },
        points(100),
      ),
      [duelGoods(true)]: prize({ tid: HARMONY_TICKET, count: 1 }, { tid: RoadGoods.incense, count: 10 }, points(20)),
      [duelGoods(false)]: prize({ tid: RoadGoods.incense, count: 3 }, gold(20_000)),
    },
  },
  staticData: { DARKSHADOW_KING_MAPID: KING_MAP },
  config: {
    HARMONY_SHOW_CONDITION: `${ConditionType.Chapter},${OPENS_AT}`,
    HARMONY_CIRCLES_OPEN: `${ConditionType.Realm},6|${ShadowCondition.Fairies},3`,
    HARMONY_CIRCLE_CONFIG: "1800",
  },
  images: pageScenery({ dark_shadow: ["inferno", 0.45], harmony_album: ["mystic", 0.45] }),
  sheets: {
    darkshadowarea: {
      group: "DarkShadowAreaView",
      frames: {
        ...Object.fromEntries(
          AREAS.map(([name, subject, tone], index) => [`dsa_map_${index + 1}`, land(name, subject, tone)]),
        ),
        dsa_output: medallion("open-treasure-chest", "", { size: 72, tone: "violet" }),
      },
    },
  },
  json: { output: { [SHADOW_JUMP]: "暗影秘境" } },
  texts: {
    dark_shadow: "暗影秘境",
    taskworld9: "开启奖励",
    dsa_camps: "暗影营地",
    dsa_2: "{}",
    dsa_3: "或{}后开启",
    dsa_4: "暗影之王虚位以待",
    dsa_5: "{}后可挑战",
    dsa_6: "暗影之王 · 已击退<font color=#41ff28>{}</font>位挑战者",
    dsa_18: "开启秘境",
    dsa_19: "挑战",
    dsa_23: "开启暗影秘境",
    dsa_go: "前往",
    harmony_album_suit: "鸿蒙套装",
    harmony_album_fire: "天地灵火",
    dsa_resting: "休整之后方可再次挑战",
    dsa_outrun: "已有他人抢先击败此王，王座另有其主",
    dsa_boss_in: "{}后现世",
    dsa_collect_all: "全部领取",
    dsa_per_hour: "每小时{}",
    dsa_gathered: "已积攒：{}",
    dsa_camps_cleared: "通关{}座暗影营地",
    dsa_fairies: "寻得{}位仙子",
    mail_dsa_dethroned_title: "王座易主",
    mail_dsa_dethroned: "{}在决斗中击败了你，成为新的暗影之王。",
    ...Object.fromEntries(camps.map(({ name }, index) => [`dsa_20_${index + 1}`, name])),
  },
});
