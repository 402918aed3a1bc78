/*
 * Shows a seat in the time before its contest: the likeliest winner, a countdown, the goods that
 * everybody may claim and the way to the ranks. What depends on the seat number alone is filled in
 * once by initData, while updateView redraws the name, the leading person and the countdown from
 * the seat's record in App.lx. It runs once at the start and again at each LINGXIAO_MASTER_UPDATE.
 * Taps change nothing here: they open the rank list or the reward popup, and the view waits for
 * the next record.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import { FILL, group, type PartsOf, skin, spacer } from "@/engine";
import { firstPlace } from "@/social/ranks/kit/FirstPlace";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { BonesData } from "@/widgets/bones/BonesData";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  bodyText,
  caption,
  footer,
  glassPanel,
  hint,
  ONE_LINE,
  page,
  primaryButton,
  secondaryButton,
  spacing,
  title,
} from "@/widgets/theme";
import { LingXiaoMsgProxy } from "../../LingXiaoMsgProxy";
import { isGuildSeat, Seat } from "../../palace";
import { SEAT_EVENTS, seatChecks } from "../redPoints";
import { giftForAll, SEAT_RANKS } from "../rules";
import { seatAward } from "./SeatAward";
import { seatName, seatPrivilege, seatWay } from "./seatTexts";

const candidateSkin = skin("LingXiaoCandidateView", () => {
  const nameTxt = title({ ...ONE_LINE, horizontalCenter: 0, top: 0 });
  const first = firstPlace({ horizontalCenter: 0, top: 40 });
  const award = seatAward({ left: 0, top: 60 });
  const descTxt = bodyText({ textAlign: "center" });
  const wayTxt = caption({ textAlign: "center" });
  const privilegeTxt = caption({ textAlign: "center" });
  const timeTxt = countdown("lx_opens_in", { alignSelf: "center" });
  const rewards = rewardStrip({ size: 52 });
  const rankBtn = secondaryButton("rank_enter");
  const boxBtn = primaryButton("yc_20");
  return {
    root: page(
      { ...FILL, gap: spacing.sm },
      group({ height: 412 }, first, nameTxt, award),
      glassPanel({ align: "center" }, descTxt, timeTxt, wayTxt, privilegeTxt),
      glassPanel({ align: "center" }, hint("lx_for_all"), rewards),
      spacer(),
      footer(rankBtn, boxBtn),
    ),
    parts: { nameTxt, first, award, descTxt, timeTxt, wayTxt, privilegeTxt, rewards, rankBtn, boxBtn },
  };
});

/** Before a seat is contested: who stands to win it, and a gift for everybody. */
export class LingXiaoCandidateView extends BaseUI<PartsOf<typeof candidateSkin>> {
  constructor(private readonly seat: number) {
    super("LingXiaoCandidateView", candidateSkin);
  }

  protected override initEvent(): void {
    const { rankBtn, boxBtn, timeTxt } = this.parts;
    // The seat number is handed on as it is; which list belongs to it is looked up separately in
    // SEAT_RANKS for the dot and for the button's visibility.
    this.onTap(rankBtn, () => SwitchHelps.openLingXiaoRank(this.seat));
    bindRanksDot(rankBtn, SEAT_RANKS[this.seat] ?? "");
    this.onTap(boxBtn, () => void App.ui.showPopup("LingXiaoRewardPopui", this.seat));
    // The countdown knows only its end second, not what follows, so fresh seat records are
    // requested when it runs out.
    timeTxt.on("complete", () => LingXiaoMsgProxy.requestLingXiaoData(0), this);
    // Wrapped in a function so that the check runs with this seat each time one of SEAT_EVENTS
    // fires. The dot goes out once the gift is claimed.
    bindRedPoint(boxBtn, () => seatChecks.checkWholdPeopleReward(this.seat), SEAT_EVENTS);
    this.refreshOn([GEvent.LINGXIAO_MASTER_UPDATE], this.updateView);
  }

  protected override initData(): void {
    const { seat } = this;
    const { award, descTxt, timeTxt, wayTxt, privilegeTxt, rewards, rankBtn } = this.parts;
    award.seat = seat;
    // Nobody fights for a guilds' seat itself: the day brings its gift, and no contest after that.
    if (isGuildSeat(seat)) timeTxt.textKey = "lx_gift_ends";
    descTxt.text = Language.getString(seat === Seat.Emperor ? "lx1" : "lx2");
    wayTxt.richText = seatWay(seat);
    privilegeTxt.richText = seatPrivilege(seat);
    // The gift's key comes from the seat number: seat 2 gives 2 * 2 - 1 = 3, so `328_3`. The even
    // number after it, `328_4`, belongs to the bows before the same seat.
    rewards.goods = App.goods.getGoodsListByPreId(giftForAll(seat));
    // A seat without an entry in SEAT_RANKS has no list to open.
    rankBtn.visible = SEAT_RANKS[seat] !== undefined;
    this.updateView();
  }

  private updateView(): void {
    const record = App.lx.getMasterInfoByType(this.seat);
    const lead = record?.lead;
    // Without a leading person the second argument is undefined, so the name goes without the
    // "lx_coming" wording.
    this.parts.nameTxt.text = seatName(this.seat, lead && "lx_coming");
    // A person's card has no rank, type or score, so it is filled up to a row of a rank list. The
    // score of 0 is mere filling: the figure to display is the person's `cap`, passed in the
    // options below.
    this.parts.first.show(lead && { ...lead, type: "", rank: 1, score: 0 }, {
      caption: Language.getString(isGuildSeat(this.seat) ? "lx_power" : "lx_candidate"),
      score: StringUtil.formatNumber_4(lead?.cap ?? 0),
      light: BonesData.LINGXIAO_FZ,
      speech: "",
    });
    // Before the contest `bt` is the second at which it begins. Without a record there is no end
    // to count to.
    this.parts.timeTxt.endSecond = record?.bt;
  }
}
