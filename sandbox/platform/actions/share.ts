import { defineExtraActions } from "../defineExtraActions";
import { showGame } from "../showEvents";

/** A browser has no chat to post to: the link goes to the clipboard, and the player counts as having followed it. */
export default defineExtraActions({
  shareMessage: {
    async run({ query = {} }) {
      await navigator.clipboard.writeText(`${location.origin}${location.pathname}?${new URLSearchParams(query)}`);
      showGame(query);
      return true;
    },
  },
});
