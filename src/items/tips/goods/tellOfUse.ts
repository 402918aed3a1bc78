import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { Cancel } from "@/engine";
import { onceTrue } from "@/widgets/kit/onceTrue";

let stopWaiting: Cancel | undefined;

/** Says that some of a stack have been used, once they are gone. */
export function tellOfUse(stack: GoodsInfo): void {
  const { count } = stack;
  stopWaiting?.();
  stopWaiting = onceTrue(
    [GEvent.GOODS_UPDATE],
    () => stack.count < count,
    () => showTip("addbagcapacitysucc"),
  );
}
