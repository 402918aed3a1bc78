/*
 * Keeps what players collect in the aura and its eggs. Slain monsters fill them, payments and pack
 * purchases bring hatching items, and draws with those eggs' luck types count towards a mount.
 * Lasting progress sits in one player record, and what was claimed, paid and rewarded today in a
 * daily one, whose gifts are mailed if the day ends unclaimed. Nearly all of it depends on the
 * type being active, which means its activation pack was bought. Each change ends in a push of the
 * aura, the hatching or both.
 */
import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  when,
} from "@sandbox/server/runtime";
import { rideSystem } from "@/advance/ride/rideSystem";
import { Currency } from "@/core/goods/currencies";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import {
  AURA_CONDITION,
  AURA_PACKS,
  AURA_TYPES,
  AuraOp,
  AuraPush,
  type AuraRecord,
  AuraRequest,
  AuraSwitch,
  AuraType,
  EGGS,
  type Egg,
  HatchLuck,
  isEgg,
} from "@/cultivation/aura/protocol";
import {
  activationPack,
  bigRewards,
  capacityOf,
  dailyTarget,
  expRow,
  gainOf,
  hatchItem,
  nextReward,
} from "@/cultivation/aura/rules";
import { starRaised } from "../advance/shared/cardOperations";
import { starOf } from "../advance/shared/cards";
import { give } from "../core/goods/inventory";
import { profileOf } from "../core/player/profile";
import { ensureOpen } from "../core/switches";
import { drawn } from "../draw/shared/draws";
import { packState } from "../shop/packStates";
import { packReceived } from "../shop/packs";
import { charged } from "../shop/payments";
import { giveOrMail, mailUnclaimed } from "../social/mail/mail";
import { monstersSlain } from "../world/hangup";

/**
 * A type that is missing from these maps counts as 0, so records need no entries before the first
 * gain.
 */
export const aura = playerRecord("roleAura", () => ({
  /** What has been collected, by type. */
  exp: {} as Record<number, number>,
  /** How far the eggs have been hatched. */
  score: {} as Record<number, number>,
  daysClaimed: 0,
}));
/**
 * The last argument is called with the ended day's record when a new day begins. It can stand here
 * before its definition because function declarations are hoisted.
 */
const today = dailyRecord(
  "roleAuraToday",
  () => ({ claimed: [] as number[], paid: 0, rewarded: [] as number[] }),
  mailGifts,
);

/**
 * Nothing is stored about being active: it follows from the pack's count at the time of asking. A
 * type without a pack is never active.
 */
export function isActive(player: Player, type: AuraType): boolean {
  const pack = activationPack(type);
  return pack !== undefined && packState(player, pack).count > 0;
}

function sendAura(player: Player): void {
  // A new day first mails the last one's gift, which counts.
  const { claimed } = today.of(player);
  // Must come after today.of, which may mail yesterday's gift and so raise daysClaimed. Taken
  // earlier, the number would be a copy from before that.
  const { exp, daysClaimed } = aura.of(player);
  const record: AuraRecord = { cd: daysClaimed };
  record.exp = exp[AuraType.Aura] ?? 0;
  record.gcds = Number(claimed.includes(AuraType.Aura));
  for (const egg of EGGS) {
    record[`exp${egg}`] = exp[egg] ?? 0;
    record[`gcds${egg}`] = Number(claimed.includes(egg));
  }
  player.push(AuraPush.record, record);
}

/** The card of the mount that an egg holds now. */
function heldMount(player: Player, egg: Egg) {
  // The callback tells nextReward how many stars the player's mount card has, which is how owned
  // mounts are passed over. If there is no next reward the result is undefined, and callers must
  // allow for it.
  const next = nextReward(egg, (sonType) => starOf(player, { masType: rideSystem.types.card, sonType }));
  return next && bigRewards(egg)[next.index];
}

function sendHatching(player: Player): void {
  const { score } = aura.of(player);
  // The day's payments are one sum shared by the eggs, so each entry carries the same figure. An
  // egg without a mount left is sent with item 0.
  const eggs = EGGS.map((egg) => [
    egg,
    { itemid: heldMount(player, egg)?.tid ?? 0, score: score[egg] ?? 0, drmb: today.of(player).paid },
  ]);
  player.push(AuraPush.hatch, Object.fromEntries(eggs));
}

function sendAll(player: Player): void {
  sendAura(player);
  sendHatching(player);
}

/** The aura holds so much and no more; an egg that is full gives what hatches it, and begins anew. */
function collect(player: Player, kills: number): void {
  const { exp } = aura.of(player);
  const { svip } = profileOf(player);
  // Kills count just for types that are active now; nothing is made up later for those that were
  // not.
  const active = AURA_TYPES.filter((type) => isActive(player, type));
  for (const type of active) {
    const row = expRow(type);
    if (!row) continue;
    const capacity = capacityOf(row, svip);
    const total = (exp[type] ?? 0) + kills * gainOf(row, svip);
    // Take a capacity of 100, 90 already held and 3 kills worth 40 each: the total is 210. An egg
    // gives 2 items and keeps 10, while the aura stops at 100 and the other 110 are lost.
    exp[type] = isEgg(type) ? total % capacity : Math.min(capacity, total);
    const items = isEgg(type) ? Math.floor(total / capacity) : 0;
    if (isEgg(type) && items) giveOrMail(player, [{ tid: hatchItem(type), count: items }], GoodsReason.Drop);
  }
  if (active.length > 0) player.beforeCommit(sendAura);
}

