/*
 * Builds the content of the climbing towers: camps, maps, floor strengths, rewards, sweep tickets
 * and switches. TOWERS gives ids and types, and RECIPES adds by name the title, the advancement
 * that is fed, the opening chapter and the guards. One map id ties a tower's camp, map and
 * strengths together, while its reward keys are made from its type or rank. DEEDS and AWARD_EVERY
 * go into both the rewards and the config, so the two sides change together.
 */
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { GuideId } from "@/core/guide/GuideId";
import { sequence } from "@/core/utils/lists";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { TOWER_FLOORS, TOWER_JUMP, TOWERS, type Tower } from "@/pve/towers/protocol";
import { awardKey } from "@/pve/towers/rules";
import { ShopJump } from "@/shop/frame/protocol";
import { deedRewardKey } from "@/social/ranks/rules";
import { itemOf } from "../advance/shared/RowBook";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { SampleGoods } from "../core/goods/sampleGoods";
import { allOf, atChapter, atVip, privilegeRows } from "../core/privilegeRows";
import { points, prize } from "../guide/daily/prizes";
import { guideList } from "../guide/guideList";
import { arena, storey } from "../world/maps/arenas";
import { mapContent } from "../world/maps/mapContent";
import { ArenaMap } from "../world/maps/mapIds";
import { floorAttrs, floorPowers } from "./floorPowers";
import { guardsOf } from "./landGuards";

const FIRST_MAP = 32300;
/** In chapters of the road: how much later the next floor suits an ordinary player. */
const PACE = 0.7;
/**
 * TOWER_FLOORS is divided by this, so it has to be a multiple of it.
 */
const AWARD_EVERY = 10;
const SWEEP_PRIVILEGE = 6;
/** The heights that are told as glorious deeds. */
const DEEDS = [20, 40, 60, 80, 100];

/**
 * Keyed by the tower's name, so a new name without a recipe doesn't compile. Strengths start three
 * chapters before opensAt, from 15, 22 and 31, which leaves the first floors easier for whoever
 * has just come in.
 */
const RECIPES: Record<Tower["name"], { name: string; system: CardSystem; opensAt: number; guards: number }> = {
  ride: { name: "御风塔", system: rideSystem, opensAt: 18, guards: guardsOf("PeachRiver") },
  blade: { name: "淬锋塔", system: bladeSystem, opensAt: 25, guards: guardsOf("SwordForge") },
  talisman: { name: "灵宝塔", system: talismanSystem, opensAt: 34, guards: guardsOf("MapleTemple") },
};

/**
 * Camps, maps and strengths all ask here for the id. Two towers of one type would share it and
 * overwrite each other's rows.
 */
const mapOf = ({ type }: Tower): number => FIRST_MAP + type;

/**
 * One row stands for the whole tower and begins at floor 1: its pre is the key under which
 * rewardsOf writes the first floor.
 */
const camps = TOWERS.map((tower): CampTemp => {
  const mapid = mapOf(tower);
  return {
    tid: mapid,
    mapid,
    type: tower.type,
    // The first character stands for the floor.
    name: `1层${RECIPES[tower.name].name}`,
    pre: `tower_${tower.type}_1`,
    attrid: floorAttrs(mapid),
    sp4: RECIPES[tower.name].guards,
  };
});
/** The ride tower is climbed on one map; the others' guards come to the player. */
const maps = mapContent(
  ...TOWERS.map((tower) =>
    tower.type === CampType.RideTower
      ? storey(mapOf(tower), tower.type, RECIPES[tower.name].name, ArenaMap.Stairway)
      : arena(mapOf(tower), tower.type, RECIPES[tower.name].name, ArenaMap.Boss),
  ),
);

