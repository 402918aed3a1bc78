/*
 * Draws a sign with a white-to-light fill and a glow over rays and a ground of the same tone, all
 * inside a gold ring.
 */
import { shades, type Tone, WHITE } from "../color";
import { glow } from "../filters";
import { vertical } from "../gradients";
import { icon, type Subject } from "../icon";
import { litGround, rays } from "../ornaments";
import { type Picture, picture, resized } from "../picture";
import { DISC_CENTRE, DISC_SIDE, disc } from "./disc";

/** A skill: a white-hot sign in a ring, on the colour of its element. */
export function skillIcon(subject: Subject, tone: Tone, size = DISC_SIDE): Picture {
  const { light, base } = shades(tone);
  const sign = () => glow(base, 4, icon(subject, DISC_CENTRE, DISC_CENTRE, 43, vertical(WHITE, light)));
  const drawing = picture(DISC_SIDE, DISC_SIDE, () =>
    disc(litGround(tone), "gold", rays(DISC_CENTRE, DISC_CENTRE, 34, base, 12), sign),
  );
  // Drawn on the disc's own side first, so another size scales ring, rays and sign together.
  return resized(drawing, size);
}
