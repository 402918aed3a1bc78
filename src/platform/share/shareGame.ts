import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { shareSignature } from "@/login/share/shareSignature";
import { ACTION_DONE, ExtraAction } from "../bridge/ExtraAction";

/** Has the host send a link to the game that names this player. */
export function shareGame(): void {
  // The open id is what a player logs in by, so it stays out of a link that anybody may read.
  const link = { shareUID: App.playerVo.uid, shareOpenID: "", shareTime: Math.floor(App.clock.serverTime / 1000) };
  const query = { shareUID: String(link.shareUID), shareTime: String(link.shareTime), sign: shareSignature(link) };
  vyrPlatSdk.gameExtraAction(ExtraAction.SHAREMESSAGE, { query }, ({ retCode }) =>
    showTip(retCode === ACTION_DONE ? "share_sent" : "share_failed"),
  );
}
