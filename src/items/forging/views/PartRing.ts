/*
 * Places the part cells in two side columns around some centre content and keeps track of the
 * selected part. initEquip creates the cells and has to run before select, which can mark only
 * cells that exist. A tap on a cell and a call from outside both go through select.
 */
import { column, type DisplayObject, FILL, Group, image } from "@/engine";
import { forgingPicture } from "../forgingArt";
import { POSITIONS } from "../rules";
import type { ForgingItem } from "./ForgingItem";
import { CELL_SIZE } from "./ForgingItem.skin";

/**
 * Cells in each column: ten positions give 5, which sets the minimum height.
 */
const ROWS = POSITIONS.length / 2;

/** The ten parts in two columns, with room between them. It emits `change` whenever one is selected. */
export class PartRing extends Group {
  curequipPart = 1;
  private equipArr: ForgingItem[] = [];
  private readonly sides = [{ left: 0 }, { right: 0 }].map((side) =>
    column({ ...side, top: 0, bottom: 0, justify: "evenly" }),
  );

  constructor(...centre: DisplayObject[]) {
    super();
    this.set({ flex: 1, minHeight: ROWS * CELL_SIZE });
    this.addChild(image({ source: forgingPicture("hall"), horizontalCenter: 0, verticalCenter: 0 }));
    this.addChild(
      column({ ...FILL, left: CELL_SIZE, right: CELL_SIZE, justify: "evenly", align: "center" }, ...centre),
    );
    for (const side of this.sides) this.addChild(side);
  }

  initEquip(makeCell: (position: number) => ForgingItem): void {
    this.equipArr = POSITIONS.map((position, index) => {
      const cell = makeCell(position).set({ name: `part${position}` });
      cell.on("tap", () => this.select(position));
      // Cells alternate by index: 0, 2 and 4 go left, 1, 3 and 5 go right.
      this.sides[index % 2]?.addChild(cell);
      return cell;
    });
  }

  select(position: number): void {
    // Stored before the emit, because listeners read it. Choosing the same part again still emits,
    // so select also serves as a refresh.
    this.curequipPart = position;
    for (const cell of this.equipArr) cell.selected = cell.equipPart === position;
    this.emit("change");
  }
}
