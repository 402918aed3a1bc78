/*
 * Builds the display tree of a goods tip and returns its root with the named parts that the view
 * fills. Blocks, attribute rows and sources share one scroller of limited height, while the count
 * selector, the buttons and their dividers stay outside it, so long text cannot scroll the action
 * out of reach. The action and go-to groups are separate columns because the view shows or hides
 * each as a whole.
 */
import { column, list, scroller, skin } from "@/engine";
import { costLine } from "@/widgets/kit/CostLine";
import { countSelector } from "@/widgets/kit/CountSelector";
import { readOn } from "@/widgets/lists/readOn";
import { caption, divider, primaryButton, secondaryButton } from "@/widgets/theme";
import { BTipHeadInfo } from "../blocks/BTipHeadInfo";
import { GoodsAttributeRenderer } from "../rows/GoodsAttributeRenderer";
import { GoodsJumpItem } from "../rows/GoodsJumpItem";
import { tipSection, tipTitle, tipWindow } from "../tipPieces";

/** The room for a tip's contents; the action group shares the screen with them. */
const CONTENT_HEIGHT = 496;
/** Their buttons stand on the right. */
const BESIDE_LINKS = { horizontalCenter: 0 };

export const goodsTipSkin = skin("GoodsTip", () => {
  const head = new BTipHeadInfo();
  // Starts empty and hidden; `addBlock` in the view shows it along with the block that it adds.
  const blocks = column({ gap: 14, visible: false });
  const attrList = list({ renderer: GoodsAttributeRenderer, gap: 14 });
  const jumpTitle = tipTitle("output01");
  const jumpList = list({ renderer: GoodsJumpItem, gap: 6 });
  const jumpGroup = tipSection(jumpTitle, jumpList);
  const scrolled = scroller({ maxHeight: CONTENT_HEIGHT }, column({ gap: 14 }, blocks, attrList, jumpGroup));
  const content = readOn(scrolled, BESIDE_LINKS);
  // GoodsTipBaseView touches neither this text nor `composeCost`, so a tip that wants one must
  // fill it and make it visible.
  const costTxt = caption({ textAlign: "center", visible: false });
  const sizeSelect = countSelector();
  const composeCost = costLine().set({ visible: false });
  const sellBtn = primaryButton();
  const actionGroup = column({ gap: 14 }, divider(), sizeSelect, composeCost, sellBtn);
  const goBtn = secondaryButton("103");
  const goGroup = column({ gap: 14 }, divider(), goBtn);
  const { root, closeBtn } = tipWindow(head, content, costTxt, actionGroup, goGroup);
  const lists = { blocks, attrList, jumpTitle, jumpList, jumpGroup };
  const actions = { costTxt, sizeSelect, composeCost, sellBtn, actionGroup, goBtn, goGroup, closeBtn };
  return { root, parts: { head, ...lists, ...actions } };
});
