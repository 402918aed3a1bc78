import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { COUPLE_VISITED } from "../../model/rules";

/** The couple's frame. Its pages come from the features, by `addCpPage`. */
export class CpFrame extends TabFrame {
  constructor(id: string) {
    super(id, [], { background: sceneryName("couple") });
  }

  protected override initData(): void {
    App.funny.setClickFlag(COUPLE_VISITED);
    DispatcherManager.dispatch(GEvent.DAY_HIDE_RED);
    // A wedding unlocks pages, and a divorce leads out of them.
    this.addGevent(GEvent.CP_CPINFO, () => this.pager.refresh());
    this.addGevent(GEvent.CP_NPC_STATE, () => this.pager.refresh());
  }
}
