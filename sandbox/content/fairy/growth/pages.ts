/*
 * Draws the frames of one sprite sheet and supplies a few texts beside it. The small marks come in
 * a lit and a dull form, either as a pearl or as an emblem. The card frames are made from a list
 * of qualities and spread in among the fixed names.
 */
import { UIConst } from "@/core/ui/UIConst";
import { shades, type Tone } from "../../art/color";
import { greyed } from "../../art/filters";
import { halo, radial } from "../../art/gradients";
import { emblem } from "../../art/icon";
import { glint } from "../../art/ornaments";
import { type Picture, picture } from "../../art/picture";
import { cardFrame } from "../../art/recipes/card";
import { circle } from "../../art/svg";
import { defineContent } from "../../build/defineContent";

const STAR = 32;
/**
 * The body cards in `tenBodies.ts` are drawn at this same size, so change both together.
 */
const [CARD_WIDTH, CARD_HEIGHT] = [104, 132];
/**
 * Each number becomes part of a frame's name: 4 gives `ff_card_s_4`. A quality outside this list
 * has no frame in the sheet.
 */
const QUALITIES = [4, 5, 6, 7];

/** What counts the grades of a step, in place of stars. */
const lit = (sign: string, tone: Tone): Picture =>
  picture(STAR, STAR, () => emblem(sign, STAR / 2, STAR / 2, 30, tone));
const unlit = (sign: string): Picture => picture(STAR, STAR, () => greyed(emblem(sign, STAR / 2, STAR / 2, 30, "ink")));

/** A dragon's pearl. */
function pearl(tone: Tone): Picture {
  // The halo fills the picture to radius 16, while the pearl ends at 11.7 with half its stroke,
  // which leaves a rim for the glow.
  const { light, base, dark } = shades(tone);
  const middle = STAR / 2;
  return picture(STAR, STAR, () => [
    circle(middle, middle, middle, { fill: halo(base, 0.8) }),
    circle(middle, middle, 11, { fill: radial(light, [0.6, base], dark), stroke: light, strokeWidth: 1.4 }),
    glint(middle - 4, middle - 4, 5, light),
  ]);
}

export default defineContent({
  sheets: {
    findfairy: {
      group: UIConst.FIND_FAIRY_PRI,
      frames: {
        ff_dragon_light: pearl("gold"),
        ff_dragon_gray: pearl("ink"),
        ff_body_light: lit("lotus-flower", "pink"),
        ff_body_gray: unlit("lotus-flower"),
        ...Object.fromEntries(
          QUALITIES.map((quality) => [`ff_card_s_${quality}`, cardFrame(quality, CARD_WIDTH, CARD_HEIGHT)]),
        ),
      },
    },
  },
  texts: {
    ff_skill: "技能详情",
    ff_skill_new: "领悟新技能",
    ff_stronger: "我要变强",
    public279: "可激活",
  },
});
