/*
 * Adds GalleryView to the scope type that page callbacks receive.
 */
import { GalleryView } from "../../tools/gallery/GalleryView";

declare module "@tests/driver/page/scope" {
  interface Scope {
    GalleryView: typeof GalleryView;
  }
}

export { GalleryView };
