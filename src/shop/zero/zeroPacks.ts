import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { isopen } from "@/core/switches/switchTests";
import { ZERO_PACKS_SWITCH } from "./rules";

/** The pack that the entry stands for: the first not bought, or else one whose price is still to come back. */
export function getZeroTemp(): GiftPackTemp | undefined {
  if (!isopen(ZERO_PACKS_SWITCH, false)) return undefined;
  const { zerop } = App;
  return (
    zerop.packs.find(({ tid }) => !zerop.getPackStatus(tid)) ?? zerop.packs.find(({ tid }) => zerop.isPending(tid))
  );
}
