import { CENTER, column, FILL, group, row, scroller, skin, tileList } from "@/engine";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { bodyText, page, panel, primaryButton, spacing } from "@/widgets/theme";
import { RuneDetails } from "../RuneDetails";
import { GRID, RunesBagItem } from "../runeCells";

export const runesBagSkin = skin("RunesBagFrame", () => {
  const details = new RuneDetails();
  const costTxt = bodyText({ flex: 1 });
  const upgradeBtn = primaryButton("rune_upgrade");
  const infoGroup = panel(FILL, column({ flex: 1 }, details), row({ gap: spacing.md }, costTxt, upgradeBtn));
  const emptyTip = emptyListTip("rune040", CENTER);
  const runeList = tileList({ ...GRID, renderer: RunesBagItem });
  return {
    root: page(group({ height: 330 }, infoGroup, emptyTip), scroller({ flex: 1 }, runeList)),
    parts: { details, costTxt, upgradeBtn, infoGroup, emptyTip, runeList },
  };
});
