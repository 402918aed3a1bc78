/*
 * Brings the buy types, the sweep view, the reward action and the sample popups into the page, and
 * extends Scope with their types so that callbacks given to game.evaluate can destructure them.
 */
import { RewardBoxAction } from "@/core/ui/actions/RewardBoxAction";
import { buyTypes } from "@/widgets/buy/buyTypes";
import { BaseSweepView } from "@/widgets/reward/BaseSweepView";
import { installSamples, SAMPLE_POPUPS } from "../../tools/gallery/screens/installSamples";

declare module "@tests/driver/page/scope" {
  interface Scope {
    BaseSweepView: typeof BaseSweepView;
    buyTypes: typeof buyTypes;
    installSamples: typeof installSamples;
    RewardBoxAction: typeof RewardBoxAction;
    SAMPLE_POPUPS: typeof SAMPLE_POPUPS;
  }
}

export { BaseSweepView, buyTypes, installSamples, RewardBoxAction, SAMPLE_POPUPS };
