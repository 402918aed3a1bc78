/*
 * Hands out the reward of a function preview: checks the row and the player's right to it, records
 * it as taken, gives the goods and confirms to the client.
 */
import { arg, defineServerFeature, ensure, found, on } from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsReason } from "@/core/goods/protocol";
import { SwitchPush, SwitchRequest } from "@/core/switches/protocol";
import { canTakePreviewReward } from "@/core/switches/rules";
import { give } from "./goods/inventory";
import { profileOf, updateProfile } from "./player/profile";

/** The rewards of the function previews. Those taken are part of the player record, and arrive with it at login. */
export default defineServerFeature({
  requests: [
    on(SwitchRequest.previewReward, [null, arg.text()], (player, _empty, chapter) => {
      const preview = found(TemplateManager.getRow("funcpreviewtemp", chapter), "no such preview");
      const profile = profileOf(player);
      ensure(canTakePreviewReward(preview, profile), "no preview reward to take");
      // `updateProfile` replaces `openDict` as a whole, so the earlier entries must be copied:
      // with 3 taken, taking 5 stores both 3 and 5.
      updateProfile(player, { openDict: { ...profile.openDict, [chapter]: true } });
      give(player, preview.rurl, GoodsReason.Reward);
      player.push(SwitchPush.previewsTaken, { open: [chapter] });
    }),
  ],
});
