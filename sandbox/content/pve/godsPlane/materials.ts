import { PlaneTrack } from "@/pve/godsPlane/protocol";
import { itemOf } from "../../advance/shared/RowBook";

/** What raises a part of Athena's weapon. */
export const weaponItem = (part: number): number => itemOf(PlaneTrack.WeaponPart, part);
/** What raises her gold clothes, and what they are blessed with. */
export const CLOTHES_GOLD = itemOf(PlaneTrack.ClothesPart);
export const HOLY_WATER = itemOf(PlaneTrack.ClothesSuit);
