/*
 * Draws the inside of a hall in perspective: lattice screens at the sides, a floor with a carpet,
 * pillars and a beamed ceiling. Between the screens, above the floor, the back stays unpainted and
 * the landscape is seen. Heights hang on `floor`, while the ceiling has fixed numbers.
 */
import { alpha, darken, lighten } from "../color";
import { halo, vertical } from "../gradients";
import { circle, ellipse, type Markup, path, rect, times } from "../svg";
import { materials, PLACE_WIDTH, type Place } from "./Place";
import { lamp, pillar } from "./parts";

const PETALS = [0, 90, 180, 270];

/** A great hall of lacquered pillars, open to the mountains. */
export const hall: Place = (height, palette) => {
  const stuff = materials(palette);
  const { lacquer, gilt, tiles, wood, lamplight } = stuff;
  const [middle, floor] = [PLACE_WIDTH / 2, height * 0.6];
  // The floor has to lie below y 80, or the heights turn negative. At a height of 1000 the floor
  // is at 600 and 520 / 24 gives 21 bars. The lacquered panel comes after them and covers their
  // lowest part.
  const lattice = (left: number): Markup => [
    rect(left, 80, 92, floor - 80, { fill: vertical(alpha(lamplight, 0.5), alpha(lamplight, 0.22)) }),
    times(6, (column) => rect(left + column * 18, 80, 3, floor - 80, { fill: wood })),
    times(Math.floor((floor - 80) / 24), (row) => rect(left, 88 + row * 24, 92, 3, { fill: wood })),
    rect(left, floor - 74, 92, 74, { fill: vertical(lacquer, darken(lacquer, 0.5)) }),
    rect(left + 12, floor - 60, 68, 44, { rx: 4, fill: "none", stroke: gilt, strokeWidth: 2 }),
  ];
  const joints = times(13, (index) => {
    const across = (index - 6) * 46;
    // Both ends are multiples of the same offset, so the joints point to one vanishing point. At a
    // height of 1000 it lies near y 422. The outermost ones leave the picture before they reach
    // the bottom.
    return `M${middle + across * 0.8} ${floor}L${middle + across * 2.6} ${height}`;
  });
  // The power of 1.5 spreads the cross lines towards the viewer: for a height of 1000 they lie at
  // about 600, 636, 701, 786 and 886. The beams follow the pillars, to cover whatever of them
  // rises into the ceiling.
  return [
    [26, PLACE_WIDTH - 118].map(lattice),
    rect(0, floor, PLACE_WIDTH, height - floor, {
      fill: vertical(lighten(wood, 0.22), [0.4, wood], darken(wood, 0.5)),
    }),
    path(joints.join(""), { stroke: alpha(darken(wood, 0.6), 0.7), strokeWidth: 1.6 }),
    times(5, (row) =>
      rect(0, floor + (height - floor) * (row / 5) ** 1.5, PLACE_WIDTH, 1.6, { fill: alpha(darken(wood, 0.6), 0.7) }),
    ),
    path(`M${middle - 56} ${floor}H${middle + 56}L${middle + 172} ${height}H${middle - 172}Z`, {
      fill: vertical(lacquer, darken(lacquer, 0.45)),
    }),
    path(`M${middle - 47} ${floor}L${middle - 150} ${height}M${middle + 47} ${floor}L${middle + 150} ${height}`, {
      stroke: gilt,
      strokeWidth: 3,
    }),
    circle(middle, floor + 6, 210, { fill: halo(palette.orb, 0.25) }),
    [132, PLACE_WIDTH - 132].map((x) => pillar(x, 60, floor + 8, 30, stuff)),
    [18, PLACE_WIDTH - 18].map((x) => pillar(x, 60, floor + 62, 50, stuff)),
    // Painted beams under the ceiling, faint enough for words before them
    rect(0, 0, PLACE_WIDTH, 66, { fill: vertical(darken(wood, 0.5), darken(tiles, 0.25)) }),
    times(6, (index) => [
      path(`M${index * 90} 38l22-15h46l22 15l-22 15h-46Z`, {
        fill: darken(tiles, 0.5),
        stroke: alpha(gilt, 0.3),
        strokeWidth: 1.6,
      }),
      PETALS.map((turn) =>
        ellipse(0, -9, 4, 7, {
          fill: alpha(gilt, 0.25),
          transform: `translate(${index * 90 + 45} 38) rotate(${turn})`,
        }),
      ),
    ]),
    rect(0, 60, PLACE_WIDTH, 7, { fill: gilt }),
    times(19, (index) => path(`M${index * 30 - 12} 67h24l-5 9h-14Z`, { fill: index % 2 ? lacquer : tiles })),
    [76, PLACE_WIDTH - 76].map((x) => lamp(x, 122, 1, stuff)),
  ];
};
