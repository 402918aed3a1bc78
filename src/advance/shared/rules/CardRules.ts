/*
 * Judges what a player may do with the tracks, cards, pills, talents and fetters of one card
 * system, and answers with a Verdict: allowed, with a cost where one is due, or refused with a
 * tip. Levels and rows come through CardState; stock, switches and light grades come from the
 * RuleContext. The first check that fails gives the tip, so the order of checks decides what the
 * player is told. The methods build on one another and change no record, so a caller has to apply
 * an allowed action itself.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { type CardState, DEFAULT_CARD, MAIN_TRACK } from "./CardState";
import { EXP_PER_ITEM, gradeCurves } from "./curves";
import { type FetterMember, type FetterProgress, fetterProgress } from "./fetterProgress";
import { type AwakeNeed, awakeNeeds, awakeVerdict, spareCards, starVerdict } from "./starRules";
import { costOf, rowOf, rowsOf } from "./upgradeRows";
import {
  AT_THE_TOP,
  allowed,
  asManyAsFit,
  type CountOf,
  lacking,
  NO_SUCH_THING,
  priced,
  refused,
  type Verdict,
} from "./Verdict";

/** What the rules must know of the player beyond the system itself. */
export interface RuleContext {
  /**
   * This and `lightGradeOf` are handed on as bare functions, so an implementation must not rely on
   * `this` in them.
   */
  countOf: CountOf;
  isOpen(switchId: number): boolean;
  lightGradeOf(key: number): number;
}

const NOT_ACTIVE = refused("advance_not_active");

/** What a player may do in a card system now, and at what price. */
export class CardRules {
  constructor(
    private readonly state: CardState,
    private readonly context: RuleContext,
  ) {}

  /** One feeding of a track, or with `oneKey` as much as the next grade takes and the stock allows. */
  grade(track = MAIN_TRACK, oneKey = false): Verdict {
    const { state, context } = this;
    const row = state.trackRow(track);
    if (!row || !state.system.operations.grade) return NO_SUCH_THING;
    const grade = state.getGrade(track);
    if (grade >= row.maxgrade) return AT_THE_TOP;
    // Where each card has its own track, the track number is also the card's son type. A grade
    // that has reached the star's limit waits for the next star.
    if (state.system.gradePerCard && grade >= gradeCurves.getGradeLimitByStar(state.getStarGrade(track))) {
      return refused("advance_needs_star");
    }
    const { tid } = costOf(row);
    const wanted = oneKey ? Math.min(this.itemsToNextGrade(row), context.countOf(tid)) : 0;
    // The price never falls below one feeding, even with an empty stock. If the next grade takes
    // 12 items and one feeding 2, a stock of 5 gives a count of 5, while a stock of 1 still gives
    // 2.
    return priced({ tid, count: Math.max(wanted, state.curve.addStageCost3(row, grade)) }, context.countOf);
  }

  /**
   * An allowed feeding is not enough here: the stock must also cover all that the next grade still
   * takes.
   */
  reachesNextGrade(track = MAIN_TRACK): boolean {
    const row = this.state.trackRow(track);
    if (!row || !this.grade(track).ok) return false;
    return this.context.countOf(costOf(row).tid) >= this.itemsToNextGrade(row);
  }

  /** The skill gains a grade for each step of the track. */
  skill(): Verdict {
    const { state } = this;
    if (!state.system.operations.skill || !state.trackRow()?.skillid) return NO_SUCH_THING;
    const next = state.getSkillGrade() + 1;
    // At step 3 a skill of grade 2 may rise to 3; after that the refusal names step 4.
    return next <= state.getStep() ? allowed() : refused("trump16", next);
  }

  talent(sonType: number): Verdict {
    const talent = rowOf(this.state.system.types.talent, sonType);
    if (!talent) return NO_SUCH_THING;
    const { talentsNeedTrack } = this.state.system;
    // `talentsNeedTrack` is both the switch for this rule and the tip of its refusal. The grade
    // asked for is that of the main track.
    if (talentsNeedTrack && this.state.getGrade() === 0) return refused(talentsNeedTrack);
    if (this.state.getTalentGrade(sonType) >= talent.maxgrade) return refused("shikigami41");
    return priced(costOf(talent), this.context.countOf);
  }

