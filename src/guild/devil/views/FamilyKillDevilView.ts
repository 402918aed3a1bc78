/*
 * Runs the page of the demon hunt. Taps open popups or send requests, and `FAMILY_KILL_DEVIL` or
 * `FAMILY_INFO` makes `updateView` redraw the page from `App.fkd` and `App.family`. The way into
 * the camp has two steps: the main button asks for entry, and the map opens on the `Entry` news.
 * `showMainButton` and `__mainBtnHandler` each work out the hunt's state for themselves, so their
 * conditions have to be changed together.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { mergeGoods, previewGoods } from "@/core/goods/goodsList";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { sumOf } from "@/core/utils/lists";
import { StringUtil } from "@/core/utils/StringUtil";
import type { PartsOf } from "@/engine";
import { PLACES, SQUADS } from "@/guild/formation/stands";
import { FamilyWarBattlePop } from "@/guild/formation/views/FamilyWarBattlePop";
import { FamilyWarTeamPop } from "@/guild/formation/views/FamilyWarTeamPop";
import { squadHintX } from "@/guild/formation/views/squadHint";
import { readMessage, storeMessage } from "@/guild/model/checkText";
import { badgePicture } from "@/guild/model/guildArms";
import { isMember } from "@/guild/model/isMember";
import { Position } from "@/guild/model/positions";
import { NOTICE_LOCK_SWITCH } from "@/guild/model/rules";
import { KILL_DEVIL_SWITCH, WarTab } from "@/guild/war/rules";
import { enterMap } from "@/pve/modes/entry/enterCamp";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { devilSquadMode } from "../devilMode";
import { FamilyKillDevilMsgProxy } from "../FamilyKillDevilMsgProxy";
import { CampNews, CampOp, DevilOp, DevilStep } from "../protocol";
import { DEVIL_EVENTS, devilChecks } from "../redPoints";
import { DEVIL_MAP, DEVIL_PRIZE, DEVIL_SKILL, MOST_STARTS, startPrice } from "../rules";
import { SwapManager } from "../SwapManager";
import { FamilyKillDevilBoxPop } from "./FamilyKillDevilBoxPop";
import { FamilyKillDevilPrePop } from "./FamilyKillDevilPrePop";
import { killDevilSkin } from "./FamilyKillDevilView.skin";
import { FkdBossSkillTips } from "./FkdBossSkillTips";

const HELP = "GUILD_DEVIL";

/** The hunt for demons: signing up, the squads, and the way to the guild's camp. */
export class FamilyKillDevilView extends BaseUI<PartsOf<typeof killDevilSkin>> {
  /** The guild's last message. Until there is another, the leader's draft stays. */
  private knownMessage = "";

  constructor() {
    super("FamilyKillDevilView", killDevilSkin);
  }

