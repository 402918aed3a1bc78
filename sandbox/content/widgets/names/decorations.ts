/*
 * Draws the default head frame, chat bubble and VIP plates, and files them with the default
 * portraits. Pictures looked up by id go under paths from IconManager, the VIP pieces into the
 * core sheet. Plate and lettering are separate frames, so either can change without the other. The
 * title effect uses the same sparkle twice, 56 to the left and to the right.
 */
import { IconManager } from "@/core/resources/IconManager";
import { Sex } from "@/core/utils/StringConst";
import { colors } from "@/widgets/theme/tokens";
import { WidgetEffect } from "@/widgets/widgetEffects";
import { mix, shades, type Tone } from "../../art/color";
import { sparkle } from "../../art/effects/sparkle";
import { metal, vertical } from "../../art/gradients";
import { picture } from "../../art/picture";
import { lettering } from "../../art/recipes/lettering";
import { circle, path } from "../../art/svg";
import { defineContent } from "../../build/defineContent";
import { dollPortrait, shadePortrait } from "../../world/doll/pictures";
import { effectSheets } from "../effects/effectSheets";

/**
 * The order matters: the gold ring of 3.2 lies over an outline of 5, which leaves 0.9 of the
 * outline showing on each side. Drawn the other way round, the gold would vanish.
 */
const plainFrame = picture(96, 96, () => [
  circle(48, 48, 37.5, { fill: "none", stroke: colors.outline, strokeWidth: 5 }),
  circle(48, 48, 37.5, { fill: "none", stroke: metal("gold"), strokeWidth: 3.2 }),
]);

/**
 * The body starts at x 10 and the tail's tip reaches x 2, which leaves room for the half of the
 * stroke that lies outside the path.
 */
const plainBubble = picture(160, 80, () =>
  path("M22 4H144Q156 4 156 16V64Q156 76 144 76H22Q10 76 10 64V34L2 26L10 20V16Q10 4 22 4Z", {
    fill: colors.panelTop,
    stroke: mix(colors.line, colors.text, 0.35),
    strokeWidth: 2,
  }),
);

/**
 * A plate pointed at both ends, shaded from the tone's base down to its dark shade. The points at
 * 1 and 80 leave 1 pixel inside the width of 81 for the stroke.
 */
const vipPlate = (tone: Tone) =>
  picture(81, 28, () =>
    path("M9 2H72L80 14L72 26H9L1 14Z", {
      fill: vertical(shades(tone).base, shades(tone).dark),
      stroke: metal("gold"),
      strokeWidth: 1.5,
    }),
  );

/** What every player has from the start: a head, its frame and a chat bubble; and the VIP badges. */
export default defineContent({
  files: {
    [IconManager.getNobodyIcon()]: shadePortrait(),
    [IconManager.getgameIcon(Sex.BOY, 1)]: dollPortrait(Sex.BOY),
    [IconManager.getgameIcon(Sex.GIRL, 1)]: dollPortrait(Sex.GIRL),
    [IconManager.getFrameIcon(1)]: plainFrame,
    [IconManager.getChatFrameIcon(1)]: plainBubble,
  },
  sheets: {
    core: {
      frames: {
        core_vip_1: vipPlate("red"),
        core_vip: lettering("VIP", { size: 16, font: "heavy" }),
        core_svip_1: vipPlate("violet"),
        core_svip: lettering("SVIP", { size: 15, font: "heavy" }),
      },
    },
  },
  animations: effectSheets({
    [WidgetEffect.CHENGHAO]: { layers: [-56, 56].map((x) => ({ frames: sparkle("gold", { size: 44 }), x })) },
  }),
});
