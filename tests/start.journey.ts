import { UIConst } from "@/core/ui/UIConst";
import { expect, journey } from "./driver";

/** Every player downloads these before the first fight. A feature's own sheet belongs to its frame's group. */
const MAIN_SCREEN_SHEETS = ["bar", "bar_icons", "bitmapchars", "core", "game", "main", "theme", "widgets"];

journey("a feature's code and art are fetched when it opens, and not before", async ({ game }) => {
  const fetched: string[] = [];
  game.page.on("request", (request) => fetched.push(new URL(request.url()).pathname));
  const named = (pattern: RegExp) => fetched.flatMap((path) => path.match(pattern)?.[1] ?? []).sort();
  const sheets = () => named(/\/sheets\/(\w+)\.webp$/);
  const frames = () => named(/\/assets\/((?!Base)\w+Frame)-.+\.js$/);

  await game.login("veteran", { hangup: true });
  await game.advance(5000);
  await game.screenshot();
  expect(sheets()).toEqual(MAIN_SCREEN_SHEETS);
  expect(frames()).toEqual([]);

  await game.openFrame(UIConst.SOUL);
  expect(sheets()).toEqual(expect.arrayContaining(["soul", "kit"]));
  expect(frames()).toContain("SoulFrame");
});
