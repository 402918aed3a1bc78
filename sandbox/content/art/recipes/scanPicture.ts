import { WHITE } from "../color";
import { type Picture, picture } from "../picture";
import { CODE_SIDE, scanCode } from "../scanCode";
import { group, type Markup, path, rect } from "../svg";

const SIDE = 232;
const MODULE = 7;
const MARGIN = (SIDE - CODE_SIDE * MODULE) / 2;
const CREST = 50;

/** A code that says up to eight characters to whoever scans it. The crest is drawn about the origin, 46 wide. */
export function scanPicture(words: string, ink: number, crest: Markup): Picture {
  return picture(SIDE, SIDE, () => {
    const squares = scanCode(words).flatMap((line, row) =>
      line.map((isDark, column) => (isDark ? `M${column} ${row}h1v1h-1z` : "")),
    );
    return [
      rect(0, 0, SIDE, SIDE, { rx: 12, fill: WHITE }),
      path(squares.join(""), {
        fill: ink,
        shapeRendering: "crispEdges",
        transform: `translate(${MARGIN} ${MARGIN}) scale(${MODULE})`,
      }),
      rect((SIDE - CREST) / 2, (SIDE - CREST) / 2, CREST, CREST, { rx: 8, fill: WHITE }),
      group({ transform: `translate(${SIDE / 2} ${SIDE / 2})` }, crest),
    ];
  });
}
