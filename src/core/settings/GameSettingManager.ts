import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { singleton } from "@/core/utils/singleton";
import { DisplayQuality, type GameSettings } from "./protocol";

/** The player's settings (`App.gamesetting`). A change takes effect at once, and lasts once `saveData` has sent it. */
export class GameSettingManager {
  readonly info: GameSettings = {};

  static get instance(): GameSettingManager {
    return singleton(GameSettingManager);
  }

  get displayqua(): number {
    return this.info.qua || DisplayQuality.High;
  }

  set displayqua(quality: number) {
    this.info.qua = quality;
  }

  get autoPhd(): boolean {
    return Boolean(this.info.autophd);
  }

  set autoPhd(on: boolean) {
    this.info.autophd = Number(on);
  }

  get autoSkgm(): boolean {
    return Boolean(this.info.autoskgm);
  }

  set autoSkgm(on: boolean) {
    this.info.autoskgm = Number(on);
  }

  get autoTask(): boolean {
    return Boolean(this.info.autotask);
  }

  set autoTask(on: boolean) {
    this.info.autotask = Number(on);
  }

  get focusOa(): boolean {
    return Boolean(this.info.focusOa);
  }

  set focusOa(on: boolean) {
    this.info.focusOa = Number(on);
  }

  /** Whether views play their opening and list tweens. */
  get tweenPlay(): boolean {
    return this.isHigher(DisplayQuality.Middle);
  }

  /** Whether the display quality is this one or better. */
  isHigher(quality: number): boolean {
    return this.displayqua >= quality;
  }

  saveData(): void {
    CommonMsgProxy.saveGameSetting(this.info);
    DispatcherManager.dispatch(GEvent.GAME_SETTING_INFO);
  }
}
