/*
 * Draws one niche that is either filled, with an item and its owner's name, or empty, with a plus
 * button and a hint. Whoever holds the niche calls show with a treasure or undefined whenever the
 * data changes, and each call settles which of the two states is visible. The plus button leads to
 * the popup with the list of draws.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Component, FILL, group, image, type PartsOf, skin } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { hint, ONE_LINE, outlinedText, plusButton } from "@/widgets/theme";
import type { DrawnTreasure } from "../protocol";

const SIZE = { width: 124, height: 128 } as const;
const STEP_MS = 50;

const slotSkin = skin("LingXiaoDrawRewardItem", () => {
  const niche = image({ ...FILL, source: "skytreasury_json.niche_png" });
  const goodsView = goodsItem({ size: 66, horizontalCenter: 0, top: 22 });
  const nameTxt = outlinedText({ ...ONE_LINE, size: 15, horizontalCenter: 0, bottom: 10, maxWidth: 112 });
  const addBtn = plusButton({ horizontalCenter: 0, top: 36 });
  const emptyTxt = hint("lx8", { ...ONE_LINE, horizontalCenter: 0, bottom: 10 });
  return {
    root: group(SIZE, niche, goodsView, nameTxt, addBtn, emptyTxt),
    parts: { goodsView, nameTxt, addBtn, emptyTxt },
  };
});

/** A niche of the treasury, with something that was drawn lately and who has it now. */
export class LingXiaoDrawRewardItem extends Component<PartsOf<typeof slotSkin>> {
  /**
   * Set by the first treasure and never reset, so neither a refresh nor another treasure in the
   * same niche plays the entrance again.
   */
  private hasShown = false;

  constructor(private readonly aimIndex: number) {
    super(slotSkin);
    this.parts.addBtn.on("tap", () => void App.ui.showPopup("LingXiaoDrawPopUI"));
  }

  show(treasure: DrawnTreasure | undefined): void {
    const { goodsView, nameTxt, addBtn, emptyTxt } = this.parts;
    goodsView.visible = treasure !== undefined;
    addBtn.visible = emptyTxt.visible = treasure === undefined;
    // An emptied niche keeps its old goods data, which does no harm while the icon is hidden; the
    // name has no such switch and is blanked instead.
    if (treasure) goodsView.data = new GoodsInfo(treasure.tid, treasure.count);
    nameTxt.text = treasure?.name ?? "";
    if (treasure && !this.hasShown) TweenPlugin.showRewardTween(goodsView, this.aimIndex, STEP_MS);
    this.hasShown ||= treasure !== undefined;
  }
}
