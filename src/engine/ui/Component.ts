import { Container } from "../display/Container";
import type { DisplayObject } from "../display/DisplayObject";
import { guarded } from "../events/guarded";
import { inheritPlacement } from "../skin/inheritPlacement";
import type { NoParts, Skin, SkinInstance } from "../skin/skin";
import { StateStack } from "../skin/states";
import type { PointerTouch } from "../touch/PointerTouch";
import { Group } from "./Group";
import type { Size } from "./layout/Layout";

declare module "@/engine/events/DisplayEvents" {
  interface DisplayEvents {
    /** A disabled component was tapped: the moment to say what it waits for. */
    refused: [];
  }
}

const SWALLOWING = { capture: true, priority: Number.POSITIVE_INFINITY };

/**
 * A group that wears a skin. The skin is built by the constructor, so `parts` can be used from field initialisers
 * on. No hook runs from a constructor: `childrenCreated` comes when the component first joins the stage.
 */
export class Component<P extends object = NoParts> extends Group {
  private worn: { skin: Skin<P>; instance: SkinInstance<P>; states: StateStack } | undefined;
  private stateName = "";
  private isEnabled = true;
  private isCreated = false;

  constructor(skin?: Skin<P>) {
    super();
    this.touchEnabled = true;
    if (skin) this.#wear(skin);
  }

  get parts(): P {
    // Without a skin, `P` is the empty default.
    return this.worn?.instance.parts ?? ({} as P);
  }

  get skin(): Skin<P> | undefined {
    return this.worn?.skin;
  }

  /** Swaps the skin. The old parts are disposed; `skinChanged` is the place to fill the new ones. */
  set skin(skin: Skin<P>) {
    if (skin === this.skin) return;
    this.#wear(skin);
    this.invalidateState();
    this.skinChanged();
  }

  /** The skin state chosen by the view; "" for none. */
  get currentState(): string {
    return this.stateName;
  }

  set currentState(name: string) {
    this.stateName = name;
    this.invalidateState();
  }

  override get answersTap(): boolean {
    return this.enabled && super.answersTap;
  }

  /** A disabled component shows its "disabled" state, and emits `refused` in place of `tap`. */
  get enabled(): boolean {
    return this.isEnabled;
  }

  set enabled(enabled: boolean) {
    if (enabled === this.isEnabled) return;
    this.isEnabled = enabled;
    if (enabled) this.off("tap", swallow, this, SWALLOWING);
    else this.on("tap", swallow, this, SWALLOWING);
    this.invalidateState();
  }

  /** Whether `childrenCreated` has been reached. */
  get created(): boolean {
    return this.isCreated;
  }

  /** Runs `childrenCreated` now unless it has run, that of the components within first. */
  ensureCreated(): void {
    if (this.isCreated || this.disposed) return;
    createWithin(this);
    // A child's hook may have got here first, or closed the view.
    if (this.isCreated || this.disposed) return;
    this.isCreated = true;
    this.childrenCreated();
    this.afterCreation();
  }

  /** Brings the skin into line with `activeStates`. */
  invalidateState(): void {
    this.worn?.states.show(this.activeStates());
  }

  /** Hook: runs once, when the component first joins the stage. */
  protected childrenCreated(): void {}

  /** Hook for base classes: runs after every subclass's `childrenCreated`. */
  protected afterCreation(): void {}

  /** Hook: another skin has been put on. */
  protected skinChanged(): void {}

  /** The skin states that apply now; later ones win. */
  protected activeStates(): string[] {
    return this.enabled ? [this.stateName] : [this.stateName, "disabled"];
  }

  protected override stageChanged(): void {
    super.stageChanged();
    if (this.stage && !this.isCreated) guarded(() => this.ensureCreated());
  }

  protected get skinRoot(): DisplayObject | undefined {
    return this.worn?.instance.root;
  }

  protected override measureContentWidth(): number {
    return this.skinRoot?.preferredWidth() ?? super.measureContentWidth();
  }

  protected override measureContentHeight(width: number): number {
    return this.skinRoot?.preferredHeight(width) ?? super.measureContentHeight(width);
  }

  protected override arrangeContent(size: Size): Size {
    this.skinRoot?.setLayoutSize(size.width, size.height);
    return super.arrangeContent(size);
  }

  #wear(skin: Skin<P>): void {
    const oldRoot = this.worn?.instance.root;
    const instance = skin.build();
    this.worn = { skin, instance, states: new StateStack(instance.states) };
    inheritPlacement(this, instance.root, oldRoot);
    oldRoot?.dispose();
    instance.root.includeInLayout = false;
    super.addChildAt(instance.root, 0);
  }
}

function swallow(this: Component, touch: PointerTouch): void {
  touch.stopImmediatePropagation();
  this.emit("refused");
}

function createWithin(container: Container): void {
  for (const child of [...container.children]) {
    if (child instanceof Component) child.ensureCreated();
    else if (child instanceof Container) createWithin(child);
  }
}
