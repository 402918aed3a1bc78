import { WearGuideEntry } from "@/core/guide/GuideId";
import { GuideView } from "@/core/guide/GuideView";
import {
  above,
  enterByMainBar,
  type GuideStep,
  NoviceRoute,
  rightOf,
  type Tip,
  tap,
  tapClose,
  viaTab,
} from "@/guide/route";
import { enterByTaskBar } from "@/guide/task/guideNodes";
import { RoleTab } from "./RoleTab";

/** The places of the controls in the equipment page's report. */
export const RoleControl = { Wear: 0, Wings: 1, Artifact: 2, Fashion: 3, Suit: 4, Pet: 5 } as const;

export const enterRoleFrame = (textKey = "novice4") => enterByMainBar("roleBtn", rightOf(textKey));

export function tapRoleControl(place: number, tip: Tip): GuideStep {
  return viaTab(GuideView.Role, RoleTab.Equipment, tap(GuideView.Role, 2, tip, place));
}

export const tapWear = () => tapRoleControl(RoleControl.Wear, above("novice12"));

/** Wears the best equipment. The task that asks for more of it teaches the way over the task bar. */
export class NoviceNodeRoleWear extends NoviceRoute {
  protected override readonly screens = [GuideView.Role];

  protected route(): GuideStep[] {
    const isByTaskBar = Number(this.gparam) === WearGuideEntry.TaskBar;
    const enter = isByTaskBar ? enterByTaskBar(above("novice_go")) : enterRoleFrame();
    return [enter, tapWear(), tapClose(GuideView.Role)];
  }
}
