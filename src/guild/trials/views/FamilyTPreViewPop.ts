/*
 * Shows a list of goods from the configuration in the common preview window.
 */
import { ConfigManager } from "@/core/config/ConfigManager";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { showGoods } from "@/widgets/tips/PreviewFrame";
import { basePreivewPopSkin, type PreviewParts } from "@/widgets/tips/PreviewFrame.skin";

/** The goods that a value of the configuration lists. */
export class FamilyTPreViewPop extends BasePopFrame<PreviewParts> {
  constructor() {
    super("FamilyTPreViewPop", basePreivewPopSkin);
    this.title = Language.getString("public120");
  }

  /**
   * The caller picks the list by its configuration key; a key without a value gives an empty list
   * instead of an error.
   */
  override preData(name: "SECT_COLLEGE_TRIAL_GOODS"): void {
    showGoods(this.parts, ConfigManager.instance.getDataByName(name) ?? []);
  }
}
