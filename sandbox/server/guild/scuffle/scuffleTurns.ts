/*
 * Moves the scuffle between on and off. `takeTurn` compares the clock and the two remembered days
 * with the field that exists, so it may be called at any moment and as often as one likes: by the
 * alarm, at a login, after a change of the clock or through `decide`.
 */
import {
  DAY,
  dayOf,
  found,
  type Player,
  SECOND,
  secondOfDay,
  startOfDay,
  type World,
  weekdayOf,
  worldTimer,
} from "@sandbox/server/runtime";
import { bossNodeId } from "@/battle/room/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { ARENA_BOSSES, SCUFFLE_MAP } from "@/guild/scuffle/arena";
import { SCUFFLE_SCENE, ScufflePush } from "@/guild/scuffle/protocol";
import { CLOSES_AT, OPENS_AT, SCUFFLE_DAYS } from "@/guild/scuffle/rules";
import { type Field, fields } from "../../battle/battleground/Battleground";
import { castAgo } from "../../battle/battleground/skills";
import { endScuffle } from "./scuffleEnd";
import { standingOf } from "./scuffleRules";
import { scuffleDays, scufflerOf } from "./scufflers";

/**
 * The opening second belongs to the scuffle, the closing one does not. SCUFFLE_DAYS numbers the
 * weekdays one higher than `weekdayOf`.
 */
function isTime({ now }: World): boolean {
  const second = secondOfDay(now);
  return SCUFFLE_DAYS.includes(weekdayOf(now) + 1) && second >= OPENS_AT && second < CLOSES_AT;
}

export function sendInfo(player: Player): void {
  const scuffler = scufflerOf(player);
  const { joined, skills, ckc, cjc } = scuffler;
  const field = fields.get(player.world, SCUFFLE_MAP);
  const info = { isOver: !field, joined, skills, cast: castAgo(player, scuffler), ckc, cjc };
  player.push(ScufflePush.info, { ...info, ...standingOf(player, field) });
}

export const turn = worldTimer("guildScuffleTurn", takeTurn);

/** Begins or ends the scuffle if that is due, tells everybody, and sets the alarm for the next time. */
export function takeTurn(world: World): void {
  const record = scuffleDays.of(world);
  const today = dayOf(world.now);
  const isOn = isTime(world) && record.decided !== today;
  const field = fields.get(world, SCUFFLE_MAP);
  // A field is also left over if it was begun on an earlier day and no turn came at its end.
  const isLeftOver = field !== undefined && (!isOn || record.begun !== today);
  // This must come before `begun` changes and the new field is set. `scufflerOf` wipes the claimed
  // stages as soon as the day differs, and `endScuffle` deletes whatever field lies under the
  // map's id.
  if (isLeftOver) endScuffle(world, field);
  const begins = isOn && record.begun !== today;
  if (begins) {
    record.begun = today;
    fields.set(world, SCUFFLE_MAP, newField());
  }
  turn.set(world, nextTurn(world.now));
  if (isLeftOver || begins) for (const player of world.onlinePlayers()) sendInfo(player);
}

/** Nothing is left to fight for. */
export function decide(world: World): void {
  // Once today is marked as decided, the turn below counts the scuffle as off, ends it, and
  // doesn't begin another before tomorrow.
  scuffleDays.of(world).decided = dayOf(world.now);
  takeTurn(world);
}

function nextTurn(now: number): number {
  // At the opening second itself the answer is the closing time, as only later times count. After
  // closing it is tomorrow's opening, whether or not tomorrow has a scuffle.
  const morning = startOfDay(now);
  const turns = [OPENS_AT, CLOSES_AT].map((second) => morning + second * SECOND);
  return turns.find((time) => time > now) ?? morning + DAY + OPENS_AT * SECOND;
}

function newField(): Field {
  const posts = ARENA_BOSSES.map(({ id, nodeType, lives, x, y }) => {
    const { name, model, head } = found(TemplateManager.getRow("bosstemp", id), "no such boss");
    const body = { life: lives, hp: lives, nextShotAt: 0 };
    return { id: bossNodeId(id), nodeType, side: 0, name, model, head, x, y, ...body };
  });
  return { mapId: SCUFFLE_MAP, sceneType: SCUFFLE_SCENE, posts, fighters: {}, drones: {}, changes: 0 };
}
