/*
 * Draws a girl standing in a pink lotus: one petal shape, repeated at mirrored angles, makes a
 * tall ring behind her and a short ring in front, so that she seems to stand inside the flower.
 */
import { Sex } from "@/core/utils/StringConst";
import { darken, mix, WHITE } from "../art/color";
import { vertical } from "../art/gradients";
import type { Picture } from "../art/picture";
import { type Markup, path } from "../art/svg";
import { body, dollOf } from "../world/doll/body";
import type { Outfit } from "../world/doll/Outfit";
import { AT_EASE, THREE_QUARTERS } from "../world/doll/poses";
import { onCanvas } from "../world/figureSheets";
import { at } from "../world/inking";

const BLOOM = 0xf58ab8;
const OUTFIT: Outfit = {
  robe: 0xfdf0f6,
  trim: 0xe0789a,
  sash: 0x4fb89a,
  hair: 0x4a3450,
  eyes: 0xc45a86,
  headdress: { shape: "lotus", color: 0xffa8cc, accent: 0x4fb89a },
};

/**
 * The path is 34 units tall, so a scale of `length / 34` makes a petal `length` long; 42 gives
 * about 1.24. Later petals cover earlier ones, which is why turn 0 ends the front ring.
 */
const petals = (turns: readonly number[], length: number): Markup =>
  turns.map((turn) =>
    at(
      { y: 14, turn, scale: length / 34 },
      path("M0 0Q-14-16 0-34Q14-16 0 0Z", {
        fill: vertical(BLOOM, mix(BLOOM, WHITE, 0.75)),
        stroke: darken(BLOOM, 0.45),
        strokeWidth: 1,
      }),
    ),
  );

/** The maiden of the jade pool's spring, on her flower. */
export const lotusMaiden: Picture = onCanvas({ side: 84, above: 144, below: 26 }, 1, () => [
  petals([-86, 86, -62, 62, -38, 38], 74),
  body(dollOf(OUTFIT, Sex.GIRL), THREE_QUARTERS, AT_EASE),
  petals([-78, 78, -52, 52, -26, 26, 0], 42),
]);
