/*
 * Shows one row for each of the day's rewarded shares and leads on to the friends' tasks. The rows
 * are rebuilt from App.qqmini.shareInfo when the page is filled and whenever that information
 * changes. A tap on a row's claim sends a request and leaves the row as it is.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";
import { PlatformMsgProxy } from "../../bridge/PlatformMsgProxy";
import { ShareOp } from "../../bridge/protocol";
import { PlatformAwardPre } from "../../bridge/rules";
import { friendsDot } from "../redPoints";
import { REWARDED_SHARES_A_DAY } from "../rules";
import { shareGame } from "../shareGame";
import { qqShareViewSkin } from "./QQShareView.skin";

/** Today's shares with their rewards, and the way to the tasks of invited friends. */
export class QQShareView extends BaseUI<PartsOf<typeof qqShareViewSkin>> {
  constructor() {
    super("QQShareView", qqShareViewSkin);
  }

  protected override initEvent(): void {
    const { shareBtn, tasksBtn } = this.parts;
    this.onTap(shareBtn, shareGame);
    this.onTap(tasksBtn, () => App.ui.open("ShareTaskFrame"));
    this.refreshOn([GEvent.QQ_SHARE_INFO_UPDATE], this.initData);
    // The button carries the friends' part of the dot alone, so that a waiting share reward
    // doesn't point to the tasks.
    bindRedPoint(tasksBtn, friendsDot.check, friendsDot.events);
  }

  protected override initData(): void {
    // Rows count shares from 1, so three rewarded shares give entries for 1, 2 and 3.
    this.parts.rewardList.entries = Array.from({ length: REWARDED_SHARES_A_DAY }, (_, index) => entryFor(index + 1));
  }
}

/**
 * Award is compared as a count, so rewards count as taken in order. With count 2 and award 1, the
 * first row is reached and claimed, the second reached and unclaimed, the third not reached.
 */
function entryFor(shares: number): ClaimEntry {
  const { count, award } = App.qqmini.shareInfo;
  return {
    title: Language.getString("share_times", shares),
    rewards: TemplateManager.getPreviewByKey(PlatformAwardPre.dailyShare),
    progress: [count, shares],
    state: claimStateOf(count >= shares, award >= shares),
    claim: () => PlatformMsgProxy.qqShareOption(ShareOp.Claim, shares),
  };
}
