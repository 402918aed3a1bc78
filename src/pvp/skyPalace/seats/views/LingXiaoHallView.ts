/*
 * Shows who sits on the emperor's throne, with spouse and four kings, and lets the player bow or
 * challenge. initEvent wires the taps, initData starts the entry and pulse animations once, and
 * updateView redraws persons, buttons and countdown from the seat's record whenever the record or
 * the VIP data change. The challenge itself is left to challengeEmperor and the conditions for the
 * buttons to the red point checks, so this view holds no state of its own beyond its parts.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { type Label, Tween } from "@/engine";
import type { PersonCard } from "@/social/people/PersonCard";
import { glowBehind } from "@/widgets/effects/glowBehind";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { HelpType } from "@/widgets/tips/HelpType";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import type { FigureView } from "@/world/avatar/figures/FigureView";
import { LingXiaoMsgProxy } from "../../LingXiaoMsgProxy";
import { Seat } from "../../palace";
import { canWorship, mayChallengeEmperor, SEAT_EVENTS, seatChecks } from "../redPoints";
import { challengeEmperor, thronePack } from "../throne";
import { type HallParts, hallSkin } from "./LingXiaoHallView.skin";
import { SeatPage } from "./SeatPage";

/** The button beats, and with each beat a copy of it grows and fades. */
const PULSE = { zoom: 1.1, fadingZoom: 1.6, ms: 410 };

/** The emperor with spouse and kings, and the way to the throne. */
export class LingXiaoHallView extends SeatPage<HallParts> {
  protected readonly seat = Seat.Emperor;

  constructor() {
    super("LingXiaoHallView", hallSkin);
  }

  protected override initEvent(): void {
    const { figure1, figure2, helpBtn, giftBtn, challengeBtn, worshipBtn } = this.parts;
    // A function and not a value, because each tap must see the present holder and not the one
    // from when the page was opened.
    const throne = () => App.lx.getMasterInfoByType(Seat.Emperor);
    this.onTap(figure1, () => App.chat.showPlayerInfoByUid(throne()?.uid ?? 0));
    this.onTap(figure2, () => App.chat.showPlayerInfoByUid(throne()?.couple?.uid ?? 0));
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", HelpType.LINGXIAO_HALL));
    glowBehind(giftBtn);
    this.onTap(giftBtn, () => {
      // Looked up again on the tap, as the pack may have ceased to be shown since the button was
      // last updated.
      const pack = thronePack();
      if (pack) void App.ui.showPopup("LingxiaoGiftPop", pack);
    });
    // The alert can outlive this page; once the page is disposed, confirming must not spend a
    // token.
    this.onTap(challengeBtn, () => challengeEmperor(() => !this.disposed));
    this.onTap(worshipBtn, () => LingXiaoMsgProxy.sendWorship(Seat.Emperor));
    bindRedPoint(challengeBtn, seatChecks.checkLxKillGodRP, SEAT_EVENTS);
    // The VIP grade is among the conditions of mayChallengeEmperor, so a change of it can bring up
    // the challenge button.
    this.refreshOn([GEvent.LINGXIAO_MASTER_UPDATE, GEvent.VIP_INFO_UPDATE], this.updateView);
  }

  protected override initData(): void {
    const { swordGroup, challengeBtn, challengeBtn2, kings } = this.parts;
    swordGroup.seat = Seat.Emperor;
    TweenPlugin.showTopToBtmTween(swordGroup);
    Tween.get(challengeBtn, { loop: true }).to({ zoom: PULSE.zoom }, PULSE.ms).to({ zoom: 1 }, PULSE.ms);
    // Both loops last 2 * 410 = 820 ms and so stay in step. The copy grows with the button to 1.1,
    // then goes on to 1.6 and fades while the button shrinks back. The `set` at the start restores
    // its size and opacity for each round.
    Tween.get(challengeBtn2, { loop: true })
      .set({ zoom: 1, alpha: 1 })
      .to({ zoom: PULSE.zoom }, PULSE.ms)
      .to({ zoom: PULSE.fadingZoom, alpha: 0 }, PULSE.ms);
    for (const [index, king] of kings.entries()) TweenPlugin.showListItemTween(king, index);
    this.updateView();
  }

  private updateView(): void {
    const { figure1, nameLab1, capLab1, figure2, nameLab2, capLab2, kings, giftBtn, timeTxt } = this.parts;
    const { lx } = App;
    const throne = lx.getMasterInfoByType(Seat.Emperor);
    showPerson(throne?.my, figure1, nameLab1, capLab1);
    showPerson(throne?.couple, figure2, nameLab2, capLab2);
    // A record with fewer than four kings leaves the remaining places undefined, which `show`
    // draws as vacant.
    for (const [index, king] of kings.entries()) king.show(throne?.fg?.[index]);
    giftBtn.visible = thronePack() !== undefined;
    // Tokens are not part of this condition: a player without one still sees the button and is led
    // to the pack.
    this.parts.challengeGroup.visible = mayChallengeEmperor();
    this.parts.worshipBtn.visible = canWorship(Seat.Emperor);
    // An unknown record doesn't count as closed, so no countdown appears before the data is there.
    const isClosed = throne !== undefined && !lx.masterChallengeByType(Seat.Emperor);
    timeTxt.set({ visible: isClosed, endSecond: isClosed ? throne.bt : undefined });
    this.updateReady();
  }
}

/**
 * Draws a holder or a vacant place. Every part is set in both cases, so nothing of a former holder
 * remains when a place falls empty.
 */
function showPerson(person: PersonCard | undefined, figure: FigureView, nameTxt: Label, capTxt: Label): void {
  // The avatar is drawn without its mount.
  if (person) FigureUtils.updateAvatar(person, figure, HidePart.Mount);
  else FigureUtils.showNobody(figure);
  nameTxt.text = person?.name ?? Language.getString("lx8");
  capTxt.text = person ? Language.getString("yunyou_power", StringUtil.formatNumber_10(person.cap)) : "";
}
