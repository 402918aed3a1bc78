/*
 * Lists the packs that `App.lx` offers for the war, each with its progress and claim button. The
 * list is built from the current records at opening and again after either event, so no state is
 * kept here.
 */
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { DirectBuyMsgProxy } from "@/shop/packs/DirectBuyMsgProxy";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";

const rewardSkin = skin("LingXiaoWarRewardPop", () => {
  const packList = claimList({ height: 560 });
  const frameGroup = popGroup("lxw_packs", packList);
  return { root: frameGroup, parts: { frameGroup, packList } };
});

/** What the wars fought and the foes felled in all of them have earned. */
export class LingXiaoWarRewardPop extends BasePopFrame<PartsOf<typeof rewardSkin>> {
  constructor() {
    super("LingXiaoWarRewardPop", rewardSkin);
  }

  protected override initData(): void {
    // The first event follows a change in the packs, the second one in the counts behind their
    // progress.
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE, GEvent.LXW_MAP_SCORE], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    this.parts.packList.entries = App.lx.getLingXiaoWarInduls().map(entryOf);
  }
}

/**
 * Translates a pack's row into what the claim list draws. Progress pairs the current value of the
 * pack's condition with the needed one, such as 12 of 20. Missing condition fields count as 0.
 */
function entryOf(pack: GiftPackTemp): ClaimEntry {
  const { tid, mastype, desc = "", preview, type1 = 0, value1 = 0 } = pack;
  return {
    title: desc,
    rewards: previewGoods(preview),
    progress: [PrivilegeHelp.getCondProValue(type1), value1],
    state: claimStateOf(
      PrivilegeHelp.isGPackCanShowByTemp(pack, false),
      App.directBuy.getGoodPackageStatus(mastype, tid),
    ),
    // Claiming only sends the request; the row changes when one of the two events redraws the
    // list.
    claim: () => DirectBuyMsgProxy.buyGoodPackageWithTicket(tid),
  };
}
