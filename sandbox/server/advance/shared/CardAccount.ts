import { charge, countOf } from "@sandbox/server/core/goods/inventory";
import { refuseWithTip } from "@sandbox/server/core/notices";
import { wearPart } from "@sandbox/server/core/player/look";
import { refreshPower } from "@sandbox/server/core/player/power";
import { ensureOpen, isOpen } from "@sandbox/server/core/switches";
import { type Player, playerRecord, refuse, serverEvent } from "@sandbox/server/runtime";
import type { CardRecord, CardSystem, Facet } from "@/advance/shared/CardSystem";
import { lightKey, RecordKey } from "@/advance/shared/protocol";
import { CardRules } from "@/advance/shared/rules/CardRules";
import { type CardRecords, CardState, emptyRecords } from "@/advance/shared/rules/CardState";
import { growthCounters } from "@/advance/shared/rules/growingSpecials";
import type { Verdict } from "@/advance/shared/rules/Verdict";
import { type GoodsAmount, totalCount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { PlayerPush } from "@/core/player/protocol";

const cardRecords = playerRecord("cardSystems", (): Record<string, CardRecords> => ({}));
export const turnSuits = playerRecord("turnSuits", (): Record<string, number> => ({}));

/** Anything of a card system has grown: a track, a card, or what belongs to them. */
export const systemGrew = serverEvent<[system: CardSystem]>();

/** Charges what a verdict costs and answers the number of items, or refuses with its tip. */
export function pay(player: Player, verdict: Verdict): number {
  if (!verdict.ok) return verdict.tip ? refuseWithTip(verdict.tip, ...verdict.args) : refuse("nothing to do");
  charge(player, verdict.cost, GoodsReason.Upgrade);
  return totalCount(verdict.cost);
}

function storedRecords(player: Player, { name }: CardSystem): CardRecords {
  const all = cardRecords.of(player);
  // A record from before a facet existed lacks it.
  const records = { ...emptyRecords(), ...all[name] };
  all[name] = records;
  return records;
}

/** One player's stored share of a card system, for the length of a request. */
export class CardAccount extends CardState {
  readonly rules: CardRules;

  constructor(
    readonly player: Player,
    system: CardSystem,
  ) {
    super(system, storedRecords(player, system));
    this.rules = new CardRules(this, {
      countOf: (tid) => countOf(player, tid),
      isOpen: (switchId) => isOpen(player, switchId),
      lightGradeOf: (key) => turnSuits.of(player)[lightKey(key)] ?? 0,
    });
  }

  pay(verdict: Verdict): number {
    ensureOpen(this.player, this.system.switchId);
    return pay(this.player, verdict);
  }

  /** Stores and pushes changed keys of a record. The player's power and figure follow. */
  write(facet: Facet, changes: CardRecord): void {
    const { player, system } = this;
    const shownBefore = this.shownCard();
    Object.assign(this.records[facet], changes);
    if (facet === "star") this.pushGrowth();
    const channel = system.channels[facet];
    if (channel) player.push(channel.push, changes);
    refreshPower(player);
    systemGrew.emit(player, system);

    const isChosen = facet === "star" && RecordKey.worn in changes;
    if (!isChosen && this.shownCard() === shownBefore) return;
    const model = this.cardRow(this.shownCard())?.modulstr;
    if (system.look.wornAs && model) wearPart(player, system.look.wornAs, model);
  }

  /** Before the stars, so that whoever hears of those finds the counters up to date. */
  pushGrowth(): void {
    const counters = growthCounters(this);
    if (Object.keys(counters).length > 0) this.player.push(PlayerPush.growthRecord, counters);
  }

  /** Adds one to a son type's level in a facet. */
  raise(facet: Facet, sonType: number): void {
    this.write(facet, { [this.keyOf(facet, sonType)]: this.levelOf(facet, sonType) + 1 });
  }

  /** What activating a card earns, for the caller to hand out: it counts as taken. */
  takeGift(sonType: number): GoodsAmount[] {
    this.write("star", { [RecordKey.giftTaken(sonType)]: 1 });
    return this.giftOf(sonType);
  }
}
