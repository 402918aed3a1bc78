import type { AttrValues } from "@/core/attributes/attributeKeys";
import { ColumnLayout, ItemRenderer, List, type PartsOf } from "@/engine";
import { builder } from "../builder";
import { colors } from "../theme";
import { attrChangeSkin } from "./AttrComparison.skin";
import { type AttrChange, attrChanges, attrGains } from "./attrChanges";

class AttrChangeRow extends ItemRenderer<AttrChange, PartsOf<typeof attrChangeSkin>> {
  constructor() {
    super(attrChangeSkin);
  }

  protected override dataChanged({ name, now, next, trend }: AttrChange): void {
    const { nameLab, nowLab, arrow, nextLab } = this.parts;
    nameLab.text = name;
    nowLab.text = now;
    arrow.visible = nextLab.visible = next !== undefined;
    nextLab.text = next ?? "";
    nextLab.textColor = trendColor(trend);
  }
}

function trendColor(trend: number): number {
  if (trend === 0) return colors.text;
  return trend > 0 ? colors.gain : colors.warning;
}

/** Attributes as they are and as they will be, a line each. Put it on a panel; add lines of your own through `items`. */
export class AttrComparison extends List<AttrChange, AttrChangeRow> {
  constructor() {
    super(AttrChangeRow);
    this.layout = new ColumnLayout({});
  }

  /** Without `next`, as at the top grade, it shows only the present values. */
  compare(now: AttrValues | undefined, next?: AttrValues): this {
    this.items = attrChanges(now, next);
    return this;
  }

  /** The same with what each attribute gains in place of its next value. */
  compareByGain(now: AttrValues | undefined, next?: AttrValues): this {
    this.items = attrGains(now, next);
    return this;
  }
}

export const attrComparison = builder(AttrComparison);
