/*
 * Puts the fight and the chapter rewards side by side as two tabs over a shared background. The
 * first tab carries a red dot driven by the demon checks, and the frame is tied to the edition
 * held in App.dd.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { closeWithEdition } from "../../../editions/views/closeWithEdition";
import { DEMON_EVENTS, demonChecks } from "../../redPoints";
import { DemonsDefendAwardView } from "./DemonsDefendAwardView";
import { DemonsDefendView } from "./DemonsDefendView";

/** The defence against the demons, and what its chapters give. */
export class DemonsDefendFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      [
        {
          key: 0,
          label: "dd_defence",
          // Pages are given as functions, which leaves it to the tab frame when to build them.
          page: () => new DemonsDefendView(),
          redDot: { check: demonChecks.checkDemonDefendRp, events: DEMON_EVENTS },
        },
        { key: 1, label: "dd_defence_awards", page: () => new DemonsDefendAwardView() },
      ],
      { background: sceneryName("demon_defence") },
    );
  }

  protected override initEvent(): void {
    closeWithEdition(this, GEvent.DEMON_DISPLAY, App.dd);
  }
}
