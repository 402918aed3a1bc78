/*
 * Lists the winners of the ticket numbers in a pop-up: the first winner large with a head, and
 * below it a fixed number of places for the others. Both come from ln1 and ln2 of ticketInfo, read
 * on opening and again at each JBOWL_TICKEYINFO. A place without a winner keeps its row and shows
 * a substitute text with no number.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { sequence } from "@/core/utils/lists";
import { column, list, type PartsOf, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, goldPanel, rowPlate, spacing, valueText } from "@/widgets/theme";
import { luckyNumber } from "../numberText";
import type { JBowlLuckyVo } from "../protocol";

const OTHER_WINNERS = 8;

const itemSkin = skin("JBowlLuckyItem", () => {
  const lab1 = bodyText({ flex: 1, bold: true });
  const lab2 = caption();
  return { root: rowPlate({ padding: [spacing.sm, spacing.md] }, lab1, lab2), parts: { lab1, lab2 } };
});

/**
 * The wrapper makes an empty place an item of its own: the row still gets an object, and only the
 * entry in it is missing.
 */
interface Winner {
  entry?: JBowlLuckyVo;
}

class JBowlLuckyItem extends BaseItemRenderer<Winner, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  protected override initEvent(): void {
    // Reads the row's data at the time of the tap, so it opens the winner shown now. An empty
    // place does nothing.
    this.onTap(this, () => this.data?.entry && App.chat.showPlayerInfoByUid(this.data.entry.uid));
  }

  protected override dataChanged({ entry }: Winner): void {
    const { lab1, lab2 } = this.parts;
    lab1.text = entry?.name ?? Language.getString("rank10");
    lab2.text = entry ? luckyNumber(entry.luckyNum) : "";
  }
}

const luckySkin = skin("JBowlLuckyPop", () => {
  const view = personHead({ size: 84, alignSelf: "center" });
  const nameLab = bodyText({ textAlign: "center", bold: true });
  const numLab = valueText({ textAlign: "center" });
  const itemList = list({ renderer: JBowlLuckyItem, gap: spacing.xs });
  const first = goldPanel(column({ gap: spacing.sm }, view, nameLab, numLab));
  const frameGroup = popGroup("jewelbowl16", { gap: spacing.sm }, first, itemList);
  return { root: frameGroup, parts: { frameGroup, view, nameLab, numLab, itemList } };
});

/** Whose numbers won at midnight. */
export class JBowlLuckyPop extends BasePopFrame<PartsOf<typeof luckySkin>> {
  constructor() {
    super("JBowlLuckyPop", luckySkin);
  }

  protected override initData(): void {
    // Whoever awaits the draw has it open.
    this.refreshOn([GEvent.JBOWL_TICKEYINFO], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { view, nameLab, numLab, itemList } = this.parts;
    // The default covers only an undefined ln2 and lets the rows below be built from an empty
    // list.
    const { ln1, ln2 = [] } = App.jewelbowl.ticketInfo;
    if (ln1) view.player = ln1;
    else view.setData();
    nameLab.text = ln1?.name ?? Language.getString("rank10");
    numLab.text = ln1 ? luckyNumber(ln1.luckyNum) : "";
    // The list has the same length however many have won. With three entries in ln2, the places at
    // index 3 to 7 get an undefined entry and show as empty; a ninth entry would not appear.
    itemList.items = sequence(OTHER_WINNERS).map((index) => ({ entry: ln2[index] }));
  }
}
