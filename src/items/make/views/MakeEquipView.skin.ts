/*
 * Lays out the making page: the anvil picture takes the space left over, followed by the level,
 * the prospects panel, the cost and the button.
 */
import { CENTER, group, image, skin, tileList } from "@/engine";
import { costLine } from "@/widgets/kit/CostLine";
import { heading, hint, page, panel, primaryButton, sectionHeading } from "@/widgets/theme";
import { MakeEquipAttrItem } from "./MakeEquipAttrItem";
import { MakePieceItem } from "./MakePieceItem";

export const makeEquipViewSkin = skin("MakeEquipView", () => {
  const levelTxt = heading({ textAlign: "center" });
  const anvil = group({ flex: 1 }, image("make_anvil_webp", CENTER));
  const pieceList = tileList({ renderer: MakePieceItem, columns: 5, gap: 16, lineGap: 8, justify: "center" });
  const attrList = tileList({ renderer: MakeEquipAttrItem, columns: 2, gap: 48, lineGap: 0, justify: "center" });
  const bonusTxt = hint({ textAlign: "center" });
  // The view binds this line to makeBtn, which is what ties the price to the button.
  const cost = costLine();
  const makeBtn = primaryButton("make_button");
  const prospects = panel(sectionHeading("make_pieces"), pieceList, sectionHeading("make_attrs"), attrList, bonusTxt);
  // The anvil and the prospects panel are not among the parts, as the view does not change them.
  return {
    root: page({ gap: 8 }, anvil, levelTxt, prospects, cost, makeBtn),
    parts: { levelTxt, pieceList, attrList, bonusTxt, cost, makeBtn },
  };
});
