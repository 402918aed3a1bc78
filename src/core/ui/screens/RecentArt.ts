import { resources } from "@/engine";
import { sum, sumOf } from "../../utils/lists";

/** 16 MB of decoded pictures: the results' sheet and one large frame's, or several small ones. */
const BUDGET_PIXELS = 4_000_000;

/** Puts off the release of the groups that were closed last: loading a sheet again is half of a slow opening. */
export class RecentArt {
  /** Group → its pixels, the longest closed first. */
  private readonly kept = new Map<string, number>();

  constructor(private readonly budget = BUDGET_PIXELS) {}

  keep(group: string): void {
    this.takeBack(group);
    const pixels = sumOf(resources.imagesOfGroup(group), (image) => image.imagePixels);
    if (pixels === 0 || pixels > this.budget) {
      resources.releaseGroup(group);
      return;
    }
    this.kept.set(group, pixels);
    this.shrinkTo(this.budget);
  }

  /** The group is in use again, and no longer ours to release. */
  takeBack(group: string): void {
    this.kept.delete(group);
  }

  releaseAll(): void {
    this.shrinkTo(0);
  }

  private shrinkTo(limit: number): void {
    let total = sum([...this.kept.values()]);
    for (const [group, pixels] of this.kept) {
      if (total <= limit) return;
      total -= pixels;
      this.kept.delete(group);
      resources.releaseGroup(group);
    }
  }
}
