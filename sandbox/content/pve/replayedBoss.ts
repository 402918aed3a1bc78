/*
 * Sets up the rematch against the ruler of each land: one arena for each ruler, the prize, the
 * texts and a looping rockfall. The rockfall is drawn frame by frame from the time alone. Sizes,
 * places and outlines come from fixed formulas on the stone's index, so a stone keeps its shape
 * from frame to frame.
 */
import { REPLAY_PRIZE, REPLAY_SCENE } from "@/pve/boss/protocol";
import { FLIGHT_WORDS, ROCKFALL } from "@/pve/boss/replay/rockfall";
import { darken, lighten } from "../art/color";
import { animate } from "../art/effects/animate";
import { vertical } from "../art/gradients";
import { group, polygon, times } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { SampleGoods } from "../core/goods/sampleGoods";
import { gold, prize } from "../guide/daily/prizes";
import { effectSheets } from "../widgets/effects/effectSheets";
import { arena } from "../world/maps/arenas";
import { mapContent } from "../world/maps/mapContent";
import { ArenaMap } from "../world/maps/mapIds";
import { CHAPTERS, chapterBoss } from "./chapterBosses";
import { CHAPTERS_PER_LAND } from "./world";

const SIZE = { width: 420, height: 460 };
const ROCK = 0x6f6a72;
const ROCKS = 9;
const CORNERS = 7;

/** Each stone falls through the whole picture once a loop, so that the last frame leads into the first. */
const rockfall = animate(SIZE.width, SIZE.height, 16, (time) =>
  times(ROCKS, (index) => {
    // Steps of 5 in 9 give nine different, evenly spread starts, since 5 and 9 share no divisor;
    // stones 0, 1 and 2 start at 0, 5/9 and 1/9.
    const fallen = (time + (index * 5) / ROCKS) % 1;
    // Between 10 and 24 for these nine stones; stone 3 gets 10 + 21 % 16 = 15.
    const radius = 10 + ((index * 7) % 16);
    const x = SIZE.width * (((index * 0.37) % 1) - 0.5) * 0.9;
    // Measured from the middle. A stone of radius 20 runs from -250 to 250 in a picture that ends
    // at 230, so its centre is outside when it jumps back to the top.
    const y = (fallen - 0.5) * (SIZE.height + 2 * radius);
    const outline = times(CORNERS, (corner) => {
      const angle = (2 * Math.PI * corner) / CORNERS;
      // Varies from 0.8 to 1.1 of the radius, which makes the outline jagged.
      const reach = radius * (0.8 + 0.1 * ((corner * 3 + index) % 4));
      return [reach * Math.cos(angle), reach * Math.sin(angle)] as const;
    });
    const fill = vertical(lighten(ROCK, 0.35), ROCK, darken(ROCK, 0.4));
    // Half a turn for a whole fall. The leap back to the starting angle comes at the same moment
    // as the jump to the top.
    const turned = Math.round(fallen * 180 + index * 40);
    return group({ transform: `translate(${x} ${y}) rotate(${turned})` }, polygon(outline, { fill }));
  }),
);

/** The ruler of each land has a place of his own, where he waits for whoever has beaten him. */
const maps = mapContent(
  ...times(CHAPTERS / CHAPTERS_PER_LAND, (index) => {
    // Picks the last chapter of a land: index 0 gives chapter CHAPTERS_PER_LAND. The arenas share
    // REPLAY_SCENE and differ by id and name.
    const { id, name } = chapterBoss((index + 1) * CHAPTERS_PER_LAND);
    return arena(id, REPLAY_SCENE, name, ArenaMap.Boss);
  }),
);

export default defineContent(maps, {
  tables: { previewtemp: { [REPLAY_PRIZE]: prize(gold(20_000), { tid: SampleGoods.travelChest, count: 1 }) } },
  texts: {
    replay_boss: "再战{}（每日首胜有赏）",
  },
  staticData: { MAP_CHAT_POP: { [FLIGHT_WORDS]: ["山要塌了，快走！"] } },
  animations: effectSheets({ [ROCKFALL]: rockfall }),
});
