/*
 * Runs the houses that yield essence over time, and the star spirits that a collection may bring.
 * Requests to collect, to raise a vein or to station companions first pass one gate for the switch
 * and the rebirth grade, then change the saved house, and end in a push of the open houses. The
 * yield is worked out anew from vein, fighters and rebirth, so a rebirth also triggers that push.
 * The spirits have a record of their own, which alone supplies the attributes.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { CommonRequest } from "@/core/common/protocol";
import { SHIKIGAMI_CARDS } from "@/core/config/cardTypes";
import type { PrivilegeTemp } from "@/core/config/rows";
import { GoodsReason } from "@/core/goods/protocol";
import { GrowthType, growthKey, PlayerPush } from "@/core/player/protocol";
import { PERCENT } from "@/core/utils/shares";
import {
  HOUSE_UI_DATA,
  HouseOp,
  type HouseRecord,
  TurnupGoods,
  TurnupPush,
  TurnupRequest,
  TurnupSwitch,
  TurnupTrack,
} from "@/cultivation/turnup/protocol";
import {
  baseYield,
  bonusBox,
  cardKey,
  cardOfKey,
  collectInterval,
  extraRateAt,
  fighterBonus,
  fighterRoom,
  HOUSES,
  houseRow,
  isHouseOpen,
  veinCost,
  yieldOf,
} from "@/cultivation/turnup/rules/houses";
import { countSpirits, risingSpirits, spiritAttributes, spiritRows } from "@/cultivation/turnup/rules/spirits";
import { charge } from "../core/goods/inventory";
import { refreshPower } from "../core/player/power";
import { profileOf } from "../core/player/profile";
import { rebirth, reborn } from "../core/rebirth";
import { ensureOpen } from "../core/switches";
import { shikigami } from "../shikigami/shikigami";
import { giveOrMail } from "../social/mail/mail";

/** How likely a collection brings a star spirit, in percent. */
const SPIRIT_CHANCE = 20;

interface House {
  /** The second of its last collection. */
  collected: number;
  /**
   * Starts at 1, also for a house without a saved entry.
   */
  vein: number;
  /**
   * Card keys in the exact spelling of cardKey, as they are compared as plain strings.
   */
  fighters: string[];
}

/**
 * Keyed by house number. An entry appears when houseOf first asks for it, so readers of the raw
 * record must expect gaps.
 */
export const houses = playerRecord("turnupHouses", (): Record<number, House> => ({}));
/** The grades of the star spirits. */
export const starSpirits = playerRecord("starSpirits", (): Record<number, number> => ({}));

/**
 * Returns the saved object itself, so callers change the house by writing to it. The time of 0
 * lets a new house be collected from without waiting out an interval.
 */
function houseOf(player: Player, house: number): House {
  const all = houses.of(player);
  all[house] ??= { collected: 0, vein: 1, fighters: [] };
  return all[house];
}

/**
 * The common gate of the three house requests. It returns the row so that callers need not look it
 * up and check it again.
 */
function openHouse(player: Player, house: number): PrivilegeTemp {
  const row = found(houseRow(house), "no such house");
  ensureOpen(player, TurnupSwitch.Houses);
  ensure(isHouseOpen(row, rebirth.of(player).grade), "the house is locked");
  return row;
}

const extraRate = (player: Player) => extraRateAt(rebirth.of(player).turnupNum);

function yieldOfHouse(player: Player, row: PrivilegeTemp): number {
  const { vein, fighters } = houseOf(player, row.sonType);
  // The percentages are added before they are applied, not one upon the other. Fighters worth 15
  // and a rebirth rate of 10 make 25, so a base of 100 gives 125.
  return yieldOf(row, vein, fighterBonus(fighters) + extraRate(player));
}

/** For the words of the star spirits that give more with each other. */
function sendSpiritCount(player: Player): void {
  const owned = countSpirits(starSpirits.of(player));
  const growing = spiritRows().filter(({ attrext }) => attrext);
  // Each growing spirit gets the same number, how many spirits are owned, under its own key.
  const counters = growing.map(({ masType, sonType }) => [growthKey(GrowthType.OwnedCards, masType, sonType), owned]);
  player.push(PlayerPush.growthRecord, Object.fromEntries(counters));
}

/** A house always holds what its next collection will bring, as far as it is open. */
function sendHouses(player: Player, news?: Pick<HouseRecord, "dntl" | "drop">): void {
  // The news is spread last so that a found spirit overrides the false of dntl. Without news the
  // client is told of none.
  const record: HouseRecord = { jh: extraRate(player), xl: starSpirits.of(player), dntl: false, ...news };
  for (const house of HOUSES) {
    const row = houseRow(house);
    if (!row || !isHouseOpen(row, rebirth.of(player).grade)) continue;
    const { collected, vein, fighters } = houseOf(player, house);
    const own = baseYield(row, vein);
    record[`init_${house}`] = own;
    // Just the part above the house's own yield: of 125 with a base of 100, this is 25. Adding the
    // two fields gives what a collection brings.
    record[`i_${house}`] = yieldOfHouse(player, row) - own;
    record[`t_${house}`] = collected;
    record[`g_${house}`] = vein;
    record[`f_${house}`] = fighters;
  }
  sendSpiritCount(player);
  player.push(TurnupPush.houses, record);
}

