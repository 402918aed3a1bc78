/*
 * Assembles the hub of the event from a table that gives each tab its page, its red-dot check, the
 * events that go with the check and, for the camp, a condition for being shown. tabOf completes an
 * entry with the texts, icon, scenery and switch that follow from its key. The frame itself
 * refreshes the pager when the trial moves on, claims the opening gift on entry, and takes over
 * the title of whichever part of the draw is current.
 */
import { closeWithEdition } from "@/activity/editions/views/closeWithEdition";
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { leaveUnnoted } from "@/core/net/openingRequests";
import { Language } from "@/core/text/Language";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab, TabPage } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { NewYearMsgProxy } from "../NewYearMsgProxy";
import { getNewYearBtnIcon } from "../pictures";
import { GiftStatus, NEW_YEAR_CLICK, NewYearTab, RebateKind } from "../protocol";
import { DRAW_EVENTS, HUNTER_EVENTS, NEW_YEAR_EVENTS, newYearChecks, REBATE_EVENTS } from "../redPoints";
import { NewYearBossHunterView } from "./NewYearBossHunterView";
import { NewYearCampView } from "./NewYearCampView";
import { NewYearDrawView } from "./NewYearDrawView";
import { NewYearShopView } from "./NewYearShopView";
import { NewYearTrialView } from "./NewYearTrialView";
import { NewYearUseRebateView } from "./NewYearUseRebateView";

/**
 * Holds what differs between the tabs and cannot be derived from the key. An entry without shown
 * sets no condition of its own.
 */
interface PageOfHub {
  page(): TabPage;
  check(): boolean;
  events: readonly EventName[];
  shown?(): boolean;
}

/**
 * The Record type demands an entry for each key of NewYearTab, so a new tab does not compile until
 * its page and check are given here.
 */
const PAGES: Readonly<Record<NewYearTab, PageOfHub>> = {
  [NewYearTab.Draw]: {
    page: () => new NewYearDrawView(),
    check: newYearChecks.checkNewYearDrawRp,
    events: DRAW_EVENTS,
  },
  [NewYearTab.Hunter]: {
    page: () => new NewYearBossHunterView(),
    check: newYearChecks.checkNewYearHunterRp,
    events: HUNTER_EVENTS,
  },
  [NewYearTab.Trial]: {
    page: () => new NewYearTrialView(),
    check: newYearChecks.checkNewYearTrialRp,
    events: NEW_YEAR_EVENTS,
  },
  [NewYearTab.Camp]: {
    page: () => new NewYearCampView(),
    check: newYearChecks.checkNewYearCampRp,
    events: NEW_YEAR_EVENTS,
    // This is asked again when the frame refreshes the pager on the trial's task event, so the
    // camp can appear while the hub is open.
    shown: () => App.newyear.checkTrialFin(),
  },
  [NewYearTab.Shop]: {
    page: () => new NewYearShopView(),
    check: newYearChecks.checkNewYearShopRP,
    events: NEW_YEAR_EVENTS,
  },
  [NewYearTab.Rebate]: {
    page: () => new NewYearUseRebateView(RebateKind.Jade),
    check: () => newYearChecks.checkNewYearUseRebateRP(RebateKind.Jade),
    events: REBATE_EVENTS,
  },
  [NewYearTab.BossRebate]: {
    page: () => new NewYearUseRebateView(RebateKind.Bosses),
    check: () => newYearChecks.checkNewYearUseRebateRP(RebateKind.Bosses),
    events: REBATE_EVENTS,
  },
};

/**
 * Keys count from 0, while texts, names, icons and switches count from 1: key 0 becomes
 * newyear_tab_1 and newYearTab1, and takes its switch from opTypeDir[1].
 */
function tabOf(key: NewYearTab): Tab {
  const { page, check, events, shown } = PAGES[key];
  return {
    key,
    label: `newyear_tab_${key + 1}`,
    name: `newYearTab${key + 1}`,
    icon: (selected) => getNewYearBtnIcon(key + 1, selected),
    background: sceneryName(`new_year_${App.newyear.currCount}`),
    switchId: App.newyear.opTypeDir[key + 1],
    page,
    shown,
    redDot: { check, events },
  };
}

/** The hub of the new-year event. Whoever comes for the first time gets the opening gift. */
export class NewYearMainFrame extends TabFrame {
  constructor(id: string) {
    super(id, () => Object.values(NewYearTab).map(tabOf));
  }

  protected override initEvent(): void {
    // The end of the trial opens the camp.
    this.refreshOn([GEvent.TASK_NEW_YEAR_TRIAL], () => this.pager.refresh());
    closeWithEdition(this, GEvent.NEW_YEAR, App.newyear);
  }

  protected override initData(): void {
    // The flag is set on each opening, whatever the state of the gift. The claim goes out only
    // while the gift is Claimable, so later visits send none once the status has moved on.
    App.funny.setClickFlag(NEW_YEAR_CLICK);
    if (App.newyear.getOpenGiftStatus() === GiftStatus.Claimable)
      leaveUnnoted(() => NewYearMsgProxy.claimOpeningGift());
  }

  protected override tabChanged(): void {
    const { currentPage } = this.pager;
    if (!(currentPage instanceof NewYearDrawView)) return;
    currentPage.on("change", this.showDrawTitle, this);
    // The listener covers later changes only; the part that is current now needs this direct call.
    this.showDrawTitle();
  }

  /** The draw and its tasks have titles of their own. */
  private showDrawTitle(): void {
    // The page is looked up afresh, because a change can arrive after the player has moved to
    // another tab. The part is then undefined and the title stays as it is.
    const { currentPage } = this.pager;
    const part = currentPage instanceof NewYearDrawView ? currentPage.pager.current : undefined;
    if (part?.title) this.title = Language.getString(part.title);
  }
}
