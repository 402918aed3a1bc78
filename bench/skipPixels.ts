import type { Page } from "@playwright/test";

/**
 * Lets the page issue every drawing command and spares it the pixels, which headless Chromium fills in software, at a
 * few frames a second. The script does the same work either way.
 */
export async function skipPixels(page: Page): Promise<void> {
  await page.addInitScript(() => {
    const { clear } = WebGL2RenderingContext.prototype;
    WebGL2RenderingContext.prototype.clear = function (mask) {
      this.enable(this.RASTERIZER_DISCARD);
      clear.call(this, mask);
    };
  });
}
