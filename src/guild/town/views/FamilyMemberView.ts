/*
 * Lists the whole guild under a line that counts it. Both are drawn from App.family when the page
 * opens and again whenever guild or member news arrives; the page sends no request of its own.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { list, type PartsOf, row, scroller, skin } from "@/engine";
import { caption, page, spacing } from "@/widgets/theme";
import type { GuildMember } from "../../model/protocol";
import { memberLimit } from "../../model/rules";
import { FamilyMemberItem } from "./FamilyMemberItem";

const memberSkin = skin("FamilyMemberView", () => {
  const countTxt = caption({ flex: 1 });
  const memberList = list({ renderer: FamilyMemberItem, gap: spacing.xs });
  const root = page({ gap: spacing.sm }, row(countTxt), scroller({ flex: 1 }, memberList));
  return { root, parts: { countTxt, memberList } };
});

/**
 * A smaller pd comes first; on a tie the larger ol, then the larger cap. With equal pd, ol of 1
 * against 0 gives 0 - 1 = -1, so the first stays ahead however small its cap.
 */
const byRank = (a: GuildMember, b: GuildMember): number => a.pd - b.pd || b.ol - a.ol || b.cap - a.cap;

/** Everybody in the guild. A tap on a row shows the member's card. */
export class FamilyMemberView extends BaseUI<PartsOf<typeof memberSkin>> {
  constructor() {
    super("FamilyMemberView", memberSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.FAMILY_INFO, GEvent.FAMILY_MEMBER], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { members, familyInfo } = App.family;
    const online = members.filter(({ ol }) => ol).length;
    // The text takes its values by place: members, limit, then those online. Before the guild data
    // is there, the limit is asked for 0.
    this.parts.countTxt.text = Language.getString(
      "family_members",
      members.length,
      memberLimit(familyInfo.g ?? 0),
      online,
    );
    // Sorts a copy, so the shared member list keeps its order for its other readers.
    this.parts.memberList.items = members.toSorted(byRank);
  }
}
