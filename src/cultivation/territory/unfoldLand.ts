import { isWorthFraming } from "@/battle/units/PlayerHandler";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Tween } from "@/engine";
import { TerrBones } from "@/widgets/bones/TerrBones";
import { SceneType } from "@/world/map/rules";

const SCALE = 0.75;
const DUSK = { fadeMs: 250, stayMs: 500 };

let land: TerrBones | undefined;

/** Beneath the hero who fights a boss or a rival his own land unfolds, with the first blow. Lesser foes on the road see it go. */
export function unfoldLandInFights(): void {
  DispatcherManager.addListener(GEvent.SCENE_LEAVE, fold);
  DispatcherManager.addListener(GEvent.PLAYER_STRIKES, () => {
    const foe = App.player.playerHandler.selectedFoe;
    if (foe && isWorthFraming(foe)) unfold();
    else if (App.scene.sceneType === SceneType.Chapter) fold();
  });
}

function fold(): void {
  land?.dispose();
  land = undefined;
}

function unfold(): void {
  if (land) return;
  land = TerrBones.createEffect(App.territory.model, App.player.playerHandler)?.set({ scaleX: SCALE, scaleY: SCALE });
  const dusk = land && TerrBones.createMast();
  if (!dusk) return;
  Tween.get(dusk.set({ alpha: 0 }))
    .to({ alpha: 1 }, DUSK.fadeMs)
    .wait(DUSK.stayMs)
    .to({ alpha: 0 }, DUSK.fadeMs)
    .call(dusk.dispose, dusk);
}
