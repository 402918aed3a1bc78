import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  found,
  Order,
  on,
  type Player,
  playerRecord,
  playerTimer,
  SECOND,
  worldRecord,
} from "@sandbox/server/runtime";
import { CommonPush } from "@/core/common/protocol";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { isRowReached } from "@/core/conditions/rules";
import { ConfigManager } from "@/core/config/ConfigManager";
import { Currency } from "@/core/goods/currencies";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence } from "@/core/utils/lists";
import {
  ESCORT_TICKET_KIND,
  type EscortBox,
  EscortCount,
  type EscortLog,
  EscortLogType,
  type EscortNews,
  EscortOp,
  OWN_BOX,
  type RobberyResult,
  STAR_TOKEN,
  YaoChiPush,
  YaoChiRequest,
} from "@/fairy/escort/protocol";
import {
  CONVOY_GOODS,
  claimableStages,
  dailyLimits,
  ESCORT_BOUNTIES,
  escortOffer,
  hasArrived,
  hurryPrice,
  leftAfter,
  lookPrice,
  lootOf,
  MOST_CONVOYS,
  MOST_ROBBERIES,
  mostStars,
  STAR_PRIVILEGE,
  stageGoods,
  starGoods,
  starTerms,
} from "@/fairy/escort/rules";
import { MODE_SWITCHES, RoadMode } from "@/fairy/road/protocol";
import { guardOf } from "@/pve/modes/floors/rules";
import { REVENGE_KINDS, type RevengeKind } from "@/pvp/shared/revenge/rules";
import { attempts } from "../../core/attempts";
import { conditionTest } from "../../core/conditions";
import { charge, give, giveConfigured } from "../../core/goods/inventory";
import { ticketEffect } from "../../core/goods/using";
import { refuseOutdated, refuseWithTip } from "../../core/notices";
import { powerOf } from "../../core/player/power";
import { profileOf } from "../../core/player/profile";
import { ensureOpen } from "../../core/switches";
import { rivalOf, winsClash } from "../../pvp/clash";
import { revengeBook } from "../../pvp/revenge";
import { giveOrMail, sendMail } from "../../social/mail/mail";
import { cardOf, findPerson, isResident, type Person, portraitOf } from "../../social/people/people";
import { withRoadPrivilege } from "../road";
import { type Box, escorts, rob, sendersOf, shownBox, travellers, travellingBox } from "./boxes";

const SWITCH = MODE_SWITCHES[RoadMode.JadePool];
/** Other people's boxes on the screen. */
const SEEN = 6;
const LOGS_KEPT = 20;
const NEWS_KEPT = 10;
/** A token raises the star with this chance; with the privilege it always does. */
const STAR_CHANCE = 0.6;
/** From this star on, everybody hears of a box. */
const PRECIOUS = 3;
/** The convoy's guards are weaker than the player by this much. */
const CONVOY_POWER = 0.85;
/** The chance that a resident goes for a player's box on its way. */
const RAID_CHANCE = 0.35;
const NewsType = { Arrived: 1, Robbed: 2 } as const;

const revenge = revengeBook("escort", ESCORT_BOUNTIES);
const logs = playerRecord("escortLogs", () => ({
  written: 0,
  unread: false,
  entries: {} as Record<string, EscortLog>,
}));
const trips = attempts("escortTrips", () => dailyLimits().escorts);
const today = dailyRecord("escortToday", () => ({
  robberies: dailyLimits().robberies,
  looked: 0,
  bought: 0,
  called: 0,
  isConvoyHere: true,
}));
/** Not a daily record, as what was not claimed is mailed the day after. */
const scores = playerRecord("escortScore", () => ({ score: 0, stages: 0 }));
const news = worldRecord("escortNews", () => ({ entries: [] as EscortNews[] }));

const raid = playerTimer("escortRaid", (player) => {
  const { box } = escorts.of(player);
  const rival = rivalOf(player);
  if (!box || !rival || hasArrived({ et: box.end }, player.second)) return;
  const isRobbed = box.robbers.length < MOST_ROBBERIES && !winsClash(player, rival.progress.power);
  if (isRobbed) rob(player, box, rival.id);
  suffer(player, rival, box, isRobbed);
});

function note(player: Player, type: number, other: Person, qua: number): void {
  const record = logs.of(player);
  record.entries[++record.written] = { rt: player.second, type, qua, foe: portraitOf(other) };
  delete record.entries[record.written - LOGS_KEPT];
}

function suffer(player: Player, robber: Person, { star }: Box, isRobbed: boolean): void {
  note(player, isRobbed ? EscortLogType.Robbed : EscortLogType.Repelled, robber, star);
  logs.of(player).unread = true;
  if (isRobbed) revenge.note(player, robber.id);
  sendInfo(player);
}

function tell({ world, id: uid, name }: Player, type: number): void {
  const record = news.of(world);
  record.entries = [{ type, uid, name }, ...record.entries].slice(0, NEWS_KEPT);
}

