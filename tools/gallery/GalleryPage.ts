import type { DisplayObject } from "@/engine";

/** The default export of a `pages/**\/<id>.gallery.ts`. */
export interface GalleryPage {
  /** The words on its tab. */
  title: string;
  /** Lower comes first; pages without it follow by id. */
  order?: number;
  /** For widgets that read `App`, goods or tables: the page shows only over a running game. */
  needsGame?: boolean;
  /** Builds the page anew each time it is opened. It gets the room between header and tab row. */
  build(): DisplayObject;
}

export function defineGalleryPage(page: GalleryPage): GalleryPage {
  return page;
}
