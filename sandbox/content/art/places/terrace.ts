/*
 * Paints a paved terrace with a gateway and a rail at its far edge, and clouds behind them.
 * `edge`, at 0.6 of the height, is the line that the gateway, rail and paving are measured from.
 * The scene is layered from the clouds forward, and the paving comes after rail and gateway so
 * that it overlaps their feet. The round pattern is drawn as seen from above and then flattened.
 */
import { alpha, darken, lighten } from "../color";
import { halo, horizontal, radial, vertical } from "../gradients";
import { luckyCloud } from "../ornaments";
import { circle, ellipse, group, type Markup, path, rect, times } from "../svg";
import { TRIGRAMS } from "../trigrams";
import { materials, PLACE_WIDTH, type Place } from "./Place";
import { balustrade, eaves, lamp } from "./parts";

/** A round terrace above the clouds, behind a memorial gateway. */
export const terrace: Place = (height, palette) => {
  const stuff = materials(palette);
  const { stone, lacquer, gilt, tiles } = stuff;
  const [middle, edge] = [PLACE_WIDTH / 2, height * 0.6];
  const billow = vertical(lighten(palette.horizon, 0.35), alpha(palette.horizon, 0.75));
  // `top` is where the post begins; its foot is fixed, so a smaller `top` only makes it taller.
  const post = (x: number, top: number): Markup => [
    rect(x - 9, top, 18, edge + 8 - top, { fill: horizontal(darken(lacquer, 0.5), lighten(lacquer, 0.15), lacquer) }),
    rect(x - 15, edge - 20, 30, 32, { rx: 3, fill: horizontal(stone.dark, stone.light, stone.base) }),
  ];
  // Two low posts outside and two tall ones inside. The side beams and lamps are centred at 137,
  // midway between 98 and 176, and `side` mirrors them.
  const gate: Markup = [
    [-176, 176].map((across) => post(middle + across, edge - 190)),
    [-98, 98].map((across) => post(middle + across, edge - 268)),
    [-1, 1].map((side) => [
      rect(middle + side * 137 - 46, edge - 188, 92, 20, { fill: darken(tiles, 0.3), stroke: gilt, strokeWidth: 1.6 }),
      eaves(middle + side * 142, edge - 188, 76, 38, stuff),
    ]),
    rect(middle - 106, edge - 266, 212, 24, { fill: darken(tiles, 0.3), stroke: gilt, strokeWidth: 1.6 }),
    times(5, (index) => circle(middle + (index - 2) * 40, edge - 254, 6, { fill: gilt })),
    eaves(middle, edge - 266, 152, 54, stuff),
    lamp(middle - 137, edge - 162, 0.7, stuff),
    lamp(middle + 137, edge - 162, 0.7, stuff),
  ];
  // Must stay close to the upper edge of the paving below, which is a separate curve. Both are at
  // `edge + 16` on the sides and `edge + 2` in the middle; changing one alone would lift the rail
  // off the floor or sink it.
  const rim = (x: number) => edge + 16 - 14 * Math.sin((x / PLACE_WIDTH) * Math.PI);
  // The scale of .34 in height turns the circles into ellipses, so the pattern seems to lie on the
  // ground. Rings and signs can therefore be laid out with plain radii and turns of 45 degrees.
  return [
    [-10, 160, 330, 520].map((x, index) =>
      luckyCloud(x, edge - 16 - 18 * (index % 2), 250, billow, alpha(palette.horizon, 0.5)),
    ),
    balustrade(-10, PLACE_WIDTH + 10, rim, stuff, 42),
    gate,
    path(`M0 ${edge + 16}Q${middle} ${edge - 12} ${PLACE_WIDTH} ${edge + 16}V${height}H0Z`, {
      fill: vertical(stone.light, [0.3, stone.base], stone.dark),
    }),
    group({ transform: `translate(${middle} ${edge + (height - edge) * 0.5}) scale(1 .34)` }, [
      circle(0, 0, 330, { fill: radial(alpha(stone.light, 0.7), alpha(stone.base, 0.15)) }),
      [328, 300, 196, 110].map((radius) =>
        circle(0, 0, radius, { fill: "none", stroke: alpha(gilt, 0.75), strokeWidth: 5 }),
      ),
      TRIGRAMS.map(([, lines], index) =>
        group(
          { transform: `rotate(${index * 45})` },
          lines.map((isWhole, row) => {
            // Row 0 lies outermost. Rows 0 to 2 start at -278, -254 and -230, between the rings of
            // 300 and 196.
            const y = row * 24 - 278;
            // A broken line is a whole bar with a patch of stone over its middle, which leaves two
            // pieces of 31. The patch is 3 taller on each side so that no gilt shows at its edges.
            return [
              rect(-40, y, 80, 10, { fill: alpha(gilt, 0.7) }),
              !isWhole && rect(-9, y - 3, 18, 16, { fill: stone.base }),
            ];
          }),
        ),
      ),
      path("M0-104A104 104 0 0 1 0 104A52 52 0 0 1 0 0A52 52 0 0 0 0-104Z", { fill: alpha(stone.dark, 0.75) }),
    ]),
    ellipse(middle, edge + 60, 260, 60, { fill: halo(palette.orb, 0.3) }),
  ];
};
