/*
 * Draws the pictures that go with a called skill: the name pictures, an animated band behind them,
 * and two busts with a flash. Each row of `TITLES` is spread into `titlePictures`, and the
 * resulting file maps are merged into one, while the band is handed over separately as a strip.
 */
import { FightEffects } from "@/battle/visuals/FightEffects";
import { skillNameImage } from "@/battle/visuals/fightArt";
import { alpha, type Tone } from "../art/color";
import { animate, swell } from "../art/effects/animate";
import { glow } from "../art/filters";
import { fadingEnds, horizontal } from "../art/gradients";
import { glint } from "../art/ornaments";
import { picture, place } from "../art/picture";
import { rect } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { standingDoll } from "../world/doll/pictures";
import { titlePictures } from "./calledSkill";

/**
 * The keys have to match the `title` values in skillShows.ts.
 */
const TITLES: [key: string, name: string, icon: string, tone: Tone][] = [
  ["skill_flame", "烈焰斩", "fire-wave", "orange"],
  ["skill_frost", "玄冰刺", "ice-spear", "cyan"],
  ["skill_thunder", "九天惊雷", "lightning-storm", "violet"],
  ["skill_swords", "万剑归宗", "sword-array", "gold"],
  ["skill_gale", "罡风卷云", "whirlwind", "jade"],
  ["skill_venom", "万毒蚀心", "poison-cloud", "green"],
  ["skill_golden", "大日金光", "sunrise", "gold"],
  ["skill_meteor", "陨星坠世", "burning-meteor", "violet"],
];

const titleBand = animate(390, 220, 4, (time) => {
  const fading = (color: number) =>
    horizontal(alpha(color, 0), [0.15, alpha(color, 0.85)], [0.6, alpha(color, 0.7)], alpha(color, 0));
  // Later shapes cover earlier ones, so the glint runs on top of the upper gold line. It moves
  // from x = -120 at time 0 to 10 at time 0.5.
  return [
    rect(-190, -30, 380, 62, { fill: fading(0x10222b) }),
    [-30, 30].map((y) => rect(-190, y, 380, 2, { fill: fading(0xf5c65a) })),
    glint(-120 + 260 * time, -29, 8 + 8 * swell(time)),
  ];
});

/** Head and shoulders, rising from a band of light as wide as the screen. */
function bust(sex: 1 | 2) {
  const fading = (color: number) => horizontal(...fadingEnds(color, 0.85, 0.3));
  const edge = (y: number) => rect(0, y, 660, 3, { fill: fading(0xf5c65a) });
  // The order matters: the doll covers the upper edge, and the lower edge is drawn across the
  // doll.
  return picture(660, 170, () => [
    rect(0, 40, 660, 130, { fill: fading(0x10222b) }),
    edge(40),
    place(standingDoll(sex, { height: 240 }), 290, 120),
    edge(167),
  ]);
}

const bustFlash = picture(180, 180, () => glow(0xffc933, 16, glint(90, 90, 70, 0xffe27a)));

export default defineContent({
  strips: { [FightEffects.SKILL_TIPS]: titleBand },
  files: {
    ...Object.assign({}, ...TITLES.map((skill) => titlePictures(...skill))),
    [skillNameImage("bust1")]: bust(1),
    [skillNameImage("bust2")]: bust(2),
    [skillNameImage("busteffect")]: bustFlash,
  },
});
