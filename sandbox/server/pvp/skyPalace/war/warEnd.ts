/*
 * Settles a finished war. `endWar` ranks the fighters, determines the winners and both scores, and
 * only then goes through the rows, so every payment rests on the same result. Ranking points go to
 * residents and players alike, goods to players only. `pay` chooses between mail and handing over
 * on the spot, depending on whether the player is still on the field's map. `statistics` and
 * `stageTerms` also serve requests made while the war is on.
 */
import type { Player, World } from "@sandbox/server/runtime";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import type { StatRow } from "@/pvp/battleground/protocol";
import { Camp, isMainTower, otherCamp } from "@/pvp/skyPalace/war/battlefield";
import { WAR_SCENE, type WarResult } from "@/pvp/skyPalace/war/protocol";
import { STAGE_PREVIEW, WAR_REWARDS, warStages } from "@/pvp/skyPalace/war/rules";
import { RankType } from "@/social/ranks/RankType";
import { MapOutcome, MapPush } from "@/world/map/protocol";
import { type Field, fields, scoreOfSide } from "../../../battle/battleground/Battleground";
import { type StageTerms, takeUnclaimed } from "../../../battle/battleground/stages";
import { giveOrMail, sendMail } from "../../../social/mail/mail";
import { cardOf, isResident, personById } from "../../../social/people/people";
import { addRankScore } from "../../../social/ranks/tally";
import { mapOf } from "../../../world/maps";
import { warriorOf } from "./warriors";

export const stageTerms = (): StageTerms => ({ stages: warStages(), preview: STAGE_PREVIEW });

/** The best first. */
export function statistics(world: World, { fighters }: Field): StatRow[] {
  const rows = Object.entries(fighters).map(([key, { side, kills, holds, score }]): StatRow => {
    const { uid, name } = cardOf(personById(world, Number(key)));
    return { u: uid, n: name, c: side, k: kills, h: holds, s: score };
  });
  // The floor of 1 keeps anyone from being marked as holder when nobody has held a thing. Equal
  // bests above that are all marked.
  const most = Math.max(1, ...rows.map(({ h }) => h));
  // Equal scores are ordered by the lower id, so places do not depend on the order of the
  // fighters.
  return rows.sort((a, b) => b.s - a.s || a.u - b.u).map((row) => (row.h === most ? { ...row, isHolder: true } : row));
}

/** The camp whose main tower has fallen is beaten; else the score decides, and of equals both have won. */
function winnersOf(field: Field): number[] {
  // A fallen main tower outweighs the score: its side loses even when it leads on points.
  const lost = field.posts.find(({ nodeType, life }) => isMainTower(nodeType) && life <= 0);
  if (lost) return [otherCamp(lost.side)];
  const [red, blue] = [scoreOfSide(field, Camp.Red), scoreOfSide(field, Camp.Blue)];
  // Scores of 300 and 250 give red alone; 300 and 300 put both camps in the list, so both are paid
  // for a victory.
  return [...(red >= blue ? [Camp.Red] : []), ...(blue >= red ? [Camp.Blue] : [])];
}

/** Pays everybody who has fought, and clears the field. */
export function endWar(world: World, field: Field): void {
  const rows = statistics(world, field);
  const winners = winnersOf(field);
  const scores = [scoreOfSide(field, Camp.Red), scoreOfSide(field, Camp.Blue)] as const;
  for (const [index, own] of rows.entries()) {
    const person = personById(world, own.u);
    if (own.s > 0)
      for (const type of [RankType.LXW_SELF_RANK, RankType.LXW_FAMILY_RANK]) addRankScore(person, type, own.s);
    if (isResident(person)) continue;
    // Places count from 1 and include residents, so a player behind two of them is third.
    pay(person, field, winners.includes(own.c), { scores, rows, own, place: index + 1 });
  }
  // With the field gone, a later `takeTurn` does not find this war and pay it a second time.
  fields.delete(world, field.mapId);
}

/** Whoever has left the field by then has his share by mail, and so has everybody what he has not claimed. */
function pay(player: Player, field: Field, won: boolean, war: WarResult): void {
  const awards = previewGoods(won ? WAR_REWARDS.victory : WAR_REWARDS.defeat);
  const warrior = warriorOf(player);
  const score = war.own?.s ?? 0;
  // Taken before the check of the map, because unclaimed stages are mailed even to a player who
  // stayed to the end.
  const unclaimed = takeUnclaimed(warrior, score, stageTerms());
  warrior.skills = [];
  if (unclaimed.length > 0) sendMail(player, { key: "sky_war_stages", goods: unclaimed });
  if (mapOf(player)?.id !== field.mapId) {
    // Somebody who left with 0 points gets no mail, while somebody still on the field is paid
    // whatever his score.
    if (score > 0) sendMail(player, { key: "sky_war", args: [score], goods: awards });
    return;
  }
  giveOrMail(player, awards, GoodsReason.Quiet);
  const r = won ? MapOutcome.Win : MapOutcome.Loss;
  player.push(MapPush.result, { stype: WAR_SCENE, r, awards: [...awards], war });
}
