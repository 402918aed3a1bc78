import { Slot } from "@/core/features/Slot";
import type { XY } from "@/core/utils/GMath";
import type { MapData, MapEffectRecord, PlayerNode } from "../map/MapData";
import type { MapScene } from "./MapScene";

export const MapStatus = {
  Unstarted: 0,
  Running: 1,
  Over: 2,
  /** The entrance of the chapter's boss or of a duel is playing. */
  Sequence: 3,
  BossNodes: 4,
  Paused: 5,
  /** A result has come, and the mode goes on after it. */
  Waiting: 6,
} as const;
export type MapStatus = (typeof MapStatus)[keyof typeof MapStatus];

/** What a scene needs of the object that runs its fight. */
export interface MapController {
  mapStatus: MapStatus;
  /** A duel that only the client knows of has broken off the road. */
  readonly isDuelling: boolean;
  start(data: MapData, scene: MapScene): void;
  startRun(): void;
  checkNextAction(): void;
  /** Decides the player's next step, and answers whether there is one. */
  actionNext(): boolean;
  createMapEffect(effects: readonly MapEffectRecord[] | undefined): void;
  clearMapEffect(): void;
  dispose(): void;
}

/** What a scene needs of the player's unit. */
export interface ScenePlayer extends Readonly<XY> {
  initPos(point: XY): void;
  /** Returns the buffs to what they are outside a special fight. */
  resetBuff(): void;
  dispose(): void;
}

/** Readies the player's unit for a new map. The unit calls `onActionEnd` after each action, walk and wait. */
export const scenePlayerSlot = new Slot<(onActionEnd: () => void) => ScenePlayer>("player's unit");

export interface RobotController {
  setBattleObiter(controller: MapController): void;
  start(nodes: readonly PlayerNode[], count: number): void;
  stop(): void;
  dispose(): void;
}

export const robotControllerSlot = new Slot<() => RobotController>("strolling robots");
