/*
 * Lists one squad in full, in the order that the mode gives, and offers to swap members where the
 * mode allows it. The pop-up pairs each member with the swap object, or with nothing when swaps
 * are not allowed, and the row derives its button from that. A tap on the button goes to the swap
 * object, which keeps the choice; the rows hold no state of their own. The mode's events build the
 * whole list anew.
 */
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, list, type PartsOf, scroller, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, colors, heading, hint, ONE_LINE, rowPlate, smallButton, spacing, valueText } from "@/widgets/theme";
import type { SquadMode, SquadSwaps } from "../FormationMode";
import type { SquadMember } from "../protocol";
import { PLACES } from "../stands";

const memberSkin = skin("FamilyWarTeamItem", () => {
  const placeTxt = valueText({ width: 28, ...ONE_LINE });
  const head = personHead({ size: 54 });
  const nameTxt = heading({ textAlign: "left" });
  const capTxt = caption();
  const waitsTxt = hint("guild_squad_waits", { textColor: colors.textGold });
  const swapBtn = smallButton("guild_squad_swap");
  return {
    root: rowPlate(placeTxt, head, column({ flex: 1, gap: 2 }, nameTxt, capTxt), waitsTxt, swapBtn),
    parts: { placeTxt, head, nameTxt, capTxt, waitsTxt, swapBtn },
  };
});

/**
 * What a row needs. `swaps` is undefined when the mode has none or does not allow them now, and
 * the row then hides its button.
 */
interface TeamPlace {
  member: SquadMember;
  swaps: SquadSwaps | undefined;
}

class FamilyWarTeamItem extends BaseItemRenderer<TeamPlace, PartsOf<typeof memberSkin>> {
  constructor() {
    super(memberSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.swapBtn, () => {
      if (!this.data) return;
      // `choose` changes what `isChosen` answers, not the row's data, so the row redraws itself to
      // bring its label up to date without waiting for an event.
      this.data.swaps?.choose(this.data.member.uid);
      this.dataChanged(this.data);
    });
  }

  protected override dataChanged({ member, swaps }: TeamPlace): void {
    const { placeTxt, head, nameTxt, capTxt, waitsTxt, swapBtn } = this.parts;
    // The index counts from 0, the shown place from 1.
    placeTxt.text = String(this.itemIndex + 1);
    head.player = member;
    nameTxt.text = member.name;
    capTxt.text = Language.getString("guild_squad_power", StringUtil.formatNumber_2(Number(member.cap)));
    // With three places, indexes 0 to 2 have one. Index 3, shown as 4, is the first to wait.
    waitsTxt.visible = this.itemIndex >= PLACES;
    const isChosen = swaps?.isChosen(member.uid) ?? false;
    swapBtn.set({
      visible: swaps !== undefined,
      label: Language.getString(isChosen ? "guild_squad_chosen" : "guild_squad_swap"),
    });
  }
}

const teamSkin = skin("FamilyWarTeamPop", () => {
  const members = list({ renderer: FamilyWarTeamItem, gap: spacing.xs });
  const emptyTxt = hint("guild_squad_empty", { textAlign: "center" });
  // The title stays open here because it depends on the squad, which is known only in `preData`.
  const frameGroup = popGroup(undefined, emptyTxt, scroller({ height: 420 }, members));
  return { root: frameGroup, parts: { frameGroup, members, emptyTxt } };
});

/** The members of a squad, in the order in which they take its places. */
export class FamilyWarTeamPop extends BasePopFrame<PartsOf<typeof teamSkin>> {
  constructor() {
    super("FamilyWarTeamPop", teamSkin);
  }

  override preData(mode: SquadMode, squad: number): void {
    const { frameGroup, members, emptyTxt } = this.parts;
    frameGroup.title = Language.getString(`guild_squad_${squad}`);
    const show = () => {
      // Asked again on every refresh, so that the buttons come and go with `isAllowed` while the
      // pop-up is open.
      const swaps = mode.swaps?.isAllowed() ? mode.swaps : undefined;
      members.items = mode.membersOf(squad).map((member) => ({ member, swaps }));
      emptyTxt.visible = members.items.length === 0;
    };
    show();
    this.refreshOn(mode.events, show);
  }
}
