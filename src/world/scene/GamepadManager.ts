import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GConfig } from "@/core/GConfig";
import { StageManager } from "@/core/StageManager";
import { singleton } from "@/core/utils/singleton";
import { anchorAtCentre, Bitmap, Container, type PointerTouch, resources, type Stage, type Texture } from "@/engine";
import { mapEffectImage } from "../effects/mapArt";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The joystick has appeared: from now on it has a direction. */
    JOYSTICK_SHOWN: [];
  }
}

/** A joystick that appears where a drag began and leans towards the finger. The map's controller follows its direction. */
export class GamepadManager extends Container {
  /** While false, no drag starts it. */
  enabled = true;
  private readonly _bgBmp = this.addChild(new Bitmap());
  private readonly _btnBmp = this.addChild(new Bitmap());
  private _stage: Stage | undefined;
  /** Where the drag began, and of which finger: another is free to cast skills meanwhile. */
  private drag: { x: number; y: number; touchId: number } | undefined;
  private finger = { x: 0, y: 0 };

  static get instance(): GamepadManager {
    return singleton(GamepadManager);
  }

  /** The angle in radians from the centre to the finger, while the joystick shows. */
  get direction(): number | undefined {
    return this.parent ? Math.atan2(this.finger.y - this.y, this.finger.x - this.x) : undefined;
  }

  /** Switches it on or off for a map. Its art loads when it is first wanted. */
  async offer(wanted: boolean): Promise<void> {
    this.enabled = wanted;
    if (!wanted) return;
    const load = (name: string) => resources.loadTexture(mapEffectImage(name));
    this.init(StageManager.stage, ...(await Promise.all([load("gamepad_knob"), load("gamepad_bg")])));
  }

  init(stage: Stage, knob: Texture, background: Texture): void {
    if (this._stage) return;
    this._stage = stage;
    showCentred(this._bgBmp, background);
    showCentred(this._btnBmp, knob);
    stage.on("touchBegin", this.onTouchBegin, this);
    stage.on("touchMove", this.onTouchMove, this);
    stage.on("touchEnd", this.onTouchEnd, this);
  }

  /** A drag over a panel scrolls that, and steers nobody. */
  private onTouchBegin({ stageX, stageY, target, touchId }: PointerTouch): void {
    const isOnMap = target === this._stage || App.layer.sceneLayer.contains(target);
    if (!this.parent && this.enabled && isOnMap) this.drag = { x: stageX, y: stageY, touchId };
  }

  private onTouchMove({ stageX, stageY, touchId }: PointerTouch): void {
    if (touchId !== this.drag?.touchId) return;
    this.finger = { x: stageX, y: stageY };
    const { x, y } = this.drag;
    if (this.parent || !this.enabled) return;
    if (Math.max(Math.abs(stageX - x), Math.abs(stageY - y)) < GConfig.GAMEPAD_START_DIS) return;
    this._stage?.addChild(this.set({ x, y }));
    App.enterFrame.registeEnterFrame(this.lean, this);
    DispatcherManager.dispatch(GEvent.JOYSTICK_SHOWN);
  }

  private onTouchEnd({ touchId }: PointerTouch): void {
    if (touchId !== this.drag?.touchId) return;
    this.drag = undefined;
    App.enterFrame.unRegisteEnterFrame(this.lean, this);
    this.removeFromParent();
  }

  private lean(): void {
    const angle = this.direction ?? 0;
    const radius = this._btnBmp.width / 2;
    this._btnBmp.set({ x: radius * Math.cos(angle), y: radius * Math.sin(angle) });
  }
}

function showCentred(bitmap: Bitmap, texture: Texture): void {
  bitmap.set({ texture, ...anchorAtCentre(texture) });
}
