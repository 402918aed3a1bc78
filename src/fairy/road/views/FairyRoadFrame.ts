import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { anyDot } from "@/core/redpoint/RedDot";
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { RoadSwitch, RoadTab } from "../protocol";
import { talentDot } from "../redPoints";
import { homeDot } from "../roadModes";
import { FairyRoadMainView } from "./FairyRoadMainView";

/** The first-visit flag that ends the hints beside the road's button. */
const ROAD_VISITED = 16;

/** The fairy road: the hub of rivalry and adventure. Its further tabs come from their features. */
export class FairyRoadFrame extends TabFrame {
  constructor() {
    super(
      UIConst.FAIRY_ROAD,
      [
        {
          key: RoadTab.Home,
          name: "tabBtn_1",
          label: "fairy_road",
          page: () => new FairyRoadMainView(),
          // The talents open from this page too; on the main screen they have a button of their own.
          redDot: anyDot(homeDot, talentDot),
        },
      ],
      { background: sceneryName("fairy_road") },
    );
  }

  protected override initEvent(): void {
    reportClosing(this, GuideView.FairyRoad);
  }

  protected override initData(): void {
    if (App.openfeatures.getStatus(RoadSwitch.TimeDoor)) App.openfeatures.unveil(RoadSwitch.TimeDoor);
    App.funny.setClickFlag(ROAD_VISITED);
  }

  protected override tabChanged(): void {
    App.guide.execute(GuideView.FairyRoad, 1, this.btnGroup, this.closeButton);
  }
}
