import type { Handover } from "@/core/host/Handover";
import { LoadingConst } from "@/core/host/LoadingConst";
import { ErrorReporter } from "@/core/log/ErrorReporter";
import { installResources } from "@/core/resources/installResources";
import { ThemeAdapter } from "@/core/resources/ThemeAdapter";
import { Language } from "@/core/text/Language";
import { createStage, missingAssets, resources, type Stage } from "@/engine";
import { channelGroup, LoginGroup } from "@/login/kit/loginArt";

export interface Client {
  stage: Stage;
  /** Fetches the main part's code ahead of time. If that fails, `enterGame` asks for it again. */
  prepareGame(): void;
  /** Loads the main part's code and starts it; see `startGame`. */
  enterGame(handover: Handover): Promise<void>;
}

let booting: Promise<Client> | undefined;

/** Everything that comes before the first screen. It runs once, however often it is asked for. */
export function boot(): Promise<Client> {
  booting ??= prepareClient();
  return booting;
}

async function prepareClient(): Promise<Client> {
  ErrorReporter.watchPage();
  LoadingConst.init();
  Language.onMissing = (key) => missingAssets.report("text", key);

  const stageMade = createStage(document.getElementById("game") ?? document.body);
  await installResources(stageMade);
  const stage = await stageMade;
  // The first screen asks for these again, and by then they are on their way.
  resources.loadGroup(channelGroup(LoginGroup.loading)).catch(() => {});
  const theme = new Promise<void>((loaded, failed) => new ThemeAdapter().getTheme("theme", loaded, failed));
  await Promise.all([theme, resources.loadGroup("login")]);
  return {
    stage,
    prepareGame() {
      import("./startGame").catch(() => {});
    },
    async enterGame(handover) {
      const { startGame } = await import("./startGame");
      await startGame(stage, handover);
    },
  };
}
