/*
 * Lets a player fight others and keep a puppet of each one beaten, which earns goods by the
 * minute. Candidates are picked by power, a challenge notes who is fought for which slot, and the
 * report of the fight uses up that note and fills the slot. Income is not booked as time passes
 * but worked out from the slot's since when it is taken or the puppet replaced. Requests for a
 * deed go through act, which guards them and sends the new state. Making a puppet also sets a
 * timer after which a rival may do the same to the maker.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  playerTimer,
  serverEvent,
  when,
} from "@sandbox/server/runtime";
import { CommonRequest } from "@/core/common/protocol";
import { StaticData } from "@/core/config/StaticData";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { MINUTE_SECONDS } from "@/core/time/units";
import {
  DIRT_REBIRTH_SCENE,
  Fairy,
  FairySwitch,
  FindFairyPush,
  FindFairyRequest,
  PUPPETS_UI_DATA,
  type PuppetCandidate,
  type PuppetInfo,
  PuppetOp,
} from "@/fairy/finding/protocol";
import { puppetIncome, puppetSlot, REFRESH_SECONDS } from "@/fairy/finding/rules/puppets";
import { meets } from "../../core/conditions";
import { charge } from "../../core/goods/inventory";
import { powerOf } from "../../core/player/power";
import { ensureOpen } from "../../core/switches";
import { nextRaid, rivalOf } from "../../pvp/clash";
import { copyOf } from "../../pvp/copyOf";
import { ensureOneFight } from "../../pvp/grantedFights";
import { giveOrMail } from "../../social/mail/mail";
import { allPeople, capOf, cardOf, isResident, type Person, personById, portraitOf } from "../../social/people/people";
import { mapLeft, mapOf } from "../../world/maps";
import { ensureGained, fairyGained, fairyStar } from "./fairies";

const CANDIDATES = 6;
/** Whoever is this much weaker or stronger than the player may be found. */
const REACH = { least: 0.4, most: 1.15 };

/** Somebody has made a puppet after a player's body. */
export const puppetMade = serverEvent<[maker: Person]>();

/**
 * A slot without a puppet is opened but empty, while one not opened has no entry at all. Since
 * marks the second up to which the income has been paid.
 */
interface Slot {
  since: number;
  puppet?: PuppetInfo;
}

export const puppets = playerRecord("puppets", () => ({
  slots: {} as Record<number, Slot>,
  list: [] as number[],
  refreshed: 0,
  /** The fight that is under way. */
  fight: undefined as { uid: number; slot: number } | undefined,
}));

/**
 * The record keeps only ids, so name, looks and power are those of the moment of sending.
 */
function candidateOf(player: Player, id: number): PuppetCandidate {
  const person = personById(player.world, id);
  return { ...portraitOf(person), cap: capOf(person) };
}

function sendPuppets(player: Player): void {
  const { slots, list, refreshed } = puppets.of(player);
  player.push(FindFairyPush.puppets, { slots, list: list.map((id) => candidateOf(player, id)), refreshed });
}

function findCandidates(player: Player): void {
  const own = powerOf(player);
  const others = allPeople(player.world).filter(({ id }) => id !== player.id);
  // How far a power lies outside the reach, 0 within it. For an own power of 1000 the reach is 400
  // to 1150: 800 gives 0, 300 gives 100 and 1200 gives 50.
  const misfit = (cap: number) => Math.max(0, REACH.least * own - cap, cap - REACH.most * own);
  const rated = others.map((person) => ({
    id: person.id,
    misfit: misfit(capOf(person)),
    lot: player.world.random(),
  }));
  // All within reach tie at 0 and are ordered by lot. The others fill the list only when fewer
  // than six are in reach, the nearest first. Each lot is drawn once beforehand, since a random
  // comparison would not sort consistently.
  const chosen = rated.sort((a, b) => a.misfit - b.misfit || a.lot - b.lot).slice(0, CANDIDATES);
  Object.assign(puppets.of(player), { list: chosen.map(({ id }) => id), refreshed: player.second });
}

function refresh(player: Player): void {
  ensure(player.second >= puppets.of(player).refreshed + REFRESH_SECONDS, "too soon after the last");
  findCandidates(player);
}

function open(player: Player, id: number): void {
  const row = found(puppetSlot(id), "no such slot");
  const record = puppets.of(player);
  ensure(!record.slots[id] && meets(player, row), "the slot can't be opened");
  const price = Number(row.reward ?? 0);
  if (price > 0) charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  // Nothing is earned from second 0, because pay skips a slot that has no puppet.
  record.slots[id] = { since: 0 };
}

