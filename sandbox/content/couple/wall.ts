/*
 * Supplies only texts: the chat line of a courtship post, the wedding mail and the replies to
 * posting and proposing.
 */
import { defineContent } from "../build/defineContent";

/**
 * Keys are case-sensitive, and both Cp and CP occur, so keep each spelling. The link in chatitem8
 * carries the event name propose, which must stay as it is when the wording changes.
 */
export default defineContent({
  texts: {
    chatitem8: '【征缘】{}　<a href="event:propose"><u>去应答</u></a>',

    mail_wedding_title: "新婚贺礼",
    mail_wedding: "恭喜你与{}结为仙侣！月老奉上聘礼一份，愿二位同心同德，共赴长生。",

    // What came of a post
    Cp9: "征缘已经张贴，静候有缘人",
    Cp11: "你已有仙侣，不能再征缘",
    Cp20: "你已有一则征缘，请先撤下",
    Cp22: "姻缘红绳不足，备不齐这份聘礼",
    CP43: "请写下你的心意",
    CP72: "内容含有不当词语",
    CP58: "请选择一份聘礼",
    CP71: "刚刚才张贴过，请稍后再试",

    // What came of a proposal
    CP41: "心意已送达，静候佳音",
    CP62: "你已有仙侣",
    CP37: "对方已有仙侣",
    CP38: "这份姻缘已经不在了",
    CP39: "你已向对方表明过心意",
    CP40: "向对方求亲的人太多了，请稍后再试",
    Cp92: "姻缘红绳不足，备不齐聘礼",
    Cp109: "对方暂时不能回应",
    Cp106: "两心相许，喜结良缘！",
    Cp107: "对方婉拒了你的心意",
    Cp108: "已婉拒对方",
    Cp110: "对方备不齐聘礼，姻缘未成",
  },
});
