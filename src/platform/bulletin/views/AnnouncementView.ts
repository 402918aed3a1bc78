/*
 * Runs the announcement board's buttons; the bulletin above them looks after itself. Setting up
 * decides which buttons show and which get particles, then taps lead to other screens, pop-ups or
 * the feedback dialog. The follow button depends on the host: rewardsFollowing decides whether it
 * shows and offerFollowing which window it opens, so a new kind of host has to be handled in both.
 */
import { App } from "@/core/App";
import { ConfigConst } from "@/core/config/ConfigConst";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { LoadingConst } from "@/core/host/LoadingConst";
import { PlatformSnKey } from "@/core/host/PlatformSnKey";
import { bindRedPoint, showRedPoint } from "@/core/redpoint/bindRedPoint";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { DisplayQuality } from "@/core/settings/protocol";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { Container, PartsOf } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { ExtraAction, hostOffers } from "../../bridge/ExtraAction";
import { PlatformSwitch } from "../../bridge/protocol";
import { FocusWelfareFrame } from "../../rewards/views/hostRewardPops";
import { OfficeAccountFocusPop } from "../../rewards/views/OfficeAccountFocusPop";
import { TmsFocusWelfarePop } from "../../rewards/views/TmsFocusWelfarePop";
import { announcementViewSkin } from "./AnnouncementView.skin";

const PARTICLE_FRAME_MS = 100;
const ENDLESS = 0;

/** The bulletin, with the ways to signing in, gift codes, service, following, feedback and another server. */
export class AnnouncementView extends BaseUI<PartsOf<typeof announcementViewSkin>> {
  constructor() {
    super("AnnouncementView", announcementViewSkin);
  }

  protected override initView(): void {
    // Settles which buttons are visible before the group's entrance tween starts.
    this.initGroup();
    if (App.gamesetting.tweenPlay) TweenPlugin.showBtmToTopTween(this.parts.btnGroup);
  }

  private initGroup(): void {
    const { signBtn, codeBtn, serviceBtn, feedbackBtn, changeServerBtn } = this.parts;
    // The follow button is left out here because it gets particles only on a Morvan host, in
    // updateWxFocus.
    for (const button of [signBtn, codeBtn, serviceBtn, feedbackBtn]) addParticles(button);
    changeServerBtn.visible = !LoadingConst.IS_WX_MINI;
    this.updateWxFocus();
  }

  protected override initEvent(): void {
    const { signBtn, codeBtn, serviceBtn, focusBtn, feedbackBtn, changeServerBtn } = this.parts;
    this.onTap(signBtn, () => SwitchHelps.openDaySign());
    this.onTap(codeBtn, () => leaveFor(() => SwitchHelps.openWelfareCode()));
    this.onTap(serviceBtn, () => leaveFor(() => App.ui.open("QQCustomFrame")));
    this.onTap(focusBtn, this.offerFollowing);
    this.onTap(feedbackBtn, offerFeedback);
    this.onTap(changeServerBtn, () => SwitchHelps.openChangeServer());
    // The red point's check is tied to the event that may change its result; a check that reads
    // other state would need that state's event in the list as well.
    bindRedPoint(signBtn, () => RedPointUtils.checkDaySignRedPoint(), [GEvent.DAY_SIGN_UPDATE]);
    bindRedPoint(codeBtn, () => RedPointUtils.checkWelfareCodeRedPoint(), [GEvent.FUNNY_USER_UPDATE]);
  }

  private updateWxFocus(): void {
    const { focusBtn } = this.parts;
    focusBtn.visible = rewardsFollowing();
    // Other hosts stop here: their follow button may show, but without particles or a red point.
    if (!focusBtn.visible || !PlatformSnKey.isMorvan()) return;
    addParticles(focusBtn);
    // The red point lasts until the player first taps the button, which sets focusOa.
    showRedPoint(focusBtn, !App.gamesetting.focusOa);
  }

  /**
   * Tests the host in the same order as rewardsFollowing, Morvan before tamsin, so the window
   * matches the rule that made the button visible.
   */
  private offerFollowing(): void {
    if (PlatformSnKey.isMorvan()) {
      App.ui.popup(null, OfficeAccountFocusPop);
      // Opening the window is enough to count as seen, whether or not the player follows. Saving
      // the setting keeps the red point away the next time the board is built.
      App.gamesetting.focusOa = true;
      App.gamesetting.saveData();
      showRedPoint(this.parts.focusBtn, false);
    } else if (LoadingConst.IS_TAMSIN) {
      App.ui.popup(null, TmsFocusWelfarePop);
    } else {
      FocusWelfareFrame.show();
    }
  }
}

/** Whether there is anything here to follow. */
function rewardsFollowing(): boolean {
  // Here the switch alone decides; the host is not asked about SHOWFOCUS.
  if (PlatformSnKey.isMorvan()) return SwitchHelps.isopen(PlatformSwitch.OfficialAccount, false);
  // The tamsin channel needs both its switch and the host's offer, while the remaining hosts need
  // only the offer.
  if (LoadingConst.IS_TAMSIN && !SwitchHelps.isopen(PlatformSwitch.TamsinFollow, false)) return false;
  return hostOffers(ExtraAction.SHOWFOCUS);
}

/** As a child of its button, the effect ends with the view. */
function addParticles(button: Container): void {
  // Below high display quality the button simply stays without the effect.
  if (!App.gamesetting.isHigher(DisplayQuality.High)) return;
  const effect = App.uiEffFactory.getMovieEffect(EffectData.ty_lizi);
  // Half the width and height put the effect's origin at the button's centre: 120 by 120 gives 60,
  // 60. Staying out of the layout keeps it from pushing the button's own content about.
  effect.set({ x: button.width / 2, y: button.height / 2, includeInLayout: false });
  button.addChild(effect).play(EffectData.ty_lizi, PARTICLE_FRAME_MS, ENDLESS, AvatarConsts.R_T);
}

/** Closes the board first, since a full screen would open beneath it. */
function leaveFor(openScreen: () => void): void {
  DispatcherManager.dispatch(GEvent.POP_CLOSE);
  openScreen();
}

function offerFeedback(): void {
  // The one contact value serves both the dialog's text and the copy, so the player gets exactly
  // what was shown.
  const contact = App.config.getDataByName(ConfigConst.SERVICE_CONTACT) ?? "";
  Alert.show(Language.getString("announcement_feedback_desc", App.playerVo.uid, contact), {
    yesLabel: Language.getString("announcement_copy_contact"),
    // copyText itself tells the player whether the copy worked, so nothing has to be reported
    // here.
    confirm: () => App.platform.copyText(contact),
  });
}
