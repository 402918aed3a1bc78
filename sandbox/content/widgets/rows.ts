/*
 * Wording for empty lists, pack and shop rows, and mixed text.
 */
import { defineContent } from "../build/defineContent";

export default defineContent({
  texts: {
    list_empty: "这里还空空如也",
    pack_go: "前往",
    pack_bought: "已购买",
    shop_sold_out: "已售罄",
    text_img_test: "图文混排",
  },
});
