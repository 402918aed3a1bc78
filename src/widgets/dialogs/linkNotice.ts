import { App } from "@/core/App";
import { showGameOver } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { LayerMode } from "@/core/ui/layers/Layer";
import { CENTER, type DisplayObject, TextInput } from "@/engine";
import { bodyText, caption, goldPanel } from "../theme";
import { Loading } from "./Loading";

/** Shows that the game is not dead, only its line slow. The player may go on meanwhile. */
export function watchAnswers(): void {
  const sign = new Loading().set({ name: "waitSign", touchEnabled: false });
  DispatcherManager.addListener(GEvent.ANSWER_AWAITED, (isLate) => (isLate ? sign.show() : sign.hide()));
}

/** Covers the game while the link to the server is down, since nothing the player did would be heard. */
export function watchLink(): void {
  let notice: DisplayObject | undefined;
  const hide = () => {
    notice?.dispose();
    notice = undefined;
  };
  DispatcherManager.addListener(GEvent.LINK_LOST, () => {
    // The notice can't cover the browser's own input field, and a line sent now would be lost.
    TextInput.inUse?.blur();
    notice ??= goldPanel(
      { ...CENTER, name: "linkNotice", padding: [24, 40], align: "center" },
      bodyText("link_lost"),
      caption("link_reconnecting"),
    );
    App.layer.stageTopLayer.addToLayer(notice, LayerMode.Cover);
  });
  for (const comeback of [GEvent.LINK_RESUMED, QVEvent.GAME_RECONNECTION])
    DispatcherManager.addListener(comeback, hide);
  DispatcherManager.addListener(GEvent.LINK_ENDED, (reason) => {
    // Without a lost link before it, the end is explained by the server's last push or by the login part.
    if (notice && (reason === "refused" || reason === "unreachable")) showGameOver("link_ended");
    hide();
  });
}
