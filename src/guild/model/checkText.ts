import { App } from "@/core/App";

/** The scene of the host's check for what guilds are called and tell. */
const GUILD_SCENE = 3;

/** Has the host judge a text of the guild, and answers while the view that asked still stands. */
export function checkText(view: { disposed: boolean }, text: string, answer: (isClean: boolean) => void): void {
  App.platform.checkContent(GUILD_SCENE, text, (retCode) => {
    if (!view.disposed) answer(retCode === 0);
  });
}
