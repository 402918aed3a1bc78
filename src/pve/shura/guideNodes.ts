import { GuideView } from "@/core/guide/GuideView";
import { above, type GuideStep, leftOf, NoviceRoute, onMainScreen, tap, viaTab } from "@/guide/route";
import { TopToolsBar } from "@/mainui/bars/TopToolsBar";
import { SHURA_BUTTON, ShuraTab } from "./protocol";

/** The button of the realm waits in a group, which has to be opened first. */
const enter = onMainScreen(() => {
  const bar = TopToolsBar.instance;
  const [group, button] = [bar.getEntranceByType(SHURA_BUTTON), bar.getBtnByType(SHURA_BUTTON)];
  if (!group || !button) return "giveUp";
  const tip = leftOf("novice4");
  return button.stage ? { target: button, tip } : { target: group, tip, detour: true };
});

/** Leads to the first boss of the shura realm. */
export class NoviceNodeShura extends NoviceRoute {
  protected override readonly screens = [GuideView.Shura];

  protected route(): GuideStep[] {
    return [enter, viaTab(GuideView.Shura, ShuraTab.Shura, tap(GuideView.Shura, 2, above("novice5")))];
  }
}
