/*
 * Draws a round button whose bubble, percentage, label and dot follow one value against a maximum.
 * Setting value or clickType redraws them together; the two icons are set on their own.
 */
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { inPercent } from "@/core/utils/shares";
import { Button, CENTER, group, image, type PartsOf, row, skin } from "@/engine";
import { BubbleEffect } from "@/widgets/effects/BubbleEffect";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { pictureNumber } from "@/widgets/numbers/PictureNumber";
import { outlinedText } from "@/widgets/theme";
import { isUnseen } from "../redPoints";
import { refiningPicture } from "../refiningArt";

const FULL = 100;
const SIDE = 90;
const RIM = 6;

const proBtnSkin = skin("RefiningProBtn", () => {
  const bubble = new BubbleEffect();
  bubble.initData();
  bubble.fit(SIDE, RIM);
  const iconImg = image({ width: 22, height: 22 });
  const iconImg2 = image({ horizontalCenter: 0, top: 8, width: 26, height: 26 });
  const percentNum = pictureNumber({ ...CENTER, font: NumberFont.Percent, scaleX: 0.7, scaleY: 0.7 });
  const labelDisplay = outlinedText({ size: 14 });
  const iconDisplay = image({ right: 4, top: 2 });
  const [back, glass] = [image({ source: refiningPicture("orb") }), image({ source: refiningPicture("glass") })];
  // The bubble lies between the back and the glass, and the percentage is added last.
  const orb = group({ width: SIDE, height: SIDE }, back, bubble, glass, iconImg2, percentNum);
  const root = group(
    { width: SIDE, height: 112 },
    orb,
    row({ horizontalCenter: 0, bottom: 0 }, iconImg, labelDisplay),
    iconDisplay,
  );
  return { root, parts: { bubble, iconImg, iconImg2, percentNum, labelDisplay, iconDisplay } };
});

/** A glass orb that fills with progress, and has a dot when it is full. */
export class RefiningProBtn extends Button<PartsOf<typeof proBtnSkin>> {
  /**
   * A plain field, like meaning: a change shows only at the next redraw, so set both before value
   * or clickType.
   */
  maxValue = FULL;
  /** What fills it, where the icon alone does not say. */
  meaning = "";
  private _value = 0;
  private _clickType = 0;

  constructor() {
    super(proBtnSkin);
  }

  set iconSource(source: string) {
    this.parts.iconImg.source = source;
  }

  set iconSource2(source: string) {
    this.parts.iconImg2.source = source;
  }

  /** The click flag that puts out the dot once it is set. */
  set clickType(flag: number) {
    this._clickType = flag;
    this.redraw();
  }

  get value(): number {
    return this._value;
  }

  /**
   * Redraws even when the value is the same, which lets the owner refresh the dot after a click
   * flag has changed.
   */
  set value(value: number) {
    this._value = value;
    this.redraw();
  }

  private redraw(): void {
    // Rounded down, so 99.6 stays at 99 and neither the full orb nor the dot comes early. Amounts
    // above the maximum stop at 100, while the label still shows them, as in 350/300.
    const percent = Math.min(FULL, Math.floor(inPercent(this._value, this.maxValue)));
    this.label = `${this.meaning}${this._value}/${this.maxValue}`;
    this.parts.bubble.progress = percent;
    // With no flag the dot stays for as long as the orb is full; with one it also needs the flag
    // to be unseen.
    showRedPoint(this, percent === FULL && (!this._clickType || isUnseen(this._clickType)));
    this.parts.percentNum.text = `${percent}%`;
  }
}
