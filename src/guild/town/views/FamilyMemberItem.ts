/*
 * Draws one row of the member list: head, name and position, power and activity, and at the right
 * whether the member is there or how long he has been away. The list hands a member to the row,
 * which fills its parts from it; a tap passes the same member on to the popup with his card.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { column, type PartsOf, row, skin } from "@/engine";
import { absenceText } from "@/social/friends/absenceText";
import { powerText } from "@/social/people/powerText";
import { headView } from "@/widgets/names/BaseHeadView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, colors, heading, ONE_LINE, rowPlate, spacing } from "@/widgets/theme";
import type { GuildMember } from "../../model/protocol";
import { memberHead } from "../memberHead";

const HEAD = 60;
const LEFT = { ...ONE_LINE, textAlign: "left" } as const;

const memberItemSkin = skin("FamilyMemberItem", () => {
  const head = headView({ size: HEAD });
  const nameTxt = heading({ ...LEFT, maxWidth: 170 });
  const positionTxt = bodyText(LEFT);
  const capTxt = bodyText(LEFT);
  const activityTxt = caption(LEFT);
  // Unlike the other texts it has no width limit and no one-line style. The text column beside it
  // takes the space that is left.
  const onlineTxt = caption();
  const names = row({ gap: spacing.sm }, nameTxt, positionTxt);
  const texts = column({ flex: 1, gap: 2 }, names, row({ gap: spacing.md }, capTxt, activityTxt));
  // The row itself listens for taps, so its empty stretches must take them as well as its texts.
  const root = rowPlate({ gap: spacing.md, touchThrough: false }, head, texts, onlineTxt);
  return { root, parts: { head, nameTxt, positionTxt, capTxt, activityTxt, onlineTxt } };
});

export class FamilyMemberItem extends BaseItemRenderer<GuildMember, PartsOf<typeof memberItemSkin>> {
  constructor() {
    super(memberItemSkin);
  }

  protected override initEvent(): void {
    // A row that has not been given a member yet opens nothing. The popup keeps only the uid of
    // what it gets here and looks the member up again.
    this.onTap(this, () => this.data && void App.ui.showPopup("FamilyPlayerInfoPop", this.data));
  }

  /**
   * Each part is set on every call, so a row that passes from one member to another keeps nothing
   * of the former.
   */
  protected override dataChanged(member: GuildMember): void {
    const { head, nameTxt, positionTxt, capTxt, activityTxt, onlineTxt } = this.parts;
    head.player = memberHead(member);
    nameTxt.text = member.name;
    positionTxt.text = App.family.getNameByLevel(member.pd);
    capTxt.text = powerText(member.cap);
    activityTxt.text = Language.getString("family124", member.stfd);
    // Text and colour are chosen by the same test and must change together. Otherwise an absence
    // could appear in the colour meant for those present.
    onlineTxt.set({
      text: member.ol ? Language.getString("family08") : absenceText(member.offlinetime),
      textColor: member.ol ? colors.gain : colors.textMuted,
    });
  }
}
