import { USUAL_TOP } from "@/battle/hud/NpcHpView.skin";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { Sex } from "@/core/utils/StringConst";
import { random } from "@/engine";
import { SceneType } from "@/world/map/rules";
import { BarrageLabel } from "./BarrageLabel";
import { BarrageView } from "./BarrageView";

/** The opening has no bars, and its foe's life stands at the very top. */
const BELOW_OPENING_FOE = 96;

/** What onlookers say about a fight, in the sky above the boss's life and behind the top bar. */
export class MapBarrageView extends BarrageView<string> {
  constructor() {
    super("MapBarrageView");
  }

  preData(): void {}

  show(): void {
    // The fight may have ended while the view's code was on its way.
    if (App.barrage.isStart) App.layer.addToLayer(this, Layer.MapOverlay);
    else this.dispose();
  }

  protected override initEvent(): void {
    super.initEvent();
    this.addGevent(GEvent.BARRAGE_STOP, this.dispose);
  }

  protected override setWH(): void {
    if (App.scene.sceneType === SceneType.Newbie) this.top = BELOW_OPENING_FOE;
    this.set({ width: App.layer.width, height: USUAL_TOP });
  }

  protected override setMaxRow(): void {
    this.maxRow = 2;
  }

  protected override source(): string[] {
    const { barrage } = App;
    if (barrage.mapBarrage.length === 0) barrage.initMapBarrage();
    return barrage.mapBarrage;
  }

  protected override createLabel(line: string): BarrageLabel {
    const label = new BarrageLabel().set({ text: line });
    label.setHeadIcon({ sex: random.pick([Sex.BOY, Sex.GIRL]) });
    return label;
  }
}
