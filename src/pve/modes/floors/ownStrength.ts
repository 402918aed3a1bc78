import { App } from "@/core/App";
import { knockOutRate } from "./rules";

/** The player's power, and the share of it that counts when he knocks a floor out, in per mille. */
export const ownStrength = (): { power: number; rate: number } => ({
  power: App.player.totalCap,
  rate: App.campaign.isOpenSweep ? knockOutRate() : 0,
});
