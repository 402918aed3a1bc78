/*
 * Wraps the defence's entry view in a tab frame with a single tab, whose red dot follows the same
 * check as the challenge button inside the view.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { DEFENCE_EVENTS, defenceChecks } from "../redPoints";
import { AthenaDefendView } from "./AthenaDefendView";

export class AthenaDefendFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      {
        key: 0,
        label: "athenadf_title",
        background: sceneryName("athena_defend"),
        page: () => new AthenaDefendView(),
        redDot: { check: defenceChecks.checkAthenaDefendRp, events: DEFENCE_EVENTS },
      },
    ]);
  }
}
