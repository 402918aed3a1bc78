/*
 * Draws progress lamps as stars and dots, each in a lit and an unlit form, and adds the claim
 * texts beside them.
 */
import { colors } from "@/widgets/theme/tokens";
import { halo, metal } from "../art/gradients";
import { picture } from "../art/picture";
import { circle, star } from "../art/svg";
import { defineContent } from "../build/defineContent";

/**
 * Colours shared by star and dot; the lit dot replaces this stroke with a darker gold.
 */
const LIT = { fill: metal("gold"), stroke: colors.goldLight };
const UNLIT = { fill: colors.panelTop, stroke: colors.textMuted };

/**
 * The lit star's picture is 32 wide, not 24, to make room for its halo.
 */
export default defineContent({
  texts: { family234: "已领取", novice20: "可领取", firstcharge11: "{}后可领" },
  sheets: {
    widgets: {
      frames: {
        main_lamp_1: picture(32, 32, () => [
          circle(16, 16, 16, { fill: halo(colors.gold) }),
          star(16, 16, 13, 7, 5, LIT),
        ]),
        main_lamp_2: picture(24, 24, () => star(12, 12, 11, 6, 5, UNLIT)),
        main_lamp_3: picture(19, 19, () => circle(9.5, 9.5, 8, { ...LIT, stroke: colors.goldDark, strokeWidth: 1.5 })),
        main_lamp_4: picture(11, 11, () => circle(5.5, 5.5, 5, UNLIT)),
      },
    },
  },
});
