/*
 * Supplies sample pictures and texts for the widgets shown in the UI gallery. Pictures that
 * widgets find by id are filed under the paths IconManager builds from GALLERY_ID, so the gallery
 * goes through the same lookup as other callers of those methods. Samples that are found by frame
 * name go into a sheet of their own instead. Changing the id moves the files' paths together, but
 * the frame names stay as they are.
 */
import { copperCoin } from "@sandbox/content/art/emblems";
import { emblem, icon } from "@sandbox/content/art/icon";
import { picture } from "@sandbox/content/art/picture";
import { ribbon } from "@sandbox/content/art/recipes/badge";
import { banner } from "@sandbox/content/art/recipes/banner";
import { goodsIcon } from "@sandbox/content/art/recipes/goodsIcon";
import { lettering } from "@sandbox/content/art/recipes/lettering";
import { medallion } from "@sandbox/content/art/recipes/medallion";
import { defineContent } from "@sandbox/content/build/defineContent";
import { IconManager } from "@/core/resources/IconManager";
import { immortalJade } from "../art/emblems";
import { GALLERY_ID } from "./galleryId";

/**
 * Centre 21 is half of 42 and the emblem is as large as the picture, so it fills the frame with no
 * margin. A new size means changing all of these numbers together.
 */
const symbol = (subject: string) => picture(42, 42, () => emblem(subject, 21, 21, 42));

/** Samples for the UI gallery. No group loads the sheet, so players never fetch it. */
export default defineContent({
  texts: {
    gallery_title: "界面图鉴",
    gallery_popup: "购买道具",
    gallery_claimed: "已领取",
    gallery_sold_out: "已售罄",
    gallery_unmet: "未达成",
  },
  files: {
    [IconManager.getAppellIconById(GALLERY_ID)]: ribbon("名动四方", "red"),
    [IconManager.getBannerImg(GALLERY_ID)]: banner("限时豪礼", "present", "red", { subtitle: "集齐信物即可兑换" }),
    [IconManager.getResultsOpenIcon(GALLERY_ID)]: medallion("anvil", "炼化"),
    [IconManager.getEmotionIcon(GALLERY_ID)]: picture(32, 32, () => icon("emoji:grinning-face", 16, 16, 30)),
    [IconManager.getShikigamiName(GALLERY_ID)]: lettering("踏云驹", { size: 28, upright: true }),
  },
  sheets: {
    gallery: {
      frames: {
        gallery_horse: picture(210, 210, () => icon("horse-head", 105, 105, 210)),
        gallery_coin: picture(24, 24, () => icon(copperCoin, 12, 12, 24)),
        gallery_gem: picture(24, 24, () => icon(immortalJade, 12, 12, 24)),
        gallery_trophy: symbol("ding"),
        gallery_gift: symbol("present"),
        gallery_forge: symbol("anvil-impact"),
        gallery_goods_0: goodsIcon("broadsword"),
        gallery_goods_1: goodsIcon("general-armor"),
        gallery_goods_2: goodsIcon("emoji:scroll"),
        gallery_goods_3: goodsIcon("emoji:ring"),
        gallery_goods_4: goodsIcon("emoji:herb"),
      },
    },
  },
});