/** What players have done, and below it the boxes of residents. */
function newsFor({ world }: Player): EscortNews[] {
  const arrivals = sendersOf(world, PRECIOUS).map(({ id: uid, name }) => ({ type: NewsType.Arrived, uid, name }));
  return [...news.of(world).entries, ...arrivals].slice(0, NEWS_KEPT);
}

/** The player's own box, or the next one. */
function ownBox(player: Player): EscortBox {
  const { star, box } = escorts.of(player);
  if (!box) return { qua: star, et: 0, robbed: 0 };
  return { ...shownBox(player, box), ...(hasArrived({ et: box.end }, player.second) && { bq: 1 }) };
}

/** Those on the player's screen. Whoever has arrived leaves his place to another, and the rest keep theirs. */
function othersOf(player: Player): EscortBox[] {
  const { world } = player;
  const record = escorts.of(player);
  const people = travellers(world, player);
  const newcomers = people.filter(({ id }) => !record.seen.includes(id));
  const shown = sequence(SEEN).flatMap((place) => {
    const staying = people.find(({ id }) => id === record.seen[place]);
    return staying ?? newcomers.splice(world.randomBelow(newcomers.length), 1);
  });
  record.seen = shown.map(({ id }) => id);
  return shown.flatMap((person) => {
    const box = travellingBox(person);
    return box ? [shownBox(person, box)] : [];
  });
}

function convoyOf(player: Player): EscortBox | null {
  if (!today.of(player).isConvoyHere) return null;
  const { name = "", head = 0 } = guardOf(profileOf(player).chapter) ?? {};
  const cap = Math.round(CONVOY_POWER * powerOf(player));
  return { name, head, cap, qua: mostStars(), et: 0, robbed: 0, sex: 0, hfrm: 0, vip: 0, svip: 0 };
}

function sendInfo(player: Player): void {
  const { looked, bought, called, robberies } = today.of(player);
  player.push(YaoChiPush.info, {
    csb: Object.fromEntries([
      [OWN_BOX, ownBox(player)],
      ...othersOf(player).map((box, index) => [`bp_${index + 1}`, box]),
    ]),
    ei: convoyOf(player),
    rk: logs.of(player).entries,
    unread: logs.of(player).unread,
    news: newsFor(player),
    revenge: revenge.of(player),
    looked,
    bought,
    called,
    ...scores.of(player),
  });
  player.push(YaoChiPush.counts, {
    [EscortCount.Robberies]: { count: robberies },
    [EscortCount.Escorts]: { count: trips.left(player) },
  });
}

function start(player: Player): void {
  const record = escorts.of(player);
  ensure(!record.box, "a box is on its way");
  if (trips.left(player) <= 0) refuseWithTip("escort_none_left");
  trips.use(player);
  const { seconds } = starTerms(record.star);
  record.box = { star: record.star, end: player.second + seconds, robbers: [] };
  record.star = 1;
  if (player.world.random() < RAID_CHANCE) raid.set(player, player.now + (seconds / 2) * SECOND);
}

function claim(player: Player): void {
  const record = escorts.of(player);
  const box = found(record.box, "no box");
  ensure(hasArrived({ et: box.end }, player.second), "still on its way");
  record.box = undefined;
  scores.of(player).score += box.star;
  if (box.star >= PRECIOUS) tell(player, NewsType.Arrived);
  const goods = leftAfter(previewGoods(starGoods(box.star)), box.robbers.length);
  giveOrMail(player, withRoadPrivilege(player, goods), GoodsReason.Reward);
}

function chooseStar(player: Player): void {
  const record = escorts.of(player);
  ensure(!record.box && record.star < mostStars(), "no star to choose");
  charge(player, [{ tid: STAR_TOKEN, count: starTerms(record.star).tokens }], GoodsReason.Purchase);
  const [row] = PrivilegeTempCate.instance.getTempByMasAndSonType(...STAR_PRIVILEGE);
  if (isRowReached(row, conditionTest(player)) || player.world.random() < STAR_CHANCE) record.star++;
  else player.push(CommonPush.tip, { key: "escort_star_dim" });
}

function hurry(player: Player): void {
  const box = found(escorts.of(player).box, "no box");
  const price = hurryPrice(box.end - player.second);
  ensure(price > 0, "arrived");
  charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  box.end = player.second;
}

function look(player: Player): void {
  const day = today.of(player);
  const price = lookPrice(day) ?? refuseWithTip("shop67");
  charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  day.looked++;
  escorts.of(player).seen = [];
}

function finish(player: Player, won: boolean, foe: RobberyResult["foe"], goods: readonly GoodsAmount[]): void {
  const item = Object.fromEntries(won ? goods.map(({ tid, count }) => [tid, count]) : []);
  if (won) giveOrMail(player, goods, GoodsReason.Quiet);
  player.push(YaoChiPush.robbery, { won, foe, item });
}

