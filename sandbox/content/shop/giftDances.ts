/*
 * Draws looping ornaments for gift offers: eight small emblems circling a centre, with a ring of
 * glints turning the other way. giftDance works out the places, the pictures and the tracks from a
 * list of subjects and a tone, and hands them to rig as one skeleton. The export registers three
 * such skeletons under the names that IconManager gives for their figures.
 */
import { IconManager } from "@/core/resources/IconManager";
import { BonesData } from "@/widgets/bones/BonesData";
import { shades, type Tone } from "../art/color";
import { glow } from "../art/filters";
import { emblem, type Subject } from "../art/icon";
import { picture } from "../art/picture";
import { rig, spin, swing } from "../art/rig";
import { polar } from "../art/svg";
import { defineContent, type SkeletonRecipe } from "../build/defineContent";
import { glintRing } from "../widgets/effects/ornaments";

/**
 * One full turn, shared by the wheel, the dancers and the glints, so that they all come back to
 * their start together when the loop ends.
 */
const TURN_MS = 18_000;
const DANCERS = 8;
const RADIUS = 118;
const SIZE = 46;

/** Things that float round the best goods of an offer, and a ring of glints against them. */
function giftDance(subjects: readonly Subject[], tone: Tone): SkeletonRecipe {
  // Eight places lie 45 degrees apart on the circle, measured from the wheel's own centre because
  // the dancers are its children.
  const places = Array.from({ length: DANCERS }, (_, index) => polar(0, 0, RADIUS, (index * 360) / DANCERS));
  const dancers = places.map(([x, y], index) => {
    // Subjects repeat round the ring: with three of them the order is 0, 1, 2, 0, 1, 2, 0, 1. An
    // empty list makes the index NaN, and the present is drawn instead.
    const subject = subjects[index % subjects.length] ?? "present";
    return [
      `dancer${index}`,
      {
        parent: "wheel",
        x,
        y,
        picture: picture(SIZE, SIZE, () =>
          glow(shades(tone).light, 2, emblem(subject, SIZE / 2, SIZE / 2, SIZE * 0.8, "gold")),
        ),
      },
    ] as const;
  });
  // The wheel carries the dancers round, which would also tip them over. Turning each one back by
  // 360 degrees in the same time keeps it upright. The last argument of swing cycles through 4, 5
  // and 6, so neighbours do not pulse in step.
  const upright = dancers.map(([name], index) => {
    const bob = swing(TURN_MS, 0.12, 0.9, 4 + (index % 3));
    return [name, { rotation: spin(TURN_MS, -360), scaleX: bob, scaleY: bob }] as const;
  });
  return rig<string>(
    [-150, -140, 300, 280],
    {
      glints: { picture: glintRing(tone, 270), blend: "add" },
      wheel: {},
      ...Object.fromEntries(dancers),
    },
    {
      s: {
        duration: TURN_MS,
        tracks: {
          wheel: { rotation: spin(TURN_MS) },
          glints: { rotation: spin(TURN_MS, -360), alpha: swing(TURN_MS, 0.3, 0.6, 6) },
          ...Object.fromEntries(upright),
        },
      },
    },
  );
}

/** The second, for an offer that names no dance of its own, is also that of treasures. */
export const PET_DANCE = "directbuygift_pet";

export default defineContent({
  skeletons: {
    [IconManager.getBonesFigure(PET_DANCE)]: { ...giftDance(["paw-print", "hearts"], "pink"), resolution: 1.5 },
    [IconManager.getBonesFigure(BonesData.PUSH_PACK)]: {
      ...giftDance(["open-treasure-chest", "gems", "two-coins"], "jade"),
      resolution: 1.5,
    },
    [IconManager.getBonesFigure(BonesData.DIRECTBUY_BONESRC)]: {
      ...giftDance(["present", "two-coins", "gems"], "gold"),
      resolution: 1.5,
    },
  },
});
