/*
 * Runs the godware page of the seat given to the constructor. Taps are judged by the same verdicts
 * that light the red dots, and go out through LingXiaoMsgProxy; the page isn't changed by the tap
 * but by the events that follow, which call updateView, showChallenge or showUse. What depends on
 * the seat alone is set once in initData. The emperor's seat has extras, the orb and the
 * challenge, and the guild boss's godware is shown in chat where others are put to use.
 */
import { ownerOf } from "@/advance/shared/growthOwners";
import { actOn } from "@/advance/shared/views/actOn";
import { showInChat } from "@/advance/shared/views/cards/showInChat";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint, showRedPoint } from "@/core/redpoint/bindRedPoint";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { inPercent } from "@/core/utils/shares";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { LingXiaoMsgProxy } from "../../LingXiaoMsgProxy";
import { Seat, seatSwitch } from "../../palace";
import { mayChallengeEmperor, SEAT_EVENTS, seatChecks } from "../../seats/redPoints";
import { seatSpoils, THRONE_TOKEN } from "../../seats/rules";
import { challengeEmperor } from "../../seats/throne";
import { godwareSkillIcon } from "../godwareArt";
import { SEAT_PAGES } from "../hosts";
import { awakening, feeding, GODWARE_EVENTS, godwareChecks, isHolder } from "../redPoints";
import { godwareCap, godwareCard, godwareFood, godwareProgress, godwareRow, skillPowers } from "../rules";
import { type GodwareParts, godwareSkin } from "./LxGodwareView.skin";
import { LxgodwareAttrPop } from "./LxgodwareAttrPop";
import { LxgodwareAwardPop } from "./LxgodwareAwardPop";

const FULL = 100;

/** Whether the look is the player's and another is in use. */
const canUse = (card: UpgradeTemp): boolean => ownerOf(card.masType).useState?.(card) === "usable";

/** The godware of a seat: everybody feeds his own, and whoever holds the seat awakens its skill. */
export class LxGodwareView extends BaseUI<GodwareParts> {
  /**
   * One guard stands before feeding, awakening and using, the three actions that send something.
   */
  private readonly guard = new TapGuard();

  constructor(private readonly seat: number) {
    super("LxGodwareView", godwareSkin);
  }

  protected override initEvent(): void {
    const { attrBtn, preBtn, useBtn, skillBtn, goLab, donateBtn, challengeBtn } = this.parts;
    const { seat } = this;
    this.onTap(attrBtn, () => App.ui.popup(null, LxgodwareAttrPop, null, seat));
    this.onTap(preBtn, () => App.ui.popup(null, LxgodwareAwardPop, null, seatSpoils(seat)));
    this.onTap(useBtn, this.use);
    this.onTap(donateBtn, () => {
      // The verdict is worked out at the tap, so it reflects the goods held now and not those at
      // the last refresh.
      if (this.guard.accept()) actOn(feeding(seat), () => LingXiaoMsgProxy.feedGodware(seat));
    });
    this.onTap(skillBtn, () => {
      if (this.guard.accept()) actOn(awakening(seat), () => LingXiaoMsgProxy.raiseGodwareSkill(seat));
    });
    this.onTap(goLab, this.goToSeat);
    this.onTap(challengeBtn, () => challengeEmperor());
    bindRedPoint(challengeBtn, () => seatChecks.checkLxKillGodRP(), SEAT_EVENTS);
    this.refreshOn(GODWARE_EVENTS, this.updateView);
    this.refreshOn(SEAT_EVENTS, this.showChallenge);
    const card = godwareRow(seat)?.p2;
    // Whether a look is owned or in use is kept by its growth owner, not by the godware, so the
    // button follows that owner's events: those of its cards if it has any, otherwise its own.
    this.refreshOn(ownerOf(Number(card)).cards?.events ?? ownerOf(Number(card)).events ?? [], this.showUse);
  }

  protected override initData(): void {
    const { ownGroup, priGroup, preBtn, figure, name, skillImg, bubble, tokenCost, orb } = this.parts;
    const row = godwareRow(this.seat);
    const card = row && godwareCard(row);
    // Without a row or its card there is nothing to show, and the page stays as the skin built it.
    // The events are bound all the same, which is why updateView tests the row again.
    if (!card) return;
    TweenPlugin.showTopToBtmTween(ownGroup);
    TweenPlugin.showBtmToTopTween(priGroup);
    TweenPlugin.showBtnTween(preBtn);
    orb.visible = this.seat === Seat.Emperor;
    figure.showCard(card);
    name.setNameLab(card.name ?? "");
    name.setQuality(card.qua);
    skillImg.source = godwareSkillIcon(this.seat);
    tokenCost.cost = this.seat === Seat.Emperor ? { tid: THRONE_TOKEN, count: 1 } : undefined;
    // The holder hears his own line on any seat; for the rest it depends on whether this is the
    // emperor's seat.
    const speech = this.seat === Seat.Emperor ? "lxsq03" : "lxsq05";
    bubble.setContent(Language.getString(isHolder(this.seat) ? "lxsq04" : speech));
    this.updateView();
    this.showChallenge();
  }

