import { iconPath } from "@/core/resources/iconPath";

export const palaceArt = {
  building: iconPath<[type: number]>("pvp/palace"),
};
