/*
 * Runs the guild's shared depot, where members give equipment for coins, take pieces for coins,
 * and deputies smelt pieces into chests. Goods, log and smelting progress lie in one record per
 * guild. Goods enter through store and leave through withdraw, which also has the members online
 * told. What residents bring is not simulated as time passes but made up for when a player opens
 * the depot. The daily gift boxes are sent along with it.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  HOUR,
  on,
  type Player,
  SECOND,
  type World,
  when,
} from "@sandbox/server/runtime";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { BagType } from "@/core/goods/BagType";
import { GoodsReason, type GoodsRecord } from "@/core/goods/protocol";
import { DAY_SECONDS } from "@/core/time/units";
import { DateUtil } from "@/core/utils/DateUtil";
import { sumOf } from "@/core/utils/lists";
import { type DepotBoxes, DepotNews, DepotPush, DepotRequest, DepotSwitch, FETCH_GOODS } from "@/guild/depot/protocol";
import {
  DEPOT_GIFTS,
  depotRoom,
  donationPoints,
  GUILD_CHEST,
  isEquipment,
  SMELTED_PER_CHEST,
  smeltingValue,
  takingPrice,
} from "@/guild/depot/rules";
import { Position } from "@/guild/model/positions";
import { GuildPush, GuildRequest, GuildResult } from "@/guild/model/protocol";
import { DEPOT_COIN } from "@/guild/model/rules";
import { purchasesLeft } from "@/shop/packs/rules";
import { hasFallenFor } from "@/world/drops/rules";
import { charge, chargeStack, give } from "../core/goods/inventory";
import { findStack } from "../core/goods/stacks";
import { refuseWithTip } from "../core/notices";
import { ensureOpen } from "../core/switches";
import { packState } from "../shop/packStates";
import { packReceived } from "../shop/packs";
import { nothing } from "../social/groups";
import { isResident, type Person } from "../social/people/people";
import type { Resident } from "../social/people/Resident";
import { equipmentFor } from "../world/loot";
import {
  ensurePosition,
  type Guild,
  guildOf,
  guildRecord,
  leaderOf,
  levelOf,
  membersOf,
  onlineMembers,
} from "./guilds";
import { refuseWith } from "./membership";

const LINES = 20;
/** Residents bring something every few hours, until the depot is well stocked. */
const VISITS_APART = 4 * HOUR;
const MOST_VISITS = 12;
const WELL_STOCKED = 18;
const COMMON_QUALITY = 5;

/**
 * The last id only ever rises, so the id of a piece that has left is not given to another, and a
 * client with an old list cannot hit the wrong goods.
 */
const depots = guildRecord("guildDepot", nothing, () => ({
  lastId: 0,
  goods: [] as GoodsRecord[],
  log: [] as string[],
  smelted: 0,
  stockedAt: 0,
}));

/**
 * A level for which the rules name no room counts as 0: every gift is then refused and residents
 * bring nothing.
 */
const roomOf = (guild: Guild): number => depotRoom(levelOf(guild)) ?? 0;

function store(world: World, guild: Guild, goods: Omit<GoodsRecord, "id">): void {
  const depot = depots.of(world, guild);
  depot.goods.push({ ...goods, id: ++depot.lastId });
}

function note({ world, name }: Person, guild: Guild, kind: number, goods: GoodsRecord, second: number): void {
  const depot = depots.of(world, guild);
  const { tid, count, p1, p5 } = goods;
  // The bar separates the fields, so one inside a name is swapped for its full-width twin. Without
  // that, such a name would shift all the fields behind it.
  const line = [second, name.replaceAll("|", "｜"), kind, JSON.stringify({ tid, count, p1, p5 })].join("|");
  depot.log = [line, ...depot.log].slice(0, LINES);
}

/** What a resident may have kept from any stretch of his way. */
function sparesOf({ progress }: Resident): { tid: number }[] {
  return equipmentFor(progress, hasFallenFor).filter(
    ({ tid, qua }) => donationPoints(tid) > 0 && qua <= COMMON_QUALITY,
  );
}

