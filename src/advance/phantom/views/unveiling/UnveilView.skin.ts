/*
 * Lays out the unveiling page: scenery behind, a stage that takes the spare height, then the
 * description, a list and the footer. The task list and the freed list share one place, as do the
 * button and the stamp; the view decides which of each pair is visible. Only what is returned
 * under parts can be reached from the view.
 */
import { COVER, FILL, group, image, list, type PartsOf, scroller, skin } from "@/engine";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { iconView } from "@/widgets/items/BaseIconView";
import { claimList } from "@/widgets/kit/ClaimList";
import { readOn } from "@/widgets/lists/readOn";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { caption, footer, insetPanel, page, primaryButton, spacing, stamp, textSizes } from "@/widgets/theme";
import { phantomArt } from "../../phantomArt";
import { DemonRow } from "./DemonRow";

/**
 * Shared by the task list and the freed list, so the stage keeps its height when one replaces the
 * other.
 */
const FOOT_HEIGHT = 236;
/**
 * Figure, chains and burst use the same box, which keeps them on top of each other; the view also
 * derives the burst's centre, 150 by 150, from it.
 */
const FIGURE = { horizontalCenter: 0, verticalCenter: 8, width: 300, height: 300 } as const;

export const unveilSkin = skin("PhantomXianDemonView", () => {
  const bgImg = image(COVER);
  const figure = iconView(FIGURE);
  const burstGroup = group(FIGURE);
  const chains = image({ ...FIGURE, source: phantomArt("chains") });
  const aura = loopingEffect({ horizontalCenter: 0, verticalCenter: 8 });
  const nameLab = qualityLabel({ size: textSizes.large, wordWrap: false, horizontalCenter: 0, top: 0 });
  const seal = new BonesDisplay().set({ includeInLayout: false });
  // A group without size, so the seal's own origin lands on the centre of the figure. It passes no
  // touches to the seal.
  const middle = { horizontalCenter: 0, verticalCenter: 8, width: 0, height: 0, touchChildren: false };
  // The order is the drawing order: the seal lies at the back, the chains cover the figure, the
  // burst covers the chains, and the name stays on top.
  const stage = group({ flex: 1 }, group(middle, seal), aura, figure, chains, burstGroup, nameLab);
  const descLab = caption({ textAlign: "center" });
  const taskList = claimList({ height: FOOT_HEIGHT, flex: 0 });
  const freedList = list({ renderer: DemonRow, gap: spacing.sm });
  const freedGroup = readOn(scroller({ height: FOOT_HEIGHT }, freedList), { right: 12, bottom: -14 });
  const unveilBtn = primaryButton("phantom_unveil");
  const doneImg = stamp("phantom_unveiled", "jade", { alignSelf: "center" });
  return {
    root: group(
      FILL,
      bgImg,
      page(
        { gap: spacing.sm },
        stage,
        insetPanel({ padding: [8, 16] }, descLab),
        taskList,
        freedGroup,
        footer(unveilBtn, doneImg),
      ),
    ),
    parts: {
      bgImg,
      seal,
      aura,
      figure,
      chains,
      nameLab,
      burstGroup,
      descLab,
      taskList,
      freedList,
      freedGroup,
      unveilBtn,
      doneImg,
    },
  };
});

/**
 * Derived from the skin, so a part added above reaches the view's type by itself.
 */
export type UnveilParts = PartsOf<typeof unveilSkin>;
