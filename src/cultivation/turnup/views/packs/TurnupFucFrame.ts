/*
 * Wraps the stage gift list in a tab frame with a single tab, whose red dot listens to the rebirth
 * events.
 */
import { TabFrame } from "@/widgets/kit/TabFrame";
import { REBIRTH_EVENTS, turnupChecks } from "../../redPoints";
import { TurnupFucView } from "./TurnupFucView";

export class TurnupFucFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      {
        key: 0,
        label: "turnup_gifts",
        page: () => new TurnupFucView(),
        redDot: { check: turnupChecks.checkTurnupFucRP, events: REBIRTH_EVENTS },
      },
    ]);
  }
}
