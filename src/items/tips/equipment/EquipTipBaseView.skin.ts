/*
 * Builds the widget tree that the equipment tips share and returns its root with the named parts
 * that the views fill. The head, the scrolled content, the source group and the wear button go to
 * tipWindow, which also supplies the close button. What depends on the piece is left to
 * EquipTipBaseView and EquipTips.
 */
import { column, scroller, skin } from "@/engine";
import { readOn } from "@/widgets/lists/readOn";
import { caption, colors, primaryButton } from "@/widgets/theme";
import { BTipBaseAttr } from "../blocks/BTipBaseAttr";
import { BTipDescItem } from "../blocks/BTipDescItem";
import { BTipGoodAttr } from "../blocks/BTipGoodAttr";
import { TipHead } from "../blocks/TipHead";
import { tipSection, tipWindow } from "../tipPieces";

export const equipTipSkin = skin("EquipTip", () => {
  const head = new TipHead();
  const baseAttr = new BTipBaseAttr();
  const goodAttr = new BTipGoodAttr();
  const section = () => column({ visible: false });
  // The key order is the order on screen, between the attributes and the description. Each section
  // starts hidden and empty, and EquipTips finds it by the same key when it has a block to put in.
  const sections = { compare: section(), suit: section(), gems: section(), evo: section() };
  const desc = new BTipDescItem().set({ isEquip: true });
  const content = readOn(scroller(column({ gap: 14 }, baseAttr, goodAttr, ...Object.values(sections), desc)));
  const sourceTxt = caption({ textColor: colors.text });
  const sourceGroup = tipSection("basetip4", sourceTxt);
  const wearBtn = primaryButton("305", { visible: false });
  const { root, closeBtn } = tipWindow(head, content, sourceGroup, wearBtn);
  const blocks = { head, baseAttr, goodAttr, ...sections, desc };
  return { root, parts: { ...blocks, content, sourceTxt, sourceGroup, wearBtn, closeBtn } };
});
