/*
 * Runs the page of the dark shadow's map and redraws it from App.dsa whenever its news or a gate
 * event comes in. Showing the page sends two requests, and updateView then settles which panels,
 * texts and buttons are to be seen. The taps that send a request change nothing on the page
 * themselves; it follows the events that come after. The collect button is also checked at each
 * heartbeat, apart from the full redraw.
 */
import { App } from "@/core/App";
import { holdAwards } from "@/core/common/holdAwards";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import { getCondDescByCond } from "@/core/conditions/conditionTexts";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { DarkShadowMsgProxy } from "../../DarkShadowMsgProxy";
import { HarmonyOp } from "../../protocol";
import { AREA_SWITCHES, ShadowOp } from "../protocol";
import { checkDsaChallengeRp, SHADOW_EVENTS, shadowChecks } from "../redPoints";
import { ACTIVATION_GOODS, activationConditions, canActivate, nextChallenge } from "../rules";
import { DarkShadowAreaItem } from "./DarkShadowAreaItem";
import { areaViewSkin } from "./DarkShadowAreaView.skin";
import { AREA_PLACES, SHADOW_MAP } from "./shadowLayout";

/** The client waits so much longer than the server asks for, as their clocks may differ. */
const LATENESS = 3;

/** The dark shadow's page of the fairy road: its areas, and whoever rules them. */
export class DarkShadowAreaView extends BaseUI<PartsOf<typeof areaViewSkin>> {
  /**
   * Starts from the present state, so a page made when the shadow is already active doesn't play
   * the opening.
   */
  private wasActive = App.dsa.activeDsa;
  /**
   * Keeps the king from being asked for at each redraw; pageShown clears it, so each showing of
   * the page may ask once more.
   */
  private hasAskedForKing = false;

  constructor() {
    super("DarkShadowAreaView", areaViewSkin);
  }

  pageShown(): void {
    this.hasAskedForKing = false;
    DarkShadowMsgProxy.reqDarkShadowInfo(ShadowOp.Ask);
    DarkShadowMsgProxy.sendHmBossPanel(HarmonyOp.Info);
  }

  protected override initEvent(): void {
    const { openBtn, challengeBtn, collectBtn, conditions, timeTxt } = this.parts;
    this.onTap(openBtn, () => DarkShadowMsgProxy.reqDarkShadowInfo(ShadowOp.Activate));
    this.onTap(challengeBtn, () => {
      if (App.scene.isCanSwitc()) DarkShadowMsgProxy.reqDarkShadowInfo(ShadowOp.Challenge);
    });
    // Sends 0 where the camp's own page sends its tid, as this button belongs to no single camp.
    this.onTap(collectBtn, () => DarkShadowMsgProxy.reqDarkShadowInfo(ShadowOp.Collect, 0));
    const [realm, fairies] = conditions;
    if (realm) this.onTap(realm.btn, () => SwitchHelps.openTurnup());
    if (fairies) this.onTap(fairies.btn, () => SwitchHelps.openFindFairy());
    bindRedPoint(openBtn, shadowChecks.checkDsaActivateRp, SHADOW_EVENTS);
    bindRedPoint(challengeBtn, checkDsaChallengeRp, SHADOW_EVENTS);
    bindRedPoint(collectBtn, shadowChecks.checkDsaOutputRp, SHADOW_EVENTS);
    // The end of the countdown sends HARMONY_RP, to which updateView listens below. That redraw
    // hides the timer and can bring the challenge button without any news from the server.
    timeTxt.on("complete", () => DispatcherManager.dispatch(GEvent.HARMONY_RP));
    this.refreshOn([GEvent.HARMONY_PANEL_INFO, GEvent.HARMONY_RP, ...GATE_EVENTS], this.updateView);
    // The camps go on gathering while the player looks on.
    this.refreshOn([QVEvent.HEARTBEAT], this.showCollectBtn);
  }

