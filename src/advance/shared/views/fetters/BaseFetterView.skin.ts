import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { CENTER, column, FILL, group, image, list, type PartsOf, row, scroller, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { fightView } from "@/widgets/numbers/FightView";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import {
  bodyText,
  footer,
  glow,
  goldPanel,
  linkButton,
  nextButton,
  ONE_LINE,
  page,
  previousButton,
  primaryButton,
  spacing,
  stamp,
  textSizes,
} from "@/widgets/theme";
import { FETTER_BACKDROP } from "../../advanceArt";
import { loopingEffect } from "../parts/LoopingEffect";
import { POWER_OFFSET } from "../parts/powerOffset";
import { BaseFetterItem } from "./BaseFetterItem";
import { FETTER_ICON } from "./fetterIcon.skin";

export const fetterViewSkin = skin("BaseFetterView", () => {
  const fetterList = list({ renderer: BaseFetterItem, horizontal: true, requireSelection: true, gap: spacing.xs });
  const listScroller = scroller({ flex: 1, height: FETTER_ICON.height }, fetterList);
  const leftBtn = previousButton();
  const rightBtn = nextButton();

  const emblem = iconView({ width: 96, height: 96 });
  const nameLab = qualityLabel({ ...ONE_LINE, size: textSizes.heading });
  const memberGroup = group(FILL);
  const skillBtn = linkButton("fetter2", { left: 0, top: 0 });
  const godForce = godForceAttrView({ right: 0, top: 0 });
  const nameEffect = loopingEffect({ horizontalCenter: 0, verticalCenter: 86 });
  const heart = column({ horizontalCenter: 0, verticalCenter: 36, width: 150, gap: 2 }, emblem, nameLab);
  const stage = group(
    { flex: 1 },
    glow({ ...CENTER, width: 320, height: 320 }),
    nameEffect,
    heart,
    memberGroup,
    skillBtn,
    godForce,
  );

  const power = fightView({ alignSelf: "center", shiftX: POWER_OFFSET });
  const attrs = attrComparison();
  const proLab = bodyText(ONE_LINE);
  const activeBtn = primaryButton();
  const stepGroup = column({ gap: spacing.xs }, proLab, footer(activeBtn));
  const completeImg = stamp("public014", "jade", { alignSelf: "center" });

  return {
    root: group(
      FILL,
      image({ ...FILL, source: FETTER_BACKDROP }),
      page(
        { gap: spacing.xs, padding: [10, 20] },
        row(leftBtn, listScroller, rightBtn),
        stage,
        power,
        goldPanel(attrs),
        stepGroup,
        completeImg,
      ),
    ),
    parts: {
      fetterList,
      listScroller,
      leftBtn,
      rightBtn,
      emblem,
      nameLab,
      nameEffect,
      memberGroup,
      skillBtn,
      godForce,
      power,
      attrs,
      proLab,
      activeBtn,
      stepGroup,
      completeImg,
    },
  };
});

export type FetterViewParts = PartsOf<typeof fetterViewSkin>;
