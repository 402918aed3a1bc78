/*
 * Judges and carries out growth requests along one path: a fresh state gives a verdict, pay
 * settles it or ends the request, raise adds one to the right counter, and recordsChanged sends
 * the changed member and refreshes the power. Gifts run in a similar way, except that they append
 * to a list of what has been taken. At login the client is told whether a talent skill can be
 * learnt, and a task filter decides which shikigami tasks a player is offered.
 */
import { arg, defineServerFeature, found, Order, on, type Player } from "@sandbox/server/runtime";
import { lightKey } from "@/advance/shared/protocol";
import { CardRules } from "@/advance/shared/rules/CardRules";
import { CardState } from "@/advance/shared/rules/CardState";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { allowed, refused, type Verdict } from "@/advance/shared/rules/Verdict";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { GradeRewardRequest } from "@/guide/gradeReward/protocol";
import { activationGift } from "@/guide/gradeReward/rules";
import { TaskType } from "@/guide/task/protocol";
import { groupRecords, groupSystem } from "@/shikigami/groups/groupSystem";
import { awakeningGift, giftsOf, giftVerdict } from "@/shikigami/growth/gifts";
import {
  GiftKind,
  type Grades,
  ShikigamiPush,
  type ShikigamiRecords,
  ShikigamiRequest,
  ShikigamiSwitch,
  SkgmType,
} from "@/shikigami/model/protocol";
import { cardRow } from "@/shikigami/model/rules";
import { pay, turnSuits } from "../advance/shared/CardAccount";
import { countOf, give } from "../core/goods/inventory";
import { ensureOpen, isOpen } from "../core/switches";
import { giveOrMail } from "../social/mail/mail";
import { lifeTasksOf, recordsChanged, shikigami, stateOf } from "./shikigami";

const held = (player: Player) => (tid: number) => countOf(player, tid);

/** Pays for one more level of something, and tells the player. */
function raise(
  player: Player,
  verdict: Verdict,
  member: keyof ShikigamiRecords,
  gradesOf: (records: ShikigamiRecords) => Grades,
  sonType: number,
): void {
  // A refused verdict stops the request here, so nothing below runs unpaid. The member and
  // gradesOf must point at the same part of the records: one names what is pushed, the other picks
  // the counters, which for awakeTalent lie one level deeper.
  pay(player, verdict);
  const grades = gradesOf(shikigami.of(player));
  // A missing counter stands for 0, so the first raise stores 1.
  grades[sonType] = (grades[sonType] ?? 0) + 1;
  recordsChanged(player, member);
}

function awaken(player: Player, card: number): void {
  const row = found(cardRow(card), "no such shikigami");
  const verdict = stateOf(player).awakeVerdict(row, held(player));
  // The count is kept under the row's star value and not under the card's id, so cards with the
  // same value share it.
  raise(player, verdict, "awakeTalent", ({ awakeTalent }) => awakeTalent.stars, row.star ?? 0);
  giveOrMail(player, awakeningGift(card), GoodsReason.Reward);
}

function raiseGroup(player: Player, group: number): void {
  const rules = new CardRules(
    new CardState(
      groupSystem,
      groupRecords(() => shikigami.of(player)),
    ),
    {
      countOf: held(player),
      isOpen: (switchId) => isOpen(player, switchId),
      // A member that was never lit has no entry and counts as 0.
      lightGradeOf: (key) => turnSuits.of(player)[lightKey(key)] ?? 0,
    },
  );
  raise(player, rules.fetter(group), "groupInfo", ({ groupInfo }) => groupInfo, group);
}

function claimGift(player: Player, kind: GiftKind, sonType: number, gift: number): void {
  pay(player, giftVerdict(stateOf(player), kind, sonType, gift));
  const member = kind === GiftKind.Story ? "storyPacks" : "fetterPacks";
  const taken = shikigami.of(player)[member];
  // Recorded before the goods are given, so that a second claim finds it: [1] with gift 2 becomes
  // [1, 2].
  taken[sonType] = [...(taken[sonType] ?? []), gift];
  const pack = giftsOf(kind, sonType).find(({ p1 }) => p1 === gift);
  give(player, previewGoods(pack?.preview), GoodsReason.Reward);
  recordsChanged(player, member);
}

