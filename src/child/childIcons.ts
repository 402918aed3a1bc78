/*
 * Makes the path builder for skill pictures kept under `child/skill`.
 */
import { iconPath } from "@/core/resources/iconPath";

export const getChildSkillIcon = iconPath("child/skill");
