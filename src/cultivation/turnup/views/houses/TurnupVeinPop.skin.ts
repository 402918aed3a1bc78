/*
 * Lays out the window of a house in panels: grade and yield at the top, the fighters with their
 * button below, and at the bottom either the price of the next grade or a stamp. Both versions of
 * the bottom are built at once, and the window shows the one that applies.
 */
import { column, group, list, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { costLine } from "@/widgets/kit/CostLine";
import {
  bodyText,
  caption,
  figure,
  footer,
  goldPanel,
  heading,
  hint,
  insetPanel,
  ONE_LINE,
  primaryButton,
  secondaryButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { TurnupGoods } from "../../protocol";
import { TurnupVeinFightItem } from "./TurnupVeinFightItem";

export const veinPopSkin = skin("TurnupVeinPop", () => {
  const gradeLab = heading(ONE_LINE);
  const outputLab = figure(ONE_LINE);
  // The whole row answers a tap, so the icon in it gives up its own touch.
  const outputGroup = row(
    { gap: spacing.sm, justify: "center" },
    smallIcon({ goodsTid: TurnupGoods.essence, touchEnabled: false }),
    outputLab,
  );
  // Created without goods, since the kind of box depends on the house and is set with its text.
  const boxIcon = smallIcon();
  const boxLab = caption(ONE_LINE);
  const boxGroup = row({ gap: spacing.xs, justify: "center" }, boxIcon, boxLab);
  const fightList = list({ renderer: TurnupVeinFightItem, horizontal: true, gap: spacing.md });
  const stationBtn = secondaryButton("turnup_station");
  const cost = costLine();
  const upgradeBtn = primaryButton("turnup_vein_up");
  // A point without size at the centre of the panel, to which bursts are added; they need no space
  // reserved in the layout.
  const effectGroup = group({ horizontalCenter: 0, width: 0, height: 0 });
  // Price and button share a group so that both vanish together when there is no next grade.
  const costGroup = column({ gap: spacing.sm }, cost, footer(upgradeBtn));
  const maxImg = stamp("public014", "jade", { alignSelf: "center" });
  const frameGroup = popGroup(
    "turnup051",
    goldPanel(gradeLab, effectGroup, hint("turnup084", ONE_LINE), outputGroup, boxGroup),
    insetPanel(
      bodyText("turnup052", ONE_LINE),
      row({ justify: "center" }, fightList),
      row({ justify: "center" }, stationBtn),
    ),
    costGroup,
    maxImg,
  );
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      gradeLab,
      outputLab,
      outputGroup,
      boxGroup,
      boxIcon,
      boxLab,
      fightList,
      stationBtn,
      cost,
      upgradeBtn,
      costGroup,
      maxImg,
      effectGroup,
    },
  };
});
