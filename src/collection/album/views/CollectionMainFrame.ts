/*
 * Sets up the album's own tab in a tabbed frame, with its page, switch and dot.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { ALBUM_SWITCH, ALBUM_TAB } from "../protocol";
import { albumDot } from "../redPoints";
import { CollectionView } from "./CollectionView";

/** The card album. Other collections add their tabs by `addHubTab`. */
export class CollectionMainFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      {
        key: ALBUM_TAB,
        name: "collectionBtn",
        label: "collection_tab",
        background: sceneryName("album"),
        switchId: ALBUM_SWITCH,
        // Builds a new page on each call, so frames don't share one page's chosen series or scroll
        // position.
        page: () => new CollectionView(),
        redDot: albumDot,
      },
    ]);
  }
}
