/*
 * Lists the band's deeds above its news. Both lists are read from `App.bt`, at the start and again
 * on `BT_RECORD_LIST`, so the view keeps no copy. The two kinds of row share one skin and one
 * entrance motion and differ in how they word a record and whether they offer a box. Tapping a box
 * hands the row's record to the popup, and the claim is made there.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { MS_PER_SECOND } from "@/core/time/units";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { escapeMarkup, FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { BaseListTween2 } from "@/widgets/lists/BaseListTween";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import {
  bodyText,
  caption,
  page,
  RED_DOT,
  rowPlate,
  sectionHeading,
  smallPrimaryButton,
  spacing,
} from "@/widgets/theme";
import { newsArguments } from "../../model/news";
import type { BandDeedRecord, BandEvent } from "../../model/protocol";
import { BTeamRecordBoxPop } from "./BTeamRecordBoxPop";

/**
 * Records carry seconds while the date helper is given milliseconds: 86,400 becomes 86,400,000
 * before the day is worked out.
 */
const dayText = (second: number): string => Language.getString("bt302", DateUtil.openServerDay(second * MS_PER_SECOND));

/**
 * Used by both kinds of row, so each has a box button even where it is never shown.
 */
const recordSkin = skin("BTeamRecordItem", () => {
  const timeTxt = caption({ width: 80 });
  const contentTxt = bodyText({ flex: 1, textAlign: "left" });
  const boxBtn = smallPrimaryButton("104");
  const mainGroup = rowPlate({ gap: spacing.sm }, timeTxt, contentTxt, boxBtn);
  return { root: mainGroup, parts: { mainGroup, timeTxt, contentTxt, boxBtn } };
});

const LAST_RISING_ROW = 3;

/** A line of the records. The first ones rise into place. */
abstract class RecordRow<T> extends BaseItemRenderer<T, PartsOf<typeof recordSkin>> {
  private readonly motion = new BaseListTween2(LAST_RISING_ROW);

  constructor() {
    super(recordSkin);
  }

  /**
   * Subclasses call this first, so that the row is registered under its present index before it
   * moves.
   */
  protected override dataChanged(_record: T): void {
    this.motion.registerTarget(this, this.itemIndex);
    this.motion.enterTween();
  }
}

class BTeamRecordItem extends RecordRow<BandEvent> {
  protected override dataChanged(event: BandEvent): void {
    super.dataChanged(event);
    const { time, type, name, ot } = event;
    const { timeTxt, contentTxt, boxBtn } = this.parts;
    // The line is set as rich text, so names and other values are escaped before they go in;
    // markup in the language text itself still works.
    const values = newsArguments(type, name, ot).map((value) => escapeMarkup(String(value)));
    timeTxt.text = dayText(time);
    // The type picks the wording: type 3 reads the text `btrc_3`.
    contentTxt.richText = Language.getString(`btrc_${type}`, ...values);
    boxBtn.visible = false;
  }
}

class BTeamTaskRecordItem extends RecordRow<BandDeedRecord> {
  protected override initEvent(): void {
    this.parts.boxBtn.icon = RED_DOT;
    this.onTap(
      this.parts.boxBtn,
      () => this.data && App.ui.popup(UIConst.BTEAM_RECORD, BTeamRecordBoxPop, null, this.data),
    );
    // The claimed boxes are part of the team info, so the button has to be judged again when that
    // changes.
    this.refreshOn([GEvent.MY_BT_INFO_UPDATE]);
  }

  protected override dataChanged(deed: BandDeedRecord): void {
    super.dataChanged(deed);
    const { fnt, tft, taskId } = deed;
    const { timeTxt, contentTxt, boxBtn } = this.parts;
    timeTxt.text = dayText(fnt);
    contentTxt.richText = tft;
    // A deed without a task id, or with 0, has no box. Otherwise the button shows until `rr` lists
    // the id: task 7 shows it with [3] or with no list at all, and hides it with [3, 7].
    boxBtn.visible = Boolean(taskId) && !App.bt.teamInfo.rr?.includes(taskId ?? 0);
  }
}

/**
 * The tip for no deeds shares a group with the deeds' scroller, so it appears in the same area.
 * Both halves flex by 1 and split the height left by the headings.
 */
const mainSkin = skin("BTeamRecordMainView", () => {
  const deeds = list({ renderer: BTeamTaskRecordItem, gap: spacing.xs });
  const emptyTip = emptyListTip("band_no_deeds");
  const events = list({ renderer: BTeamRecordItem, gap: spacing.xs });
  const root = page(
    { gap: spacing.sm },
    sectionHeading("band_deeds"),
    group({ flex: 1 }, scroller(FILL, deeds), emptyTip),
    sectionHeading("band_news"),
    scroller(events).set({ flex: 1 }),
  );
  return { root, parts: { deeds, emptyTip, events } };
});

export class BTeamRecordMainView extends BaseUI<PartsOf<typeof mainSkin>> {
  constructor() {
    super("BTeamRecordMainView", mainSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.BT_RECORD_LIST], this.updateView);
    // Fills the lists from what is already held, without waiting for the event.
    this.updateView();
  }

  private updateView(): void {
    this.parts.deeds.items = App.bt.btAchieveListmentList;
    this.parts.emptyTip.visible = App.bt.btAchieveListmentList.length === 0;
    this.parts.events.items = App.bt.btrecordInfo;
  }
}