  star(sonType: number): Verdict {
    const { state } = this;
    const card = state.cardRow(sonType);
    if (!card || state.godwareRow(sonType)) return NO_SUCH_THING;
    const star = state.getStarGrade(sonType);
    // Below the top this is false, and without a text of the system's own it is undefined; in both
    // cases the shared star verdict decides.
    const topTip = star >= card.maxgrade && state.system.texts.topStar?.(card.qua ?? 0);
    return topTip ? refused(topTip) : starVerdict(card, star, this.context.countOf);
  }

  wear(sonType: number): Verdict {
    const { system } = this.state;
    if (!system.operations.wear) return NO_SUCH_THING;
    // The default card can be worn from the first grade of the main track, even with no star of
    // its own.
    const comesWithTrack = !system.noDefaultLook && sonType === DEFAULT_CARD && this.state.getGrade() > 0;
    return comesWithTrack || this.state.getStarGrade(sonType) > 0 ? allowed() : NOT_ACTIVE;
  }

  gift(sonType: number): Verdict {
    const { state } = this;
    if (state.getStarGrade(sonType) === 0) return NOT_ACTIVE;
    // `canGetReward` also gives 1 for a card that has no activation gift, so such a card is
    // refused with the same tip.
    return state.canGetReward(state.system.types.card, sonType) === 1 ? refused("advance_gift_taken") : allowed();
  }

  /** Whether a kind of pill is open to the card at all. */
  pillKind(sonType: number, kind: number): Verdict {
    const { state } = this;
    // A kind that the card does not take falls back to star 0 and passes the next check; its
    // maximum of 0 then refuses it.
    const unlockStar = state.pillKinds(state.cardRow(sonType)).find((taken) => taken.kind === kind)?.unlockStar ?? 0;
    if (state.getStarGrade(sonType) < unlockStar) return refused("swa2", unlockStar);
    return state.getMaxSwallowGrade(sonType, kind) > 0 ? allowed() : refused("trump17");
  }

  pill(sonType: number, kind: number): Verdict {
    const pill = this.state.pillRow(kind);
    if (!pill) return NO_SUCH_THING;
    const open = this.pillKind(sonType, kind);
    if (!open.ok) return open;
    return this.pillRoom(sonType, kind) > 0 ? priced(costOf(pill), this.context.countOf) : refused("pinion32");
  }

  /** How many pills of a kind the card could swallow now. */
  usablePills(sonType: number, kind: number): number {
    const pill = this.state.pillRow(kind);
    // The verdict already covers a closed kind, a full card and a lack of stock, so each of them
    // gives 0 here.
    if (!pill || !this.pill(sonType, kind).ok) return 0;
    return Math.min(this.pillRoom(sonType, kind), this.context.countOf(costOf(pill).tid));
  }

  /** Whether the card has swallowed all that its stars allow, of every kind. */
  isFullOfPills(sonType: number): boolean {
    const { state } = this;
    const star = state.getStarGrade(sonType);
    const kinds = state.pillKinds(state.cardRow(sonType));
    // The room is worked out without regard to the unlock star. With no stars it is 0, so without
    // the star check a locked kind would pass for full. A card that takes no pills counts as full.
    return kinds.every(({ kind, unlockStar }) => star >= unlockStar && this.pillRoom(sonType, kind) === 0);
  }

  /** Every pill that the card can take. When there is none, the first kind that is not full says why. */
  allPills(sonType: number): Verdict {
    const { state } = this;
    const kinds = state.pillKinds(state.cardRow(sonType));
    // Kinds of which nothing can be swallowed now stay in the list with a count of 0; one kind
    // above 0 is enough to allow the whole.
    const cost = kinds.flatMap(({ kind }) => {
      const pill = state.pillRow(kind);
      return pill ? { tid: costOf(pill).tid, count: this.usablePills(sonType, kind) } : [];
    });
    if (cost.some(({ count }) => count > 0)) return allowed(...cost);
    for (const { kind, unlockStar } of kinds) {
      if (state.getStarGrade(sonType) < unlockStar) return refused("swa11", unlockStar);
      if (this.pillRoom(sonType, kind) > 0) return lacking();
    }
    // Reached when each kind is open and has no room left, or when the card takes no pills.
    return refused("");
  }

