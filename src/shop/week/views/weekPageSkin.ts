/*
 * Builds the layout of a week page from top to bottom: stage, days, rewards, description and the
 * area for claiming. It hands out the parts that WeekPageView fills.
 */
import { CENTER, group, row, skin } from "@/engine";
import { OfferStage } from "@/shop/showcase/OfferStage";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { caption, insetPanel, page, primaryButton, spacing, stamp } from "@/widgets/theme";
import { WeekItem } from "./WeekItem";

/**
 * An item's place in this array decides its day, so the order must be kept.
 */
const DAYS = 7;

export const weekPageSkin = (name: string) =>
  skin(name, () => {
    const days = Array.from({ length: DAYS }, () => new WeekItem());
    const stage = new OfferStage().set({ horizontalCenter: 0, bottom: 0 });
    const descLab = caption({ textAlign: "center" });
    const awardList = rewardStrip();
    const getBtn = primaryButton("104", CENTER);
    const haveBuyImg = stamp("claim_taken", "jade", CENTER);
    const nextTimeLab = countdown("week_next", CENTER);
    // Button, stamp and countdown share the centre of the last group; the page shows one of them,
    // according to the day's status.
    const root = page(
      { gap: spacing.md },
      group({ flex: 1 }, stage),
      row({ gap: spacing.xs, justify: "center" }, ...days),
      insetPanel(awardList),
      descLab,
      group({ height: 60 }, getBtn, haveBuyImg, nextTimeLab),
    );
    return { root, parts: { days, stage, descLab, awardList, getBtn, haveBuyImg, nextTimeLab } };
  });
