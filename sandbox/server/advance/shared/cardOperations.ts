/*
 * Carries out the operations of any card system, looked up by name in `cardOperations`. Each asks
 * `account.rules` for a verdict and has `account.pay` charge it, which ends the operation on a
 * refusal; the new values are then written through the account. Feeding a track and raising a star
 * also emit an event, after the write, so listeners find the new level stored.
 */
import { refreshTasks } from "@sandbox/server/guide/tasks/taskBook";
import { found, serverEvent } from "@sandbox/server/runtime";
import type { OperationName, OperationValues } from "@/advance/shared/operations";
import { RecordKey } from "@/advance/shared/protocol";
import { MAIN_TRACK } from "@/advance/shared/rules/CardState";
import { pillAttrs, powerOf, starAttrs } from "@/advance/shared/rules/cardAttrs";
import { gradeAtExp } from "@/advance/shared/rules/curves";
import { sumAttrs } from "@/core/attributes/attributeMath";
import type { CardAccount } from "./CardAccount";
import { feed } from "./feed";

export const trackFed = serverEvent<[gradeType: number, track: number, grade: number]>();
export const starRaised = serverEvent<[cardType: number, sonType: number, star: number]>();

function feedTrack(account: CardAccount, { son, oneKey }: OperationValues): void {
  const { player } = account;
  // Only a `oneKey` of exactly 1 asks for the one-key verdict. What comes back is the number of
  // items charged, which `feed` turns into experience.
  const items = account.pay(account.rules.grade(son, oneKey === 1));
  const track = found(account.trackRow(son), "no such track");
  const gained = feed(player, track.masType, items, account.curve.addStageCost3(track, account.getGrade(son)));
  // Experience is a running total, capped at what the highest grade needs: 980 plus 50 under a cap
  // of 1000 stores 1000.
  const exp = Math.min(account.getGradeExp(son) + gained, account.curve.needExp(track, track.maxgrade));
  // The grade follows from the total experience and is not raised by one, so the two keys must be
  // written together.
  const grade = gradeAtExp(track, exp, account.curve);

  account.write("grade", { [account.keyOf("grade", son)]: grade, [RecordKey.exp(son)]: exp });
  trackFed.emit(player, track.masType, son, grade);
}

function raiseStar(account: CardAccount, { son }: OperationValues): void {
  account.pay(account.rules.star(son));
  const card = found(account.cardRow(son), "no such card");
  // The new star is needed twice, for the level and for the power stored beside it, and one write
  // keeps both in step.
  const star = account.getStarGrade(son) + 1;
  account.write("star", {
    [account.keyOf("star", son)]: star,
    [RecordKey.starPower(son)]: powerOf(starAttrs(card, star)),
  });
  starRaised.emit(account.player, card.masType, son, star);
}

function addPills(account: CardAccount, son: number, added: readonly [kind: number, count: number][]): void {
  // Works on a copy, so that the change goes through `write`. The map is written whole because
  // `write` merges only the outer keys: adding one of kind 1 and three of kind 2 to `{ 1: 10 }`
  // gives `{ 1: 11, 2: 3 }`.
  const pills = { ...account.pillsOf(son) };
  for (const [kind, count] of added) pills[kind] = (pills[kind] ?? 0) + count;
  // The power is reckoned from all pills of the card, not just from the added ones.
  const attrs = Object.entries(pills).map(([kind, count]) => pillAttrs(account.pillRow(Number(kind)), count));
  account.write(account.pillFacet, {
    [account.pillsKey(son)]: pills,
    [RecordKey.pillPower(son)]: powerOf(sumAttrs(attrs)),
  });
}

/** For the operations that pay and then add one level. */
const levelUp =
  (facet: "fetter" | "talent" | "awake") =>
  (account: CardAccount, { son }: OperationValues) => {
    // `facet` names both the rule and the record, so the two must share a name.
    account.pay(account.rules[facet](son));
    account.raise(facet, son);
  };

/** What each operation does, in any card system. */
export const cardOperations: Record<OperationName, (account: CardAccount, values: OperationValues) => void> = {
  grade: feedTrack,
  star: raiseStar,
  fetter: levelUp("fetter"),
  talent: levelUp("talent"),
  awake: levelUp("awake"),

  // The skill has one level for the whole system, kept under the main track.
  skill(account) {
    account.pay(account.rules.skill());
    account.raise("skill", MAIN_TRACK);
  },

  wear(account, { son }) {
    account.pay(account.rules.wear(son));
    account.write("star", { [RecordKey.worn]: son });
    refreshTasks(account.player);
  },

  pill(account, { son, kind }) {
    account.pay(account.rules.pill(son, kind));
    addPills(account, son, [[kind, 1]]);
  },

  allPills(account, { son }) {
    const kinds = account.pillKinds(account.cardRow(son));
    // Counted before the payment, which changes the stock.
    const usable = kinds.map(({ kind }): [number, number] => [kind, account.rules.usablePills(son, kind)]);
    account.pay(account.rules.allPills(son));
    addPills(account, son, usable);
  },

  poolPill(account) {
    // The number of items charged is what the pool gains, so the verdict alone decides how many go
    // in.
    const count = account.pay(account.rules.poolPill());
    account.write("star", { [RecordKey.poolPills]: account.getStarSwalllow() + count });
  },
};
