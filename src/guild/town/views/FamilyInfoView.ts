/*
 * Shows the player's own guild with its badge, leader, power and building progress, and below it
 * the list of guilds. The skin builds the parts once, and one update method fills them from
 * App.family. Opening the page asks for the list and draws at once with what is already held;
 * three guild events repeat the drawing. The buttons open popups or ask before leaving, and change
 * nothing on the page themselves.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sumOf } from "@/core/utils/lists";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, list, type PartsOf, row, scroller, skin } from "@/engine";
import {
  bodyText,
  caption,
  heading,
  ONE_LINE,
  page,
  panel,
  progressBar,
  sectionHeading,
  smallButton,
  smallDangerButton,
  spacing,
} from "@/widgets/theme";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import { badgePicture, guildArms } from "../../model/guildArms";
import { Position } from "../../model/positions";
import { GuildOp } from "../../model/protocol";
import { memberLimit } from "../../model/rules";
import { showBuilt } from "../../model/showBuilt";
import { byStanding } from "../../select/order";
import { FamilyListItem } from "../../select/views/FamilySelectItem";

const ARMS = 110;
const LEFT = { ...ONE_LINE, textAlign: "left" } as const;

/**
 * Only the parts that the view touches later are handed out. The arms and the text column are
 * needed for the layout alone.
 */
const infoSkin = skin("FamilyInfoView", () => {
  const nameTxt = heading({ ...LEFT, maxWidth: 240 });
  const levelTxt = bodyText(LEFT);
  const leaderTxt = bodyText(LEFT);
  const membersTxt = bodyText(LEFT);
  const builtBar = progressBar({ labelled: true });
  const renameBtn = smallButton("family_rename");
  const leaveBtn = smallDangerButton("family_leave");
  const badgeBtn = smallButton("family162");
  const { arms, badgeIcon } = guildArms(ARMS);
  const guildList = list({ renderer: FamilyListItem, gap: spacing.xs });
  const texts = column({ flex: 1, gap: 2 }, row(nameTxt), row(levelTxt), row(leaderTxt), row(membersTxt));
  const root = page(
    panel(
      row({ gap: spacing.md }, arms, texts, column({ gap: spacing.xs }, badgeBtn, renameBtn, leaveBtn)),
      caption("family_built"),
      builtBar,
    ),
    sectionHeading("family_others"),
    scroller({ flex: 1 }, guildList),
  );
  return {
    root,
    parts: { badgeBtn, badgeIcon, nameTxt, levelTxt, leaderTxt, membersTxt, builtBar, renameBtn, leaveBtn, guildList },
  };
});

/** How the guild stands, also among the others. */
export class FamilyInfoView extends BaseUI<PartsOf<typeof infoSkin>> {
  constructor() {
    super("FamilyInfoView", infoSkin);
  }

  protected override initEvent(): void {
    const { badgeBtn, renameBtn, leaveBtn } = this.parts;
    this.onTap(badgeBtn, () => void App.ui.showPopup("FamilyBadgeView"));
    this.onTap(renameBtn, () => void App.ui.showPopup("FamilyChangeNamePop"));
    this.onTap(leaveBtn, this.askToLeave);
    // The own row of the list mixes data of all three kinds, so news of any of them redraws the
    // whole page.
    this.refreshOn([GEvent.FAMILY_INFO, GEvent.FAMILY_MEMBER, GEvent.FAMILY_LIST], this.updateView);
  }

  protected override initData(): void {
    // The request goes out first, but the drawing does not wait for it. Until the list is there,
    // fl falls back to an empty array and the lower half stays empty.
    FamilyMsgProxy.sendFamily(GuildOp.List);
    this.updateView();
  }

  /** The guild ends with its last member. */
  private askToLeave(): void {
    // With two members or more the player just leaves. As the only one left, he is asked about
    // dissolving the guild instead. Both answers confirm the same request, so only the wording
    // differs.
    const question = App.family.members.length > 1 ? "family_leave_ask" : "family_dissolve_ask";
    Alert.show(Language.getString(question), { confirm: () => FamilyMsgProxy.leave() });
  }

  /**
   * Safe to repeat at any time, since every value is read anew from App.family and nothing is
   * added up between calls.
   */
  private updateView(): void {
    const { badgeIcon, nameTxt, levelTxt, leaderTxt, membersTxt, builtBar, renameBtn, guildList } = this.parts;
    const { members, familyInfo } = App.family;
    // The defaults stand in for undefined fields only; a null would pass through. The badge has no
    // default and reaches badgePicture as it is.
    const { id, n = "", g = 1, name = "", built = 0, badge, fl = [] } = familyInfo;
    // The power is added up from the members in hand, so 300, 200 and 100 give 600, whatever the
    // list from the server says. The same sum goes into the own row below.
    const cap = sumOf(members, (member) => member.cap);
    const power = StringUtil.formatNumber_4(cap);
    badgeIcon.source = badgePicture(badge);
    nameTxt.text = n;
    levelTxt.text = Language.getString("family49", g);
    leaderTxt.text = Language.getString("family42", name);
    membersTxt.text = Language.getString("family_members_power", members.length, memberLimit(g), power);
    showBuilt(builtBar, g, built);
    // Set on each update, so the button comes and goes when the leadership changes hands.
    renameBtn.visible = App.family.holds(Position.Leader);
    // The list came when the page opened, and the guild has news of itself at once.
    const own = { n, g, name, badge, cap, members: members.length };
    // The own values are spread last and so win: a row listed with 28 members shows 30 once the
    // guild has 30. Sorting follows the merge, so that the comparison sees the fresh values. The
    // spread and toSorted both make copies, which leaves the stored list untouched. A guild
    // missing from the list is not added.
    guildList.items = fl.map((guild) => (guild.id === id ? { ...guild, ...own } : guild)).toSorted(byStanding);
  }
}
