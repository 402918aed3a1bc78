/*
 * Draws one cell of an emoticon list. The cell's data is a bare emoticon id, and each change of it
 * puts the matching 56-pixel icon in the middle of a 70-pixel square.
 */
import { IconManager } from "@/core/resources/IconManager";
import { CENTER, group, ItemRenderer, image, type PartsOf, skin } from "@/engine";

const cellSkin = skin("MapEmoticonViewItem", () => {
  const iconImg = image({ ...CENTER, width: 56, height: 56 });
  return { root: group({ width: 70, height: 70 }, iconImg), parts: { iconImg } };
});

/** One emoticon of the picker. */
export class MapEmoticonViewItem extends ItemRenderer<number, PartsOf<typeof cellSkin>> {
  constructor() {
    super(cellSkin);
  }

  get emotionId(): number {
    // Reads 0 while the cell has no data.
    return this.data ?? 0;
  }

  protected override dataChanged(emoticon: number): void {
    this.parts.iconImg.source = IconManager.getEmotionIcon(emoticon);
  }
}
