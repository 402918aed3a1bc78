import { group, row, skin } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { bodyText, goldPill, ONE_LINE, outlinedText, page, primaryButton, spacing, stamp } from "@/widgets/theme";
import { tierTrack } from "@/widgets/track/TierTrack";

export const passViewSkin = skin("PassView", () => {
  const bannerImg = bannerView();
  const valueLab = outlinedText({ ...ONE_LINE, maxWidth: 150 });
  const timeLab = countdown("flg_reset", { ...ONE_LINE, textAlign: "left", left: spacing.md, top: spacing.sm });
  const activeBtn = primaryButton("flg_98", { width: 132, height: 50, right: spacing.md, bottom: spacing.md });
  const activeMark = stamp("flg_active", "jade", { right: spacing.md, bottom: spacing.md });
  const head = group(
    { alignSelf: "center" },
    bannerImg,
    timeLab,
    goldPill({ right: spacing.md, top: spacing.sm }, valueLab),
    activeBtn,
    activeMark,
  );
  const track = tierTrack({ flex: 1 });
  const getAllBtn = primaryButton("elim5");
  const tipLab = bodyText("flg_66", { visible: false });
  return {
    root: page(head, track, row({ justify: "center", align: "center", height: 56 }, getAllBtn, tipLab)),
    parts: { bannerImg, valueLab, timeLab, activeBtn, activeMark, track, getAllBtn, tipLab },
  };
});
