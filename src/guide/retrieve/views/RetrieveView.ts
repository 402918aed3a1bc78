/*
 * Lists the types that still have goods, with a button to retrieve them all. Both the first
 * display and each RETRIEVE_UPDATE go through updateView, so the page follows the model. The
 * requests themselves change nothing on it.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { ALL_TYPES } from "../protocol";
import { RetrieveMsgProxy } from "../RetrieveMsgProxy";
import { retrieveViewSkin } from "./RetrieveView.skin";

/** What was missed, feature by feature. */
export class RetrieveView extends BaseUI<PartsOf<typeof retrieveViewSkin>> {
  constructor() {
    super("RetrieveView", retrieveViewSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.allBtn, () => RetrieveMsgProxy.reqRetrieve(ALL_TYPES));
    bindRedPoint(this.parts.allBtn, () => App.retrieve.checkCanRetrieve(), [GEvent.RETRIEVE_UPDATE]);
    this.addGevent(GEvent.RETRIEVE_UPDATE, this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { typeList, emptyLab, allBtn } = this.parts;
    // The getter filters the whole model at each read, so it is read once, and list, notice and
    // button all rest on the same result.
    const { types } = App.retrieve;
    typeList.items = types;
    emptyLab.visible = types.length === 0;
    allBtn.enabled = types.length > 0;
  }
}
