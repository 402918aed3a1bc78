import { Matrix, type ObservablePoint, Container as PixiContainer } from "pixi.js";
import { guarded } from "../events/guarded";
import { liveCounts } from "../events/liveCounts";
import { clamp, RADIANS_PER_DEGREE } from "../math";
import { dispatchTouch } from "../touch/dispatchTouch";
import { Tween } from "../tween/Tween";
import type { BlendMode } from "./BlendMode";
import type { Container } from "./Container";
import { Effects } from "./Effects";
import type { Filter } from "./Filter";
import { LayoutElement } from "./LayoutElement";
import { Point } from "./Point";
import { Rectangle, type RectangleLike } from "./Rectangle";
import type { Stage } from "./Stage";

/** A zoom of 0 could not be undone in the pivot. */
const MIN_ZOOM = 0.001;
const NO_FILTERS: readonly Filter[] = [];

// Most objects keep these two, and share them until their first change: the smaller an object, the faster it moves.
const PLAIN_POSE = {
  scaleX: 1,
  scaleY: 1,
  rotation: 0,
  skewX: 0,
  skewY: 0,
  anchorOffsetX: 0,
  anchorOffsetY: 0,
  shiftX: 0,
  shiftY: 0,
  zoom: 1,
  stretchX: 1,
  stretchY: 1,
};
const NATURAL_SIZES = {
  explicitWidth: Number.NaN,
  explicitHeight: Number.NaN,
  layoutWidth: Number.NaN,
  layoutHeight: Number.NaN,
};

/**
 * Anything that can sit in the display tree. It wraps a node of the renderer, but keeps its own geometry, so that
 * coordinates and hits are right at once and without drawing. Angles are degrees, clockwise.
 */
export class DisplayObject extends LayoutElement {
  // Moving is what happens most. It reads only these two, which come first to lie close together in memory.
  #position: ObservablePoint;
  /** The parent, if it arranges its children by where they are and so must hear when they move. */
  #arranger: Container | null = null;

  name = "";
  /** When set, touches hit this local area instead of what the object itself draws. */
  hitArea: RectangleLike | null = null;
  /** When set, touches pass through the transparent pixels of this object's pictures, and through its empty space. */
  exactHit = false;
  /** The order that the parent's `sortChildren` goes by. */
  zIndex = 0;

  #parent: Container | null = null;
  /** The node that draws. */
  #content: PixiContainer;
  /** The node that is placed in the parent: the content itself, until effects put a frame around it. */
  #node: PixiContainer;
  #effects: Effects | null = null;
  #stage: Stage | null = null;
  #pose = PLAIN_POSE;
  #sizes = NATURAL_SIZES;
  #touchEnabled: boolean | undefined;
  #visible = true;
  /** Kept rather than worked out: every animation asks on every tick. */
  #visibleOnStage = false;
  #blendMode: BlendMode = "normal";
  /** The object that this one is the mask of. */
  #masked: DisplayObject | null = null;
  #releases: (() => void)[] | null = null;
  #disposed = false;
  /** Set on a pooled object: answers whether its pool takes it back. */
  #returnToPool: (() => boolean) | null = null;

  constructor(content: PixiContainer = new PixiContainer()) {
    super();
    this.#content = content;
    this.#node = content;
    this.#position = content.position;
    liveCounts.displayObjects++;
  }

  get parent(): Container | null {
    return this.#parent;
  }

  get stage(): Stage | null {
    return this.#stage;
  }

  /**
   * Whether this object can be the target of a touch. A touch on one that cannot goes to a parent that can. Unless
   * set, it holds while something listens for a tap or a press on it, so decorations never get in the way.
   */
  get touchEnabled(): boolean {
    return this.#touchEnabled ?? (this.hasListener("tap") || this.hasListener("touchBegin"));
  }

  set touchEnabled(enabled: boolean) {
    this.#touchEnabled = enabled;
  }

  /** Whether a tap does something here: a mouse then shows a hand. */
  get answersTap(): boolean {
    return this.hasListener("tap");
  }

  get x(): number {
    return this.#position.x;
  }

