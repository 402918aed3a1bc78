import { colors } from "@/widgets/theme/tokens";
import { alpha, WHITE } from "../art/color";
import { vertical } from "../art/gradients";
import { atResolution, type Picture, picture } from "../art/picture";
import { clipped, type Markup, rect } from "../art/svg";
import { landOf } from "../world/maps/lands";
import { at, dice, Loop, level, shifted } from "../world/maps/paint/brush";
import { distanceOf, type Theme } from "../world/maps/paint/landscape";

const VIEW = { width: 540, height: 540 };
/** The strips of the maps are wide panoramas. */
const SCALE = 0.62;
const LANDMARK_SCALE = 0.62;
/** Where the foot of either land's hills lies. */
const FAR_FOOT = 292;
const NEAR_FOOT = 500;
/** How far above that the foot of the peaks lies. */
const PEAKS_RISE = 60;

/** The land of a chapter, and that of a later one beyond it. */
export function roadScenery(chapter: number, laterChapter: number): Picture {
  const [near, far] = [landOf(chapter)?.theme, landOf(laterChapter)?.theme];
  if (!near || !far) throw new Error(`No land at chapter ${near ? laterChapter : chapter}`);
  const { width, height } = VIEW;
  const drawing = picture(width, height, () => [
    rect(0, 0, width, height, { fill: vertical(...far.sky) }),
    at(0, 0, width / 768, far.heavens),
    ranges(far, FAR_FOOT, 400),
    rect(0, FAR_FOOT - 60, width, 61, { fill: vertical(alpha(near.mist, 0), near.mist) }),
    rect(0, FAR_FOOT, width, height - FAR_FOOT, { fill: near.mist }),
    ranges(near, NEAR_FOOT, 120),
    meadow(near),
    rect(0, 0, width, height, { fill: vertical(alpha(WHITE, 0), alpha(colors.bar, 0.25)) }),
  ]);
  return atResolution(drawing, 1.5);
}

/** Peaks and hills, with what the land is known by before them. */
function ranges(theme: Theme, foot: number, landmarkX: number): Markup {
  const { peaks, hills } = distanceOf(theme);
  const strip = (body: string | undefined, y: number) => at(0, y, SCALE, body);
  return clipped(rect(0, 0, VIEW.width, VIEW.height, {}), [
    strip(peaks?.picture.body, foot - PEAKS_RISE - 400 * SCALE),
    rect(0, foot - PEAKS_RISE - 1, VIEW.width, PEAKS_RISE, { fill: theme.mist }),
    strip(hills?.picture.body, foot - 340 * SCALE),
    at(landmarkX, foot - 4, LANDMARK_SCALE, theme.landmark(dice(`road/${theme.name}`))),
  ]);
}

function meadow({ name, soil, hedge }: Theme): Markup {
  const loop = new Loop(VIEW.width, `road/${name}/meadow`);
  const edge = loop.curve(NEAR_FOOT, [1, 5], [3, 3]);
  return [
    loop.paint(loop.scatter(16, shifted(edge, 2), shifted(edge, 8), hedge, [0.3, 0.5])),
    loop.band(edge, level(VIEW.height), { fill: vertical(soil.light, soil.dark) }),
  ];
}
