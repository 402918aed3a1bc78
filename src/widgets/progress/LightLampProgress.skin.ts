import { CENTER, FILL, group, image, row, skin } from "@/engine";
import { progressBar } from "../theme";

const LAMP_COUNT = 10;
/** Room for the half of a lamp that overhangs either end of the bar. */
const MARGIN = 16;
const HEIGHT = 32;

export function lampArt(isLast: boolean, lit: boolean): string {
  if (isLast) return lit ? "main_lamp_1_png" : "main_lamp_2_png";
  return lit ? "main_lamp_3_png" : "main_lamp_4_png";
}

export const lampBarSkin = skin("LightLampProgress", () => {
  const ends = { left: MARGIN, right: MARGIN };
  const lightProBar = progressBar({ ...ends, verticalCenter: 0, tone: "gold", labelled: false, slideDuration: 300 });
  const lamps = Array.from({ length: LAMP_COUNT }, (_, index) =>
    image(lampArt(index === LAMP_COUNT - 1, false), CENTER),
  );
  // Each lamp is centred on a post without width, so that lamps of any size are evenly spaced.
  const posts = lamps.map((lamp) => group({ width: 0, height: HEIGHT }, lamp));
  const lampGroup = row({ ...FILL, ...ends, justify: "between" }, ...posts);
  return {
    root: group({ width: 420, height: HEIGHT }, lightProBar, lampGroup),
    parts: { lightProBar, lampGroup, lamps },
  };
});
