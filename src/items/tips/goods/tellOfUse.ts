import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { type Cancel, ticker } from "@/engine";

/** An answer that has not come by now never will. */
const PATIENCE_MS = 5000;

let stopWaiting: Cancel | undefined;

/** Says that some of a stack have been used, once they are gone. The server may refuse, and then gives its reason. */
export function tellOfUse(stack: GoodsInfo): void {
  const { count } = stack;
  const onGoodsChange = () => {
    if (stack.count >= count) return;
    stopWaiting?.();
    showTip("addbagcapacitysucc");
  };
  stopWaiting?.();
  const cancelTimeOut = ticker.after(PATIENCE_MS, () => stopWaiting?.());
  stopWaiting = () => {
    cancelTimeOut();
    DispatcherManager.removeListener(GEvent.GOODS_UPDATE, onGoodsChange);
  };
  DispatcherManager.addListener(GEvent.GOODS_UPDATE, onGoodsChange);
}
