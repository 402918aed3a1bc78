/*
 * Keeps the jeers a captive has to hear. A player can jeer at anybody who is bound, and a timer
 * set at the capture lets a resident do so once; both end in hearJeer, which stores the jeer and
 * shows it to the captive.
 */
import { ensure, MINUTE, type Player, playerTimer } from "@sandbox/server/runtime";
import { JEER_PAUSE } from "@/warband/factory/rules";
import { refuseOutdated } from "../../core/notices";
import { isResident, type Person, residents } from "../../social/people/people";
import { bondOf, isBound } from "./bonds";
import { areMates, sendFactory, visits } from "./news";

const JEERS_KEPT = 5;
/** How soon a resident comes by to jeer at a player who is caught. */
const MOCKING_TIME = 20 * MINUTE;

/** Whoever is caught does not suffer unseen. */
export const mocking = playerTimer("factoryMocking", (player) => {
  const { world } = player;
  const master = bondOf(player)?.owner;
  const passer = world.pick(residents(world).filter((person) => person.id !== master && !areMates(player, person)));
  // A captive freed before the timer fires has no master, and nobody jeers.
  if (master && passer) hearJeer(player, passer);
});

export function awaitJeers(captive: Player): void {
  // Jeers from an earlier captivity are wiped, so the new one starts with none.
  visits.of(captive).jeers = {};
  mocking.set(captive, captive.now + MOCKING_TIME);
}

export function jeer(player: Player, person: Person): void {
  const { jeered } = visits.of(player);
  ensure(person.id !== player.id, "oneself");
  if (!isBound(person)) refuseOutdated("btf_75", sendFactory);
  ensure((jeered[person.id] ?? 0) + JEER_PAUSE <= player.second, "jeered a moment ago");
  // Marks whose pause is over no longer hold anything back; dropping them keeps the record small.
  for (const [uid, time] of Object.entries(jeered)) {
    if (time + JEER_PAUSE <= player.second) delete jeered[Number(uid)];
  }
  jeered[person.id] = player.second;
  if (!isResident(person)) hearJeer(person, player);
}

/** Only the last few are remembered. */
function hearJeer(player: Player, mocker: Person): void {
  const visit = visits.of(player);
  const others = Object.entries(visit.jeers).sort(([, a], [, b]) => b.time - a.time);
  // Sorting is needed because an object lists numeric keys by uid, not by time. Of five jeers the
  // oldest goes to make room; a mocker still among the four left replaces his own entry.
  visit.jeers = Object.fromEntries(others.slice(0, JEERS_KEPT - 1));
  visit.jeers[mocker.id] = { name: mocker.name, time: player.second };
  sendFactory(player);
}
