import { App } from "@/core/App";
import type { Handover } from "@/core/host/Handover";
import { ErrorReporter } from "@/core/log/ErrorReporter";
import { getMsgPrompt } from "./getMsgPrompt";

/** Answers for the login part once the main part has taken over. */
export class LoginManager {
  static readonly instance = new LoginManager();

  readonly errReport = ErrorReporter.errReport;
  readonly getMsgPrompt = getMsgPrompt;

  /** The server that the player is on. */
  get serverData(): Handover["serverData"] {
    return App.handover.serverData;
  }

  /** Starts the client afresh, which takes a player who has a role to the server screen. */
  changeServer(): void {
    location.reload();
  }
}
