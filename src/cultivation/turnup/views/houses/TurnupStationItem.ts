/*
 * Draws one card in the grid of companions to choose from, with its picture, name and a mark if it
 * is chosen. The renderer decides nothing: whether a card is chosen comes in with its data, and a
 * tap is left to the list that owns it.
 */
import { costOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { column, group, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, ONE_LINE, qualityColor, slotHighlight, tick } from "@/widgets/theme";

const SIZE = 80;

interface Candidate {
  card: UpgradeTemp;
  isChosen: boolean;
}

const stationItemSkin = skin("TurnupStationItem", () => {
  // The item gives up its own touch so that a tap on the picture counts for the whole tile; face
  // catches it with touchThrough off.
  const item = plainItem({ size: SIZE, touchEnabled: false, touchChildren: false });
  const frame = slotHighlight({ width: SIZE, height: SIZE });
  const mark = tick({ right: 0, bottom: 0 });
  const nameLab = caption({ ...ONE_LINE, width: SIZE });
  const face = group({ width: SIZE, height: SIZE, touchThrough: false }, item, frame, mark);
  return { root: column({ gap: 2 }, face, nameLab), parts: { item, frame, mark, nameLab } };
});

/** A companion that can be stationed. */
export class TurnupStationItem extends BaseItemRenderer<Candidate, PartsOf<typeof stationItemSkin>> {
  constructor() {
    super(stationItemSkin);
  }

  protected override dataChanged({ card, isChosen }: Candidate): void {
    const { item, frame, mark, nameLab } = this.parts;
    item.data = new GoodsInfo(costOf(card).tid);
    // Set on every change of data, so a tile that is given another card does not keep the old
    // mark.
    frame.visible = mark.visible = isChosen;
    nameLab.set({ text: card.name ?? "", textColor: qualityColor(card.qua ?? 0) });
  }
}
