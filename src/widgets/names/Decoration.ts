import { Group, type RectangleLike, type Size } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { MeanEffect } from "../effects/MeanEffect";

/** Something a player wears that is either a picture or, when it is precious, an animation. */
export class Decoration extends Group {
  override elastic = false;
  private readonly picture = this.addChild(iconView());
  private animation: MeanEffect | undefined;
  private fitted: Size | undefined;

  /** @param grid Where the art may be stretched. */
  constructor(private readonly grid?: RectangleLike) {
    super();
    this.picture.scale9Grid = grid ?? null;
    this.picture.setCallBack(() => this.emit("complete"));
  }

  /** Stretches what is shown from now on. Until then it has the size of its art, known at `complete`. */
  fit(size: Size): void {
    this.fitted = size;
    this.picture.set(size);
    this.animation?.setBmpWidth(size.width);
    this.animation?.setBmpHeight(size.height);
  }

  showPicture(path: string | undefined): void {
    this.stopAnimation();
    this.picture.icon = path;
  }

  /** An animation that is already playing goes on. */
  showAnimation(key: string): void {
    this.picture.icon = undefined;
    if (this.animation?.key === key) return;
    this.stopAnimation();
    this.animation = this.addChild(new MeanEffect());
    const { grid } = this;
    if (grid) this.animation.setScale9Grid(grid.x, grid.y, grid.width, grid.height);
    if (this.fitted) this.fit(this.fitted);
    this.animation.setCallBack(() => this.emit("complete"));
    this.animation.start(key);
  }

  stopAnimation(): void {
    this.animation?.dispose();
    this.animation = undefined;
  }
}
