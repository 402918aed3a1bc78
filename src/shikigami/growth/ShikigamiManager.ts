import { firstOf } from "@/advance/shared/rules/cardAttrs";
import { getLegendQuaRate } from "@/advance/shared/rules/curves";
import { godwareOf } from "@/advance/shared/rules/godwareOf";
import { godwareAttrsSlot } from "@/advance/shared/slots";
import { Element, elementOf } from "@/battle/formulas/elements";
import { App } from "@/core/App";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { totalCount } from "@/core/goods/goodsList";
import { singleton } from "@/core/utils/singleton";
import { chatPops } from "../model/ChatPops";
import { SkgmType } from "../model/protocol";
import { isSummonType, slotOf } from "../model/rules";
import { cardOrders } from "./cardOrder";
import { calSkgmArtifactRate, turnSkgmArtifactGrade } from "./formulas";
import { lifeTasks } from "./lifeTasks";
import { ShikigamiState } from "./state/ShikigamiState";

/** What fire, ice and thunder have of their chance by themselves, and how long poison lasts. */
const BASE_CHANCE = 100;
const BASE_POISON_TIME = 5000;

export type ElementAttrs = Partial<Record<"dam" | "damp" | "chance" | "pile" | "time", number>>;

/** `App.shikigami`: the player's companions. Only `ShikigamiMsgProxy` changes its records. */
export class ShikigamiManager extends ShikigamiState {
  /** The slot that the pages of the companions' frame show; 0 lets the first page choose. */
  pageSlot = 0;
  /** The element that the tabs of the line-up show; 0 for all. */
  lineUpElement = 0;
  /** The slot that was last chosen on the page of the royal soul. */
  curRoyalsoulSonType = 0;

  private readonly orders = cardOrders(this);

  readonly cardSort = this.orders.cardSort;
  readonly shikiSort = this.orders.shikiSort;
  readonly skgmTreasureSort = this.orders.skgmTreasureSort;
  readonly skgTreasureSort = this.orders.skgTreasureSort;
  readonly sortUpArr = this.orders.sortUpArr;
  readonly sortUpArr2 = this.orders.sortUpArr2;
  readonly isSummonType = isSummonType;
  readonly getLegendQuaRate = getLegendQuaRate;
  readonly calSkgmArtifactRate = calSkgmArtifactRate;
  readonly turnSkgmArtifactGrade = turnSkgmArtifactGrade;

  static get instance(): ShikigamiManager {
    return singleton(ShikigamiManager);
  }

  get shadowOrLightSkgmWar(): boolean {
    return this.warShikigamis.some(({ i: slot }) => isSummonType(slot));
  }

  /** The best owned card of each slot. */
  getOneKeyUpBattleArr(): Record<number, UpgradeTemp> {
    const best: Record<number, UpgradeTemp> = {};
    for (const card of this.ownedCards().sort(this.orders.bestFirst)) best[slotOf(card)] ??= card;
    return best;
  }

  /** What stands for the emperor's god-ware brings what that gives, or what its first grade will, beside its own. */
  attrsOfGodware(card: UpgradeTemp): MaybeAttrs[] {
    const godware = godwareOf(card);
    const given = (godware && godwareAttrsSlot.get()?.(godware)) ?? [];
    return given.length > 0 ? given : [firstOf(godware?.attrid)];
  }

  override shownAttrs(card: UpgradeTemp): MaybeAttrs[] {
    return [...super.shownAttrs(card), ...this.attrsOfGodware(card)];
  }

  getChatPop(slot: number, card: number): string | undefined {
    return chatPops.pick(slot, card);
  }

  /** The player's attributes of the slot's element. */
  getAttrByType(slot: number): ElementAttrs {
    const stem = elementOf(slot)?.stem;
    if (!stem) return {};
    const attrs = App.player.playerAttrsInfo;
    const times: Partial<Record<number, number>> = {
      [Element.Poison]: BASE_POISON_TIME + attrs.poisntime,
      [Element.Shadow]: attrs.ssummon_time,
      [Element.Light]: attrs.lsummon_time,
    };
    return {
      dam: attrs[`${stem}dam`],
      damp: attrs[`${stem}damp`],
      chance: attrs[`${stem}chance`] + (slot < Element.Poison ? BASE_CHANCE : 0),
      pile: attrs[`${stem}pile`],
      time: times[slot],
    };
  }

  /** The support power behind a summoned kind. */
  getTotalKnghtSupCap(slot: number): number {
    if (!isSummonType(slot)) return 0;
    return App.player.playerAttrsInfo[slot === Element.Shadow ? "shadow_help_cap" : "light_help_cap"];
  }

  /** Whether a legend card has done the tasks of its next life grade. */
  isCanUpstep(card: number): boolean {
    return this.lifeVerdict(card, lifeTasks).ok;
  }

  /** The spare pieces of the cards of a quality that have all their stars, in stacks. */
  getPatchVecByQua(quality: number): { goodsInfo: GoodsInfo; isMaxStar: boolean }[] {
    return App.tool.getPatchVecByQua(SkgmType.Card, quality).map((goodsInfo) => ({ goodsInfo, isMaxStar: true }));
  }

  getPatchNumByQua(cardType: number, quality: number): number {
    return totalCount(App.tool.getPatchVecByQua(cardType, quality));
  }
}
