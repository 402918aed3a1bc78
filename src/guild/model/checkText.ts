import { App } from "@/core/App";
import { showNotice } from "@/core/common/notices";
import { Language } from "@/core/text/Language";
import { escapeMarkup } from "@/engine";

/** The scene of the host's check for what guilds are called and tell. */
const GUILD_SCENE = 3;

/** Has the host judge a text of the guild, and answers while the view that asked still stands. */
export function checkText(view: { disposed: boolean }, text: string, answer: (isClean: boolean) => void): void {
  App.platform.checkContent(GUILD_SCENE, text, (retCode) => {
    if (!view.disposed) answer(retCode === 0);
  });
}

/** The same for what an officer tells all members. It is stored also if the screen has been closed meanwhile. */
export function storeMessage(text: string, store: (text: string) => void): void {
  App.platform.checkContent(GUILD_SCENE, text, (retCode) => {
    if (retCode === 0) store(text);
    else showNotice(Language.getString("family_notice_refused"));
  });
}

/** Shows all of such a text to whoever taps its place. */
export function readMessage(text = ""): void {
  if (text) showNotice(escapeMarkup(text));
}
