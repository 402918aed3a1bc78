/*
 * Shows a bar of slots above the god wares of the slot chosen in it. The bar holds the choice:
 * preData sets its index from the slot number given at opening, and showSlot reads the selected
 * row back and hands its sonType to the list below. initData and the bar's change event both end
 * in showSlot, so the list follows the bar from the first display on.
 */
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { SkgmGodWareView } from "./SkgmGodWareView";
import { SkgmWareFightView } from "./SkgmWareFightView";

const BODY_HEIGHT = 700;
/** Six slots fit the pop-up. */
const BAR_SCALE = 0.86;

const godWarePopSkin = skin("SkgmGodWarePop", () => {
  const slotBar = new SkgmWareFightView();
  const wareView = new SkgmGodWareView();
  const frameGroup = popGroup(
    "godware_title",
    row({ justify: "center" }, slotBar.set({ scaleX: BAR_SCALE, scaleY: BAR_SCALE })),
    wareView.set({ height: BODY_HEIGHT }),
  );
  return { root: frameGroup, parts: { frameGroup, slotBar, wareView } };
});

/** The god wares, element by element. */
export class SkgmGodWarePop extends BasePopFrame<PartsOf<typeof godWarePopSkin>> {
  constructor() {
    super("SkgmGodWarePop", godWarePopSkin);
  }

  override preData(slot = 0): void {
    const { slotBar } = this.parts;
    // A negative index, as for a slot that is not found, becomes 0, so the first slot is chosen.
    slotBar.selectedIndex = Math.max(0, slotBar.indexOf(slot));
  }

  protected override initEvent(): void {
    const { slotBar } = this.parts;
    this.addEnginEvent(slotBar, "change", this.showSlot);
  }

  protected override initData(): void {
    this.showSlot();
  }

  private showSlot(): void {
    const { slotBar, wareView } = this.parts;
    wareView.show(slotBar.selectedTemp?.sonType ?? 0);
  }
}
