/*
 * Shows the materials a furnace can take and lets the player fill its free slots with one button.
 * preData hands over the furnace and the chosen slot; initData then takes the texts from that
 * furnace and listens for bag changes, which rebuild the list. The button sends one message for
 * all the slots it fills and closes the pop-up; the same closing runs when REFINING_CLOST arrives.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { CENTER, FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { footer, primaryButton, spacing } from "@/widgets/theme";
import type { Furnace } from "../Furnace";
import { RefiningMsgProxy } from "../RefiningMsgProxy";
import { refiningSeconds } from "../rules";
import { RefiningInputItem } from "./RefiningInputItem";

const inputPopSkin = skin("RefiningInputPop", () => {
  const materialList = list({ renderer: RefiningInputItem, gap: spacing.sm });
  const emptyTip = emptyListTip(CENTER);
  const addBtn = primaryButton("refining_fill");
  const body = group({ flex: 1 }, scroller(materialList).set(FILL), emptyTip);
  const frameGroup = popGroup(undefined, { height: 580 }, body, footer(addBtn));
  return { root: frameGroup, parts: { frameGroup, materialList, emptyTip, addBtn } };
});

/** The materials held, the best first: one for the chosen slot, or as many as there are free slots. */
export class RefiningInputPop extends BasePopFrame<PartsOf<typeof inputPopSkin>> {
  private furnace: Furnace = App.refin;

  constructor() {
    super("RefiningInputPop", inputPopSkin);
  }

  /**
   * initData reads this furnace, so this has to come first. The chosen slot is kept on the furnace
   * itself, not in the pop-up.
   */
  override preData(furnace: Furnace, slotIndex: number): void {
    this.furnace = furnace;
    furnace.Index = slotIndex;
  }

  protected override initData(): void {
    const { noMaterials, choose } = this.furnace.texts;
    this.parts.emptyTip.tipMsg = Language.getString(noMaterials);
    this.parts.frameGroup.title = Language.getString(choose);
    this.onTap(this.parts.addBtn, this.fillAll);
    this.addGevent(GEvent.REFINING_CLOST, this.close);
    this.addGevent(GEvent.REFINING_BAG_UPDATE, this.updateView);
    this.updateView();
  }

  protected override openEffectComplete(): void {
    App.guide.execute(GuideView.Refining, 3, this.parts.addBtn);
  }

  private updateView(): void {
    const { materialList, emptyTip, addBtn } = this.parts;
    const held = this.furnace.materials;
    materialList.items = held.map((material) => ({ furnace: this.furnace, material }));
    emptyTip.visible = held.length === 0;
    addBtn.enabled = held.length > 0;
  }

  /** The best go in, and of these the quickest first. */
  private fillAll(): void {
    const { freeIndexes: free, materials, kind } = this.furnace;
    // Repeats a tid once per piece held, but at most once per free slot, and cuts the whole to the
    // number of free slots. With two slots free, one A and three B give A, B, B and then A, B.
    const best = materials.flatMap(({ tid, count }) => free.slice(0, count).map(() => tid)).slice(0, free.length);
    const tids = best.sort((a, b) => refiningSeconds(a) - refiningSeconds(b));
    // Indexes count from 0 and the message from 1: if B is the quicker, free indexes 2 and 4
    // become { 3: B, 5: A }. There are never more tids than free slots, so the 0 is not reached.
    const items = tids.map((tid, place) => [(free[place] ?? 0) + 1, tid]);
    RefiningMsgProxy.sendMessagePush(Object.fromEntries(items), kind);
    this.close();
  }

  /** It takes no more taps while it fades. */
  private close(): void {
    this.touchChildren = false;
    this.__closeBtnHandler();
  }
}
