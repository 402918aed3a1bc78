/*
 * Carries the course common to the event pop-ups. `preData` keeps the template, `initData` fills
 * the parts and binds the button, and then the hooks `initEventView` and `updateView` run in that
 * order. From then on each update that names this event redraws the view, and one that finds it
 * done also calls `finished`. Subclasses change the course through the hooks.
 */
import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import type { TriggerEventRecord } from "@/core/common/protocol";
import type { TriggerEventTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { msgTip } from "@/core/ui/msgTip";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { colors } from "@/widgets/theme";
import { eventPicture } from "../protocol";
import { isDone } from "../rules";
import { TriggerEventHelp } from "../TriggerEventHelp";
import type { EventParts } from "./eventPop.skin";

/** The pop-up of one trigger event. It follows the event's record. */
export abstract class BaseEventPop<Parts extends EventParts = EventParts> extends BasePopFrame<Parts> {
  protected temp: TriggerEventTemp | undefined;
  /** The text key of the action. */
  protected abstract readonly actionKey: string;

  override preData(temp: TriggerEventTemp): void {
    this.temp = temp;
  }

  protected get info(): TriggerEventRecord | undefined {
    // Looked up at each use, so a record that has been replaced is seen at once.
    return this.temp && App.triggevt.getInfoById(this.temp.id);
  }

  protected override initData(): void {
    const { temp } = this;
    // Without a template nothing is filled in or bound.
    if (!temp) return;
    const { frameGroup, eventImg, descTxt, rewardList, allrightBtn } = this.parts;
    frameGroup.title = temp.name;
    eventImg.source = eventPicture(temp.icon);
    descTxt.richText = temp.desc;
    rewardList.goods = temp.reward;
    allrightBtn.label = Language.getString(this.actionKey);
    this.onTap(allrightBtn, () => this.act(temp));
    this.addGevent(GEvent.TRIGGER_EVENT_UPDATE, (ids) => {
      // The update lists the ids of the events that changed, and others are none of this pop-up's
      // business.
      if (!ids.includes(temp.id)) return;
      this.updateView(temp);
      // Only an update leads here: an event already done at opening just shows as completed.
      if (isDone(this.info)) this.finished();
    });
    // Runs before the first update, so that terms written by the hook are there when the update
    // decides whether to show them.
    this.initEventView(temp);
    this.updateView(temp);
  }

  /** Hook: sets up what only this kind of event has. */
  protected initEventView(_temp: TriggerEventTemp): void {}

  protected updateView(_temp: TriggerEventTemp): void {
    const done = isDone(this.info);
    this.parts.completedImg.visible = done;
    this.parts.allrightBtn.visible = !done;
    // The condition line shows only while the event is open and there is something to say.
    this.parts.condTxt.visible = !done && this.parts.condTxt.text !== "";
  }

  /** Hook: the action. By default it claims, if the event's conditions allow. */
  protected act({ id, fincondid }: TriggerEventTemp): void {
    // Several conditions are alternatives, so one that is met allows the claim; if none is, the
    // tip of the first is shown.
    if (TriggerEventHelp.isReachById(fincondid)) CommonMsgProxy.triggEvtOpt(id);
    else msgTip(TriggerEventHelp.getTipsById(fincondid));
  }

  /** Hook: the event has been finished while the pop-up was up. */
  protected finished(): void {
    this.dispose();
  }

  protected showConditions({ fincondid }: TriggerEventTemp): void {
    this.showTerms(TriggerEventHelp.getCondTextById(fincondid), TriggerEventHelp.isReachById(fincondid));
  }

  protected showTerms(text: string, areMet: boolean): void {
    // Visibility is left to `updateView`; a call made after it changes only the text and the
    // colour.
    this.parts.condTxt.set({ text, textColor: areMet ? colors.gain : colors.redLight });
  }
}
