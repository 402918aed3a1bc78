/*
 * Paints the ground on which two formations face each other, the own side below and the foe above.
 * Positions come from the formation's own stands and field size, so the rings lie where those
 * stands are. Shapes are listed from back to front: grass, the earth court, its furrows and middle
 * line, then the rings, and last the landmarks and plants, which may cover what lies beneath. A y
 * below the field's middle decides whose colour a lantern or ring takes.
 */
import { allStands, bossStand, FIELD_MIDDLE, FORMATION_FIELD, Side, type Stand } from "@/guild/formation/stands";
import { alpha, darken, lighten, WHITE } from "../../art/color";
import { halo, vertical } from "../../art/gradients";
import { atResolution, type Picture, picture } from "../../art/picture";
import { circle, ellipse, group, type Markup, path, rect, times } from "../../art/svg";
import { Loop, level } from "../../world/maps/paint/brush";
import { fence, gate, rock, stoneLantern } from "../../world/maps/paint/landmarks";
import { broadTree, bush, tuft } from "../../world/maps/paint/plants";

/**
 * The palette of one court, with colours as plain numbers. Each call can thus give the same layout
 * another look.
 */
export interface CourtStyle {
  /** The colours of the side below and of the one above. */
  sides: readonly [own: number, foe: number];
  /**
   * Light and base blend across the court, and dark draws the rim and furrows. Lanterns, gate and
   * rocks take the whole set.
   */
  earth: { light: number; base: number; dark: number };
  grass: { light: number; base: number; dark: number };
  bark: number;
  /** Whether the foes are a single creature. */
  loneFoe?: boolean;
}

/**
 * There is no right edge here: it is the field's width minus left, which keeps the court centred.
 * The 26 furrows start at y 250 and end at 900, so they fit above the bottom at 926; a shorter
 * court needs fewer.
 */
const COURT = { left: 44, top: 236, bottom: 926 };

/** Where a fighter stands, in the colour of his side. */
function ring({ x, y }: Stand, radius: number, color: number): Markup {
  // Halving the height makes the circles look flat on the ground. A radius of 44 reaches 44 to the
  // side but 22 up and down. The scale acts inside the translation, so the centre stays on the
  // stand.
  return group({ transform: `translate(${x} ${y}) scale(1 0.5)` }, [
    circle(0, 0, radius, { fill: alpha(color, 0.16), stroke: alpha(lighten(color, 0.4), 0.7), strokeWidth: 3 }),
    circle(0, 0, radius - 8, { fill: "none", stroke: alpha(color, 0.5), strokeWidth: 2 }),
  ]);
}

/** A drill ground of beaten earth, on which two sides line up face to face. */
export function paintCourt({ sides: [own, foe], earth, grass, bark, loneFoe = false }: CourtStyle): Picture {
  // The size is taken from the formation rules, so picture and stands share one coordinate system.
  const { width, height } = FORMATION_FIELD;
  const { left, top, bottom } = COURT;
  const right = width - left;
  const loop = new Loop(width, "guildWar");
  const colorAt = (y: number) => (y > FIELD_MIDDLE.y ? own : foe);
  const tree = broadTree(grass, bark);
  const posts = [300, 440, 720, 860].flatMap((y) =>
    [left + 4, right - 4].map((x) => loop.put(x, y, stoneLantern(earth, colorAt(y)))),
  );
  // With a lone foe the upper stands are dropped and only the lower ones get small rings. The
  // large boss rings are drawn for both sides in either case.
  const stands = allStands().filter(({ y }) => !loneFoe || y > FIELD_MIDDLE.y);
  const drawing = picture(width, height, () => [
    rect(0, 0, width, height, { fill: vertical(grass.dark, [0.2, grass.base], [0.8, grass.base], grass.dark) }),
    loop.paint(loop.scatter(90, level(40), level(height), tuft(grass.light, grass.dark), [0.7, 1.3])),
    rect(left - 12, top - 8, right - left + 24, bottom - top + 22, { rx: 30, fill: darken(earth.dark, 0.25) }),
    rect(left, top, right - left, bottom - top, {
      rx: 24,
      fill: vertical(
        [0, lighten(foe, 0.55)],
        [0.22, earth.base],
        [0.5, earth.light],
        [0.78, earth.base],
        [1, lighten(own, 0.55)],
      ),
    }),
    times(26, (index) =>
      path(
        `M${left + 20} ${top + 14 + index * 26}q${(right - left - 40) / 2} ${index % 2 ? 9 : -9} ${right - left - 40} 0`,
        {
          fill: "none",
          stroke: alpha(earth.dark, 0.16),
          strokeWidth: 3,
        },
      ),
    ),
    ellipse(FIELD_MIDDLE.x, FIELD_MIDDLE.y, 250, 30, { fill: halo(WHITE, 0.55) }),
    rect(left + 26, FIELD_MIDDLE.y - 2, right - left - 52, 4, { fill: alpha(WHITE, 0.7) }),
    stands.map((stand) => ring(stand, 44, colorAt(stand.y))),
    [Side.Own, Side.Foe].map((side) => ring(bossStand(side), 96, colorAt(bossStand(side).y))),
    loop.paint(
      loop.put(width / 2, top - 30, gate(foe, earth), 1.2),
      [90, 210, 430, 550].map((x) => loop.put(x, top - 4, fence(bark))),
      posts,
      [30, 610].flatMap((x) => [150, 520, 980].map((y) => loop.put(x, y, tree, 0.9))),
      [120, 260, 400, 530].map((x, index) => loop.put(x, bottom + 120 + 30 * (index % 2), bush(grass), 1.1)),
      [70, 330, 580].map((x, index) => loop.put(x, bottom + 60 + 40 * index, rock(earth, grass.base))),
    ),
  ]);
  return atResolution(drawing, 1);
}
