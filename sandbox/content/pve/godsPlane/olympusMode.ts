/*
 * Draws the picture that stands for one mode on Olympus: a small temple with an emblem before it,
 * clouds at its foot and a plate bearing the name. `olympusMode` layers the parts over `rotunda`
 * and returns them under the mode's art path, so that a content module can spread the result into
 * its `files`.
 */
import type { OlympusMode } from "@/pve/godsPlane/olympusModes";
import { planeArt, TEMPLE_SIZE } from "@/pve/godsPlane/planeArt";
import { alpha, darken, mix, shades, type Tone, WHITE } from "../../art/color";
import { halo, metal, vertical } from "../../art/gradients";
import { emblem, type Subject } from "../../art/icon";
import { luckyCloud } from "../../art/ornaments";
import { type Picture, picture } from "../../art/picture";
import { raisedText } from "../../art/recipes/lettering";
import { ellipse, type Markup, path, rect, times } from "../../art/svg";
import { fitted } from "../../art/text";

/**
 * Place of the name plate and the text size handed to `fitted`.
 */
const PLATE = { top: 102, height: 26, size: 18 };

/** A round temple: steps, four columns and a dome. */
function rotunda(tone: Tone): Markup {
  const { light, base, dark } = shades(tone);
  const marble = vertical(mix(light, WHITE, 0.6), mix(base, WHITE, 0.25));
  const rim = darken(dark, 0.4);
  // These coordinates are fixed around x = 66, while the halo, emblem and plate are centred by
  // `TEMPLE_SIZE`. Changing that size means redrawing the temple as well.
  return [
    path("M26 52Q28 12 66 8Q104 12 106 52Z", { fill: metal(tone), stroke: rim }),
    rect(22, 50, 88, 8, { rx: 3, fill: marble, stroke: rim }),
    times(4, (index) => rect(27 + index * 22.6, 58, 10, 34, { fill: marble, stroke: rim })),
    rect(18, 91, 96, 8, { rx: 3, fill: marble, stroke: rim }),
  ];
}

/** The temple of a mode on Olympus with its name, as `files` of a content module. */
export function olympusMode(
  mode: OlympusMode,
  name: string,
  [subject, tone]: [Subject, Tone],
): Record<string, Picture> {
  const { light, base, dark } = shades(tone);
  const style = { size: PLATE.size, font: "heavySerif" } as const;
  const middle = TEMPLE_SIZE / 2;
  const cloud = (x: number, span: number) => luckyCloud(x, 94, span, vertical(WHITE, mix(light, WHITE, 0.5)), base);
  // The dark glow between temple and emblem dims the columns, so the gold emblem stands out even
  // on a gold temple. The name may take the plate's width less 8 units at either end.
  const drawing = picture(TEMPLE_SIZE, TEMPLE_SIZE, () => [
    ellipse(middle, 62, 66, 60, { fill: halo(light, 0.6) }),
    rotunda(tone),
    ellipse(middle, 66, 30, 30, { fill: halo(darken(dark, 0.4), 0.9) }),
    emblem(subject, middle, 62, 58, "gold"),
    cloud(24, -46),
    cloud(108, 46),
    rect(8, PLATE.top, TEMPLE_SIZE - 16, PLATE.height, {
      rx: PLATE.height / 2,
      fill: alpha(darken(dark, 0.45), 0.9),
      stroke: metal("gold"),
      strokeWidth: 1.6,
    }),
    raisedText(name, middle, PLATE.top + PLATE.height / 2, "gold", fitted(name, TEMPLE_SIZE - 32, style)),
  ]);
  return { [planeArt.mode(mode)]: drawing };
}
