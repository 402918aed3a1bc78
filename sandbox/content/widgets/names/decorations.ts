import { IconManager } from "@/core/resources/IconManager";
import { Sex } from "@/core/utils/StringConst";
import { colors } from "@/widgets/theme/tokens";
import { WidgetEffect } from "@/widgets/widgetEffects";
import { shades, type Tone } from "../../art/color";
import { sparkle } from "../../art/effects/sparkle";
import { metal, vertical } from "../../art/gradients";
import { type Picture, picture } from "../../art/picture";
import { lettering } from "../../art/recipes/lettering";
import { circle, clipped, ellipse, type Markup, path } from "../../art/svg";
import { defineContent } from "../../build/defineContent";
import { effectSheets } from "../effects/effectSheets";

const HAIR = { fill: 0x232a3a };
const SKIN = { fill: 0xffe3cc };

/** The hero's bust in a circle. `behind` and `over` make the hairdo. */
function bust(tone: Tone, behind: Markup, over: Markup): Picture {
  const { light, base, dark } = shades(tone);
  const face = [25, 47].map((x) => [
    ellipse(x + (x < 36 ? 3 : -3), 42, 2.5, 3.4, HAIR),
    circle(x + (x < 36 ? 3.8 : -2.2), 40.8, 1, { fill: colors.white }),
    ellipse(x, 48, 3.4, 2, { fill: 0xffb3a6 }),
  ]);
  return picture(
    72,
    72,
    clipped(
      circle(36, 36, 36, { fill: colors.white }),
      circle(36, 36, 36, { fill: vertical(base, dark) }),
      behind,
      ellipse(36, 76, 24, 20, { fill: colors.white }),
      path("M26 57L40 72M46 57L36 67", { stroke: base, strokeWidth: 3.5 }),
      circle(36, 35, 21, HAIR),
      ellipse(36, 41, 18, 16.5, SKIN),
      path("M16 40Q16 17 36 17Q56 17 56 40Q47 37 41 27Q32 37 16 40Z", HAIR),
      face,
      path("M33 50Q36 52.5 39 50", { fill: "none", stroke: 0xb5584a, strokeWidth: 1.3, strokeLinecap: "round" }),
      path("M24 24Q29 19 36 19", { fill: "none", stroke: light, opacity: 0.35, strokeWidth: 2 }),
      over,
    ),
  );
}

const boy = bust("blue", circle(36, 10, 7, HAIR), path("M28 15H44", { stroke: shades("gold").base, strokeWidth: 3.5 }));
const girl = bust(
  "pink",
  [circle(19, 18, 8, HAIR), circle(53, 18, 8, HAIR), ellipse(36, 50, 23, 20, HAIR)],
  [circle(22, 23, 3.4, { fill: metal("gold") }), circle(50, 23, 3.4, { fill: metal("gold") })],
);

const plainFrame = picture(
  96,
  96,
  circle(48, 48, 37.5, { fill: "none", stroke: colors.outline, strokeWidth: 5 }),
  circle(48, 48, 37.5, { fill: "none", stroke: metal("gold"), strokeWidth: 3.2 }),
);

const plainBubble = picture(
  160,
  80,
  path("M22 4H144Q156 4 156 16V64Q156 76 144 76H22Q10 76 10 64V34L2 26L10 20V16Q10 4 22 4Z", {
    fill: colors.panelTop,
    stroke: colors.line,
    strokeWidth: 1.5,
  }),
);

const vipPlate = (tone: Tone) =>
  picture(
    81,
    28,
    path("M9 2H72L80 14L72 26H9L1 14Z", {
      fill: vertical(shades(tone).base, shades(tone).dark),
      stroke: metal("gold"),
      strokeWidth: 1.5,
    }),
  );

/** What every player has from the start: a head, its frame and a chat bubble; and the VIP badges. */
export default defineContent({
  files: {
    [IconManager.getgameIcon(Sex.BOY, 1)]: boy,
    [IconManager.getgameIcon(Sex.GIRL, 1)]: girl,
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
    [WidgetEffect.CHENGHAO]: { layers: [-36, 36].map((x) => ({ frames: sparkle("gold", { size: 56 }), x })) },
  }),
});
