/*
 * Supplies what a boss in disguise needs to be seen: the worn figure, drawn as a robed doll, the
 * shed figure, a fox with a halo, and the land for the fight after that. Figures and land are
 * stored under the ids in Disguise, which the battle rules share.
 */
import { Disguise } from "@/battle/room/rules";
import { Sex } from "@/core/utils/StringConst";
import { defineContent } from "../build/defineContent";
import { MASTERS_ROBE } from "../guide/story/cast";
import type { Creature } from "../world/creatures/motion";
import { STANDING_MOTIONS } from "../world/creatures/motion";
import { creatureMapSheets } from "../world/creatures/recipes";
import { haloed } from "../world/creatures/regalia";
import { BOSSES } from "../world/creatures/roster";
import { body, dollOf } from "../world/doll/body";
import { AT_EASE, THREE_QUARTERS } from "../world/doll/poses";
import { joinSheets } from "../world/figureSheets";
import { chapterMap } from "../world/maps/chapterMaps";
import { LANDS } from "../world/maps/lands";
import { ChapterMap } from "../world/maps/mapIds";

// In the snow the nine-tailed fox waits as the hero's master. Found out, she takes the fight up among the stars.

const MASTER_SCALE = 1.4;
const FOX_SCALE = 2.3;

const master: Creature = {
  height: 130,
  face: [4, -92],
  brow: [0, -122],
  // The phase comes after the pose in the spread, so the motion sets it and the doll moves.
  draw: ({ phase }) => body(dollOf(MASTERS_ROBE, Sex.GIRL), THREE_QUARTERS, { ...AT_EASE, phase }),
};

/**
 * Copies the star sea's map under its own id; `mapId` must follow the spread to replace the old
 * one. If no land matched, no map file would be made.
 */
const skies = LANDS.filter(({ mapId }) => mapId === ChapterMap.StarSea).map((land) => ({
  ...chapterMap(land).data,
  mapId: Disguise.land,
}));

export default defineContent({
  animations: joinSheets(
    creatureMapSheets(Disguise.worn, master, MASTER_SCALE, STANDING_MOTIONS),
    creatureMapSheets(Disguise.shed, haloed(BOSSES.trueFox.creature, 0x8fe0ff), FOX_SCALE, STANDING_MOTIONS),
  ),
  jsonFiles: Object.fromEntries(
    skies.flatMap((sky) => ["map", "map_pc"].map((folder) => [`${folder}/${Disguise.land}.json`, sky])),
  ),
});
