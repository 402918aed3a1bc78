/*
 * Maps each demon page to a function that creates its view, together with its red dot check,
 * switch and payment mark where it has them. `tabOf` turns an entry into a tab, and hands over
 * `isPageShown` as a function so that visibility can be asked again later. `sixthSwitch` finds the
 * switch for a page in the hub, and its result fits the third parameter of `tabOf`.
 */
import { AchieveFeedbackView2 } from "@/activity/feedback/views/AchieveFeedbackView2";
import { App } from "@/core/App";
import { hide_ios_recharge } from "@/core/switches/switchTests";
import { DRAW_SWITCH } from "@/draw/hub/protocol";
import { SellType } from "@/shop/goods/rules";
import { CurrencyShopView } from "@/shop/goods/views/CurrencyShopView";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab, TabKey, TabPage } from "@/widgets/kit/Tab";
import { demonArt } from "../demonArt";
import { DemonDispalyMagicalPowerView } from "../growth/views/DemonDispalyMagicalPowerView";
import { DemonDispalyMonkeyView } from "../growth/views/DemonDispalyMonkeyView";
import { DemonPage, DemonSwitch } from "../protocol";
import { DEMON_EVENTS, demonChecks, FeedbackType } from "../redPoints";
import { DemonDispalyChargeView } from "./DemonDispalyChargeView";
import { DemonDispalyTaskView } from "./DemonDispalyTaskView";
import { DemonDispalyTrialView } from "./DemonDispalyTrialView";
import { DemonDisplayCampView } from "./DemonDisplayCampView";
import { DemonDisplayZhanlingView } from "./DemonDisplayZhanlingView";
import { DemonDrawView } from "./DemonDrawView";
import { DemonShopView } from "./DemonShopView";

interface PageOfDisplay {
  page(): TabPage;
  check?(): boolean;
  switchId?: number;
  /** It is about money, and goes where the platform allows no payments. */
  paid?: true;
}

/**
 * The `Record` type makes a new `DemonPage` a compile error until it has an entry here. The views
 * are created only when `page` is called. Most checks are passed as bare functions, so they must
 * work without `this`.
 */
export const demonPages: Readonly<Record<DemonPage, PageOfDisplay>> = {
  [DemonPage.Tasks]: { page: () => new DemonDispalyTaskView(), check: demonChecks.checkDemonDisplayEnterRed },
  [DemonPage.Trial]: {
    page: () => new DemonDispalyTrialView(),
    check: demonChecks.checkDemonDisplayTrialRp,
    switchId: DemonSwitch.Trial,
  },
  [DemonPage.Camp]: {
    page: () => new DemonDisplayCampView(),
    // One dot stands for two things, the camp itself and the defence behind its door. The second
    // is asked only if the first has nothing to tell.
    check: () => demonChecks.checkDemonCampRp() || demonChecks.checkDemonDefendRp(),
    switchId: DemonSwitch.Camp,
  },
  [DemonPage.Shop]: {
    page: () => new CurrencyShopView("DemonDispalyShopView", SellType.DemonDisplay),
    switchId: DemonSwitch.Shop,
  },
  [DemonPage.Charge]: {
    page: () => new DemonDispalyChargeView(),
    check: demonChecks.checkDemonDisplayChargeRp,
    switchId: DemonSwitch.Charge,
    paid: true,
  },
  [DemonPage.Pass]: { page: () => new DemonDisplayZhanlingView(), check: demonChecks.checkDemonPassRp, paid: true },
  [DemonPage.Feedback]: {
    page: () => new AchieveFeedbackView2(FeedbackType.Edition),
    check: demonChecks.checkFeedBackRewardRed,
    switchId: DemonSwitch.Feedback,
    paid: true,
  },
  [DemonPage.Draw]: { page: () => new DemonDrawView(), check: demonChecks.checkDemonDrawViewRp },
  [DemonPage.Packs]: { page: () => new DemonShopView(), check: demonChecks.checkDemonshowView, paid: true },
  [DemonPage.SixthFeedback]: {
    page: () => new AchieveFeedbackView2(FeedbackType.Sixth),
    check: demonChecks.checkFeedBackSixthRewardRed,
    switchId: DemonSwitch.Feedback,
    paid: true,
  },
  [DemonPage.Monkeys]: { page: () => new DemonDispalyMonkeyView(), check: demonChecks.checkDemonMonkeyRp },
  [DemonPage.Magic]: { page: () => new DemonDispalyMagicalPowerView(), check: demonChecks.checkDemonMagicRp },
};

/** In the hub the draw belongs to those that all draws open. */
const SIXTH_SWITCHES: Partial<Record<DemonPage, number>> = { [DemonPage.Draw]: DRAW_SWITCH };
/**
 * An entry in `SIXTH_SWITCHES` wins over the page's own switch. The draw gives `DRAW_SWITCH`, the
 * trial falls back to `DemonSwitch.Trial`, and the tasks, which have neither, give undefined.
 */
export const sixthSwitch = (page: DemonPage): number | undefined => SIXTH_SWITCHES[page] ?? demonPages[page].switchId;

/** The rewards for payments stay with those who have paid. */
const isOfUse = (page: DemonPage): boolean =>
  page !== DemonPage.Charge || isChargingOpen() || Boolean(App.dd.chargeInfo.m);

/**
 * A paid page needs both conditions. When recharging is hidden, it is gone even for those who have
 * paid. Otherwise the charge page stays if charging is open or `chargeInfo.m` is not zero, and the
 * other pages need nothing more.
 */
export const isPageShown = (page: DemonPage): boolean =>
  !(demonPages[page].paid && hide_ios_recharge()) && isOfUse(page);

/**
 * Leaving out `switchId`, or passing undefined, takes the page's own switch. The background is
 * fixed for the edition at the time of the call, so a tab made earlier keeps the scenery of its
 * edition.
 */
export function tabOf(number: DemonPage, key: TabKey, switchId = demonPages[number].switchId): Tab {
  const { page, check } = demonPages[number];
  return {
    key,
    label: `dd_page_${number}`,
    name: `demonTab${number}`,
    icon: (selected) => demonArt.page(number, selected),
    background: sceneryName(`demon_${App.dd.currCount}`),
    switchId,
    teaser: true,
    shown: () => isPageShown(number),
    page,
    redDot: check && { check, events: DEMON_EVENTS },
  };
}
