// The renderer takes its pipes once, when it starts, but the classes that need these may load with a later chunk.
import "pixi.js/filters";
import "pixi.js/graphics";
import "pixi.js/sprite-nine-slice";
import "pixi.js/sprite-tiling";
import { WebGLRenderer } from "pixi.js";
import type { Stage, StageSurface } from "../display/Stage";
import type { Texture } from "../display/Texture";
import { AtlasPage } from "../text/AtlasPage";
import { ticker } from "../time/ticker";
import { detectCompressedFormats, installCompressedUploader } from "./compressedTextures";
import { drawQueue } from "./drawQueue";
import { fitStage } from "./fitStage";
import { GlyphRowNode } from "./GlyphRowNode";
import { mendBatchTextures } from "./mendBatchTextures";
import { settleUndrawn } from "./settleUndrawn";
import { uploadInStrips } from "./uploadInStrips";

/** Beyond this, more canvas pixels cost fill rate and show nothing more. */
const MAX_RESOLUTION = 2.5;
const CLEAR_COLOR = 0x0b1020;
const UNDRAWN_MS = 5000;

/** Draws a stage with WebGL on a canvas that it keeps fitted to a host element. */
export class CanvasSurface implements StageSurface {
  readonly element = document.createElement("div");
  readonly canvas: HTMLCanvasElement;
  cssScale = 1;
  drawCalls = 0;
  autoDraw = true;

  readonly #stage: Stage;
  readonly #renderer: WebGLRenderer;
  #drawnAt = 0;
  #hostSize: [width: number, height: number] = [0, 0];
  #reserved = 0;

  private constructor(stage: Stage, renderer: WebGLRenderer) {
    this.#stage = stage;
    this.#renderer = renderer;
    this.canvas = renderer.canvas;
    this.canvas.style.cssText = "display:block;width:100%;height:100%;touch-action:none;user-select:none";
    this.canvas.style.setProperty("-webkit-tap-highlight-color", "transparent");
    this.element.append(this.canvas);
    this.#countDrawCalls(renderer.gl);
    // The renderer resets only sixteen texture units, and would believe that the others still hold their images.
    this.canvas.addEventListener("webglcontextrestored", () => renderer.texture.resetState());
    stage.own(ticker.every(UNDRAWN_MS, () => this.#settleIfUndrawn()));
  }

  static async create(stage: Stage): Promise<CanvasSurface> {
    installCompressedUploader();
    AtlasPage.installUploader();
    GlyphRowNode.installPipe();
    mendBatchTextures();
    const renderer = new WebGLRenderer();
    // On a dense screen the steps of an edge are too small to see, and smoothing them is costly.
    const antialias = devicePixelRatio < 2;
    await renderer.init({ skipExtensionImports: true, background: CLEAR_COLOR, antialias });
    detectCompressedFormats(renderer.gl);
    return new CanvasSurface(stage, renderer);
  }

  get resolution(): number {
    return this.#renderer.resolution;
  }

  /** Sizes the canvas and the stage for a host of this size in CSS pixels. */
  fit(hostWidth: number, hostHeight: number): void {
    this.#hostSize = [hostWidth, hostHeight];
    const { stageWidth, stageHeight, cssScale } = fitStage(hostWidth, hostHeight, this.#reserved);
    this.cssScale = cssScale;
    this.element.style.width = `${stageWidth * cssScale}px`;
    this.element.style.height = `${stageHeight * cssScale}px`;
    this.#renderer.resize(stageWidth, stageHeight, Math.min(cssScale * devicePixelRatio, MAX_RESOLUTION));
    this.#stage.resizeTo(stageWidth, stageHeight);
  }

  reserveHeight(height: number): void {
    this.#reserved = height;
    this.fit(...this.#hostSize);
    // Resizing has cleared the canvas.
    if (this.autoDraw) this.draw();
  }

  /** While the context is lost nothing is drawn; once it is back, the renderer uploads what it needs again. */
  draw(): void {
    if (this.#renderer.context.isLost) return;
    drawQueue.flush();
    this.drawCalls = 0;
    this.#drawnAt = ticker.now;
    this.#renderer.render(this.#stage.renderNode);
  }

  upload(texture: Texture): Generator<void> {
    return uploadInStrips(this.#renderer, texture.renderTexture.source);
  }

  #settleIfUndrawn(): void {
    const { renderGroup } = this.#stage.renderNode;
    if (renderGroup && ticker.now - this.#drawnAt >= UNDRAWN_MS) settleUndrawn(renderGroup);
  }

  #countDrawCalls(gl: WebGLRenderingContext): void {
    const { drawElements, drawArrays } = gl;
    gl.drawElements = (mode, count, type, offset) => {
      this.drawCalls++;
      drawElements.call(gl, mode, count, type, offset);
    };
    gl.drawArrays = (mode, first, count) => {
      this.drawCalls++;
      drawArrays.call(gl, mode, first, count);
    };
  }
}
