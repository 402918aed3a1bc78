/*
 * Opens the couple feature and supplies its button, its guides, the attributes of joint training
 * and its general texts. The function and the button are built first and passed to defineContent,
 * which joins them with the tables and texts given here.
 */
import { GuideId } from "@/core/guide/GuideId";
import { COUPLE_SWITCH } from "@/couple/model/rules";
import { mandarinDucks } from "../art/keepsakes";
import { medallion } from "../art/recipes/medallion";
import { defineContent } from "../build/defineContent";
import { attributeRecord } from "../core/attributeRecord";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { guideList } from "../guide/guideList";
import { barButtons } from "../mainui/barButtons";
import { COUPLE_CHAPTER } from "./chapters";

/**
 * The couple's shop names the same COUPLE_SWITCH, so the chapter set here decides when that opens
 * too.
 */
const functions = defineFunctions([
  {
    id: COUPLE_SWITCH,
    name: "仙侣",
    opens: atChapter(COUPLE_CHAPTER),
    preview: { desc: "仙途漫漫，觅一人同行", art: medallion(mandarinDucks, "", { size: 120, tone: "pink" }) },
  },
]);
const button = barButtons("chat", { cp_bottom: { art: [mandarinDucks, "仙侣", "pink"], index: 9 } });

/**
 * Guides are keyed by chapter, counted from the opening one: with COUPLE_CHAPTER at 24 they fall
 * on 29 and 30. In the texts, {} marks a place for a value, so keep the number and order of the
 * marks when rewording.
 */
export default defineContent(functions, button, {
  tables: {
    chapter_guide: guideList({
      [COUPLE_CHAPTER + 5]: { gid: GuideId.SpiritSpouse },
      // A post takes a token, which most players first win by the spirit's side.
      [COUPLE_CHAPTER + 6]: { gid: GuideId.CoupleWall },
    }),
  },
  staticData: { CP_REPAIR_ATTRS: attributeRecord({ hp: 6000, atk: 240, def: 160 }) },
  texts: {
    couple: "仙侣",
    couple_calls: "有人求缘",
    chat63: "仙侣",
    friend26_couple: "仙侣",
    cp_days: "相伴{}天",
    cp_single: "仙途漫漫，若有一人同行，风雪亦是良辰",
    cp_repair: "双修{}重",
    cp_repair_days: "同修 {}/{} 日",
    cp_repair_top: "已臻圆满",

    cp_chat: "私语",
    cp_token: "信物",
    cp_token_couple: "{} 与 {}",
    cp_token_date: "结缘于{}",
    cp_attributes: "加成",
    cp_shop: "花铺",

    cp_divorce: "和离",
    cp134: "和离",
    cp185: "缘起缘灭，皆由本心。和离之后，双修加成随之消散，各自的灵宝与子嗣仍归各人。",
    CP50_1: "和离不需任何花费",
    CP50_2: "和离将耗去{}朵连理花",
    cp119: "你尚无仙侣",
    cp129: "新婚不足一个时辰，月老请二位再想一想",
    cp123: "确定要与{}和离吗？此事不可挽回。",
    cp_divorced: "{}已与你和离。愿各自珍重，前路仍有风景。",
    mail_divorce_title: "和离书",
    mail_divorce: "{}已与你和离。愿各自珍重，前路仍有风景。",
  },
});
