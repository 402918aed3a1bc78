/*
 * Names the pictures that the show of a card uses.
 */
import { iconPath } from "@/core/resources/iconPath";

const showPicture = iconPath("show");

export const showArt = {
  title: showPicture("title"),
  backdrop: "goodsavatar_back_jpg",
  emoji: showPicture("emoji"),
};
