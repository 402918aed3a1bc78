/*
 * Lists the realm packs as claim rows in a popup. Both initData and GOODPACKAGE_UPDATE lead to
 * updateView, which rebuilds the entries from the config rows and the player's current state, so
 * no claim state is kept here between refreshes.
 */
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";
import { isPackReached, isPackTaken } from "../redPoints";
import { realmPacks, realmRows } from "../rules";

const achieveRewardSkin = skin("AchieveRewardPop", () => {
  const packList = claimList();
  const frameGroup = popGroup("turnup081", { height: 680 }, packList);
  return { root: frameGroup, parts: { frameGroup, packList } };
});

/** The rewards of all realms. */
export class AchieveRewardPop extends BasePopFrame<PartsOf<typeof achieveRewardSkin>> {
  constructor() {
    super("AchieveRewardPop", achieveRewardSkin);
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.GOODPACKAGE_UPDATE, this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    // toSorted works on a copy: the array from realmPacks keeps its own order, which featuredPack
    // depends on when it takes the first match or the last pack.
    this.parts.packList.entries = realmPacks().toSorted(App.directBuy.turnupRewardSort).map(packEntry);
  }
}

/**
 * A pack without value1 is titled with the first realm, because realmRows raises 0 to FIRST_REALM.
 */
function packEntry(pack: GiftPackTemp): ClaimEntry {
  return {
    title: Language.getString("achievement_reach", realmRows(pack.value1 ?? 0).current?.name ?? ""),
    rewards: previewGoods(pack.preview),
    state: claimStateOf(isPackReached(pack), isPackTaken(pack)),
    claim: () => App.directBuy.buy(pack.tid),
  };
}
