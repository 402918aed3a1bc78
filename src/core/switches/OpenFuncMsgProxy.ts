/*
 * Carries switch and unveil messages between the server and the client's state. A list of disabled
 * switches replaces the old one in `SwitchStore`, while unveil states go into the `openInfo` of
 * `App.openfeatures`.
 */
import { App } from "../App";
import { DispatcherManager } from "../events/DispatcherManager";
import { GEvent } from "../events/GEvent";
import { MessageProxy } from "../net/MessageProxy";
import { SwitchPush, SwitchRequest } from "./protocol";
import { SwitchStore } from "./SwitchStore";

/** The switches and the unveils. */
export class OpenFuncMsgProxy extends MessageProxy {
  static sendOpenFunc(switchId: number): void {
    App.socket.sendArgs(SwitchRequest.openFunction, null, switchId);
  }

  protected override addEvent(): void {
    this.listen(SwitchPush.switches, ({ disabled }) => SwitchStore.instance.setDisabled(disabled));
    this.mirror(SwitchPush.openInfo, App.openfeatures.openInfo, GEvent.FUNC_OPEN_CHANGE);
    this.listen(SwitchPush.unveiled, this.onUnveiled);
  }

  private onUnveiled(switchIds: number[]): void {
    for (const switchId of switchIds) App.openfeatures.setStatus(switchId);
    // Sent once after the whole batch, so that listeners find every function in it already marked.
    DispatcherManager.dispatch(GEvent.FUNC_OPEN_CHANGE);
  }
}
