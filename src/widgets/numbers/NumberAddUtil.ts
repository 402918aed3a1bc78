import { App } from "@/core/App";
import { StringUtil } from "@/core/utils/StringUtil";

interface RolledLabel {
  text: string;
  readonly disposed?: boolean;
}

export interface LabelRollOptions {
  target?: RolledLabel;
  /** The value shown at the start. */
  preNum?: number;
  displayFunc?: (value: number) => string;
  /** Called at the end of each roll. */
  callFunc?: () => void;
  /** How many frames a roll takes. */
  speedTime?: number;
  /** Rewrites the label only on every so many frames of a roll, and on its last. */
  writeEvery?: number;
}

const DEFAULT_FRAMES = 40;

/** Rolls the number of a text label to each new `targetNum`. A roll ends with its label. */
export class NumberAddUtil {
  speedTime = DEFAULT_FRAMES;
  private options: LabelRollOptions = {};
  private shown = 0;
  private target = 0;
  private step = 0;
  private frame = 0;

  regiestUtil(options: LabelRollOptions): void {
    this.options = { ...options };
    this.preNum = options.preNum;
    this.speedTime = options.speedTime || DEFAULT_FRAMES;
  }

  set labelDisplay(label: RolledLabel | undefined) {
    this.options.target = label;
  }

  set preNum(value: number | undefined) {
    this.shown = value ?? 0;
  }

  set targetNum(value: number | undefined) {
    if (!this.options.target) return;
    this.target = value ?? 0;
    this.step = Math.floor((this.target - this.shown) / this.speedTime) || 0;
    this.frame = 0;
    App.enterFrame.registeEnterFrame(this.advance, this);
  }

  /** Ends a roll where it is. */
  dispose(): void {
    App.enterFrame.unRegisteEnterFrame(this.advance, this);
  }

  private advance(): void {
    const { target: label, displayFunc = StringUtil.formatNumber_4, callFunc, writeEvery = 1 } = this.options;
    if (!label || label.disposed) {
      this.dispose();
      return;
    }
    const ended = this.frame++ >= this.speedTime || this.shown === this.target;
    const wouldPass = Math.abs(this.step) > Math.abs(this.target - this.shown);
    this.shown = ended || wouldPass ? this.target : this.shown + this.step;
    if (ended || this.frame % writeEvery === 0) label.text = displayFunc(this.shown);
    if (!ended) return;
    this.dispose();
    callFunc?.();
  }
}
