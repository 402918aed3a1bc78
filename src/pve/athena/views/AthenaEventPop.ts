/*
 * Lists the encounters that open as Athena's favour grows, one row for each level. The popup
 * passes only level numbers; every row looks up its newest event, progress and lock by itself, and
 * so can redraw when the events or her favour change. A tap on the button starts the event if it
 * is open. Whether its dot shows is decided by isEventDue, the rule that also lights the button of
 * the favour page.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, image, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, heading, lock, rowPlate, smallButton, spacing, stamp } from "@/widgets/theme";
import { EVENT_OPEN, eventPicture } from "../../events/protocol";
import { ATHENA } from "../../godsPlane/protocol";
import { isEventDue } from "../redPoints";

interface EventRow {
  /** The level, from 1. */
  grade: number;
  /** The goddess. */
  stype: number;
}

/**
 * The button, the lock and the stamp all sit at the end of the row; dataChanged decides which are
 * visible.
 */
const itemSkin = skin("AthenaEventItem", () => {
  const eventImg = image({ width: 64, height: 64 });
  const nameTxt = heading();
  const progressTxt = caption();
  const goBtn = smallButton("103");
  const lockImg = lock({ width: 30, height: 30 });
  const doneImg = stamp("athena_event_done", "jade");
  const words = column({ flex: 1, gap: spacing.xs }, nameTxt, progressTxt);
  return {
    root: rowPlate({ gap: spacing.md, height: 86 }, eventImg, words, goBtn, lockImg, doneImg),
    parts: { eventImg, nameTxt, progressTxt, goBtn, lockImg, doneImg },
  };
});

/** A chain of encounters that Athena tells of. */
export class AthenaEventItem extends BaseItemRenderer<EventRow, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  protected override initEvent(): void {
    // The state of the event and her favour both decide what a row shows, while its own data, the
    // level, stays the same.
    this.refreshOn([GEvent.TRIGGER_EVENT_UPDATE, GEvent.ATHENAFAVORINFO]);
    this.onTap(this.parts.goBtn, () => {
      // Looked up at the tap and not kept from the last drawing, since the newest event of a level
      // can change.
      const event = this.data && App.godsplane.getNewestQyEvent(this.data.grade);
      if (event && App.triggevt.getInfoById(event.id)?.state === EVENT_OPEN) App.triggevt.triggerEvent(event.id);
      else showTip("athena_event_earlier");
    });
  }

  protected override dataChanged({ grade }: EventRow): void {
    const { eventImg, nameTxt, progressTxt, goBtn, lockImg, doneImg } = this.parts;
    const { godsplane } = App;
    const event = godsplane.getNewestQyEvent(grade);
    // A level without progress counts as 0 of 0.
    const [done, total] = godsplane.getEventProArr(grade) ?? [0, 0];
    const isLocked = grade > godsplane.getUnLockEventLen();
    // The test of total keeps a level at 0 of 0 from being stamped as done, since 0 >= 0 would
    // hold.
    const isDone = total > 0 && done >= total;
    eventImg.source = event ? eventPicture(event.icon) : null;
    nameTxt.text = event?.name ?? "";
    // A locked row names the grade of favour it needs, an unlocked one how many of its events are
    // done.
    progressTxt.text = isLocked
      ? Language.getString("athena_9", godsplane.getEventLevelGrade(grade))
      : Language.getString("athena_event_progress", done, total);
    lockImg.visible = isLocked;
    // An unlocked, unfinished level keeps its button even if its event is not open; the tap then
    // answers with a tip.
    goBtn.visible = !isLocked && !isDone;
    doneImg.visible = isDone;
    showRedPoint(goBtn, isEventDue(grade));
  }
}

const popSkin = skin("AthenaEventPop", () => {
  const eventList = list({ renderer: AthenaEventItem, gap: spacing.sm });
  const frameGroup = popGroup("athena_8", { height: 560 }, scroller(eventList));
  return { root: frameGroup, parts: { frameGroup, eventList } };
});

/** The encounters that Athena's favour leads to. It opens at the first that is not behind the player. */
export class AthenaEventPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("AthenaEventPop", popSkin);
  }

  protected override initData(): void {
    // Levels count from 1 and the index from 0.
    const rows = App.godsplane.eventLevels.map((_, index) => ({ grade: index + 1, stype: ATHENA }));
    this.parts.eventList.items = rows;
    // Stops at the first level that is locked or has an open event. If levels 1 and 2 are unlocked
    // without an open event and level 3 has one, the index is 2.
    const first = rows.findIndex(({ grade }) => {
      const event = App.godsplane.getNewestQyEvent(grade);
      const isOpen = event && App.triggevt.getInfoById(event.id)?.state === EVENT_OPEN;
      return grade > App.godsplane.getUnLockEventLen() || isOpen;
    });
    // With no match, findIndex gives -1 and the list opens at its top. The items have to be set
    // before the scroll.
    this.parts.eventList.scrollToIndex(Math.max(0, first), "start");
  }
}
