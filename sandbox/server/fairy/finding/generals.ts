/*
 * Lets a player who has gained the right fairy unlock generals and do missions for them, up to a
 * daily limit. Each general's count of finished missions is handed to openByTurns with his events.
 * A finished event raises both the daily and the lasting count, and sendGenerals then opens events
 * by the new numbers, as it also does at login and on a new day.
 */
import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  when,
} from "@sandbox/server/runtime";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { SkillTrack } from "@/battle/skills/protocol";
import { Fairy, FairySwitch, FindFairyPush, FindFairyRequest, TianJiangOp } from "@/fairy/finding/protocol";
import { eventsOfGeneral, generalRow, maxMissions } from "@/fairy/finding/rules/generals";
import { starOf } from "../../advance/shared/cards";
import { meets } from "../../core/conditions";
import { ensureOpen } from "../../core/switches";
import { eventFinished } from "../../pve/events";
import { openByTurns } from "../../pve/eventTurns";
import { ensureGained } from "./fairies";

/** By unlocked general, how many missions have been done for him. */
export const generals = playerRecord("heavenlyGenerals", (): Record<number, number> => ({}));
export const missionsToday = dailyRecord("generalMissions", () => ({ used: 0 }));

function sendGenerals(player: Player): void {
  const { used } = missionsToday.of(player);
  const record = generals.of(player);
  const nodes = Object.keys(record).map(Number);
  for (const node of nodes) {
    // Undefined marks a day whose missions are used up, and so differs from 0, a general for whom
    // none has been done yet.
    openByTurns(player, eventsOfGeneral(node), used < maxMissions() ? (record[node] ?? 0) : undefined);
  }
  player.push(FindFairyPush.generals, { used, nodes });
}

function unlock(player: Player, node: number): void {
  ensureOpen(player, FairySwitch.Main);
  ensureGained(player, Fairy.TianJiang);
  const row = found(generalRow(node), "no such general");
  ensure(meets(player, row), "the general is out of reach");
  // A row without p2 asks for no secret art.
  const art = row.p2 ? rowOf(SkillTrack.Secret, Number(row.p2)) : undefined;
  ensure(!art || starOf(player, art) > 0, "the secret art is missing");
  // Unlocking him a second time keeps his count, so his turns do not start over.
  generals.of(player)[node] ??= 0;
  sendGenerals(player);
}

export default defineServerFeature({
  onLogin: sendGenerals,
  onNewDay: sendGenerals,
  requests: [
    on(FindFairyRequest.unlockGeneral, [TianJiangOp.Unlock, arg.count], (player, _op, node) => unlock(player, node)),
  ],
  listeners: [
    when(eventFinished, (player, { general }) => {
      // Events that belong to no general arrive here too and must not use up the daily missions.
      if (general === undefined) return;
      missionsToday.of(player).used++;
      generals.of(player)[general] = (generals.of(player)[general] ?? 0) + 1;
      sendGenerals(player);
    }),
  ],
});
