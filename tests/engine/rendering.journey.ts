/*
 * Opens the page of rendering cases and asks it for wrong pixels at first, after a lost context
 * and after the window is resized; an empty list each time means that the cases drew as expected.
 * The same page then reports which events a picture in the middle heard. The second test has the
 * page act as a hidden tab and checks its clock and its draws.
 */
import { fileURLToPath } from "node:url";
import { expect, test } from "@playwright/test";
import { withScriptPage } from "../../tools/browser/withScriptPage";

const script = fileURLToPath(new URL("rendering.page.ts", import.meta.url));

test("the stage draws true, also after losing its context, and follows a real pointer in a wide window", async () => {
  await withScriptPage(script, async (page) => {
    const errors: Error[] = [];
    page.on("pageerror", (error) => errors.push(error));
    const wrongPixels = () => page.evaluate(() => window.rendering.wrongPixels());
    expect(await wrongPixels()).toEqual([]);
    await page.evaluate(() => window.rendering.loseAndRestoreContext());
    expect(await wrongPixels()).toEqual([]);

    await page.setViewportSize({ width: 1280, height: 720 });
    await expect.poll(() => page.locator("canvas").boundingBox()).toEqual({ x: 370, y: 0, width: 540, height: 720 });
    expect(await wrongPixels()).toEqual([]);

    // The first click is inside the picture, but on a transparent pixel.
    await page.mouse.click(665, 360);
    // Five pixels right of the window's middle at 640 lies on the picture's opaque centre.
    await page.mouse.click(645, 360);
    await page.mouse.wheel(0, 100);
    // The wheel call may return before the page has handled it, and pressing too soon could change
    // the order in the list.
    await page.waitForFunction(() => window.rendering.heard.includes("wheel"));
    await page.mouse.down();
    await page.mouse.move(20, 20);
    await page.mouse.up();
    // A single hoverIn and a single tap show that the click on the transparent pixel was not heard
    // at all.
    await expect
      .poll(() => page.evaluate(() => window.rendering.heard))
      .toEqual(["hoverIn", "tap", "wheel", "releaseOutside", "hoverOut"]);
    expect(errors).toEqual([]);
  });
});

test("a hidden page keeps time and draws nothing", async () => {
  await withScriptPage(script, async (page) => {
    const { tickedMs, draws } = await page.evaluate(() => window.rendering.hideFor(2000));
    expect(tickedMs).toBeGreaterThan(1000);
    expect(draws).toBe(0);
  });
});
