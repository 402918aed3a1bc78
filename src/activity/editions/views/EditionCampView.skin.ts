import { column, FILL, group, row, skin } from "@/engine";
import { foeStage } from "@/pve/modes/floors/FoeStage";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { percentBar } from "@/widgets/progress/BaseProgressBar";
import {
  caption,
  figure,
  glassPanel,
  hint,
  linkButton,
  ONE_LINE,
  panel,
  primaryButton,
  sectionHeading,
  spacing,
  stamp,
  title,
} from "@/widgets/theme";

export const editionCampSkin = (id: string) =>
  skin(id, () => {
    const titleLab = title({ horizontalCenter: 0, top: 0, wordWrap: false });
    const stage = foeStage(FILL);
    const itemView = awardBox();
    const proBar = percentBar({ width: 96, height: 14 });
    const proLab = caption(ONE_LINE);
    const boxGroup = glassPanel(
      { right: 0, top: 0, width: 132, padding: spacing.sm, align: "center" },
      caption("edition_camp_box", ONE_LINE),
      itemView,
      proBar,
      proLab,
    );
    const scene = group({ flex: 1, alignSelf: "stretch" }, stage, titleLab, boxGroup);

    const itemGroup = rewardStrip({ size: 66 });
    const capLab = figure({ size: 22 });
    const capGroup = row({ justify: "center", gap: spacing.sm }, caption("camp_needs"), capLab);
    const descLab = hint(ONE_LINE);
    const vipBtn = linkButton("430");
    const vipGroup = row({ justify: "center", gap: spacing.sm }, descLab, vipBtn);
    const rewardGroup = panel(sectionHeading("challenge55"), itemGroup, capGroup, vipGroup);
    const challengeBtn = primaryButton("37");
    const hasImg = stamp("tower_done");
    const root = column(
      { ...FILL, padding: [spacing.md, spacing.lg], gap: spacing.sm },
      scene,
      rewardGroup,
      row({ justify: "center", height: 64 }, challengeBtn, hasImg),
    );
    return {
      root,
      parts: {
        titleLab,
        stage,
        itemView,
        proBar,
        proLab,
        boxGroup,
        itemGroup,
        capLab,
        capGroup,
        descLab,
        vipBtn,
        vipGroup,
        rewardGroup,
        challengeBtn,
        hasImg,
      },
    };
  });
