import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Component, column, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { ONE_LINE, outlinedText, textSizes } from "@/widgets/theme";

const SIDE = 64;

const slotSkin = skin("SoulSlot", () => {
  const item = plainItem({ size: SIDE, showNumTxt: false });
  const noteTxt = outlinedText({ ...ONE_LINE, width: SIDE + 24, height: 20, size: textSizes.tiny });
  return { root: column({ align: "center", touchThrough: false }, item, noteTxt), parts: { item, noteTxt } };
});

export interface SlotContent {
  goods: GoodsInfo | undefined;
  note: string;
  /** For what would go there, but is not there yet. */
  gray?: boolean;
  dot: boolean;
}

/** A place round the figure for a ring, a bone or a piece, with a few words beneath. */
export class SoulSlot extends Component<PartsOf<typeof slotSkin>> {
  constructor() {
    super(slotSkin);
  }

  show({ goods, note, gray = false, dot }: SlotContent): void {
    this.parts.item.set({ data: goods, gray, showRedPoint: dot });
    this.parts.noteTxt.text = note;
  }
}

export const soulSlots = (count: number): SoulSlot[] => Array.from({ length: count }, () => new SoulSlot());
