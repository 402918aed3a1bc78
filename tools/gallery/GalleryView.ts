import { App } from "@/core/App";
import { Component, type DisplayObject, type PartsOf, type Stage } from "@/engine";
import { caption, page, primaryButton } from "@/widgets/theme";
import { gallerySkin } from "./GalleryView.skin";
import { galleryPages, type ListedPage } from "./galleryPages";

export interface GalleryOptions {
  /** The id of the page to open first. */
  page?: string | null;
  /** Whether a game runs beneath. The gallery can then be closed, and shows the pages that need one. */
  overGame?: boolean;
}

/** Every page of the gallery behind a row of tabs. It covers the stage, with or without a game beneath it. */
export class GalleryView extends Component<PartsOf<typeof gallerySkin>> {
  constructor(private readonly options: GalleryOptions) {
    super(gallerySkin);
  }

  static open(stage: Stage, options: GalleryOptions = {}): GalleryView {
    const view = new GalleryView(options);
    const cover = () => view.set({ width: stage.stageWidth, height: stage.stageHeight });
    stage.on("resize", cover);
    view.own(() => stage.off("resize", cover));
    // Among the game's screens, so that pop-ups and effects show above it.
    return (options.overGame ? App.layer.uiLayer : stage).addChild(cover());
  }

  protected override childrenCreated(): void {
    const { tabs, previousPage, nextPage, closeGallery } = this.parts;
    const turn = (step: number) => tabs.select((tabs.selectedIndex + step + galleryPages.length) % galleryPages.length);
    tabs.items = galleryPages;
    tabs.selectedItem = galleryPages.find(({ id }) => id === this.options.page);
    tabs.on("change", this.showPage, this);
    previousPage.on("tap", () => turn(-1));
    nextPage.on("tap", () => turn(1));
    closeGallery.visible = this.options.overGame === true;
    closeGallery.on("tap", this.dispose, this);
    this.showPage();
  }

  private showPage(): void {
    const { tabs, content } = this.parts;
    const chosen = tabs.selectedItem;
    if (!chosen) return;
    content.disposeChildren();
    content.addChild(chosen.needsGame && !this.options.overGame ? gameOffer(chosen) : chosen.build());
    tabs.scrollToIndex(tabs.selectedIndex);
  }
}

function gameOffer({ id }: ListedPage): DisplayObject {
  const start = primaryButton({ label: "启动游戏" });
  start.on("tap", () => location.assign(`?page=${id}&openId=veteran`));
  return page({ justify: "center" }, caption({ text: "此页需要运行中的游戏", textAlign: "center" }), start);
}
