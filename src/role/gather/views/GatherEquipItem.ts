/*
 * Shows a suit's piece for one fixed equipment part, grey until it is collected, with a link to
 * its source while it is missing. Setting the suit refreshes everything, and the tap handler later
 * reads the jump from the item shown.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { TaskHelp } from "@/core/links/TaskHelp";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { group, type PartsOf, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { colors, ONE_LINE, outlinedText, pill } from "@/widgets/theme";
import { pieceOf } from "../rules";
import type { SuitTemp } from "../SuitTempCate";

const SCALE = 0.9;

const pieceSkin = skin("GatherEquipItem", () => {
  const item = goodsItem({ horizontalCenter: 0, showNumTxt: false });
  const sourceTxt = outlinedText({ ...ONE_LINE, size: 15, width: 84, textColor: colors.link });
  const jumpGroup = pill(
    { horizontalCenter: 0, bottom: 0, height: 26, padding: [0, 4], touchThrough: false },
    sourceTxt,
  );
  return { root: group({ width: 92, height: 84 }, item, jumpGroup), parts: { item, sourceTxt, jumpGroup } };
});

/** The selected suit's piece for one equipment part. While it is missing, it leads to its source. */
export class GatherEquipItem extends BaseUI<PartsOf<typeof pieceSkin>> {
  constructor(private readonly part: number) {
    super("GatherEquipItem", pieceSkin);
    this.scaleX = this.scaleY = SCALE;
  }

  /**
   * Must be set again when the collected pieces change, as this class listens to no event itself.
   */
  set tempInfo(suit: SuitTemp) {
    const { item, sourceTxt, jumpGroup } = this.parts;
    // Part 2001 reads item1, 2002 reads item2. A part without a piece gives id 0.
    const piece = new GoodsInfo(pieceOf(suit, this.part));
    const isMissing = !App.suit.hasPiece(suit.tid, this.part);
    // Without a template the item gets no data, so the place stays empty.
    item.set({ data: piece.templateInfo && piece, gray: isMissing });
    sourceTxt.text = piece.templateInfo?.outsrc ?? "";
    // A place without a template has no source to lead to, so the link hides there too.
    jumpGroup.visible = isMissing && piece.templateInfo !== undefined;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.jumpGroup, () => {
      // Read at the moment of the tap, so one handler serves whichever suit is selected. A piece
      // without a jump does nothing.
      const jumpId = this.parts.item.data?.templateInfo?.jumpid;
      if (jumpId) TaskHelp.skip(jumpId);
    });
  }
}
