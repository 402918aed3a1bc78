/*
 * Runs the fire as a card system whose single track is fed with fuel and held back by steps.
 * Feeding pays the fuel, adds its exp to a running total and derives the grade from that total. A
 * step pays its own cost, lifts the cap and derives the grade again. Account and track come as a
 * pair from `fireOf`, and the track reads both the account and the bag.
 */
import { countOf, give } from "@sandbox/server/core/goods/inventory";
import { arg, defineServerFeature, on, type Player } from "@sandbox/server/runtime";
import { expOf, FireTrack } from "@/advance/fire/FireTrack";
import { fireSystem } from "@/advance/fire/fireSystem";
import { FEED_ONE_GRADE, FireRequest, FireType } from "@/advance/fire/protocol";
import { RecordKey } from "@/advance/shared/protocol";
import { MAIN_TRACK } from "@/advance/shared/rules/CardState";
import { GoodsReason } from "@/core/goods/protocol";
import { CardAccount } from "./shared/CardAccount";
import { trackFed } from "./shared/cardOperations";
import { cardSystemFeature } from "./shared/cardSystemFeature";

const VETERAN_STOCK = { fuel: 3, steps: 20 } as const;

export function fireOf(player: Player) {
  const account = new CardAccount(player, fireSystem);
  return { account, track: new FireTrack(account, (tid) => countOf(player, tid)) };
}

/**
 * Without a list of kinds the track chooses the fuel itself.
 */
export function feedFire(player: Player, tids?: readonly number[]): void {
  const { account, track } = fireOf(player);
  const verdict = track.feed(tids);
  // Payment comes first, and a refused verdict must not get beyond it. The empty list below merely
  // satisfies the type.
  account.pay(verdict);
  const exp = account.getGradeExp() + expOf(verdict.ok ? verdict.cost : []);
  // The grade stops at the cap of the present step, while the exp is stored in full: 600 exp gives
  // grade 10 under the first cap.
  const grade = track.gradeAt(exp);
  account.write("grade", { [account.keyOf("grade", MAIN_TRACK)]: grade, [RecordKey.exp(MAIN_TRACK)]: exp });
  trackFed.emit(player, FireType.grade, MAIN_TRACK, grade);
}

function stepFireUp(player: Player): void {
  const { account, track } = fireOf(player);
  account.pay(track.stepUp());
  // The step has to be written before the grade is asked for, because the cap depends on it.
  account.write("grade", { [RecordKey.step]: account.getStep() + 1 });
  // Exp that went beyond the old cap counts now.
  const grade = track.gradeAt(account.getGradeExp());
  // Written only if it rises, so a step taken without spare exp leaves the grade as it is.
  if (grade > account.getGrade()) account.write("grade", { [account.keyOf("grade", MAIN_TRACK)]: grade });
}

const cards = cardSystemFeature(fireSystem);

export default defineServerFeature({
  ...cards,
  requests: [
    ...cards.requests,
    on(
      FireRequest.upgrade,
      [FireType.grade, MAIN_TRACK, FEED_ONE_GRADE, arg.list(arg.natural)],
      (player, _op, _track, _kind, tids) => feedFire(player, tids),
    ),
    on(FireRequest.upStep, [FireType.step, MAIN_TRACK], stepFireUp),
  ],
  // Replaces the shared seeding and so calls it first, then gives three of each fuel and twenty
  // times the cost of the step that comes next.
  seedVeteran(player) {
    cards.seedVeteran?.(player);
    const { track } = fireOf(player);
    const fuel = track.getAllUpCostVec().map((tid) => ({ tid, count: VETERAN_STOCK.fuel }));
    const steps = track.stepCost().map(({ tid, count }) => ({ tid, count: count * VETERAN_STOCK.steps }));
    give(player, [...fuel, ...steps], GoodsReason.Quiet);
  },
});
