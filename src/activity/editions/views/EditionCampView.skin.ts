import { column, FILL, row, skin } from "@/engine";
import { campStage } from "@/pve/modes/floors/campStage";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import {
  caption,
  figure,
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
    const { scene, parts } = campStage("edition_camp_box", titleLab);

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
        ...parts,
        titleLab,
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
