/*
 * Draws one floor of the guild's list, with the number of members there and the gain they bring.
 * The button does not change the floor itself: it dispatches `MINE_SELECT_AREA` with the floor's
 * number and leaves the rest to the listeners, among them `MineListPop`, which closes.
 */
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import { column, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, colors, ONE_LINE, rowPlate, smallPrimaryButton, spacing } from "@/widgets/theme";
import type { MineListEntry } from "../protocol";

const rowSkin = skin("MineListItem", () => {
  const floorTxt = bodyText({ ...ONE_LINE, bold: true });
  const countTxt = caption(ONE_LINE);
  const gainTxt = caption({ ...ONE_LINE, textColor: colors.gain });
  const goBtn = smallPrimaryButton("103");
  const root = rowPlate(
    { gap: spacing.md },
    floorTxt,
    column({ flex: 1, gap: 2, align: "start" }, countTxt, gainTxt),
    goBtn,
  );
  return { root, parts: { floorTxt, countTxt, gainTxt, goBtn } };
});

/** A floor, and how many of the guild dig there. */
export class MineListItem extends BaseItemRenderer<MineListEntry, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.goBtn, () => {
      // The handler is bound once and reads the row's data at the tap, so it follows whichever
      // entry the row shows then.
      if (this.data) DispatcherManager.dispatch(GEvent.MINE_SELECT_AREA, this.data.aid);
    });
  }

  /**
   * An entry may lack both figures; they then read as 0.
   */
  protected override dataChanged({ aid, fnum = 0, markup = 0 }: MineListEntry): void {
    const { floorTxt, countTxt, gainTxt } = this.parts;
    floorTxt.text = Language.getString("mine1", aid);
    countTxt.text = Language.getString("mine21", fnum);
    // Per mille becomes whole percent, rounded down: 155 shows as 15.
    gainTxt.text = Language.getString("mine22", Math.floor(markup / PER_MILLE_IN_PERCENT));
  }
}
