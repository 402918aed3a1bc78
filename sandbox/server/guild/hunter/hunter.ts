/*
 * Runs the guild's hunt as players and residents meet it: requests to strike the boss, to open
 * boxes and to help with them, and to take the week's chest. What a whole guild shares lives in
 * `hunts.ts` and what is a player's own in `hunters.ts`; the handlers here check, charge and
 * reward, then change those records in place. Most changes end in `tellHunt`, which has the new
 * state sent to the members online. Timers carry on what a request began: used-up hunts return, a
 * resident strikes after a player's blow, and residents help with a box. `guildDeeds` lets
 * residents hunt without a player.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  MINUTE,
  on,
  type Player,
  playerTimer,
  SECOND,
  type World,
  weekOf,
  when,
} from "@sandbox/server/runtime";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence } from "@/core/utils/lists";
import { BoxOp, HUNTER_STATE, HUNTER_SWITCH, HunterRequest } from "@/guild/hunter/protocol";
import {
  BoxState,
  boxGoods,
  boxKinds,
  boxStateOf,
  HUNTER_REWARDS,
  huntRecovery,
  openSlots,
  privilegeRow,
} from "@/guild/hunter/rules";
import { GuildPush, GuildRequest } from "@/guild/model/protocol";
import { GUILD_COIN } from "@/guild/model/rules";
import { RankType } from "@/social/ranks/RankType";
import { conditionTest } from "../../core/conditions";
import { charge, countOf, give } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { profileOf, updateProfile } from "../../core/player/profile";
import { ensureOpen, isOpen } from "../../core/switches";
import { weeklyZeal } from "../../pvp/weeks";
import { mailOwed } from "../../social/groups";
import { giveOrMail } from "../../social/mail/mail";
import { isResident } from "../../social/people/people";
import { FIRST_RESIDENT } from "../../social/people/Resident";
import { weeklyGuildBoards } from "../../social/ranks/guildBoard";
import { everyWeek } from "../../social/ranks/RankBoard";
import { ensurePosition, type Guild, guildChanged, guildOf, membersOf } from "../guilds";
import { addBox, findBox, hunters } from "./hunters";
import {
  awaitOpening,
  bossReturns,
  boxOpens,
  chestLeft,
  dropRequest,
  help,
  huntOf,
  sendHunt,
  strike,
  takeChest,
  tellHunt,
} from "./hunts";

const COINS_PER_BLOW = 5;
/** A resident comes to help after so long, and others after him. */
const HELP_PAUSE = { least: 1 * MINUTE, spread: 4 * MINUTE };
/**
 * Its two ends go to `randomBetween` as they are, while `HELP_PAUSE` above has a least and a
 * spread on top of it.
 */
const COMPANY_PAUSE = { least: 3 * SECOND, most: 12 * SECOND };
/**
 * Room for box ids under each resident's id, in the same way as `addBox` numbers those of players.
 */
const RESIDENT_BOXES = 1000;

/**
 * The gate of the requests here: the hunt must be open to the player, and he must be in a guild,
 * which is handed back.
 */
function ensureHunter(player: Player): Guild {
  ensureOpen(player, HUNTER_SWITCH);
  return ensurePosition(player);
}

/** Hunts that are used up come back together. */
function recover(player: Player): void {
  // Gives nothing while any hunt is left or the wait is not over, so it may be called as often as
  // one likes: once hunts have been given, the count is above zero and a second call does nothing.
  const { seconds, count } = huntRecovery();
  const isDue = profileOf(player).sect_dd_count_time + seconds <= player.second;
  if (countOf(player, Currency.sect_dd_count) > 0 || !isDue) return;
  give(player, [{ tid: Currency.sect_dd_count, count }], GoodsReason.Quiet);
}

/** The guild's button calls for them at once. */
const huntsReturn = playerTimer("huntsReturn", recover);

/** Notes when the last hunt was used, from which the next ones are counted. */
function awaitHunts(player: Player): void {
  // The profile keeps seconds and the timer takes milliseconds, hence the factor. Both have to be
  // set, as `recover` checks the profile's time when the timer fires.
  updateProfile(player, { sect_dd_count_time: player.second });
  huntsReturn.set(player, player.now + huntRecovery().seconds * SECOND);
}

