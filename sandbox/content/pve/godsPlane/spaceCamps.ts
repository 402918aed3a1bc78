/*
 * Builds the tables, maps, pictures and texts of six god camps with ten floors each, all from one
 * ordered list. A camp's position in that list, counted from one, becomes its place, which decides
 * its map id, its chapter, the weapon part it yields and the key of its picture. The camp rows
 * made from the list then feed the arenas, the floor rewards and the floor strengths, so all of
 * these agree on the map ids. The default export gathers the results with two feature switches and
 * the texts.
 */
import { sequence } from "@/core/utils/lists";
import { GODS_TICKET } from "@/draw/godsSpace/protocol";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { OlympusMode } from "@/pve/godsPlane/olympusModes";
import { PlaneSwitch } from "@/pve/godsPlane/protocol";
import { SPACE_JUMP, SpaceArea } from "@/pve/godsSpace/protocol";
import { CAMP_SIZE, spaceArt } from "@/pve/godsSpace/spaceArt";
import { floorKey } from "@/pve/outputCamps/rules";
import { darken, mix, shades, type Tone, WHITE } from "../../art/color";
import { halo, metal, vertical } from "../../art/gradients";
import { emblem } from "../../art/icon";
import { glints, luckyCloud } from "../../art/ornaments";
import { type Picture, picture } from "../../art/picture";
import { medallion } from "../../art/recipes/medallion";
import { pageScenery } from "../../art/recipes/pageScenery";
import { circle, ellipse, path } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { prize } from "../../guide/daily/prizes";
import { arena } from "../../world/maps/arenas";
import { mapContent } from "../../world/maps/mapContent";
import { ArenaMap } from "../../world/maps/mapIds";
import { floorAttrs, floorPowers } from "../floorPowers";
import { guardsOf } from "../landGuards";
import { CLOTHES_GOLD, HOLY_WATER, weaponItem } from "./materials";
import { olympusMode } from "./olympusMode";
import { PLANE_CHAPTER } from "./plane";

/**
 * Places count from one and are added to this, so the six camps take 32551 to 32556 and 32550
 * itself stays unused.
 */
const FIRST_MAP = 32_550;
/**
 * The camp rows, the rewards and the floor strengths all read this number, so a change reaches the
 * three together.
 */
const FLOORS = 10;
/** In chapters of the road: how much later the next floor suits an ordinary player. */
const PACE = 0.5;
/** The output grows by the hour. */
const CYCLE_SECONDS = 7200;
/**
 * With cycles of 7200 seconds this makes 172,800 seconds, or 48 hours, the second number in a
 * camp's `sp8`.
 */
const MOST_CYCLES = 24;
/** The last two camps can only be stormed so many floors a day. */
const FLOORS_A_DAY = 5;
/**
 * A place, not an index: places 5 and 6 get the daily limit in `sp3`, and places 1 to 4 get 0
 * there.
 */
const LIMITED_FROM = 5;

/**
 * Order matters: moving an entry gives that god another map id, chapter and weapon part. The last
 * value is the position of the land's first chapter in the list of all chapters, as `guardsOf`
 * finds it.
 */
const CAMPS: readonly [name: string, icon: string, tone: Tone, guards: number][] = [
  ["战神回廊", "spartan-helmet", "red", guardsOf("MapleTemple")],
  ["月神猎场", "bow-arrow", "silver", guardsOf("SnowPass")],
  ["海神深殿", "trident", "blue", guardsOf("CoralPalace")],
  ["火神熔炉", "anvil", "orange", guardsOf("SwordForge")],
  ["日神高台", "sun", "gold", guardsOf("CloudPalace")],
  ["冥神王座", "throne-king", "violet", guardsOf("GhostMarket")],
];

/**
 * The first camp, for example, gets map 32551, `sp3` 0, `sp6` "3,1,1" and `sp8` "7200,172800". The
 * fifth gets map 32555, `sp3` 5 and `sp6` "7,1,1".
 */
const camps = CAMPS.map(([title, , , guards], index): CampTemp => {
  const place = index + 1;
  const mapid = FIRST_MAP + place;
  const parts = [CLOTHES_GOLD, HOLY_WATER, weaponItem(place)];
  return {
    tid: mapid,
    mapid,
    type: CampType.GodsSpace,
    name: title,
    title,
    chapter: place,
    attrid: floorAttrs(mapid),
    sp1: SpaceArea.First,
    sp2: FLOORS,
    sp3: place >= LIMITED_FROM ? FLOORS_A_DAY : 0,
    sp4: guards,
    pre: `512_${SpaceArea.First}_${place}`,
    sp6: [2 + place, 1, 1].join(),
    sp7: parts.join(),
    sp8: [CYCLE_SECONDS, CYCLE_SECONDS * MOST_CYCLES].join(),
  };
});
/**
 * The arenas take their ids and names from the finished rows, so a camp and its map can't drift
 * apart.
 */
