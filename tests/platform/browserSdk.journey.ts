/*
 * Swaps the page's `window.open` for a recorder, so nothing really opens and every accepted
 * address is listed.
 */
import { expect, journey } from "@tests/driver";

journey("the browser's SDK opens web pages and nothing else", async ({ game }) => {
  await game.visit("/?openId=ann");
  const opened = await game.page.evaluate(() => {
    const urls: string[] = [];
    window.open = (url) => {
      urls.push(String(url));
      return null;
    };
    // The space and the capitals must not disguise a scheme, and the last address cannot be
    // parsed.
    for (const url of ["https://example.com/", " JavaScript:alert(1)", "data:text/html,x", "file:///x", "http://["]) {
      vyrPlatSdk.openUrl(url);
    }
    return urls;
  });
  expect(opened).toEqual(["https://example.com/"]);
});
