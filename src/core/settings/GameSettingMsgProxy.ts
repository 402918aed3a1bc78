import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { SettingsPush } from "./protocol";

/** Fills the settings with what the server has stored. */
export class GameSettingMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.mirror(SettingsPush.stored, App.gamesetting.info, GEvent.GAME_SETTING_INFO);
  }
}
