import { iconPath } from "@/core/resources/iconPath";

export const inheritIcons = {
  getSkgmCCTopIcon: iconPath("inheritance/tab"),
  getSkgmCCSkillIcon: iconPath("inheritance/part"),
};