/** Turns pieces that have left the depot into chests. Each lies where one of the pieces has lain. */
function makeChests(world: World, guild: Guild, smelted: readonly GoodsRecord[]): void {
  const depot = depots.of(world, guild);
  depot.smelted += smeltingValue(smelted.map(({ tid }) => tid));
  const time = world.second;
  // No more chests are made than pieces have left, so smelting never makes the depot fuller. Two
  // pieces that bring the progress to 3.5 chests' worth yield 2 chests, and 1.5 chests' worth
  // stays for the next smelting.
  for (let room = smelted.length; room > 0 && depot.smelted >= SMELTED_PER_CHEST; room--) {
    depot.smelted -= SMELTED_PER_CHEST;
    store(world, guild, { tid: GUILD_CHEST, count: 1, btype: BagType.Props, time });
  }
}

/** Where a resident leads, no player can smelt, and the depot would stay full for good. */
function makeRoom(world: World, guild: Guild): void {
  if (!isResident(leaderOf(world, guild))) return;
  const { goods } = depots.of(world, guild);
  // Goods are added at the end, so this takes the oldest equipment first. With 21 goods, up to 3
  // pieces go; chests count towards the 21 but are passed over.
  const surplus = goods.filter(({ tid }) => isEquipment(tid)).slice(0, Math.max(0, goods.length - WELL_STOCKED));
  const ids = surplus.map(({ id }) => id);
  makeChests(world, guild, withdraw(world, guild, ids));
}

/** What the residents of the guild have smelted and brought since somebody last looked. */
function stock(player: Player, guild: Guild): void {
  const { world } = player;
  const depot = depots.of(world, guild);
  const donors = membersOf(world, guild).filter(isResident);
  // Nine hours after the last stocking there are 2 visits due. After a long absence, or for a
  // depot never stocked, the count stops at 12, which is two days' worth.
  const visits = Math.min(MOST_VISITS, Math.floor((world.now - depot.stockedAt) / VISITS_APART));
  // Returning before the time is moved on lets short spans add up: a look after 3 hours changes
  // nothing, and one an hour later finds a visit due.
  if (visits === 0 || donors.length === 0) return;
  depot.stockedAt = world.now;
  makeRoom(world, guild);
  // The length is read through the depot on each pass, because makeRoom may have replaced the list
  // and store adds to it.
  for (let visit = visits; visit > 0 && depot.goods.length < Math.min(WELL_STOCKED, roomOf(guild)); visit--) {
    const donor = world.pick(donors);
    const piece = donor && world.pick(sparesOf(donor));
    if (!donor || !piece) return;
    // Each visit falls at random within its own stretch of 4 hours. Visit 2 lies between 8 and 4
    // hours ago and visit 1 in the last 4, so the log stays in order of time.
    const second = Math.floor((world.now - visit * VISITS_APART + world.random() * VISITS_APART) / SECOND);
    const goods = { tid: piece.tid, count: 1, btype: BagType.Equipment, time: second };
    store(world, guild, goods);
    note(donor, guild, DepotNews.Donated, { ...goods, id: 0 }, second);
  }
}

function sendDepot(player: Player): void {
  const guild = guildOf(player);
  if (!guild) return;
  const { goods, log, smelted } = depots.of(player.world, guild);
  // An empty depot is told as the single id 0, which no goods can have, as ids start at 1.
  player.push(DepotPush.ids, goods.length > 0 ? goods.map(({ id }) => id) : [0]);
  player.push(DepotPush.log, log);
  player.push(DepotPush.smelting, { smelted });
}

/** What one member does there, the others see. */
function tellDepot(world: World, guild: Guild): void {
  for (const member of onlineMembers(world, guild)) member.beforeCommit(sendDepot);
}

function sendBoxes(player: Player): void {
  const boxes: DepotBoxes = { depot_fcbc: {}, depot_fcpbc: {}, depot_fct: {} };
  const midnight = DateUtil.getCurrDayZeroBySec(player.second) + DAY_SECONDS;
  for (const pack of IndulgenceGiftCate.instance.getMasTypeTempByMas(DEPOT_GIFTS)) {
    // With nothing bought, what is left is the whole allowance; the next line gives what this
    // player still has of it.
    boxes.depot_fcbc[pack.tid] = purchasesLeft(pack, 0);
    boxes.depot_fcpbc[pack.tid] = purchasesLeft(pack, packState(player, pack).count);
    boxes.depot_fct[pack.tid] = midnight;
  }
  player.push(DepotPush.boxes, boxes);
}

