import { defineServerFeature, on } from "@sandbox/server/runtime";
import { CampaignPush, CampaignRequest } from "@/pve/campaign/protocol";
import { ExitReason } from "@/world/map/protocol";
import { forceExit } from "../world/maps";

/** The other campaign requests are answered by the modes that they concern. */
export default defineServerFeature({
  requests: [on(CampaignRequest.exit, [], (player) => forceExit(player, ExitReason.Silent))],
  onLogin: (player) => player.push(CampaignPush.sweepInfo, { open: 1 }),
});
