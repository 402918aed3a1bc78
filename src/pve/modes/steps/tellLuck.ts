/*
 * Listens for changes of the luck counters and shows a tip when their sum has dropped since the
 * last event.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";

/** Says so whenever luck has doubled what a boss gave. */
export function tellLuck(): void {
  const left = () => App.pc.getRemainLuckyCount() + App.pc.getMonsterLuckyCount() + App.pc.getRemainEuropeCount();
  // The first event finds 0 here, so it sets the baseline without a tip.
  let before = 0;
  DispatcherManager.addListener(GEvent.BOSS_LUCKY_COUNT, () => {
    if (left() < before) showTip("boss_lucky");
    before = left();
  });
}
