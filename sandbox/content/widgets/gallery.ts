import { emblem, icon } from "@sandbox/content/art/icon";
import { picture } from "@sandbox/content/art/picture";
import { goodsIcon } from "@sandbox/content/art/recipes/goodsIcon";
import { defineContent } from "@sandbox/content/build/defineContent";

const symbol = (subject: string) => picture(42, 42, emblem(subject, 21, 21, 42));

/** Samples for the UI gallery. No group loads the sheet, so players never fetch it. */
export default defineContent({
  texts: {
    gallery_title: "界面图鉴",
    gallery_popup: "购买道具",
    gallery_claimed: "已领取",
    gallery_sold_out: "已售罄",
    gallery_unmet: "未达成",
  },
  sheets: {
    gallery: {
      frames: {
        gallery_horse: picture(210, 210, icon("emoji:horse", 105, 105, 210)),
        gallery_coin: picture(24, 24, icon("emoji:coin", 12, 12, 24)),
        gallery_gem: picture(24, 24, icon("emoji:gem-stone", 12, 12, 24)),
        gallery_trophy: symbol("laurels-trophy"),
        gallery_gift: symbol("present"),
        gallery_forge: symbol("anvil-impact"),
        gallery_goods_0: goodsIcon("broadsword"),
        gallery_goods_1: goodsIcon("chest-armor"),
        gallery_goods_2: goodsIcon("emoji:scroll"),
        gallery_goods_3: goodsIcon("emoji:ring"),
        gallery_goods_4: goodsIcon("emoji:herb"),
      },
    },
  },
});
