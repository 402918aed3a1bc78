import { App } from "@/core/App";

/** The player's damage to the boss whose life bar shows. */
export const damageHere = (): number => App.campaign.damageInfo[App.campaign.curBossId]?.s ?? 0;
