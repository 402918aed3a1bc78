import type { GoodsTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsSonTypeArray } from "./GoodsSonTypeArray";
import { GoodsTemplate } from "./GoodsTemplate";
import { GoodsMasterType } from "./goodsKinds";
import { type GoodsAmount, parseGoodsList } from "./goodsList";
import type { GoodsRecord } from "./protocol";

const GOD_SUIT_TYPES = new Set([
  ...GoodsSonTypeArray.COLOR_EQUIP_TYPE_ARRAY,
  ...GoodsSonTypeArray.POJUNEQUIPGOODS_LIST,
  ...GoodsSonTypeArray.QISHAQUIPGOODS_LIST,
]);

/** A stack that the player holds, or (with `id` 0) an amount of goods made for display. */
export class GoodsInfo implements GoodsRecord {
  id = 0;
  btype = 0;
  time = 0;
  p1?: number;
  p2?: number;
  p3?: number;
  p5?: string;
  p6?: string;
  /** For display: the count needed, shown beside the count held. */
  needCount?: number;
  /** For display: a share of `showAllCount`, shown as "showCount/showAllCount". */
  showCount?: number;
  showAllCount?: number;
  /** For display: a count needed, shown alone, in red while the player has fewer. */
  showOnlyNum?: number;
  /** For display: leaves out the mark of a shard. */
  hideClip?: boolean;

  constructor(
    public tid = 0,
    public count = 0,
  ) {}

  /** A display record whose icon shows the count held against the count needed. */
  static costOf({ tid, count }: GoodsAmount): GoodsInfo {
    return Object.assign(new GoodsInfo(tid), { needCount: count });
  }

  /** A stack stays as it is, with its own traits; a bare amount gets a display record. */
  static of(goods: GoodsAmount): GoodsInfo {
    return goods instanceof GoodsInfo ? goods : new GoodsInfo(goods.tid, goods.count);
  }

  static listOf(amounts: readonly GoodsAmount[]): GoodsInfo[] {
    return amounts.map(({ tid, count }) => new GoodsInfo(tid, count));
  }

  /** Display records of a text such as "100101401,500|100201601,20". */
  static getGoodsInfoByString(text: string | undefined): GoodsInfo[] {
    return GoodsInfo.listOf(parseGoodsList(text));
  }

  get templateInfo(): GoodsTemp | undefined {
    return TemplateManager.getGoodsTempsById(this.tid);
  }

  get name(): string {
    return this.templateInfo?.name ?? "";
  }

  get quality(): number {
    return this.templateInfo?.qua ?? 0;
  }

  /** Whether it can be decomposed. */
  get resolve(): boolean {
    return Boolean(this.templateInfo?.resolve);
  }

  get masterType(): number {
    return GoodsTemplate.masterType(this.tid);
  }

  get sonType(): number {
    return GoodsTemplate.sonType(this.tid);
  }

  get subType(): number {
    return GoodsTemplate.subType(this.tid);
  }

  get goodsGrade(): number {
    return GoodsTemplate.goodsGrade(this.tid);
  }

  get isEquip(): boolean {
    return this.masterType === GoodsMasterType.Equipment;
  }

  get isGodSuit(): boolean {
    return GOD_SUIT_TYPES.has(this.sonType);
  }

  get isGodwillEquip(): boolean {
    return this.masterType === GoodsMasterType.GodWillEquipment;
  }

  /** Why the piece cannot be worn: empty when it can. */
  get canWear(): string {
    return GoodsTemplate.checkCanWear(this.templateInfo) ?? "";
  }
}
