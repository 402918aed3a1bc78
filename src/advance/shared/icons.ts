import { type IconKey, iconPath } from "@/core/resources/iconPath";

/** The pictures that every card system has, each under its system's card code. */
export const cardSystemIcons = {
  getFetterIcon: iconPath<[cardType: number, icon: IconKey]>("fetter"),
  getFetterNameImg: iconPath<[cardType: number, sonType: number, grade: number]>("fetter/name"),
  getTalentIcon: iconPath<[cardType: number, icon: IconKey]>("talent"),
  getLxGodwareAdvImg: iconPath("godware/advance"),
};
