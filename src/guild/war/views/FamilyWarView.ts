/*
 * Runs the guild war page from sign-up to the entry into the battle. Showing the page asks the
 * server for the state of the war; the answer lands in App.familywar, and its events lead to
 * updateView, which redraws everything from there. The view itself remembers only what it needs to
 * notice a change: whether a foe was known and whether this player has just signed up. The main
 * button takes its action from the same shared state. Closing the page tells the server that the
 * player has left it.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, ToggleButtonGroup } from "@/engine";
import { duelDot } from "@/guild/duel/redPoints";
import { PLACES, Side, SQUADS } from "@/guild/formation/stands";
import { FamilyWarBattlePop } from "@/guild/formation/views/FamilyWarBattlePop";
import { FamilyWarTeamPop } from "@/guild/formation/views/FamilyWarTeamPop";
import { squadHintX } from "@/guild/formation/views/squadHint";
import { FamilyMsgProxy } from "@/guild/model/FamilyMsgProxy";
import { badgePicture } from "@/guild/model/guildArms";
import { isMember } from "@/guild/model/isMember";
import { enterMap } from "@/pve/modes/entry/enterCamp";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { RED_DOT } from "@/widgets/theme";
import { GuildWarOp, WarPhase, type WarSide } from "../protocol";
import { GUILD_WAR_MAP, WAR_PRIZE, WarTab } from "../rules";
import { warSquadMode } from "../warMode";
import { FamilyWarRecordPop } from "./FamilyWarRecordPop";
import { FULL, familyWarSkin } from "./FamilyWarView.skin";

/**
 * A phase that is not listed here gives an undefined key, in spite of the type.
 */
const PHASE_TIMES: Readonly<Record<number, string>> = {
  [WarPhase.SignUp]: "guild_war_time_1",
  [WarPhase.Matched]: "guild_war_time_2",
  [WarPhase.Battle]: "guild_war_time_3",
  [WarPhase.Over]: "guild_war_time_4",
};
/** What the clock tells once the battle is over, while others still fight. */
const DECIDED_TIME = "guild_war_time_5";
const HELP = "GUILD_WAR";

/** What a side has left, in whole percent. A side without a strength counts as unhurt. */
export const percentLeft = ({ hp = 0, lefthp = 0 }: WarSide): number =>
  hp > 0 ? Math.floor((FULL * lefthp) / hp) : FULL;

/** The guild war: signing up, the squads of both guilds, and the way to the battle. */
export class FamilyWarView extends BaseUI<PartsOf<typeof familyWarSkin>> {
  /**
   * The order of the toggles makes selectedIndex usable as a Side. The parts are ready here
   * because fields are set after super() has returned.
   */
  private readonly sides = new ToggleButtonGroup([this.parts.ownTog, this.parts.foeTog]);
  /** A foe who was there before is no news. */
  private hadFoe = true;
  /** The player has just signed the guild up, and the server has yet to answer. */
  private isSigningUp = false;

  constructor() {
    super("FamilyWarView", familyWarSkin);
  }

  /**
   * Also runs when the clock reaches its end and after a reconnection, as the state held by then
   * may be out of date.
   */
  pageShown(): void {
    FamilyMsgProxy.sendFamily(GuildWarOp.Refresh);
  }

