/*
 * Shows one place and follows its exploration by a single number, the end second: 0 is idle, a
 * later second is under way, a second reached is over. Game events go through refresh, which
 * compares the new end with the last one seen and either draws the state or, if the end has moved
 * closer, plays a rush first. Between events the heartbeat counts down and switches the item to
 * its finished look. During a rush both paths stand still until the roller calls back.
 */
import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import type { ExploreTaskTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { GuideView } from "@/core/guide/GuideView";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { msgTip } from "@/core/ui/msgTip";
import { DateUtil } from "@/core/utils/DateUtil";
import type { PartsOf } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { NumberAddUtil } from "@/widgets/numbers/NumberAddUtil";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { ExploreMsgProxy } from "../ExploreMsgProxy";
import { exploreArt } from "../exploreArt";
import { exploreRewards, gainOfParty } from "../rules";
import { exploreItemSkin } from "./ExploreMainItem.skin";
import { ExplorePop } from "./ExplorePop";
import { ExploreQuickPop } from "./ExploreQuickPop";

const DARK = 0x555555;
const SHOW_FRAMES = 300;
const SHOW_SPEED = 15;

/** A place: locked, idle, being explored, or with finds to take. */
export class ExploreMainItem extends BaseItemRenderer<ExploreTaskTemp, PartsOf<typeof exploreItemSkin>> {
  private readonly guard = new TapGuard();
  private readonly roller = new NumberAddUtil();
  /** The end time as last seen; 0 for a place that has not been looked at. */
  private _lastTime = 0;
  /** While the time that was saved runs past, the place keeps its look. */
  private isRushing = false;

  constructor() {
    super(exploreItemSkin);
  }

  protected override initEvent(): void {
    const { addImg, lookBtn, quickBtn, getBtn, previewGroup, lockGroup } = this.parts;
    this.onTap(addImg, ExplorePop.open);
    this.onTap(lookBtn, () => this.showPreview(true));
    this.onTap(previewGroup, () => this.showPreview(false));
    this.onTap(lockGroup, () => msgTip(this.parts.lockTxt.text));
    this.onTap(quickBtn, () => this.data && App.ui.popup(null, ExploreQuickPop, null, this.data));
    // The guard is asked only once there is a place, and the claim goes out only if the guard
    // accepts.
    this.onTap(getBtn, () => this.data && this.guard.accept() && ExploreMsgProxy.claim(this.data.sonType));
    this.refreshOn([GEvent.EXPLORE_INFO, GEvent.EXPLORE_GRADE_INFO, ...GATE_EVENTS], this.refresh);
    this.addGevent(QVEvent.HEARTBEAT, this.showTime);
    this.roller.regiestUtil({
      target: this.parts.stateTxt,
      speedTime: SHOW_FRAMES,
      displayFunc: DateUtil.formatDateBySec5_3,
      callFunc: () => this.rushEnds(),
    });
    this.own(() => this.roller.dispose());
  }

  protected override dataChanged({ name }: ExploreTaskTemp): void {
    // Forgets the former place's end. Otherwise a change from a place ending at 5000 to one ending
    // at 3000 would look like saved time and start a rush.
    this._lastTime = 0;
    this.isRushing = false;
    this.parts.nameTxt.text = name;
    this.refresh();
    TweenPlugin.showListItemTween(this, this.itemIndex);
  }

  private refresh(): void {
    const { data } = this;
    // Events that arrive during a rush are dropped here without loss, because rushEnds calls
    // refresh again and reads the state as it is then.
    if (!data || this.isRushing) return;
    const { explore } = App;
    const end = explore.getEndTimeByTime(data.sonType);
    const before = this._lastTime;
    // Stored before anything is drawn, because showState leads to showTime, which counts from this
    // field.
    this._lastTime = end;
    this.showPreview(explore.preStatus[data.sonType] ?? false);
    // With 1600 seen before and 1000 now, the rush plays. A first look has 0 before, and a claimed
    // place has 0 now, so neither does.
    if (end > 0 && end < before) this.rush(before, end);
    else this.showState(data, end);
  }

  private showState(place: ExploreTaskTemp, end: number): void {
    const { land, hero, partyList, foundList, addImg, lookBtn, quickBtn, getBtn, lockGroup, lockTxt, stateTxt } =
      this.parts;
    const isOpen = App.explore.isOpen(place);
    // At server second 1000, an end of 1000 is over, 1001 is still away and 0 is neither.
    const isOver = end > 0 && end <= App.clock.serverSecond;
    const isAway = end > 0 && !isOver;
    land.set({ source: exploreArt.land(place.sonType), speed: Number(isAway), tint: isOpen ? 0xffffff : DARK });
    hero.visible = isAway;
    if (isAway) this.showHero();
    lockGroup.visible = !isOpen;
    lockTxt.text = isOpen ? "" : CondHelp.getCondText(place.openConditionType, place.openConditionValue);
    lookBtn.visible = isOpen;
    addImg.visible = isOpen && end === 0;
    const party = App.explore.getRun(place.sonType)?.f ?? [];
    partyList.items = party;
    foundList.goods = isOver ? exploreRewards(place, party, end) : [];
    foundList.visible = isOver;
    quickBtn.visible = isAway;
    // Must be set before showTime runs below, which returns at once while this button is visible.
    getBtn.visible = isOver;
    showRedPoint(getBtn, isOver);
    // Writes the time left right away instead of leaving the old text until the next heartbeat.
    if (isAway) this.showTime();
    else stateTxt.text = isOpen ? Language.getString(isOver ? "explore_over" : "explore_idle") : "";
    if (isAway) App.guide.execute(GuideView.Explore, 4, quickBtn);
  }

  /** The hero's bodies look like him. */
  private showHero(): void {
    const { hero } = this.parts;
    FigureUtils.updateAvatar({ ...App.player.model, sex: App.playerVo.sex }, hero, HidePart.Mount);
    hero.setAction(AvatarConsts.ACTION_WALK);
  }

  private showTime(): void {
    const { _lastTime: end, isRushing, data } = this;
    if (!data || isRushing || end === 0 || this.parts.getBtn.visible) return;
    const left = end - App.clock.serverSecond;
    // No time is left, so showState finds the run over and does not call showTime back. The two
    // cannot call each other endlessly.
    if (left > 0) this.parts.stateTxt.text = DateUtil.formatDateBySec5_3(left);
    else this.showState(data, end);
  }

  /** The explorers run, and the time that was saved runs with them. */
  private rush(before: number, end: number): void {
    const { serverSecond: now } = App.clock;
    // Keeps showTime from writing over the text that the roller is counting down.
    this.isRushing = true;
    this.parts.quickBtn.visible = false;
    this.parts.land.set({ speed: SHOW_SPEED, source: exploreArt.land("speed") });
    // At second 1000, an end moved from 1600 to 1000 rolls from 600 to 0. The floor at 0 keeps an
    // end already past from giving a negative time.
    this.roller.preNum = Math.max(0, before - now);
    this.roller.targetNum = Math.max(0, end - now);
  }

  private rushEnds(): void {
    // Cleared first, since refresh does nothing while it is set. The new end is already stored, so
    // the same saving does not start a second rush.
    this.isRushing = false;
    this.refresh();
  }

  private showPreview(isShown: boolean): void {
    const { data } = this;
    if (!data) return;
    const { previewGroup, rewardList, gainTxt } = this.parts;
    // Kept in App.explore by son type, so that refresh can restore an open preview after an event
    // or a change of place.
    App.explore.preStatus[data.sonType] = isShown;
    previewGroup.visible = isShown;
    if (!isShown) return;
    // Without a run the party is empty and the end falls back to 0 in exploreRewards, which then
    // gives the least that the place brings.
    const { f: party = [], t: end } = App.explore.getRun(data.sonType) ?? {};
    rewardList.goods = exploreRewards(data, party, end);
    gainTxt.text = Language.getString("explore_party_gain", gainOfParty(party));
  }
}
