/*
 * Makes one sweep screen for each gallery page found on disk, so a new page is covered without
 * being listed here.
 */
import { readdirSync } from "node:fs";
import { basename } from "node:path";
import { defineScreens, type Screen } from "@tests/driver/sweep/defineScreens";

const ENDING = ".gallery.ts";

const pageIds = readdirSync(new URL("../../tools/gallery/pages", import.meta.url), {
  recursive: true,
  encoding: "utf8",
})
  .filter((path) => path.endsWith(ENDING))
  .map((path) => basename(path, ENDING));

/** Over the running game, so that the pages that need one are covered too. */
function galleryScreen(id: string): Screen {
  // The id goes in as an argument, and the page opens on the running game's stage.
  return {
    open: (game) =>
      game.evaluate(({ GalleryView, stage }, page) => void GalleryView.open(stage, { page, overGame: true }), id),
    close: "closeGallery",
  };
}

export default defineScreens({ screens: Object.fromEntries(pageIds.map((id) => [id, galleryScreen(id)])) });
