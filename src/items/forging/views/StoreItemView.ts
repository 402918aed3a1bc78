import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { CellType, ForgingItem } from "./ForgingItem";

/** A part with its stone level, or with the level that comes next. */
export class StoreItemView extends ForgingItem {
  constructor(
    position = 0,
    center = false,
    private readonly next = false,
  ) {
    super(position, CellType.Stones, center, "StoreItemView");
  }

  protected override get stoneLevel(): number {
    return super.stoneLevel + Number(this.next);
  }

  protected override get grade(): number {
    return this.stoneLevel;
  }

  protected override get hasDot(): boolean {
    return RedPointUtils.checkStoneLvRedPoint(this.equipPart);
  }
}