  protected override initData(): void {
    const { areas, rewardList } = this.parts;
    rewardList.goods = previewGoods(ACTIVATION_GOODS);
    // Object.keys gives strings, while the items and the place table take numbers. An area without
    // a place would land at 0, 0.
    for (const area of Object.keys(AREA_SWITCHES).map(Number)) {
      const { x = 0, y = 0 } = AREA_PLACES[area] ?? {};
      areas.addChild(new DarkShadowAreaItem(area)).set({ x, y });
    }
    this.updateView();
  }

  private updateView(): void {
    const { activeDsa } = App.dsa;
    // Compared before wasActive is overwritten, so the burst plays only on the step from inactive
    // to active. The other way round the two would be equal at each redraw and it would not play
    // at all.
    if (activeDsa && !this.wasActive) this.playOpening();
    this.wasActive = activeDsa;
    this.showPreGroup();
    this.showTopGroup();
    this.showCollectBtn();
  }

  private showCollectBtn(): void {
    this.parts.collectBtn.visible = shadowChecks.checkDsaOutputRp();
  }

  /** Lights up the middle of the map. */
  private playOpening(): void {
    const burst = this.parts.areas.addChild(App.uiEffFactory.getBurst(EffectData.QIANGHUA));
    // Half of the width is 256, the middle of the map; y counts within the areas group, which is
    // itself shifted up by EMPTY_SKY.
    Object.assign(burst, { x: SHADOW_MAP.width / 2, y: 260 });
    holdAwards(burst);
  }

  /** What still has to be reached, or the button that activates the dark shadow. */
  private showPreGroup(): void {
    const { preGroup, conditions, openBtn } = this.parts;
    preGroup.visible = !App.dsa.activeDsa;
    // Set before the loop, which reads openBtn.visible: the button and the condition rows exclude
    // each other.
    openBtn.visible = canActivate(checkReachByCondType);
    for (const [index, { txt, btn }] of conditions.entries()) {
      const [type = 0, value = 0] = activationConditions()[index] ?? [];
      // The text keys start at 2, so the condition at index 0 uses dsa_2 and the one at index 1
      // uses dsa_3. If the rules give fewer conditions than there are rows, type and value fall
      // back to 0.
      txt.richText = openBtn.visible ? "" : Language.getString(`dsa_${index + 2}`, getCondDescByCond(type, value));
      txt.visible = btn.visible = !openBtn.visible;
    }
  }

  private showTopGroup(): void {
    const { kingHead, nameTxt, countTxt, timeTxt, challengeBtn } = this.parts;
    const { dsaInfo, activeDsa, isKing } = App.dsa;
    const { kingInfo } = dsaInfo;
    const until = nextChallenge(dsaInfo);
    // With until at 1000 the wait covers server seconds up to 1002 and is over at 1003, the very
    // second at which the countdown ends. An until of 0 means no wait.
    const isWaiting = until > 0 && until + LATENESS > App.clock.serverSecond;
    kingHead.player = kingInfo;
    nameTxt.text = kingInfo.name ?? Language.getString("dsa_4");
    countTxt.richText = kingInfo.name ? Language.getString("dsa_6", kingInfo.oc) : "";
    timeTxt.visible = Boolean(kingInfo.name) && isWaiting && !isKing;
    // Takes the same LATENESS as isWaiting. If the two differed, the redraw at the end of the
    // countdown could still find the page waiting and leave the challenge button hidden.
    timeTxt.endSecond = timeTxt.visible ? until + LATENESS : undefined;
    challengeBtn.visible = Boolean(kingInfo.name) && activeDsa && !isKing && !isWaiting;
    // An active shadow without a named king leads to one request. The flag is set before sending,
    // so a redraw that still finds no name doesn't send another.
    if (kingInfo.name || !activeDsa || this.hasAskedForKing) return;
    this.hasAskedForKing = true;
    DarkShadowMsgProxy.reqDarkShadowInfo(ShadowOp.AskForKing);
  }
}
