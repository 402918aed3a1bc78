// List rows that only show rich text.
import type { Label, Skin } from "@/engine";
import { BaseItemRenderer } from "./BaseItemRenderer";
import {
  bodyLineSkin,
  breakLineSkin,
  captionLineSkin,
  cloudLineSkin,
  doubleLineSkin,
  labelLineSkin,
  recordLineSkin,
} from "./textRows.skin";

export interface TextPair {
  text1: string;
  text2: string;
}

/** Makes a row class whose data goes into labels of its skin; `fill` pairs each label with its text. */
function textRow<T, P extends object>(
  skin: Skin<P>,
  fill: (parts: P, data: T) => [label: Label, text: string][],
): new () => BaseItemRenderer<T, P> {
  return class extends BaseItemRenderer<T, P> {
    constructor() {
      super(skin);
    }

    protected override dataChanged(data: T): void {
      for (const [label, text] of fill(this.parts, data)) label.richText = text;
    }
  };
}

/** Two texts side by side. */
export class BaseDoubleLineItem extends textRow(doubleLineSkin, ({ value1, value2 }, { text1, text2 }: TextPair) => [
  [value1, text1],
  [value2, text2],
]) {}

/** A heading over a text. */
export class BaseBreakOneLineItem extends textRow(breakLineSkin, ({ lab1, lab2 }, { text1, text2 }: TextPair) => [
  [lab1, text1],
  [lab2, text2],
]) {}

/** A text behind a cloud-shaped bullet. */
export class BaseCloudItem extends textRow(cloudLineSkin, ({ descLab }, text: string) => [[descLab, text]]) {}

export class BaseEightTeenPxLab extends textRow(bodyLineSkin, ({ descLab }, text: string) => [[descLab, text]]) {}

export class BaseSixTeenPxLab extends textRow(captionLineSkin, ({ descLab }, text: string) => [[descLab, text]]) {}

export class BaseLabelItem extends textRow(labelLineSkin, ({ value }, text: string) => [[value, text]]) {}

/** An entry of a log, over a fine rule. */
export class GeneralRecordItem extends textRow(recordLineSkin, ({ lab }, text: string) => [[lab, text]]) {}
