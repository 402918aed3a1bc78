/*
 * Switches between two children by whether Athena is won: the act view before, the tabs after.
 * Each child is built when it is first needed, then kept and only hidden. A requested tab waits in
 * `waitingTab` until the tabs exist.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, skin } from "@/engine";
import type { TabKey } from "@/widgets/kit/Tab";
import { PlaneSwitch } from "../../godsPlane/protocol";
import { AthenaTab } from "../protocol";
import { AthenaActView } from "./AthenaActView";
import { AthenaTogView } from "./AthenaTogView";

const mainSkin = skin("AthenaMainView", () => ({ root: group(FILL), parts: {} }));

/** The way to win Athena and, once that is done, the tabs of all that is hers. */
export class AthenaMainView extends BaseUI {
  private actView: AthenaActView | undefined;
  private togView: AthenaTogView | undefined;
  /** The tab to turn to as soon as there are tabs. */
  private waitingTab: TabKey | undefined = AthenaTab.Favour;

  constructor() {
    super("AthenaMainView", mainSkin);
  }

  preData(tab: TabKey = AthenaTab.Favour): void {
    this.waitingTab = tab;
    // Before `initFinish` the tab is only stored, and `initData` applies it through `updateView`.
    if (this.initFinish) this.updateView();
  }

  protected override initData(): void {
    this.refreshOn([GEvent.GODSPLANE_ACT_INFO, GEvent.ATHENAACTINFO], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const isWon = App.godsplane.checkGoddessAct(PlaneSwitch.Athena);
    if (isWon) this.togView ??= this.addChild(new AthenaTogView().set(FILL));
    else this.actView ??= this.addChild(new AthenaActView().set(FILL));
    this.togView?.set({ visible: isWon });
    this.actView?.set({ visible: !isWon });
    if (!isWon || this.waitingTab === undefined) return;
    this.togView?.preData(this.waitingTab);
    // Later events run this method again. Without the reset, each of them would turn the player
    // back to a tab already left.
    this.waitingTab = undefined;
  }
}
