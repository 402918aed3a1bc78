/*
 * Draws one function in the chapter pop's list and opens it on a tap. A tap passes the switch
 * check and then the chapter check; after both, open pops are told to close and the function's
 * entry is run.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { previewIconURL } from "@/core/switches/previewIconURL";
import type { FunctionPreview } from "@/core/switches/rules";
import { functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { column, ItemRenderer, image, type PartsOf, skin } from "@/engine";
import { caption, colors, ONE_LINE } from "@/widgets/theme";

const taskWorldFunItemSkin = skin("TaskWorldFunItem", () => {
  const iconImg = image({ width: 56, height: 56 });
  const nameTxt = caption(ONE_LINE);
  return { root: column({ width: 72, align: "center" }, iconImg, nameTxt), parts: { iconImg, nameTxt } };
});

/** A function that opens in a world chapter. A tap leads there. */
export class TaskWorldFunItem extends ItemRenderer<FunctionPreview, PartsOf<typeof taskWorldFunItemSkin>> {
  constructor() {
    super(taskWorldFunItemSkin);
    this.on("tap", this.visit, this);
  }

  protected override dataChanged({ curl, name, chapter }: FunctionPreview): void {
    this.parts.iconImg.source = previewIconURL(curl);
    // The colour changes at the opening chapter itself: a function of chapter 30 is shown as
    // gained from 30 on.
    this.parts.nameTxt.set({ text: name, textColor: App.playerVo.chapter >= chapter ? colors.gain : colors.text });
  }

  private visit(): void {
    if (!this.data || SwitchHelps.checkIsClose(this.data.switchId)) return;
    const { chapter, switchId } = this.data;
    if (App.playerVo.chapter < chapter) {
      showTip("public044", chapter);
      return;
    }
    // Sent before the entry runs; in the other order, a pop opened by the entry could be told to
    // close too.
    DispatcherManager.dispatch(GEvent.POP_CLOSE);
    // A switch without an entry opens nothing, and the optional call keeps that from throwing.
    functionEntries.find(switchId)?.();
  }
}
