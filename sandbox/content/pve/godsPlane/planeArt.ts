/*
 * Draws the map of the gods plane: `isle` paints one area with its emblem and name, and `planeSky`
 * the tall background they float on. The isle is laid out in fixed coordinates and takes its
 * colours from one tone, whereas the sky mostly scales with the size it is given.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { alpha, darken, mix, shades, type Tone, WHITE } from "../../art/color";
import { halo, metal, vertical } from "../../art/gradients";
import { emblem, type Subject } from "../../art/icon";
import { glints, luckyCloud, rays } from "../../art/ornaments";
import { atResolution, type Picture, picture } from "../../art/picture";
import { raisedText } from "../../art/recipes/lettering";
import { pagoda, peak, pine } from "../../art/scenery";
import { seeded } from "../../art/seeded";
import { circle, ellipse, type Markup, path, rect, times } from "../../art/svg";

/**
 * The shapes inside `isle` are placed for this size and do not scale with it.
 */
const ISLE = 240;

/** An area of the plane: an isle in the sky with its emblem and name. */
export function isle(name: string, subject: Subject, tone: Tone): Picture {
  const { light, base, dark } = shades(tone);
  // Half slate, so the rock stays stony while still hinting at the area's tone.
  const rock = mix(dark, 0x3a4660, 0.5);
  const cloud = (x: number, y: number, span: number) =>
    luckyCloud(x, y, span, vertical(WHITE, mix(light, WHITE, 0.55)), mix(base, WHITE, 0.3));
  // The two peaks get different seeds, the name and the name with a 2, and the dark halo before
  // the emblem sets it off from them.
  return picture(ISLE, ISLE, () => [
    ellipse(120, 96, 112, 92, { fill: halo(light, 0.55) }),
    path("M24 138L58 176L78 172L116 222L150 178L176 182L216 138Z", { fill: vertical(mix(rock, WHITE, 0.15), rock) }),
    path("M58 176L78 172L116 222L104 150Z", { fill: darken(rock, 0.3), opacity: 0.5 }),
    peak(72, 140, 108, 92, { color: mix(base, rock, 0.55), mist: mix(light, base, 0.5), seed: name }),
    peak(176, 140, 84, 62, { color: mix(base, rock, 0.4), mist: mix(light, base, 0.5), seed: `${name}2` }),
    ellipse(120, 138, 98, 20, { fill: vertical(mix(light, 0x9fd68a, 0.4), base), stroke: dark }),
    pagoda(186, 136, 70, darken(dark, 0.2)),
    pine(40, 138, 44, darken(dark, 0.35)),
    circle(118, 84, 52, { fill: halo(darken(dark, 0.5), 0.75) }),
    emblem(subject, 118, 82, 84, tone),
    cloud(34, 156, -66),
    cloud(206, 160, 70),
    rect(52, 184, 136, 34, { rx: 17, fill: alpha(darken(dark, 0.5), 0.92), stroke: metal("gold"), strokeWidth: 2 }),
    raisedText(name, 120, 201, "gold", { size: 22, font: "heavySerif", spacing: 2 }),
  ]);
}

/** The sky that the areas climb through: from the mists of the mortal world to the stars. */
export function planeSky(width: number, height: number): Record<string, Picture> {
  const random = seeded("gods plane");
  // Clouds go down the sky in 26 even steps with up to 40 units of jitter, and thicken as they
  // descend: the top alpha is 0.2 at depth 0, 0.45 halfway and 0.7 at the bottom. In a sky lower
  // than 1040 units the jitter could push `depth` past 1.
  const clouds = times(26, (index): Markup => {
    const y = (index / 26) * height + 40 * random();
    const depth = y / height;
    const span = (70 + 110 * random()) * (random() < 0.5 ? 1 : -1);
    const fill = vertical(alpha(WHITE, 0.2 + 0.5 * depth), alpha(mix(0x9a7cd8, 0xffe2b8, depth), 0.1 + 0.3 * depth));
    return luckyCloud(width * random(), y, span, fill, alpha(WHITE, 0.25));
  });
  // The dotted trail has fixed coordinates and does not follow `width` or `height`. Its dashes are
  // only 0.1 long, so the round caps turn them into dots 7 wide, one every 18.1 units.
  const sky = picture(width, height, () => [
    rect(0, 0, width, height, {
      fill: vertical(0x0c0a2c, [0.25, 0x2c1e64], [0.5, 0x5c4aa8], [0.75, 0xb8789c], [1, 0xf2b878]),
    }),
    rays(width * 0.5, -60, height * 0.6, 0xffe8b0, 18),
    glints(width, height * 0.6, 90, 0xfff0c8, "plane stars"),
    path("M340 1120Q120 1010 136 805Q150 660 350 500Q420 330 160 180", {
      fill: "none",
      stroke: alpha(0xfff2c4, 0.75),
      strokeWidth: 7,
      strokeLinecap: "round",
      strokeDasharray: "0.1 18",
    }),
    clouds,
  ]);
  return { [sceneryName("gods_plane").replace(/_jpg$/, ".jpg")]: atResolution(sky, 1) };
}