/** Pays what a slot holds, at the rate of the puppet that has earned it. */
function pay(player: Player, id: number): void {
  const slot = puppets.of(player).slots[id];
  const row = puppetSlot(id);
  if (!slot?.puppet || !row) return;
  const count = puppetIncome(id, slot.puppet.cap, slot.since, player.second, false);
  // Since stays untouched, so time too short to earn a piece goes on adding up.
  if (count === 0) return;
  giveOrMail(player, [{ tid: Number(row.p4), count }], GoodsReason.Drop);
  // A minute that is not over yet counts the next time.
  slot.since = player.second - ((player.second - slot.since) % MINUTE_SECONDS);
}

function challenge(player: Player, slot: number, uid = 0): void {
  const record = puppets.of(player);
  ensure(record.slots[slot] !== undefined && record.list.includes(uid), "no such fight");
  ensureOneFight(player, DIRT_REBIRTH_SCENE, record.fight !== undefined);
  // Kept because the report names neither the foe nor the slot.
  record.fight = { uid, slot };
  player.push(FindFairyPush.puppetFoe, copyOf(player, uid, capOf(personById(player.world, uid))));
}

/** Whoever makes puppets of others may be made one himself. It costs him nothing. */
const imitation = playerTimer("puppetImitation", (player) => {
  const rival = rivalOf(player);
  if (rival) puppetMade.emit(player, rival);
});

function settle(player: Player, won: boolean): void {
  const record = puppets.of(player);
  ensure(mapOf(player)?.type === DIRT_REBIRTH_SCENE, "no fight is under way");
  const { uid, slot } = found(record.fight, "no fight is under way");
  // Cleared before the outcome is looked at, so a second report finds no fight and a lost one is
  // over too.
  record.fight = undefined;
  if (!won) return;
  // The old puppet has to be paid before it is replaced: the new entry restarts since and brings
  // another cap, and with it another rate.
  pay(player, slot);
  const person = personById(player.world, uid);
  const { name, cap, b = StaticData.AVATAR_DEFAULT, sex } = cardOf(person);
  // The cap is the one of this moment; later growth of the person does not change the income.
  record.slots[slot] = { since: player.second, puppet: { uid, name, cap, b, sex } };
  // Residents are no players, so only a real one is told who has made the puppet.
  if (!isResident(person)) puppetMade.emit(person, player);
  imitation.set(player, nextRaid(player));
}

/**
 * The Record type makes the compiler ask for a deed whenever PuppetOp gains a member.
 */
const DEEDS: Readonly<Record<PuppetOp, (player: Player, slot: number, uid?: number) => void>> = {
  [PuppetOp.Refresh]: refresh,
  [PuppetOp.Open]: open,
  [PuppetOp.Take]: pay,
  [PuppetOp.Challenge]: challenge,
  // In place of the slot it tells how the fight has ended.
  [PuppetOp.Report]: (player, result) => settle(player, result === 1),
};

function act(player: Player, op: PuppetOp, slot: number, uid?: number): void {
  ensureOpen(player, FairySwitch.DirtRebirth);
  ensureGained(player, Fairy.DirtRebirth);
  DEEDS[op](player, slot, uid);
  sendPuppets(player);
}

export default defineServerFeature({
  requests: [
    on(CommonRequest.uiData, [PUPPETS_UI_DATA], sendPuppets),
    on(FindFairyRequest.puppet, [arg.oneOf(Object.values(PuppetOp)), arg.natural, arg.optional(arg.count)], act),
  ],
  timers: [imitation],
  listeners: [
    when(fairyGained, (player, fairy) => {
      if (fairy !== Fairy.DirtRebirth) return;
      findCandidates(player);
      sendPuppets(player);
    }),
    when(mapLeft, (player, map) => {
      // Leaving the scene without a report gives the fight up, so it can't be settled on a later
      // visit.
      if (map?.type === DIRT_REBIRTH_SCENE) puppets.of(player).fight = undefined;
    }),
  ],
  // Number keys come in ascending order, so this is the puppet of the lowest filled slot, or
  // undefined if there is none.
  likeness: (player) => Object.values(puppets.of(player).slots).find(({ puppet }) => puppet)?.puppet,
  onLogin(player) {
    const { list } = puppets.of(player);
    // Covers a player who has the fairy but an empty list, for which the fairyGained listener
    // alone would not provide.
    if (list.length === 0 && fairyStar(player, Fairy.DirtRebirth) > 0) findCandidates(player);
    sendPuppets(player);
  },
});
