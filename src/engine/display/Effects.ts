import { AlphaMask, Graphics, GraphicsContext, type Container as PixiContainer, StencilMask } from "pixi.js";
import { drawQueue } from "../render/drawQueue";
import type { BlendMode } from "./BlendMode";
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
  #maskEffect: AlphaMask | StencilMask | null = null;
  #blendMode: BlendMode;

  constructor(frame: PixiContainer, blendMode: BlendMode) {
    this.#frame = frame;
    this.#blendMode = blendMode;
  }

  replaceContent(content: PixiContainer): void {
    this.#disconnectMask();
    this.#content?.removeFromParent();
    this.#content = this.#frame.addChild(content);
    this.refreshMask();
    if (this.filters.length > 0) drawQueue.add(this.#applyFilters);
  }

  setFilters(filters: readonly Filter[]): void {
    this.filters = [...filters];
    drawQueue.add(this.#applyFilters);
  }

  /** The last filter puts the picture on the screen, so it is the one that has to blend. */
  setBlendMode(mode: BlendMode): void {
    this.#blendMode = mode;
    if (this.filters.length > 0) drawQueue.add(this.#applyFilters);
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
    this.#disconnectMask();
    if (!mask || !this.#content) return;
    if (mask instanceof Rectangle) this.#maskClip = placeClip(this.#maskClip, mask);
    const node = mask instanceof Rectangle ? this.#maskClip : mask.renderNode;
    if (!node) return;
    if (!node.parent) this.#frame.addChild(node);
    // A stencil is far cheaper, but knows only outlines.
    this.#maskEffect = node instanceof Graphics ? new StencilMask({ mask: node }) : new AlphaMask({ mask: node });
    this.#content.setMask({ channel: "alpha" });
    this.#content.addEffect(this.#maskEffect);
  }

  dispose(): void {
    drawQueue.remove(this.#applyFilters);
    this.#removeScrollClip();
    this.#maskClip?.destroy();
    this.#maskClip = null;
  }

  #disconnectMask(): void {
    if (!this.#maskEffect) return;
    const node = this.#maskEffect.mask;
    this.#content?.removeEffect(this.#maskEffect);
    this.#maskEffect = null;
    Object.assign(node, { renderable: true, includeInBuild: true, measurable: true });
    if (node.parent === this.#frame) node.removeFromParent();
  }

  #removeScrollClip(): void {
    this.#frame.mask = null;
    this.#scrollClip?.destroy();
    this.#scrollClip = null;
  }

  readonly #applyFilters = (): void => {
    const last = this.filters.length - 1;
    const shaders = this.filters.map((filter, index) =>
      filter.renderFilter(index === last ? this.#blendMode : "normal"),
    );
    if (this.#content) this.#content.filters = shaders;
  };
}
