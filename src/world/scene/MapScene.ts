import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { GConfig } from "@/core/GConfig";
import { StageManager } from "@/core/StageManager";
import type { XY } from "@/core/utils/GMath";
import { BgsLayer } from "../map/background/BgsLayer";
import type { MapData } from "../map/MapData";
import { BaseScene } from "./BaseScene";
import { type MapController, MapStatus, type ScenePlayer, scenePlayerSlot } from "./MapController";
import { sceneTypes } from "./sceneTypes";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** Where the followed figure stands, from the centre of the screen, on a map that does not say. */
    CAMERA_OFF_X: number;
    CAMERA_OFF_Y: number;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The scene is about to go: whatever belongs to its fight hides. */
    SCENE_LEAVE: [];
  }
}

/** A map with its background, its figures, the player's unit and the controller of its type. */
export class MapScene extends BaseScene {
  protected _playerHandler: ScenePlayer | undefined;
  protected _battleObiter: MapController | undefined;

  get battleObiter(): MapController | undefined {
    return this._battleObiter;
  }

  get isDuelling(): boolean {
    return this._battleObiter?.isDuelling ?? false;
  }

  get mapStauts(): MapStatus {
    return this._battleObiter?.mapStatus ?? MapStatus.Running;
  }

  set mapStauts(status: MapStatus) {
    if (this._battleObiter) this._battleObiter.mapStatus = status;
  }

  /** Begins the fight. */
  run(): void {
    this.start();
    this._battleObiter?.startRun();
    this._battleObiter?.checkNextAction();
  }

  resetPlayerBuff(): void {
    this._playerHandler?.resetBuff();
  }

  /** Sends the strolling robots away, on a map that has them. */
  clearRobot(): void {}

  override dispose(): void {
    if (this.disposed) return;
    this.stop();
    DispatcherManager.dispatch(GEvent.SCENE_LEAVE);
    this._battleObiter?.dispose();
    this._playerHandler?.dispose();
    this._battleObiter = this._playerHandler = undefined;
    GApp.avatarLayer.clear();
    GApp.avatarLayer.removeFromParent();
    App.camera.reset();
    super.dispose();
  }

  protected override createScene(map: MapData): void {
    GConfig.CAMERA_OFF_X = map.cox ?? StaticData.CAMERA_OFF_X;
    GConfig.CAMERA_OFF_Y = map.coy ?? StaticData.CAMERA_OFF_Y;
    StageManager.cameraReset();
    this.setBackground(map);
    this.addChild(GApp.avatarLayer);
    this.aimCamera(map);

    this._playerHandler = scenePlayerSlot.get()?.(() => this.onActionEnd());
    this.initPlayerPos(birthPoint(map));
    App.camera.target ??= this._playerHandler;

    const controllerClass = sceneTypes.get(map.type)?.controller;
    this._battleObiter = controllerClass && new controllerClass();
    this._battleObiter?.start(map, this);
  }

  protected initPlayerPos(point: XY): void {
    this._playerHandler?.initPos(point);
  }

  protected setBackground(map: MapData): void {
    const previous = this._bgLayer;
    this._bgLayer = this.addChildAt(new BgsLayer(map), 0);
    App.camera.refresh();
    previous?.dispose();
  }

  private aimCamera(map: MapData): void {
    const { camera } = App;
    camera.scene = this;
    const { x, y } = birthPoint(map);
    if (!map.cx && !map.cy) camera.moveCamera(x, y);
    // The camera hears of a resize only later, and a still one would leave the new part of the stage bare.
    const { stage } = StageManager;
    stage.on("resize", camera.refresh, camera);
    this.own(() => stage.off("resize", camera.refresh, camera));
  }

  protected onActionEnd(): void {
    if (!this._stop) this._battleObiter?.actionNext();
  }
}

function birthPoint(map: MapData): XY {
  return map.role?.birth?.[0] ?? { x: 0, y: 0 };
}
