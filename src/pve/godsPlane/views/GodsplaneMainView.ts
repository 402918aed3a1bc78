import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, skin } from "@/engine";
import { GodsPlanePreView } from "./GodsPlanePreView";
import { GodsPlaneView } from "./GodsPlaneView";

/** The plane's entry among the presented functions. */
const PLANE_PREVIEW = 1;

const mainSkin = skin("GodsplaneMainView", () => ({ root: group(FILL), parts: {} }));

/** The plane's page of the fairy road: its map or, until the plane is activated, what leads there. */
export class GodsplaneMainView extends BaseUI {
  private preview: GodsPlanePreView | undefined;
  private map: GodsPlaneView | undefined;

  constructor() {
    super("GodsplaneMainView", mainSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.GODSPLANE_ACT_INFO], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const isAct = App.godsplane.isAct();
    // The player has just activated it here.
    if (isAct && this.preview?.visible) App.plotEnter.showPlotEnterPop(PLANE_PREVIEW);
    if (isAct) this.map ??= this.addChild(new GodsPlaneView().set(FILL));
    else this.preview ??= this.addChild(new GodsPlanePreView().set(FILL));
    this.map?.set({ visible: isAct });
    this.preview?.set({ visible: !isAct });
  }
}
