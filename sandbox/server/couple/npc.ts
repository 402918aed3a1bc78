/*
 * Keeps which stages of the spirit spouse a player has cleared, and plugs them into the boss
 * battles as camps of a single floor. A victory is stored under the stage's map id, pushed to the
 * client and passed on to the tasks.
 */
import { defineServerFeature, type Player, playerRecord } from "@sandbox/server/runtime";
import { StaticData } from "@/core/config/StaticData";
import { previewGoods } from "@/core/goods/goodsList";
import { CouplePush } from "@/couple/model/protocol";
import { COUPLE_SWITCH } from "@/couple/model/rules";
import { NPC_CAMP, NpcStage } from "@/couple/npc/protocol";
import { type FloorCamp, floorMode } from "../battle/floorCamp";
import { isOpen } from "../core/switches";
import { refreshTasks } from "../guide/tasks/taskBook";
import { refuseEntry } from "../world/maps";

const spirit = playerRecord("spiritSpouse", () => ({ done: {} as Record<number, number> }));

export function isStageDone(player: Player, kind: number): boolean {
  // A kind without a map falls back to 0, which counts as not done as long as nothing is stored
  // under 0.
  return (StaticData.CP_NPC_MAPS[kind] ?? 0) in spirit.of(player).done;
}

function sendStages(player: Player): void {
  player.push(CouplePush.npcStages, spirit.of(player).done);
  player.push(CouplePush.npc, { isa: Number(isStageDone(player, NpcStage.Beauties)) });
}

/** A stage counts as one floor. */
const stage: FloorCamp = {
  // Yields 1 or 0, to match the single floor that is the top.
  cleared: (player, { mapid }) => spirit.of(player).done[mapid] ?? 0,
  store(player, { mapid }) {
    spirit.of(player).done[mapid] = 1;
    sendStages(player);
    refreshTasks(player);
  },
  top: () => 1,
  power: ({ npcp3 }) => Number(npcp3 ?? 0),
  rewards: (_player, { pre }) => previewGoods(pre),
  admit(player) {
    if (!isOpen(player, COUPLE_SWITCH)) refuseEntry("the function is closed");
  },
};

export default defineServerFeature({
  bossModes: { [NPC_CAMP]: floorMode(stage) },
  onLogin: sendStages,
});
