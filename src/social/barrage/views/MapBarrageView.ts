import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { Sex } from "@/core/utils/StringConst";
import { random } from "@/engine";
import { BarrageLabel } from "./BarrageLabel";
import { BarrageView } from "./BarrageView";

/** The sky above the boss's life and the list of damage, which is free during a fight. */
const HEIGHT = 104;

/** What onlookers say about a fight, over the map. */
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
    this.set({ width: App.layer.width, height: HEIGHT });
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
