import { countHeld } from "@/advance/shared/cardTabs";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import type { GiftPackTemp, GoodsTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { BagType } from "@/core/goods/BagType";
import { bestSpares } from "@/core/goods/bestSpares";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { pieceId, subTypeOf } from "@/core/goods/goodsKinds";
import type { GoodsMove } from "@/core/goods/protocol";
import { Language } from "@/core/text/Language";
import { singleton } from "@/core/utils/singleton";
import { emptySoulRecord, SoulType } from "./protocol";
import { BodyRules, partsOf, wornBagOf } from "./rules/BodyRules";
import { ForceRules, packsOf } from "./rules/ForceRules";
import { acceptsRing, RingRules, ringBagOf, ringParts, soulIndexes, soulIndexOf } from "./rules/RingRules";
import type { SoulOwner } from "./rules/SoulOwner";
import { SoulArwourInfo } from "./SoulArwourInfo";
import { SoulBones } from "./SoulBones";
import { SoulGuide } from "./SoulGuide";

/** `App.soul`: the five souls with their rings and force, the soul bodies, the bones and the guide. */
export class SoulManager implements SoulOwner {
  readonly record = emptySoulRecord();
  readonly countOf = countHeld;
  readonly test = checkReachByCondType;

  readonly rings = new RingRules(this);
  readonly force = new ForceRules(this);
  readonly bodies = new BodyRules(this);
  readonly bones = new SoulBones();
  readonly guide = new SoulGuide();
  readonly soulArwourInfo = new SoulArwourInfo();

  /** The pieces chosen to be broken down: by instance id, the recipe. */
  readonly soulBodyAnalyList = new Map<number, number>();
  /** By quality, whether its pieces are chosen without a tap. */
  hhCurSelectDir: Record<number, boolean> = { 5: true };

  static get instance(): SoulManager {
    return singleton(SoulManager);
  }

  piecesIn(bag: number): GoodsInfo[] {
    return App.goods.getGoodsListByBagType(bag);
  }

  // Rings

  get getUnlockSoulTotalYear(): number {
    return this.rings.totalYears();
  }

  getTotalCap(bag: number): number {
    return this.rings.attrs(soulIndexOf(bag)).attrcap ?? 0;
  }

  /** The stronger ring first. */
  readonly sortGoods = (a: GoodsInfo, b: GoodsInfo): number =>
    AttributeUtil.getSoulCap(b) - AttributeUtil.getSoulCap(a);

  wornRing(index: number, part: number): GoodsInfo | undefined {
    return App.goods.getGoodsListByBagAndSubType(ringBagOf(index), part)[0];
  }

  /** What a part can wear at the least, as its sources tell of it. */
  plainestRing(part: number): GoodsInfo | undefined {
    const fits = ({ tid, nbtype }: GoodsTemp) => nbtype === BagType.SoulRings && subTypeOf(tid) === part;
    const ring = TemplateManager.getRows("goodstemp").find(fits);
    return ring && new GoodsInfo(ring.tid, 1);
  }

  /** The best spare ring that a soul accepts in a part, if it beats the one worn there. */
  getSoulGoodsByPary(index: number, part: number): GoodsInfo | undefined {
    const spares = App.goods.getGoodsListByBagAndSubType(BagType.SoulRings, part);
    let best: GoodsInfo | undefined;
    // No sorting: the bag may hold hundreds, and the red dots ask at every change of it.
    for (const ring of spares) {
      if (acceptsRing(index, ring) && (!best || this.sortGoods(best, ring) > 0)) best = ring;
    }
    const worn = this.wornRing(index, part);
    return best && (!worn || this.sortGoods(worn, best) > 0) ? best : undefined;
  }

  /** The moves that put the best rings on a soul. */
  getSoulGoodsByIndex(index: number): GoodsMove[] {
    const rings = ringParts().flatMap((part) => this.getSoulGoodsByPary(index, part) ?? []);
    return rings.map(({ btype, id }) => ({ fb: btype, tb: ringBagOf(index), id }));
  }

  /** Whether a spare ring is the best that some soul could wear, now or once it is unlocked. */
  isWantedRing(ring: GoodsInfo): boolean {
    return soulIndexes().some((index) => this.getSoulGoodsByPary(index, ring.subType) === ring);
  }

  // Force

  /** The gift packs of a soul that have yet to be taken. */
  waitingPacks(soul: number): GiftPackTemp[] {
    return packsOf(soul).filter((pack) => isGPackCanShowByTemp(pack));
  }

  // Bodies

  getSoulBodyStar(bodyType: number): number {
    return this.bodies.star(bodyType);
  }

  getSoulBodySuitCapBySub(bodyType: number): number {
    const body = rowOf(SoulType.body, bodyType);
    return body ? (this.bodies.attrs(body).attrcap ?? 0) : 0;
  }

  getGoodsStarByGrade(grade: number): string {
    return grade > 0 ? Language.getString("soul_piece_grade", grade) : "";
  }

  /** The name of the quality that a body's pieces have at a grade. */
  getColorByGrade(grade: number, bodyType: number): string {
    const body = rowOf(SoulType.body, bodyType);
    const piece = body && TemplateManager.getGoodsTempsById(pieceId(partsOf(body)[0] ?? 0, grade));
    return piece ? Language.getString(`quality${piece.qua}`) : "";
  }

  wornPiece(body: UpgradeTemp, part: number): GoodsInfo | undefined {
    return App.goods.getGoodsListByBagAndType(wornBagOf(body), part)[0];
  }

  /** The spare pieces of a body, or of one of its parts, in the order of the bag. */
  getCurrSuitEquipByType(bodyType: number, part = 0): GoodsInfo[] {
    const body = rowOf(SoulType.body, bodyType);
    const parts = body ? partsOf(body).filter((each) => part === 0 || each === part) : [];
    return this.piecesIn(BagType.SoulBody).filter(({ sonType }) => parts.includes(sonType));
  }

  /** Of each part, or of the given one, the strongest spare piece where it improves on what is worn. */
  betterPieces(body: UpgradeTemp, part?: number): GoodsInfo[] {
    return bestSpares(this.getCurrSuitEquipByType(body.sonType, part), (each) => this.wornPiece(body, each));
  }

  /** The moves that put the best pieces on a body. */
  getSoulBodyChangeListBySub(bodyType: number, wornBag: number): GoodsMove[] {
    const body = rowOf(SoulType.body, bodyType);
    const pieces = body ? this.betterPieces(body).sort((a, b) => a.sonType - b.sonType) : [];
    return pieces.map(({ btype, id }) => ({ fb: btype, tb: wornBag, id }));
  }
}
