/*
 * Checks that a test card loaded from compressed files looks like the same card loaded as a plain
 * picture. The page draws each variant over a colour and returns its channels; the plain variant
 * is the measure for the others, and for the sheet again after a lost context. At the end a sound
 * is played and timed.
 */
import { fileURLToPath } from "node:url";
import { expect, test } from "@playwright/test";
import { withScriptPage } from "../../tools/browser/withScriptPage";

const script = fileURLToPath(new URL("resources.page.ts", import.meta.url));
/** Of 255; compression alone costs about 1.8. */
const MEAN_ERROR_LIMIT = 3;

function meanError(first: number[], second: number[]): number {
  return first.reduce((sum, value, index) => sum + Math.abs(value - (second[index] ?? 0)), 0) / first.length;
}

test("ETC1 sheets and icons look like their originals, alpha included, and a sound plays to its end", async () => {
  await withScriptPage(script, async (page) => {
    expect(await page.evaluate(() => window.assets.format)).toBe("etc1");
    const fetched = await page.evaluate(() => window.assets.fetched());
    // Sorted, as files may arrive in any order. The exact list shows that the card's alpha came as
    // a file of its own.
    expect(fetched.sort()).toEqual(["texture_check.json", "texture_check.ktx", "texture_check_alpha.ktx"]);

    const plain = await page.evaluate(() => window.assets.pixels("plain"));
    // Pixel (10, 10) of a card 96 wide, with three values to a pixel, starts at index 2910.
    const solidCorner = (96 * 10 + 10) * 3;
    // A precision of -1 allows a difference of less than 5.
    expect(plain.slice(solidCorner, solidCorner + 3)).toEqual(
      [0xe0, 0x30, 0x20].map((value) => expect.closeTo(value, -1)),
    );
    for (const variant of ["sheet", "icon"] as const) {
      const compressed = await page.evaluate((name) => window.assets.pixels(name), variant);
      expect(meanError(compressed, plain), variant).toBeLessThan(MEAN_ERROR_LIMIT);
    }

    await page.evaluate(() => window.assets.loseAndRestoreContext());
    const restored = await page.evaluate(() => window.assets.pixels("sheet"));
    expect(meanError(restored, plain), "after a lost context").toBeLessThan(MEAN_ERROR_LIMIT);

    // Browsers tend to hold back sound until the user has acted on the page.
    await page.mouse.click(10, 10);
    expect(await page.evaluate(() => window.assets.playClick())).toBeGreaterThan(100);
  });
});
