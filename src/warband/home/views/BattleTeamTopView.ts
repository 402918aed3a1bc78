/*
 * Draws the band's head panel: badge, name, grade, total power and a row of member slots, with two
 * buttons for the captain. It asks the server for fresh data when set up, but draws at once from
 * what the model holds, and redraws on each band update. Taps on filled slots reach it as an
 * event, and it opens the member's card on its own screen.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import type { ScreenId } from "@/core/ui/screens/screenTypes";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sequence, sumOf } from "@/core/utils/lists";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, image, type PartsOf, row, skin } from "@/engine";
import { caption, glassPanel, smallButton, spacing, title, valueText } from "@/widgets/theme";
import { BattleTeamMsgProxy } from "../../model/BattleTeamMsgProxy";
import { type BandMember, BandOp } from "../../model/protocol";
import { BAND_SIZE, FIRST_BADGE } from "../../model/rules";
import { bandChecks } from "../redPoints";
import { BattleTeamApplyPop } from "./BattleTeamApplyPop";
import { BattleTeamMemberPop } from "./BattleTeamMemberPop";
import { BattleTeamRenamePop } from "./BattleTeamRenamePop";
import { BtmMenberItem } from "./BtmMenberItem";

const BADGE = 92;

/**
 * The skin is made by a function because the slots need the screen while they are being built, for
 * the pop-ups they open themselves.
 */
const topSkin = (screen: ScreenId) =>
  skin("BattleTeamTopView", () => {
    const badgeIcon = image({ width: BADGE, height: BADGE });
    const nameTxt = title({ textAlign: "left" });
    const gradeTxt = caption({ textAlign: "left" });
    const capTxt = valueText({ textAlign: "left" });
    const renameBtn = smallButton("bt13");
    const applyBtn = smallButton("band_applicants");
    // One slot is made for each place in the band and then reused. Members coming and going change
    // what a slot shows, not how many there are.
    const slots = sequence(BAND_SIZE).map(() => new BtmMenberItem(screen));
    const root = glassPanel(
      { gap: spacing.md },
      row(
        { gap: spacing.md },
        badgeIcon,
        column({ flex: 1, gap: 2 }, nameTxt, gradeTxt, capTxt),
        column({ gap: spacing.xs }, renameBtn, applyBtn),
      ),
      row({ justify: "center", gap: spacing.sm }, ...slots),
    );
    return { root, parts: { badgeIcon, nameTxt, gradeTxt, capTxt, renameBtn, applyBtn, slots } };
  });

/** The band's name, badge and members. */
export class BattleTeamTopView extends BaseUI<PartsOf<ReturnType<typeof topSkin>>> {
  /** @param screen On which it stands, and with which its pop-ups close. */
  constructor(private readonly screen: ScreenId = UIConst.BATTLE_TEAM) {
    super("BattleTeamTopView", topSkin(screen));
  }

  protected override initEvent(): void {
    const { renameBtn, applyBtn } = this.parts;
    this.onTap(renameBtn, () => App.ui.popup(this.screen, BattleTeamRenamePop, null));
    this.onTap(applyBtn, () => App.ui.popup(this.screen, BattleTeamApplyPop, null));
    // The dot is bound to both events, as the list of applicants and the band itself arrive in
    // separate pushes.
    bindRedPoint(applyBtn, bandChecks.checkBandApplyRp, [GEvent.BT_APPLY_LIST, GEvent.MY_BT_INFO_UPDATE]);
    // A slot only dispatches the tapped member. Just the uid is passed on, and the card finds the
    // current record by it.
    this.addGevent(GEvent.BT_OPTION_POP, (member: BandMember) =>
      App.ui.popup(this.screen, BattleTeamMemberPop, null, member.uid),
    );
    this.refreshOn([GEvent.MY_BT_INFO_UPDATE], this.updateView);
  }

  /** The members have grown, and come and gone. */
  protected override initData(): void {
    BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.Refresh);
    // Drawn without waiting for an answer, so the panel isn't blank meanwhile. Newer data redraws
    // it through the listener set in `initEvent`.
    this.updateView();
  }

  private updateView(): void {
    const { badgeIcon, nameTxt, gradeTxt, capTxt, renameBtn, applyBtn, slots } = this.parts;
    const { members, teamInfo, captainId, isCaptain } = App.bt;
    badgeIcon.source = IconManager.getBattleTeamBadge(teamInfo.badge ?? FIRST_BADGE);
    nameTxt.text = teamInfo.tn ?? "";
    gradeTxt.text = Language.getString("band_grade", App.bt.getBattleTeamGrade());
    // The band's power is not read from its record but added up here: members with 100, 250 and 50
    // give 400.
    capTxt.richText = Language.getString("public018", StringUtil.formatNumber_4(sumOf(members, ({ cap }) => cap)));
    renameBtn.visible = applyBtn.visible = isCaptain;
    // Puts the captain first and, since the sort is stable, leaves the others in their order. With
    // captain 7, the uids 3, 7, 9 become 7, 3, 9.
    const inOrder = [...members].sort((a, b) => Number(b.uid === captainId) - Number(a.uid === captainId));
    // Goes through the slots rather than the members, so places beyond the last member get
    // undefined and are drawn empty. Otherwise somebody who left would stay visible.
    for (const [index, slot] of slots.entries()) slot.show(inOrder[index]);
  }
}
