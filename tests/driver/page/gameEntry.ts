// Stands in for the game's entry script in the journeys' build, so that a journey can skip the login screens.
import { LoadingConst } from "@/core/host/LoadingConst";
import { resources } from "@/engine";
import { boot } from "@/main/boot";
import { pageSetup } from "./hook";
import { track } from "./work";

async function start(): Promise<void> {
  const entry = (await pageSetup)?.entry ?? "login";
  if (entry === "login") {
    await import("@/main/entry");
    return;
  }
  const { enterGame } = await boot();
  if (entry === "stage") await resources.loadManifest(LoadingConst.res_path);
  else void enterGame(entry);
}

void track(start());
