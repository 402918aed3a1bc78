/*
 * Draws one suit as a selectable cell with icon, name and red dot. The master types are set once
 * in initView through the setMasType hook, and checkRedPoint then uses the card type together with
 * the suit of the current row. The relic version overrides just these two hooks, so the layout and
 * the refreshing stay common to both.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { IconManager } from "@/core/resources/IconManager";
import { alter, FILL, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { colors, insetPanel, ONE_LINE, outlinedText, redDot, slotHighlight } from "@/widgets/theme";
import { AnecdotePicture } from "../anecdoteArt";
import { AnecdoteMaster } from "../protocol";

export const SUIT_CELL = { width: 106, height: 104 } as const;

const suitItemSkin = skin("AnecdoteSuitItem", () => {
  const suitImg = iconView({ horizontalCenter: 0, top: 8, width: 64, height: 64 });
  const nameLab = outlinedText({ ...ONE_LINE, left: 6, right: 6, bottom: 8 });
  const redImg = redDot({ right: 0, top: 0 });
  // It is left out of the parts because only the selected state touches it, showing it and turning
  // the name gold together.
  const highlight = slotHighlight({ ...FILL, visible: false });
  return {
    root: group(
      { ...SUIT_CELL, touchThrough: false },
      insetPanel({ ...FILL, touchEnabled: false }),
      suitImg,
      nameLab,
      highlight,
      redImg,
    ),
    parts: { suitImg, nameLab, redImg },
    states: { selected: [alter(highlight, { visible: true }), alter(nameLab, { textColor: colors.textGold })] },
  };
});

/** The tab of a suit of cards. */
export class AnecdoteSuitItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof suitItemSkin>> {
  /**
   * Both stay 0 until setMasType runs. These initial values are assigned after the base
   * constructor, so the hook must not be called from there, or they would overwrite what it set.
   */
  protected masType = 0;
  protected cardMasType = 0;

  constructor() {
    super(suitItemSkin);
  }

  /**
   * Gives 0 while the cell has no row, so callers need not check for data first.
   */
  get stype(): number {
    return this.data?.sonType ?? 0;
  }

  /** Hook: says whose suits it shows. */
  protected setMasType(): void {
    this.masType = AnecdoteMaster.Suit;
    this.cardMasType = AnecdoteMaster.Card;
  }

  protected checkRedPoint(): boolean {
    return RedPointUtils.checkShanhaiSuitRP(this.stype, this.cardMasType);
  }

  protected override initView(): void {
    // This has to happen before the first row is drawn, as dataChanged asks for the red dot with
    // cardMasType.
    this.setMasType();
  }

  protected override initEvent(): void {
    // Goods updates count here too, unlike in the attribute lines: the dot is worked out again
    // when the player's goods change, not just when the record does.
    this.refreshOn([GEvent.ANECDOTE_INFO, GEvent.GOODS_UPDATE]);
  }

  protected override dataChanged({ name = "", icon = 0 }: UpgradeTemp): void {
    const { suitImg, nameLab, redImg } = this.parts;
    nameLab.text = name;
    suitImg.source = IconManager.getShanhaiIcon(icon, AnecdotePicture.Suit);
    redImg.visible = this.checkRedPoint();
  }
}

/** The same for a suit of relics. */
export class AnecdoteQiwuSuitItem extends AnecdoteSuitItem {
  protected override setMasType(): void {
    this.masType = AnecdoteMaster.RelicSuit;
    this.cardMasType = AnecdoteMaster.RelicCard;
  }

  protected override checkRedPoint(): boolean {
    return RedPointUtils.checkTimeHolySuitRP(this.stype, this.cardMasType);
  }
}
