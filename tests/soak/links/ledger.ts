import { bossFightEnded } from "@sandbox/server/battle/bossRoom/fight";
import { defineServerFeature, playerRecord, when } from "@sandbox/server/runtime";

/** The maps of the bosses that have paid the player, in order. It is stored with the reward, or not at all. */
export const bossesPaid = playerRecord("bossesPaid", () => ({ mapIds: [] as number[] }));

export const ledger = defineServerFeature({
  listeners: [
    when(bossFightEnded, (player, _sceneType, { mapId, won }) => {
      if (won) bossesPaid.of(player).mapIds.push(mapId);
    }),
  ],
});
