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
  /** Nobody comments on the fight, as onlookers do on one against a boss. */
  quiet?: boolean;
  /** The client computes a fight against another player. */
  clientPvP?: boolean;
  /** A drag shows the joystick, whose `direction` the controller follows. */
  joystick?: boolean;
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
