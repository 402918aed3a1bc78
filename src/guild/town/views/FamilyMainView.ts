/*
 * Runs the town page. The first steps start the animations and wire taps, events and red dots;
 * then the town is fitted and centred, and the guild's data is drawn. Later guild news and switch
 * changes only repeat the drawing, while a resize only refits the town. The notice is the one
 * thing edited here, and it is sent when its field loses the focus.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GConfig } from "@/core/GConfig";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, Tween } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { readMessage, storeMessage } from "../../model/checkText";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import { badgePicture } from "../../model/guildArms";
import { Position } from "../../model/positions";
import { DEPOT_COIN, GUILD_COIN, GUILD_HONOUR, NOTICE_LOCK_SWITCH } from "../../model/rules";
import { memberHead } from "../memberHead";
import { familyMainSkin } from "./FamilyMainView.skin";

/** How the reminder asks for attention. */
const NOD = { by: 6, ms: 500 };

/** The guild town, with what everybody should know of the guild. */
export class FamilyMainView extends BaseUI<PartsOf<typeof familyMainSkin>> {
  constructor() {
    super("FamilyMainView", familyMainSkin);
  }

  protected override initView(): void {
    const { ppGroup, show_mc, addImg } = this.parts;
    // Moves 6 pixels out in half a second and back in another, over and over. It stands before the
    // check of the setting, so the reminder nods even with animations switched off.
    Tween.get(ppGroup, { loop: true }).to({ shiftX: NOD.by }, NOD.ms).to({ shiftX: 0 }, NOD.ms);
    if (!App.gamesetting.tweenPlay) return;
    show_mc.key = EffectData.ty_lizi;
    TweenPlugin.showBreatheTween(addImg);
  }

  protected override initEvent(): void {
    const { upgradeBtn, salaryBoxBtn, worshipGroupBtn, ppGroup, townScroller } = this.parts;
    const { noticeTxt, noticeMask } = this.parts;
    this.onTap(upgradeBtn, () => SwitchHelps.openFamilyDonate());
    this.onTap(salaryBoxBtn, () => SwitchHelps.openFamilyWelfare());
    this.onTap(worshipGroupBtn, () => SwitchHelps.openFamilyTreasure());
    this.onTap(ppGroup, () => SwitchHelps.openFamilyWorship());
    // There is no save button: leaving the field is what stores the notice.
    this.addEnginEvent(noticeTxt, "focusOut", this.storeNotice);
    this.onTap(noticeMask, () => readMessage(App.family.familyInfo.fmb));
    // The number of steps by which the map widens depends on the scroller's height, so a new size
    // needs a new fit.
    this.addEnginEvent(townScroller, "resize", this.fitTown);
    // TOG_CHANGE belongs here because the right to write depends on a switch as well as on the
    // position.
    this.refreshOn([GEvent.FAMILY_INFO, GEvent.FAMILY_MEMBER, GEvent.TOG_CHANGE], this.updateView);
    bindRedPoint(this.parts.donateDot, () => RedPointUtils.checkDonateRedPointHandler(), [
      GEvent.FAMILY_DONATE_INFO,
      GEvent.GOODS_UPDATE,
    ]);
    bindRedPoint(salaryBoxBtn, () => RedPointUtils.familyDailySalaryRP(), [GEvent.FAMILY_WELFARE]);
  }

  protected override initData(): void {
    const { townScroller } = this.parts;
    this.parts.money.gidArr = [GUILD_HONOUR, GUILD_COIN, DEPOT_COIN];
    // The order matters. The map gets its size, the scroller is laid out at once, and only then is
    // maxScrollH read. With a range of 120 the town opens at 60, its middle. Without the
    // validation the range could still be that of the old size.
    this.fitTown();
    townScroller.validateNow();
    townScroller.scrollH = townScroller.maxScrollH / 2;
    this.updateView();
    if (App.family.familyInfo.newcomer && GConfig.SHOW_GUIDES) void App.ui.showPopup("FamilyNewbieGuidePop");
  }

  /**
   * A height of 840 is 84 over the map's 756, which makes 3 full steps of 24 and a ground 686
   * wide. From 948 on the steps stay at 8.
   */
  private fitTown(): void {
    this.parts.townMap.fit(this.parts.townScroller.height);
  }

  private updateView(): void {
    const { family } = App;
    // Outside a guild the page keeps what it showed last.
    if (!family.isJoin) return;
    const { n = "", g = 0, name = "", fmb = "", badge = 0 } = family.familyInfo;
    const { familyNameLab, familyLeaderName, levelNum, badgeIcon, headIcon, noticeTxt, noticeMask } = this.parts;
    familyNameLab.text = n;
    familyLeaderName.text = name;
    levelNum.text = `${g}j`;
    badgeIcon.source = badgePicture(badge);
    const leader = family.getLeaderInfo();
    // The leader may not be among the data yet. His name comes from familyInfo and is shown all
    // the same, while the head waits for a later update.
    if (leader) headIcon.player = { uid: leader.uid, sex: leader.sex, head: leader.head };
    noticeMask.visible = !this.mayWrite;
    // An update during typing would otherwise replace the player's unsaved words with the stored
    // notice.
    if (!noticeTxt.focused) noticeTxt.text = fmb;
    this.showWorshipInfo();
  }

  /**
   * Worked out at each use, for drawing and again before storing, because rank or switch may
   * change while the field is open. An open lock switch bars even those of sufficient rank.
   */
  private get mayWrite(): boolean {
    return App.family.holds(Position.Deputy) && !isopen(NOTICE_LOCK_SWITCH, false);
  }

  /** The worshipped member, and to those who choose one the reminder of the day. */
  private showWorshipInfo(): void {
    const { worshipHead, worshipIcon, worshipName, ppGroup } = this.parts;
    const { members, familyInfo } = App.family;
    // Undefined when nobody is chosen, and also when the chosen uid is not among the members in
    // hand.
    const worshipped = members.find(({ uid }) => uid === familyInfo.swu);
    ppGroup.visible = App.family.holds(Position.Deputy) && !familyInfo.swst;
    worshipHead.visible = worshipped !== undefined;
    // The head stays visible beside the reminder, but this caption gives way to it. With somebody
    // worshipped and no reminder due, both head and caption show. With nobody worshipped and no
    // reminder, the name field alone says so.
    worshipIcon.visible = worshipHead.visible && !ppGroup.visible;
    worshipName.text = worshipped?.name ?? Language.getString("family_worship_nobody");
    // The reminder says as much.
    worshipName.visible = worshipped !== undefined || !ppGroup.visible;
    // Without a worshipped member the old head may stay set, since it is hidden above.
    if (worshipped) worshipHead.player = memberHead(worshipped);
  }

  /** Everybody reads the notice, so it is checked like a name. */
  private storeNotice(): void {
    // Spaces at the ends do not count as a change, and a missing notice equals an empty one, so
    // merely visiting the field sends nothing. Changed text goes to storeMessage, which is given
    // the request as its callback.
    const { noticeTxt } = this.parts;
    const text = noticeTxt.text.trim();
    if (!this.mayWrite || text === (App.family.familyInfo.fmb ?? "")) return;
    storeMessage(text, FamilyMsgProxy.changeNotice);
  }
}
