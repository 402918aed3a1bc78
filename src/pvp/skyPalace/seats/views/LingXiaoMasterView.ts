/*
 * Runs the page of a seat that is won by contest, including automatic challenging. updateView
 * redraws everything from the seat's record and, during a contest, asks for the rank list, whose
 * arrival calls updateLeader. A challenge starts from a tap or from the timer that setAuto arms,
 * and both end in `challenge`. App.lx.autoSeat outlives the page and names the seat being
 * challenged automatically, so the page can resume after a fight; `nextChallenge` holds the one
 * timer that may be pending.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { BagType } from "@/core/goods/BagType";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { DAY_SECONDS, HOUR_SECONDS } from "@/core/time/units";
import { Color } from "@/core/utils/Color";
import { StringUtil } from "@/core/utils/StringUtil";
import type { Cancel } from "@/engine";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import type { RankVO } from "@/social/ranks/RankVO";
import { BonesData } from "@/widgets/bones/BonesData";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { RED_DOT } from "@/widgets/theme";
import { LingXiaoMsgProxy } from "../../LingXiaoMsgProxy";
import { canWorship } from "../redPoints";
import { SEAT_RANKS, SEAT_TICKET } from "../rules";
import { seatPack } from "../seatPack";
import { type MasterParts, masterSkin } from "./LingXiaoMasterView.skin";
import { SeatPage } from "./SeatPage";
import { seatName, seatPrivilege } from "./seatTexts";

/**
 * 23 hours, or 86,400 - 3,600 = 82,800 seconds.
 */
const CONTEST_SECONDS = DAY_SECONDS - HOUR_SECONDS;
const NEXT_CHALLENGE_MS = 3000;
/** By then a fight has left the page. */
const FIGHT_BEGINS_MS = 15_000;

/** A seat that is won in a contest: its holder in times of peace, and else who leads and the way to join. */
export class LingXiaoMasterView extends SeatPage<MasterParts> {
  protected readonly help: string = "LINGXIAO_SEAT";
  /**
   * Cancels the pending timer, which is either the next automatic challenge or the wait for a
   * fight to begin. Sharing one field means that arming one has to cancel the other first.
   */
  private nextChallenge: Cancel | undefined;
  /**
   * Set from the sending of a challenge until it proves to have failed. It tells removeEvent
   * whether the page closes because of a fight.
   */
  private leavesToFight = false;

  constructor(
    protected readonly seat: number,
    id = "LingXiaoMasterView",
  ) {
    super(id, masterSkin);
  }

  protected override initEvent(): void {
    const { helpBtn, rankBtn, giftBtn, worshipBtn, buyBtn, autoBtn, challengeBtn } = this.parts;
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", this.help));
    this.onTap(rankBtn, () => SwitchHelps.openLingXiaoRank(this.seat));
    bindRanksDot(rankBtn, SEAT_RANKS[this.seat] ?? "");
    this.onTap(giftBtn, () => SwitchHelps.openPushPack(seatPack(this.seat)));
    this.onTap(worshipBtn, () => LingXiaoMsgProxy.sendWorship(this.seat));
    this.onTap(buyBtn, this.addChallenges);
    this.onTap(challengeBtn, this.challenge);
    autoBtn.on("change", () => this.setAuto(autoBtn.selected), this);
    this.refreshOn([GEvent.LINGXIAO_MASTER_UPDATE, GEvent.GOODPACKAGE_UPDATE], this.updateView);
    // The rank list arrives separately from the seat record, and only the leader depends on it.
    this.addGevent(GEvent.RANK_UPDATE_DATA, this.updateLeader);
    this.addGevent(GEvent.DATA_RENEWED, this.challengeAnew);
  }

  protected override initData(): void {
    this.parts.awardGroup.seat = this.seat;
    this.parts.privilegeTxt.richText = seatPrivilege(this.seat);
    // If the page comes back from a fight with autoSeat still naming this seat, this arms the
    // timer for the next challenge.
    this.setAuto(App.lx.autoSeat === this.seat);
    this.updateView();
  }

  /** A fight closes the page too, and brings it back. */
  protected override removeEvent(): void {
    this.nextChallenge?.();
    // Leaving for any other reason ends automatic challenging. An autoSeat that names another seat
    // is left alone.
    if (!this.leavesToFight && App.lx.autoSeat === this.seat) App.lx.autoSeat = 0;
  }

  protected updateView(): void {
    const { lx } = App;
    const { giftBtn, rankBtn, worshipBtn, challengeGroup, descTxt, timeTxt, countTxt, challengeBtn } = this.parts;
    const record = lx.getMasterInfoByType(this.seat);
    const isOpen = lx.masterOpenedByType(this.seat);
    const count = lx.getCountByType(this.seat);
    rankBtn.visible = SEAT_RANKS[this.seat] !== undefined;
    giftBtn.visible = seatPack(this.seat) !== undefined;
    worshipBtn.visible = canWorship(this.seat);
    challengeGroup.visible = isOpen;
    descTxt.text = Language.getString(isOpen ? "lx_contest" : "lx27");
    timeTxt.textKey = isOpen ? "lx_ends_in" : "lx_opens_in";
    // During a contest `bt` is its beginning, so the end is added: 1,000,000 becomes 1,082,800. In
    // peace `bt` is already the second to count to.
    timeTxt.endSecond = record && record.bt + (isOpen ? CONTEST_SECONDS : 0);
    countTxt.richText = Language.getString(
      "lx26",
      count > 0 ? Color.C : Color.D,
      count,
      lx.getMaxCountByType(this.seat),
    );
    challengeBtn.icon = count > 0 ? RED_DOT : undefined;
    // Once the contest is over, automatic challenging must stop, or its timer would keep firing.
    if (!isOpen) this.setAuto(false);
    const list = SEAT_RANKS[this.seat];
    // The list is requested at each update in a contest; until it arrives, updateLeader below
    // works with what the client already has.
    if (isOpen && list) RankMsgProxy.getRankList(list);
    this.updateLeader();
    this.updateReady();
  }