/** Of a card or of a treasure. */
function claimActivationGift(player: Player, masType: number, sonType: number): void {
  const row = found(rowOf(masType, sonType), "nothing to activate");
  const state = stateOf(player);
  const isTreasure = masType === SkgmType.Treasure;
  const star = isTreasure ? state.getSkgTreasureStar(sonType) : state.getStarByType(sonType);
  // A card without a star gets the same refusal as a gift already taken, since both make this
  // false.
  const waits = star > 0 && state.canGetReward(masType, sonType) === 0;
  pay(player, waits ? allowed() : refused("advance_gift_taken"));
  const member = isTreasure ? "treasureGifts" : "takenGifts";
  const records = shikigami.of(player);
  // Builds a new array and leaves the old one, which state still shares, unchanged.
  records[member] = [...state[member], sonType];
  give(player, activationGift(masType, row.qua), GoodsReason.Reward);
  recordsChanged(player, member);
}

/** Everything that raises a card, a talent or a group, besides the stars. */
export default defineServerFeature({
  // The news of a login follow the records, which would undo them.
  order: Order.Late,
  requests: [
    on(ShikigamiRequest.awake, [arg.natural], awaken),
    on(ShikigamiRequest.life, [arg.natural], (player, card) => {
      // The verdict for a life is given the progress of the tasks in place of the goods held.
      const verdict = stateOf(player).lifeVerdict(card, lifeTasksOf(player));
      raise(player, verdict, "lifeGrades", ({ lifeGrades }) => lifeGrades, card);
    }),
    on(ShikigamiRequest.hongmeng, [arg.natural], (player, card) => {
      ensureOpen(player, ShikigamiSwitch.Hongmeng);
      const verdict = stateOf(player).hongmengVerdict(card, held(player));
      raise(player, verdict, "hongmengInfo", ({ hongmengInfo }) => hongmengInfo, card);
    }),
    on(ShikigamiRequest.talent, [arg.natural], (player, talent) => {
      const verdict = stateOf(player).talentVerdict(talent, held(player));
      // Awakenings and talents are two sets of counters in one member, so both are sent together.
      raise(player, verdict, "awakeTalent", ({ awakeTalent }) => awakeTalent.talents, talent);
    }),
    on(ShikigamiRequest.talentSkill, [arg.natural], (player, slot) => {
      ensureOpen(player, ShikigamiSwitch.Talents);
      const verdict = stateOf(player).talentSkillVerdict(slot, held(player));
      raise(player, verdict, "skgmSkillInfo", ({ skgmSkillInfo }) => skgmSkillInfo, slot);
    }),
    on(ShikigamiRequest.group, [arg.natural], raiseGroup),
    on(ShikigamiRequest.gift, [arg.oneOf([GiftKind.Story, GiftKind.Group]), arg.natural, arg.natural], claimGift),
    on(GradeRewardRequest.claim, [null, SkgmType.Card, arg.natural], (player, _empty, type, card) =>
      claimActivationGift(player, type, card),
    ),
    on(GradeRewardRequest.claim, [null, SkgmType.Treasure, arg.natural], (player, _empty, type, treasure) =>
      claimActivationGift(player, type, treasure),
    ),
  ],
  onLogin(player) {
    const state = stateOf(player);
    // One slot whose skill could be paid for right now is enough. While the switch is closed the
    // answer is false and no verdict is asked for.
    const talentLoginRed =
      isOpen(player, ShikigamiSwitch.Talents) &&
      rowsOf(SkgmType.TalentSkill).some(({ sonType }) => state.talentSkillVerdict(sonType, held(player)).ok);
    player.push(ShikigamiPush.records, { talentLoginRed });
  },
  taskLists: {
    // A task names its card, and the life from which on it is held.
    [TaskType.Shikigami]: {
      // A task with a p2 of 2 is offered from the second life on; without p2 the first life is
      // enough.
      offers: (player, { p1 = 0, p2 = 1 }) => stateOf(player).getLegendSKgmGrade(p1) >= p2,
    },
  },
});
