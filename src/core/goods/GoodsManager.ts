import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Slot } from "@/core/features/Slot";
import { checkByName } from "@/core/redpoint/RedPointUtils";
import { UIConst } from "@/core/ui/UIConst";
import { singleton } from "@/core/utils/singleton";
import { type AvatarCard, readAvatarCard } from "./avatarCodes";
import { BagType } from "./BagType";
import { BAG_EVENTS, BAGS_BY_EVENT } from "./bagEvents";
import { bestSpare } from "./bestSpares";
import { currencyField } from "./currencies";
import { type DropLabel, dropLabels } from "./dropLabels";
import { GoodsInfo } from "./GoodsInfo";
import { GoodsStore } from "./GoodsStore";
import { ConsumableType, PillKind } from "./goodsKinds";
import { type GoodsAmount, previewGoods, totalCount } from "./goodsList";
import { equipmentPower, rebirthFault, wornBagOf } from "./rules";
import { oneKeySmeltSlot } from "./smeltSlot";

export const dropLabelSlot = new Slot<(label: DropLabel) => void>("drop labels");
export const goodsTipSlot = new Slot<(goods: GoodsInfo, canUse?: boolean) => void>("goods tips");

function isWearable(piece: GoodsInfo, anyStep: boolean): boolean {
  const { canWear, templateInfo } = piece;
  if (canWear || !templateInfo) return false;
  return anyStep || !rebirthFault(templateInfo, App.player.revolveLifeInfo.grade);
}

/** Everything the player holds, in numbered bags (`App.goods`). Every list it gives is the caller's to change. */
export class GoodsManager {
  readonly store = new GoodsStore();
  /** What the player held when the game began, by goods id: none of it is news. */
  broughtAlong: ReadonlyMap<number, number> = new Map();
  /** Go-to id to the red-dot check shown on where-to-get rows; a feature may add that of its own link. */
  readonly jumpIdRedFunc: Record<number, () => boolean> = {
    22: () => checkByName("lotteryMythicalRed"),
    137: () => checkByName("checkTurnRewardRedPoint"),
    200: () => checkByName("checkSmeltingExpRP"),
  };
  /** Off while a draw runs, which holds back the show of cards whose shards now suffice. */
  showClipTip = true;
  /** Plays that show also for a card already owned. */
  isMustPop = false;
  /** Off while a screen runs its own display of currency gains. */
  showGetPoint = true;
  /** Won by draws that have yet to show it, by the number of the result. */
  readonly unseen = new Map<number, readonly GoodsAmount[]>();
  /** How much has been smelted towards the limit. */
  rglimit = 0;
  /** How many pieces have been smelted in all. */
  smelted = 0;
  /** The decomposition choice: recipe id to goods id. */
  smeltAnalyList: Record<number, number> = {};
  showResolve = false;
  autoPopResolve = false;
  selectedState = false;
  /** The list cells that have played their entry slide in the current screen. */
  playTweenArr: number[] = [];
  fakeNumList: number[] = [];
  monster_coin_cnt = 0;
  private readonly drops: GoodsAmount[] = [];

  static get instance(): GoodsManager {
    return singleton(GoodsManager);
  }

  constructor() {
    for (const event of BAG_EVENTS) {
      for (const bag of BAGS_BY_EVENT[event]) this.store.createBag(bag, event);
    }
  }

  // Counts

  /** How many the player has over all bags, or the amount of a currency. */
  getCountByTId(tid: number): number {
    const field = currencyField(tid);
    return field ? App.playerVo[field] : this.store.countOf(tid);
  }

  /** How many a counter may tell of: while a draw plays, not what it has won. */
  getSeenCount(tid: number): number {
    const unseen = this.showGetPoint ? [] : [...this.unseen.values()].flat();
    // Some of it may have been spent on further draws.
    return Math.max(0, this.getCountByTId(tid) - totalCount(unseen.filter((won) => won.tid === tid)));
  }

  /** How many the player could pay with: what is worn or inlaid does not count. */
  getSpendableCount(tid: number): number {
    if (currencyField(tid)) return this.getCountByTId(tid);
    const homeBag = TemplateManager.getGoodsTempsById(tid)?.nbtype ?? 0;
    return totalCount(this.getGoodsListByTIDAndBagType(homeBag, tid));
  }

  getGoodsIdByTid(tid: number): number {
    return this.getCountByTId(tid);
  }

  checkCostEnough(tid: number, count: number): boolean {
    return this.getCountByTId(tid) >= count;
  }

  /** Whether the player holds a voucher for a charge of so many yuan. */
  getRechargeTicket(amount: number): boolean {
    return this.getGoodsListByBagAndType(BagType.Props, ConsumableType.Pill).some(
      ({ templateInfo }) => templateInfo?.p1 === PillKind.RechargeVoucher && templateInfo.p2 === amount,
    );
  }

  // Stacks

  getGoodsInfoByGoodsId(id: number): GoodsInfo | undefined {
    return this.store.find(id);
  }

  getGoodsListByBagType(bag: number): GoodsInfo[] {
    return this.store.stacksOf(bag);
  }

  getGoodsListByBagAndType(bag: number, sonType: number): GoodsInfo[] {
    return this.store.stacksOf(bag).filter((goods) => goods.sonType === sonType);
  }