  protected override initEvent(): void {
    const { boxBtn, killBtn, rankBtn, skillBtn, helpBtn, squadBtn, hintGroup, addBtn, sendBtn, mainBtn } = this.parts;
    this.onTap(boxBtn, () => App.ui.popup(UIConst.FAMILY_WAR, FamilyKillDevilBoxPop));
    this.onTap(killBtn, () => App.ui.popup(UIConst.FAMILY_WAR, FamilyKillDevilPrePop));
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank([RankType.FAMILY_KILL_DEVIL]));
    this.onTap(skillBtn, () => App.ui.popup(UIConst.FAMILY_WAR, FkdBossSkillTips, null, DEVIL_SKILL));
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", HELP));
    this.onTap(squadBtn, this.chooseSquad);
    this.onTap(hintGroup, this.showOwnSquad);
    this.onTap(addBtn, this.__addBtnHandler);
    this.onTap(sendBtn, this.sendMessage);
    this.onTap(this.parts.msgMask, () => readMessage(App.fkd.warInfo.msg));
    this.onTap(mainBtn, this.__mainBtnHandler);
    // Each button gets the check for its own matter, while the tab of the page shows them
    // combined.
    bindRedPoint(mainBtn, devilChecks.checkFKDAction, DEVIL_EVENTS);
    bindRedPoint(squadBtn, devilChecks.checkFKDSquad, DEVIL_EVENTS);
    bindRedPoint(boxBtn, devilChecks.checkFKDBox, DEVIL_EVENTS);
    bindRedPoint(killBtn, devilChecks.checkFKDKills, DEVIL_EVENTS);
    bindRanksDot(rankBtn, RankType.FAMILY_KILL_DEVIL);
    this.refreshOn([GEvent.FAMILY_KILL_DEVIL, GEvent.FAMILY_INFO], this.updateView);
    // The map is opened on this news and not at the tap, so without it the player stays on the
    // page. The other operations do not concern this view.
    this.addGevent(GEvent.FAMILY_KILL_DEVIL_ENTER, (op) => {
      if (op === CampNews.Entry) enterMap(DEVIL_MAP, [UIConst.FAMILY_WAR, WarTab.KillDevil]);
    });
  }

  protected override initData(): void {
    // The box and a single demon may give the same goods, so their previews are merged into one
    // strip. It does not depend on the hunt's state and is set once.
    this.parts.itemGroup.goods = mergeGoods(Object.values(DEVIL_PRIZE).flatMap(previewGoods));
    this.updateView();
  }

  /**
   * The picks live in a shared object that outlasts the view. Without this, one left over would be
   * paired with the first pick of the next visit.
   */
  protected override removeEvent(): void {
    SwapManager.instance.clear();
  }

  private updateView(): void {
    const { signGroup, battleGroup, timeTxt } = this.parts;
    const { currStep, nextTime, warInfo } = App.fkd;
    const hasSigned = Boolean(warInfo.si);
    signGroup.visible = !hasSigned;
    battleGroup.visible = hasSigned;
    // The step is part of the text key: step 2 gives `fkd_12_2`. A new step therefore needs a text
    // of its own.
    timeTxt.set({ textKey: `fkd_12_${currStep}`, endSecond: nextTime });
    this.showGuild();
    this.showMessage();
    this.showMainButton();
    this.showSquads();
  }

  private showGuild(): void {
    const { badgeImg, nameTxt, capTxt } = this.parts;
    const { n, badge } = App.family.familyInfo;
    // Adds up the members of each squad, then the squads. `cap` is made a number first, since a
    // string would be appended instead of added.
    const power = sumOf(SQUADS, (squad) => sumOf(App.fkd.membersOf(squad), ({ cap }) => Number(cap)));
    badgeImg.source = badgePicture(badge);
    nameTxt.text = n ?? "--";
    // Before the sign-up nobody stands in a squad.
    capTxt.text = power > 0 ? Language.getString("guild_squad_power", StringUtil.formatNumber_2(power)) : "";
  }

  private showMessage(): void {
    const { msgInput, msgMask, sendBtn } = this.parts;
    // Writing takes both the leader's position and an open notice lock, that is, a switch that is
    // off. Input mask and send button follow from it, one the opposite of the other.
    const mayWrite = !isopen(NOTICE_LOCK_SWITCH, false) && App.family.holds(Position.Leader);
    sendBtn.visible = mayWrite;
    msgMask.visible = !mayWrite;
    const { msg = "" } = App.fkd.warInfo;
    // Comes after the visibility above, which has to follow a change of position even when the
    // message is the same. Refreshes for other reasons end here and leave the input alone.
    if (msg === this.knownMessage) return;
    this.knownMessage = msg;
    msgInput.text = msg;
  }

  private showMainButton(): void {
    const { mainBtn, countGroup, countTxt, squadBtn } = this.parts;
    const { currStep, warInfo } = App.fkd;
    const { si, bs, count = 0 } = warInfo;
    const signsUp = currStep === DevilStep.SignUp;
    const { isJoin } = App.family;
    // For a guild that has not signed up: without a guild the label speaks of joining one, during
    // the sign-up of signing, and later of having missed it.
    const signKey = !isJoin ? "family_join" : signsUp ? "fkd_sign" : "fkd_missed";
    const leads = App.family.holds(Position.Deputy);
    // Officers can buy another battle. To everybody else the hunt ends with the last one.
    const isOver = !bs && (currStep === DevilStep.Over || (count === 0 && !leads));
    // In the battle step with count 0 and no fight, an officer gets `fkd_3` and the counter with
    // its plus button, anybody else a disabled `fkd_ended`. A running fight goes before both, so
    // its camp can be entered with count 0 and even after the hunt is over.
    const battleKey = bs ? "fkd_4" : isOver ? "fkd_ended" : "fkd_3";
    mainBtn.set({
      label: Language.getString(!si ? signKey : signsUp ? "fkd_13" : battleKey),
      // Whoever has missed the sign-up or fought the last battle waits for the next hunt.
      enabled: !isJoin || signsUp || (Boolean(si) && !isOver),
    });
    countGroup.visible = Boolean(si) && !signsUp && !isOver && !bs && leads;
    countTxt.richText = Language.getString("fkd_11", count > 0 ? Color.C : Color.D, count, MOST_STARTS);
    // During the sign-up the main button opens the choice of squads, so this one appears with the
    // battle step. It goes away while a fight runs.
    squadBtn.visible = Boolean(si) && currStep === DevilStep.Battle && !bs;
  }

  private showSquads(): void {
    const { squads, hintGroup, hint_mc } = this.parts;
    // Each item carries the mode, through which the shared renderer reaches the demon hunt's
    // squads.
    squads.items = SQUADS.map((squad) => ({ mode: devilSquadMode, squad }));
    // Without a squad both values are 0, which does not count as waiting. Places count from 0, so
    // the first one waiting has the place `PLACES`.
    const [squad, place] = App.fkd.getFightInfo() ?? [0, 0];
    const waits = place >= PLACES;
    // Asked before `set` changes `visible`, so that the movement starts when the hint appears and
    // not again at each refresh.
    if (waits && !hintGroup.visible) hint_mc.play();
    hintGroup.set({ visible: waits, x: squadHintX(squad, hintGroup) });
  }

  /** Whoever waits for a place looks how many are before him. */
  private showOwnSquad(): void {
    // Without a squad there is nothing to open, and the tap has no effect.
    const [squad] = App.fkd.getFightInfo() ?? [];
    if (squad) App.ui.popup(UIConst.FAMILY_WAR, FamilyWarTeamPop, null, devilSquadMode, squad);
  }

  private chooseSquad(): void {
    App.ui.popup(UIConst.FAMILY_WAR, FamilyWarBattlePop, null, devilSquadMode);
  }

  /**
   * Switch and membership come first, then the step. During the sign-up a tap signs the guild up
   * or, once that is done, opens the squads. Later it enters a running fight; without one, an
   * officer starts it, and anybody else is asked to confirm a call to those who may.
   */
  private __mainBtnHandler(): void {
    const { currStep, warInfo } = App.fkd;
    // Both functions are taken off the proxy and called on their own, so they must not rely on
    // `this`.
    const { sendFamilyKD, sendFkdCamp } = FamilyKillDevilMsgProxy;
    if (!isopen(KILL_DEVIL_SWITCH, true) || !isMember()) return;
    if (currStep === DevilStep.SignUp && warInfo.si) this.chooseSquad();
    else if (currStep === DevilStep.SignUp) sendFamilyKD(DevilOp.SignUp);
    else if (!warInfo.si) return;
    else if (warInfo.bs) {
      // If the scene cannot be changed just now, no request goes out.
      if (App.scene.isCanSwitc()) sendFkdCamp(CampOp.Enter, App.family.familyInfo.id ?? 0);
    } else if (App.family.holds(Position.Deputy)) sendFamilyKD(DevilOp.Start);
    else Alert.show(Language.getString("fkd_18"), { confirm: () => sendFamilyKD(DevilOp.Call) });
  }

  private __addBtnHandler(): void {
    const price = startPrice();
    if (!isMember()) return;
    // A full store is reported before price and position are looked at: with `MOST_STARTS` at 1, a
    // count of 1 gives the tip and 0 goes on to the purchase. Without a price or the position
    // nothing happens.
    if ((App.fkd.warInfo.count ?? 0) >= MOST_STARTS) showTip("public109");
    else if (price && App.family.holds(Position.Deputy)) {
      // Goods without a template leave the name empty, and the question is still asked.
      const name = TemplateManager.getGoodsTempsById(price.tid)?.name ?? "";
      Alert.show(Language.getString("campaign119", price.count, name), {
        confirm: () => FamilyKillDevilMsgProxy.sendFamilyKD(DevilOp.BuyStart),
      });
    }
  }

  /** Every member reads it, so it is checked like a name. */
  private sendMessage(): void {
    // Trimmed before the comparison, so blanks added at the ends do not count as a change.
    // Emptying a message that stands does count, and goes on.
    const text = this.parts.msgInput.text.trim();
    if (text === (App.fkd.warInfo.msg ?? "")) return;
    // What is sent is the text that `storeMessage` hands to the callback, not the input itself.
    storeMessage(text, (message) => FamilyKillDevilMsgProxy.sendFamilyKD(DevilOp.Message, message));
  }
}