/**
 * A blow costs one hunt and earns coins, and perhaps a box. The boss is checked before the charge,
 * so that no hunt is spent on one that has fallen, and because `strike` needs it standing.
 */
function hit(player: Player): void {
  const { world } = player;
  const guild = ensureHunter(player);
  if (huntOf(world, guild).hp <= 0) refuseWithTip("familyhunter21");
  charge(player, [{ tid: Currency.sect_dd_count, count: 1 }], GoodsReason.Use);
  // The wait starts with the last hunt and not with earlier ones: going from 3 to 2 sets nothing,
  // going from 1 to 0 does.
  if (countOf(player, Currency.sect_dd_count) === 0) awaitHunts(player);
  give(player, [{ tid: GUILD_COIN, count: COINS_PER_BLOW }], GoodsReason.Drop);
  // With all open slots taken, the blow still counts but finds no box.
  if (hunters.of(player).boxes.length < openSlots(conditionTest(player))) {
    const kind = world.pickByWeight(boxKinds(), ({ p1 }) => Number(p1));
    player.push(GuildPush.hunter, { boxs: addBox(player, found(kind, "no boxes to find").id) });
  }
  strike(guild, player);
  company.set(player, player.now + world.randomBetween(COMPANY_PAUSE));
  tellHunt(world, guild);
}

/**
 * Residents of the guild who are online just now, from whom those who join in or help are picked.
 */
const residentsThere = (world: World, guild: Guild) =>
  membersOf(world, guild).filter((person) => isResident(person) && person.online);

/** A member who is there joins in soon after a player's blow. */
const company = playerTimer("hunterCompany", (player) => {
  // The blow lies some seconds back. By now the player may have left, or the boss may have fallen
  // to that very blow, and then nobody strikes.
  const { world } = player;
  const guild = guildOf(player);
  if (!guild || huntOf(world, guild).hp <= 0) return;
  const hunter = world.pick(residentsThere(world, guild));
  if (!hunter) return;
  strike(guild, hunter);
  tellHunt(world, guild);
});

/**
 * Renews itself for as long as the request stands, even when nobody was able to help this time. It
 * ends when the request has gone or the player is in no guild.
 */
const residentsHelp = playerTimer("hunterHelp", (player, key) => {
  const guild = guildOf(player);
  if (!guild) return;
  const request = huntOf(player.world, guild).requests.find(({ boxid }) => boxid === Number(key));
  const able = residentsThere(player.world, guild);
  // Whoever has helped with this box already is left out, so a resident does not help twice.
  const helper = player.world.pick(able.filter(({ id }) => !request?.helpers.includes(id)));
  if (!request) return;
  if (helper) help(guild, request, helper);
  awaitHelp(player, request.boxid);
});

/**
 * Waits from one minute to just under five. The box's id is the timer's key, from which the
 * request is found again.
 */
function awaitHelp(player: Player, boxId: number): void {
  residentsHelp.set(player, player.now + HELP_PAUSE.least + player.world.randomBelow(HELP_PAUSE.spread), boxId);
}

/**
 * Takes a box through its steps: start the lock, ask for help, open it. The state is worked out
 * afresh from the box, the guild's requests and the time, and each step is refused in any state
 * but its own.
 */
function useBox(player: Player, op: BoxOp, boxId: number): void {
  const { world } = player;
  const guild = ensureHunter(player);
  const hunt = huntOf(world, guild);
  const box = found(findBox(player, boxId), "no such box");
  const invited = hunt.requests.map(({ boxid }) => boxid);
  const state = boxStateOf(box, invited, player.second, conditionTest(player));
  if (op === BoxOp.Start) {
    ensure(state === BoxState.Shut, "its lock has been set going");
    // The row's `p2` is added to the current second. A row that is missing counts as no wait at
    // all.
    box.end = player.second + Number(privilegeRow(box.privilegeid)?.p2 ?? 0);
    awaitOpening(player, box);
  } else if (op === BoxOp.Ask) {
    // The player's own boxes are searched above, so nobody can ask for help with another's.
    ensure(state === BoxState.Waiting, "no help to ask for");
    hunt.requests.push({ boxid: boxId, privilegeid: box.privilegeid, owner: player.id, helpers: [] });
    awaitHelp(player, boxId);
  } else {
    // The box leaves the player's list and its request leaves the guild before the goods are
    // given.
    ensure(state === BoxState.Ready, "still locked");
    const hunter = hunters.of(player);
    hunter.boxes = hunter.boxes.filter((other) => other !== box);
    dropRequest(world, guild, boxId);
    giveOrMail(player, boxGoods(box), GoodsReason.Reward);
  }
  tellHunt(world, guild);
}

