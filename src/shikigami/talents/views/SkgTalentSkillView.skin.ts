/*
 * Lays out the talent skill page and hands its changeable nodes to the view as parts. From top to
 * bottom come the slots, the skill with its name and power, the effect texts, the attributes and
 * the bench with cost and button. No game state is read here; the view fills in texts, pictures
 * and visibility.
 */
import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { CENTER, COVER, column, FILL, group, image, row, scroller, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { costLine } from "@/widgets/kit/CostLine";
import { readOn } from "@/widgets/lists/readOn";
import { centredPower } from "@/widgets/numbers/FightView";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import {
  bodyText,
  footer,
  glow,
  goldPanel,
  heading,
  insetPanel,
  page,
  primaryButton,
  spacing,
  stamp,
  textSizes,
} from "@/widgets/theme";
import { SkgTalentPositionView } from "./SkgTalentPositionView";

const SKILL = { width: 116, height: 116 } as const;

export const talentSkillSkin = skin("SkgTalentSkillView", () => {
  const bgImg = image(COVER);
  const outFightView = new SkgTalentPositionView();
  const skillImg = iconView(FILL);
  const nameLab = heading({ size: textSizes.large, wordWrap: false });
  const power = centredPower();
  const stage = row(
    { height: 132, gap: spacing.xl, justify: "center" },
    group(SKILL, glow(CENTER), frameBone(CENTER), skillImg),
    column({ width: 190, gap: spacing.sm, align: "center" }, nameLab, power),
  );
  const [nowLab, nextLab] = [bodyText(), bodyText()];
  // Heading and text share one group, so hiding nextGroup takes both away when there is no next
  // grade.
  const nextGroup = column({ gap: spacing.xs }, heading("advance_next_effect"), nextLab);
  const attrs = attrComparison();
  const needLab = bodyText({ textAlign: "center" });
  const costItem = costLine();
  const upBtn = primaryButton("public008");
  const maxLab = stamp("public014", "jade", { alignSelf: "center" });
  // The fixed height keeps the attribute panel above, which takes the remaining space, from
  // changing size when cost and button give way to the stamp.
  const bench = column({ height: 116, justify: "center", gap: spacing.sm }, needLab, costItem, footer(upBtn), maxLab);
  // Containers such as stage and bench stay out of the parts, so the view can't address them by
  // name.
  return {
    root: group(
      FILL,
      bgImg,
      page(
        { gap: spacing.sm },
        outFightView,
        stage,
        insetPanel(heading("advance_effect"), nowLab, nextGroup),
        goldPanel({ flex: 1 }, readOn(scroller({ flex: 1 }, attrs))),
        bench,
      ),
    ),
    parts: {
      bgImg,
      outFightView,
      skillImg,
      nameLab,
      power,
      nowLab,
      nextGroup,
      nextLab,
      attrs,
      needLab,
      costItem,
      upBtn,
      maxLab,
    },
  };
});
