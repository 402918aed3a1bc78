/*
 * Shows the effect of one suit, lit or grey, by comparing the number of active ghosts with the
 * size of the suit. It has no skin of its own but uses that of the anecdote suits, so a change to
 * that skin shows here too.
 */
import { attrItemSkin } from "@/collection/anecdote/views/AnecdoteSuitAttrItem";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { StringUtil } from "@/core/utils/StringUtil";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { suitSize } from "../../rules/ghosts";

/** What a number of ghost cards gives, and how many are still missing. */
export class FindFairyPriSKillItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof attrItemSkin>> {
  constructor() {
    super(attrItemSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.FIND_FAIRY]);
  }

  protected override dataChanged(suit: UpgradeTemp): void {
    const { lightImg, grayImg, descLab } = this.parts;
    const active = App.ff.getGhostActNum();
    // A suit of 4 lights up at 4 active ghosts and stays lit beyond that. At 3 it is grey, and its
    // text receives 3 and 4 as the progress.
    const isLit = active >= suitSize(suit);
    const { desc = "" } = suit;
    lightImg.visible = isLit;
    grayImg.visible = !isLit;
    descLab.textColor = isLit ? Color.xf9f3d7 : Color.x989898;
    descLab.richText = isLit
      ? Language.getString("anecdote01", desc)
      : Language.getString("anecdote02", StringUtil.changeAllColorStr(desc), active, suitSize(suit));
  }
}