const maps = mapContent(...camps.map(({ mapid, name }) => arena(mapid, CampType.GodsSpace, name, ArenaMap.Boss)));

/** Each camp guards one part of Athena's weapon, and its last floor gives most of that. */
const rewards = camps.flatMap((camp) =>
  sequence(FLOORS, 1).map((floor) => {
    // `chapter` holds the camp's place here, from 1 to 6, not a chapter of the road. It is set on
    // each row above, so the fallback only satisfies the type.
    const place = camp.chapter ?? 1;
    // Nine floors give one fragment and the tenth gives five, which makes 14 for a whole camp.
    const part = { tid: weaponItem(place), count: floor === FLOORS ? 5 : 1 };
    // Grows with both camp and floor: floor 4 of the third camp gives 3 * 3 + 4 = 13.
    const gold = { tid: CLOTHES_GOLD, count: 3 * place + floor };
    // Floors 2, 4, 6, 8 and 10 give a ticket, and the odd ones two of the holy water instead.
    const isTicketFloor = floor % 2 === 0;
    const last = isTicketFloor ? { tid: GODS_TICKET, count: 1 } : { tid: HOLY_WATER, count: 2 };
    // Pairs of key and prize, ready for `Object.fromEntries`. The last floor names the weapon part
    // first, the others the gold.
    return [floorKey(camp, floor), floor === FLOORS ? prize(part, gold, last) : prize(gold, part, last)];
  }),
);

/** The realm of a god: an isle under a star with his emblem. */
function realm(icon: string, tone: Tone): Picture {
  // All colours but the gold rim, the white and the fixed blue in the rock derive from the one
  // tone, so a camp is recoloured by its entry in `CAMPS` alone.
  const { light, base, dark } = shades(tone);
  const middle = CAMP_SIZE / 2;
  const rock = mix(dark, 0x2c3050, 0.4);
  // Shapes are listed from back to front: the halo and glints, the rock and its top, the disc with
  // the emblem, and last the clouds over the foot of the isle.
  return picture(CAMP_SIZE, CAMP_SIZE, () => [
    circle(middle, 60, 62, { fill: halo(base, 0.75) }),
    glints(CAMP_SIZE, 90, 8, light, icon),
    path("M16 96L44 118L60 114L76 142L94 116L110 118L134 96Z", { fill: vertical(mix(rock, WHITE, 0.15), rock) }),
    ellipse(middle, 96, 60, 13, { fill: vertical(light, base), stroke: darken(dark, 0.3) }),
    circle(middle, 56, 38, {
      fill: vertical(darken(dark, 0.1), darken(dark, 0.55)),
      stroke: metal("gold"),
      strokeWidth: 3,
    }),
    emblem(icon, middle, 56, 56, tone),
    luckyCloud(26, 108, -44, vertical(WHITE, mix(light, WHITE, 0.5)), base),
    luckyCloud(124, 110, 44, vertical(WHITE, mix(light, WHITE, 0.5)), base),
  ]);
}

/**
 * Both switches open one chapter after the plane itself, the same chapter from which the strengths
 * of the first camp are counted.
 */
const functions = defineFunctions([
  { id: PlaneSwitch.GodsSpace, name: "诸神远征", opens: atChapter(PLANE_CHAPTER + 1) },
  { id: PlaneSwitch.GodsSpaceOutput, name: "远征收益", opens: atChapter(PLANE_CHAPTER + 1) },
]);

/**
 * Each camp's strengths start ten floors times half a chapter, so five chapters, after those of
 * the camp before. The third camp thus counts from `PLANE_CHAPTER + 11`. The pictures use `index +
 * 1` because their keys go by place, as the map ids do.
 */
export default defineContent(maps, functions, {
  tables: {
    camptemp: rowsBy("tid", camps),
    attrtemp: Object.assign(
      {},
      ...camps.map(({ mapid }, index) =>
        floorPowers(mapid, FLOORS, { from: PLANE_CHAPTER + 1 + index * FLOORS * PACE, step: PACE }),
      ),
    ),
    previewtemp: Object.fromEntries(rewards),
  },
  files: {
    ...olympusMode(OlympusMode.Camps, "诸神远征", ["spartan-helmet", "red"]),
    ...Object.fromEntries(CAMPS.map(([, icon, tone], index) => [spaceArt.camp(index + 1), realm(icon, tone)])),
    [spaceArt.output(SpaceArea.First)]: medallion("amphora", "", { size: 72, tone: "violet" }),
  },
  images: pageScenery({ gods_space: ["mystic", 0.25] }),
  json: { output: { [SPACE_JUMP]: "诸神远征" } },
  texts: {
    gods_space_camps: "诸神远征",
    [`gods_space_area_${SpaceArea.First}`]: "众神殿",
    gods_space_cleared: "通关{}座诸神营地",
  },
});