  /** As many of the system's own pills as are held and fit. */
  poolPill(): Verdict {
    const { state, context } = this;
    const tid = state.system.poolPill;
    if (!tid) return NO_SUCH_THING;
    // Without arguments the state gives the pool's own count. With 7 stars in all the pool holds
    // 70, so after 65 pills there is room for 5.
    const room = state.getMaxPill() - state.getStarSwalllow();
    if (room <= 0) return refused("pinion32");
    return asManyAsFit(tid, room, context.countOf);
  }

  get awakeOpen(): boolean {
    const { awakeSwitchId } = this.state.system;
    // A system that names no switch has awakening open from the start.
    return awakeSwitchId === undefined || this.context.isOpen(awakeSwitchId);
  }

  /** Whether the card has come to where awakening takes the place of stars. */
  awakens(sonType: number): boolean {
    const card = this.state.cardRow(sonType);
    const hasAllStars = card !== undefined && this.state.getStarGrade(sonType) >= card.maxgrade;
    return hasAllStars && this.awakeOpen && this.state.awakeRow(sonType) !== undefined;
  }

  awakeNeeds(sonType: number): AwakeNeed[] {
    const { state, context } = this;
    const awake = state.awakeRow(sonType);
    const sparesOf = (quality: number) =>
      spareCards(state.system.types.card, quality, (card) => state.getStarGrade(card), context.countOf);
    return awake ? awakeNeeds(awake, state.getAwakeStar(sonType), sparesOf, context.countOf) : [];
  }

  awake(sonType: number): Verdict {
    const awake = this.state.awakeRow(sonType);
    // One tip serves for a card without an awakening row, one short of stars and a closed switch.
    if (!awake || !this.awakens(sonType)) return refused("advance_awake_closed");
    return awakeVerdict(awake, this.state.getAwakeStar(sonType), this.awakeNeeds(sonType));
  }

  /** The fetters that the player knows of: a hidden one shows once all its cards are owned. */
  knownFetters(): UpgradeTemp[] {
    const owned = ({ card }: FetterMember) => card !== undefined && this.state.getStarGrade(card.sonType) > 0;
    // A hidden fetter with a member that has no card row stays hidden, as such a member never
    // counts as owned.
    return rowsOf(this.state.system.types.fetter).filter(
      ({ hide, sonType }) => !hide || this.fetterProgress(sonType)?.members.every(owned),
    );
  }

  fetterProgress(sonType: number): FetterProgress | undefined {
    const fetter = rowOf(this.state.system.types.fetter, sonType);
    return fetter && fetterProgress(this.state, fetter, this.context.lightGradeOf);
  }

  fetter(sonType: number): Verdict {
    const progress = this.fetterProgress(sonType);
    if (!progress) return NO_SUCH_THING;
    const { next, members } = progress;
    if (!next) return refused("public091");
    // `every` is true for an empty list, so the length check keeps a fetter without members from
    // being allowed.
    return members.length > 0 && members.every(({ ready }) => ready) ? allowed() : refused("public113");
  }

  /**
   * With 3 stars, 5 pills to a star and 11 swallowed, 4 more fit. A new star widens the room.
   */
  private pillRoom(sonType: number, kind: number): number {
    return this.state.getMaxSwallowGrade(sonType, kind) - this.state.getStarSwalllow(sonType, kind);
  }

  private itemsToNextGrade(track: UpgradeTemp): number {
    const { state } = this;
    // Both figures are running totals, so their difference is what is still missing. If 70 were
    // missing and an item gave 20, the quotient of 3.5 would round up to 4 items.
    const missing = state.curve.needExp(track, state.getGrade(track.sonType) + 1) - state.getGradeExp(track.sonType);
    return Math.ceil(missing / EXP_PER_ITEM);
  }
}
