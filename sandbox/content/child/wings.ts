/*
 * Turns four wing designs into the gear of the child wing system. `gearContent` takes the pieces
 * together with the jump, the avatar part and the drawing settings, and `defineContent` makes the
 * result the module's content.
 */
import { childWingSystem } from "@/child/model/childSystems";
import { ChildJump } from "@/child/model/protocol";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { defineContent } from "../build/defineContent";
import { type GearPiece, gearContent } from "./gearContent";
import { BACK } from "./looks/childDoll";
import { cloudWings, mapleWings, petalWings, phoenixWings } from "./looks/toys";

/**
 * The words of a bonus and the numbers behind it are typed separately, so change both: 闪避+70
 * belongs to `dodge: 70`.
 */
const WINGS: readonly GearPiece[] = [
  { name: "落樱翼", quality: 4, tone: "pink", draw: petalWings, special: ["落英缤纷，闪避+70", { dodge: 70 }] },
  { name: "棉云翼", quality: 5, tone: "blue", draw: cloudWings, special: ["云絮绵软，生命+2400", { hp: 2400 }] },
  { name: "丹枫翼", quality: 6, tone: "orange", draw: mapleWings, special: ["霜叶如火，暴击+240", { crit: 240 }] },
  { name: "雏凤翼", quality: 7, tone: "gold", draw: phoenixWings, special: ["雏凤清声，攻击+360", { atk: 360 }] },
];

export default defineContent(
  gearContent(childWingSystem, {
    name: "仙童羽翼",
    art: ["wings", "pink"],
    part: AvatarConsts.PART_WING,
    jump: ChildJump.wings,
    pieces: WINGS,
    worn: BACK,
    pictured: { y: 12, scale: 0.95 },
  }),
);
