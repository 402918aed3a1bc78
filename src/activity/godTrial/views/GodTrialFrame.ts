/*
 * A tab frame with the trial's one page, whose tab wears the same `trialDot` as the bar button.
 */
import { TabFrame } from "@/widgets/kit/TabFrame";
import { trialDot } from "../redPoints";
import { GodTrialView } from "./GodTrialView";

export class GodTrialFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      {
        key: 1,
        label: "god_trial_tab",
        title: "god_trial",
        name: "btn_1",
        page: () => new GodTrialView(),
        redDot: trialDot,
      },
    ]);
  }
}
