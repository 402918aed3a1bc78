/*
 * Builds the cells of the profile's own sections: swords, equipment, companions, children, rings,
 * worn skills and grown skills. BasicInfoView calls each section's cells with what is known of the
 * player, and an empty array drops the section. That info is partial, so the builders put an empty
 * value in place of a missing collection before they read it. The growth section also looks at
 * which systems are open to the viewer, so two viewers can see different cells for the same
 * player.
 */
import type { CardSystem } from "@/advance/shared/CardSystem";
import { allCardSystems } from "@/advance/shared/growthOwners";
import { MAIN_TRACK } from "@/advance/shared/rules/CardState";
import { Element } from "@/battle/formulas/elements";
import { skillOfItem } from "@/battle/skills/SkillSource";
import { CHILD_SKILL, ChildSwitch } from "@/child/model/protocol";
import { ChildInfoItem } from "@/child/views/family/ChildInfoItem";
import { NineFSwordGoodsItem } from "@/collection/nineSwords/views/NineFSwordGoodsItem";
import type { SkillTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { IconManager } from "@/core/resources/IconManager";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { LegendWeaponGoodsItem } from "@/cultivation/legendWeapon/views/LegendWeaponGoodsItem";
import { BOOKS, type School, SHENTONG } from "@/cultivation/skills/protocol";
import { WornSkillItem } from "@/cultivation/skills/views/WornSkillItem";
import { column, type DisplayObject, image } from "@/engine";
import { ShikigamiInfoItem } from "@/shikigami/show/views/ShikigamiInfoItem";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { caption, ONE_LINE } from "@/widgets/theme";
import type { OtherPlayerInfo } from "./OtherPlayerVo";
import type { ProfileSection } from "./profileSections";
import { OtherEquipItem } from "./views/OtherEquipItem";

const CELL = 78;
const SKILL_SIDE = 56;
const RINGS_OF_A_SOUL = GoodsSonTypeArray.SOULRING_EQUIP_TYPE_ARRAY.length;
const RING_SIZE = 44;

/** The part in whose place the legend weapon shows. */
const WEAPON = GoodsSonTypeArray.EQUIP_TYPE_ARRAY[0];

/** By part, whatever was put on first. */
function equipmentCells({ uid = 0, equips = [], equip_up = {}, lw }: Partial<OtherPlayerInfo>): DisplayObject[] {
  // Each plain piece is laid over a GoodsInfo made from its template id, which gives the cells
  // goods objects to work with. The sort runs on the array that map has just made, so the player's
  // own list keeps its order.
  const pieces = equips
    .map((piece) => Object.assign(new GoodsInfo(piece.tid, 1), piece))
    .sort((a, b) => a.sonType - b.sonType);
  // A legend weapon with a step takes the place of the ordinary one; at step 0, or without lw, the
  // ordinary weapon stays.
  const shown = lw?.step ? pieces.filter(({ sonType }) => sonType !== WEAPON) : pieces;
  // The levels in equip_up are looked up by subType, though the order and the weapon test go by
  // sonType.
  const cells = shown.map((goods) => new OtherEquipItem(goods, uid, equip_up[goods.subType]));
  return lw?.step ? [new LegendWeaponGoodsItem().setInfo(lw, uid), ...cells] : cells;
}

/** A row for each soul that wears all its rings. */
function ringCells({ rings = [] }: Partial<OtherPlayerInfo>): DisplayObject[] {
  return rings.map((ring) => goodsItem({ size: RING_SIZE, data: Object.assign(new GoodsInfo(ring.tid, 1), ring) }));
}

/** A skill, in the dark until it is learnt. */
function skillCell({ icon = 0, name = "" }: SkillTemp, isLearnt: boolean, step = 0): DisplayObject {
  const picture = image({
    source: IconManager.getSkillIconByIcon(icon),
    width: SKILL_SIDE,
    height: SKILL_SIDE,
    filters: isLearnt ? [] : [UIFilter.getDarkFilter()],
  });
  const words = step > 0 ? `${name} ${Language.getString("public105", step)}` : name;
  return column({ width: CELL, gap: 2 }, picture, caption({ ...ONE_LINE, text: words }));
}

/** The skill that a system's track has brought so far, or the one that it begins with. */
function trackSkillCell({ types }: CardSystem, step: number): DisplayObject[] {
  // At step 0 the look-up is made for step 1, so a system not yet begun shows its first skill,
  // dark and without a number. At step 4 it is made for 4, and the step is added to the caption.
  // Without a grade type there is no cell.
  const skill = types.grade && skillOfItem(types.grade, MAIN_TRACK, Math.max(1, step));
  return skill ? [skillCell(skill, step > 0, step)] : [];
}

/** The skill that all children at work share. */
function childSkillCell(hasChildren: boolean): DisplayObject[] {
  const skill = TemplateManager.getSkillTempById(CHILD_SKILL);
  return skill && (hasChildren || isopen(ChildSwitch.Main, false)) ? [skillCell(skill, hasChildren)] : [];
}

/** Of the systems that the player has begun, and of those that the viewer knows. */
function growthCells({ upgMasType = {}, ci = {} }: Partial<OtherPlayerInfo>): DisplayObject[] {
  const hasChildren = Object.keys(ci).length > 0;
  const stepOf = ({ types }: CardSystem) => upgMasType[types.card]?.step ?? 0;
  const systems = allCardSystems().map(({ system }) => system);
  // A player who has begun nothing gets no section; otherwise the viewer's open systems would fill
  // it with dark cells.
  if (!hasChildren && systems.every((system) => stepOf(system) === 0)) return [];
  // A system that the player has begun stays in even if it isn't open to the viewer.
  const tracks = systems.filter((system) => stepOf(system) > 0 || isopen(system.switchId, false));
  return [...tracks.flatMap((system) => trackSkillCell(system, stepOf(system))), ...childSkillCell(hasChildren)];
}

const USUAL_SLOTS = [Element.Burn, Element.Ice, Element.Poison, Element.Elect];
/** Of these few have any, so they show once one is filled. */
const SUMMONED_SLOTS = [Element.Shadow, Element.Light];

function companionCells({ gw = {} }: Partial<OtherPlayerInfo>): DisplayObject[] {
  const summoned = SUMMONED_SLOTS.some((slot) => gw[slot]) ? SUMMONED_SLOTS : [];
  // Once there is any companion, the empty usual slots show too: with Burn alone there are four
  // cells, and with Shadow added six, in rows of four. An empty gw gives no cells.
  const slots = Object.keys(gw).length > 0 ? [...USUAL_SLOTS, ...summoned] : [];
  return slots.map((slot) => new ShikigamiInfoItem(slot, gw[slot]));
}

const childCells = ({ ci = {} }: Partial<OtherPlayerInfo>): DisplayObject[] =>
  Object.values(ci).map((child) => new ChildInfoItem(child));

const swordCells = ({ nineis = {} }: Partial<OtherPlayerInfo>): DisplayObject[] =>
  Object.entries(nineis).map(([stype, grade]) => new NineFSwordGoodsItem({ stype: Number(stype), grade }));

const skillCells = (school: School, worn: readonly number[] = []): DisplayObject[] =>
  worn.map((sonType) => new WornSkillItem(school, sonType));

/**
 * The order numbers count, not the places in this array: swords at 5 come first, and rings at 30
 * go before the books at 32. A registered section with order 15 would land between equipment and
 * companions.
 */
export const builtSections: readonly ProfileSection[] = [
  { title: "profile_equipment", order: 10, columns: 5, cells: equipmentCells },
  { title: "profile_companions", order: 20, columns: USUAL_SLOTS.length, cells: companionCells },
  { title: "profile_children", order: 25, columns: 4, cells: childCells },
  { title: "skill_tab_books", order: 32, columns: 5, cells: ({ xian }) => skillCells(BOOKS, xian) },
  { title: "skill_tab_shentong", order: 34, columns: 5, cells: ({ st }) => skillCells(SHENTONG, st) },
  { title: "profile_rings", order: 30, columns: RINGS_OF_A_SOUL, cells: ringCells },
  { title: "nfs_2", order: 5, columns: 5, cells: swordCells },
  { title: "profile_skills", order: 40, columns: 5, cells: growthCells },
];