  protected override initEvent(): void {
    const { rewardBtn, recordBtn, rankBtn, duelBtn, helpBtn, squadBtn, hintGroup, mainBtn, timeTxt } = this.parts;
    this.onTap(rewardBtn, () => void App.ui.showPopup("PreviewFrame", previewGoods(WAR_PRIZE.victory)));
    this.onTap(recordBtn, () => App.ui.popup(UIConst.FAMILY_WAR, FamilyWarRecordPop));
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank([RankType.GUILD_WAR]));
    this.onTap(duelBtn, () => SwitchHelps.openFamilyDuel());
    bindRanksDot(rankBtn, RankType.GUILD_WAR);
    bindRedPoint(duelBtn, duelDot.check, duelDot.events);
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", HELP));
    // Whoever waits for a place looks how many are before him.
    for (const way of [squadBtn, hintGroup]) {
      // The squad index is read at the tap, so the popup gets the player's squad of that moment.
      this.onTap(way, () =>
        App.ui.popup(UIConst.FAMILY_WAR, FamilyWarTeamPop, null, warSquadMode, App.familywar.getMyTeamIndex()),
      );
    }
    this.onTap(mainBtn, this.__mainBtnHandler);
    this.sides.on("change", this.showSquads, this);
    // The toggle group is made by this view and is not one of its parts, so its disposal has to be
    // tied to the view.
    this.own(() => this.sides.dispose());
    timeTxt.on("complete", this.pageShown, this);
    this.addGevent(QVEvent.GAME_RECONNECTION, this.pageShown);
    this.refreshOn([GEvent.UPDATE_FAMILY_WAR, GEvent.FAMILY_WAR_REWARD, GEvent.FAMILY_INFO], this.updateView);
  }

  protected override initData(): void {
    this.parts.itemGroup.goods = previewGoods(WAR_PRIZE.victory);
    // Has to come before updateView, because showSquads reads the selected side.
    this.sides.selectedIndex = Side.Own;
    this.updateView();
  }

  protected override removeEvent(): void {
    FamilyMsgProxy.sendFamily(GuildWarOp.Leave);
  }

  private updateView(): void {
    const { battleGroup, signGroup, show_mc, versusImg, versusEff, signTimeTxt, timeTxt, rewardGroup } = this.parts;
    const { warInfo, rewardInfo } = App.familywar;
    const { s = WarPhase.SignUp, t } = rewardInfo;
    // The battle panel shows in two cases: the guild is past signing up and takes part, or it has
    // signed up already. In the second case si alone is enough.
    const fights = Boolean((App.family.isJoin && !App.familywar.signsUp && warInfo.join) || warInfo.si);
    // Compares with the visibility of the last update, so it must stay above the line that sets
    // it. Later updates then don't restart the fade.
    if (fights && !battleGroup.visible) show_mc.play();
    // The tip is only for the player who pressed the button. If a member elsewhere signs the guild
    // up, si arrives while the flag is false and nothing is said.
    if (warInfo.si && this.isSigningUp) {
      this.isSigningUp = false;
      showTip("familybattle05");
    }
    battleGroup.visible = fights;
    signGroup.visible = !fights;
    // The animated sign runs only during an undecided battle. Once w is set the still picture
    // takes over, as it does in the matched phase; in other phases neither shows.
    versusEff.visible = s === WarPhase.Battle && !warInfo.w;
    versusImg.visible = !versusEff.visible && (s === WarPhase.Matched || s === WarPhase.Battle);
    rewardGroup.visible = !fights;
    // In the battle phase with w set, the key is guild_war_time_5 instead of guild_war_time_3,
    // while the end time stays that of the phase.
    const textKey = s === WarPhase.Battle && warInfo.w ? DECIDED_TIME : PHASE_TIMES[s];
    for (const label of [signTimeTxt, timeTxt]) label.set({ textKey, endSecond: t });
    timeTxt.visible = fights;
    this.showState();
    this.showMainButton();
    this.showOwn();
    this.showFoe();
    this.showSquads();
  }

  /** How the battle has ended for the guild, or that it takes no part. */
  private showState(): void {
    const { join, w, won } = App.familywar.warInfo;
    const { s = WarPhase.SignUp } = App.familywar.rewardInfo;
    // Compares phases by size, so the phases from the battle on must have higher numbers than
    // those before it.
    const hasBegun = App.family.isJoin && s >= WarPhase.Battle;
    const outcome = won ? "fd_state_won" : "fd_state_lost";
    // With w set the line tells won or lost. Without w it shows only for a guild that did not
    // join; a guild still fighting sees nothing.
    this.parts.stateTxt.set({
      visible: hasBegun && (Boolean(w) || !join),
      text: Language.getString(w ? outcome : "guild_war_missed"),
    });
  }

  private showMainButton(): void {
    const { mainBtn } = this.parts;
    const { warInfo, isFighting } = App.familywar;
    // For a member outside the sign-up time the button leads to the battle. Otherwise it offers
    // choosing a squad if the guild has signed up, and signing up if not.
    const isBattle = App.family.isJoin && !App.familywar.signsUp;
    const key = isBattle ? "familybattle07" : warInfo.si ? "familybattle03" : "familybattle06";
    // The dot marks something left to do during sign-up. It shows while the guild is not signed
    // up, and afterwards until isJoinBattle holds for the player.
    const waits = App.family.isJoin && !isBattle && !(warInfo.si && App.familywar.isJoinBattle());
    mainBtn.set({
      label: Language.getString(key),
      icon: waits ? RED_DOT : "",
      effVisible: !isBattle || isFighting,
    });
  }

  private showSummary(side: number, { n, badge = 1, sl = 0, count, share }: Summary): void {
    const { badgeImg, nameTxt, countTxt, levelNum, lifeBar, lifeTxt } = this.parts;
    badgeImg[side]?.set({ source: badgePicture(badge) });
    nameTxt[side]?.set({ text: n });
    countTxt[side]?.set({ text: Language.getString("guild_squad_count", count) });
    levelNum[side]?.set({ text: `${sl}j` });
    lifeBar[side]?.set({ value: share });
    lifeTxt[side]?.set({ text: `${share}%` });
  }

  private showOwn(): void {
    const { s1 } = App.familywar.warInfo;
    const { n, g, badge } = App.family.familyInfo;
    // Without an id in s1 the war data has no own side, so the guild's general data stands in,
    // with no fighters and full life. Otherwise percentLeft gives the share: 100 left of 300
    // becomes 33, and because it rounds down, 1 left of 1000 already reads 0%.
    this.showSummary(
      Side.Own,
      s1.id
        ? { n: s1.n || "--", badge: s1.badge, sl: s1.sl, count: App.familywar.getTotalMum(s1), share: percentLeft(s1) }
        : { n: n ?? "--", badge, sl: g, count: 0, share: FULL },
    );
  }

  private showFoe(): void {
    const { s2 } = App.familywar.warInfo;
    const hasFoe = Boolean(s2.id);
    // As hadFoe starts true, a foe present at the first update brings no tip. If that update has
    // no foe, the flag turns false and the tip comes with the first update that has one.
    if (hasFoe && !this.hadFoe) showTip("familywar38");
    this.hadFoe = hasFoe;
    this.showSummary(
      Side.Foe,
      hasFoe
        ? { n: s2.n || "--", badge: s2.badge, sl: s2.sl, count: App.familywar.getTotalMum(s2), share: percentLeft(s2) }
        : { n: Language.getString("familybattle08"), badge: 1, sl: 1, count: 0, share: FULL },
    );
  }

  private showSquads(): void {
    const { familywar } = App;
    const { s1, s2 } = familywar.warInfo;
    const isOwn = this.sides.selectedIndex === Side.Own;
    const side = isOwn ? s1 : s2;
    // warSquadMode reads the members of s1 only. The copy replaces that one function, so the same
    // list can show the foe's squads while the shared mode stays untouched.
    const mode = { ...warSquadMode, membersOf: (squad: number) => familywar.membersOf(side, squad) };
    this.parts.squads.items = SQUADS.map((squad) => ({ mode, squad }));
    const { hintGroup, squadBtn } = this.parts;
    squadBtn.visible = familywar.isJoinSign();
    // An index equal to PLACES already means waiting, since the stands take the indexes below it.
    // The hint belongs to the own side and is hidden while the foe's squads are shown.
    const waits = isOwn && familywar.isJoinSign() && familywar.getMyIndexInTeam() >= PLACES;
    // Must run before the visibility is set below, or the hint would never count as newly shown.
    if (waits && !hintGroup.visible) TweenPlugin.bubblePopTween(hintGroup);
    hintGroup.set({ visible: waits, x: squadHintX(familywar.getMyTeamIndex(), hintGroup) });
  }

  private chooseSquad(): void {
    App.ui.popup(UIConst.FAMILY_WAR, FamilyWarBattlePop, null, warSquadMode);
  }

  /**
   * The order of the checks matters. Non-members stop first; during sign-up the tap chooses a
   * squad or signs the guild up, depending on si. After that a guild that did not join gets a tip,
   * and so does anyone outside an undecided battle. Only then is the map entered, if the scene may
   * be switched, with this page and its war tab passed along.
   */
  private __mainBtnHandler(): void {
    const { warInfo, rewardInfo } = App.familywar;
    if (!isMember()) return;
    if (App.familywar.signsUp && warInfo.si) this.chooseSquad();
    // The panel turns once the server has taken the guild in.
    else if (App.familywar.signsUp) {
      // Set before sending, so that the update that carries the answer finds it.
      this.isSigningUp = true;
      FamilyMsgProxy.sendFamily(GuildWarOp.SignUp);
    } else if (!warInfo.join) showTip("familywar37");
    else if (rewardInfo.s !== WarPhase.Battle || warInfo.w) showTip("familybattle20");
    else if (App.scene.isCanSwitc()) enterMap(GUILD_WAR_MAP, [UIConst.FAMILY_WAR, WarTab.War]);
  }
}

/**
 * What showSummary needs for either guild, whether real or a placeholder. The share is in whole
 * percent, as percentLeft gives it; a missing badge counts as 1 and a missing sl as 0.
 */
interface Summary {
  n: string;
  badge?: number;
  sl?: number;
  count: number;
  share: number;
}