/** What the robber takes is missing to the owner. */
function robBox(player: Player, uid: number): void {
  const day = today.of(player);
  const owner = found(findPerson(player.world, uid), "nobody");
  ensure(owner.id !== player.id, "the player's own box");
  const box = travellingBox(owner) ?? refuseOutdated("escort_gone", sendInfo);
  if (box.robbers.includes(player.id)) refuseWithTip("escort_robbed_before");
  if (box.robbers.length >= MOST_ROBBERIES) refuseOutdated("escort_robbed_out", sendInfo);
  if (day.robberies <= 0) refuseWithTip("escort_no_robbery");
  day.robberies--;
  const card = cardOf(owner);
  const won = winsClash(player, card.cap);
  finish(player, won, card, lootOf(previewGoods(starGoods(box.star))));
  if (won) {
    rob(owner, box, player.id);
    scores.of(player).score++;
    if (box.star >= PRECIOUS) tell(player, NewsType.Robbed);
  }
  note(player, won ? EscortLogType.Looted : EscortLogType.Failed, owner, box.star);
  if (!isResident(owner)) suffer(owner, player, box, won);
}

/** Whoever loses may try again. */
function robConvoy(player: Player): void {
  const convoy = found(convoyOf(player), "no convoy");
  const { name = "", head = 0, cap = 0 } = convoy;
  const won = winsClash(player, cap);
  today.of(player).isConvoyHere = !won;
  finish(player, won, { name, head, cap, sex: 0, hfrm: 0, vip: 0, svip: 0 }, previewGoods(CONVOY_GOODS));
}

function callConvoy(player: Player): void {
  const day = today.of(player);
  ensure(!day.isConvoyHere, "one is there");
  if (day.called >= MOST_CONVOYS) refuseWithTip("escort_no_convoy");
  const price = ConfigManager.instance.getDataByName("JADE_POOL_REFRESH") ?? 0;
  charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  day.called++;
  day.isConvoyHere = true;
}

function buy(player: Player): void {
  const day = today.of(player);
  const { price } = escortOffer(day) ?? refuseWithTip("co30");
  charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  day.bought++;
  trips.add(player, 1);
}

function claimStage(player: Player, stage: number): void {
  const record = scores.of(player);
  ensure(claimableStages(record).includes(stage), "nothing to claim");
  record.stages |= 1 << (stage - 1);
  give(player, previewGoods(stageGoods(stage)), GoodsReason.Reward);
}

function read(player: Player): void {
  logs.of(player).unread = false;
}

function takeRevenge(player: Player, uid: number, kind: RevengeKind): void {
  const { foe, won, goods } = revenge.take(player, uid, kind);
  const item = Object.fromEntries(goods.map(({ tid, count }) => [tid, count]));
  player.push(YaoChiPush.robbery, { won, foe, item });
}

const DEEDS: Record<number, (player: Player) => void> = {
  [EscortOp.Ask]: () => {},
  [EscortOp.Start]: start,
  [EscortOp.Claim]: claim,
  [EscortOp.ChooseStar]: chooseStar,
  [EscortOp.Hurry]: hurry,
  [EscortOp.Look]: look,
  [EscortOp.RobConvoy]: robConvoy,
  [EscortOp.CallConvoy]: callConvoy,
  [EscortOp.Buy]: buy,
  [EscortOp.Read]: read,
};

const { act } = YaoChiRequest;

export default defineServerFeature({
  order: Order.Late,
  requests: [
    on(act, [arg.oneOf(Object.keys(DEEDS).map(Number)), null, null, null], (player, op) => {
      ensureOpen(player, SWITCH);
      DEEDS[op]?.(player);
      sendInfo(player);
    }),
    on(act, [EscortOp.Rob, arg.count, null, null], (player, _op, uid) => {
      ensureOpen(player, SWITCH);
      robBox(player, uid);
      sendInfo(player);
    }),
    on(act, [EscortOp.Stage, arg.count, null, null], (player, _op, stage) => {
      claimStage(player, stage);
      sendInfo(player);
    }),
    on(act, [EscortOp.Revenge, arg.count, null, arg.oneOf(REVENGE_KINDS)], (player, _op, uid, _empty, kind) => {
      takeRevenge(player, uid, kind);
      sendInfo(player);
    }),
  ],
  goodsEffects: [
    ticketEffect(ESCORT_TICKET_KIND, (player, count) => {
      trips.add(player, count);
      sendInfo(player);
    }),
  ],
  timers: [raid],
  seedVeteran: (player) => giveConfigured(player, "VETERAN_ESCORT_GOODS"),
  onLogin: sendInfo,
  onNewDay(player) {
    for (const stage of claimableStages(scores.of(player))) {
      sendMail(player, { key: "escort_stage", args: [stage], goods: previewGoods(stageGoods(stage)) });
    }
    scores.reset(player);
    if (player.online) sendInfo(player);
  },
});
