import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { singleton } from "@/core/utils/singleton";
import type { LoginNotice } from "./protocol";

/** Tells who has come online, where everybody should know (`App.logTip`). */
export class LoginTipManager {
  /** The latest notice, as it came. */
  dalaoLogTip: Partial<LoginNotice> = {};

  static get instance(): LoginTipManager {
    return singleton(LoginTipManager);
  }

  init(): void {
    this.dalaoLogTip = {};
  }

  openDalaoTipsPop(): void {
    SwitchHelps.openLoginTip();
  }
}
