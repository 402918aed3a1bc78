/*
 * Shows the passes as tabs, each with its own button, page and red dot. The types given on opening
 * are kept in `types`, and both the tab list and the test for closing derive from them through
 * `shownPasses`. When the passes change, the pager is refreshed, and the hall closes once none of
 * them can be shown.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { FrameEffectGroup } from "@/widgets/frame/frameVariants";
import type { Tab, TabKey } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { passTracks } from "../passTracks";
import { PASS_EVENTS } from "../redPoints";
import { shownPasses } from "../shownPasses";
import { FuLiGuanTogBtn } from "./FuLiGuanTogBtn";
import { PassView } from "./PassView";

const tabOf = (type: number): Tab => ({
  key: type,
  label: passTracks.find(type)?.name ?? "",
  title: "flg_hall",
  name: `pass_${type}`,
  // Button and page are given as functions, so building the list of tabs creates neither.
  button: () => new FuLiGuanTogBtn(type),
  page: () => new PassView(type),
  redDot: { check: () => RedPointUtils.checkFLGRewardEnterRed(type), events: PASS_EVENTS },
});

/** The hall of the passes. It opens with a pass type, and the types that have a tab. */
export class FuLiGuanFrame extends TabFrame {
  private types: readonly number[] = [];

  constructor(id: string) {
    // The arrow reads `this`, so it may run only after the parent constructor has returned. It
    // takes whatever types are stored at the time of the call.
    super(id, () => shownPasses(this.types).map(tabOf), { kind: FrameEffectGroup });
  }

  /** @param types Absent when it is only turned to another tab. */
  override preData(type?: TabKey, types?: unknown): void {
    // Stored before the base handles the key, so that tabs listed from then on follow the new
    // types. Absent types keep the earlier list; an empty array brings back the full one.
    if (Array.isArray(types)) this.types = types;
    super.preData(type);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.FU_LI_GUAN], this.passesChanged);
    this.own(() => DispatcherManager.dispatch(GEvent.FU_LI_GUAN_CLOSED));
    reportClosing(this, GuideView.WelfareHall);
  }

  protected override tabChanged({ key }: Tab): void {
    // Kept in the order that `preData` takes, so opening with these again leads to the same tab
    // and the same list.
    this.openParams = [key, this.types];
    App.guide.execute(GuideView.WelfareHall, 1, this.btnGroup, this.closeButton);
  }

  private passesChanged(): void {
    this.pager.refresh();
    if (shownPasses(this.types).length === 0) App.ui.close(this.id);
  }
}
