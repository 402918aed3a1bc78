/*
 * Shows a card for one band member and offers what the player may do about him. The card keeps
 * only the uid, which `preData` must set before anything is drawn, and looks the member up again
 * whenever the band changes. Handing over, removing and leaving go through `ask`, which sends the
 * request once the player confirms. The card itself changes nothing in the model: the result comes
 * back as a band update, which redraws or closes it.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, escapeMarkup, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { headView } from "@/widgets/names/BaseHeadView";
import {
  bodyText,
  footer,
  heading,
  smallButton,
  smallDangerButton,
  smallPrimaryButton,
  spacing,
} from "@/widgets/theme";
import { BattleTeamMsgProxy } from "../../model/BattleTeamMsgProxy";
import { type BandMember, BandOp } from "../../model/protocol";

const memberSkin = skin("BattleTeamMemberPop", () => {
  const head = headView({ size: 84 });
  const nameTxt = heading({ textAlign: "left" });
  const capTxt = bodyText({ textAlign: "left" });
  const infoBtn = smallPrimaryButton("band_profile");
  const captainBtn = smallButton("band_hand_over");
  const removeBtn = smallDangerButton("band_remove");
  const leaveBtn = smallDangerButton("band_leave");
  const frameGroup = popGroup(
    "band_member",
    row({ gap: spacing.md }, head, column({ flex: 1, gap: spacing.xs }, nameTxt, capTxt)),
    footer(infoBtn, captainBtn, removeBtn, leaveBtn),
  );
  return { root: frameGroup, parts: { frameGroup, head, nameTxt, capTxt, infoBtn, captainBtn, removeBtn, leaveBtn } };
});

/** The band ends with its last member. */
const isLast = (): boolean => App.bt.members.length === 1;

/** What can be done about a member: the captain decides about the others, and everybody about himself. */
export class BattleTeamMemberPop extends BasePopFrame<PartsOf<typeof memberSkin>> {
  private uid = 0;

  constructor() {
    super("BattleTeamMemberPop", memberSkin);
  }

  override preData(uid: number): void {
    this.uid = uid;
  }

  protected override initEvent(): void {
    const { infoBtn, captainBtn, removeBtn, leaveBtn } = this.parts;
    this.onTap(infoBtn, () => App.chat.showPlayerInfoByUid(this.uid));
    this.onTap(captainBtn, () => this.ask("band_hand_over_ask", BandOp.HandOver));
    this.onTap(removeBtn, () => this.ask("band_remove_ask", BandOp.Remove));
    // The count is taken at the tap, not when the card opens, so the question fits the band as it
    // is now: with one member left, leaving dissolves it.
    this.onTap(leaveBtn, () => this.ask(isLast() ? "band_dissolve_ask" : "band_leave_ask", BandOp.Leave));
    this.refreshOn([GEvent.MY_BT_INFO_UPDATE], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private get member(): BandMember | undefined {
    // Looked up on each access, because a push can replace the member records. A record kept from
    // the opening would show an old name or power.
    return App.bt.members.find(({ uid }) => uid === this.uid);
  }

  /** Whoever has left the band has no card any more. */
  private updateView(): void {
    const { member } = this;
    // Returning here matters, as the lines below read the member's fields and write to parts of a
    // card that has just been disposed of.
    if (!member) {
      this.dispose();
      return;
    }
    const { head, nameTxt, capTxt, infoBtn, captainBtn, removeBtn, leaveBtn } = this.parts;
    const isOwn = this.uid === App.playerVo.uid;
    head.player = member;
    nameTxt.text = member.name;
    capTxt.richText = Language.getString("public018", StringUtil.formatNumber_4(member.cap));
    infoBtn.visible = !isOwn;
    // On another member's card the captain gets both buttons. On his own card he gets neither,
    // only the one for leaving.
    captainBtn.visible = removeBtn.visible = App.bt.isCaptain && !isOwn;
    leaveBtn.visible = isOwn;
  }

  private ask(key: string, op: number): void {
    // Leaving concerns the sender, so no uid goes along. The other operations must name the member
    // they are about.
    const confirm = () =>
      op === BandOp.Leave
        ? BattleTeamMsgProxy.reqBattleTeamInfo(op)
        : BattleTeamMsgProxy.reqBattleTeamInfo(op, this.uid);
    // The name is typed by a player, so it is escaped to keep its characters from being read as
    // markup. It is empty if the member has gone meanwhile.
    Alert.show(Language.getString(key, escapeMarkup(this.member?.name ?? "")), { confirm });
  }
}