  getGoodsListByBagAndSubType(bag: number, subType: number): GoodsInfo[] {
    return this.store.stacksOf(bag).filter((goods) => goods.subType === subType);
  }

  getGoodsListByTIDAndBagType(bag: number, tid: number): GoodsInfo[] {
    return this.store.stacksOf(bag).filter((goods) => goods.tid === tid);
  }

  getGoodsListByTypes(masterTypes: readonly number[], bag: number): GoodsInfo[] {
    return this.store.stacksOf(bag).filter((goods) => masterTypes.includes(goods.masterType));
  }

  /** The equipment worn, by son type. */
  getRoleWearEquip(): Record<number, GoodsInfo> {
    return Object.fromEntries(this.store.stacksOf(BagType.WornEquipment).map((piece) => [piece.sonType, piece]));
  }

  // Equipment

  calCap(piece: GoodsInfo | undefined): number {
    return piece ? equipmentPower(piece) : 0;
  }

  getWornPiece(sonType: number): GoodsInfo | undefined {
    return this.getGoodsListByBagAndType(wornBagOf(sonType), sonType)[0];
  }

  /** Whether the piece can be worn, and its part is empty or wears a weaker one. `anyStep` waives the rebirth. */
  compareWearEquip(piece: GoodsInfo, anyStep = false): boolean {
    return isWearable(piece, anyStep) && bestSpare([piece], this.getWornPiece(piece.sonType)) !== undefined;
  }

  /** The strongest unworn piece that should replace what the part wears; of equal ones, the first. */
  searchMoreEquip(sonType: number, anyStep = false): GoodsInfo | undefined {
    const held = this.getGoodsListByBagAndType(BagType.Equipment, sonType);
    const wearable = held.filter((piece) => isWearable(piece, anyStep));
    return bestSpare(wearable, this.getWornPiece(sonType));
  }

  /** Whether the piece is the one that its part should wear next. */
  isWorthWearing(piece: GoodsInfo): boolean {
    return this.compareWearEquip(piece) && this.searchMoreEquip(piece.sonType) === piece;
  }

  /** The god-will piece of the highest grade (`p2`) for a kind of slot (`p5`), if it beats the one worn in that bag. */
  searchMoreGodWillEquip(sonType: number, wornBag: number, slotKind: number): GoodsInfo | undefined {
    const gradeOf = (piece: GoodsInfo) => piece.templateInfo?.p2 ?? 0;
    const [best] = this.getGoodsListByBagAndType(BagType.GodWill, sonType)
      .filter(({ templateInfo }) => Number(templateInfo?.p5) === slotKind)
      .sort((a, b) => gradeOf(b) - gradeOf(a));
    const [worn] = this.getGoodsListByBagAndType(wornBag, sonType);
    return best && (!worn || gradeOf(worn) < gradeOf(best)) ? best : undefined;
  }

  /**
   * Frees equipment slots by smelting what is spare, and answers how many pieces that was. With `prompt`, the player
   * hears when that does not help.
   */
  onekeySmeltingEquip(prompt = false): number {
    return oneKeySmeltSlot.get()?.(prompt) ?? 0;
  }

  // Appearance cards

  getMasTypeAndSubTypeByTid(tid: number): [masType: number, sonType: number] | [] {
    const card = readAvatarCard(TemplateManager.getGoodsTempsById(tid));
    return card ? [card.masType, card.sonType] : [];
  }

  /** The part of the figure that it dresses, if any. */
  getGoodsAvatarPart(tid: number): NonNullable<AvatarCard["part"]> | "" {
    return readAvatarCard(TemplateManager.getGoodsTempsById(tid))?.part ?? "";
  }

  // Display

  /** Display records of the rewards that a preview key lists. */
  getGoodsListByPreId(key: string | number): GoodsInfo[] {
    return GoodsInfo.listOf(previewGoods(key));
  }

  getCostScoreByGoodsId(tid: number): number {
    return TemplateManager.getGoodsTempsById(tid)?.score ?? 0;
  }

  /** Orders the extra attribute records of a piece: the best quality first. */
  goodAttrSort(idA: number, idB: number): number {
    const qualityOf = (id: number) => TemplateManager.getAttriTempsById(id)?.quality ?? 0;
    return qualityOf(idB) - qualityOf(idA) || idA - idB;
  }

  /** Whether the page shows on which gems are used. */
  isUpgradePage(): boolean {
    return App.ui.hasUI(UIConst.FORGING);
  }

  showGoodsTips(tid: number): void {
    goodsTipSlot.get()?.(new GoodsInfo(tid, this.getCountByTId(tid)));
  }

  /** Opens the tip of goods that the player holds, with the button that uses them. False when there are none. */
  offerUse(tid: number): boolean {
    const homeBag = TemplateManager.getGoodsTempsById(tid)?.nbtype ?? 0;
    const [stack] = this.getGoodsListByTIDAndBagType(homeBag, tid);
    if (stack) goodsTipSlot.get()?.(stack, true);
    return stack !== undefined;
  }

  /** Notes goods just received, for the next `playInBagEffect`. */
  addDrops(goods: readonly GoodsAmount[]): void {
    this.drops.push(...goods);
  }

  /** Shows the goods noted since the last call, a line for each. */
  playInBagEffect(): void {
    for (const label of dropLabels(this.drops.splice(0))) dropLabelSlot.get()?.(label);
  }
}
