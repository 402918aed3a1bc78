/*
 * Adds the phantom god to the shared card system feature, with requests, tasks, conditions and
 * attributes beside those spread in from `cards`. An operation checks its switch, builds a fresh
 * `PhantomAccount`, pays the verdict for the step and only then stores the result, so a refusal
 * leaves the record as it was. The blessing moves differently: a claimed task raises its score
 * through the `taskClaimed` listener, and the steps passed on the way pay their rewards.
 */
import { cardSystemFeature } from "@sandbox/server/advance/shared/cardSystemFeature";
import { give } from "@sandbox/server/core/goods/inventory";
import { ensureOpen, isOpen } from "@sandbox/server/core/switches";
import { daily, refreshTasks, taskClaimed } from "@sandbox/server/guide/tasks/taskBook";
import { arg, defineServerFeature, on, type Player, when } from "@sandbox/server/runtime";
import { giveOrMail, mailUnclaimed } from "@sandbox/server/social/mail/mail";
import { blessIndexAt, blessStep } from "@/advance/phantom/blessing";
import { GODS_SPACE } from "@/advance/phantom/PhantomState";
import { phantomSystem } from "@/advance/phantom/phantomSystem";
import {
  ACTIVE_CARDS_CONDITION,
  PhantomOp,
  PhantomRequest,
  PhantomSwitch,
  PhantomTask,
  PhantomType,
} from "@/advance/phantom/protocol";
import { costOf, numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { TaskTemp } from "@/core/config/rows";
import { parseGoodsList } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { TaskType } from "@/guide/task/protocol";
import { PHANTOM_FACETS, PhantomAccount } from "./PhantomAccount";

const VETERAN_STOCK = { qi: 400, insight: 400 } as const;

const cards = cardSystemFeature(phantomSystem);

/** An operation on one thing that the son type names. */
function operation(op: number, switchId: number, handle: (account: PhantomAccount, sonType: number) => void) {
  // The operations share one request id and are told apart by `op`. `account.pay` checks the card
  // system's own switch as well, so both switches must be open.
  return on(PhantomRequest.phantom, [op, arg.count, null, null], (player, _op, sonType) => {
    ensureOpen(player, switchId);
    handle(new PhantomAccount(player), Number(sonType));
  });
}

/**
 * The whole map is stored under the single key `use_`, which replaces the former one.
 */
function fight(account: PhantomAccount, card: number): void {
  account.pay(account.god.fight(card));
  account.store("main", { use_: account.god.fightMapWith(card) });
}

/**
 * Unveiling is stored as grade 1, so son type 3 writes `grd_3: 1`. The tasks are refreshed after
 * that, because `offersUnveilTask` goes by the row that is next.
 */
function unveil(account: PhantomAccount, sonType: number): void {
  account.pay(account.god.unveil(rowOf(PhantomType.mainSkill, sonType)));
  account.store("main", { [`grd_${sonType}`]: 1 });
  refreshTasks(account.player);
}

/**
 * The present star is read before `store` changes it: a part at star 4 is paid for and then stored
 * as 5.
 */
function raisePart(account: PhantomAccount, part: number): void {
  account.pay(account.god.part(part));
  account.store("parts", { [part]: account.god.getPartStar(part) + 1 });
}

function raiseSuit(account: PhantomAccount, suit: number): void {
  account.pay(account.god.suit(suit));
  account.store("suits", { [suit]: account.god.getSuitGrade(suit) + 1 });
}

function raiseSkill(account: PhantomAccount, skill: number): void {
  account.pay(account.god.skill(rowOf(PhantomType.skill, skill)));
  account.store("skills", { [skill]: account.god.getSkillGradeByType(skill) + 1 });
}

/** Of the demons, the tasks of the next one; of the gods space, all while it is open. */
function offersUnveilTask(player: Player, { tid }: TaskTemp): boolean {
  // A closed switch leaves its row undefined, so with both closed no task is offered.
  const { god } = new PhantomAccount(player);
  const space = isOpen(player, PhantomSwitch.GodsSpace) ? god.getNextTemp2(GODS_SPACE) : undefined;
  const demon = isOpen(player, PhantomSwitch.Demon) ? god.getNextTemp() : undefined;
  return [space, demon].some((row) => numbersOf(row?.p5).includes(tid));
}

/** Adds to the blessing's score, and hands out the rewards of the steps that it passes. */
function bless(player: Player, score: number): void {
  const account = new PhantomAccount(player);
  const { index, score: before } = account.god.records.bless;
  // The index can't fall, so the number of steps below is never negative and no step is paid
  // twice.
  const passed = Math.max(index, blessIndexAt(before + score));
  // Stored before the rewards go out, so the steps already count as passed when they are handed
  // over.
  account.store("bless", { score: before + score, index: passed });
  // The old index is included and the new one is not: going from 2 to 4 pays steps 2 and 3, while
  // step 4 waits for more score. An unchanged index gives an empty list.
  const steps = Array.from({ length: passed - index }, (_, offset) => blessStep(index + offset));
  const rewards = steps.flatMap((step) => parseGoodsList(step?.reward));
  // The day may claim a task for whoever is away, and he is to hear what that has brought.
  if (player.online) giveOrMail(player, rewards, GoodsReason.Reward);
  else mailUnclaimed(player, rewards);
}

export default defineServerFeature({
  ...cards,
  requests: [
    ...cards.requests,
    operation(PhantomOp.Fight, PhantomSwitch.God, fight),
    operation(PhantomOp.Unveil, PhantomSwitch.God, unveil),
    operation(PhantomOp.Part, PhantomSwitch.Parts, raisePart),
    operation(PhantomOp.Suit, PhantomSwitch.Parts, raiseSuit),
    operation(PhantomOp.Skill, PhantomSwitch.Skills, raiseSkill),
    on(PhantomRequest.bless, [null], (player) => new PhantomAccount(player).send("bless")),
  ],
  // This replaces the `attributes` spread in from `cards`, so it has to call them itself, or the
  // share of the cards would be lost.
  attributes: (player) => [...(cards.attributes?.(player) ?? []), ...new PhantomAccount(player).god.attrs()],
  conditions: {
    ...cards.conditions,
    [ACTIVE_CARDS_CONDITION]: (player) => new PhantomAccount(player).god.getActCount(),
  },
  cardStars: {
    ...cards.cardStars,
    [PhantomType.part]: (player, part) => new PhantomAccount(player).god.getPartStar(part),
    [PhantomType.skill]: (player, skill) => new PhantomAccount(player).god.getSkillGradeByType(skill),
  },
  taskProgress: {
    [PhantomTask.ActiveCards]: (player) => new PhantomAccount(player).god.getActCount(),
  },
  taskLists: {
    [TaskType.GodDemon]: { offers: offersUnveilTask },
    [TaskType.PhantomBless]: { period: daily, isOn: (player) => isOpen(player, PhantomSwitch.God) },
  },
  listeners: [when(taskClaimed, (player, row) => row.tt === TaskType.PhantomBless && bless(player, Number(row.p1)))],
  // Also replaces a spread member: without the call to `cards.onLogin` the card records would not
  // be sent.
  onLogin(player) {
    cards.onLogin?.(player);
    const account = new PhantomAccount(player);
    for (const facet of PHANTOM_FACETS) account.send(facet);
  },
  seedVeteran(player) {
    cards.seedVeteran?.(player);
    // Only the first part's row is looked at, and each number in its cost becomes a stack of 400.
    const qi = numbersOf(rowsOf(PhantomType.part)[0]?.cost).map((tid) => ({ tid, count: VETERAN_STOCK.qi }));
    const [skill] = rowsOf(PhantomType.skill);
    // Without any skill row there is no insight to give, and the list stays empty.
    const insight = skill ? [{ tid: costOf(skill).tid, count: VETERAN_STOCK.insight }] : [];
    give(player, [...qi, ...insight], GoodsReason.Quiet);
  },
});
