/*
 * Runs the hunt page, where a tap strikes the boss and the server's answers redraw boss, life,
 * boxes and times. The state lives in App.family.hunterInfo and App.playerVo, and the show methods
 * read it anew on the events that change it. A tap passes through __clickHandler, which checks
 * hunts, life and room, and then hit, which sends the request and plays the blow without waiting.
 * Heartbeats drive the recovery countdown and the idle hint. A newly found box has its own event
 * and flies to its card.
 */
import { hpBarArt } from "@/battle/hud/hudArt";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Currency } from "@/core/goods/currencies";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { MS_PER_SECOND } from "@/core/time/units";
import { Alert } from "@/core/ui/Alert";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { sequence } from "@/core/utils/lists";
import { inPercent } from "@/core/utils/shares";
import { Ease, Image, type PartsOf, random, Tween, ticker } from "@/engine";
import { FHunterBarrageView } from "@/social/barrage/views/barrageViews";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { BonesData } from "@/widgets/bones/BonesData";
import { isChargingOpen, OutputAlert } from "@/widgets/buy/OutputAlert";
import { slideFromSide } from "@/widgets/effects/slideFromSide";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { strikeFoe } from "@/widgets/flying/strikeFoe";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import type { HunterBox } from "../../model/hunter";
import { GUILD_COIN } from "../../model/rules";
import { getFamilyHunterBox } from "../hunterArt";
import { HUNTER_STATE, HunterRequest } from "../protocol";
import { HUNTER_EVENTS, hunterChecks, isHelpAsked } from "../redPoints";
import { huntRecovery, openSlots, privilegeRow, slots } from "../rules";
import { FamilyHunterBoxPop } from "./FamilyHunterBoxPop";
import { FamilyHunterItem } from "./FamilyHunterItem";
import { FamilyHunterSpeedPop } from "./FamilyHunterSpeedPop";
import { FamilyHunterTargetPop } from "./FamilyHunterTargetPop";
import { CHEST, hunterSkin } from "./FamilyHunterView.skin";

const TAUNTS = 16;
const FLIGHT_MS = 500;
/** After a box has landed, so that no eager tap misses it. */
const ADMIRE_MS = 1000;
/**
 * Must match the size of the picture in FamilyHunterItem, or the flying box would jump in size as
 * it lands.
 */
const BOX = 76;
const COINS = 5;
/** Whoever has hunts left and does nothing for so long is shown where to tap. */
const IDLE_SECONDS = 5;

/** The boss that the guild hunts, and the boxes that the player has found there. */
export class FamilyHunterView extends BaseUI<PartsOf<typeof hunterSkin>> {
  private readonly guard = new TapGuard(200);
  private readonly barrage = new FHunterBarrageView();
  /** New hunts have been asked for, and have not come yet. */
  private hasAsked = false;
  private idleSeconds = 0;
  /** The player does not mind that there is no room for boxes. */
  private hasConfirmed = false;
  /**
   * Kept so that showLife can stop the old fade alone; hit runs a scale tween on the same group,
   * which has to go on.
   */
  private fading: Tween | undefined;

  constructor() {
    super("FamilyHunterView", hunterSkin);
  }

