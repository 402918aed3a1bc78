/*
 * Shows one opening time with buttons for its modes, today's on the left and tomorrow's in a
 * quieter style on the right. New data empties both columns and fills them again, while the
 * entrance plays just once for each item. Each button follows its own link.
 */
import { TaskHelp } from "@/core/links/TaskHelp";
import { Language } from "@/core/text/Language";
import { DateUtil } from "@/core/utils/DateUtil";
import { type Button, Ease, type Group, type PartsOf, Tween } from "@/engine";
import { sourceName } from "@/widgets/buy/OutputItem";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { smallButton, smallQuietButton } from "@/widgets/theme";
import type { ScheduleRow } from "../schedule";
import { DAY_WIDTH, modelTimeItemSkin } from "./ModelTimeItem.skin";

const ENTRANCE = { waitMs: 300, staggerMs: 45, ms: 500, zoom: 1.1 };

/** The modes that open at one time of the day, or all day. Today's stand out. */
export class ModelTimeItem extends BaseItemRenderer<ScheduleRow, PartsOf<typeof modelTimeItemSkin>> {
  private entered = false;

  constructor() {
    super(modelTimeItemSkin);
  }

  protected override dataChanged({ openTime, leftModel, rightModel }: ScheduleRow): void {
    const { timeLab, leftGroup, rightGroup } = this.parts;
    // Compared with undefined because 0 is a real time, midnight.
    timeLab.text =
      openTime === undefined ? Language.getString("schedule_all_day") : DateUtil.formatDateBySec5_1(openTime);
    showModes(leftGroup, leftModel, smallButton);
    showModes(rightGroup, rightModel, smallQuietButton);
    if (!this.entered) this.enterTween();
  }

  private enterTween(): void {
    this.entered = true;
    // Hidden and slightly enlarged before the wait, so that the row does not flash up first. Index
    // 2 waits 300 + 45 * 2 = 390 ms.
    Tween.get(this.parts.mainGroup.set({ alpha: 0, zoom: ENTRANCE.zoom }))
      .wait(ENTRANCE.waitMs + ENTRANCE.staggerMs * this.itemIndex)
      .to({ alpha: 1, zoom: 1 }, ENTRANCE.ms, Ease.cubicOut);
  }
}

function showModes(column: Group, jumpIds: readonly number[], makeButton: () => Button): void {
  // Walks a copy, since children that leave the list during the loop would make it skip others.
  for (const old of [...column.children]) old.dispose();
  // A link of 0 gets no button.
  for (const jumpId of jumpIds.filter(Boolean)) {
    const button = column.addChild(makeButton().set({ label: sourceName(jumpId), width: DAY_WIDTH }));
    button.on("tap", () => TaskHelp.skip(jumpId));
  }
}
