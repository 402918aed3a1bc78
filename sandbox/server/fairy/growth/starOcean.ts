import { defineServerFeature, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { countsByGoods, parseGoodsList } from "@/core/goods/goodsList";
import { FairyGrowthPush } from "@/fairy/finding/growth/protocol";
import { Fairy, FairySwitch } from "@/fairy/finding/protocol";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { CampaignPush, CampaignRequest } from "@/pve/campaign/protocol";
import { templatePower } from "@/pve/modes/floors/rules";
import { dailyClimb, sweepClimb } from "../../battle/dailyClimb";
import { campOfType, type FloorCamp, floorMode } from "../../battle/floorCamp";
import { ensureOpen, isOpen } from "../../core/switches";
import { refuseEntry } from "../../world/maps";
import { ensureGained, fairyStar } from "../finding/fairies";

/** The floors of the present run, which begins anew every day, and the highest ever. */
export const starOcean = playerRecord("starOcean", () => ({ l_: 0, hl_: 0 }));

/** Every floor pays once a day. A sweep takes those that are left, so there is never a second one. */
const canSweep = (player: Player) => starOcean.of(player).l_ < starOcean.of(player).hl_;

const pushOcean = (player: Player) =>
  player.push(FairyGrowthPush.starOcean, { ...starOcean.of(player), c_: Number(canSweep(player)) });

const rewardsOf = ({ sp1 }: CampTemp) => parseGoodsList(sp1);

/** What each floor gives, by which the client reckons the visit's yield. */
const tellRewards = (player: Player, camp: CampTemp) =>
  player.push(CampaignPush.mapRewards, { stype: CampType.StarOcean, goods: rewardsOf(camp) });

const ocean: FloorCamp = {
  endless: true,
  cleared: (player) => starOcean.of(player).l_,
  top: ({ sp8 }) => Number(sp8),
  power: templatePower,
  rewards: (_player, camp) => rewardsOf(camp),
  store(player, camp, floor) {
    const run = starOcean.of(player);
    Object.assign(run, { l_: floor, hl_: Math.max(run.hl_, floor) });
    pushOcean(player);
    tellRewards(player, camp);
  },
  admit(player, camp) {
    if (!isOpen(player, FairySwitch.StarOcean)) refuseEntry("the star ocean is closed");
    if (fairyStar(player, Fairy.GodWares) === 0) refuseEntry("the fairy is not gained");
    tellRewards(player, camp);
  },
};

/** Leads at once over what is left today of the floors that were ever cleared. */
function sweep(player: Player): void {
  ensureOpen(player, FairySwitch.StarOcean);
  ensureGained(player, Fairy.GodWares);
  const run = starOcean.of(player);
  const item = countsByGoods(sweepClimb(player, ocean, campOfType(CampType.StarOcean), run.hl_));
  player.push(CampaignPush.sweepResult, { stype: CampType.StarOcean, item, level: run.l_, ct: run.hl_ });
}

const climbs = dailyClimb([CampType.StarOcean], (player) => {
  starOcean.of(player).l_ = 0;
  pushOcean(player);
});

export default defineServerFeature({
  bossModes: { [CampType.StarOcean]: floorMode(ocean) },
  requests: [on(CampaignRequest.sweep, [CampType.StarOcean], sweep)],
  ...climbs,
  onLogin(player) {
    climbs.onLogin(player);
    pushOcean(player);
  },
});
