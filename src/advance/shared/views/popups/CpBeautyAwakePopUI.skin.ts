import { column, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import {
  bodyText,
  footer,
  hint,
  insetPanel,
  primaryButton,
  sectionHeading,
  spacing,
  starRow,
  textSizes,
} from "@/widgets/theme";

export const awakePopSkin = skin("CpBeautyAwakePopUI", () => {
  const cardIcon = iconView({ width: 102, height: 136 });
  const nameLab = qualityLabel({ size: textSizes.large, textAlign: "center" });
  const starView = starRow();
  const attrs = attrComparison();
  const costLab = bodyText({ textAlign: "center" });
  const awakeBtn = primaryButton("fetter1");
  const note = hint("advance_awake_hint", { textAlign: "center" });
  const costGroup = column({ gap: spacing.sm }, sectionHeading("advance_awake_cost"), costLab, note, footer(awakeBtn));
  const card = row({ gap: spacing.xl, justify: "center" }, cardIcon, column({ gap: spacing.md }, nameLab, starView));
  const frameGroup = popGroup("fetter1", card, insetPanel(attrs), costGroup);
  return { root: frameGroup, parts: { frameGroup, cardIcon, nameLab, starView, attrs, costGroup, costLab, awakeBtn } };
});