/** The first copy of a star spirit wakes it, and a further one raises it. */
function findSpirit(player: Player): number | undefined {
  const grades = starSpirits.of(player);
  // A roll from 0 to 19 out of 100 succeeds. The pick can still come out empty when no spirit has
  // room to rise, and then nothing is found. Inside this function the name hides the imported
  // check.
  const found =
    player.world.randomBelow(PERCENT) < SPIRIT_CHANCE ? player.world.pick(risingSpirits(grades)) : undefined;
  if (!found) return undefined;
  // A missing grade counts as 0, so the first copy sets 1 and the next one 2.
  grades[found.sonType] = (grades[found.sonType] ?? 0) + 1;
  refreshPower(player);
  return found.sonType;
}

function collect(player: Player, house: number): void {
  const row = openHouse(player, house);
  const state = houseOf(player, house);
  const waited = player.second - state.collected;
  // The wait must exceed the interval: with 300 seconds, a collection after exactly 300 is refused
  // and one after 301 goes through.
  ensure(waited > collectInterval(row, profileOf(player).chapter), "nothing to collect yet");
  const box = bonusBox(row, fighterBonus(state.fighters));
  // No roll is made when the fighters' bonus earns no box.
  const hasBox = box !== undefined && player.world.randomBelow(PERCENT) < box.chance;
  const stock = { tid: TurnupGoods.essence, count: yieldOfHouse(player, row) };
  // Restarts the interval from now, so time waited beyond it is not carried over to the next
  // collection.
  state.collected = player.second;
  // Refused for a full bag, the luck of the box would be gone at the next try.
  giveOrMail(player, [stock, ...(hasBox ? [{ tid: box.tid, count: 1 }] : [])], GoodsReason.Reward);
  const spirit = findSpirit(player);
  // After the yield, so that the client tells of the spirit in its turn.
  player.beforeCommit(() => sendHouses(player, spirit === undefined ? undefined : { dntl: true, drop: spirit }));
}

function station(player: Player, house: number, cards: string[]): void {
  const row = openHouse(player, house);
  const { upstarInfo } = shikigami.of(player);
  // The house itself is left out, so that its present companions may be sent again in the new
  // list.
  const elsewhere = HOUSES.filter((other) => other !== house).flatMap((other) => houseOf(player, other).fighters);
  // Every check comes before the list is stored, so one bad card leaves the former fighters in
  // place.
  ensure(cards.length <= fighterRoom(row, rebirth.of(player).grade), "no room for so many");
  ensure(new Set(cards).size === cards.length, "a card stands there once");
  for (const key of cards) {
    const card = found(cardOfKey(key), "no such card");
    // Spelt otherwise, the same companion could stand in several places.
    ensure(key === cardKey(card), "no such card");
    // The card must be of the companions' type and have a star of at least 1 with this player.
    ensure(card.masType === SHIKIGAMI_CARDS && (upstarInfo[card.sonType] ?? 0) > 0, "not a companion of the player's");
    ensure(!elsewhere.includes(key), "it is in another house");
  }
  // The list replaces the old one as a whole, so an empty one clears the house.
  houseOf(player, house).fighters = cards;
  sendHouses(player);
}

function raiseVein(player: Player, house: number): void {
  // Called for its checks alone, since the cost is found by the house's number.
  openHouse(player, house);
  const state = houseOf(player, house);
  // The price is that of the present vein, and no price means the top is reached. The vein rises
  // after the charge, so a charge that throws leaves it unchanged.
  charge(player, found(veinCost(house, state.vein), "the vein is at its top"), GoodsReason.Upgrade);
  state.vein++;
  sendHouses(player);
}

export default defineServerFeature({
  // The arrow keeps a further argument of the hook from being taken for news.
  onLogin: (player) => sendHouses(player),
  cardStars: { [TurnupTrack.Vein]: (player, house) => houses.of(player)[house]?.vein ?? 1 },
  attributes: (player) => spiritAttributes(starSpirits.of(player)),
  listeners: [when(reborn, (player) => sendHouses(player))],
  requests: [
    on(CommonRequest.uiData, [HOUSE_UI_DATA], (player) => sendHouses(player)),
    on(TurnupRequest.house, [HouseOp.Collect, arg.count, null, undefined], (player, _op, house) =>
      collect(player, house),
    ),
    on(TurnupRequest.house, [HouseOp.RaiseVein, arg.count, null, undefined], (player, _op, house) =>
      raiseVein(player, house),
    ),
    on(TurnupRequest.house, [HouseOp.Station, arg.count, null, arg.list(arg.text())], (player, _op, house, _, cards) =>
      station(player, house, cards),
    ),
  ],
});
