import { isopen } from "@/core/switches/switchTests";
import { Fairy } from "../protocol";

const PAGE_SWITCHES: Readonly<Record<number, number>> = { [Fairy.Dragons]: 459, [Fairy.TenBodies]: 460 };

/** Whether the pages of a fairy may be visited. Some have a switch of their own. */
export function arePagesOpen(fairy: number): boolean {
  const switchId = PAGE_SWITCHES[fairy];
  return switchId === undefined || isopen(switchId, false);
}
