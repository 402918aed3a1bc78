/*
 * Shows the tabs of the collection as a row of buttons, with the content of the chosen tab below.
 * The list holds the tab numbers themselves, and showTab hands the selected one to the content
 * through togType.
 */
import { App } from "@/core/App";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { image, list, type PartsOf, row, skin } from "@/engine";
import { fullFrame } from "@/widgets/frame/FrameGroup";
import { page, spacing } from "@/widgets/theme";
import { collectionPicture } from "../collectionArt";
import { SuitCollectionTog } from "./SuitCollectionTog";
import { SuitCollectionView } from "./SuitCollectionView";

const collectionSkin = skin("SuitCollectionFrame", () => {
  const togList = list({ renderer: SuitCollectionTog, horizontal: true, requireSelection: true, gap: spacing.sm });
  const content = new SuitCollectionView();
  const banner = image(collectionPicture("banner"));
  const frameGroup = fullFrame("collection_title", page(banner, row({ justify: "center" }, togList), content));
  return { root: frameGroup, parts: { frameGroup, togList, content } };
});

export class SuitCollectionFrame extends BaseFrame<PartsOf<typeof collectionSkin>> {
  constructor() {
    super("SuitCollectionFrame", collectionSkin);
  }

  protected override initData(): void {
    const { togList } = this.parts;
    togList.items = App.suitColl.getAllTogs();
    // The items come first, because the default index is a position in this same list of tabs and
    // not a tab number.
    togList.selectedIndex = App.suitColl.getDefaultIndex();
    togList.on("change", this.showTab, this);
    // The first tab is filled by hand, so it does not depend on the assignment above sending a
    // change event.
    this.showTab();
  }

  private showTab(): void {
    const { togList, content } = this.parts;
    // Without a selected tab the content gets 0, which is also the tab of packs that have no p1.
    content.togType = togList.items[togList.selectedIndex] ?? 0;
  }
}
