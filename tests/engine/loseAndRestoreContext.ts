/**
 * Takes the WebGL context of a canvas away and gives it back, through the extension made for that.
 * It waits for each event plus 50 milliseconds, so that other listeners have acted before the next
 * step.
 */
export async function loseAndRestoreContext(canvas: HTMLCanvasElement): Promise<void> {
  const next = (type: string) => new Promise((resolve) => canvas.addEventListener(type, () => setTimeout(resolve, 50)));
  const control = canvas.getContext("webgl2")?.getExtension("WEBGL_lose_context");
  control?.loseContext();
  await next("webglcontextlost");
  control?.restoreContext();
  await next("webglcontextrestored");
}
