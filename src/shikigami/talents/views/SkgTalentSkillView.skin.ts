import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { CENTER, COVER, column, FILL, group, image, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { costLine } from "@/widgets/kit/CostLine";
import { centredPower } from "@/widgets/numbers/FightView";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import {
  banner,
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
} from "@/widgets/theme";
import { SkgTalentPositionView } from "./SkgTalentPositionView";

const SKILL_SIDE = 132;

export const talentSkillSkin = skin("SkgTalentSkillView", () => {
  const bgImg = image(COVER);
  const outFightView = new SkgTalentPositionView();
  const skillImg = iconView({ ...CENTER, width: SKILL_SIDE, height: SKILL_SIDE });
  const nameLab = heading({ wordWrap: false });
  const power = centredPower({ horizontalCenter: 0, bottom: 0 });
  const stage = group(
    { flex: 1 },
    glow(CENTER),
    frameBone(CENTER),
    skillImg,
    banner({ horizontalCenter: 0, top: 4 }, nameLab),
    power,
  );
  const [nowLab, nextLab] = [bodyText(), bodyText()];
  const nextGroup = column({ gap: spacing.xs }, heading("advance_next_effect"), nextLab);
  const attrs = attrComparison();
  const needLab = bodyText({ textAlign: "center" });
  const costItem = costLine();
  const upBtn = primaryButton("public008");
  const maxLab = stamp("public014", "jade", { alignSelf: "center" });
  const bench = column({ height: 116, justify: "center", gap: spacing.sm }, needLab, costItem, footer(upBtn), maxLab);
  return {
    root: group(
      FILL,
      bgImg,
      page(
        { gap: spacing.sm },
        outFightView,
        stage,
        insetPanel(heading("advance_effect"), nowLab, nextGroup),
        goldPanel(attrs),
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
