import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { ClockManager } from "@/core/time/ClockManager";
import type { FrameProps } from "@/widgets/frame/FrameGroup";
import { FrameEffectGroup } from "@/widgets/frame/frameVariants";
import type { Tab, TabKey } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import type { FunnyVo } from "../../model/FunnyVo";
import { activityRedPoint } from "../activityRedPoint";
import { activityTab } from "../activityTab";

const CLOSE_DELAY = 100;

/**
 * A full screen whose tabs are running activities. It opens with an activity type, or else on a tab with something to
 * claim, stays on the tab that is read while others come and go, and closes after the last.
 */
export abstract class ActivityHubFrame extends TabFrame {
  constructor(id: string, look: FrameProps = { kind: FrameEffectGroup }) {
    super(id, () => [...this.fixedTabs(), ...this.activities().map((activity) => this.tabOf(activity))], look);
  }

  /** The activities with a tab, in order. */
  protected abstract activities(): readonly FunnyVo[];

  /** Hook: the tab of an activity; by default as its type's page says. */
  protected tabOf(activity: FunnyVo): Tab {
    return activityTab(activity);
  }

  /** Hook: tabs that stand before those of the activities, and end with them. */
  protected fixedTabs(): readonly Tab[] {
    return [];
  }

  /** Hook: what opens the frame on this activity again. */
  protected paramsOf({ type }: FunnyVo): [key: TabKey, ...params: unknown[]] {
    return [type];
  }

  protected override init(): void {
    this.addGevent(GEvent.FUNNY_TEMP_UPDATE, this.activitiesChanged);
    this.addGevent(GEvent.FUNNY_PAGE_JUMP, this.showType);
    super.init();
  }

  protected override turnTo(type?: TabKey): void {
    this.showType(Number(type ?? 0));
  }

  protected override tabChanged({ key }: Tab): void {
    const activity = this.activities().find(({ id }) => id === key);
    if (!activity) return;
    this.openParams = this.paramsOf(activity);
    this.title = activity.describe;
  }

  /** A type that no tab has leaves the selection as it is. */
  protected showType(type: number): void {
    const activities = this.activities();
    const isShown = activities.some(({ id }) => id === this.pager.current?.key);
    const wanted =
      activities.findLast((activity) => activity.type === type) ??
      (isShown ? undefined : activities.find((activity) => activity.hasReceiveBag && activityRedPoint(activity)));
    this.pager.select(wanted?.id);
    this.closeIfEmpty();
  }

  private activitiesChanged(): void {
    this.pager.refresh();
    this.closeIfEmpty();
  }

  private closeIfEmpty(): void {
    if (this.activities().length > 0) return;
    ClockManager.setTimeout(() => void (this.activities().length === 0 && App.ui.close(this.id)), this, CLOSE_DELAY);
  }
}
