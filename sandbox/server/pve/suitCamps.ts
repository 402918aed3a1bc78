import { arg, defineServerFeature, gmCommand, type Player, playerRecord } from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { CampType } from "@/pve/campaign/camps";
import { CampaignPush } from "@/pve/campaign/protocol";

/** The floors cleared in each suit campaign, which open the parts of the god suits. */
export const suitFloors = playerRecord("suitFloors", (): Record<number, number> => ({}));

function setFloors(player: Player, floors: number): void {
  const camps = TemplateManager.getRows("camptemp").filter(({ type }) => type === CampType.Suit);
  for (const { tid, sp2: top } of camps) suitFloors.of(player)[tid] = Math.min(floors, Number(top));
}

function pushFloors(player: Player): void {
  player.push(CampaignPush.suitCamp, { pd: suitFloors.of(player) });
}

export default defineServerFeature({
  seedVeteran: (player) => setFloors(player, 10),
  onLogin: pushFloors,
  gm: {
    suitcamp: gmCommand("套装副本进度 <层数>", [arg.natural], (player, floors) => {
      setFloors(player, floors);
      pushFloors(player);
    }),
  },
});
