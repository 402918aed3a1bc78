import { App } from "@/core/App";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Ease, group, type PartsOf, skin, Tween } from "@/engine";
import { fightView } from "@/widgets/numbers/FightView";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { NumberView } from "@/widgets/numbers/NumberView";
import { goldPill, spacing } from "@/widgets/theme";

const SHOW = { inMs: 200, rollMs: 600, stayMs: 700, outMs: 300, rise: 10 };

/** On the header's lower edge: the one band that is free on the map, on every page and above a pop-up. */
const PLACE = { horizontalCenter: 0, top: 69 };
const SCALE = 0.75;

const fightAddSkin = skin("FightAddView", () => {
  const total = fightView();
  const gain = new NumberView();
  const plate = goldPill({ height: 44, gap: spacing.sm, scaleX: SCALE, scaleY: SCALE }, total, gain);
  return { root: group(PLACE, plate), parts: { total, gain } };
});

/** A rise in power, over whatever is open: the total rolls up beside the gain, and both fade. */
export class FightAddView extends BaseUI<PartsOf<typeof fightAddSkin>> {
  constructor() {
    super("FightAddView", fightAddSkin);
    this.set({ touchEnabled: false, touchChildren: false });
  }

  show(from: number, to: number): void {
    App.layer.addToLayer(this, Layer.Top);
    App.bitmapNum.getView(NumberFont.PowerUp, `a${to - from}`, 0, this.parts.gain);
    const { total } = this.parts;
    total.update(to);
    total.width = total.numberEnd;
    const power = { value: from };
    const showPower = () => total.update(Math.round(power.value));
    showPower();
    Tween.get(power, { onChange: showPower }).wait(SHOW.inMs).to({ value: to }, SHOW.rollMs);
    this.own(() => Tween.removeTweens(power));
    Tween.get<FightAddView>(this)
      .set({ alpha: 0, zoom: 1.4 })
      .to({ alpha: 1, zoom: 1 }, SHOW.inMs, Ease.backOut)
      .wait(SHOW.rollMs + SHOW.stayMs)
      .to({ alpha: 0, shiftY: -SHOW.rise }, SHOW.outMs)
      .call(this.dispose, this);
  }
}
