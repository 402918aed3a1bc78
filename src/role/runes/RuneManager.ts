import { App } from "@/core/App";
import { BagType } from "@/core/goods/BagType";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { singleton } from "@/core/utils/singleton";
import { type ComposedAttr, REFINE_ROUND, type ResolveInfo, type RuneEntry } from "./protocol";
import { fitsSlot, isComposable, isSlotOpen, randomAttrCount, slotLevels, TOP_ROLLED_GRADE } from "./rules";

export type ComposeSlot = 1 | 2;

/** The runes, their slots and what the player has chosen among them (`App.rune`). */
export class RuneManager {
  runegrade = 0;
  /** The refinings with stones until a fine rune is certain. */
  r = REFINE_ROUND;
  /** The same with points. */
  pointCount = REFINE_ROUND;
  /** The instance ids of the inlaid runes; slot 1 comes first. */
  readonly setSymbol: number[] = [];
  /** The essence held. */
  ae = 0;
  cap = 0;
  engraved1 = 0;
  engraved2 = 0;
  engraved3 = 0;
  engraved4 = 0;
  readonly fRuneInfo: ResolveInfo = {};
  selectedGoods: GoodsInfo[] = [];
  selectedRunes: Partial<Record<ComposeSlot, GoodsInfo>> = {};
  /** The instance ids chosen for resolving. */
  resolveArr: number[] = [];
  /** The outcome of the last compose, and the instance id of its product. */
  composeRuneAttrs: ComposedAttr[] = [];
  itemId = 0;
  private readonly refined: RuneEntry[] = [];
  /** The refining that is yet to be answered, with the runes held before it. */
  private awaited: { times: number; held: ReadonlySet<GoodsInfo> } | undefined;

  static get instance(): RuneManager {
    return singleton(RuneManager);
  }

  /** The rune bag, in the model's order. Inlaid runes stay in it. */
  get runes(): GoodsInfo[] {
    return App.goods.getGoodsListByBagType(BagType.Runes).sort(this.sortRuneArr);
  }

  get spares(): GoodsInfo[] {
    return this.runes.filter((rune) => !this.isInlaid(rune));
  }

  /** By slot. */
  get inlaid(): (GoodsInfo | undefined)[] {
    return slotLevels().map((_, index) => App.goods.getGoodsInfoByGoodsId(this.setSymbol[index] ?? 0));
  }

  /** The son types that are inlaid. */
  get hasSonType(): number[] {
    return this.inlaid.flatMap((rune) => rune?.sonType ?? []);
  }

  /** The runes that a compose may use up. */
  get heighRunesList(): GoodsInfo[] {
    return this.spares.filter(isComposable);
  }

  /** Inlaid runes first, then the better ones. */
  readonly sortRuneArr = (a: GoodsInfo, b: GoodsInfo): number =>
    Number(this.isInlaid(b)) - Number(this.isInlaid(a)) ||
    b.quality - a.quality ||
    (b.p2 ?? 0) - (a.p2 ?? 0) ||
    a.id - b.id;

  isInlaid({ id }: RuneEntry): boolean {
    return this.setSymbol.includes(id);
  }

  candidatesFor(slot: number): GoodsInfo[] {
    const { inlaid } = this;
    return this.spares.filter((rune) => fitsSlot(rune, slot, inlaid));
  }

  /** Of each kind with which a slot could be filled or improved now, the best. */
  get worthInlaying(): GoodsInfo[] {
    const { inlaid } = this;
    const better = inlaid.flatMap((present, index) => {
      const isOpen = isSlotOpen(index + 1, App.playerVo.grade);
      return this.candidatesFor(index + 1).filter(({ quality }) => isOpen && quality > (present?.quality ?? 0));
    });
    return [...new Set(better)].filter((rune) => rune === better.find(({ sonType }) => sonType === rune.sonType));
  }

  /** The highest grade that a rune of this quality can be found with. */
  getGrade({ quality }: GoodsInfo): number {
    return randomAttrCount(quality) * TOP_ROLLED_GRADE;
  }

  addRuneGoods(entry: RuneEntry): void {
    this.awaited = undefined;
    this.refined.push(entry);
  }

  awaitRefined(times: number): void {
    this.awaited = { times, held: new Set(this.runes) };
  }

  /** What a refining has brought whose answer was lost with the link. */
  findRefined(): GoodsInfo[] {
    const { times, held } = this.awaited ?? {};
    const fresh = this.runes.filter((rune) => !held?.has(rune));
    this.awaited = undefined;
    return fresh.length === times ? fresh : [];
  }

  /** The runes refined since the last call. */
  takeRefined(): RuneEntry[] {
    return this.refined.splice(0);
  }
}
