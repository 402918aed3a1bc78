import type { CampRewards } from "@/activity/editions/rules";
import { sequence } from "@/core/utils/lists";
import type { CampTemp } from "@/pve/campaign/camps";
import { type Content, rowsBy } from "../build/defineContent";
import { privilegeRows } from "../core/privilegeRows";
import { floorAttrs, floorPowers } from "../pve/floorPowers";
import { arena } from "../world/maps/arenas";
import { mapContent } from "../world/maps/mapContent";
import { ArenaMap } from "../world/maps/mapIds";

const GUARDS_PER_EDITION = 5;

export interface EditionCampsRecipe {
  type: number;
  /** The maps' ids follow one another from this one on. */
  firstMap: number;
  /** The camp of each edition. */
  names: readonly string[];
  floors: number;
  /** The chapter whose players are a match for the first floor, and how much later each further one suits them. */
  power: { from: number; step: number };
  /** The first camp begins so many guards later than the usual ones, and each further edition five more. */
  guardsLater?: number;
  /** Who has this VIP grade sweeps every floor. */
  sweepingVip: number;
  rewards: CampRewards;
  /** Goods texts: of each floor, and of those with a great reward besides. */
  goods(floor: number): string;
  boxes: Readonly<Record<number, string>>;
}

/** The camps of an event that comes back in editions, with their maps and rewards. */
export function defineEditionCamps(recipe: EditionCampsRecipe) {
  const { type, floors, rewards, boxes } = recipe;
  const camps = recipe.names.map((name, index): CampTemp => {
    const mapid = recipe.firstMap + index;
    return {
      tid: mapid,
      mapid,
      type,
      name,
      chapter: index + 1,
      sp2: floors,
      sp3: recipe.sweepingVip,
      sp4: (recipe.guardsLater ?? 0) + GUARDS_PER_EDITION * index,
      attrid: floorAttrs(mapid),
    };
  });
  const boxRows = Object.entries(boxes).map(([floor, goods]) => ({ condictionValue: Number(floor), p5: goods }));
  const maps = mapContent(...camps.map(({ mapid, name }) => arena(mapid, type, name, ArenaMap.Boss)));
  return {
    ...maps,
    tables: {
      ...maps.tables,
      camptemp: rowsBy("tid", camps),
      attrtemp: Object.assign({}, ...camps.map(({ mapid }) => floorPowers(mapid, floors, recipe.power))),
      previewtemp: Object.fromEntries(
        sequence(floors, 1).map((floor) => [`${rewards.preKey}${floor}`, recipe.goods(floor)]),
      ),
      privilegetemp: Object.assign(
        {},
        ...camps.map(({ chapter = 1 }) => privilegeRows(rewards.boxType, chapter, boxRows)),
      ),
    },
  } satisfies Content;
}
