/*
 * Shows two lists whose items are plain numbers: a grid of 60 goods tiles and a column of ten
 * thousand task rows. A skin builds the parts and the selected state of a row or tile, and its
 * renderer's `dataChanged` fills those parts from the number alone. Choosing a row writes its
 * place into the hint at the foot.
 */
import { sequence } from "@/core/utils/lists";
import {
  alter,
  CENTER,
  column,
  group,
  ItemRenderer,
  image,
  list,
  type PartsOf,
  scroller,
  skin,
  tileList,
} from "@/engine";
import {
  caption,
  emptySlot,
  heading,
  highlightPlate,
  hint,
  insetPanel,
  page,
  qualityArt,
  qualityColor,
  qualityFrame,
  rowPlate,
  slotHighlight,
  smallButton,
} from "@/widgets/theme";
import { defineGalleryPage } from "../GalleryPage";
import { sampleGoodsArt, section } from "../samples";

const ROW_COUNT = 10_000;
const TILE_COUNT = 60;
const FILLED_TILES = 9;
const QUALITIES = 7;

/**
 * Cycles through qualities 1 to 7: index 0 gives 1, index 6 gives 7 and index 7 gives 1 again.
 */
const qualityOf = (index: number) => (index % QUALITIES) + 1;

const taskSkin = skin("TaskRow", () => {
  const taskName = heading();
  const description = caption();
  const goBtn = smallButton({ label: "前往" });
  const root = rowPlate(column({ flex: 1, gap: 4 }, taskName, description), goBtn);
  return { root, parts: { taskName, description, goBtn }, states: { selected: [highlightPlate(root)] } };
});

class TaskRow extends ItemRenderer<number, PartsOf<typeof taskSkin>> {
  constructor() {
    super(taskSkin);
  }

  /**
   * Everything shown follows from the index, so a row handed another number keeps nothing of the
   * last. Index 0 reads as stage 1, and indexes 1, 4, 7 and so on get the long description, which
   * puts long and short texts next to each other.
   */
  protected override dataChanged(index: number): void {
    const { taskName, description } = this.parts;
    taskName.set({ text: `第${index + 1}关`, textColor: qualityColor(qualityOf(index)) });
    description.text =
      index % 3 === 1 ? "击败青竹林深处的首领，并在限定时间内护送商队抵达下一座城镇" : "击败二十只妖兽";
  }
}

const tileSkin = skin("GoodsTile", () => {
  const frame = qualityFrame();
  const picture = image({ ...CENTER, width: 64, height: 64 });
  // Hidden until the selected state turns it on. As the last child of the root it is drawn over
  // the frame and the picture.
  const highlight = slotHighlight({ visible: false });
  const root = group(emptySlot(), frame, picture, highlight);
  return { root, parts: { frame, picture }, states: { selected: [alter(highlight, { visible: true })] } };
});

class GoodsTile extends ItemRenderer<number, PartsOf<typeof tileSkin>> {
  constructor() {
    super(tileSkin);
  }

  /**
   * Only indexes 0 to 8 hold goods. The others set both sources to null rather than leaving them,
   * so a tile that showed goods before is emptied down to its slot.
   */
  protected override dataChanged(index: number): void {
    const filled = index < FILLED_TILES;
    this.parts.frame.source = filled ? qualityArt(qualityOf(index)) : null;
    this.parts.picture.source = filled ? sampleGoodsArt(index) : null;
  }
}

export default defineGalleryPage({
  title: "列表",
  order: 5,
  build() {
    const tasks = list({ name: "tasks", renderer: TaskRow, gap: 8, requireSelection: true });
    const goods = tileList({ name: "goods", renderer: GoodsTile, columns: 6, gap: 6 });
    const chosen = hint({ name: "chosen", text: "拖动或滚动滚轮", textAlign: "center" });
    tasks.items = sequence(ROW_COUNT);
    goods.items = sequence(TILE_COUNT);
    tasks.on("change", () => {
      // `selectedIndex` counts from zero, while the rows are numbered from one.
      chosen.text = `选中了第${tasks.selectedIndex + 1}行`;
    });
    return page(
      section("格子", scroller({ height: 204 }, goods)),
      section("一万行"),
      insetPanel({ flex: 1, padding: 8 }, scroller(tasks)),
      chosen,
    );
  },
});
