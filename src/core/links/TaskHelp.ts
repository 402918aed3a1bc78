import { App } from "../App";
import { showTip } from "../common/notices";
import type { GoodsTemp } from "../config/rows";
import { StaticData } from "../config/StaticData";
import { TemplateManager } from "../config/TemplateManager";
import { DispatcherManager } from "../events/DispatcherManager";
import { GEvent } from "../events/GEvent";
import { CHARGING_CLOSED, chargeGateSlot } from "../player/charging";
import { isopen, whyClosed } from "../switches/switchTests";
import { Language } from "../text/Language";
import { msgTip } from "../ui/msgTip";
import type { ScreenId } from "../ui/screens/screenTypes";
import { UIConst } from "../ui/UIConst";
import { ComConst } from "../utils/ComConst";
import { readActivityLink } from "./activityLinks";
import { activityJumpSlot, type LinkedTask, skipDict, TASK_AWARE_CONDITION } from "./addJump";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The go-to links that lead to paying. */
    CHARGE_JUMPS?: Record<number, true>;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The player is being led to a screen: pop-ups get out of the way, as they would lie over it. */
    CLOSE_EVENT_POP: [];
  }
}

/** One id, or several joined by commas for the player to choose from. */
export type JumpId = number | string;

/** Ids beyond it name activities, unless a feature has registered a link of its own there. */
const LAST_TABLE_ID = 10_000;
const ACTIVITY_SCREENS = [UIConst.FUNNY, UIConst.THEMEWEEK, UIConst.COMB_FUNNY];
/** The kind of task that is either done or not, whatever its target. */
const ONE_STEP_KIND = 4;

/** Go-to links, and the progress texts of task rows. */
export const TaskHelp = {
  skipDict,

  /** Follows a link, and answers whether it led anywhere. */
  skip(id: JumpId | undefined, extra: readonly unknown[] = []): boolean {
    if (!id) return false;
    const ids = idsOf(id);
    if (ids.length > 1) {
      void App.ui.showPopup("TaskSkipPopUI", ids);
      return true;
    }
    const jumpId = Number(id);
    return isListed(jumpId) ? skipByTable(jumpId, extra) : skipToActivity(jumpId);
  },

  /** Whether a link leads anywhere yet. An activity or event has to be running. */
  isOpen(id: number): boolean {
    if (isBarred(id)) return false;
    if (!isListed(id)) return isActivityRunning(id);
    const jump = skipDict.get(id);
    if (!jump || jump.isThere?.() === false || jump.isOn?.() === false) return false;
    return !jump.openType || isopen(jump.openType, false);
  },

  /**
   * Of the places that a goods template names, those that exist now and have the goods, be they open or not. Where paying
   * is not allowed, none that leads to it.
   */
  sourcesOf(template: Pick<GoodsTemp, "tid" | "jumpid"> | undefined): number[] {
    return idsOf(template?.jumpid ?? "").filter((id) => {
      const place = skipDict.find(id);
      const isThere = id > 0 && !isBarred(id) && (place?.isThere?.() ?? true);
      return isThere && (place?.gives?.(template?.tid ?? 0) ?? true);
    });
  },

  /** What a source of some goods waits for: the place itself, or the goods there. */
  whyNoSource(id: number, tid: number): string | undefined {
    return TaskHelp.whyClosed(id) ?? skipDict.find(id)?.awaits?.(tid);
  },

  /**
   * Tells a player who goes for some goods if the place doesn't have them yet, and answers whether that is so. While it is
   * closed, the place refuses by itself.
   */
  tellIfAwaited(id: number, tid: number): boolean {
    const reason = skipDict.find(id)?.awaits?.(tid);
    if (reason) msgTip(reason);
    return reason !== undefined;
  },

  /** What the place behind a link waits for, such as a chapter. Of several places one that is open will do. */
  whyClosed(id: JumpId): string | undefined {
    const reasons = idsOf(id).map((jumpId) => (isListed(jumpId) ? whyPlaceClosed(jumpId) : whyActivityClosed(jumpId)));
    return reasons.includes(undefined) ? undefined : reasons[0];
  },

  taskSkip(task: LinkedTask | undefined): boolean {
    return TaskHelp.skip(task?.tem?.jid, task?.tem?.type === TASK_AWARE_CONDITION ? [task] : []);
  },

  formatPro(kind: number, current: number, target: number): string {
    return `(${shownProgress(kind, current, target).join("/")})`;
  },

  formatPro1(kind: number, current: number, target: number): string {
    return Language.getString("task14", ...shownProgress(kind, current, target));
  },

  /** The day task that a chat message completes. */
  get DAY_CHAT_TASK_ID(): number | undefined {
    const id = TemplateManager.getConfigValue("TASK_ID");
    return id === undefined ? undefined : Number.parseInt(String(id), 10);
  },
};

const idsOf = (id: JumpId): number[] => String(id).split(ComConst.SPL1).map(Number);

/** Whether a link leads to paying, and that is not allowed. */
const isBarred = (jumpId: number): boolean =>
  StaticData.CHARGE_JUMPS?.[jumpId] === true && !chargeGateSlot.get()?.isOpen();

const isListed = (jumpId: number): boolean => jumpId <= LAST_TABLE_ID || skipDict.has(jumpId);

function whyPlaceClosed(jumpId: number): string | undefined {
  if (isBarred(jumpId)) return Language.getString(CHARGING_CLOSED);
  const { openType, isOn } = skipDict.find(jumpId) ?? {};
  if (openType && !isopen(openType, false)) return whyClosed(openType);
  return isOn?.() === false ? Language.getString("not_begun") : undefined;
}

function isActivityRunning(jumpId: number): boolean {
  const { group, type } = readActivityLink(jumpId);
  return activityJumpSlot.get()?.isRunning(type, group) ?? false;
}

function whyActivityClosed(jumpId: number): string | undefined {
  return isActivityRunning(jumpId) ? undefined : Language.getString("not_begun");
}

function skipToActivity(jumpId: number): boolean {
  const activities = activityJumpSlot.get();
  const { group, type } = readActivityLink(jumpId);
  // The page itself refuses if it is another event that has such an activity.
  if (!activities?.isRunning(type)) {
    showTip("themeday13");
    return false;
  }
  openAnew(ACTIVITY_SCREENS, () => activities.open(group, type));
  return true;
}

function skipByTable(jumpId: number, extra: readonly unknown[]): boolean {
  const jump = skipDict.get(jumpId);
  if (!jump || (jump.openType && !passesSwitch(jump.openType))) return false;
  // The place itself would say that the event has ended, though it may never have begun.
  if (jump.isOn?.() === false) {
    showTip("themeday13");
    return false;
  }
  openAnew(jump.page ? [jump.page] : [], () => jump.fun(...extra));
  return true;
}

function passesSwitch(switchId: number): boolean {
  const ownTip = Language.find(`openTip${switchId}`);
  if (isopen(switchId, !ownTip)) return true;
  if (ownTip) msgTip(ownTip);
  return false;
}

function openAnew(screens: readonly ScreenId[], open: () => void): void {
  DispatcherManager.dispatch(GEvent.CLOSE_EVENT_POP);
  if (screens.some((screen) => App.ui.hasUI(screen))) App.ui.openAfresh(open);
  else App.ui.leadTo(open);
}

function shownProgress(kind: number, current: number, target: number): [current: number, target: number] {
  return [Math.min(current, target), kind === ONE_STEP_KIND ? 1 : target];
}