/** Food on every floor, and a card on every tenth. */
function rewardsOf({ type, name, rank }: Tower): Record<string, string> {
  // A missing grade counts as 0, while a missing step leaves the extra goods out. This step is an
  // item of the advancement; the step in the awards below hides it and counts tens of floors.
  const { grade = 0, step, card } = RECIPES[name].system.types;
  const floors = sequence(TOWER_FLOORS, 1).map((floor) => {
    // One more on every second floor: floor 1 gives 8, floor 7 gives 8 + 3 = 11.
    const food = { tid: itemOf(grade), count: 8 + Math.floor(floor / 2) };
    const extra = step !== undefined && floor % 3 === 0 ? [{ tid: itemOf(step), count: 1 }] : [];
    return [`tower_${type}_${floor}`, prize(food, ...extra)];
  });
  // The card's number goes round: floors 10, 20 and 30 give 2, 3 and 1, then it begins again. The
  // points keep growing, 10 for each award.
  const awards = sequence(TOWER_FLOORS / AWARD_EVERY, 1).map((step) => [
    awardKey(type, step * AWARD_EVERY),
    prize({ tid: itemOf(card, 1 + (step % 3)), count: 1 }, points(10 * step)),
  ]);
  // Rewards go by the place in DEEDS, counted from 1: floor 60 is the third and gives 300 points
  // and 3 chests. The config lists the heights in the same order, so an insertion shifts the
  // rewards of the later ones.
  const deeds = DEEDS.map((_, index) => [
    deedRewardKey({ type: rank, index: index + 1 }),
    prize(points(100 * (index + 1)), { tid: SampleGoods.treasureChest, count: index + 1 }),
  ]);
  return Object.fromEntries([...floors, ...awards, ...deeds]);
}

const functions = defineFunctions(
  TOWERS.map(({ switchId, name }) => ({
    id: switchId,
    name: RECIPES[name].name,
    opens: atChapter(RECIPES[name].opensAt),
  })),
);
/**
 * fucjumpid follows the place in TOWERS and not the type, so reordering TOWERS gives the tickets
 * other jumps.
 */
const goods = defineGoods(
  TOWERS.map(({ ticket, name }, index) => ({
    tid: ticket,
    jumpid: String(ShopJump.Mystical),
    fucjumpid: TOWER_JUMP + index,
    name: `${RECIPES[name].name}扫荡令`,
    qua: 4,
    desc: `免费扫荡用完后，可凭此令再扫荡一次${RECIPES[name].name}。`,
    art: goodsIcon("scroll-unfurled", ({ ride: "cyan", blade: "red", talisman: "gold" } as const)[name], {
      mark: "扫",
    }),
  })),
);

/**
 * The sweep privilege is worth 1 from chapter 1 and 2 from VIP 2. In the strengths, a PACE of 0.7
 * puts ten floors seven chapters apart.
 */
export default defineContent(maps, functions, goods, {
  tables: {
    privilegetemp: privilegeRows(SWEEP_PRIVILEGE, 1, [
      { ...allOf(atChapter(1)), reward: 1 },
      { ...allOf(atVip(2)), reward: 2 },
    ]),
    camptemp: rowsBy("tid", camps),
    chapter_guide: guideList({
      26: { gid: GuideId.RideTower },
      33: { gid: GuideId.BladeTower },
      34: { gid: GuideId.TalismanTower },
    }),
    attrtemp: Object.assign(
      {},
      ...TOWERS.map((tower) =>
        floorPowers(mapOf(tower), TOWER_FLOORS, { from: RECIPES[tower.name].opensAt - 3, step: PACE }),
      ),
    ),
    previewtemp: Object.assign({}, ...TOWERS.map(rewardsOf)),
  },
  images: pageScenery({
    towers: ["frost", 0.55, "terrace"],
    towers_blade: ["inferno", 0.65, "pond"],
    towers_talisman: ["forest", 0.6, "hall"],
  }),
  config: Object.fromEntries(
    TOWERS.flatMap(({ type, rank }) => [
      [`glorious_deeds_condition_${rank}`, DEEDS.join("|")],
      [`CHALLENGE_SWEEP_KO_${type}`, "10,30000"],
      [
        `CHALLENGE_VIEW_${type}`,
        sequence(TOWER_FLOORS / AWARD_EVERY, 1)
          .map((step) => step * AWARD_EVERY)
          .join(),
      ],
    ]),
  ),
  texts: {
    tower_tab: "修行塔",
    ...Object.fromEntries(
      TOWERS.flatMap(({ name, title }) => [
        [`tower_${name}`, RECIPES[name].name],
        [`camp_title_${title}`, RECIPES[name].name],
      ]),
    ),
    tower_award: "通关{}层",
    tower_floor: "层数",
    tower_exchange: "兑换",
    tower_leader: "塔首：<font color=#f5c65a>{}</font><br>已登{}层",
    tower_done: "已登顶",
    campaign14: "扫荡（{}）",
  },
});
