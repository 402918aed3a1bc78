import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { getTopToolsBtnIcon } from "@/core/resources/barIcons";
import { StageManager } from "@/core/StageManager";
import { ClockManager } from "@/core/time/ClockManager";
import { Layer } from "@/core/ui/layers/Layer";
import { BUTTON } from "@/mainui/barMetrics";
import { LeftToolBar } from "@/mainui/bars/LeftToolBar";
import { BaseFlyIconView } from "@/widgets/flying/BaseFlyIconView";

const REST_MS = 500;

/** The icon of a newly opened function, which flies from the middle of the screen to its button in the left bar. */
export class OpenXiuXianFlyView extends BaseFlyIconView {
  preData(buttonType: string): void {
    this.setFlyInfo(getTopToolsBtnIcon(buttonType), LeftToolBar.instance.getBtnByType(buttonType));
    this.setPos({ x: StageManager.stageWidthHalf - BUTTON.width / 2, y: StageManager.stageHeightHalf - BUTTON.height });
  }

  /** The player goes on playing meanwhile. */
  override show(): void {
    App.layer.addToLayer(this.set({ touchEnabled: false, touchChildren: false }), Layer.Top);
  }

  protected override initData(): void {
    this.addGevent(GEvent.ICON_FLY_FINISH, this.dispose);
    ClockManager.setTimeout(this.fly, this, REST_MS);
  }
}
