/*
 * Lists the events that `App.triggevt.roadEvents` holds, each with a picture, a name and a button
 * that triggers it. The pop fills itself on opening and again whenever the events or the chapter
 * change. Below the list, or in its place when it is empty, one text says whether more events lie
 * ahead.
 */
import { App } from "@/core/App";
import type { TriggerEventTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { FILL, group, ItemRenderer, image, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { caption, heading, rowPlate, smallButton, spacing } from "@/widgets/theme";
import { eventPicture } from "../protocol";

const roadEventItemSkin = skin("RoadEventItem", () => {
  const eventImg = image({ width: 56, height: 56 });
  const nameTxt = heading({ flex: 1 });
  const goBtn = smallButton("103");
  return { root: rowPlate({ gap: spacing.md }, eventImg, nameTxt, goBtn), parts: { eventImg, nameTxt, goBtn } };
});

class RoadEventItem extends ItemRenderer<TriggerEventTemp, PartsOf<typeof roadEventItemSkin>> {
  constructor() {
    super(roadEventItemSkin);
    // The listener is added once and reads `this.data` at the time of the tap, so it acts on the
    // event the row holds by then. A row without data ignores the tap.
    this.parts.goBtn.on("tap", () => this.data && App.triggevt.triggerEvent(this.data.id));
  }

  protected override dataChanged(temp: TriggerEventTemp): void {
    const { eventImg, nameTxt, goBtn } = this.parts;
    eventImg.source = eventPicture(temp.icon);
    nameTxt.text = temp.name;
    showRedPoint(goBtn, App.triggevt.checkEventRP(temp));
  }
}

const roadEventsPopSkin = skin("RoadEventsPop", () => {
  const eventList = list({ renderer: RoadEventItem, gap: spacing.sm });
  const moreTxt = caption("", { textAlign: "center" });
  const tipView = emptyListTip();
  // The list and the tip share one space, so the tip appears where the rows would be.
  const room = group({ flex: 1 }, scroller(eventList).set(FILL), tipView);
  const frameGroup = popGroup("world_event", { height: 600 }, room, moreTxt);
  return { root: frameGroup, parts: { frameGroup, eventList, tipView, moreTxt } };
});

/** The encounters that wait along the road behind the player. */
export class RoadEventsPop extends BasePopFrame<PartsOf<typeof roadEventsPopSkin>> {
  constructor() {
    super("RoadEventsPop", roadEventsPopSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.TRIGGER_EVENT_UPDATE, GEvent.CHAPTER_CHANGE], this.updateView);
    // The events above only announce later changes; this call fills the pop when it opens.
    this.updateView();
  }

  private updateView(): void {
    const { eventList, tipView, moreTxt } = this.parts;
    const outlook = Language.getString(App.triggevt.hasEventsAhead ? "triggevt_more" : "triggevt_all_met");
    eventList.items = App.triggevt.roadEvents;
    const isEmpty = eventList.items.length === 0;
    // The same text goes to both parts and exactly one is visible: with no events the tip in the
    // middle, with one or more the line below.
    tipView.set({ visible: isEmpty, tipMsg: outlook });
    moreTxt.set({ visible: !isEmpty, text: outlook });
  }
}
