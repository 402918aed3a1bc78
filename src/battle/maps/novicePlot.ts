import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { SoundIds } from "@/core/sound/SoundIds";
import type { BaseAvatarHandler } from "../units/BaseAvatarHandler";
import { NodeVO } from "./NodeVO";
import { createNodeUnit } from "./nodeUnits";

// The first boss comes in disguise. It sheds that in the middle of the fight, and the land changes with it.

export const NOVICE_PLOT_STORY = "novice_plot";
const DISGUISE = "monster_rulai_a";
const TRUE_FORM = "monster_rulai_b";
const TRUE_LAND = 25;

export function greetDisguised(node: NodeVO | undefined): void {
  if (App.playerVo.chapter === 1 && node?.model === DISGUISE) App.sound.playEff(SoundIds.boss_chuxian);
}

export function showTrueLand(): void {
  DispatcherManager.dispatch(GEvent.CHANGE_BGLAYER, TRUE_LAND);
}

/** Gives the boss in its true form, as wounded as it was. */
export function shedDisguise(disguised: BaseAvatarHandler): BaseAvatarHandler {
  const node: NodeVO = Object.assign(new NodeVO(), disguised.data, { model: TRUE_FORM });
  disguised.dispose();
  App.sound.playEff(SoundIds.boss_chuxian);
  return createNodeUnit(node);
}
