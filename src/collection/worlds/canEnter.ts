import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { World } from "./worlds";

/** A world opens with the first card of its series, as a tip says on request. */
export function canEnter(world: World | undefined, withTip: boolean): boolean {
  if (!world) return false;
  const isOpen = App.collectionSec.isEntered(world);
  if (!isOpen && withTip) showTip(`collection08_${world.series}`);
  return isOpen;
}
