/*
 * Defines the spirits' equipment: three sets of four pieces each, every set in a colour of its
 * own. It opens with the chapter of the spirits themselves, through the constant that both share.
 */
import { equipSystem } from "@/advance/enlivener/equipSystem";
import { EnlivenerJump } from "@/advance/enlivener/protocol";
import { zither, zitherCase } from "../art/emblems";
import { defineContent } from "../build/defineContent";
import { ENLIVENER_CHAPTER } from "./chapters";
import { setContent } from "./shared/setContent";

/**
 * The result of setContent is spread first, and the keys after it replace whole keys of the same
 * name instead of merging with them. Keep this in mind before adding another key here. In el_3 the
 * slots are filled by position: the level, then the font colour, then the two numbers of the
 * count, so a rewording has to keep that order.
 */
export default defineContent({
  ...setContent(equipSystem, {
    use: "用于激活、提升器灵的灵装。",
    fromChapter: ENLIVENER_CHAPTER,
    topStar: 5,
    // Their pictures stand among those of the cards.
    firstIcon: 101,
    strength: 40,
    jump: EnlivenerJump.equip,
    sets: [
      {
        name: "天音灵装",
        art: [zither, "jade"],
        pieces: [
          { name: "天音琴匣", art: [zitherCase, "jade"] },
          { name: "天音玉徽", art: ["jade-pendant", "jade"] },
          { name: "天音银弦", art: ["rope-coil", "jade"] },
          { name: "天音谱册", art: ["thread-book", "jade"] },
        ],
      },
      {
        name: "墨海灵装",
        art: ["ink-brush", "blue"],
        pieces: [
          { name: "墨海灵砚", art: ["bowl-spiral", "blue"] },
          { name: "墨海松烟", art: ["smoking-orb", "blue"] },
          { name: "墨海云笺", art: ["scroll-brush", "blue"] },
          { name: "墨海镇纸", art: ["gold-bar", "blue"] },
        ],
      },
      {
        name: "星焰灵装",
        art: ["eclipse-flare", "orange"],
        pieces: [
          { name: "星焰灯盏", art: ["asian-lantern", "orange"] },
          { name: "星焰灯芯", art: ["candle-flame", "orange"] },
          { name: "星焰宝盖", art: ["umbrella", "orange"] },
          { name: "星焰流苏", art: ["feather", "orange"] },
        ],
      },
    ],
  }),
  json: { output: { [EnlivenerJump.equip]: "器灵灵装" } },
  texts: {
    enlivener_equip: "灵装",
    enlivener_piece: "灵装部件",
    el_3: "{}级效果 <font color={}>（{}/{}）</font>",
    el_8: "当前{}级效果",
  },
});
