/*
 * Shows one task of the pass as a row with its progress, its free and pass rewards, and a button
 * to claim or to go and do it. dataChanged redraws the row from the task it is given, while the
 * tap handlers, bound once, read the current data when tapped. That matters because a row can be
 * given another task.
 */
import { FunnyMsgProxy } from "@/activity/model/FunnyMsgProxy";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { column, list, type PartsOf, row, skin, spacer } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  bodyText,
  caption,
  colors,
  ONE_LINE,
  rowPlate,
  smallButton,
  smallPrimaryButton,
  spacing,
} from "@/widgets/theme";
import { PassReward } from "../passRules";
import { RelicDeed, RelicTab } from "../protocol";
import { RELIC_PAGES } from "../relicActivities";
import type { RelicTask } from "../SouthRelicManager";
import { SouthRelicTaskRewardItem } from "./SouthRelicTaskRewardItem";

/**
 * Shared by both lists, so free and pass rewards look alike and differ only in their data.
 */
const REWARDS = { renderer: SouthRelicTaskRewardItem, horizontal: true, gap: spacing.xs } as const;

const taskSkin = skin("SouthRelicTaskItem", () => {
  const titleTxt = bodyText({ ...ONE_LINE, textAlign: "left", bold: true });
  const progressTxt = caption(ONE_LINE);
  const freeList = list(REWARDS);
  const vipList = list(REWARDS);
  const getBtn = smallPrimaryButton("104");
  const goBtn = smallButton("103");
  const info = column(
    { flex: 1, gap: spacing.xs },
    row({ gap: spacing.sm }, titleTxt, spacer(), progressTxt),
    row({ gap: spacing.lg }, freeList, vipList),
  );
  return {
    root: rowPlate({ gap: spacing.sm, padding: [8, spacing.sm] }, info, getBtn, goBtn),
    parts: { titleTxt, progressTxt, freeList, vipList, getBtn, goBtn },
  };
});

/** A task of the pass, with what it pays everybody and what the pass adds. */
export class SouthRelicTaskItem extends BaseItemRenderer<RelicTask, PartsOf<typeof taskSkin>> {
  constructor() {
    super(taskSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.getBtn, this.claim);
    this.onTap(this.parts.goBtn, () => {
      // Purchase tasks are done in the shop, and other kinds lead to the boss page. The jump goes
      // out as an event, so the row needs no hold on the frame.
      const page = this.data?.conType === RelicDeed.Purchase ? RelicTab.Shop : RelicTab.Boss;
      DispatcherManager.dispatch(GEvent.FUNNY_PAGE_JUMP, RELIC_PAGES[page]);
    });
  }

  protected override dataChanged({ bagData, curNum, target }: RelicTask): void {
    const { titleTxt, progressTxt, freeList, vipList, getBtn, goBtn } = this.parts;
    const isDone = curNum >= target;
    titleTxt.richText = bagData.bagTitle;
    // The count is capped at the target, so 7 done of 5 reads as 5 of 5. The colour uses the
    // uncapped test, in which reaching the target is enough.
    progressTxt.set({
      text: Language.getString("public055", Math.min(curNum, target), target),
      textColor: isDone ? colors.gain : colors.textSoft,
    });
    freeList.items = App.southRelic.getTaskRewardData(bagData, PassReward.Free);
    vipList.items = App.southRelic.getTaskRewardData(bagData, PassReward.Vip);
    // Being done and being due are separate questions. An unfinished task offers the way to go,
    // and a finished one with nothing left to collect shows neither button.
    getBtn.visible = App.southRelic.isTaskDue(bagData);
    goBtn.visible = !isDone;
    // Can stay on for good, because the button itself is visible only while something is due.
    showRedPoint(getBtn, true);
  }

  /** Brings both rewards, as far as they are due. */
  private claim(): void {
    // Just the task's id is sent, not which of the two rewards is meant, so one tap covers both
    // lists.
    if (this.data) FunnyMsgProxy.sendReceiveReward(this.data.bagData.id);
  }
}
