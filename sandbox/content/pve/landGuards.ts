import { LANDS } from "../world/maps/lands";
import { ChapterMap } from "../world/maps/mapIds";

const landsByChapter = LANDS.flatMap(({ mapId, chapters }) => chapters.split(" ").map(() => mapId));

/** How many chapters come before a land. A camp with this as its `sp4` is guarded by the bosses of that land. */
export const guardsOf = (land: keyof typeof ChapterMap): number => landsByChapter.indexOf(ChapterMap[land]);
