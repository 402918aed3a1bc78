import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { SoundIds } from "@/core/sound/SoundIds";
import { Disguise } from "../room/rules";
import type { BaseAvatarHandler } from "../units/BaseAvatarHandler";
import { NodeVO } from "./NodeVO";
import { createNodeUnit } from "./nodeUnits";

// A boss may come in disguise. It sheds that in the middle of the fight, and the land changes with it.

export function greetDisguised(node: NodeVO | undefined): void {
  if (node?.model === Disguise.worn) App.sound.playEff(SoundIds.boss_chuxian);
}

export function showTrueLand(): void {
  DispatcherManager.dispatch(GEvent.CHANGE_BGLAYER, Disguise.land);
}

/** Gives the boss in its true form, as wounded as it was. */
export function shedDisguise(disguised: BaseAvatarHandler): BaseAvatarHandler {
  const node: NodeVO = Object.assign(new NodeVO(), disguised.data, { model: Disguise.shed });
  disguised.dispose();
  App.sound.playEff(SoundIds.boss_chuxian);
  return createNodeUnit(node);
}
