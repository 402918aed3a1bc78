import { SkeletonPlayer } from "@/engine";
import { BonesCache } from "./BonesCache";
import type { BonesCacheItem } from "./BonesCacheItem";

/**
 * Shows the skeletal model at `source`. Unless told what to play, it loops the model's stand action.
 *
 * ```ts
 * const banner = new BonesDisplay(IconManager.getBonesByName(BonesData.SUCCESS_TIPS));
 * banner.on("complete", banner.dispose, banner);
 * banner.play("jihuo", 1);
 * ```
 */
export class BonesDisplay extends SkeletonPlayer {
  /** The play count of a `play` that names none; 0 is without end. */
  times = 0;

  private path = "";

  constructor(source = "") {
    super();
    this.own(() => this.giveBack());
    this.source = source;
  }

  /** The model's folder. */
  get source(): string {
    return this.path;
  }

  set source(path: string) {
    if (path === this.path || this.disposed) return;
    this.giveBack();
    this.path = path;
    if (!path) {
      this.setArmature(undefined);
      return;
    }
    this.awaitArmature();
    if (!this.playing) this.play();
    BonesCache.instance.addCache(path);
    BonesCache.instance.getDisplay(path, this.showModel, this);
  }

  override play(action?: string, times = this.times): void {
    super.play(action, times);
  }

  private showModel(item: BonesCacheItem): void {
    this.setArmature(item.getBonesDisplay());
  }

  private giveBack(): void {
    if (!this.path) return;
    BonesCache.instance.clearDisplay(this.path, this.showModel, this);
    BonesCache.instance.delCache(this.path);
  }
}
