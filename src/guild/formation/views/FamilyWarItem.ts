/*
 * Draws one squad as a narrow column: its banner, its total power and a scrolling list of heads
 * with names. The column receives a mode and a squad number, asks the mode for the members and
 * hands them to the inner list, whose rows draw one person each. It listens to no events itself,
 * so whoever owns the column must set its data again when the squad changes. A tap on the banner
 * opens the full list of members.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { sumOf } from "@/core/utils/lists";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, image, list, type PartsOf, scroller, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, glassPanel, hint, ONE_LINE, spacing } from "@/widgets/theme";
import type { ShownSquad } from "../FormationMode";
import type { SquadMember } from "../protocol";
import { squadBadge } from "../squadArt";
import { FamilyWarTeamPop } from "./FamilyWarTeamPop";

/**
 * Also read by `squadHintX`, which takes the width plus the small gap as the step from squad to
 * squad; the row that holds the columns has to keep that gap, or the hint drifts off its squad.
 */
export const COLUMN = { width: 119, height: 314 };

const fighterSkin = skin("FamilyWarFighterItem", () => {
  const head = personHead({ size: 46 });
  // Leaves 14 of the column's width free, so a name gets 105 on its one line.
  const nameTxt = caption("", { ...ONE_LINE, width: COLUMN.width - 14, textAlign: "center" });
  return { root: column({ gap: 4, align: "center" }, head, nameTxt), parts: { head, nameTxt } };
});

class FamilyWarFighterItem extends BaseItemRenderer<SquadMember, PartsOf<typeof fighterSkin>> {
  constructor() {
    super(fighterSkin);
  }

  protected override dataChanged(member: SquadMember): void {
    this.parts.head.player = member;
    this.parts.nameTxt.text = member.name;
  }
}

const columnSkin = skin("FamilyWarItem", () => {
  const badgeImg = image("", { width: 54, height: 54 });
  const capTxt = caption({ ...ONE_LINE, textAlign: "center" });
  const fighters = list({ renderer: FamilyWarFighterItem, gap: spacing.sm });
  const emptyTxt = hint("guild_squad_empty", { textAlign: "center" });
  // The banner and texts take the height they need, and the scroller gets the rest of the 314
  // through `flex`. A long squad therefore scrolls and does not stretch the column.
  return {
    root: glassPanel(
      { ...COLUMN, padding: spacing.xs, gap: spacing.xs, align: "center", touchThrough: false },
      badgeImg,
      capTxt,
      emptyTxt,
      scroller({ flex: 1, width: COLUMN.width - 8 }, fighters),
    ),
    parts: { badgeImg, capTxt, fighters, emptyTxt },
  };
});

/** A squad as a column of its members. */
export class FamilyWarItem extends BaseItemRenderer<ShownSquad, PartsOf<typeof columnSkin>> {
  constructor() {
    super(columnSkin);
  }

  protected override dataChanged({ mode, squad }: ShownSquad): void {
    const members = mode.membersOf(squad);
    const { badgeImg, capTxt, fighters, emptyTxt } = this.parts;
    badgeImg.source = squadBadge(squad);
    const power = sumOf(members, ({ cap }) => Number(cap));
    capTxt.text = Language.getString("guild_squad_power", StringUtil.formatNumber_2(power));
    // A copy, so that the list does not hold the very array that `membersOf` returned.
    fighters.items = [...members];
    emptyTxt.visible = members.length === 0;
  }

  protected override initEvent(): void {
    // Only the banner opens the pop-up; the list below it stays free for scrolling.
    this.onTap(this.parts.badgeImg, () => {
      if (this.data) App.ui.popup(UIConst.FAMILY_WAR, FamilyWarTeamPop, null, this.data.mode, this.data.squad);
    });
  }
}
