import { Game } from "@tests/driver/Game";
import globalSetup from "@tests/driver/globalSetup";
import { JourneySandbox } from "@tests/driver/JourneySandbox";
import { withPage } from "../tools/browser/withPage";

/** Runs a benchmark against the whole game, with a sandbox of its own. */
export async function withGame<Result>(measure: (game: Game) => Promise<Result>): Promise<Result> {
  await globalSetup();
  const sandbox = new JourneySandbox();
  await sandbox.start();
  try {
    return await withPage(async (page) => {
      const game = await Game.on(page, sandbox);
      game.forgoShortcuts();
      return measure(game);
    });
  } finally {
    await sandbox.dispose();
  }
}
