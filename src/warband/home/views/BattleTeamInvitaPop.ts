/*
 * Asks for the players who can be invited and lists them by power, with buttons to chat and to
 * invite. The people arrive with the BT_INVITA_LIST event rather than from App.bt, and the rows
 * work on those same objects. An invitation is marked on the person at once, which turns his
 * button into a stamp.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { isPrivateChatOpen, openPrivateChat } from "@/social/friends/openPrivateChat";
import { popGroup } from "@/widgets/frame/PopGroup";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { colors, smallButton, smallPrimaryButton, spacing, stamp } from "@/widgets/theme";
import { BattleTeamMsgProxy } from "../../model/BattleTeamMsgProxy";
import { type BandCandidate, BandOp } from "../../model/protocol";
import { lampOf } from "../lamp";
import { BandPersonRow, bandPersonSkin } from "./BandPersonRow";

const rowSkin = bandPersonSkin("BattleTeamInvitaItem", () => ({
  chatBtn: smallButton("band_chat", { width: 80 }),
  inviteBtn: smallPrimaryButton("campaign46", { width: 96 }),
  invitedImg: stamp("band_invited"),
}));

class BattleTeamInvitaItem extends BandPersonRow<BandCandidate, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.inviteBtn, () => this.data && this.invite(this.data));
    this.onTap(this.parts.chatBtn, () => this.data && openPrivateChat(this.data));
  }

  /**
   * The base row fills head, name and power first; this adds the online state and the actions.
   * Button and stamp exclude each other: a status of 0 or none shows the button, anything else the
   * stamp.
   */
  protected override dataChanged(person: BandCandidate): void {
    super.dataChanged(person);
    const { lamp, onlineTxt, chatBtn, inviteBtn, invitedImg } = this.parts;
    lamp.set({ source: lampOf(person), visible: true });
    onlineTxt.set({
      text: Language.getString(person.ol ? "Cp97" : "Cp98"),
      textColor: person.ol ? colors.gain : colors.textMuted,
    });
    chatBtn.visible = isPrivateChatOpen();
    inviteBtn.visible = !person.status;
    invitedImg.visible = Boolean(person.status);
  }

  private invite(person: BandCandidate): void {
    if (!App.bt.isCaptain) showTip("bt34");
    else if (App.bt.isFulll) showTip("bt28");
    else {
      // Marked without waiting for an answer, so the button is gone before a second tap can send
      // the invitation again. The mark sits on the person, not on the row, and so survives a
      // refill with the same object.
      person.status = 1;
      BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.Invite, person.uid);
      // Changing a field of the person does not redraw the row by itself.
      this.dataChanged(person);
    }
  }
}

const inviteSkin = skin("BattleTeamInvitaPop", () => {
  const people = list({ renderer: BattleTeamInvitaItem, gap: spacing.xs });
  const tipView = emptyListTip("bt33", { visible: false });
  const frameGroup = popGroup("bt36", { height: 680 }, group({ flex: 1 }, scroller(FILL, people), tipView));
  return { root: frameGroup, parts: { frameGroup, people, tipView } };
});

/** Whom the captain can invite, the strongest first. */
export class BattleTeamInvitaPop extends BasePopFrame<PartsOf<typeof inviteSkin>> {
  constructor() {
    super("BattleTeamInvitaPop", inviteSkin);
  }

  protected override initData(): void {
    // Must listen before asking, since the event is what carries the list. Until it comes the tip
    // stays hidden, so nobody is told too early that there is no one to invite.
    this.addGevent(GEvent.BT_INVITA_LIST, this.showPeople);
    BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.Candidates);
  }

  private showPeople(people: BandCandidate[]): void {
    // Sorts a copy, because sort works in place and would reorder the array of whoever raised the
    // event. Powers of 500, 900 and 700 come out as 900, 700, 500.
    this.parts.people.items = [...people].sort((a, b) => b.cap - a.cap);
    this.parts.tipView.visible = people.length === 0;
  }
}
