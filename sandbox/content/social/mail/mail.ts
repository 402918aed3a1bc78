/*
 * Supplies the mail screen's icon, scenery and labels, with the title and letter of seven kinds of
 * mail.
 */
import { UIConst } from "@/core/ui/UIConst";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { pageScenery } from "../../art/recipes/pageScenery";
import { defineContent } from "../../build/defineContent";
import { mailTexts } from "./mailTexts";

/**
 * The letters are spread in last, so one whose key equalled a label's would replace it. The
 * welcome letter takes the name in its address, the three greetings in their signature; surplus,
 * day_over and unfetched take nothing.
 */
export default defineContent({
  sheets: { email: { group: UIConst.Email, frames: { email_letter: goodsIcon("envelope", "jade") } } },
  images: pageScenery({ mail: ["dusk", 0.8, "library"] }),
  texts: {
    mail_title: "邮件",
    mail_none: "还没有邮件",
    mail_take: "领取",
    mail_take_all: "全部领取",
    mail_received: "已领取",
    mail_remove: "删除",
    mail_remove_done: "删除已读",
    ...mailTexts({
      welcome: ["仙门来信", "{}道友：\n\n仙途漫漫，愿你道心常在。\n附上薄礼一份，聊助修行。"],
      surplus: ["战利品保管", "你的背包已满，放不下这些战利品。\n已替你妥善保管，整理背包后即可领取。"],
      day_over: ["每日奖励补发", "当日已达成而未及领取的奖励，随信奉上。"],
      unfetched: ["旧信附件", "旧信中久未领取的附件，都已合到这封信里。"],
      greeting: [
        "道友来信",
        "见字如晤。\n近日在山中采药，偶得几枚灵玉，分你一些。\n他日在拍卖行遇上心头好，正用得着。——{}",
      ],
      greeting_chess: ["道友来信", "见字如晤。\n与山中老道对弈，侥幸赢来几枚灵玉，分你一些。\n改日也来手谈一局。——{}"],
      greeting_rain: [
        "道友来信",
        "见字如晤。\n昨夜听雨到天明，起身见檐下落着几枚灵玉，想是山灵所赠。\n好物不独享，分你一些。——{}",
      ],
    }),
  },
});
