/*
 * Counts the days on which both halves of a couple were there, and turns the count into attributes
 * for each player. Logins, new days and weddings all lead to the same step, which marks the player
 * as seen and adds a day once the other half has been seen too. The record belongs to the couple,
 * so the count ends with the marriage.
 */
import { dayOf, defineServerFeature, type Player, type World, when } from "@sandbox/server/runtime";
import { repairAttrs, repairProgress } from "@/couple/bond/rules";
import { CouplePush } from "@/couple/model/protocol";
import { refreshPower } from "../core/player/power";
import { refreshTasks } from "../guide/tasks/taskBook";
import { nothing } from "../social/groups";
import { isResident, personById } from "../social/people/people";
import { type Couple, coupleOf, coupleRecord, marriageChanged, playersOf } from "./couples";

/** The couple's double cultivation: a day counts once both have been there. Residents come every day. */
const practice = coupleRecord("couplePractice", nothing, () => ({
  days: 0,
  /** The last day that counted, and the last on which each was seen. */
  counted: 0,
  seen: {} as Record<number, number>,
}));

const daysOf = (world: World, couple: Couple | undefined): number => (couple ? practice.of(world, couple).days : 0);

export function havePractisedToday(player: Player): boolean {
  const couple = coupleOf(player);
  return couple !== undefined && practice.of(player.world, couple).counted === dayOf(player.now);
}

const sendDays = (player: Player): void =>
  player.push(CouplePush.doubleRepair, { days: daysOf(player.world, coupleOf(player)) });

function practise(player: Player): void {
  const couple = coupleOf(player);
  if (!couple) return;
  const { world } = player;
  const record = practice.of(world, couple);
  const today = dayOf(player.now);
  record.seen[player.id] = today;
  // If Ann was seen on day 12 and Bob last on day 11, nothing counts yet. When Bob comes on day
  // 12, both match and `days` goes up by one.
  const areBothHere = couple.members.every((id) => isResident(personById(world, id)) || record.seen[id] === today);
  // Without the second test, each further login on the same day would add another.
  if (!areBothHere || record.counted === today) return;
  record.counted = today;
  record.days++;
  // Only one of the two set this off, but the new count changes the power and tasks of both.
  for (const each of playersOf(world, couple)) {
    each.beforeCommit(sendDays);
    refreshPower(each);
    refreshTasks(each);
  }
}

export default defineServerFeature({
  attributes(player) {
    const couple = coupleOf(player);
    return couple ? [repairAttrs(repairProgress(daysOf(player.world, couple)).grade)] : [];
  },
  onLogin(player) {
    practise(player);
    sendDays(player);
  },
  // Covers players who stay online past the change of day and so have no login to mark them.
  onNewDay: (player) => player.online && practise(player),
  listeners: [
    when(marriageChanged, (player) => {
      // The event also comes when a marriage ends; `practise` then finds no couple and the days
      // sent are 0. A player who is offline must not be marked as seen.
      if (player.online) practise(player);
      player.beforeCommit(sendDays);
      refreshPower(player);
    }),
  ],
});
