/*
 * Shows the power stages of one album series as a list of rewards to claim. A refresh rebuilds the
 * rows from `albumStages`, with the state of each taken from `App.collection`; a claim goes out
 * through `CollectionMsgProxy` and alters no row here, so the change shows at a later refresh, for
 * which `eventsOf` names the event.
 */
import { RefreshingPop } from "@/advance/shared/views/popups/RefreshingPop";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import { claimStateOf } from "@/widgets/kit/claimState";
import type { AlbumType } from "../albumRows";
import { albumStages } from "../albumStages";
import { CollectionMsgProxy } from "../CollectionMsgProxy";

const stageSkin = skin("CollectionStagePop", () => {
  const stageList = claimList();
  const frameGroup = popGroup("lx5", { height: 640 }, stageList);
  return { root: frameGroup, parts: { frameGroup, stageList } };
});

/** The rewards for the power that the cards of a series reach. */
export class CollectionStagePop extends RefreshingPop<PartsOf<typeof stageSkin>, [type: AlbumType]> {
  constructor() {
    super("CollectionStagePop", stageSkin);
  }

  protected override eventsOf() {
    return [GEvent.COLLECTION_STAGE_UPDATE];
  }

  protected override updateView(type: AlbumType): void {
    const { collection } = App;
    // `cap` identifies a stage throughout: it goes into the title, into both state checks and into
    // the claim.
    this.parts.stageList.entries = albumStages(type).map(({ cap, rewards }) => ({
      title: Language.getString("collection_stage", StringUtil.formatNumber_4(cap)),
      rewards,
      state: claimStateOf(collection.isReached(type, cap), collection.isClaimed(type, cap)),
      claim: () => CollectionMsgProxy.sendCollRankStage(type, cap),
    }));
  }
}
