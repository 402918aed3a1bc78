import { type DisplayObject, FILL, Group, Rect, type Rectangle } from "@/engine";
import { LayerMode } from "./Layer";

const BACKDROP_ALPHA = 0.62;

/** What a view may say about taps beside it. */
export interface LayerView extends DisplayObject {
  /** Despite its name: true keeps the view open. */
  enabelTouchClose?(): boolean;
  readonly isCloseing?: boolean;
  readonly closeButton?: DisplayObject;
  touchBlankSpace?(): void;
}

/** One layer of the screen. It keeps a single dimming backdrop right beneath its topmost modal view. */
export class SpriteTouchLayer extends Group {
  private readonly backdrop = new Rect().set({ ...FILL, name: "backdrop", fillColor: 0, fillAlpha: BACKDROP_ALPHA });
  private _blackGoundList: { view: LayerView; mode: LayerMode }[] = [];

  constructor(name: string) {
    super();
    this.set({ ...FILL, name });
    this.backdrop.touchEnabled = true;
    this.backdrop.on("tap", this.tapBeside, this);
    this.own(() => this.backdrop.dispose());
  }

  /** Moves the content down, clear of the host's own buttons; the backdrop still covers the whole screen. */
  set offY(offset: number) {
    this.top = offset;
    this.backdrop.top = -offset;
  }

  /** The view that lies on the backdrop. */
  get topModal(): DisplayObject | undefined {
    return this._blackGoundList.at(-1)?.view;
  }

  /** Whether the object lies beneath the backdrop, be it in this layer or in a lower one. */
  keepsTouchesFrom(object: DisplayObject): boolean {
    let view = object;
    while (view.parent && view.parent !== this) view = view.parent;
    return this.getChildIndex(view) < this.getChildIndex(this.backdrop);
  }

  addToLayer(view: LayerView, mode: LayerMode = LayerMode.Plain): void {
    this._blackGoundList = this._blackGoundList.filter((entry) => entry.view !== view);
    // Noted before the view joins the stage, since its start-up may put a pop-up of its own on top of it.
    if (mode !== LayerMode.Plain) this._blackGoundList.push({ view, mode });
    this.addChild(view);
    this.placeBackdrop();
  }

  override removeChild<Child extends DisplayObject>(child: Child): Child {
    const modal = this._blackGoundList.find(({ view }) => view === child);
    const closeButton = modal?.view.closeButton?.getStageBounds();
    super.removeChild(child);
    if (modal) {
      this.placeBackdrop();
      this.stage?.touches.viewGone(closeButton && middleOf(closeButton));
    }
    return child;
  }

  /** Closes the topmost modal view, if it lets itself be closed by a tap beside it. */
  tapBeside(): void {
    const top = this._blackGoundList.at(-1);
    if (!top || top.view.isCloseing) return;
    if (top.mode === LayerMode.Frame) top.view.touchBlankSpace?.();
    else if (top.mode === LayerMode.Modal && !top.view.enabelTouchClose?.()) top.view.dispose();
  }

  private placeBackdrop(): void {
    this._blackGoundList = this._blackGoundList.filter(({ view }) => view.parent === this);
    this.backdrop.removeFromParent();
    const top = this._blackGoundList.at(-1);
    if (top) this.addChildAt(this.backdrop, this.getChildIndex(top.view));
  }
}

function middleOf({ x, y, width, height }: Rectangle) {
  return { stageX: x + width / 2, stageY: y + height / 2 };
}
