import { iconPath } from "@/core/resources/iconPath";

/** The picture of the skill of a seat's godware. */
export const godwareSkillIcon = iconPath<[seat: number]>("pvp/godware_skill");