  protected override initEvent(): void {
    const { helpBtn, speedBtn, targetBtn, boxBtn, rankBtn, bossArea } = this.parts;
    const lists = [RankType.familyhunter_c_rank, RankType.familyhunter_rank];
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "FAMILY_HUNTER"));
    this.onTap(speedBtn, () => App.ui.popup(null, FamilyHunterSpeedPop, null));
    this.onTap(targetBtn, () => App.ui.popup(null, FamilyHunterTargetPop, null));
    this.onTap(boxBtn, () => App.ui.popup(null, FamilyHunterBoxPop, null));
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank(lists));
    this.onTap(bossArea, this.__clickHandler);
    bindRedPoint(speedBtn, isHelpAsked, HUNTER_EVENTS);
    bindRedPoint(targetBtn, hunterChecks.checkFamilyHunterWeekBoxRP, HUNTER_EVENTS);
    bindRanksDot(rankBtn, RankType.familyhunter_c_rank);
    this.refreshOn([GEvent.FAMILY_HUNTER_BOSS_ID], this.showBoss);
    this.refreshOn([GEvent.FAMILY_HUNTER_BOSS_HP], this.showLife);
    this.refreshOn([GEvent.FAMILY_HUNTER_BOX, GEvent.FAMILY_HUNTER_INVITE], this.showBoxes);
    this.refreshOn([GEvent.FAMILY_HUNTER_RANKTIME, GEvent.FAMILY_HUNTER_CDTIME, QVEvent.HEARTBEAT], this.showTimes);
    this.addGevent(GEvent.FAMILY_HUNTER_BOX_ADD, this.flyBox);
    this.addGevent(QVEvent.HEARTBEAT, this.showHint);
  }

  protected override initData(): void {
    App.barrage.initFhunterBarrage();
    this.parts.bossArea.addChild(this.barrage).set({ y: -190, touchEnabled: false });
    this.parts.coins.follow(GUILD_COIN);
    // showBoss lets the boss speak, and showLife hides the bubble again if the boss is slain, so
    // showLife has to follow.
    this.showBoss();
    this.showLife();
    this.showBoxes();
    this.showTimes();
    if (App.gamesetting.tweenPlay) this.enter();
  }

  private enter(): void {
    const { leftGroup, rightGroup, figure } = this.parts;
    slideFromSide(leftGroup, "left", 0);
    slideFromSide(rightGroup, "right", 0);
    TweenPlugin.showBtmToTopTween(figure);
  }

  private get boss() {
    return privilegeRow(App.family.hunterInfo.bid);
  }

  private showBoss(): void {
    const { figure, nameTxt, qualityImg } = this.parts;
    qualityImg.source = this.boss ? hpBarArt(`hp_title_${this.boss.sonType}`) : "";
    figure.updatePart(String(this.boss?.p5 ?? ""));
    nameTxt.text = this.boss?.tempName ?? "";
    this.taunt();
  }

  private taunt(): void {
    // For a roll from 0 up to but not including 1, turning it round keeps it above 0, so that
    // number 0 never comes up. A roll of 0 gives 16, 0.5 gives 8 and 0.99 gives 1.
    this.parts.bubble.show(Language.getString(`familyboss71_${Math.ceil((1 - random.next()) * TAUNTS)}`));
  }

  /** A slain boss is gone, and silent, until the next one comes. */
  private showLife(): void {
    const { hp = 0 } = App.family.hunterInfo;
    const { hpBar, figureGroup, bubble } = this.parts;
    if (hp <= 0) bubble.hide();
    else if (!bubble.visible) this.taunt();
    // Life below 0 is drawn as 0, and without a boss row the divisor is 1 rather than a missing
    // number.
    hpBar.value = inPercent(Math.max(0, hp), Number(this.boss?.p1 ?? 1));
    // The boss still winces from the blow that this answers.
    this.fading?.stop();
    this.fading = Tween.get(figureGroup).to({ alpha: hp > 0 ? 1 : 0.25 }, FLIGHT_MS);
  }

  /** Where nobody can pay for more slots, a player sees those that he has. */
  private showBoxes(): void {
    const count = isChargingOpen() ? slots().length : openSlots(checkReachByCondType);
    // The items are slot numbers: a count of 4 gives 1, 2, 3, 4.
    this.parts.itemGroup.items = sequence(count, 1);
  }

  private showTimes(): void {
    const { rankTimeTxt, countTxt, recoverTxt } = this.parts;
    const { sect_dd_count: hunts, sect_dd_count_time: usedUp } = App.playerVo;
    const { seconds, count } = huntRecovery();
    // Seconds until hunts return: used up at 1000 with a recovery of 600, there are 300 left at
    // 1300. It falls below 0 once they are overdue.
    const left = usedUp + seconds - App.clock.serverSecond;
    const { hp = 0, sddt } = App.family.hunterInfo;
    // sddt is in milliseconds, while the label wants seconds.
    rankTimeTxt.endSecond = sddt / MS_PER_SECOND;
    countTxt.text = Language.getString("familyhunter_count", hunts);
    if (hunts > 0) {
      // The hunts have come, so the next time they run out may ask again.
      this.hasAsked = false;
      recoverTxt.text = Language.getString(hp > 0 ? "familyhunter_how" : "familyhunter_returns");
    } else if (left >= 0)
      recoverTxt.text = Language.getString("familyhunter33", DateUtil.formatDateBySec5_3(left), count);
    else if (!this.hasAsked) {
      // This method runs with each heartbeat, so without the flag the request would be repeated
      // until the hunts arrive.
      this.hasAsked = true;
      FamilyMsgProxy.sendFamily(HUNTER_STATE);
    }
  }

  private showHint(): void {
    const canHit = App.playerVo.sect_dd_count > 0 && (App.family.hunterInfo.hp ?? 0) > 0;
    // A beat on which the boss cannot be hit sets the count back to 0; the arrow comes with the
    // sixth beat in a row.
    this.idleSeconds = canHit ? this.idleSeconds + 1 : 0;
    const isIdle = this.idleSeconds > IDLE_SECONDS;
    this.parts.hintArrow.source = isIdle ? IconManager.getBonesByName(BonesData.GUIDE_ARROW) : "";
  }

  private readonly __clickHandler = (): void => {
    const { hp = 0, boxs = [] } = App.family.hunterInfo;
    this.idleSeconds = 0;
    this.parts.hintArrow.source = "";
    // The onlookers fall silent only while nobody hunts.
    if (App.barrage.familyHunterBarrage.length === 0) App.barrage.initFhunterBarrage();
    // The order of the checks matters: without hunts the player is offered some even when the boss
    // is slain, and the question about room comes up only when a blow is possible.
    if (App.playerVo.sect_dd_count <= 0) {
      showTip("familyhunter18");
      OutputAlert.show(Currency.sect_dd_count, 1);
    } else if (hp <= 0) {
      showTip("familyhunter21");
    } else if (boxs.length >= openSlots(checkReachByCondType) && !this.hasConfirmed) {
      const confirm = () => {
        // Remembered for as long as this view lives, so the question is not put again after a yes.
        this.hasConfirmed = true;
        this.hit();
      };
      Alert.show(Language.getString("familyhunter20"), { confirm });
    } else {
      this.hit();
    }
  };

  private hit(): void {
    if (!this.guard.accept()) return;
    const { figure, figureGroup, bossArea } = this.parts;
    // Life and hunts are not changed here; they are redrawn from the shared data when its events
    // arrive. The motion below starts at once.
    App.socket.sendArgs(HunterRequest.click);
    figure.doAction();
    strikeFoe(bossArea, CHEST, GUILD_COIN, COINS);
    Tween.get(figureGroup).to({ scaleX: 0.92, scaleY: 0.92 }, 60).to({ scaleX: 1, scaleY: 1 }, 160, Ease.backOut);
    this.taunt();
  }

  /** A new box flies from the boss to its slot. */
  private flyBox(index: number, { privilegeid }: HunterBox): void {
    const { itemGroup, bossArea } = this.parts;
    const slot = itemGroup.getElementAt(index);
    const kind = privilegeRow(privilegeid)?.sonType;
    // Without a card at that index or a known kind there is no flight, and the card's picture is
    // left as it is.
    if (!(slot instanceof FamilyHunterItem) || !kind) return;
    const { boxImg } = slot.parts;
    // Boss area and card have different parents, so both points go through global coordinates into
    // this view's own, where the icon is placed. Half a box is taken off to centre it across: in
    // an area 260 wide it starts at 130 - 38 = 92.
    const from = this.globalToLocal(
      ...pointOf(bossArea.localToGlobal(bossArea.width / 2 - BOX / 2, bossArea.height / 2)),
    );
    const to = this.globalToLocal(...pointOf(slot.localToGlobal((slot.width - BOX) / 2, 40)));
    const icon = new Image(getFamilyHunterBox(kind)).set({
      width: BOX,
      height: BOX,
      includeInLayout: false,
      ...xy(from),
    });
    this.addChild(icon);
    // Hidden until the icon lands, or the box would be seen twice. The card's redraws set source
    // and alpha but not visible, so a heartbeat in mid-flight does not bring it back.
    boxImg.visible = false;
    this.touchChildren = false;
    // Taps come back after 500 + 1000 = 1500 ms, a second after the landing.
    this.own(ticker.after(FLIGHT_MS + ADMIRE_MS, () => this.set({ touchChildren: true })));
    Tween.get(icon)
      .to(xy(to), FLIGHT_MS, Ease.quadIn)
      .call(() => {
        boxImg.visible = true;
        icon.dispose();
      });
  }
}

/**
 * Makes a pair of numbers that can be spread as two arguments.
 */
const pointOf = ({ x, y }: { x: number; y: number }): [x: number, y: number] => [x, y];
const xy = ({ x, y }: { x: number; y: number }) => ({ x, y });
