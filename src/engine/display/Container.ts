import { DisplayObject } from "./DisplayObject";
import { Rectangle } from "./Rectangle";
import type { Stage } from "./Stage";

/** A display object with children, drawn first to last. Child indices out of range are clamped. */
export class Container extends DisplayObject {
  /** When false, a touch on any child counts as a touch on the container. */
  touchChildren = true;

  readonly #children: DisplayObject[] = [];

  /** The live list: copy it before adding or removing children in a loop. */
  get children(): readonly DisplayObject[] {
    return this.#children;
  }

  get numChildren(): number {
    return this.#children.length;
  }

  /**
   * Gives the children batches of their own. Any change of the tree makes the renderer collect its batches anew; this
   * keeps that from spreading in or out, at the price of a draw call. For a part that changes all the time.
   */
  batchApart(): void {
    this.renderContent.enableRenderGroup();
  }

  addChild<Child extends DisplayObject>(child: Child): Child {
    return this.addChildAt(child, this.#children.length);
  }

  /** Takes the child from its present parent, if it has one. An index out of range, also a negative one, is the top. */
  addChildAt<Child extends DisplayObject>(child: Child, index: number): Child {
    if (child.parent === this) {
      this.setChildIndex(child, index);
      return child;
    }
    if (child instanceof Container && child.contains(this)) throw new Error("A container cannot hold itself");
    // Moving between parents is not leaving the stage: much of the game disposes itself when it does that.
    if (child.parent) child.parent.#detach(child);
    const position = clampIndex(index, this.#children.length);
    this.#children.splice(position, 0, child);
    this.renderContent.addChildAt(child.renderNode, position);
    child.setParentContainer(this);
    this.childListChanged();
    child.syncStage();
    return child;
  }

  /** Does nothing if it is not a child. */
  removeChild<Child extends DisplayObject>(child: Child): Child {
    if (child.parent !== this) return child;
    this.#detach(child);
    child.syncStage();
    return child;
  }

  removeChildren(): void {
    for (const child of this.#children.toReversed()) this.removeChild(child);
  }

  disposeChildren(): void {
    for (const child of this.#children.toReversed()) {
      if (child.parent !== this) continue;
      child.dispose();
      this.removeChild(child);
    }
  }

  getChildAt(index: number): DisplayObject | undefined {
    return this.#children[index];
  }

  getChildByName(name: string): DisplayObject | undefined {
    return this.#children.find((child) => child.name === name);
  }

  /** -1 if it is not a child. */
  getChildIndex(child: DisplayObject): number {
    return this.#children.indexOf(child);
  }

  setChildIndex(child: DisplayObject, index: number): void {
    const from = this.#children.indexOf(child);
    const to = clampIndex(index, this.#children.length - 1);
    if (from < 0 || from === to) return;
    this.#children.splice(from, 1);
    this.#children.splice(to, 0, child);
    this.#copyOrderToRenderer();
  }

  /** Reorders the children, by `zIndex` unless told otherwise; equal ones keep their order. */
  sortChildren(compare = (a: DisplayObject, b: DisplayObject) => a.zIndex - b.zIndex): void {
    this.#children.sort(compare);
    const nodes = this.renderContent.children;
    if (this.#children.some((child, index) => child.renderNode !== nodes[index])) this.#copyOrderToRenderer();
  }

  /** Whether the object is this container or lies anywhere below it. */
  contains(object: DisplayObject | null): boolean {
    for (let current = object; current; current = current.parent) {
      if (current === this) return true;
    }
    return false;
  }

  /** @internal Parents hear of the stage before their children. */
  override syncStage(stage?: Stage | null): void {
    const before = this.stage;
    super.syncStage(stage);
    if (this.stage === before) return;
    for (const child of [...this.#children]) child.syncStage();
  }

  /** @internal For containers that lay out: a child may need other room than before. */
  childChanged(): void {}

  /** @internal For containers that lay out: a child's `x` or `y` has changed. */
  childMoved?(child: DisplayObject): void;

  /** @internal For containers that lay out: gives the children their sizes and places, if that is still due. */
  settleLayout(): void {}

  /** Called after a child was added, removed or moved to another index. */
  protected childListChanged(): void {}

  protected override sightChanged(): void {
    for (const child of this.#children) child.syncSight();
  }

  protected override contentBounds(): Rectangle {
    const boxes = this.#children.filter((child) => child.visible).map((child) => child.getBoundsInParent());
    return Rectangle.around(boxes.filter((box) => !box.isEmpty).flatMap((box) => box.corners));
  }

  /** A plain container has no surface of its own. */
  protected override containsLocalPoint(_x: number, _y: number): boolean {
    return false;
  }

  protected override findHit(x: number, y: number): DisplayObject | null {
    let covered = false;
    for (let index = this.#children.length - 1; index >= 0; index--) {
      const hit = this.#children[index]?.hitFromParent(x, y);
      if (!hit) continue;
      if (!this.touchChildren) return this;
      if (hit.touchEnabled) return hit;
      covered = true;
    }
    if (covered) return this;
    const hit = super.findHit(x, y);
    return hit && this.hitsExactly() ? null : hit;
  }

  protected override disposeContent(): void {
    this.disposeChildren();
  }

  #detach(child: DisplayObject): void {
    this.#children.splice(this.#children.lastIndexOf(child), 1);
    child.renderNode.removeFromParent();
    child.setParentContainer(null);
    this.childListChanged();
  }

  /** Reordering in place spares the renderer taking each node out of its tree and putting it back. */
  #copyOrderToRenderer(): void {
    const { children: nodes, renderGroup, parentRenderGroup } = this.renderContent;
    for (const [index, child] of this.#children.entries()) nodes[index] = child.renderNode;
    const group = renderGroup ?? parentRenderGroup;
    if (group) group.structureDidChange = true;
    this.childListChanged();
  }
}

function clampIndex(index: number, top: number): number {
  return index >= 0 && index <= top ? Math.floor(index) : top;
}
