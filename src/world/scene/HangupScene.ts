/*
 * Puts strolling robots on a map and lets its background be swapped while the scene lives. `run`
 * starts the fight first and then the robots, which are handed its controller. The listener for
 * the swap is added with the scene's content and is given to `own` for removal.
 */
import { App } from "@/core/App";
import { ConfigManager } from "@/core/config/ConfigManager";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { MapData } from "../map/MapData";
import { loadMap } from "./loadMap";
import { type RobotController, robotControllerSlot } from "./MapController";
import { MapScene } from "./MapScene";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** Gives the chapter scene the background and the effects of another map. */
    CHANGE_BGLAYER: [mapId: number];
  }
}

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The number of strolling robots on every chapter map; below 0, each map has its own. */
    ROBOT: number;
  }
}

ConfigManager.instance.define("ROBOT", Number);

/** The scene of the chapter map, where robots stroll. */
export class HangupScene extends MapScene {
  private _robotObiter: RobotController | undefined;

  override run(): void {
    super.run();
    this.initHangupRobot();
  }

  initHangupRobot(): void {
    const { mapData, _battleObiter: controller } = this;
    if (!mapData || !controller) return;
    // 0 is a setting of its own and means no robots; without a setting, -1 leaves the count to the
    // map.
    const setting = App.config.getDataByName("ROBOT") ?? -1;
    this._robotObiter ??= robotControllerSlot.get()?.();
    this._robotObiter?.setBattleObiter(controller);
    this._robotObiter?.start(mapData.role?.nodes ?? [], setting >= 0 ? setting : (mapData.robot ?? 0));
  }

  /**
   * Keeps the controller, so that `initHangupRobot` can start it again.
   */
  override clearRobot(): void {
    this._robotObiter?.stop();
  }

  override dispose(): void {
    // Comes before `super.dispose`, which disposes of the fight's controller that the robots were
    // given.
    this._robotObiter?.dispose();
    this._robotObiter = undefined;
    super.dispose();
  }

  protected override createScene(map: MapData): void {
    super.createScene(map);
    DispatcherManager.addListener(GEvent.CHANGE_BGLAYER, this.__changeBgLayerHandler, this);
    this.own(() => DispatcherManager.removeListener(GEvent.CHANGE_BGLAYER, this.__changeBgLayerHandler, this));
  }

  private async __changeBgLayerHandler(mapId: number): Promise<void> {
    const other = await loadMap(mapId);
    // The scene may be gone by the time the map has loaded.
    if (!other || this.disposed) return;
    // Only the look is borrowed: mode and size stay those of the map that the scene has entered.
    this.setBackground({ ...other, mode: this.mode, w: this.sceneWidth, h: this.sceneHeight });
    this._battleObiter?.clearMapEffect();
    this._battleObiter?.createMapEffect(other.elmeff);
  }
}
