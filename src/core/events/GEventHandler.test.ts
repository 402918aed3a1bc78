/*
 * Checks that a listener which subscribes itself anew at each call stays a single subscription,
 * and that disposing of its owner removes it from the bus.
 */
import { expect, it, vi } from "vitest";
import { DispatcherManager } from "./DispatcherManager";
import { GEvent } from "./GEvent";
import { GEventHandler } from "./GEventHandler";

it("keeps a listener once that a row adds at every redraw", () => {
  const removals = vi.spyOn(DispatcherManager, "removeListener");
  const listeners = new GEventHandler();
  const redraw = vi.fn((): void => listeners.addGevent(GEvent.GOODS_UPDATE, redraw));
  redraw();
  for (let time = 0; time < 3; time++) DispatcherManager.dispatch(GEvent.GOODS_UPDATE, []);
  listeners.dispose();
  DispatcherManager.dispatch(GEvent.GOODS_UPDATE, []);
  // One direct call and three dispatches make four; the dispatch after `dispose` adds none.
  expect(redraw).toHaveBeenCalledTimes(4);
  expect(removals).toHaveBeenCalledOnce();
});
