/*
 * Gathers the default export of each `*.gallery.ts` module below `pages`, takes its id from the
 * file name (`pages/buttons.gallery.ts` becomes `buttons`), and sorts by `order`, pages without
 * one last.
 */
import type { GalleryPage } from "./GalleryPage";

export type ListedPage = GalleryPage & { id: string };

const LAST = Number.MAX_SAFE_INTEGER;

const modules = import.meta.glob<GalleryPage>("./pages/**/*.gallery.ts", { eager: true, import: "default" });

export const galleryPages: readonly ListedPage[] = Object.entries(modules)
  .map(([path, page]) => ({ ...page, id: path.replace(/^.*\/|\.gallery\.ts$/g, "") }))
  .sort((first, second) => (first.order ?? LAST) - (second.order ?? LAST));
