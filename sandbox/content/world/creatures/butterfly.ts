import type { Picture } from "../../art/picture";
import { ellipse } from "../../art/svg";
import { spreadWings } from "../doll/wings";
import { onCanvas } from "../figureSheets";
import { at, INK, inked, line, paired } from "../inking";

/** It lives for a dream, and has no feet to stand on. */
export const butterfly = (color: number, accent: number): Picture =>
  onCanvas(
    { side: 52, above: 52, below: 52 },
    1,
    at(
      { scale: 0.7 },
      spreadWings({ shape: "butterfly", color, accent }),
      paired(line("M1-8Q4-26 12-32", INK, 2)),
      ellipse(0, 14, 6, 24, inked(0x6a4c9c)),
    ),
  );
