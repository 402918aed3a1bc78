/*
 * Decides who wins a fight over a box or a convoy, and settles what follows for both sides. A raid
 * by a resident starts from a timer, while a robbery, a mocking or a revenge starts from a
 * player's call. Loot from boxes and convoys goes through one path that gives it and shows the
 * fight, and an owner who is a player gets a log entry, a way to take revenge and a fresh screen.
 * Boxes live in ./boxes, whereas the logs, daily counters and waiting convoys used here are the
 * shared records of ./info, which sendInfo reads back. Records therefore have to be changed before
 * sendInfo is called.
 */
import { ensure, found, type Player, playerTimer, SECOND } from "@sandbox/server/runtime";
import { ConfigManager } from "@/core/config/ConfigManager";
import { Currency } from "@/core/goods/currencies";
import { countsByGoods, type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { EscortLogType, type RobberyResult, WON_LOGS, YaoChiPush } from "@/fairy/escort/protocol";
import { CONVOY_GOODS, hasArrived, lootOf, MOST_CONVOYS, MOST_ROBBERIES, starGoods } from "@/fairy/escort/rules";
import type { RevengeKind } from "@/pvp/shared/revenge/rules";
import { charge } from "../../core/goods/inventory";
import { refuseOutdated, refuseWithTip } from "../../core/notices";
import { rivalOf, winsClash } from "../../pvp/clash";
import { giveOrMail } from "../../social/mail/mail";
import { cardOf, findPerson, isResident, type Person, portraitOf } from "../../social/people/people";
import { withRoadPrivilege } from "../road";
import { type Box, escorts, rob, travellingBox } from "./boxes";
import { convoyOf, convoys, isConvoyHere, logs, NewsType, revenge, scores, sendInfo, tell, today } from "./info";

const LOGS_KEPT = 20;
/** The chance that a resident goes for a player's box on its way. */
const RAID_CHANCE = 0.35;
/** The chance that a resident mocks the player after a successful raid. */
const MOCKING_CHANCE = 0.5;

/**
 * The timer carries no box, so the callback takes whatever is on the road when it rings and does
 * nothing if that has arrived. A box that already has MOST_ROBBERIES robbers is not fought over:
 * the raid then counts as repelled. The owner hears of the raid either way, but mockery can follow
 * a successful one only.
 */
export const raid = playerTimer("escortRaid", (player) => {
  const { box } = escorts.of(player);
  const rival = rivalOf(player);
  if (!box || !rival || hasArrived({ et: box.end }, player.second)) return;
  const isRobbed = box.robbers.length < MOST_ROBBERIES && !winsClash(player, rival.progress.power);
  if (isRobbed) rob(player, box, rival.id);
  suffer(player, rival, box, isRobbed);
  if (isRobbed && player.world.random() < MOCKING_CHANCE) hearMockery(player, rival, box.star);
});

/** Halfway, a resident may go for the box that has just set out. */
export function awaitRaid(player: Player, seconds: number): void {
  // The end is given in seconds but the timer wants clock units: for a trip of 1800 seconds it
  // rings 900 * SECOND after now.
  if (player.world.random() < RAID_CHANCE) raid.set(player, player.now + (seconds / 2) * SECOND);
}

/**
 * Keys start at 1, as the counter goes up before it is used, and they are not reused. Writing
 * entry 21 deletes entry 1, so twenty stay; for the first twenty the key to delete is 0 or less
 * and nothing is there.
 */
export function note(player: Player, type: number, other: Person, qua: number): void {
  const record = logs.of(player);
  record.entries[++record.written] = { rt: player.second, type, qua, foe: portraitOf(other) };
  delete record.entries[record.written - LOGS_KEPT];
}

/**
 * Runs for a repelled attack too, but only a successful one gives the owner a claim to revenge.
 * The screen is sent last, so that it holds the new entry and the unread mark.
 */
function suffer(player: Player, robber: Person, { star }: Box, isRobbed: boolean): void {
  note(player, isRobbed ? EscortLogType.Robbed : EscortLogType.Repelled, robber, star);
  logs.of(player).unread = true;
  if (isRobbed) revenge.note(player, robber.id);
  sendInfo(player);
}

function showFight(player: Player, won: boolean, foe: RobberyResult["foe"], loot: readonly GoodsAmount[]): void {
  const item = countsByGoods(loot);
  player.push(YaoChiPush.robbery, { won, foe, item });
}

/**
 * After a defeat the loot is an empty list, yet the fight is still shown. The road privilege is
 * applied once, before giving and showing, so both use the same amounts.
 */
function finish(player: Player, won: boolean, foe: RobberyResult["foe"], goods: GoodsAmount[]): void {
  const loot = won ? withRoadPrivilege(player, goods) : [];
  giveOrMail(player, loot, GoodsReason.Quiet);
  showFight(player, won, foe, loot);
}

function hearMockery(player: Player, mocker: Person, star: number): void {
  note(player, EscortLogType.Mocked, mocker, star);
  logs.of(player).unread = true;
  sendInfo(player);
}

/** Whoever has won a fight may mock the other for it, once. */
export function mock(player: Player, key: number): void {
  // Marking the entry before looking for the loser makes a second call end quietly, even if the
  // loser was a resident or could not be found.
  const log = found(logs.of(player).entries[key], "forgotten");
  ensure(WON_LOGS.includes(log.type), "not won");
  if (log.answered) return;
  log.answered = true;
  const loser = findPerson(player.world, log.foe.uid);
  if (loser && !isResident(loser)) hearMockery(loser, player, log.qua);
}

/** What the robber takes is missing to the owner. */
export function robBox(player: Player, uid: number): void {
  // Everything that can refuse the robbery comes before the counter goes down. From there on the
  // attempt is spent, whether the fight is won or lost.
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
  // A defeat leaves the box as it was, without the player among its robbers, so he may attack it
  // again while he has robberies left.
  if (won) {
    rob(owner, box, player.id);
    scores.of(player).score++;
    tell(player, NewsType.Robbed, box);
  }
  note(player, won ? EscortLogType.Looted : EscortLogType.Failed, owner, box.star);
  if (!isResident(owner)) suffer(owner, player, box, won);
}

/** Whoever loses may try again. */
export function robConvoy(player: Player): void {
  const convoy = found(convoyOf(player), "no convoy");
  const { name = "", head = 0, cap = 0 } = convoy;
  const won = winsClash(player, cap);
  const day = today.of(player);
  // The day's own convoy goes before the paid ones. With one called yesterday still waiting,
  // today's first win clears the flag and leaves waiting at 1, and the second win brings it to 0.
  // A defeat changes neither.
  if (won && day.isConvoyHere) day.isConvoyHere = false;
  else if (won) convoys.of(player).waiting--;
  finish(player, won, { name, head, cap, sex: 0, hfrm: 0, vip: 0, svip: 0 }, previewGoods(CONVOY_GOODS));
}

/**
 * Since no convoy may be there, a call takes waiting from 0 to 1. The daily limit counts calls and
 * not victories, so robbing the convoy does not give a call back.
 */
export function callConvoy(player: Player): void {
  const day = today.of(player);
  ensure(!isConvoyHere(player), "one is there");
  if (day.called >= MOST_CONVOYS) refuseWithTip("escort_no_convoy");
  const price = ConfigManager.instance.getDataByName("JADE_POOL_REFRESH") ?? 0;
  charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  day.called++;
  convoys.of(player).waiting++;
}

/**
 * A victory settles every robbery by this foe that is still in the log, not just the latest. The
 * goods are only shown here and don't pass through finish, which would hand them out.
 */
export function takeRevenge(player: Player, uid: number, kind: RevengeKind): void {
  const { foe, won, goods } = revenge.take(player, uid, kind);
  if (won) {
    for (const log of Object.values(logs.of(player).entries)) {
      if (log.type === EscortLogType.Robbed && log.foe.uid === uid) log.answered = true;
    }
  }
  showFight(player, won, foe, goods);
}
