/*
 * Shows an inlaid gem beside the one it merges into, and sends either a merge or a removal.
 * preData finds the gem by position and hole and initData fills the pop-up from it, so preData has
 * to run first. If the hole is empty, initData returns before it fills a part or binds a button.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { ForgingMsgProxy } from "../ForgingMsgProxy";
import { GEMS_PER_MERGE, gemAttrs, gemIn, mergeCost, mergedGem } from "../gemRules";
import { gemMergePopSkin } from "./GemMergePop.skin";

/** An inlaid gem: merge loose ones into it, or take it off. Either closes the pop-up. */
export class GemMergePop extends BasePopFrame<PartsOf<typeof gemMergePopSkin>> {
  private gem: GoodsInfo | undefined;

  constructor() {
    super("GemMergePop", gemMergePopSkin);
  }

  override preData(position: number, hole: number): void {
    this.gem = gemIn(App.forg.gems.inlaid, position, hole);
  }

  protected override initData(): void {
    if (!this.gem) return;
    const { gemItem, nextItem, nextGroup, attrs, cost, removeBtn, mergeBtn } = this.parts;
    const { id, tid, name } = this.gem;
    const next = mergedGem(tid);
    this.title = name;
    gemItem.data = new GoodsInfo(tid);
    nextGroup.visible = next !== undefined;
    attrs.compare(gemAttrs(tid), next ? gemAttrs(next) : undefined);
    if (next) {
      nextItem.data = new GoodsInfo(next);
      // When mergeCost gives nothing, the full price is shown instead. It is one less than
      // GEMS_PER_MERGE because the inlaid gem is itself one of the set: if a merge took 3, the
      // line would ask for 2.
      cost.cost = mergeCost(tid, App.forg.gems.loose) ?? { tid, count: GEMS_PER_MERGE - 1 };
    }
    if (!next) mergeBtn.label = Language.getString("tendons05");
    cost.bind(mergeBtn, () =>
      this.closeWith(() => {
        SuccessTips.playEffect(SuccessTips.hecheng);
        ForgingMsgProxy.__sendGemMerge(id, tid);
      }),
    );
    this.onTap(removeBtn, () => this.closeWith(() => ForgingMsgProxy.sendRemoveGem(id)));
  }

  private closeWith(action: () => void): void {
    // Stops a further tap during closing from sending the message again.
    if (this.isCloseing) return;
    action();
    this.__closeBtnHandler();
  }
}