function enter(player: Player, lowest?: number): Guild {
  ensureOpen(player, DepotSwitch.Depot);
  return ensurePosition(player, lowest);
}

function open(player: Player): void {
  // Stocking comes first, so that the list sent next already holds what the residents brought.
  stock(player, enter(player));
  sendDepot(player);
  sendBoxes(player);
}

function sendGoods(player: Player, ids: readonly number[]): void {
  const { goods } = depots.of(player.world, enter(player));
  player.push(
    DepotPush.goods,
    goods.filter(({ id }) => ids.includes(id)),
  );
}

function donate(player: Player, ids: readonly number[]): void {
  const { world } = player;
  const guild = enter(player);
  // An id named twice counts once, or it would take up two places and be paid for twice.
  const pieces = [...new Set(ids)].map((id) => findStack(player, BagType.Equipment, id));
  const fits = depots.of(world, guild).goods.length + pieces.length <= roomOf(guild);
  if (pieces.length === 0 || !fits) refuseWith(GuildResult.DepotGiftFailed);
  const points = sumOf(pieces, (stack) => {
    if (!stack || donationPoints(stack.tid) === 0) return refuseWith(GuildResult.DepotGiftFailed);
    // The copy keeps the piece as it was before the charge takes it from the bag. Its bag id goes
    // along but is replaced in store by one of the depot's own.
    const piece = { ...stack };
    chargeStack(player, stack, piece.count, GoodsReason.Quiet);
    store(world, guild, piece);
    note(player, guild, DepotNews.Donated, piece, player.second);
    return donationPoints(piece.tid);
  });
  give(player, [{ tid: DEPOT_COIN, count: points }], GoodsReason.Drop);
  player.push(GuildPush.result, GuildResult.DepotGift);
  tellDepot(world, guild);
}

/** Takes the pieces of these ids out of the depot. */
function withdraw(world: World, guild: Guild, ids: readonly number[]): GoodsRecord[] {
  const depot = depots.of(world, guild);
  const taken = depot.goods.filter(({ id }) => ids.includes(id));
  // It is all or nothing: for ids 4, 4 and 7 two pieces must be found, and if somebody has already
  // taken 7, the piece 4 stays too.
  if (taken.length < new Set(ids).size) refuseWithTip("family_depot_gone");
  depot.goods = depot.goods.filter(({ id }) => !ids.includes(id));
  tellDepot(world, guild);
  return taken;
}

function take(player: Player, id: number): void {
  const guild = enter(player);
  const piece = found(withdraw(player.world, guild, [id])[0], "no such goods");
  charge(player, [{ tid: DEPOT_COIN, count: takingPrice(piece.tid) }], GoodsReason.Purchase);
  // Id, bag type and time belong to the place in the depot, so the gift goes out without them,
  // while the log line is written from the whole piece.
  const { id: _id, btype: _btype, time: _time, ...gift } = piece;
  give(player, [gift], GoodsReason.Reward);
  note(player, guild, DepotNews.Taken, piece, player.second);
}

function smelt(player: Player, ids: readonly number[]): void {
  const { world } = player;
  const guild = enter(player, Position.Deputy);
  ensure(ids.length > 0, "nothing to smelt");
  const smelted = withdraw(world, guild, ids);
  ensure(
    smelted.every(({ tid }) => tid !== GUILD_CHEST),
    "chests are not smelted",
  );
  makeChests(world, guild, smelted);
  player.push(GuildPush.result, GuildResult.Smelted);
}

const IDS = arg.list(arg.count);

export default defineServerFeature({
  requests: [
    on(DepotRequest.open, [], open),
    on(GuildRequest.operate, [FETCH_GOODS, 0, 0, IDS], (player, _op, _first, _second, ids) => sendGoods(player, ids)),
    on(DepotRequest.donate, [null, null, null, IDS], (player, _a, _b, _c, ids) => donate(player, ids)),
    on(DepotRequest.take, [arg.count], take),
    on(DepotRequest.smelt, [null, null, null, IDS], (player, _a, _b, _c, ids) => smelt(player, ids)),
  ],
  onNewDay: sendBoxes,
  listeners: [
    when(packReceived, (player, pack) => {
      if (pack.mastype === DEPOT_GIFTS) sendBoxes(player);
    }),
  ],
});
