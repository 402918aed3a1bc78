import { Stage } from "../display/Stage";
import { listenToPointer } from "../touch/listenToPointer";
import { CanvasSurface } from "./CanvasSurface";
import { runFrameLoop } from "./runFrameLoop";

/** What a window wider than the stage shows on either side: ink blue with a faint gold lattice. */
const BACKDROP_STYLE = `
  position: absolute; inset: 0; overflow: hidden; display: flex; align-items: center; justify-content: center;
  touch-action: none; -webkit-user-select: none; user-select: none;
  background:
    radial-gradient(ellipse at center, transparent 25%, #04060dee 100%),
    repeating-linear-gradient(45deg, #d9b8680f 0 1px, transparent 1px 34px),
    repeating-linear-gradient(-45deg, #d9b8680f 0 1px, transparent 1px 34px),
    #17233f`;
const COLUMN_STYLE = `
  position: relative; flex: none; overflow: hidden;
  box-shadow: 0 0 0 1px #d9b86899, 0 0 0 5px #0b1020, 0 0 0 6px #d9b86840, 0 0 60px 10px #000a`;

/**
 * Puts a running stage on the page. It fills `parent` if that is positioned, and the window otherwise, and follows
 * every change of size or pixel density.
 */
export async function createStage(parent: HTMLElement): Promise<Stage> {
  const stage = new Stage();
  const surface = await CanvasSurface.create(stage);
  stage.surface = surface;

  const backdrop = document.createElement("div");
  backdrop.style.cssText = BACKDROP_STYLE;
  surface.element.style.cssText = COLUMN_STYLE;
  backdrop.append(surface.element);
  parent.append(backdrop);

  const fitToBackdrop = () => surface.fit(backdrop.clientWidth, backdrop.clientHeight);
  // Resizing clears the canvas: draw at once, or a blank frame shows.
  const refit = () => {
    fitToBackdrop();
    if (surface.autoDraw) surface.draw();
  };
  const observer = new ResizeObserver(refit);
  observer.observe(backdrop);
  // Zooming changes the pixel density even where the size stays.
  window.addEventListener("resize", refit);
  fitToBackdrop();

  listenToPointer(stage, surface.canvas);
  runFrameLoop(stage, surface);
  stage.own(() => {
    observer.disconnect();
    window.removeEventListener("resize", refit);
    backdrop.remove();
  });
  return stage;
}
