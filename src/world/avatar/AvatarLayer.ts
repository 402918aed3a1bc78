import { Container, DisplayObject, drawQueue } from "@/engine";
import type { FigureLayer, MapFigure } from "@/widgets/bones/avatarLayerSlot";

/** Something that the layer steps once a tick. */
export interface Stepped {
  /** A member that is disposed leaves the layer by itself. */
  readonly disposed?: boolean;
  update(): void;
}

/**
 * Everything that stands or flies on the map, in map coordinates. From the bottom: effects on the ground, figures by
 * depth, name plates, effects, damage numbers. Its members are stepped also while it is hidden; only the depth order
 * waits for a draw.
 */
export class AvatarLayer extends Container implements FigureLayer {
  readonly _effectBelowLayer = this.addChild(new Container());
  private readonly figureLayer = this.addChild(new Container());
  private readonly nameLayer = this.addChild(new Container());
  private readonly effectLayer = this.addChild(new Container());
  private readonly minorDamageLayer = this.addChild(new Container());
  private readonly damageLayer = this.addChild(new Container());

  private readonly figures = new Set<MapFigure>();
  private readonly effects = new Set<Stepped>();
  private readonly damages = new Set<Stepped>();

  constructor() {
    super();
    this.own(drawQueue.beforeEveryDraw(() => this.sortByDepth()));
  }

  show(): void {
    this.visible = true;
  }

  hide(): void {
    this.visible = false;
  }

  register(figure: MapFigure): void {
    this.figures.add(figure);
    this.figureLayer.addChild(figure);
  }

  unregister(figure: MapFigure): void {
    this.figures.delete(figure);
    this.figureLayer.removeChild(figure);
  }

  addName(plate: DisplayObject): void {
    this.nameLayer.addChild(plate);
  }

  /** For an effect that steps itself. */
  addEffect(effect: DisplayObject, below = false): void {
    const layer = below ? this._effectBelowLayer : this.effectLayer;
    if (effect.parent !== layer) layer.addChild(effect);
  }

  /** Steps an effect and, if it is a display object that has no place yet, shows it. */
  registerEffect(effect: Stepped, below = false): void {
    this.effects.add(effect);
    if (effect instanceof DisplayObject && !effect.parent) this.addEffect(effect, below);
  }

  unregisterEffect(effect: Stepped): void {
    this.effects.delete(effect);
    if (!(effect instanceof DisplayObject)) return;
    this.effectLayer.removeChild(effect);
    this._effectBelowLayer.removeChild(effect);
  }

  /** Numbers with a level lie beneath those without, so that a stream of plain hits never hides a critical one. */
  registerDamage(number: DisplayObject & Stepped, level = 0): void {
    this.damages.add(number);
    (level > 0 ? this.minorDamageLayer : this.damageLayer).addChild(number);
  }

  unregisterDamage(number: DisplayObject & Stepped): void {
    this.damages.delete(number);
    number.removeFromParent();
  }

  update(): void {
    stepAll(this.figures);
    stepAll(this.effects);
    stepAll(this.damages);
  }

  /** Empties the map. Figures belong to their units and only leave; effects and numbers are disposed. */
  clear(): void {
    for (const figure of this.figures) figure.hide();
    const passing = [this._effectBelowLayer, this.effectLayer, this.minorDamageLayer, this.damageLayer];
    for (const layer of passing) layer.disposeChildren();
    for (const members of [this.figures, this.effects, this.damages]) members.clear();
    this.figureLayer.removeChildren();
    this.nameLayer.removeChildren();
  }

  private sortByDepth(): void {
    if (this.visible) this.figureLayer.sortChildren(byDepth);
  }
}

function byDepth(a: DisplayObject, b: DisplayObject): number {
  return a.y - b.y;
}

function stepAll(members: Set<Stepped>): void {
  for (const member of members) {
    if (member.disposed) members.delete(member);
    else member.update();
  }
}
