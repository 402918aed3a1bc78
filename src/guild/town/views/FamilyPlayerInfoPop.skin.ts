/*
 * Builds the member card: a line of facts on top, the member's figure on a lit stage in the
 * middle, and the buttons at the foot. The pieces that never change, such as the stage and its
 * halo, stay inside; the popup gets those it fills, hides or listens to.
 */
import { IconManager } from "@/core/resources/IconManager";
import { CENTER, column, group, image, row, skin } from "@/engine";
import { BonesData } from "@/widgets/bones/BonesData";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { popGroup } from "@/widgets/frame/PopGroup";
import { headView } from "@/widgets/names/BaseHeadView";
import { centredPower } from "@/widgets/numbers/FightView";
import {
  bodyText,
  footer,
  heading,
  pedestal,
  smallButton,
  smallDangerButton,
  smallPrimaryButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";

const STAGE = 400;
/**
 * Measured down from the middle of the stage: 200 + 140 puts the feet at 340, which leaves 60 of
 * the 400 pixels below them for the power.
 */
const FEET = 140;
const HALO = 0.5;
const MARK = { width: 84, height: 34 };

export const familyPlayerInfoSkin = skin("FamilyPlayerInfoPop", () => {
  const headIcon = headView({ size: 72 });
  const nameTxt = heading({ textAlign: "left" });
  const capTxt = bodyText({ textAlign: "left" });
  const activityTxt = bodyText({ textAlign: "left" });
  // Has a size but no picture yet. The popup supplies one for officers and hides the image for
  // others.
  const pdImg = image(MARK);
  const worshipIcon = stamp("family_worshipped");
  const figure = new FigureView();
  const power = centredPower({ horizontalCenter: 0, bottom: 0 });
  const halo = new BonesDisplay(IconManager.getBonesByName(BonesData.BG_EFF));
  // Starts on building and is not handed out, so the popup has no part in running it.
  halo.play("lan");
  // Drawn from back to front: halo, pedestal, figure, power. The groups without width and height
  // serve as points, so halo and figure are placed by their own origin and not by their bounds.
  // Scaling the halo's group by 0.5 shrinks it around the middle of the stage.
  const stage = group(
    { height: STAGE },
    group({ ...CENTER, width: 0, height: 0, scaleX: HALO, scaleY: HALO }, halo),
    pedestal({ horizontalCenter: 0, verticalCenter: FEET }),
    group({ horizontalCenter: 0, verticalCenter: FEET, width: 0, height: 0 }, figure),
    power,
  );
  const infoBtn = smallPrimaryButton("chat_profile");
  const upBtn = smallButton("family146");
  const downBtn = smallButton("family147");
  const transBtn = smallButton("family148");
  const exitBtn = smallDangerButton("family149");
  const frameGroup = popGroup(
    "family127",
    row(
      { gap: spacing.md },
      headIcon,
      column({ flex: 1, gap: 2 }, row({ gap: spacing.sm }, nameTxt, pdImg), capTxt, activityTxt),
      worshipIcon,
    ),
    stage,
    footer(infoBtn, upBtn, downBtn, transBtn, exitBtn),
  );
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      headIcon,
      nameTxt,
      capTxt,
      activityTxt,
      pdImg,
      worshipIcon,
      figure,
      power,
      infoBtn,
      upBtn,
      downBtn,
      transBtn,
      exitBtn,
    },
  };
});
