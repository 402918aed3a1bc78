import { TouchInput } from "../touch/TouchInput";
import { Container } from "./Container";
import type { DisplayObject } from "./DisplayObject";
import { Rectangle } from "./Rectangle";
import type { Texture } from "./Texture";

export const DESIGN_WIDTH = 540;
export const DESIGN_HEIGHT = 960;

/** What a stage is drawn on. */
export interface StageSurface {
  /** The positioned element that the canvas fills; page elements laid over the stage belong in it. */
  readonly element: HTMLElement;
  readonly canvas: HTMLCanvasElement;
  /** CSS pixels to a design pixel. */
  readonly cssScale: number;
  /** Canvas pixels to a design pixel: the resolution at which text is sharp. */
  readonly resolution: number;
  /** How many draw calls the last picture took. */
  readonly drawCalls: number;
  /** Whether the frame loop draws. Logic ticks either way. */
  autoDraw: boolean;
  /** Leaves this much of the stage's height to others, on top of the design's own. */
  reserveHeight(height: number): void;
  /** Draws a picture now. */
  draw(): void;
  /** Hands a texture's image to the GPU in steps. Its first drawing would otherwise have to wait for the whole. */
  upload(texture: Texture): Generator<void>;
}

/** The root of the display tree, in design pixels. `createStage` puts one on a page; a bare one runs anywhere. */
export class Stage extends Container {
  /** The way in for all touches, real or made by code. */
  readonly touches: TouchInput = new TouchInput(this);
  /** Null on a bare stage. */
  surface: StageSurface | null = null;
  /** The most pictures drawn in a second. Logic always ticks at 60 Hz. */
  frameRate = 60;

  #stageWidth: number;
  #stageHeight: number;

  constructor(stageWidth = DESIGN_WIDTH, stageHeight = DESIGN_HEIGHT) {
    super();
    this.#stageWidth = stageWidth;
    this.#stageHeight = stageHeight;
    this.touchEnabled = true;
    this.syncStage(this);
  }

  get stageWidth(): number {
    return this.#stageWidth;
  }

  get stageHeight(): number {
    return this.#stageHeight;
  }

  /** Emits `resize` if the size is new. */
  resizeTo(stageWidth: number, stageHeight: number): void {
    if (stageWidth === this.#stageWidth && stageHeight === this.#stageHeight) return;
    this.#stageWidth = stageWidth;
    this.#stageHeight = stageHeight;
    this.emit("resize");
  }

  /** The object that a touch at this point would go to: the stage itself where there is no other. */
  touchTargetAt(stageX: number, stageY: number): DisplayObject {
    if (!this.contentBounds().contains(stageX, stageY)) return this;
    return this.findHit(stageX, stageY) ?? this;
  }

  protected override contentBounds(): Rectangle {
    return new Rectangle(0, 0, this.#stageWidth, this.#stageHeight);
  }
}
