/*
 * Lists the deeds of one rank list with the player's progress, the first to reach each score, and
 * a button to claim. A DeedBook supplies the deeds, the requests and the events, so the same popup
 * can serve another kind of deeds. The type is stored and asked about in preData, and the events
 * of the answer lead back to updateView, which builds the rows anew from App.rank.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";
import { caption } from "@/widgets/theme";
import { scoreText } from "../kit/placeTexts";
import { GloriousOp } from "../protocol";
import { RankMsgProxy } from "../RankMsgProxy";
import type { RankType } from "../RankType";
import { deedRewardKey, type GloriousDeed, gloriousDeeds } from "../rules";

/** Where a list's deeds are written, and how the server is asked about them. */
export interface DeedBook {
  /**
   * Gives the deeds in the order in which the rows appear.
   */
  deeds(type: string): GloriousDeed[];
  ask(type: RankType): void;
  claim(type: RankType, value: number): void;
  /**
   * Whatever the answers to ask and claim change has to be announced by one of these, or the open
   * popup keeps its old rows.
   */
  events: readonly EventName[];
}

const GLORIOUS: DeedBook = {
  deeds: gloriousDeeds,
  ask: (type) => RankMsgProxy.sendGloriousInfo(GloriousOp.Ask, type),
  claim: (type, value) => RankMsgProxy.claimGlorious(type, value),
  events: [GEvent.RANK_GLORIOUS_LIST, GEvent.RANK_GLORIOUS_INFO],
};

const deedsSkin = skin("CollectionStagePop", () => {
  const deeds = claimList();
  const frameGroup = popGroup("lx5", { height: 640 }, caption("rank_deeds_desc", { textAlign: "center" }), deeds);
  return { root: frameGroup, parts: { frameGroup, deeds } };
});

/** The glorious deeds of a list: scores to reach, who reached each one first, and what it pays. */
export class RankGHSJPop extends BasePopFrame<PartsOf<typeof deedsSkin>> {
  private type: RankType | undefined;

  constructor(
    id = "RankGHSJPop",
    private readonly book = GLORIOUS,
  ) {
    super(id, deedsSkin);
  }

  override preData(type: RankType): void {
    this.type = type;
    this.book.ask(type);
  }

  protected override initData(): void {
    this.refreshOn(this.book.events, this.updateView);
    this.addGevent(GEvent.CLOSE_TIPSPP, () => this.dispose());
    this.updateView();
  }

  private updateView(): void {
    const { type } = this;
    // Without a type the rows stay as they are, since there is no list to look up.
    if (type) this.parts.deeds.entries = this.book.deeds(type).map((deed) => this.entryOf(type, deed));
  }

  /**
   * Score, pioneer and claim state come from App.rank whichever book is in use; the book decides
   * the deeds and where a claim is sent.
   */
  private entryOf(type: RankType, deed: GloriousDeed): ClaimEntry {
    const { rank, goods } = App;
    // Until the answer has come the score counts as 0, so a deed of 500 shows a progress of 0 out
    // of 500, and the pioneer is the text lx8.
    const score = rank.glorious_info[type]?.score ?? 0;
    const pioneer = rank.gloriousList_info[type]?.first[deed.val] ?? Language.getString("lx8");
    return {
      title: Language.getString("rank_deed", scoreText(type, deed.val), pioneer),
      rewards: goods.getGoodsListByPreId(deedRewardKey(deed)),
      progress: [score, deed.val],
      state: claimStateOf(rank.getGloriousCanGet(type, deed.val), rank.getGloriousGetStatus(type, deed.val)),
      // The claim changes nothing here; the row changes when one of the book's events calls
      // updateView.
      claim: () => this.book.claim(type, deed.val),
    };
  }
}
