import { startLogin } from "@/login/startLogin";
import { boot } from "./boot";

/** The page's own notice, which needs no stage, font or picture. */
const notice = document.getElementById("notice");

async function start(): Promise<void> {
  const { stage, prepareGame, enterGame } = await boot();
  await startLogin(stage, { prepareMainPart: prepareGame, mainPart: enterGame });
  notice?.remove();
}

start().catch((error: unknown) => {
  notice?.classList.add("failed");
  notice?.addEventListener("click", () => location.reload());
  reportError(error);
});