/** Counts the day, and returns what it brings. */
function dailyGift(player: Player, type: AuraType): GoodsAmount[] {
  // Has this side effect, so call it exactly once per gift handed out. Mailed gifts count as well
  // as claimed ones, but the eggs' gifts don't.
  if (type === AuraType.Aura) aura.of(player).daysClaimed++;
  return previewGoods(activationPack(type)?.preview);
}

/** The aura and its eggs were paid for, and so were their gifts. */
function mailGifts(player: Player, { claimed }: { claimed: number[] }): void {
  // Uses the record passed in, that of the day just ended, because today's would already be empty.
  const missed = AURA_TYPES.filter((type) => isActive(player, type) && !claimed.includes(type));
  mailUnclaimed(
    player,
    missed.flatMap((type) => dailyGift(player, type)),
  );
}

function claimDaily(player: Player, type: AuraType): void {
  // Fetching the record first also settles a day that has just changed, so the claim is entered
  // under the right day.
  const record = today.of(player);
  ensure(!record.claimed.includes(type), "claimed today");
  record.claimed.push(type);
  give(player, dailyGift(player, type), GoodsReason.Reward);
}

function claimExperience(player: Player, type: AuraType): void {
  const { exp } = aura.of(player);
  // Eggs are refused here, since their content turns into items by itself when they are full. An
  // aura at 0 is refused too, so no empty reward is given.
  ensure(!isEgg(type) && exp[type], "nothing collected");
  give(player, [{ tid: Currency.gp, count: exp[type] ?? 0 }], GoodsReason.Reward);
  // The whole amount is paid out one for one, and clearing it makes room below the capacity again.
  exp[type] = 0;
}

/**
 * Switch and activity are checked here for both kinds of claim, so the two functions called below
 * rely on it and don't check again.
 */
function claim(player: Player, op: AuraOp, type: AuraType): void {
  ensureOpen(player, AuraSwitch[type]);
  ensure(isActive(player, type), "not active");
  if (op === AuraOp.DailyReward) claimDaily(player, type);
  else claimExperience(player, type);
  sendAura(player);
}

/** Every hatching counts, and when there have been enough the mount comes out. */
function countHatching(player: Player, luckType: number, draws: number): void {
  // Draws of other kinds raise the same event; they match no egg and are ignored.
  const egg = EGGS.find((candidate) => HatchLuck[candidate] === luckType);
  if (!egg) return;
  const { score } = aura.of(player);
  // Looked up before the score changes, because the mount given below may alter which one comes
  // next.
  const mount = found(heldMount(player, egg), "no mount in the egg");
  score[egg] = (score[egg] ?? 0) + draws;
  if (score[egg] >= mount.need) {
    // What exceeds the need is kept for the next mount. With a need of 50 and a score of 48, 5
    // draws make 53: the mount comes out and 3 remain.
    score[egg] -= mount.need;
    give(player, [{ tid: mount.tid, count: 1 }], GoodsReason.Reward);
  }
  sendHatching(player);
}

function countPayment(player: Player, yuan: number): void {
  // Added before the rewards are checked, so that the payment which reaches the target counts
  // itself.
  today.of(player).paid += yuan;
  rewardPayment(player);
  sendHatching(player);
}

/** Whoever reaches the day's target gets the items at once, or as the egg wakes that the payment was for. */
function rewardPayment(player: Player): void {
  const record = today.of(player);
  for (const egg of EGGS) {
    const target = dailyTarget(egg);
    // Safe to run again at any payment or purchase, as an egg already rewarded today is skipped.
    // With a target of 30, payments of 10 and 25 reward on the second; if the egg is still
    // inactive then, the 35 stay on record and the reward follows when its pack is bought the same
    // day.
    if (!isActive(player, egg) || record.paid < target.yuan || record.rewarded.includes(egg)) continue;
    record.rewarded.push(egg);
    giveOrMail(player, [{ tid: hatchItem(egg), count: target.items }], GoodsReason.Reward);
  }
}

/**
 * Rewards what was paid earlier today for an egg that this pack may just have woken, then sends
 * everything, since both pushes depend on which types are active.
 */
function packBought(player: Player, { mastype }: { mastype: number }): void {
  if (mastype !== AURA_PACKS) return;
  rewardPayment(player);
  sendAll(player);
}

/**
 * Ties the parts to the game's events. The draws entries let an egg's luck type be drawn just
 * while that egg is active, and the condition reports the aura's own activity as 1 or 0.
 */
export default defineServerFeature({
  onLogin: sendAll,
  onNewDay: sendAll,
  conditions: { [AURA_CONDITION]: (player) => Number(isActive(player, AuraType.Aura)) },
  draws: Object.fromEntries(
    EGGS.map((egg) => [
      HatchLuck[egg],
      { switchId: AuraSwitch[egg], check: (player: Player) => ensure(isActive(player, egg), "the egg sleeps") },
    ]),
  ),
  listeners: [
    when(monstersSlain, collect),
    when(charged, countPayment),
    when(packReceived, packBought),
    // An egg holds the first mount that the player has yet to own.
    when(starRaised, (player, cardType) => cardType === rideSystem.types.card && player.beforeCommit(sendHatching)),
    when(drawn, (player, type, { length }) => countHatching(player, type, length)),
  ],
  requests: [on(AuraRequest.claim, [arg.oneOf(Object.values(AuraOp)), arg.oneOf([...AURA_TYPES])], claim)],
});
