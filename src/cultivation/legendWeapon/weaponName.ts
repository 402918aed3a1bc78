/*
 * Accepts a name that fits the pattern and the longest length.
 */
import { NAME_PATTERN } from "@/core/player/roleName";
import { MOST_NAME_LENGTH } from "./protocol";

export const isWeaponName = (name: string): boolean => NAME_PATTERN.test(name) && name.length <= MOST_NAME_LENGTH;
