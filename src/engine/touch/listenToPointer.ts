/*
 * Turns the canvas's DOM pointer and wheel events into calls on the stage's touch input, after
 * converting client coordinates to stage units. A pointer's moves count as a drag while `isDown`
 * holds for its id; otherwise only a mouse hovers. Nothing here removes the listeners, so a second
 * call for the same canvas would deliver each event twice.
 */
import type { Stage } from "../display/Stage";

const MAIN_BUTTON = 0;
const WHEEL_LINE_HEIGHT = 32;

/** Feeds the canvas's pointer and wheel events to the stage's touch input. */
export function listenToPointer(stage: Stage, canvas: HTMLCanvasElement): void {
  const { touches } = stage;

  function toStage({ clientX, clientY }: MouseEvent): [stageX: number, stageY: number] {
    const box = canvas.getBoundingClientRect();
    // With a 400 px wide box at left 10 and a stage width of 800, clientX 110 gives 100 / 400 *
    // 800 = 200.
    return [
      ((clientX - box.left) / box.width) * stage.stageWidth,
      ((clientY - box.top) / box.height) * stage.stageHeight,
    ];
  }

  function hover(stageX: number, stageY: number): void {
    touches.hover(stageX, stageY);
    canvas.style.cursor = touches.isOverControl ? "pointer" : "";
  }

  canvas.addEventListener("pointerdown", (event) => {
    const [stageX, stageY] = toStage(event);
    if (event.button !== MAIN_BUTTON || touches.isLate(stageX, stageY)) return;
    // Captured, a drag goes on and ends even outside the canvas.
    canvas.setPointerCapture(event.pointerId);
    touches.begin(stageX, stageY, event.pointerId);
  });
  canvas.addEventListener("pointermove", (event) => {
    if (touches.isDown(event.pointerId)) touches.move(...toStage(event), event.pointerId);
    else if (event.pointerType === "mouse") hover(...toStage(event));
  });
  canvas.addEventListener("pointerup", (event) => touches.end(...toStage(event), event.pointerId));
  canvas.addEventListener("pointercancel", (event) => touches.abort(event.pointerId));
  canvas.addEventListener("pointerleave", () => hover(-1, -1));
  canvas.addEventListener("contextmenu", (event) => event.preventDefault());
  // Browsers ignore `preventDefault()` in a passive listener, and the page would scroll along.
  canvas.addEventListener(
    "wheel",
    (event) => {
      event.preventDefault();
      // Line and page deltas both count 32 a unit: three lines become 96.
      const unit = event.deltaMode === WheelEvent.DOM_DELTA_PIXEL ? 1 : WHEEL_LINE_HEIGHT;
      touches.wheel(...toStage(event), event.deltaY * unit, event.deltaX * unit);
    },
    { passive: false },
  );
}
