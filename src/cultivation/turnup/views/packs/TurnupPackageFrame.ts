import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { REALM_PACKS_SEEN, turnupChecks } from "../../redPoints";
import { TurnupPackageView } from "./TurnupPackageView";

export class TurnupPackageFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      {
        key: 0,
        label: "turnup_realm_packs",
        page: () => new TurnupPackageView(),
        redDot: { check: turnupChecks.checkTurnPackRedPoint, events: [GEvent.GOODPACKAGE_UPDATE] },
      },
    ]);
  }

  /** The dots that call for the first visit end with it. */
  protected override tabChanged(): void {
    const isFirstVisit = !App.funny.checkHasClick(REALM_PACKS_SEEN);
    App.funny.setClickFlag(REALM_PACKS_SEEN);
    App.guide.execute(GuideView.TurnupPackage, 1, this.btnGroup);
    if (isFirstVisit) DispatcherManager.dispatch(GEvent.GOODPACKAGE_UPDATE);
  }
}
