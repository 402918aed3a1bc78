/*
 * Asks for preview rewards and records the chapters whose reward the server reports as taken.
 */
import { App } from "../App";
import { DispatcherManager } from "../events/DispatcherManager";
import { GEvent } from "../events/GEvent";
import { MessageProxy } from "../net/MessageProxy";
import { SwitchPush, SwitchRequest } from "./protocol";

/** The rewards of the function previews. */
export class PreviewMsgProxy extends MessageProxy {
  static sendGetFuncOpen(chapter: number | string): void {
    App.socket.sendArgs(SwitchRequest.previewReward, null, String(chapter));
  }

  protected override addEvent(): void {
    this.listen(SwitchPush.previewsTaken, ({ open }) => {
      if (!open?.length) return;
      // Entries are only added. The chapters arrive as strings, which as object keys match the
      // numbers that `canTakePreviewReward` looks up.
      for (const chapter of open) App.playerVo.openDict[chapter] = true;
      DispatcherManager.dispatch(GEvent.FUN_OPEN_GET);
    });
  }
}
