import { halo } from "../art/gradients";
import { emblem } from "../art/icon";
import { picture } from "../art/picture";
import { circle, rect } from "../art/svg";
import { defineContent } from "../build/defineContent";

/** Solid, half-clear, soft and empty areas: whatever goes wrong with a texture's alpha shows on it. */
const testCard = picture(96, 96, () => [
  rect(0, 0, 32, 32, { fill: 0xe03020 }),
  rect(64, 0, 32, 32, { fill: 0x2040e0, fillOpacity: 0.5 }),
  circle(48, 60, 36, { fill: halo(0xffd040) }),
  emblem("broadsword", 48, 60, 48),
]);

export default defineContent({
  sheets: { texture_check: { etc: true, frames: { texture_check_card: testCard } } },
  files: { "icons/check/card.ktx": testCard, "icons/check/card.png": testCard },
});
