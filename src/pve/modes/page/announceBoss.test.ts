/*
 * Checks when `announceBoss` opens its popup, with the real action queue and event dispatcher but
 * a faked `App` around them. The boss's state and the fight are plain flags that the helpers flip,
 * and the ticker is stepped by hand. The expected numbers are running totals of popups, so each
 * step depends on those before it.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { ActionQueueManager } from "@/core/ui/actions/ActionQueueManager";
import { strollSlot } from "@/core/ui/actions/UnaskedPopupAction";
import { UIConst } from "@/core/ui/UIConst";
import { ticker } from "@/engine";
import { announceBoss } from "./announceBoss";

await startTestApp();
const showPopupByName = vi.fn(() => Promise.resolve(undefined));
const openScreens = new Set<string>();
Object.assign(App, {
  aqueue: ActionQueueManager.instance,
  guide: { hasGuide: false },
  layer: { hasPopup: false },
  ui: { isLoading: false, showPopupByName, hasUI: (id: string) => openScreens.has(id) },
});

it("tells whoever fights elsewhere afterwards, once for all its coming, unless it has gone or he is at its page", async () => {
  let [isOut, isFighting] = [false, true];
  strollSlot.fill(() => !isFighting);
  announceBoss({
    event: GEvent.CROSS_BOSS_PANEL,
    isOut: () => isOut,
    switchId: 0,
    popup: "CrossBossOpenPop",
    screen: UIConst.BOSS,
  });
  const news = (...states: boolean[]) => {
    for (const state of states) {
      isOut = state;
      DispatcherManager.dispatch(GEvent.CROSS_BOSS_PANEL);
    }
  };
  // Ticks once while the fight still holds the popup back and once after it ends, then starts the
  // next fight. Returns all calls so far, not just the new ones.
  const endFight = () => {
    ticker.step(1000);
    isFighting = false;
    ticker.step(1000);
    isFighting = true;
    return showPopupByName.mock.calls.length;
  };
  // Lets the popup's resolved promise run on, then ticks so that the queue can finish the action
  // before the next news.
  const clearQueue = async () => {
    await Promise.resolve();
    ticker.step(100);
  };
  // What the event told at the login went unheard.
  DispatcherManager.dispatch(GEvent.SEND_OVER);
  news(true);
  expect(endFight()).toBe(1);
  await clearQueue();
  // Two comings during one fight add one popup, from 1 to 2, because the second finds an action
  // already waiting.
  news(false, true, false, true);
  expect(endFight()).toBe(2);
  await clearQueue();
  // The boss is gone again when the fight ends, so the waiting action gives up and the total stays
  // 2.
  news(false, true, false);
  expect(endFight()).toBe(2);
  news(true);
  expect(endFight()).toBe(3);
  await clearQueue();
  // With the boss's own screen open the coming is no news, and the total stays 3.
  openScreens.add(UIConst.BOSS);
  news(false, true);
  expect(endFight()).toBe(3);
});
