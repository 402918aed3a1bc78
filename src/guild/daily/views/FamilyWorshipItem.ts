/*
 * Draws one guild member as a row with head, name and power, and sends the choice of that member
 * for worship. The right to choose is tested at the tap, not when the row is drawn. After sending,
 * the row asks the surrounding pop-up to close by an event, since it holds no reference to it.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, type PartsOf, row, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, heading, ONE_LINE, rowPlate, smallPrimaryButton } from "@/widgets/theme";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import { Position } from "../../model/positions";
import type { GuildMember } from "../../model/protocol";
import { DailyOp } from "../protocol";

const HEAD = 60;
/**
 * Shared by both texts; the name adds a width limit so that a long one can't push the button
 * aside.
 */
const LEFT = { ...ONE_LINE, textAlign: "left" } as const;

const worshipItemSkin = skin("FamilyWorshipItem", () => {
  const head = personHead({ size: HEAD });
  const nameTxt = heading({ ...LEFT, maxWidth: 190 });
  const capTxt = bodyText(LEFT);
  const chooseBtn = smallPrimaryButton("family332");
  const root = rowPlate(head, column({ flex: 1, gap: 2 }, row(nameTxt), capTxt), chooseBtn);
  return { root, parts: { head, nameTxt, capTxt, chooseBtn } };
});

export class FamilyWorshipItem extends BaseItemRenderer<GuildMember, PartsOf<typeof worshipItemSkin>> {
  constructor() {
    super(worshipItemSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.chooseBtn, this.choose);
  }

  protected override dataChanged(member: GuildMember): void {
    const { head, nameTxt, capTxt } = this.parts;
    head.player = member;
    nameTxt.text = member.name;
    capTxt.text = Language.getString("familyboss39", StringUtil.formatNumber_4(member.cap));
  }

  private choose(): void {
    // A row that has been given no member has no uid to send.
    if (!this.data) return;
    if (!App.family.holds(Position.Deputy)) {
      // Without the rank the player gets a tip and the list stays open; nothing is sent.
      showTip("family334");
      return;
    }
    FamilyMsgProxy.sendFamily(DailyOp.Worship, this.data.uid);
    // Comes after the sending, so the uid is read while the row still has its data.
    // FamilyWorshipPop listens for this event and disposes of itself.
    DispatcherManager.dispatch(GEvent.DISPOSE);
    showTip("family66");
  }
}
