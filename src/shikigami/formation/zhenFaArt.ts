import { iconPath } from "@/core/resources/iconPath";

export const zhenFaPicture = (name: string): string => `zhenfa_json.${name}_png`;

/** By formation: the seal on its tab, and the circle on the ground. */
export const zhenFaIcons = {
  getSkgmZfBtnIcon: iconPath("zhenfa/button"),
  getSkgmZfCircleImg: iconPath("zhenfa/circle"),
};
