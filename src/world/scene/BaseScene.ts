import { DispatcherManager } from "@/core/events/DispatcherManager";
import { QVEvent } from "@/core/events/QVEvent";
import { Container } from "@/engine";
import type { Background } from "../map/background/Background";
import type { MapData } from "../map/MapData";
import { SceneType } from "../map/rules";

let entries = 0;

/** The display container of one map, in map pixels. The camera moves it. */
export class BaseScene extends Container {
  protected _bgLayer: Background | undefined;
  protected _stop = false;
  private _mapData: MapData | undefined;
  private _unid = 1;

  constructor() {
    super();
    // Or the layer would measure the whole map again at every move of the camera.
    this.includeInLayout = false;
  }

  get mapData(): MapData | undefined {
    return this._mapData;
  }

  get mapId(): number {
    return this._mapData?.mapId ?? 0;
  }

  get type(): number {
    return this._mapData?.type ?? SceneType.Chapter;
  }

  get mode(): number {
    return this._mapData?.mode ?? 0;
  }

  get sceneWidth(): number {
    return this._mapData?.w ?? 0;
  }

  get sceneHeight(): number {
    return this._mapData?.h ?? 0;
  }

  /** Which entry of a map this is, counted from 1. */
  get unid(): number {
    return this._unid;
  }

  enter(mapData: MapData): void {
    this._unid = ++entries;
    this._mapData = mapData;
    this.loadBegin(mapData);
  }

  updateCamera(x: number, y: number): void {
    this._bgLayer?.updateCamera(x, y);
  }

  start(): void {
    this._stop = false;
  }

  stop(): void {
    this._stop = true;
  }

  override dispose(): void {
    super.dispose();
    this._mapData = undefined;
  }

  /** Hook: loads what the scene needs, then calls `loadEnd`. */
  protected loadBegin(mapData: MapData): void {
    this.loadEnd(mapData);
  }

  protected loadEnd(mapData: MapData): void {
    this.createScene(mapData);
    DispatcherManager.dispatch(QVEvent.SCENE_SWITCH, this.mapId, this.type, this.unid);
  }

  /** Hook: builds the content. */
  protected createScene(_mapData: MapData): void {}
}
