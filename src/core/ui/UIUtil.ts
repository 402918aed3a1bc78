import { ArrayCollection, type Container, type DisplayObject, type Scroller } from "@/engine";
import { App } from "../App";
import type { ParamsOf, Popup, PopupClass, ScreenId, ScreenParams } from "./screens/screenTypes";

const DEFAULT_GAP = 6;

/** Where to scroll so that an item is in view: the start for the first screenful, the end for the last. */
function scrollPositionOf(index: number, count: number, visibleCount: number, pitch: number): number {
  if (index < visibleCount) return 0;
  return index <= count - visibleCount ? index * pitch : Number.POSITIVE_INFINITY;
}

interface Counted {
  readonly dataProvider: { readonly length: number };
}

/** Shortcuts for layout and screens. */
export const UIUtil = {
  setVisible(object: DisplayObject, visible: boolean): void {
    object.set({ visible, includeInLayout: visible });
  },

  setBtnVisible(button: DisplayObject, visible: boolean): void {
    button.set({ visible, touchEnabled: visible });
  },

  removeChild(object: DisplayObject | undefined): void {
    object?.removeFromParent();
  },

  /** Opens a screen or, when it is open, hands it the parameters. */
  openViewInSameFrame<Id extends ScreenId>(id: Id, ...params: ScreenParams<Id>): boolean {
    return App.ui.updateFrame(id, params) || App.ui.open(id, ...params);
  },

  /** Shows a pop-up over a screen that is opened without closing the others. */
  popupWithFrame<P extends Popup>(
    id: ScreenId,
    popupClass: PopupClass<P>,
    ownerParams?: readonly unknown[] | null,
    ...params: ParamsOf<P>
  ): P {
    return App.ui.whileCoexisting(id, () => App.ui.popup(id, popupClass, ownerParams, ...params));
  },

  /** Gives a list its collection; its rows are named by the skin. */
  initListCompent<T>(list: { dataProvider: ArrayCollection<T> }, items = new ArrayCollection<T>()): ArrayCollection<T> {
    list.dataProvider = items;
    return items;
  },

  /** Lines the visible children up from left to right, and makes the group as wide as they are. */
  resizeGroupH(group: Container, gap = DEFAULT_GAP): void {
    const { height } = group;
    group.width = lineUp(group, gap, (child, x) => child.set({ x, y: (height - child.height) / 2 }).width);
  },

  resizeGroupV(group: Container, gap = DEFAULT_GAP): void {
    const { width } = group;
    group.height = lineUp(group, gap, (child, y) => child.set({ x: (width - child.width) / 2, y }).height);
  },

  /** Anchors an object at its centre, leaving it where it is. */
  setObjAnchorMid(object: DisplayObject): void {
    moveAnchor(object, Math.floor(object.width / 2), Math.floor(object.height / 2));
  },

  setAnchorTopLeft(object: DisplayObject): void {
    moveAnchor(object, 0, 0);
  },

  createComp<T extends DisplayObject, Args extends unknown[]>(
    type: new (...args: Args) => T,
    parent: Container,
    x: number,
    y: number,
    index?: number,
    ...args: Args
  ): T {
    const child = Object.assign(new type(...args), { x, y });
    return index === undefined ? parent.addChild(child) : parent.addChildAt(child, index);
  },

  scrollerToHorizon(scroller: Scroller, list: Counted, index: number, itemWidth: number, gap = 0): void {
    const visibleCount = Math.round(scroller.width / itemWidth);
    scroller.scrollH = scrollPositionOf(index, list.dataProvider.length, visibleCount, itemWidth + gap);
  },

  scrollerToVertical(scroller: Scroller, list: Counted, index: number, itemHeight: number, gap = 0): void {
    const visibleCount = Math.floor(scroller.height / itemHeight);
    scroller.scrollV = scrollPositionOf(index, list.dataProvider.length, visibleCount, itemHeight + gap);
  },
};

/** `place` puts a child at a position and answers its length. Gives the length of the whole line. */
function lineUp(group: Container, gap: number, place: (child: DisplayObject, position: number) => number): number {
  let position = 0;
  for (const child of group.children) {
    if (child.visible) position += place(child, position) + gap;
  }
  return Math.max(0, position - gap);
}

function moveAnchor(object: DisplayObject, anchorOffsetX: number, anchorOffsetY: number): void {
  object.x += anchorOffsetX - object.anchorOffsetX;
  object.y += anchorOffsetY - object.anchorOffsetY;
  object.set({ anchorOffsetX, anchorOffsetY });
}
