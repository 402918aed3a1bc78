/*
 * Lists the bands that invite the player, with a button to accept and one to refuse. A decision is
 * only sent; the row stays until BT_BEINVITA_LIST arrives and the list is read again from App.bt.
 * The same update closes the popup when no invitation remains.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { smallPrimaryButton, smallQuietButton, spacing } from "@/widgets/theme";
import { BattleTeamMsgProxy } from "../../model/BattleTeamMsgProxy";
import { type BandCard, BandOp } from "../../model/protocol";
import { BandCardRow, bandCardSkin } from "./BandCardRow";

const rowSkin = bandCardSkin("BattleTeamBeInvitaItem", () => ({
  refuseBtn: smallQuietButton("family_refuse"),
  acceptBtn: smallPrimaryButton("family_accept"),
}));

class BattleTeamBeInvitaItem extends BandCardRow<PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override initEvent(): void {
    // Membership is looked up at the tap, as the player may have got a band while the popup was
    // open. It blocks accepting only; refusing still works, so a member can clear the list.
    this.onDecision(this.parts.acceptBtn, (band) => (App.bt.isJoin ? showTip("bt37") : this.answer(band, 1)));
    this.onDecision(this.parts.refuseBtn, (band) => this.answer(band, 0));
  }

  /**
   * The decision travels as a number: 1 accepts and 0 refuses.
   */
  private answer({ ti }: BandCard, decision: 0 | 1): void {
    BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.Answer, ti, decision);
  }
}

const invitationSkin = skin("BattleTeamInvitationPop", () => {
  const bands = list({ renderer: BattleTeamBeInvitaItem, gap: spacing.xs });
  const frameGroup = popGroup("band_invitations", { height: 480 }, scroller(bands).set({ flex: 1 }));
  return { root: frameGroup, parts: { frameGroup, bands } };
});

/** The war bands that invite the player. It closes with the last of them. */
export class BattleTeamInvitationPop extends BasePopFrame<PartsOf<typeof invitationSkin>> {
  constructor() {
    super("BattleTeamInvitationPop", invitationSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.BT_BEINVITA_LIST], this.updateView);
    // Draws what App.bt already holds, without asking for the list. If there are no invitations at
    // this point, the popup closes straight away.
    this.updateView();
  }

  private updateView(): void {
    this.parts.bands.items = App.bt.invitations;
    if (!App.bt.hasBeinvita) this.dispose();
  }
}
