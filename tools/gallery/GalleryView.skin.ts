/*
 * Lays out the gallery: a header with the title and page buttons, a footer with the scrolling tabs
 * and the close button, and the content between them. The parts returned by name are those that
 * `GalleryView` wires up and fills.
 */
import { FILL, group, ItemRenderer, list, type PartsOf, scroller, skin, spacer } from "@/engine";
import {
  closeButton,
  footerBar,
  frameMetrics,
  headerBar,
  nextButton,
  pageBackground,
  previousButton,
  tabSkin,
  title,
} from "@/widgets/theme";
import type { ListedPage } from "./galleryPages";

class PageTab extends ItemRenderer<ListedPage, PartsOf<typeof tabSkin>> {
  constructor() {
    super(tabSkin);
  }

  /**
   * The label follows the page that the renderer is given, so it is set here and not in the
   * constructor.
   */
  protected override dataChanged(page: ListedPage): void {
    this.parts.labelDisplay.text = page.title;
  }
}

export const gallerySkin = skin("GalleryView", () => {
  const { width, headerHeight, tabRowHeight } = frameMetrics;
  const previousPage = previousButton();
  const nextPage = nextButton();
  // Takes its top and bottom from the frame's metrics, so pages get just the room between the two
  // bars.
  const content = group({ width, horizontalCenter: 0, top: headerHeight, bottom: tabRowHeight });
  const tabs = list({ renderer: PageTab, horizontal: true, gap: 8, align: "center", requireSelection: true });
  const closeGallery = closeButton();
  const root = group(
    FILL,
    pageBackground(),
    content,
    headerBar(title("gallery_title"), spacer(), previousPage, nextPage),
    footerBar(scroller(tabs), closeGallery),
  );
  // `GalleryView` takes the type of its `parts` from this object, so a name changed here must
  // change there too.
  return { root, parts: { previousPage, nextPage, content, tabs, closeGallery } };
});
