/*
 * Moves the war through its phases. The phase is computed from the clock and the day in `decided`,
 * and `takeTurn` brings the stored field into line with it, then sets the alarm for the end of
 * that phase. The timer and a fallen main tower both lead there and then inform everyone online.
 */
import { dayOf, found, type Player, SECOND, type World, worldRecord, worldTimer } from "@sandbox/server/runtime";
import { bossNodeId } from "@/battle/room/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { TOWERS, WAR_MAP } from "@/pvp/skyPalace/war/battlefield";
import { WAR_SCENE, type WarInfo, WarPush, WarState } from "@/pvp/skyPalace/war/protocol";
import { type Field, fields } from "../../../battle/battleground/Battleground";
import { endOfWeek } from "../../weeks";
import { type Phase, phaseAt } from "./warClock";
import { endWar } from "./warEnd";
import { warriorOf } from "./warriors";

/** How many blows a tower stands. The war ends with a main one, so that stands longer. */
const TOWER_LIVES = { main: 1500, other: 300 };

/** The day on which a main tower fell before the time was up. */
const decided = worldRecord("skyWarDecided", () => ({ day: 0 }));

export const phaseOf = (world: World): Phase => phaseAt(world.now, decided.of(world).day === dayOf(world.now));

export function infoOf(player: Player): WarInfo {
  const { state, endsAt } = phaseOf(player.world);
  const { joined: join, count } = warriorOf(player);
  return { state, time: endsAt / SECOND, join, count, rtime: endOfWeek(player.now) / SECOND };
}

export const sendInfo = (player: Player): void => player.push(WarPush.info, infoOf(player));

export const turn = worldTimer("skyWarTurn", (world) => {
  takeTurn(world);
  for (const player of world.onlinePlayers()) sendInfo(player);
});

/** Begins or ends the war if that is due, and sets the alarm for the next time. */
export function takeTurn(world: World): void {
  // Can be called at any moment: within the same phase a second call changes no field and only
  // sets the alarm again.
  const { state, endsAt } = phaseOf(world);
  const field = fields.get(world, WAR_MAP);
  if (state === WarState.Open && !field) fields.set(world, WAR_MAP, newField());
  if (state !== WarState.Open && field) endWar(world, field);
  turn.set(world, endsAt);
}

export function decide(world: World, field: Field): void {
  // Must be noted before `takeTurn`, which would otherwise still see an open phase without a field
  // and begin a second war. If the tower falls at 20:10, the phase is over until the next war day
  // starts at midnight.
  decided.of(world).day = dayOf(world.now);
  endWar(world, field);
  takeTurn(world);
  for (const player of world.onlinePlayers()) sendInfo(player);
}

function newField(): Field {
  const posts = TOWERS.map(({ id, nodeType, camp: side, isMain, x, y }) => {
    const lives = isMain ? TOWER_LIVES.main : TOWER_LIVES.other;
    // A tower without a configured row stops the whole field from being made, so no war begins
    // with towers missing.
    const { name, model, head } = found(TemplateManager.getRow("bosstemp", id), "no such tower");
    const place = { id: bossNodeId(id), nodeType, side, x, y };
    return { ...place, name, model, head, life: lives, hp: lives, nextShotAt: 0 };
  });
  return { mapId: WAR_MAP, sceneType: WAR_SCENE, posts, fighters: {}, drones: {}, changes: 0 };
}
