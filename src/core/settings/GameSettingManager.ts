import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { ObjectUtil } from "@/core/utils/ObjectUtil";
import { singleton } from "@/core/utils/singleton";
import { DisplayQuality, type GameSettings } from "./protocol";

/** The player's settings (`App.gamesetting`). A change takes effect at once, and lasts once `saveData` has sent it. */
export class GameSettingManager {
  readonly info: GameSettings = {};
  /** What the player has chosen since the start. The link may have been down when it was to be stored. */
  readonly #chosen: GameSettings = {};

  static get instance(): GameSettingManager {
    return singleton(GameSettingManager);
  }

  get displayqua(): number {
    return this.info.qua || DisplayQuality.High;
  }

  set displayqua(quality: number) {
    this.choose({ qua: quality });
  }

  get autoPhd(): boolean {
    return Boolean(this.info.autophd);
  }

  set autoPhd(on: boolean) {
    this.choose({ autophd: Number(on) });
  }

  get autoSkgm(): boolean {
    return Boolean(this.info.autoskgm);
  }

  set autoSkgm(on: boolean) {
    this.choose({ autoskgm: Number(on) });
  }

  get autoTask(): boolean {
    return Boolean(this.info.autotask);
  }

  set autoTask(on: boolean) {
    this.choose({ autotask: Number(on) });
  }

  get focusOa(): boolean {
    return Boolean(this.info.focusOa);
  }

  set focusOa(on: boolean) {
    this.choose({ focusOa: Number(on) });
  }

  /** Whether views play their opening and list tweens. */
  get tweenPlay(): boolean {
    return this.isHigher(DisplayQuality.Middle);
  }

  /** Whether the display quality is this one or better. */
  isHigher(quality: DisplayQuality): boolean {
    return this.displayqua >= quality;
  }

  /** The player's own choice outlives what the server has stored, and is stored anew. */
  takeStored(stored: GameSettings): void {
    ObjectUtil.oto(stored, this.info);
    if (Object.keys(this.#chosen).length > 0) {
      Object.assign(this.info, this.#chosen);
      CommonMsgProxy.saveGameSetting(this.#chosen);
    }
    DispatcherManager.dispatch(GEvent.GAME_SETTING_INFO);
  }

  saveData(): void {
    CommonMsgProxy.saveGameSetting(this.info);
    DispatcherManager.dispatch(GEvent.GAME_SETTING_INFO);
  }

  private choose(settings: GameSettings): void {
    Object.assign(this.info, settings);
    Object.assign(this.#chosen, settings);
  }
}
