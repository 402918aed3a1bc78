import { type Cancel, ticker } from "@/engine";
import type { MapData } from "@/world/map/MapData";
import type { MapScene } from "@/world/scene/MapScene";

/** The life cycle of a map's controller. */
export class MapObiter {
  protected _start = false;
  protected _scene: MapScene | undefined;
  /** Gone once the map has been left. */
  protected _data: MapData | undefined;
  protected _type = 0;
  protected _loop = false;
  private readonly timers = new Set<Cancel>();

  start(data: MapData | undefined, scene: MapScene): void {
    if (!data || this._start) return;
    this._start = true;
    this._scene = scene;
    this._data = data;
    this._type = data.type;
    this._loop = data.loop ?? false;
    this.init(data);
  }

  stop(): void {
    this._start = false;
  }

  recycle(): void {
    for (const cancel of this.timers) cancel();
    this.timers.clear();
    this._data = this._scene = undefined;
    this._loop = this._start = false;
  }

  protected init(_data: MapData): void {}

  /** A delayed step, which never comes once the map has been left. */
  protected later(ms: number, step: () => void): Cancel {
    const cancel = () => {
      stopTimer();
      this.timers.delete(cancel);
    };
    const stopTimer = ticker.after(ms, () => {
      cancel();
      step();
    });
    this.timers.add(cancel);
    return cancel;
  }

  /** Makes a callback for something that may outlast the map, such as a story or an alert. */
  protected whileOnMap(step: () => void): () => void {
    return () => {
      if (this._data) step();
    };
  }
}
