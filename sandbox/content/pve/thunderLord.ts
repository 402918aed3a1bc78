/*
 * Builds the thunder boss as a jointed skeleton and registers it under his model's path. Pictures
 * of body, drum, bolt and cloud become limbs, the limbs form a rig, and two animations move them:
 * a loop of 2400 ms and an entrance of 900 ms. Track names must match limb names, since that is
 * how a movement finds its limb. Heights are negative because y grows downwards from where he
 * stands.
 */
import { SKELETAL_MODEL } from "@/battle/room/rules";
import { PathConst } from "@/core/resources/PathConst";
import type { Key } from "@/engine/skeleton/format";
import { WHITE } from "../art/color";
import { glow } from "../art/filters";
import { emblem } from "../art/icon";
import { luckyCloud } from "../art/ornaments";
import { type Picture, picture, place } from "../art/picture";
import { type Limb, rig, spin, swing, through } from "../art/rig";
import { path, polar, times } from "../art/svg";
import { SampleBuff } from "../battle/sampleSkills";
import { defineContent } from "../build/defineContent";
import { sunburst } from "../widgets/effects/ornaments";
import { creatureStill } from "../world/creatures/recipes";
import { BOSSES } from "../world/creatures/roster";

/** The king among the clouds. He stands on the map as a skeleton, within a ring of drums. */
export const THUNDER_LORD = BOSSES.thunderCloud;
export const thunderLordTraits = { restype: SKELETAL_MODEL, buffs: [SampleBuff.stormArmour] };

const { creature, scale, model } = THUNDER_LORD;
const DRUMS = 6;
const RING = 128;
/**
 * A little above his middle, where the light and the ring of drums are centred: a creature 100
 * high at scale 1 has it at y -62.
 */
const HEART = -0.62 * creature.height * scale;
const IDLE_MS = 2400;
const SHOW_MS = 900;

function body(): Picture {
  const still = creatureStill(creature);
  const [width, height] = [still.width * scale, still.height * scale];
  return picture(width, height, () => place(still, width / 2, height / 2, scale));
}

const drum = picture(56, 56, () => glow(0xffe03c, 8, emblem("drum", 28, 28, 44, "red")));
const bolt = picture(70, 120, () =>
  glow(0x9fc4ff, 10, path("M40 4L16 62H34L22 116L58 48H38L52 4Z", { fill: WHITE, stroke: 0xffe03c, strokeWidth: 2 })),
);
const wisp = picture(150, 70, () => luckyCloud(75, 38, 130, 0x8fa3d4, 0x3d4a7c));

const drums = Object.fromEntries(
  times(DRUMS, (index): [string, Limb<string>] => {
    const [x, y] = polar(0, 0, RING, (360 / DRUMS) * index);
    return [`drum${index}`, { parent: "ring", picture: drum, x, y }];
  }),
);

/**
 * Two flickers within 300 ms: for 500 the bolt is dark until then, full at 540, faint at 610,
 * bright again at 660 and gone at 800. The start must stay below IDLE_MS - 300, or the keys are no
 * longer in order of time.
 */
const flash = (at: number): Key[] => [
  [0, 0],
  [at, 0, "step"],
  [at + 40, 1],
  [at + 110, 0.2],
  [at + 160, 0.9],
  [at + 300, 0],
  [IDLE_MS, 0],
];

/**
 * The bolts rest at alpha 0, which keeps them unseen during the entrance, where no track touches
 * them. The body is lifted by half its height so that its feet come to y 0.
 */
const limbs: Record<string, Limb<string>> = {
  light: { picture: sunburst("blue", 380), blend: "add", alpha: 0.6, y: HEART },
  ring: { y: HEART },
  ...drums,
  leftBolt: { picture: bolt, x: -74, y: -34, alpha: 0 },
  rightBolt: { picture: bolt, x: 82, y: -40, alpha: 0, scaleX: -1 },
  // He looks at whoever comes from the left.
  body: { picture: body(), y: (-creature.height * scale) / 2, scaleX: -1 },
  leftWisp: { picture: wisp, x: -70, y: -14 },
  rightWisp: { picture: wisp, x: 74, y: -4, scaleX: -1 },
};

/**
 * In one loop the ring turns by 60 degrees, so each drum ends on its neighbour's spot and the
 * restart finds the same six places filled. On entering, the body falls from -260, dips to 8 and
 * settles at 0, already opaque at the dip.
 */
const thunderLord = rig([-170, -300, 340, 310], limbs, {
  s: {
    duration: IDLE_MS,
    tracks: {
      light: { rotation: spin(IDLE_MS, 360 / 14) },
      ring: { rotation: spin(IDLE_MS, 360 / DRUMS) },
      body: { y: swing(IDLE_MS, 5), scaleY: through(IDLE_MS, 1, 1.03, 1) },
      leftWisp: { x: swing(IDLE_MS, 9) },
      rightWisp: { x: swing(IDLE_MS, -9) },
      leftBolt: { alpha: flash(500) },
      rightBolt: { alpha: flash(1500) },
    },
  },
  show: {
    duration: SHOW_MS,
    tracks: {
      light: { scaleX: through(SHOW_MS, 0, 1.5, 1), scaleY: through(SHOW_MS, 0, 1.5, 1) },
      ring: { rotation: spin(SHOW_MS), scaleX: through(SHOW_MS, 0.1, 1), scaleY: through(SHOW_MS, 0.1, 1) },
      body: { y: through(SHOW_MS, -260, 8, 0), alpha: through(SHOW_MS, 0, 1, 1) },
    },
  },
});

export default defineContent({ skeletons: { [PathConst.PATH_BONES_MAP + model]: thunderLord } });
