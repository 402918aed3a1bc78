/*
 * Builds the layout of the expedition page and hands out the parts that the view fills and binds.
 * From top to bottom it holds the strip of areas, the scene with the boss, the boss's name and
 * life, the rewards and the challenge button. It reads no game state itself: figure, texts,
 * rewards and visibility are left to the view.
 */
import { COVER, column, FILL, group, image, list, row, scroller, skin, spacer } from "@/engine";
import { NewRankEnterView } from "@/social/ranks/kit/NewRankEnterView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  caption,
  footer,
  glassPanel,
  heading,
  helpButton,
  page,
  panel,
  pedestal,
  primaryButton,
  progressBar,
  roundButton,
  sectionHeading,
  spacing,
  stamp,
} from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { divineArt } from "../divineArt";
import { DivineExpeditionBtnItem } from "./DivineExpeditionBtnItem";

export const expeditionSkin = skin("DivineExpeditionView", () => {
  const bgImg = image(COVER);
  // The view takes its current area from this selection and has no other record of it, hence
  // requireSelection.
  const btnList = list({
    renderer: DivineExpeditionBtnItem,
    horizontal: true,
    requireSelection: true,
    gap: spacing.md,
  });
  const rank = new NewRankEnterView().set({ left: 0, top: 0 });
  const helpBtn = helpButton({ right: 0, top: 0 });
  const awardBtn = roundButton(divineArt.button("awards"), "divineExp16");
  const changeBtn = roundButton(divineArt.button("legion"), "divineExp2");
  const oreBtn = roundButton(divineArt.button("ore"), "dexp_50");
  const timeLab = countdown();
  // Button and countdown share a group so that they can vanish together, while the countdown can
  // also be hidden alone.
  const oreGroup = column({ align: "center", gap: 2 }, oreBtn, timeLab);

  const figure = new FigureView();
  // The figure hangs on a point without size, 56 above the bottom of the scene, and is scaled
  // around its own origin there.
  const feet = group({ horizontalCenter: 0, bottom: 56, width: 0, height: 0 }, figure);
  const doneImg = stamp("dexp_passed", "jade", { horizontalCenter: 0, verticalCenter: 0 });
  const nameTxt = heading({ textAlign: "center" });
  // Counts life in thousandths, as the bar in the boss popup does, but without a label.
  const lifeBar = progressBar({ tone: "red", maximum: 1000, width: 260, height: 18, labelled: false });
  const bossGroup = glassPanel({ alignSelf: "center", align: "center" }, nameTxt, lifeBar);
  // Takes the height that the other rows leave over. Later children lie on top, so the stamp has
  // to follow the figure to cover it.
  const scene = group(
    { flex: 1 },
    pedestal({ horizontalCenter: 0, bottom: 20 }),
    feet,
    doneImg,
    rank,
    column({ right: 0, top: 60, gap: spacing.sm }, awardBtn, changeBtn, oreGroup),
    helpBtn,
  );

  const rewardList = rewardStrip({ size: 56 });
  const countTxt = caption({ textAlign: "center" });
  const challengeBtn = primaryButton("divineExp1");
  return {
    root: group(
      FILL,
      bgImg,
      page(
        { ...FILL, gap: spacing.sm },
        scroller({ height: 96, scrollPolicyV: "off" }, btnList),
        scene,
        bossGroup,
        panel(sectionHeading("public107"), row(spacer(), rewardList, spacer())),
        countTxt,
        footer(challengeBtn),
      ),
    ),
    parts: {
      bgImg,
      btnList,
      rank,
      helpBtn,
      awardBtn,
      changeBtn,
      oreBtn,
      timeLab,
      oreGroup,
      figure,
      doneImg,
      nameTxt,
      lifeBar,
      bossGroup,
      rewardList,
      countTxt,
      challengeBtn,
    },
  };
});
