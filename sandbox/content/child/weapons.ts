/*
 * Defines the children's four weapons and gives them two kinds of sheets. gearContent makes the
 * cards, the drops and the sheets for a weapon in a child's fist; the export adds sheets of the
 * weapon alone.
 */
import { childWeaponSystem } from "@/child/model/childSystems";
import { ChildJump } from "@/child/model/protocol";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { showpieceSheets } from "../advance/looks/showpiece";
import { defineContent } from "../build/defineContent";
import { joinSheets } from "../world/figureSheets";
import { at } from "../world/inking";
import { type GearPiece, gearContent, gearModel } from "./gearContent";
import { FIST } from "./looks/childDoll";
import { lotusLamp, peachSword, rattle, wishSceptre } from "./looks/toys";

/**
 * The bonus is written twice, in the words and in the attributes, so change both together.
 */
const WEAPONS: readonly GearPiece[] = [
  { name: "拨浪鼓", quality: 4, tone: "red", draw: rattle, special: ["咚咚一响，闪避+70", { dodge: 70 }] },
  { name: "桃木剑", quality: 5, tone: "orange", draw: peachSword, special: ["辟邪镇宅，命中+130", { hit: 130 }] },
  { name: "莲花灯", quality: 6, tone: "pink", draw: lotusLamp, special: ["照破幽冥，防御+220", { def: 220 }] },
  { name: "如意柄", quality: 7, tone: "jade", draw: wishSceptre, special: ["万事如意，攻击+360", { atk: 360 }] },
];
/**
 * Centres a toy, whose grip is at the origin: its top, 45 up, lands at 26 - 1.4 * 45 = -37.
 */
const ON_SHOW = { y: 26, scale: 1.4 } as const;

const content = gearContent(childWeaponSystem, {
  name: "仙童兵器",
  art: ["wood-axe", "orange"],
  part: AvatarConsts.PART_WEAPON,
  jump: ChildJump.weapons,
  pieces: WEAPONS,
  worn: { ...FIST, turn: 14 },
  pictured: ON_SHOW,
});

/**
 * Uses the same index and gearModel as gearContent, so both sheets belong to one model.
 */
export default defineContent(content, {
  // Without a child to hold it, a weapon hovers.
  animations: joinSheets(
    ...WEAPONS.map(({ draw }, index) =>
      showpieceSheets(
        gearModel(childWeaponSystem, index),
        (phase) => at(ON_SHOW, draw(phase)),
        AvatarConsts.PART_WEAPON,
        AvatarConsts.ACTION_SHOW,
      ),
    ),
  ),
});
