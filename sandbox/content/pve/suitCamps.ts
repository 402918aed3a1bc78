import { ConditionType } from "@/core/conditions/ConditionType";
import { pieceId } from "@/core/goods/goodsKinds";
import { sequence } from "@/core/utils/lists";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { CampConstType } from "@/pve/camps/protocol";
import { FLOORS_PER_CHAPTER, SUIT_CAMPS } from "@/pve/challenges/families";
import { CHALLENGE_JUMP } from "@/pve/challenges/protocol";
import { STEP_FAMILIES, type StepFamily } from "@/role/suits/steps/families";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { points, prize } from "../guide/daily/prizes";
import { materialsOf } from "../role/suits/stepSuits";
import { arena } from "../world/maps/arenas";
import { mapContent } from "../world/maps/mapContent";
import { ArenaMap } from "../world/maps/mapIds";
import { chapterAfter, type FloorPace, floorAttrs, floorPowers, powerOfChapter } from "./floorPowers";
import { guardsOf } from "./landGuards";

const FIRST_MAP = 30920;
/** In chapters of the road: how much later the next floor of a camp suits an ordinary player. */
const PACE = 0.5;
/** One for each part of a suit's right column. */
const CHAPTERS = 5;
/** These open along the road. The later ones are for those who have left its end behind them. */
const CHAPTERS_ON_ROAD = 2;
const LATE_PACE = { after: CHAPTERS_ON_ROAD * FLOORS_PER_CHAPTER, by: 1.08 };

/** By suit kind. Their floors open the parts of the god, Qisha and Pojun suits. */
const KINDS = [
  {
    name: "天神试炼",
    chapters: "神墟外殿 神墟内殿 神墟天阶 神墟云台 神墟绝顶",
    opensAt: 31,
    guards: guardsOf("SnowPass"),
  },
  {
    name: "七杀试炼",
    chapters: "七杀古阵 七杀星宫 七杀魔渊 七杀血海 七杀天门",
    opensAt: 57,
    guards: guardsOf("SwordForge"),
  },
  {
    name: "破军试炼",
    chapters: "破军战场 破军星宫 破军荒城 破军绝壁 破军天堑",
    opensAt: 65,
    guards: guardsOf("GhostMarket"),
  },
];

const floorsBefore = (index: number): number => index * FLOORS_PER_CHAPTER;
/** The maps lie in pairs: first those of each kind on the road, then their next two, and so on. */
const mapOf = (kindIndex: number, index: number): number => {
  const pair = Math.floor(index / CHAPTERS_ON_ROAD);
  return FIRST_MAP + (pair * KINDS.length + kindIndex) * CHAPTERS_ON_ROAD + (index % CHAPTERS_ON_ROAD);
};

const recipes = KINDS.flatMap(({ chapters, opensAt, guards }, kindIndex) =>
  chapters.split(" ").map((name, index) => {
    const mapid = mapOf(kindIndex, index);
    const pace: FloorPace = { from: opensAt, step: PACE, widens: LATE_PACE };
    const from = chapterAfter(floorsBefore(index), pace);
    const isOnRoad = index < CHAPTERS_ON_ROAD;
    const camp: CampTemp = {
      tid: mapid,
      mapid,
      type: CampType.Suit,
      name,
      title: name,
      chapter: index + 1,
      con: isOnRoad ? ConditionType.Chapter : ConditionType.Power,
      conval: isOnRoad ? from : powerOfChapter(from),
      sp2: FLOORS_PER_CHAPTER,
      sp3: kindIndex + 1,
      sp4: guards + floorsBefore(index),
      attrid: floorAttrs(mapid),
    };
    return { camp, powers: floorPowers(mapid, FLOORS_PER_CHAPTER, pace, floorsBefore(index)) };
  }),
);

const camps = recipes.map(({ camp }) => camp);
const maps = mapContent(...camps.map(({ mapid, name }) => arena(mapid, CampType.Suit, name, ArenaMap.Boss)));
const functions = defineFunctions(
  SUIT_CAMPS.map(({ switchId }, index) => ({
    id: switchId,
    name: KINDS[index]?.name ?? "",
    opens: atChapter(KINDS[index]?.opensAt ?? 0),
  })),
);

/** Every fifth floor gives what a part's soul is first cast with, and a chapter a piece of the right column. */
function rewardsOf(family: StepFamily): Record<string, string> {
  const camp = SUIT_CAMPS[family.campKind - 1];
  if (!camp) return {};
  const { step, quench, cast, firstCast } = materialsOf(family);
  const floors = sequence(CHAPTERS * FLOORS_PER_CHAPTER, 1).map((floor) => {
    const last = floor % 5 === 0 ? { tid: firstCast, count: 1 } : { tid: cast, count: 2 };
    return [camp.floorKey(1, floor), prize({ tid: step, count: 4 + floor }, { tid: quench, count: 4 }, last)];
  });
  const chapters = sequence(CHAPTERS, 1).flatMap((chapter) => [
    [camp.chapterKey(chapter), prize({ tid: pieceId(family.parts[2 * chapter - 1] ?? 0, 1), count: 1 }, points(100))],
    [camp.wipeKey(chapter), prize({ tid: step, count: 10 * chapter }, { tid: quench, count: 4 * chapter })],
  ]);
  return Object.fromEntries([...floors, ...chapters]);
}

export default defineContent(maps, functions, {
  tables: {
    camptemp: rowsBy("tid", camps),
    attrtemp: Object.assign({}, ...recipes.map(({ powers }) => powers)),
    previewtemp: Object.assign({}, ...STEP_FAMILIES.map(rewardsOf)),
  },
  images: pageScenery({
    challenges_god: ["frost", 0.55, "hall"],
    challenges_qisha: ["inferno", 0.65, "bridge"],
    challenges_pojun: ["dusk", 0.6, "terrace"],
  }),
  // In the first chapter the first three floors must be fought for.
  config: { SUIT_CAMP_KO_LIMIT: "1,2|0,50000" },
  json: {
    output: Object.fromEntries(KINDS.map(({ name }, index) => [CHALLENGE_JUMP + index + 1, name])),
  },
  texts: Object.fromEntries(
    KINDS.flatMap(({ name }, index) => [
      [`challenge_suit_${index + 1}`, name],
      [`camp_title_${CampConstType.GOD + index}`, name],
    ]),
  ),
});
