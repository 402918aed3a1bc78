import { getStoryHead, heroRole } from "@/guide/story/StoryNode";
import { halo, metal, vertical } from "../../art/gradients";
import { cornerKeys } from "../../art/ornaments";
import { picture } from "../../art/picture";
import { lettering } from "../../art/recipes/lettering";
import { ellipse, path, rect } from "../../art/svg";
import { defineContent } from "../../build/defineContent";
import { OUTFITS } from "../../world/doll/wardrobe";
import { CAST, dollBust } from "./cast";

const plaque = picture(500, 210, () => [
  rect(2, 2, 496, 206, { rx: 14, fill: vertical(0x2a505e, 0x10222b), stroke: metal("gold"), strokeWidth: 3 }),
  cornerKeys(500, 210, 12, 0xd99a2b),
]);

export default defineContent({
  texts: { story_skip: "跳过", story_continue: "点击继续" },
  files: Object.fromEntries([
    ...Object.entries(CAST).map(([role, speaker]) => [getStoryHead(role), speaker.picture]),
    ...[1, 2].map((sex) => [getStoryHead(heroRole(sex)), dollBust(sex, OUTFITS[101])]),
  ]),
  sheets: {
    story: {
      frames: {
        story_pop_1: plaque,
        story_go_1: lettering("点击继续", { size: 18 }),
        story_aperture: picture(30, 12, () => ellipse(15, 6, 15, 6, { fill: halo(0xffe27a) })),
        story_arrow: picture(26, 28, () =>
          path("M8 2H18V13H25L13 27L1 13H8Z", { fill: metal("gold"), stroke: 0x5a2f08 }),
        ),
      },
    },
  },
});
