/*
 * Builds the layouts of the tip blocks, each a titled section with a text or a list in it. The
 * names under `parts` are what the block classes write to, so renaming one means changing its
 * class too.
 */
import { column, list, skin } from "@/engine";
import { bodyText, caption, hint } from "@/widgets/theme";
import { EquipAttrItem } from "../rows/EquipAttrItem";
import { GoodsDescAndAwardItem } from "../rows/GoodsDescAndAwardItem";
import { TipValueRow } from "../rows/TipValueRow";
import { tipSection, tipTitle } from "../tipPieces";

export const baseAttrSkin = skin("BTipBaseAttr", () => {
  const lines = list({ renderer: TipValueRow, gap: 6 });
  return { root: tipSection("role3", lines), parts: { lines } };
});

export const descItemSkin = skin("BTipDescItem", () => {
  const titleTxt = tipTitle();
  const contentTxt = bodyText();
  return { root: tipSection(titleTxt, contentTxt), parts: { titleTxt, contentTxt } };
});

export const goodAttrSkin = skin("BTipGoodAttr", () => {
  const attrList = list({ renderer: EquipAttrItem, gap: 6 });
  const emptyTxt = hint("tendons08");
  // Hint and list share the section; the block shows the hint when the list is empty.
  return { root: tipSection("role41", attrList, emptyTxt), parts: { attrList, emptyTxt } };
});

export const boxInfoSkin = skin("BTipBoxInfo", () => {
  const titleTxt = tipTitle("makeequip08");
  const partList = list({ renderer: GoodsDescAndAwardItem, gap: 8 });
  const sourceTxt = caption();
  const sourceGroup = tipSection("basetip4", sourceTxt);
  // The source has a section of its own, so that hiding it takes its heading away too.
  const root = column({ gap: 14 }, tipSection(titleTxt, partList), sourceGroup);
  return { root, parts: { titleTxt, partList, sourceGroup, sourceTxt } };
});
