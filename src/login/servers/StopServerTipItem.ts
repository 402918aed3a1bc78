/*
 * Shows a notice's title on a tab of fixed size; its content is left to the pop-up, which reads it
 * from the selected tab.
 */
import type { PartsOf } from "@/engine";
import { subTabSkin } from "@/widgets/theme";
import { LoadingBaseItemRenderer } from "../kit/LoadingBaseItemRenderer";
import type { Notice } from "../service/protocol";

/** A tab of the notices. */
export class StopServerTipItem extends LoadingBaseItemRenderer<Notice, PartsOf<typeof subTabSkin>> {
  constructor() {
    super(subTabSkin);
    this.set({ width: 115, height: 46 });
  }

  protected override dataChanged({ title }: Notice): void {
    this.parts.labelDisplay.text = title;
  }
}