  /** In a contest the one with the highest score, else the holder. */
  private updateLeader(): void {
    const { lx, rank } = App;
    const isOpen = lx.masterOpenedByType(this.seat);
    const seat = lx.getMasterInfoByType(this.seat);
    const contest = rank.getData(SEAT_RANKS[this.seat] ?? "");
    const leader = isOpen ? contest?.list[0] : seat?.my && asPlace(seat.my);
    // The last argument separates data that has not come yet from a list or seat that is known to
    // have nobody.
    this.updateMasterByRankVo(leader, isOpen, (isOpen ? contest : seat) !== undefined);
  }

  private updateMasterByRankVo(leader: RankVO | undefined, isOpen: boolean, isKnown: boolean): void {
    const standing = leader && (isOpen ? "lx_leading" : "lx_holding");
    this.parts.nameTxt.text = seatName(this.seat, standing);
    this.parts.first.show(leader, {
      isKnown,
      caption: Language.getString(isOpen ? "lx_score" : "lx_power"),
      score: StringUtil.formatNumber_7((isOpen ? leader?.score : leader?.cap) ?? 0),
      light: BonesData.LINGXIAO_FZ,
      linesKey: `lxchat_${this.seat}`,
    });
  }

  /**
   * Called by the button and by the timer alike. Each branch that sends nothing goes through
   * setAuto, which either arms the timer again or clears it.
   */
  private challenge(): void {
    const { lx } = App;
    if (this.disposed) return;
    if (!this.visible || !App.scene.isCanSwitc()) {
      // Automatic challenging goes on once the player is back from another page, and the scene lets go.
      this.setAuto(lx.autoSeat === this.seat);
    } else if (!lx.masterChallengeByType(this.seat)) {
      this.setAuto(false);
      showTip("lx29");
    } else if (lx.getCountByType(this.seat) <= 0) {
      this.setAuto(false);
      this.addChallenges();
    } else {
      // Set before sending, so that autoSeat survives if the page closes for the fight.
      this.leavesToFight = true;
      LingXiaoMsgProxy.sendChallenge(this.seat);
      this.awaitFight();
    }
  }

  private awaitFight(): void {
    // Replaces the timer for the next challenge, so that no second challenge is sent while this
    // one awaits its fight.
    this.nextChallenge?.();
    this.nextChallenge = ClockManager.setTimeout(this.stayHere, this, FIGHT_BEGINS_MS);
  }

  /** The server has refused the challenge, or the page would have closed. Without a link, that may yet happen. */
  private stayHere(): void {
    // While offline, the silence proves nothing about the challenge, so the wait starts over for
    // another 15 seconds.
    if (App.socket.state !== "online") {
      this.awaitFight();
      return;
    }
    this.leavesToFight = false;
    this.setAuto(false);
  }

  /** A challenge that was under way is lost with the link. */
  private challengeAnew(): void {
    // Once the data is renewed no fight is expected from the old challenge. The timer is armed
    // again if this seat was on automatic.
    this.leavesToFight = false;
    this.setAuto(App.lx.autoSeat === this.seat);
  }

  /**
   * Tries the ways to more challenges in order: a full count gives just a tip, then a ticket in
   * the bag is offered, then the seat's pack, and last the alert for the ticket's goods.
   * `challenge` comes here too when none are left.
   */
  private addChallenges(): void {
    const { lx, goods } = App;
    const [ticket] = goods.getGoodsListByTIDAndBagType(BagType.Props, SEAT_TICKET);
    const pack = seatPack(this.seat);
    if (lx.getCountByType(this.seat) >= lx.getMaxCountByType(this.seat)) showTip("arena7");
    else if (ticket) void App.ui.showPopup("LingXiaoTicketTips", ticket, this.seat);
    else if (pack) SwitchHelps.openPushPack(pack);
    else OutputAlert.show(SEAT_TICKET);
  }

  /**
   * The one place that switches automatic challenging, keeping autoSeat, the check box, the notice
   * and the timer in agreement. Calling it with true while it is already on restarts the 3
   * seconds.
   */
  private setAuto(isAuto: boolean): void {
    const { lx } = App;
    if (isAuto) lx.autoSeat = this.seat;
    else if (lx.autoSeat === this.seat) lx.autoSeat = 0;
    this.parts.autoBtn.selected = this.parts.autoTxt.visible = isAuto;
    this.nextChallenge?.();
    this.nextChallenge = isAuto ? ClockManager.setTimeout(this.challenge, this, NEXT_CHALLENGE_MS) : undefined;
  }
}

/**
 * Gives a holder the shape of a rank row, so that peace and contest share one way of drawing. The
 * score of 0 is not displayed, since in peace the page shows `cap`.
 */
const asPlace = (holder: Omit<RankVO, "rank" | "type" | "score">): RankVO => ({
  ...holder,
  rank: 1,
  type: "",
  score: 0,
});
