/*
 * Decides who catches, rescues or defies whom, and carries out what follows. The three deeds in
 * FIGHTS check their conditions, use up a try or start a pause, and then fight; a win leads to
 * capture or free, which change the bonds and tell those concerned. The raid timer reaches capture
 * without a request, and free also serves helpers who have not fought at all.
 */
import { ensure, found, type Player, playerTimer } from "@sandbox/server/runtime";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { HOUR_SECONDS, MINUTE_SECONDS } from "@/core/time/units";
import { CatchLog, FactoryPush, FightKind, OWN_MINERS, Refusal, WorkEnd } from "@/warband/factory/protocol";
import { RESCUE_THANKS } from "@/warband/factory/rules";
import { BandSwitch } from "@/warband/model/rules";
import { isOpen } from "../../core/switches";
import { nextRaid, rivalOf, winsClash } from "../../pvp/clash";
import { giveOrMail } from "../../social/mail/mail";
import { capOf, isResident, type Person, personById, portraitOf } from "../../social/people/people";
import { godForceOf } from "../../social/profile/profile";
import { ensureBand } from "../bands";
import { bind, bondOf, isBound, isGuarded, minersOf, release } from "./bonds";
import { awaitJeers } from "./jeers";
import { areMates, catches, rescues, tell, visits } from "./news";
import { awaitProduct } from "./product";

const DEFIANCE_PAUSE = 30 * MINUTE_SECONDS;
/** How long a resident keeps a player whom he has caught. */
const RAIDERS_KEEP = 4 * HOUR_SECONDS;

/** Whoever is caught can keep nobody. */
function capture(person: Person, master: Person, seconds?: number): void {
  // His miners go free before he is bound himself, and their new captor counts as their rescuer in
  // the logs.
  for (const miner of minersOf(person)) free(miner, master);
  bind(person, master, seconds);
  // Only players wait for products, jeers and news; a resident needs none of the timers.
  if (!isResident(master)) awaitProduct(master);
  if (isResident(person)) return;
  awaitJeers(person);
  tell(person, CatchLog.Caught, master);
}

/** Whoever catches others may be caught himself while he looks away. */
export const raid = playerTimer("factoryRaid", (player) => {
  const raider = rivalOf(player);
  // Nothing happens if either side is bound by now: a bound raider could keep nobody, and a bound
  // player has a master already.
  if (!raider || isBound(player) || isBound(raider) || areMates(player, raider)) return;
  if (!winsClash(player, raider.progress.power)) capture(player, raider, RAIDERS_KEEP);
});

/** Somebody else, or the miner himself, has beaten the master. */
export function free(person: Person, helper: Person): void {
  const bond = found(bondOf(person), "free already");
  const isRescued = helper.id !== person.id;
  release(person.world, person.id, isRescued ? WorkEnd.Freed : WorkEnd.Defied);
  // The old master is told only after the release, because telling also sends him his state, which
  // must no longer show the miner.
  tell(personById(person.world, bond.owner), isRescued ? CatchLog.Lost : CatchLog.Defied, helper);
  if (isRescued) tell(person, CatchLog.Rescued, helper);
}

/**
 * A refusal is pushed like a lost fight, but with a code. It does not throw, so the player still
 * gets his new state, and no try is used.
 */
function refuseFight(player: Player, type: number, code: number): void {
  player.push(FactoryPush.result, { result: 0, type, defObj: { code } });
}

/**
 * The name in the result is not always the foe's: a rescuer fights the master, while the result
 * names the captive.
 */
function fight(player: Player, type: number, foe: Person, resultName: string): boolean {
  const cap = capOf(foe);
  const won = winsClash(player, cap);
  const defObj = { ...portraitOf(foe), cap, god_force: godForceOf(foe), resultName };
  player.push(FactoryPush.result, { result: Number(won), type, defObj });
  return won;
}

function seize(player: Player, person: Person): void {
  ensureBand(player);
  ensure(person.id !== player.id && !areMates(player, person), "nobody to catch");
  ensure(isResident(person) || isOpen(person, BandSwitch.BlackFactory), "not in the factory yet");
  // The first reason that holds is the one shown, so a bound player hears of his own bond before
  // anything about his target.
  const refusal =
    (isBound(player) && Refusal.Bound) ||
    (isBound(person) && Refusal.MinerAlready) ||
    (isGuarded(person) && Refusal.Guarded) ||
    (minersOf(player).length >= OWN_MINERS && Refusal.NoRoom);
  if (refusal) {
    refuseFight(player, FightKind.Catch, refusal);
    return;
  }
  // Try and raid come before the fight, so an attempt that fails costs a try and provokes a raid
  // as well.
  catches.use(player);
  raid.set(player, nextRaid(player));
  if (fight(player, FightKind.Catch, person, person.name)) capture(person, player);
}

function rescue(player: Player, person: Person): void {
  const bond = bondOf(person);
  if (!bond) {
    refuseFight(player, FightKind.Rescue, Refusal.FreeAlready);
    return;
  }
  ensure(person.id !== player.id && bond.owner !== player.id, "not to be rescued");
  // Used up before the fight, so a lost rescue counts too; the thanks below are for a win only.
  rescues.use(player);
  if (!fight(player, FightKind.Rescue, personById(player.world, bond.owner), person.name)) return;
  free(person, player);
  giveOrMail(player, previewGoods(RESCUE_THANKS), GoodsReason.Quiet);
}

function defy(player: Player): void {
  const bond = found(bondOf(player), "nobody's miner");
  const visit = visits.of(player);
  ensure(visit.defy <= player.second, "defied a moment ago");
  // Set before the fight, so the miner waits 1800 seconds after a defeat.
  visit.defy = player.second + DEFIANCE_PAUSE;
  const master = personById(player.world, bond.owner);
  if (fight(player, FightKind.Defy, master, master.name)) free(player, player);
}

export const FIGHTS: Record<number, (player: Player, person: Person) => void> = {
  [FightKind.Catch]: seize,
  [FightKind.Rescue]: rescue,
  [FightKind.Defy]: defy,
};
