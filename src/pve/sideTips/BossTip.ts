/*
 * Gives boss tips their common skin, button label and way of showing a camp. A subclass finds the
 * camp, calls showCamp with a title key and decides where the tip leads.
 */
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import type { PartsOf } from "@/engine";
import { SpecialBaseTip } from "@/mainui/sideTips/SpecialBaseTip";
import type { CampTemp } from "../campaign/camps";
import { bossTipSkin } from "./bossTip.skin";

/** A side tip that shows the boss of a camp. */
export abstract class BossTip extends SpecialBaseTip<PartsOf<typeof bossTipSkin>> {
  constructor(id: string) {
    super(id, bossTipSkin);
    this.parts.confirmBtn.label = Language.getString("103");
  }

  protected showCamp({ name, icon }: CampTemp, titleKey: string): void {
    const { titleTxt, nameTxt, item } = this.parts;
    titleTxt.text = Language.getString(titleKey);
    nameTxt.text = name;
    // The head picture is looked up only for a camp that has an icon id.
    item.headImg.source = icon ? IconManager.getBossHeadIconById(icon) : "";
  }
}
