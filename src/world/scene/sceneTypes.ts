import { App } from "@/core/App";
import { Registry } from "@/core/features/Registry";
import type { MapController } from "./MapController";
import type { MapScene } from "./MapScene";

/** How the rest of the game behaves on the maps of one type. Every trait is off unless given. */
export interface SceneTraits {
  /** The player may go straight to another map while no special fight is on. */
  canSwitch?: boolean;
  /** The `barType` bits of the bars that are hidden. */
  hiddenBars?: number;
  /** Its own buttons stand where side tips would. */
  hidesSideTips?: boolean;
  /** The top bar folds itself away during the fight. */
  showTopView?: boolean;
  /** The player attacks from its place. */
  stand?: boolean;
  /** A buff may summon mirror robots. */
  huituRebirth?: boolean;
  /** Others see the player walk, so its paths go to the server. */
  sharedMoves?: boolean;
  infinityHp?: boolean;
  pveDamageRank?: boolean;
  /** A panel of its own tells who has done how much damage, so no list of that hangs beneath the boss's life. */
  tellsDamage?: boolean;
  /** Nobody comments on the fight, as onlookers do on one against a boss. */
  quiet?: boolean;
  /** The client computes a fight against another player. */
  clientPvP?: boolean;
  /** A drag shows the joystick, whose `direction` the controller follows. */
  joystick?: boolean;
  /** The bosses' rewards can be looked at: by a button on their HP bar, or only if the mode opens them. */
  bossRewards?: "button" | "onRequest";
  /** No tip says that a boss stands again, as the player can see for themselves. */
  hidesRevivalTips?: boolean;
  /** What decides who is friend or foe, and so the colours of the players' names. */
  sides?: "camp" | "guild";
  /** So many fight here that names stand alone, without title or stage, and the fights of others show no numbers. */
  crowded?: boolean;
  /** Where the map's name is announced: not at all, or beneath the panel that stands in its usual place. */
  mapName?: "none" | "low";
  /** The client decides its fights alone, so casts that strike nobody are not reported. */
  unreported?: boolean;
  /** A victory over the copy of a player is shown by the result frame alone. */
  plainVictory?: boolean;
}

export interface SceneTypeDefinition extends SceneTraits {
  /** Without one, the map only shows. */
  controller?: new () => MapController;
  /** Fetches the controller together with the map, where it has panels of its own. */
  loadController?: () => Promise<new () => MapController>;
  /** A plain `MapScene` unless given. */
  scene?: new () => MapScene;
}

declare module "@/core/features/defineFeature" {
  interface FeatureDefinition {
    /** By scene type. */
    maps?: Record<number, SceneTypeDefinition>;
  }
}

export const sceneTypes = new Registry<number, SceneTypeDefinition>("scene types");

/** The traits of the map that is shown. */
export const traitsHere = (): SceneTraits => sceneTypes.find(App.scene.sceneType) ?? {};
