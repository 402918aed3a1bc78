/*
 * Lays out the page on which a fairy is raised: a scene above, a glass panel with progress and
 * cost below. It sets only places and sizes; the view decides what is visible and fills in the
 * values. The scene keeps a fixed height at the bottom of its space, so on a tall screen the extra
 * room opens above the figure.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { CENTER, column, FILL, group, image, skin } from "@/engine";
import { effectButton } from "@/widgets/buttons/SimpleEffectBtn";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { costLine } from "@/widgets/kit/CostLine";
import { nameGroup } from "@/widgets/names/nameGroups";
import { centredPower } from "@/widgets/numbers/FightView";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import {
  footer,
  glassPanel,
  hint,
  lock,
  nextButton,
  pill,
  previousButton,
  progressBar,
  roundButton,
  smallButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { FindFairyAvatarChatView } from "./FindFairyAvatarChatView";

/**
 * The most stars that the row shows at once, given to the star view as its maximum.
 */
const STARS = 10;
/** All that the smallest screen leaves her. On a taller one she keeps what belongs to her close by. */
const SCENE_HEIGHT = 579;

export const findFairyUpgSkin = skin("FindFairyUpgView", () => {
  const bgImg = image(FILL);
  // The name and the quality mark hang from the top of the outer group, not from the scene, so on
  // a taller screen they move away from the figure.
  const plate = nameGroup({ left: 18, top: 70 });
  const quaImg = image({ left: 20, top: 10, width: 52, height: 52 });
  const figure = cardFigure({ horizontalCenter: 0, bottom: 74 });
  // The bubble and the column of buttons belong to the scene and keep their distance to the figure
  // on any screen.
  const bubble = new FindFairyAvatarChatView().set({ right: 14, top: 12 });
  // Measured from the bottom of the outer group, where the scene ends too, so the lock stays over
  // the figure whatever the height.
  const lockImg = lock({ horizontalCenter: 0, bottom: 92 });
  const preBtn = previousButton({ left: 74, bottom: 190 });
  const nextBtn = nextButton({ right: 110, bottom: 190 });
  const privilegeBtn = roundButton("");
  // Put in at index 0 so that the ring is drawn beneath the button's picture, and left out of the
  // layout so that it does not change the button's size.
  const privilegeRing = privilegeBtn.addChildAt(loopingEffect({ x: 36, y: 37, includeInLayout: false }), 0);
  const attrBtn = smallButton("ff_7");
  const showBtn = smallButton("ff_show");
  const packBtn = smallButton("ff_packs");
  const godForce = godForceAttrView({ right: 14, bottom: 36 });
  const power = centredPower({ horizontalCenter: 0, bottom: 34 });
  const starView = generalStarView({ maxStar: STARS });
  // The maximum is 100 because the view sets a percentage here, not the experience itself.
  const bar = progressBar({ tone: "gold", maximum: 100, left: 30, right: 30, verticalCenter: 0 });
  const cost = costLine();
  const upgBtn = effectButton("ff_5");
  const autoBtn = effectButton("ff_6");
  const maxImg = stamp("public014", "jade", CENTER);
  const lockLab = hint("ff_locked", CENTER);
  // Shares one space of fixed height with maxImg and lockLab. The view switches between the three,
  // and the panel keeps its size.
  const raiseGroup = column({ ...FILL, gap: spacing.md, align: "center" }, cost, footer(upgBtn, autoBtn));
  return {
    root: group(
      FILL,
      bgImg,
      column(
        FILL,
        group(
          { flex: 1 },
          group(
            { left: 0, right: 0, bottom: 0, height: SCENE_HEIGHT },
            figure,
            bubble,
            column({ right: 14, top: 120, gap: spacing.sm, align: "center" }, privilegeBtn, packBtn, attrBtn, showBtn),
          ),
          quaImg,
          plate,
          lockImg,
          preBtn,
          nextBtn,
          power,
          godForce,
          pill({ horizontalCenter: 0, bottom: 0 }, starView),
        ),
        glassPanel(
          { padding: [spacing.md, spacing.md], gap: spacing.md },
          group({ height: 30 }, bar),
          group({ height: 112 }, raiseGroup, maxImg, lockLab),
        ),
      ),
    ),
    parts: {
      bgImg,
      plate,
      quaImg,
      figure,
      bubble,
      lockImg,
      preBtn,
      nextBtn,
      privilegeBtn,
      privilegeRing,
      attrBtn,
      showBtn,
      packBtn,
      godForce,
      power,
      starView,
      bar,
      cost,
      upgBtn,
      autoBtn,
      maxImg,
      lockLab,
      raiseGroup,
    },
  };
});
