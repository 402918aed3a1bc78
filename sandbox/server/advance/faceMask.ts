/*
 * Runs the masks as a card system with a track of its own. Devouring turns goods into exp and
 * remembers how many of each kind were eaten, but leaves the grade alone; a breakthrough pays its
 * cost and raises the grade once the track is full. Both work through the pair from `faceMaskOf`,
 * whose track reads the account and the player's bag. The first grade comes without cost when the
 * function opens.
 */
import { countOf, give } from "@sandbox/server/core/goods/inventory";
import { chapterChanged } from "@sandbox/server/core/player/profile";
import { isOpen } from "@sandbox/server/core/switches";
import { arg, defineServerFeature, on, type Player, when } from "@sandbox/server/runtime";
import { devourExpOf, FaceMaskTrack } from "@/advance/faceMask/FaceMaskTrack";
import { faceMaskSystem } from "@/advance/faceMask/faceMaskSystem";
import { FaceMaskPush, FaceMaskRequest, FaceMaskResult, FaceMaskType } from "@/advance/faceMask/protocol";
import { RecordKey } from "@/advance/shared/protocol";
import { MAIN_TRACK } from "@/advance/shared/rules/CardState";
import { EXP_PER_ITEM } from "@/advance/shared/rules/curves";
import { costOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { GoodsReason } from "@/core/goods/protocol";
import { CardAccount } from "./shared/CardAccount";
import { trackFed } from "./shared/cardOperations";
import { cardSystemFeature } from "./shared/cardSystemFeature";
import { feed } from "./shared/feed";

const VETERAN_FOOD = 60;
/** A meal is taken in so many, each with its own luck. */
const PORTIONS = 3;

export function faceMaskOf(player: Player) {
  const account = new CardAccount(player, faceMaskSystem);
  return { account, track: new FaceMaskTrack(account, (tid) => countOf(player, tid)) };
}

export function devour(player: Player, kinds?: readonly number[]): void {
  const { account, track } = faceMaskOf(player);
  // Food and fullness are read before the payment, which takes the goods out of the bag that the
  // track counts.
  const food = track.food(kinds);
  const wasFull = track.isFull;
  account.pay(track.devour(kinds));
  const eaten = rowsOf(FaceMaskType.devour).flatMap((row) => {
    const count = food.find(({ tid }) => tid === costOf(row).tid)?.count ?? 0;
    // Totals are written, not additions: a kind eaten five times before and three times now is
    // stored as 8. Kinds that gave nothing are left out and keep their old number.
    return count > 0 ? [[row.sonType, account.levelOf("devoured", row.sonType) + count]] : [];
  });
  const items = devourExpOf(food) / EXP_PER_ITEM;
  // The portion is rounded up so that three are enough: seven items make portions of 3, and three
  // of those cover all seven.
  const exp = feed(player, FaceMaskType.grade, items, Math.ceil(items / PORTIONS));
  account.write("devoured", Object.fromEntries(eaten));
  account.write("grade", { [RecordKey.exp(MAIN_TRACK)]: account.getGradeExp() + exp });
  // Told only when this meal filled the track, so eating on with a full one does not repeat it.
  if (track.isFull && !wasFull) player.push(FaceMaskPush.result, { result: FaceMaskResult.Filled });
}

export function breakThrough(player: Player): void {
  const { account, track } = faceMaskOf(player);
  // The cost is paid before the grade rises, so a refused breakthrough changes nothing.
  account.pay(track.breakThrough());
  account.raise("grade", MAIN_TRACK);
  player.push(FaceMaskPush.result, { result: FaceMaskResult.BrokeThrough });
  // What was devoured may last for several grades.
  if (track.isFull) player.push(FaceMaskPush.result, { result: FaceMaskResult.Filled });
  trackFed.emit(player, FaceMaskType.grade, MAIN_TRACK, account.getGrade());
}

/** The track has its first grade from the moment that the function opens. */
function begin(player: Player): void {
  const { account } = faceMaskOf(player);
  // The test for grade 0 lets this run at each login and each change of chapter without raising
  // the grade twice.
  if (account.getGrade() === 0 && isOpen(player, faceMaskSystem.switchId)) account.raise("grade", MAIN_TRACK);
}

const cards = cardSystemFeature(faceMaskSystem);

export default defineServerFeature({
  ...cards,
  requests: [
    ...cards.requests,
    on(FaceMaskRequest.devour, [FaceMaskType.devour, null, null, arg.list(arg.natural)], (player, _op, _x, _y, kinds) =>
      devour(player, kinds),
    ),
    on(FaceMaskRequest.breakThrough, [FaceMaskType.grade, MAIN_TRACK], breakThrough),
  ],
  listeners: [when(chapterChanged, begin)],
  // Takes the place of the shared hook, which is therefore called by hand, after the first grade
  // has been given.
  onLogin(player) {
    begin(player);
    cards.onLogin?.(player);
  },
  seedVeteran(player) {
    cards.seedVeteran?.(player);
    // Sixty of each kind that can be devoured, on top of what the shared seeding gives.
    const food = rowsOf(FaceMaskType.devour).map((row) => ({ tid: costOf(row).tid, count: VETERAN_FOOD }));
    give(player, food, GoodsReason.Quiet);
  },
});
