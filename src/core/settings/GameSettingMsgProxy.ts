import { App } from "@/core/App";
import { MessageProxy } from "@/core/net/MessageProxy";
import { SettingsPush } from "./protocol";

/** Fills the settings with what the server has stored. */
export class GameSettingMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(SettingsPush.stored, (stored) => App.gamesetting.takeStored(stored));
  }
}
