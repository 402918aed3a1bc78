/*
 * Describes a top-bar button whose page number is parsed from its type. The dot joins the page's
 * group dot with a check for gifts that fall due by time, which a counted heartbeat repeats. The
 * note comes from `giftWait`, fed with the windows of the page's login gifts.
 */
import { App } from "@/core/App";
import { QVEvent } from "@/core/events/QVEvent";
import { anyDot } from "@/core/redpoint/RedDot";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { DateUtil } from "@/core/utils/DateUtil";
import { resources } from "@/engine";
import type { ButtonDescription } from "@/mainui/addBarButton";
import { TopToolsBaseBtn } from "@/mainui/buttons/TopToolsBaseBtn";
import { ACTIVITY_EVENTS, groupDot } from "../frame/activityRedPoint";
import { listedActivities } from "../frame/listedActivities";
import { ActivityType } from "../model/ActivityType";
import type { FunnyVo } from "../model/FunnyVo";
import { funnyType, pageOf } from "./activityPages";
import { type GiftWindow, giftWait } from "./giftWait";

const ONLINE_TEST_BEATS = 60;

/** The button of one page of activities. It counts down to the page's next timed gift. */
export class TopToolsFunnyBtn extends TopToolsBaseBtn {
  /**
   * Must stay above `description`: fields are initialized in order, and `groupDot(this.p5)` reads
   * the page at once.
   */
  private readonly p5 = pageOf(this.btnType);
  private beatTime = 0;

  protected override readonly description: ButtonDescription = {
    attention: true,
    events: ACTIVITY_EVENTS,
    dot: anyDot(groupDot(this.p5), { check: () => this.isOnlineGiftDue(), events: [] }),
    // A page without a picture of its own falls back on that of page 0.
    icon: () => (resources.has(IconManager.getTopToolsBtnIcon(this.btnType)) ? this.btnType : funnyType(0)),
    note: () => this.nextGift(),
  };

  /** The time alone would read as that until the end. */
  protected override initView(): void {
    super.initView();
    Object.assign(this.parts.timeTxt, { textKey: "activity_gift_in", format: DateUtil.formatDateBySec5_5 });
  }

  protected override initEvent(): void {
    super.initEvent();
    this.addGevent(QVEvent.HEARTBEAT, this.__onlineRedHandler);
  }

  /**
   * Gives a text while a gift can be taken, and otherwise the server second at which the wait
   * ends. Undefined and 0 must be told apart: the first means no gift, the second a gift ready
   * now.
   */
  private nextGift(): string | number | undefined {
    const wait = giftWait(App.funny.getLoginDayGiftListByP5(this.p5).map(windowsOf), App.clock.todaySecond);
    if (wait === undefined) return undefined;
    return wait === 0 ? Language.getString("preview1") : App.clock.serverSecond + wait;
  }

  /** Rewards for time online fall due without any event. */
  private __onlineRedHandler(): void {
    // With 60 beats to a test, the dot is updated on beat 60, 120 and so on.
    if (++this.beatTime % ONLINE_TEST_BEATS === 0) this.updateDot?.();
  }

  /** Only the button of the page that holds the gift tells of it. */
  private isOnlineGiftDue(): boolean {
    const listed = listedActivities(this.p5);
    // `includes` compares by identity, so the activity must be the very object that the list
    // holds.
    const holds = (activity: FunnyVo | undefined) => activity !== undefined && listed.includes(activity);
    return (
      (holds(App.funny.getExistFunnyVoByType(ActivityType.SuperDiscount)) && RedPointUtils.checkSuperDiscountRP()) ||
      (holds(App.funny.getOnlineBagVo()) && RedPointUtils.checkOnlineRp())
    );
  }
}

/**
 * Sorts a copy, as `sort` would reorder the activity's own list. `giftWait` relies on this order:
 * it takes the first window for tomorrow's start and the last for the end of the day. Tiers
 * without a condition are dropped.
 */
function windowsOf({ bagList }: FunnyVo): GiftWindow[] {
  return [...bagList]
    .sort((a, b) => a.sort - b.sort)
    .flatMap((tier) => {
      const window = tier.getConditionInfo();
      return window ? [{ from: window.p1, to: window.p2, claimed: tier.haveGet > 0 }] : [];
    });
}
