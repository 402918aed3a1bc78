/*
 * Ties the envelopes, the one-yuan gifts and the direct cash-out to the main screen: three bar
 * buttons, their dots, a login popup and an activity page. Nothing is cached here: the checks read
 * `App.redEnvelopes` and `App.funny` whenever they are called, and the event lists say when to
 * call them again. A check that reads new data therefore needs the matching event in its list. The
 * envelope record also decides which direct cash-out tiers count as paid.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { GConfig } from "@/core/GConfig";
import { cashedOutSlot } from "@/core/player/directCash";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { WEEK_DAYS } from "@/core/time/units";
import { ComConst } from "@/core/utils/ComConst";
import { DateUtil } from "@/core/utils/DateUtil";
import { addBarButton } from "@/mainui/addBarButton";
import { addLoginPopup, LoginPopup } from "@/mainui/loginPopups";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { ActivityType } from "../model/ActivityType";
import { TierStatus } from "../model/protocol";
import { RedEnvelopesManager } from "./RedEnvelopesManager";
import { RedEnvelopesMsgProxy } from "./RedEnvelopesMsgProxy";
import { RedEnvelopesTipsAction } from "./RedEnvelopesTipsAction";
import { RED_ENVELOPES_SWITCH, totalAmount } from "./rules";
import type { RedEnvelopesPopUi } from "./views/RedEnvelopesPopUi";
import type { RedEnvelopesTips } from "./views/RedEnvelopesTips";

declare module "@/core/App" {
  interface AppMembers {
    redEnvelopes: RedEnvelopesManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    RED_ENVELOPES_UP: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether an envelope can be opened, or their money paid out. */
    checkRedEnvelopes(): boolean;
    /**
     * Whether today's envelope is still unopened; money waiting to be paid out does not count
     * here.
     */
    checkRedEnvelopesRedPoint(): boolean;
    /** Whether a one-yuan gift can be claimed, or the money of the envelopes paid out. */
    checkFullReturnPoint(): boolean;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openRedEnvelopes(): void;
    openOneYuanGift(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    RedEnvelopesPopUi: RedEnvelopesPopUi;
    RedEnvelopesTips: RedEnvelopesTips;
  }
}

/** All else comes first, as the envelope has a button with a dot. */
const AFTER_OFFERS = LoginPopup.ChargePush + 5;
const ACTIVITY_EVENTS = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE];
/**
 * Whether an envelope is due depends on the day as well as on pushed data, so a clock event is
 * needed too.
 */
const EVENTS = [GEvent.RED_ENVELOPES_UP, ...ACTIVITY_EVENTS, QVEvent.UPDATE_HOUR24];

/** Only who pays a little can have the money paid out. A further server has no envelopes of its own. */
const mayEarn = (): boolean => isChargingOpen() && !ComConst.IS_GUNFU;

/** In the first week, and after it for as long as there is money left to be paid out. */
function hasEnvelopes(): boolean {
  const { redEnvelopesInfo, canCashOut } = App.redEnvelopes;
  // Money counts as owed from the first opened envelope, even before `xjhbm` allows the cash-out.
  const isOwed = totalAmount(redEnvelopesInfo) > 0 && !redEnvelopesInfo.xjhbc;
  // Money that can be cashed out keeps the button even where `mayEarn` is false. With 300 fen
  // collected, no cash-out yet and the day number no longer above 0, the button stays only while
  // there is a one-yuan activity.
  return canCashOut || (mayEarn() && (DateUtil.getDayNumber2() > 0 || (isOwed && App.funny.oneYuanInfo !== undefined)));
}

const checkRedEnvelopesRedPoint = () => App.redEnvelopes.isDue;
/**
 * The comparison turns a missing activity into false.
 */
const checkFullReturnPoint = () => App.redEnvelopes.canCashOut || App.funny.oneYuanInfo?.hasReceiveBag === true;

/** A tier's goods can be taken, or its money paid out. */
function hasCash(): boolean {
  const { redEnvelopesInfo } = App.redEnvelopes;
  // Tier 12 counts while it is claimable, and once claimed until `el_12` is set. An unmet tier
  // does not count, nor does a missing activity.
  return (App.funny.getDirectCrashFunny()?.bagList ?? []).some(
    ({ id, status }) =>
      status === TierStatus.Claimable || (status === TierStatus.Claimed && !redEnvelopesInfo[`el_${id}`]),
  );
}

/** In the first week of a server, and not again on a further one. */
function greet(): void {
  const isNew = DateUtil.openServerDay() <= WEEK_DAYS && mayEarn();
  // The action tests `isDue` again when its turn comes, as the envelope may be opened while it
  // waits in the queue.
  if (GConfig.AUTO_POPUPS && isNew && isopen(RED_ENVELOPES_SWITCH, false) && App.redEnvelopes.isDue) {
    RedEnvelopesTipsAction.queue();
  }
}

export default defineFeature({
  models: () => ({ redEnvelopes: RedEnvelopesManager.instance }),
  proxies: [RedEnvelopesMsgProxy],
  popups: {
    // The views are loaded on first use; the imports of them at the top are for types only and
    // must stay so.
    RedEnvelopesPopUi: () => import("./views/RedEnvelopesPopUi"),
    RedEnvelopesTips: () => import("./views/RedEnvelopesTips"),
  },
  register() {
    addRedPointChecks({
      checkRedEnvelopes: () => App.redEnvelopes.isDue || App.redEnvelopes.canCashOut,
      checkRedEnvelopesRedPoint,
      checkFullReturnPoint,
    });
    addOpenHelpers({
      openRedEnvelopes: () => void App.ui.showPopup("RedEnvelopesPopUi"),
      openOneYuanGift: () => SwitchHelps.openFunnyTypes([ActivityType.OneYuanGift]),
    });
    addActivityPages({
      [ActivityType.DirectCash]: {
        page: lazyPage("DirectCashView", () => import("./views/DirectCashView")),
        redDot: hasCash,
      },
    });
    // Core code asks through this slot and so need not import the feature. The record is read at
    // each call, because every push replaces the object.
    cashedOutSlot.fill((tierId) => Boolean(App.redEnvelopes.redEnvelopesInfo[`el_${tierId}`]));
    addLoginPopup(AFTER_OFFERS, greet);
    addBarButton("top", {
      type: "red_envelopes",
      switches: [RED_ENVELOPES_SWITCH],
      check: hasEnvelopes,
      recheckOn: EVENTS,
      click: () => SwitchHelps.openRedEnvelopes(),
      dot: { check: () => App.redEnvelopes.isDue || App.redEnvelopes.canCashOut, events: EVENTS },
    });
    addBarButton("top", {
      type: "one_yuan",
      // This button reads nothing from the envelope record, so the activity events are enough for
      // it and its dot.
      check: () => isChargingOpen() && App.funny.oneYuanInfo !== undefined,
      recheckOn: ACTIVITY_EVENTS,
      click: () => SwitchHelps.openOneYuanGift(),
      dot: { check: () => App.funny.oneYuanInfo?.hasReceiveBag === true, events: ACTIVITY_EVENTS },
    });
    addBarButton("top", {
      type: "direct_crash",
      // Only the activity decides whether the button shows, but its dot also reads the `el_`
      // entries and so listens to the envelope event as well.
      check: () => isChargingOpen() && App.funny.getDirectCrashFunny() !== undefined,
      recheckOn: ACTIVITY_EVENTS,
      click: () => SwitchHelps.openFunnyTypes([ActivityType.DirectCash]),
      dot: { check: hasCash, events: EVENTS },
    });
  },
});
