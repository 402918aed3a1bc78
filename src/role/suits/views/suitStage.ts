import { CENTER, column, type DisplayObject, FILL, group, row } from "@/engine";
import { centredPower } from "@/widgets/numbers/FightView";
import { frameMetrics, glow, pedestal, roundButton, spacing } from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { suitPicture } from "../suitArt";

export const TILE_SIZE = 90;

/** The heights of the bands below the parts: the round buttons, then the actions. */
const TOOLS_HEIGHT = 84;
const ACTIONS_HEIGHT = 122;
const PARTS_BOTTOM = TOOLS_HEIGHT + ACTIONS_HEIGHT;
const SIDE = frameMetrics.margin;
const POWER_HEIGHT = 64;
/** Where a seal beckons: between the round buttons, clear of the figure. */
export const BETWEEN_TOOLS = { horizontalCenter: 0, bottom: ACTIONS_HEIGHT - 8, scaleX: 0.8, scaleY: 0.8 } as const;

export const toolButton = (picture: string, key: string) => roundButton(suitPicture(picture), key);

/** What every suit page has round its middle: two columns of parts, the power, and round buttons on either side. */
export function suitStage(leftTools: DisplayObject[], rightTools: DisplayObject[]) {
  const side = { top: spacing.md, bottom: PARTS_BOTTOM, width: TILE_SIZE };
  const places = [
    { ...side, left: SIDE },
    { ...side, right: SIDE },
  ];
  const lights = places.map((place) => group(place));
  const columns = places.map((place) => column({ ...place, justify: "evenly" }));
  const power = centredPower({ horizontalCenter: 0, top: spacing.md });
  const tools = { bottom: ACTIONS_HEIGHT, gap: spacing.xs };
  const root = group(
    FILL,
    ...lights,
    ...columns,
    power,
    row({ ...tools, left: SIDE + 9 }, ...leftTools),
    row({ ...tools, right: SIDE + 9 }, ...rightTools),
  );
  return { root, parts: { lights, columns, power } };
}

/** What lies between the columns, and the actions along the bottom. */
export function suitPanel(middle: DisplayObject[], actions: DisplayObject[]) {
  const inset = SIDE + TILE_SIZE + spacing.sm;
  return group(
    FILL,
    column(
      { left: inset, right: inset, top: POWER_HEIGHT, bottom: PARTS_BOTTOM, gap: spacing.sm, justify: "center" },
      ...middle,
    ),
    column({ left: SIDE, right: SIDE, bottom: spacing.md, gap: spacing.sm }, ...actions),
  );
}

/** Leaves room for wings between the columns of parts. */
const FIGURE_SCALE = 0.82;

/** A figure in its suit, on a lit pedestal. */
export function suitFigureStand(height = 340) {
  const figure = new FigureView();
  const feet = group(
    { horizontalCenter: 0, bottom: 30, width: 0, height: 0, scaleX: FIGURE_SCALE, scaleY: FIGURE_SCALE },
    figure,
  );
  const base = pedestal({ horizontalCenter: 0, bottom: 0, width: 240, height: 64 });
  return { stand: group({ height }, glow({ ...CENTER, width: 300, height: 300 }), base, feet), figure };
}
