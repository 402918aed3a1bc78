import { App } from "@/core/App";
import { createAttributeTemplate } from "@/core/attributes/AttributeTemplate";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { starGradeSlot, UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { BagType } from "@/core/goods/BagType";
import { singleton } from "@/core/utils/singleton";
import { PlayerVO } from "./PlayerVO";
import { growthKey, type PlayerModel } from "./protocol";
import { RevolveLifeInfo } from "./RevolveLifeInfo";
import { bagCapacity, levelRow } from "./rules";
import { TurnupInfo } from "./TurnupInfo";

/** A description whose "{p1}" is a growth counter and whose "{p2}" is the most of it that counts. */
export interface GrowthDescription {
  desc?: string;
  calctype?: number;
  calcmax?: number;
}

const GROWTH_TOKEN = /\{?p(\d+):(\d+)\}?/gi;

/** The player: record, attributes, power, realm, rebirth and bag sizes (`App.player`). */
export class PlayerManager {
  readonly playerVo = new PlayerVO();
  readonly playerAttrsInfo = createAttributeTemplate();
  readonly extAttrInfo = createAttributeTemplate();
  readonly turnupInfo = new TurnupInfo();
  readonly revolveLifeInfo = new RevolveLifeInfo();
  readonly growthRecord: Record<string, number> = {};
  readonly rechargeCount: Record<string, number> = {};
  /** The claimed boxes as bit sets, by kind. */
  readonly stageBoxState: Record<number, number> = {};
  readonly displayRed: Record<string, number> = {};
  readonly shareDict: Record<string, number> = {};
  /** The head portraits owned: son type to grade. */
  readonly actvieHead: Record<number, number> = {};
  model: PlayerModel = {};
  /** The total power. */
  totalCap = 0;
  /** The highest that it has ever been. */
  bestCap = 0;
  firstLogin = 0;
  /** The server second at which a head or its frame was last posted to the chat. */
  showTime = 0;
  sc?: number;

  static get instance(): PlayerManager {
    return singleton(PlayerManager);
  }

  /** The row of a player level. */
  getUpgradeTemp(level: number): UpgradeTemp | undefined {
    return levelRow(level);
  }

  // Bags

  getBagMaxSize(bag: number): number {
    return bagCapacity(this.playerVo, bag);
  }

  /** Whether a bag has no room for so many more. Nothing that falls on the road goes into a full one. */
  isBagFull(bag: number, wanted = 1): boolean {
    return App.goods.getGoodsListByBagType(bag).length + wanted > this.getBagMaxSize(bag);
  }

  get equipBagSize(): number {
    return this.playerVo.equipBagSize;
  }

  get runeBagSize(): number {
    return this.playerVo.runeBagSize;
  }

  get emptyEquipBagSize(): number {
    return Math.max(0, this.equipBagSize - App.goods.getGoodsListByBagType(BagType.Equipment).length);
  }

  /** Whether fewer than `margin` equipment slots are free. */
  isEquipBagFull(withTip = false, margin = StaticData.CHECK_BAG_SIZE): boolean {
    const full = this.emptyEquipBagSize < margin;
    if (full && withTip) showTip("equip_bag_full");
    return full;
  }

  // Decorations

  getHeadGrade(sonType: number): number {
    return this.actvieHead[sonType] ?? 0;
  }

  getHeadFrameGrade(sonType: number): number {
    return this.playerVo.frame[sonType] ?? 0;
  }

  /** Whether a decoration is drawn as an effect, which it is when its row names a model. */
  isEffectFeature(masType: number, sonType: number): boolean {
    return Boolean(UpgradeTempCate.getTempByParams(masType, sonType, 1)?.modulstr);
  }

  isEffectAppell(titleId: number): boolean {
    return Boolean(TemplateManager.getAppellTempById(titleId)?.animated);
  }

  /** Whether the player owns an animated decoration of this type, or the goods that activates one. */
  checkFeatureByType(masType: number): boolean {
    const isOwned = (sonType: number) => (starGradeSlot.get()?.(masType, sonType) ?? 0) > 0;
    return Object.values(UpgradeTempCate.getSubTempByMasType(masType) ?? {}).some(({ 1: row }) => {
      if (!row?.cost || !this.isEffectFeature(masType, row.sonType)) return false;
      return App.goods.getCountByTId(Number.parseInt(row.cost, 10)) > 0 || isOwned(row.sonType);
    });
  }

  // Growth counters

  /** The counter of one growth item where the server keeps one, and otherwise that of the whole type. */
  getGrowthRecordByType(type: number, masType = 0, sonType = 0): number {
    return this.growthRecord[growthKey(type, masType, sonType)] ?? this.growthRecord[type] ?? 0;
  }

  getGrowthRecordByTemp(template: GrowthDescription | undefined, masType = 0, sonType = 0): string {
    const { desc = "", calctype = 0, calcmax = 0 } = template ?? {};
    const value = this.getGrowthRecordByType(calctype, masType, sonType);
    return desc
      .replace(/\{p1\}/gi, String(calcmax > 0 ? Math.min(value, calcmax) : value))
      .replace(/\{p2\}/gi, String(calcmax))
      .replace(/\{n\}/gi, "\n");
  }

  /** The counter that a text names by its tokens "p1:type" and "p2:cap". */
  getGrowthValByContent(content: string, masType = 0, sonType = 0): number {
    return Number(this.getGrowthRecordByTemp({ ...readGrowthTokens(content), desc: "{p1}" }, masType, sonType));
  }

  /** The text with its tokens replaced by the counter and the cap. */
  getGrowthRecordByContent(content: string, masType = 0, sonType = 0): string {
    const desc = content.replace(GROWTH_TOKEN, (token, slot) => (slot === "1" || slot === "2" ? `{p${slot}}` : token));
    return this.getGrowthRecordByTemp({ ...readGrowthTokens(content), desc }, masType, sonType);
  }
}

function readGrowthTokens(content: string): GrowthDescription {
  const values = new Map(Array.from(content.matchAll(GROWTH_TOKEN), ([, slot, value]) => [slot, Number(value)]));
  return { calctype: values.get("1"), calcmax: values.get("2") };
}
