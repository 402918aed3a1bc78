import { Graphics, GraphicsContext, type Container as PixiContainer } from "pixi.js";
import { drawQueue } from "../render/drawQueue";
import type { DisplayObject } from "./DisplayObject";
import type { Filter } from "./Filter";
import { Rectangle, type RectangleLike } from "./Rectangle";

let unitSquare: GraphicsContext | undefined;

/** Every clip is one shared square, stretched: moving a clip builds no geometry. */
function placeClip(existing: Graphics | null, area: RectangleLike): Graphics {
  unitSquare ??= new GraphicsContext().rect(0, 0, 1, 1).fill(0xffffff);
  const clip = existing ?? new Graphics(unitSquare);
  clip.position.set(area.x, area.y);
  clip.scale.set(Math.max(area.width, 0), Math.max(area.height, 0));
  return clip;
}

/**
 * The clip, mask and filters of a display object. Few objects have any, so only those pay for this and for its frame:
 * a node in the object's local coordinates, around the one that draws.
 */
export class Effects {
  filters: readonly Filter[] = [];
  mask: DisplayObject | Rectangle | null = null;
  scrollRect: Rectangle | null = null;

  readonly #frame: PixiContainer;
  #content: PixiContainer | null = null;
  #scrollClip: Graphics | null = null;
  #maskClip: Graphics | null = null;
  #maskNode: PixiContainer | null = null;

  constructor(frame: PixiContainer) {
    this.#frame = frame;
  }

  replaceContent(content: PixiContainer): void {
    if (this.#content) {
      this.#content.mask = null;
      this.#content.removeFromParent();
    }
    this.#content = this.#frame.addChild(content);
    this.refreshMask();
    drawQueue.add(this.#applyFilters);
  }

  setFilters(filters: readonly Filter[]): void {
    this.filters = [...filters];
    drawQueue.add(this.#applyFilters);
  }

  setScrollRect(area: RectangleLike | null): void {
    this.scrollRect = area && Rectangle.from(area);
    if (!area) {
      this.#removeScrollClip();
    } else if (this.#scrollClip) {
      placeClip(this.#scrollClip, area);
    } else {
      this.#scrollClip = this.#frame.addChild(placeClip(null, area));
      this.#frame.mask = this.#scrollClip;
    }
  }

  setMask(mask: DisplayObject | Rectangle | null): void {
    this.mask = mask;
    this.refreshMask();
  }

  /** Connects the mask anew: its node or its place in the tree has changed. */
  refreshMask(): void {
    const { mask } = this;
    if (!this.#content) return;
    this.#content.mask = null;
    if (this.#maskNode?.parent === this.#frame) this.#maskNode.removeFromParent();
    this.#maskNode = null;
    if (!mask) return;
    if (mask instanceof Rectangle) {
      this.#maskClip = placeClip(this.#maskClip, mask);
      this.#maskNode = this.#maskClip;
    } else {
      this.#maskNode = mask.renderNode;
    }
    if (!this.#maskNode.parent) this.#frame.addChild(this.#maskNode);
    this.#content.setMask({ mask: this.#maskNode, channel: "alpha" });
  }

  dispose(): void {
    drawQueue.remove(this.#applyFilters);
    this.#removeScrollClip();
    this.#maskClip?.destroy();
    this.#maskClip = null;
  }

  #removeScrollClip(): void {
    this.#frame.mask = null;
    this.#scrollClip?.destroy();
    this.#scrollClip = null;
  }

  readonly #applyFilters = (): void => {
    if (this.#content) this.#content.filters = this.filters.map((filter) => filter.renderFilter);
  };
}
