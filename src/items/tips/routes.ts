import type { GoodsTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { ConsumableType, GoodsMasterType } from "@/core/goods/goodsKinds";
import { DecorationType } from "@/core/player/DecorationType";
import { ComConst } from "@/core/utils/ComConst";
import { LegendTrack } from "@/cultivation/legendWeapon/protocol";
import type { TipRoute } from "@/widgets/items/TipsManager";
import { CHOICE_BOX_TYPES, OPENED_BOX_TYPES } from "./rules";

const DECORATION_TYPES: readonly number[] = Object.values(DecorationType);

/** Whether the goods is a head, a head frame or a chat frame. */
export function isDecoration(template: GoodsTemp | undefined): boolean {
  return DECORATION_TYPES.includes(template?.masttype ?? 0);
}

/** Whether the goods names what it adds to the player, as runes and pills do. */
function hasAttributes(template: GoodsTemp | undefined): boolean {
  return TemplateManager.getAttriTempsById(template?.p1) !== undefined;
}

/** The goods that stand for the legend weapon's appearances, in order. */
export function legendWeaponGoods(): number[] {
  return UpgradeTempCate.getTempByParams(LegendTrack.Weapon, 1, 1)?.cost2?.split(ComConst.SPL1).map(Number) ?? [];
}

/** Which goods each tip serves. Priorities below 0 give way to any feature's tip for the same kind. */
export const routes: Record<string, TipRoute> = {
  EquipTips: { serves: (goods) => goods.isEquip, priority: -1 },
  LegendWeaponGoodsTip: { serves: ({ tid }) => legendWeaponGoods().includes(tid), priority: 1 },
  GoodsDetailsTipOpenFrame: { serves: ({ sonType }) => OPENED_BOX_TYPES.includes(sonType) },
  ChoiceBoxTip: { serves: ({ sonType }) => CHOICE_BOX_TYPES.includes(sonType) },
  GemGoodsTips: {
    serves: ({ masterType, sonType, templateInfo }) =>
      masterType === GoodsMasterType.Gem || sonType === ConsumableType.Activator || hasAttributes(templateInfo),
    priority: -2,
  },
  AppellGoodsTips: {
    serves: ({ sonType, templateInfo }) => sonType === ConsumableType.Title || isDecoration(templateInfo),
  },
  GoodsDetailsFrame: { serves: ({ templateInfo }) => Boolean(templateInfo?.p7), priority: -3 },
};
