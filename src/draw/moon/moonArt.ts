/*
 * Turns short names into the moon box's art: a picture's full resource key, or a new bones display
 * on each call.
 */
import { IconManager } from "@/core/resources/IconManager";
import type { BonesData } from "@/widgets/bones/BonesData";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";

export const moonPicture = (name: string): string => `moonbox_json.mb_${name}_png`;

type MoonBones = (typeof BonesData)["moon_box" | "MOON_WOMAN" | "MOONGIRL" | "MOONGIRL_LOTTERY" | "GUIDE_ARROW"];

export const moonBones = (name: MoonBones): BonesDisplay => new BonesDisplay(IconManager.getBonesByName(name));
