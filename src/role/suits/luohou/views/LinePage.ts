/*
 * Holds what the pages of a line have in common. `initView` sets the figure and fills the columns
 * with tiles, while `initData` listens for the line events and draws the page through
 * `updateView`, which a subclass supplies and from which it can pass its skill or fetter to
 * `showBonus`. The tiles listen for the same events themselves, so `updateView` need not touch
 * them.
 */
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { Skin } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { LINE_EVENTS } from "../../redPoints";
import { lineFigure } from "../../suitArt";
import { attrRow } from "../../views/attrText";
import type { SuitLine } from "../SuitLine";
import type { LinePageParts } from "./LinePage.skin";
import { LuohouGirdItem } from "./LuohouGirdItem";

const DIMMED = 0x707070;
const UNTINTED = 0xffffff;

/** The suit skill or the fetter. */
interface LineBonus {
  name: string | undefined;
  icon: string;
  grade: number;
  /**
   * `showBonus` takes this out of the object and calls it bare, so an implementation must not
   * depend on `this`.
   */
  attrsAt(grade: number): MaybeAttrs;
}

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
    this.parts.figure.updatePart(lineFigure(this.suit.line), AvatarConsts.PART_BODY);
    this.initItem();
  }

  protected override initData(): void {
    this.refreshOn(LINE_EVENTS, this.updateView);
    this.updateView();
  }

  /** A bonus that is not active yet shows its first grade in grey. */
  protected showBonus({ name = "", icon, grade, attrsAt }: LineBonus): void {
    const { power, bonusImg, bonusEffect, gradeTxt, bonusTxt } = this.parts;
    const active = grade > 0;
    power.update(this.suit.power);
    bonusImg.set({ source: icon, tint: active ? UNTINTED : DIMMED });
    bonusEffect.key = active ? EffectData.TONGYONG : undefined;
    gradeTxt.text = Language.getString(active ? "godsuit_skill" : "godsuit_inactive", name, grade);
    // Grade 0 has no attributes of its own, so `0 || 1` asks for those of grade 1, and `active` is
    // false for the row.
    bonusTxt.richText = attrRow(attrsAt(grade || 1), active);
  }

  protected playEntrance(tiles: readonly LuohouGirdItem[]): void {
    for (const tile of tiles) tile.playTween();
  }

  private initItem(): void {
    const tiles = this.suit.parts.map((part) => new LuohouGirdItem(this.suit, part, this.slotType));
    // A tile works out its own side, 0 or 1, and that picks the column; a side without a column
    // leaves the tile out.
    for (const tile of tiles) this.parts.columns[tile.side]?.addChild(tile);
    // Comes after the tiles are in place, because an override may animate the columns instead of
    // the tiles it is given.
    this.playEntrance(tiles);
  }
}