/**
 * Looks in the player's own guild. A request that has gone in the meantime is answered with a tip,
 * while helping oneself or helping twice fails the check.
 */
function speedUp(player: Player, boxId: number): void {
  const guild = ensureHunter(player);
  const { requests } = huntOf(player.world, guild);
  const request = requests.find(({ boxid }) => boxid === boxId) ?? refuseWithTip("familyhunter_helped");
  ensure(request.owner !== player.id && !request.helpers.includes(player.id), "no help of one's own, or twice");
  help(guild, request, player);
}

/**
 * An empty list stands for every reason against it: not in a guild, taken already, or too little
 * slain. `takeChest` has noted the week by then, so what is sent afterwards shows the chest as
 * taken.
 */
function claimChest(player: Player): void {
  ensureHunter(player);
  const goods = takeChest(player);
  ensure(goods.length > 0, "no chest to take");
  giveOrMail(player, goods, GoodsReason.Reward);
  player.beforeCommit(sendHunt);
}

/** Chests that were earned and not taken follow by mail. */
function endWeek(world: World): void {
  // This is called on each new day, and goes on when the week has turned. One millisecond before
  // now still lies in the old week, whose chest is the one to look for.
  if (!everyWeek(world)) return;
  for (const player of world.allPlayers()) mailOwed(player, chestLeft(player, weekOf(world.now - 1)));
}

export default defineServerFeature({
  timers: [bossReturns, boxOpens, huntsReturn, company, residentsHelp],
  requests: [
    on(GuildRequest.operate, [HUNTER_STATE], (player) => {
      ensureHunter(player);
      recover(player);
      player.beforeCommit(sendHunt);
    }),
    on(HunterRequest.click, [], hit),
    on(HunterRequest.speedUp, [arg.count], speedUp),
    on(HunterRequest.box, [arg.oneOf(Object.values(BoxOp)), arg.count], useBox),
    on(HunterRequest.weekBox, [], claimChest),
  ],
  rankBoards: weeklyGuildBoards(RankType.familyhunter_rank, RankType.familyhunter_c_rank, {
    rewards: HUNTER_REWARDS,
    isFor: (player) => isOpen(player, HUNTER_SWITCH),
  }),
  /** Residents hunt, and one of them asks for help with a box. */
  guildDeeds(world, guild, present) {
    // Everybody present gets as many tries as a player gets hunts: with a count of 5 and two
    // residents, that is ten. The boss is checked before each, since it may fall on the way and
    // comes back later by a timer.
    const hunt = huntOf(world, guild);
    for (const person of sequence(huntRecovery().count).flatMap(() => present))
      if (hunt.hp > 0 && world.random() < weeklyZeal(person, "hunts", 7)) strike(guild, person);
    const asking = world.pick(present);
    const kind = world.pick(boxKinds());
    // Players' requests stay while their owners are members. Those of residents are replaced, so
    // at most one of them is asking at a time.
    hunt.requests = hunt.requests.filter(({ owner }) => owner < FIRST_RESIDENT && owner in guild.members);
    if (asking && kind) {
      // A resident with the id 2000 on open day 1234 would get 2000 * 1000 + 234 = 2000234. There
      // is no box behind it, just the request.
      const boxid = asking.id * RESIDENT_BOXES + (world.openDay % RESIDENT_BOXES);
      hunt.requests.push({ boxid, privilegeid: kind.id, owner: asking.id, helpers: [] });
    }
    tellHunt(world, guild);
  },
  onWorldNewDay: endWeek,
  onLogin: sendHunt,
  onNewDay: sendHunt,
  listeners: [when(guildChanged, (player) => player.beforeCommit(sendHunt))],
  // A seeded veteran starts with 20 hunts in hand.
  seedVeteran: (player) => give(player, [{ tid: Currency.sect_dd_count, count: 20 }], GoodsReason.Quiet),
});