  /** Only the emperor's throne can be fought for from here, and not by everybody. */
  private showChallenge(): void {
    const { challengeBtn, challengeTxt, tokenCost } = this.parts;
    challengeBtn.visible =
      challengeTxt.visible =
      tokenCost.visible =
        this.seat === Seat.Emperor && mayChallengeEmperor();
  }

  private updateView(): void {
    const { power, skillList, skillLab, skillBtn, skillTopMark, gradeLab, expBar, orb, cost, donateBtn } = this.parts;
    const { seat } = this;
    const { lx } = App;
    const row = godwareRow(seat);
    if (!row) return;
    const grade = lx.getLxgodwareGrade(seat);
    const skill = lx.getLxgodwareSkillGrade(seat);
    // Counts within the grade, not in total. With an fp of 100, grades end at 100, 300 and 600, so
    // 450 in total is grade 3 and gives 150 of 300.
    const [now, need] = godwareProgress(row, lx.getLxgodwareExp(seat));
    const isTop = grade >= row.maxgrade;
    // Grade 0 has no attributes at all, so an unfed godware shows the power it would have at its
    // first grade.
    power.update(godwareCap(row, { grade: Math.max(1, grade), skill }));
    gradeLab.text = Language.getString("public028", grade);
    // Experience stops where the top grade begins, so its progress would read 0. With an fp of 100
    // and 10 grades, feeding ends at 4500, which is 0 of 1000 within grade 10; the bar is
    // therefore filled by hand and labelled MAX.
    expBar.set({ maximum: need, value: isTop ? need : now, labelFunction: isTop ? () => "MAX" : undefined });
    orb.progress = isTop ? FULL : Math.floor(inPercent(now, need));
    // Names the food by a single piece, though one feeding takes as many as are held and fit.
    cost.set({ cost: { tid: godwareFood(row), count: 1 }, visible: !isTop });
    donateBtn.visible = !isTop;
    showRedPoint(donateBtn, feeding(seat).ok);
    skillLab.text = `${Language.getString("lxsq_skill")} ${Language.getString("public105", skill)}`;
    // One entry for each level, in order, since the row takes its level from its position.
    skillList.items = skillPowers(row).map((condval) => ({ type: seat, condval }));
    // Reaching the number of levels means that all are awake. The button is the exact opposite of
    // the mark, so the two never show together.
    skillTopMark.visible = skill >= skillPowers(row).length;
    skillBtn.visible = !skillTopMark.visible;
    showRedPoint(skillBtn, godwareChecks.checkLxGodwareSkillRP(seat));
    this.showOwner();
    this.showUse();
  }

  private showOwner(): void {
    const { ownerHead, ownerLab } = this.parts;
    const owner = App.lx.getMasterInfoByType(this.seat)?.my;
    // An empty seat still hands the head an object, so the previous owner doesn't linger there,
    // and the label falls back to a fixed text.
    ownerHead.player = owner ?? {};
    ownerLab.text = owner?.name ?? Language.getString("lx8");
  }

  private get card(): UpgradeTemp | undefined {
    const row = godwareRow(this.seat);
    return row && godwareCard(row);
  }

  private showUse(): void {
    const { card } = this;
    const isChild = this.seat === Seat.GuildBoss;
    // A grade of 0 means that the look isn't owned yet, and the button stays hidden.
    const isOwned = card !== undefined && App.tool.getUpStarGrade(card.masType, card.sonType) > 0;
    // The guild boss's look skips the test for use, since showing it in chat takes no more than
    // owning it.
    this.parts.useBtn.visible = isOwned && (isChild || canUse(card));
    this.parts.useBtn.label = Language.getString(isChild ? "lxsq_show" : "lxsq_use");
  }

  /** A child can't be worn, but shown to everybody. */
  private use(): void {
    const { card } = this;
    // The card is tested first, so the guard is asked only when there is something to use.
    if (!card || !this.guard.accept()) return;
    const { cards, sendUse } = ownerOf(card.masType);
    if (this.seat !== Seat.GuildBoss) {
      sendUse?.(card.sonType);
      showTip("imm7");
    } else if (cards) {
      // Nothing goes to the chat until the player confirms.
      Alert.show(Language.getString("lxsq12"), { confirm: () => showInChat(cards, card) });
    }
  }

  private goToSeat(): void {
    // The seat and its godware share a frame, so it is enough to ask for another page of it, by
    // the tab number in SEAT_PAGES. A closed seat gets a tip in place of the change.
    if (isopen(seatSwitch(this.seat), false)) DispatcherManager.dispatch(GEvent.PAGECHANGE, SEAT_PAGES[this.seat] ?? 0);
    else showTip(this.seat === Seat.Emperor ? "lxsq14" : "lxsq15");
  }
}
