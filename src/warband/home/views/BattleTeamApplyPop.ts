/*
 * Lists the band's applicants and lets the captain accept or refuse each. The list is read from
 * App.bt and drawn again whenever BT_APPLY_LIST arrives. A decision only sends a request and
 * leaves the row as it is, so an applicant disappears once the shared list has changed and that
 * event is raised.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { smallPrimaryButton, smallQuietButton, spacing } from "@/widgets/theme";
import { NOT_A_MINER } from "../../factory/protocol";
import { BattleTeamMsgProxy } from "../../model/BattleTeamMsgProxy";
import { type BandMember, BandOp } from "../../model/protocol";
import { BandPersonRow, bandPersonSkin } from "./BandPersonRow";

const rowSkin = bandPersonSkin("BattleTeamApplyListItem", () => ({
  refuseBtn: smallQuietButton("family_refuse"),
  acceptBtn: smallPrimaryButton("family_accept"),
}));

class BattleTeamApplyListItem extends BandPersonRow<BandMember, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override initEvent(): void {
    this.onDecision(this.parts.acceptBtn, this.accept);
    this.onDecision(this.parts.refuseBtn, this.refuse);
  }

  /**
   * The checks run from the captain's right to room in the band to the applicant's own state, and
   * only the first that fails is told. The closing 1 means yes, as the 0 in refuse means no.
   */
  private accept({ uid }: BandMember): void {
    if (!App.bt.isCaptain) showTip("bt29");
    else if (App.bt.isFulll) showTip("bt28");
    else if (App.blf.checkSlaveType(uid) !== NOT_A_MINER) showTip("btf_61");
    else BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.Decide, uid, 1);
  }

  /**
   * Needs only the captain's right: a full band or an applicant held in a factory does not stand
   * in the way of a refusal.
   */
  private refuse({ uid }: BandMember): void {
    if (App.bt.isCaptain) BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.Decide, uid, 0);
    else showTip("bt29");
  }
}

const applySkin = skin("BattleTeamApplyPop", () => {
  const people = list({ renderer: BattleTeamApplyListItem, gap: spacing.xs });
  const tipView = emptyListTip("band_no_applicants", { visible: false });
  const frameGroup = popGroup("band_applicants", { height: 560 }, group({ flex: 1 }, scroller(FILL, people), tipView));
  return { root: frameGroup, parts: { frameGroup, people, tipView } };
});

/** Those who want to join the band. */
export class BattleTeamApplyPop extends BasePopFrame<PartsOf<typeof applySkin>> {
  constructor() {
    super("BattleTeamApplyPop", applySkin);
  }

  protected override initData(): void {
    // Listens before the refresh is requested below; until the answer comes, the applicants
    // already known are shown.
    this.refreshOn([GEvent.BT_APPLY_LIST], this.updateView);
    this.updateView();
    // Whoever was held in a factory as he applied may be free by now.
    BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.Refresh);
  }

  private updateView(): void {
    const { applicants } = App.bt;
    this.parts.people.items = applicants;
    this.parts.tipView.visible = applicants.length === 0;
  }
}
