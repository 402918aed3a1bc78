/*
 * Lays out the rune bag: details, cost and upgrade button above, and the scrolling grid of runes
 * below. RunesBagFrame fills the parts and switches their visibility.
 */
import { CENTER, column, FILL, group, row, scroller, skin, tileList } from "@/engine";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { bodyText, page, panel, primaryButton } from "@/widgets/theme";
import { RuneGoods } from "../../protocol";
import { RuneDetails } from "../RuneDetails";
import { GRID, RunesBagItem } from "../runeCells";

export const runesBagSkin = skin("RunesBagFrame", () => {
  const details = new RuneDetails();
  const costTxt = bodyText();
  const costIcon = smallIcon({ goodsTid: RuneGoods.essence, isJump: true });
  const costGroup = row({ gap: 6, keepSpace: true }, costIcon, costTxt);
  const upgradeBtn = primaryButton("public008");
  const infoGroup = panel(FILL, column({ flex: 1 }, details), row({ justify: "between" }, costGroup, upgradeBtn));
  const emptyTip = emptyListTip("rune040", CENTER);
  const runeList = tileList({ ...GRID, renderer: RunesBagItem });
  // The info panel and the empty tip lie in the same group of fixed height, since RunesBagFrame
  // shows one or the other, and the grid below does not move when they change over.
  return {
    root: page(group({ height: 330 }, infoGroup, emptyTip), scroller({ flex: 1 }, runeList)),
    parts: { details, costGroup, costTxt, upgradeBtn, infoGroup, emptyTip, runeList },
  };
});
