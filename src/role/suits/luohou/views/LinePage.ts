import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { Skin } from "@/engine";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { LINE_EVENTS } from "../../redPoints";
import { lineFigure, suitPicture } from "../../suitArt";
import { attrRow } from "../../views/attrText";
import type { SuitLine } from "../SuitLine";
import type { LinePageParts } from "./LinePage.skin";
import { LuohouGirdItem } from "./LuohouGirdItem";

/** A page of a line: its parts round its figure, the bonus of the whole line, and what the next one asks. */
export abstract class LinePage<Parts extends LinePageParts> extends BaseUI<Parts> {
  protected readonly guard = new TapGuard();

  constructor(
    id: string,
    skin: Skin<Parts>,
    protected readonly suit: SuitLine,
    private readonly slotType: number,
  ) {
    super(id, skin);
  }

  protected abstract updateView(): void;

  protected override initView(): void {
    this.parts.figure.source = suitPicture(lineFigure(this.suit.line));
    this.initItem();
  }

  protected override initData(): void {
    this.refreshOn(LINE_EVENTS, this.updateView);
    this.updateView();
  }

  /** A bonus that is not active yet shows its first grade in grey. */
  protected showBonus(title: string, grade: number, attrsAt: (grade: number) => MaybeAttrs): void {
    this.parts.power.update(this.suit.power);
    this.parts.gradeTxt.text = title;
    this.parts.bonusTxt.richText = attrRow(attrsAt(grade || 1), grade > 0);
  }

  private initItem(): void {
    for (const part of this.suit.parts) {
      const tile = new LuohouGirdItem(this.suit, part, this.slotType);
      this.parts.columns[tile.side]?.addChild(tile);
    }
  }
}