  set x(value: number) {
    if (this.#arranger) this.#moveInLayout(value, this.y);
    else this.#position.x = value;
  }

  get y(): number {
    return this.#position.y;
  }

  set y(value: number) {
    if (this.#arranger) this.#moveInLayout(this.x, value);
    else this.#position.y = value;
  }

  /** Negative mirrors. */
  get scaleX(): number {
    return this.#pose.scaleX;
  }

  set scaleX(value: number) {
    if (value === this.#pose.scaleX) return;
    this.#ownPose().scaleX = value;
    this.#applyScale();
    this.invalidateSize();
  }

  get scaleY(): number {
    return this.#pose.scaleY;
  }

  set scaleY(value: number) {
    if (value === this.#pose.scaleY) return;
    this.#ownPose().scaleY = value;
    this.#applyScale();
    this.invalidateSize();
  }

  get rotation(): number {
    return this.#pose.rotation;
  }

  set rotation(degrees: number) {
    this.#ownPose().rotation = degrees;
    this.#node.rotation = degrees * RADIANS_PER_DEGREE;
  }

  /** Turns the vertical axis only: positive leans the top to the right. */
  get skewX(): number {
    return this.#pose.skewX;
  }

  set skewX(degrees: number) {
    this.#ownPose().skewX = degrees;
    this.#node.skew.x = -degrees * RADIANS_PER_DEGREE;
  }

  /** Turns the horizontal axis only: 180 mirrors left and right. */
  get skewY(): number {
    return this.#pose.skewY;
  }

  set skewY(degrees: number) {
    this.#ownPose().skewY = degrees;
    this.#node.skew.y = degrees * RADIANS_PER_DEGREE;
  }

  /** The local point that sits at (`x`, `y`), and about which the object turns and scales. */
  get anchorOffsetX(): number {
    return this.#pose.anchorOffsetX;
  }

  set anchorOffsetX(value: number) {
    if (value === this.#pose.anchorOffsetX) return;
    this.#ownPose().anchorOffsetX = value;
    this.#applyAnchor();
    this.invalidateSize();
  }

  get anchorOffsetY(): number {
    return this.#pose.anchorOffsetY;
  }

  set anchorOffsetY(value: number) {
    if (value === this.#pose.anchorOffsetY) return;
    this.#ownPose().anchorOffsetY = value;
    this.#applyAnchor();
    this.invalidateSize();
  }

  /** Moves the picture alone, for flourishes: layout, bounds and touches stay where they are. */
  get shiftX(): number {
    return this.#pose.shiftX;
  }

  set shiftX(value: number) {
    this.#setPose("shiftX", value);
  }

  get shiftY(): number {
    return this.#pose.shiftY;
  }

  set shiftY(value: number) {
    this.#setPose("shiftY", value);
  }

  /** Scales the picture alone, about its middle. Unlike `scaleX` and `scaleY` it moves no neighbours. */
  get zoom(): number {
    return this.#pose.zoom;
  }

  set zoom(value: number) {
    this.#setPose("zoom", Math.max(value, MIN_ZOOM));
  }

  /** Before scaling: what a layout gave it, else what was set, else the content's. Set NaN to follow the content. */
  get width(): number {
    this.#parent?.settleLayout();
    return Number.isNaN(this.#sizes.layoutWidth) ? this.preferredWidth() : this.#sizes.layoutWidth;
  }

  set width(value: number) {
    if (Object.is(value, this.#sizes.explicitWidth)) return;
    this.#ownSizes().explicitWidth = value;
    this.explicitSizeChanged();
    this.invalidateSize();
  }

  get height(): number {
    this.#parent?.settleLayout();
    return Number.isNaN(this.#sizes.layoutHeight) ? this.preferredHeight(this.width) : this.#sizes.layoutHeight;
  }

  set height(value: number) {
    if (Object.is(value, this.#sizes.explicitHeight)) return;
    this.#ownSizes().explicitHeight = value;
    this.explicitSizeChanged();
    this.invalidateSize();
  }

  /** The width that was set, or NaN. */
  get explicitWidth(): number {
    return this.#sizes.explicitWidth;
  }

  get explicitHeight(): number {
    return this.#sizes.explicitHeight;
  }

  /** The width to fill: what a layout gave, else what was set, else NaN. */
  get assignedWidth(): number {
    return Number.isNaN(this.#sizes.layoutWidth) ? this.#sizes.explicitWidth : this.#sizes.layoutWidth;
  }

  get assignedHeight(): number {
    return Number.isNaN(this.#sizes.layoutHeight) ? this.#sizes.explicitHeight : this.#sizes.layoutHeight;
  }

  get alpha(): number {
    return this.#node.alpha;
  }

  set alpha(value: number) {
    this.#node.alpha = value;
  }

  get visible(): boolean {
    return this.#visible;
  }

  set visible(value: boolean) {
    if (value === this.#visible) return;
    this.#visible = value;
    this.#node.visible = value;
    this.syncSight();
    this.invalidateSize();
  }

  /** Whether this object is on the stage, and it and all its parents are visible. */
  get visibleOnStage(): boolean {
    return this.#visibleOnStage;
  }

  /** Multiplies the colours of this object and its children. Unlike a filter it costs no draw call. */
  get tint(): number {
    return this.#node.tint;
  }

  set tint(color: number) {
    this.#node.tint = color;
  }

  get blendMode(): BlendMode {
    return this.#blendMode;
  }

  set blendMode(mode: BlendMode) {
    this.#blendMode = mode;
    this.#node.blendMode = mode === "normal" ? "inherit" : mode;
    this.#effects?.setBlendMode(mode);
  }

  get filters(): readonly Filter[] {
    return this.#effects?.filters ?? NO_FILTERS;
  }

  set filters(filters: readonly Filter[] | null) {
    if (this.#effects || filters?.length) this.#ensureEffects().setFilters(filters ?? NO_FILTERS);
  }

  /**
   * Shows, and lets be touched, only what the mask covers: a shape's outline, a picture's or text's opacity, or a local
   * rectangle. A mask object is not drawn itself and masks one object at a time. It lies where it is in the display
   * tree; without a parent it lies in this object's own coordinates, and is disposed with it.
   */
  get mask(): DisplayObject | Rectangle | null {
    return this.#effects?.mask ?? null;
  }

  set mask(mask: DisplayObject | Rectangle | null) {
    const previous = this.mask;
    if (!previous && !mask) return;
    if (previous instanceof DisplayObject) previous.#masked = null;
    if (mask instanceof DisplayObject) {
      if (mask.#masked) mask.#masked.mask = null;
      mask.#masked = this;
    }
    this.#ensureEffects().setMask(mask);
    if (previous instanceof DisplayObject) previous.syncStage();
    if (mask instanceof DisplayObject) mask.syncStage();
  }

  /** Clips to this local area and shifts it to the object's origin. Assign it again after changing it. */
  get scrollRect(): Rectangle | null {
    return this.#effects?.scrollRect ?? null;
  }

  set scrollRect(area: RectangleLike | null) {
    if (!this.#effects && !area) return;
    this.#ensureEffects().setScrollRect(area);
    this.#applyAnchor();
  }

  get disposed(): boolean {
    return this.#disposed;
  }

  /** @internal */
  get renderNode(): PixiContainer {
    return this.#node;
  }

  /** @internal */
  get renderContent(): PixiContainer {
    return this.#content;
  }

  /** Assigns several properties at once. */
  set<Key extends keyof this>(props: Pick<this, Key> | Partial<this>): this {
    return Object.assign(this, props);
  }

  /** The width that it takes unless a layout gives it another. */
  preferredWidth(): number {
    const width = Number.isNaN(this.#sizes.explicitWidth) ? this.measureWidth() : this.#sizes.explicitWidth;
    return clamp(width, this.minWidth ?? 0, this.maxWidth ?? width);
  }

  /** The height that it takes at the given width unless a layout gives it another. */
  preferredHeight(width: number): number {
    const height = Number.isNaN(this.#sizes.explicitHeight) ? this.measureHeight(width) : this.#sizes.explicitHeight;
    return clamp(height, this.minHeight ?? 0, this.maxHeight ?? height);
  }

  /** For layouts: gives the object a size that wins over its own; NaN leaves an axis to the object. */
  setLayoutSize(width: number, height: number): void {
    if (Object.is(width, this.#sizes.layoutWidth) && Object.is(height, this.#sizes.layoutHeight)) return;
    this.#ownSizes().layoutWidth = width;
    this.#ownSizes().layoutHeight = height;
    this.explicitSizeChanged();
  }

  invalidateSize(): void {
    this.#parent?.childChanged();
  }

  removeFromParent(): void {
    this.#parent?.removeChild(this);
  }

  localToGlobal(x = 0, y = 0): Point {
    const { x: stageX, y: stageY } = this.#globalMatrix().apply({ x, y });
    return new Point(stageX, stageY);
  }

  globalToLocal(stageX = 0, stageY = 0): Point {
    const { x, y } = this.#globalMatrix().applyInverse({ x: stageX, y: stageY });
    return new Point(x, y);
  }

  /** The local area that the object takes up. */
  getBounds(): Rectangle {
    const bounds = this.scrollRect?.clone() ?? this.contentBounds();
    if (!this.scrollRect && bounds.isEmpty) bounds.setTo(0, 0, this.width, this.height);
    return bounds;
  }

  /** The upright box around the object, or around a local area of it, in stage coordinates. */
  getStageBounds(area = this.getBounds()): Rectangle {
    return boundsThrough(this.#globalMatrix(), area);
  }

  /** The upright box around the object, in its parent's coordinates. */
  getBoundsInParent(): Rectangle {
    return boundsThrough(this.#localMatrix(), this.getBounds());
  }

  /** Whether a stage point lies in the object's bounds or, if `exact`, on something that it shows. */
  hitTest(stageX: number, stageY: number, exact = false): boolean {
    const { x, y } = this.globalToLocal(stageX, stageY);
    return exact ? this.#unclipped(x, y) && this.findHit(x, y) !== null : this.getBounds().contains(x, y);
  }

  /** Sends a tap to the middle of this object, through capture and bubbling, whatever covers it. */
  dispatchTap(): void {
    const { x, y, width, height } = this.getStageBounds();
    dispatchTouch("tap", this, { stageX: x + width / 2, stageY: y + height / 2 });
  }

  /** Ties something to this object's life: `release` runs on disposal, or at once if that is past. */
  own(release: () => void): void {
    if (this.#disposed) {
      release();
      return;
    }
    this.#releases ??= [];
    this.#releases.push(release);
  }

  /** Ends the object for good, with all that it owns. Disposing twice does nothing. */
  dispose(): void {
    if (this.#disposed) return;
    this.#disposed = true;
    for (const release of this.#releases?.reverse() ?? []) guarded(release);
    this.#releases = null;
    guarded(() => this.emit("DISPOSE"));
    this.removeFromParent();
    Tween.removeTweens(this);
    if (this.#returnToPool?.()) return;
    this.disposeContent();
    this.#disposeEffects();
    this.removeAllListeners();
    liveCounts.displayObjects--;
  }

  /**
   * For pools, on a new object. From now on `dispose` ends one use: it drops the listeners, tweens and releases that
   * came after construction and asks `takeBack`. An object that is taken keeps its children and waits for `reuse`.
   */
  makeReusable(takeBack: () => boolean): void {
    const dropLaterListeners = this.listenerCheckpoint();
    const lifelongReleases = this.#releases ?? [];
    this.#releases = null;
    this.#returnToPool = () => {
      dropLaterListeners();
      if (takeBack()) return true;
      for (const release of lifelongReleases.reverse()) guarded(release);
      return false;
    };
  }

  /** For pools: begins the next use of an object that was taken back. */
  reuse(): void {
    this.#disposed = false;
  }

  /** @internal What a point in the parent's coordinates hits in this object. */
  hitFromParent(parentX: number, parentY: number): DisplayObject | null {
    if (!this.#visible || this.#masked) return null;
    const { x, y } = this.#isOnlyMoved
      ? { x: parentX - this.#position.x, y: parentY - this.#position.y }
      : this.#localMatrix().applyInverse({ x: parentX, y: parentY });
    return Number.isFinite(x + y) && this.#unclipped(x, y) ? this.findHit(x, y) : null;
  }

  /** @internal */
  setParentContainer(parent: Container | null): void {
    this.#parent = parent;
    this.#arranger = parent?.childMoved ? parent : null;
    if (!parent && !this.#disposed) this.setLayoutSize(Number.NaN, Number.NaN);
    if (!parent && this.#masked) this.#masked.#effects?.refreshMask();
  }

  /**
   * @internal Brings `stage` in line with the parent's, and tells the listeners. They may move anything, this object
   * included, so each object looks at the tree as it is when its turn comes.
   */
  syncStage(stage: Stage | null = (this.#parent ?? this.#masked)?.stage ?? null): void {
    const isNew = stage !== this.#stage;
    this.#stage = stage;
    this.syncSight();
    if (!isNew) return;
    this.stageChanged();
    this.#looseMask()?.syncStage();
    guarded(() => this.emit(stage ? "addedToStage" : "removedFromStage"));
  }

  /** @internal Brings `visibleOnStage` in line with the parent's. */
  syncSight(): void {
    const inSight = this.#stage !== null && this.#visible && (this.#parent?.visibleOnStage ?? true);
    if (inSight === this.#visibleOnStage) return;
    this.#visibleOnStage = inSight;
    this.sightChanged();
  }

  /** The local area of what the object draws. */
  protected contentBounds(): Rectangle {
    return new Rectangle();
  }

  /** Whether a local point lies on the object itself, its children aside. */
  protected containsLocalPoint(x: number, y: number): boolean {
    return this.contentBounds().contains(x, y);
  }

  /** The touchable descendant at a local point; else this object, if anything of it is there. */
  protected findHit(x: number, y: number): DisplayObject | null {
    const hit = this.hitArea ? Rectangle.from(this.hitArea).contains(x, y) : this.containsLocalPoint(x, y);
    return hit ? this : null;
  }

  /** Whether this object or a parent asks for `exactHit`. */
  protected hitsExactly(): boolean {
    const parent: DisplayObject | null = this.#parent;
    return this.exactHit || (parent?.hitsExactly() ?? false);
  }

  /** The width of the content, whatever size the object has been assigned. */
  protected measureWidth(): number {
    return this.contentBounds().width;
  }

  /** The height of the content, were it that wide. */
  protected measureHeight(_width: number): number {
    return this.contentBounds().height;
  }

  /** Called when code or a layout has changed `assignedWidth` or `assignedHeight`. */
  protected explicitSizeChanged(): void {}

  /** Called when `stage` has changed, before the listeners hear of it. */
  protected stageChanged(): void {}

  /** For engine classes: called when `visibleOnStage` has changed. It must leave the tree as it is. */
  protected sightChanged(): void {}

  /** Called once by `dispose`, for an engine class to free what it draws. */
  protected disposeContent(): void {}

  /** Scales the drawing node alone, which is how a picture fills a size; local coordinates stay as they are. */
  protected stretchContent(x: number, y: number): void {
    if (x === this.#pose.stretchX && y === this.#pose.stretchY) return;
    this.#ownPose().stretchX = x;
    this.#ownPose().stretchY = y;
    this.#applyScale();
    this.#applyAnchor();
  }

  /** Draws with another kind of node from now on. */
  protected replaceContent(content: PixiContainer): void {
    const previous = this.#content;
    this.#content = content;
    if (this.#effects) this.#effects.replaceContent(content);
    else this.#replaceNode(content);
    this.#applyScale();
    if (this.#masked) this.#masked.#effects?.refreshMask();
    previous.destroy();
  }

  #ensureEffects(): Effects {
    if (this.#effects) return this.#effects;
    const frame = new PixiContainer();
    this.#effects = new Effects(frame, this.#blendMode);
    this.#replaceNode(frame);
    this.#effects.replaceContent(this.#content);
    this.#applyScale();
    if (this.#masked) this.#masked.#effects?.refreshMask();
    return this.#effects;
  }

  /** The mask, if it has no place of its own in the tree. */
  #looseMask(): DisplayObject | null {
    const mask = this.#effects?.mask;
    return mask instanceof DisplayObject && !mask.#parent ? mask : null;
  }

  #disposeEffects(): void {
    this.#looseMask()?.dispose();
    if (this.#masked) this.#masked.mask = null;
    this.mask = null;
    this.#effects?.dispose();
  }

  /** Hands the place in the tree and everything placed or inherited over to another node. */
  #replaceNode(node: PixiContainer): void {
    const previous = this.#node;
    const { position, rotation, skew, alpha, visible, tint, blendMode, parent } = previous;
    Object.assign(node, { position, rotation, skew, alpha, visible, tint, blendMode });
    parent?.addChildAt(node, parent.getChildIndex(previous));
    previous.removeFromParent();
    previous.updateTransform({ x: 0, y: 0, rotation: 0, skewX: 0, skewY: 0, pivotX: 0, pivotY: 0 });
    Object.assign(previous, { alpha: 1, visible: true, tint: 0xffffff, blendMode: "inherit" });
    this.#node = node;
    this.#position = node.position;
    this.#applyAnchor();
  }

  #ownPose(): typeof PLAIN_POSE {
    if (this.#pose === PLAIN_POSE) this.#pose = { ...PLAIN_POSE };
    return this.#pose;
  }

  #ownSizes(): typeof NATURAL_SIZES {
    if (this.#sizes === NATURAL_SIZES) this.#sizes = { ...NATURAL_SIZES };
    return this.#sizes;
  }

  #moveInLayout(x: number, y: number): void {
    if (x === this.x && y === this.y) return;
    this.#position.set(x, y);
    this.#arranger?.childMoved?.(this);
  }

  #setPose(key: "shiftX" | "shiftY" | "zoom", value: number): void {
    this.#ownPose()[key] = value;
    this.#applyScale();
    this.#applyAnchor();
  }

  #applyScale(): void {
    const scaleX = this.#pose.scaleX * this.zoom;
    const scaleY = this.#pose.scaleY * this.zoom;
    if (this.#effects) {
      this.#node.scale.set(scaleX, scaleY);
      this.#content.scale.set(this.#pose.stretchX, this.#pose.stretchY);
    } else {
      this.#node.scale.set(scaleX * this.#pose.stretchX, scaleY * this.#pose.stretchY);
    }
  }

  #applyAnchor(): void {
    const scroll = this.#effects?.scrollRect;
    let x = this.#pose.anchorOffsetX + (scroll?.x ?? 0) - this.shiftX;
    let y = this.#pose.anchorOffsetY + (scroll?.y ?? 0) - this.shiftY;
    if (this.zoom !== 1) {
      const bounds = this.getBounds();
      x = zoomedPivot(x, bounds.x + bounds.width / 2, this.zoom);
      y = zoomedPivot(y, bounds.y + bounds.height / 2, this.zoom);
    }
    if (this.#effects) this.#node.pivot.set(x, y);
    else this.#node.pivot.set(x / (this.#pose.stretchX || 1), y / (this.#pose.stretchY || 1));
  }

  /** A touch asks everything on show, and little of that is turned or scaled. */
  get #isOnlyMoved(): boolean {
    return this.#pose === PLAIN_POSE && !this.#effects;
  }

  #localMatrix(): Matrix {
    if (this.#isOnlyMoved) return new Matrix(1, 0, 0, 1, this.#position.x, this.#position.y);
    const horizontal = (this.#pose.rotation + this.#pose.skewY) * RADIANS_PER_DEGREE;
    const vertical = (this.#pose.rotation + this.#pose.skewX) * RADIANS_PER_DEGREE;
    const a = Math.cos(horizontal) * this.#pose.scaleX;
    const b = Math.sin(horizontal) * this.#pose.scaleX;
    const c = -Math.sin(vertical) * this.#pose.scaleY;
    const d = Math.cos(vertical) * this.#pose.scaleY;
    const scroll = this.#effects?.scrollRect;
    const pivotX = this.#pose.anchorOffsetX + (scroll?.x ?? 0);
    const pivotY = this.#pose.anchorOffsetY + (scroll?.y ?? 0);
    return new Matrix(
      a,
      b,
      c,
      d,
      this.#position.x - a * pivotX - c * pivotY,
      this.#position.y - b * pivotX - d * pivotY,
    );
  }

  #globalMatrix(): Matrix {
    const space = this.#parent ?? this.#masked;
    if (!space) return this.#localMatrix();
    const matrix = space.#globalMatrix();
    if (!this.#isOnlyMoved) return matrix.append(this.#localMatrix());
    const { x, y } = this.#position;
    matrix.tx += x * matrix.a + y * matrix.c;
    matrix.ty += x * matrix.b + y * matrix.d;
    return matrix;
  }

  #unclipped(x: number, y: number): boolean {
    if (!this.#effects) return true;
    const { scrollRect, mask } = this.#effects;
    if (scrollRect && !scrollRect.contains(x, y)) return false;
    if (!(mask instanceof DisplayObject)) return mask?.contains(x, y) ?? true;
    const point = this.localToGlobal(x, y);
    return mask.hitTest(point.x, point.y, true);
  }
}

function boundsThrough(matrix: Matrix, area: Rectangle): Rectangle {
  return Rectangle.around(area.corners.map((corner) => matrix.apply(corner)));
}

/** The pivot with which a zoomed picture keeps its middle in place. */
function zoomedPivot(pivot: number, middle: number, zoom: number): number {
  return middle + (pivot - middle) / zoom;
}
