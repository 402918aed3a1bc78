/*
 * Drives two toggle buttons, a locked button, a slider and a scrolling list with Playwright's
 * mouse. The page is asked for the middle of each target just before it is pressed, and results
 * are read back through one polled state. The steps build on each other: the pane must be dragged
 * and come to rest before the wheel and the last click prove anything.
 */
import { fileURLToPath } from "node:url";
import { expect, test } from "@playwright/test";
import { withScriptPage } from "../../tools/browser/withScriptPage";

const script = fileURLToPath(new URL("controls.page.ts", import.meta.url));

type Target = Parameters<Window["controls"]["middleOf"]>[0];

test("the kit's controls follow a real pointer", async () => {
  await withScriptPage(script, async (page) => {
    const errors: Error[] = [];
    page.on("pageerror", (error) => errors.push(error));
    const middleOf = (target: Target) => page.evaluate((name) => window.controls.middleOf(name), target);
    // Nothing is asked yet: each awaited matcher on this object polls the page afresh, for up to
    // 20 seconds, so movements get time to finish.
    const state = expect.poll(() => page.evaluate(() => window.controls.state()), { timeout: 20_000 });
    async function drag(target: Target, across: number, down: number): Promise<void> {
      const [x, y] = await middleOf(target);
      await page.mouse.move(x, y);
      await page.mouse.down();
      await page.mouse.move(x + across, y + down, { steps: 8 });
      await page.mouse.up();
    }

    await page.mouse.click(...(await middleOf("locked")));
    await page.mouse.click(...(await middleOf("second")));
    await drag("slider", 600, 80);
    await state.toMatchObject({ tab: 1, lockedTaps: 0, slider: 100, scrolled: false });

    await drag("pane", 0, -150);
    // No row may be selected, since a drag that scrolls must not also count as a tap on the row
    // under it.
    await state.toMatchObject({ scrolled: true, moving: false, rowSelected: false });
    // The wheel acts where the drag left the pointer, 150 pixels above the pane's middle.
    await page.mouse.wheel(0, -100_000);
    await state.toMatchObject({ scrolled: false });
    await page.mouse.click(...(await middleOf("pane")));
    await state.toMatchObject({ rowSelected: true });
    expect(errors).toEqual([]);
  });
});
