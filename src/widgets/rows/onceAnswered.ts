import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { DisplayObject } from "@/engine";

/** Keeps a sign that there is nothing out of sight while the view that has just opened waits for its content. */
export function onceAnswered<Sign extends DisplayObject>(sign: Sign): Sign {
  const update = () => {
    sign.alpha = App.socket.isFillingView ? 0 : 1;
  };
  DispatcherManager.addListener(GEvent.ANSWER_AWAITED, update);
  sign.own(() => DispatcherManager.removeListener(GEvent.ANSWER_AWAITED, update));
  update();
  return sign;
}
