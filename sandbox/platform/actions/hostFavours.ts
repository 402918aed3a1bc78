import { keep, recall } from "../browserMemory";
import { defineExtraActions, type ExtraAction } from "../defineExtraActions";
import { actsAsMiniGame, openId } from "../launch";

/** Something that a player does once on the host. Here it succeeds at once, and the browser remembers it. */
function remembered(name: string, status: { before: number; after: number }): ExtraAction {
  const key = () => `${name}:${openId()}`;
  return {
    status: () => (recall(key()) ? status.after : status.before),
    run() {
      keep(key(), "done");
      return true;
    },
  };
}

export default defineExtraActions({
  showFocus: remembered("showFocus", { before: 0, after: 1 }),
  verifyRealName: remembered("verifyRealName", { before: 1, after: 0 }),
  collection: { run: () => true },
  showRewardedVideoAd: { run: () => true },
  addColorSign: { ...remembered("addColorSign", { before: 0, after: 1 }), offered: actsAsMiniGame },
  subscribe: { run: () => true, offered: actsAsMiniGame },
});
